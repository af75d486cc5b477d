// What nearly every file of this floor uses, compiled once. The layouts that become code take most of it.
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
