#pragma once

#include "src/screen/precompiled.h"
#include "tests/precompiled.h"

#include <QAccessible>
#include <QKeyEvent>
#include <QQuickWindow>
