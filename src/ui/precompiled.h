// The same as everywhere, compiled the way Qt wants it. Its own headers would cost each screen more than they save.
#pragma once

#include "src/precompiled.h"
