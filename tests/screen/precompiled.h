#pragma once

#include "src/engine/screen/precompiled.h"
#include "tests/precompiled.h"

#include <QAccessible>
#include <QKeyEvent>
#include <QQuickWindow>
