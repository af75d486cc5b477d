#pragma once

#include <QFont>
#include <QQmlEngine>

namespace engine {

// Gives a name or label narrower letters when it is too long, so that it stays readable and whole. In a text,
// `Squeeze.room: width` says how much room its lines have. A text that may have smaller letters gets those first, down
// to the smallest that are allowed.
class Squeeze : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Write Squeeze.room in a text")
    QML_ATTACHED(Squeeze)
    Q_PROPERTY(double room MEMBER _room NOTIFY roomChanged)

public:
    explicit Squeeze(QObject* text);
    static Squeeze* qmlAttachedProperties(QObject* text) { return new Squeeze(text); }

Q_SIGNALS:
    void roomChanged();

private Q_SLOTS:
    void Fit();

private:
    int StretchOf(QFont font) const;

    QObject* const _text;
    double _room = 0;
};

} // namespace engine
