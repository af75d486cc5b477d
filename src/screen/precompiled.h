// Headers that nearly every file of this folder uses, compiled once. Most serve the code that is generated from the
// layouts.
#pragma once

#include "src/precompiled.h"

#include <QDateTime>
#include <QJSEngine>
#include <QJSPrimitiveValue>
#include <QPainter>
#include <QPainterPath>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQuickItem>
#include <QtQml/qqmlprivate.h>
