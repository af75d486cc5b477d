// Compiles src/precompiled.h again, with the options that Qt needs. With Qt headers here, screens would build slower.
#pragma once

#include "src/precompiled.h"
