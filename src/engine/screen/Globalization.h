#pragma once

#include "engine/screen/Layout.h"

class QTranslator;

namespace engine {

// Puts the player's language into a layout when it is made. Layouts are written in English, and other languages find
// their texts by it; "$$12" is the text of that key. What a language lacks stays as it is.
// A text with something in it asks by itself, as a whole: qsTr("Round %1").arg(round). So does a word that means two
// things in English: qsTr("Won", "a match").
class GlobalizationTextFiller {
public:
    static void Fill(QQuickItem* layout);
    static std::unique_ptr<QTranslator> AnswerLayouts(); // as long as it lives

    // Who knows the other languages; not needed for English. Asked for "Squad", or "a match|Won". Empty when there is no
    // such text.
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
