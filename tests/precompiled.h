#pragma once

#include "src/precompiled.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <httplib.h>
