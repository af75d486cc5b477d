#pragma once

#include "screen/Layout.h"

class QObject;
class QTranslator;

namespace engine {

// Translates the texts of a layout when it is made. Layouts are written in English, and the English text is the key to
// its translation; "$$12" is the text with that key. A text without a translation stays as it is.
// Constant texts (text: "Squad") need nothing else, all others are written with qsTr(). A text with a value in it is
// translated as a whole: qsTr("Round %1").arg(round). A word with two meanings in English has a context:
// qsTr("Won", "a match"). A text with a number can have a form for one and a form for many:
// qsTr("%n match|%n matches", "", played).
class GlobalizationTextFiller {
public:
    // Translates constant texts. Call it before the layout computes any others: these may use constants, or may happen
    // to be spelt like another English text, and would be translated twice.
    static void Fill(QObject& layout);
    static std::unique_ptr<QTranslator> AnswerLayouts(); // translates qsTr() in layouts while it lives

    // Returns the translation of "Squad", or of "a match|Won" for a word with a context; empty when there is none. Not
    // needed for English.
    static inline std::function<std::string(const std::string& english)> Translate;
};

// Shows one of its children, the one whose id ends with the suffix of the language ("title_en"), else the English one.
class GlobalizationUISelector : public View {
public:
    GlobalizationUISelector(const Layout& layout, std::string_view id);

    // The child that is shown, as the kind of view that it is: `selector.GetUICompoment<Button>()`.
    template <class T>
    T GetUICompoment() const {
        return T(_selected.Item());
    }

private:
    View _selected;
};

} // namespace engine
