/*
 * Commits an input method's unfinished letters to the field as ordinary text, and remembers them
 * to recognise a repetition in the next event that carries letters.
 */
#include "screen/UnfinishedLetters.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickItem>
#include <utility>

namespace engine {

void UnfinishedLetters::Take(QQuickItem* field) {
    const QString letters = field ? field->property("preeditText").toString() : QString();
    if (letters.isEmpty()) return;
    QInputMethodEvent end;
    end.setCommitString(letters);
    QCoreApplication::sendEvent(field, &end);
    // Set after the event above, which is no repetition, and before the reset, which may cause
    // one.
    _taken = letters;
    QGuiApplication::inputMethod()->reset();
}

bool UnfinishedLetters::AreSentAgain(const QInputMethodEvent& event) {
    const QString& letters = event.commitString();
    if (letters.isEmpty() && event.preeditString().isEmpty()) return false;
    return std::exchange(_taken, QString()) == letters && !letters.isEmpty();
}

} // namespace engine
