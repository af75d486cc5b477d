#pragma once

#include <QFont>
#include <QQmlEngine>

namespace engine {

// Measures words for the layouts, which then need to lay them out only once, and takes their tags off.
class Typesetter : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    // The smallest width at which a text takes no more lines than at the width `room`.
    Q_INVOKABLE static double evenWidth(const QString& text, const QFont& font, double room);

    // The width of each line of a Japanese text that is `room` wide, so that lines end between words, which have no spaces
    // there. All lines of other languages are as wide as the room.
    Q_INVOKABLE static QList<double> lineWidths(const QString& text, const QFont& font, double room);

    // The smallest width at which a text takes no more than so many lines.
    static double leastWidth(const QString& text, const QFont& font, int lines);

    // Two sentences in a row, with the space that their language needs between them.
    Q_INVOKABLE static QString sentences(const QString& first, const QString& next);

    // A text in the capitals of the game's language: in Turkish, that of "i" is "İ".
    Q_INVOKABLE static QString capitals(const QString& text);

    // The words of a text that has tags or signs such as "&nbsp;", as they are seen and said.
    Q_INVOKABLE static QString words(const QString& marked);
};

} // namespace engine
