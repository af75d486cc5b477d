#pragma once

#include <QFont>
#include <QQmlEngine>

namespace engine {

// Measures words for the layouts, which then need to lay them out only once.
class Typesetter : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    // The smallest width at which a text takes no more lines than at the width `room`.
    Q_INVOKABLE static double evenWidth(const QString& text, const QFont& font, double room);
};

} // namespace engine
