#pragma once

#include <QString>

class QInputMethodEvent;
class QQuickItem;

namespace engine {

// The letters that an input method shows in a text field before it has finished them.
class UnfinishedLetters {
public:
    // Takes them into the text, because the player sees them there already.
    void Take(QQuickItem* field);

    // Many input methods then send them once more, at once or a moment later. The field must ignore that.
    bool AreSentAgain(const QInputMethodEvent& event);

private:
    QString _taken;
};

} // namespace engine
