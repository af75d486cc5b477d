/*
 * Prepares Qt and the layouts for the player's language. The default locale and the substitute
 * fonts are set first; then a map from English text to translation is built and given to the
 * filler of layout texts. The current language must be known before this runs, since every step
 * depends on it.
 */
#include "ui/common/LayoutTexts.h"

#include "data/common/Lang.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "framework/Globalizer.h"
#include "framework/StringUtils.h"
#include "screen/Globalization.h"

#include <QFont>
#include <QLocale>
#include <unordered_map>

namespace Kickvale {

namespace {

using Tavo::LanguageType;

// These languages share characters, but each draws them in its own shapes.
struct SharedLetters {
    LanguageType language;
    const char* font;
};
constexpr SharedLetters sharedLetters[] = {
    {LanguageType::Chinese, "Noto Sans CJK SC"},
    {LanguageType::TraditionalChinese, "Noto Sans CJK TC"},
    {LanguageType::Korean, "Noto Sans CJK KR"},
    {LanguageType::Japanese, "Noto Sans CJK JP"},
};

// The game's fonts lack these characters. Without this, they would have the shapes of the system's language.
void ChooseSharedLetters(LanguageType language) {
    // A language outside the list gets no substitute. One in the list gets its font for both
    // families of the game.
    for (const SharedLetters& letters : sharedLetters)
        if (letters.language == language)
            for (const char* family : {"Noto Sans", "Noto Sans Display"})
                QFont::insertSubstitution(family, letters.font);
}

} // namespace

void LayoutTexts::Use() {
    std::string_view code = Tavo::Globalizer::GetCurLanguageCode();
    // The size is passed along because a string_view need not end in a zero.
    QLocale::setDefault(QLocale(QString::fromUtf8(code.data(), qsizetype(code.size()))));
    LanguageType language = Tavo::Globalizer::GetCurLanguageType();
    ChooseSharedLetters(language);
    // Layouts are written in English, so no map is needed. The locale is set already at this
    // point.
    if (language == LanguageType::English) return;
    std::unordered_map<std::string, std::string> texts;
    for (const LangConfig& row : ConfigList<LangConfigTable>()) {
        if (row.id < LangConfigTable::FirstLayoutText) continue;
        std::string english = row.Name;
        // The key must equal the layout's text character for character, so the two characters of
        // the table, a backslash and an n, become one line break.
        Tavo::StringUtils::ReplaceAll(english, "\\n", "\n"); // layouts have real line breaks
        // If two rows have the same English text, the first one stays.
        texts.emplace(std::move(english), Lang::Get(row.id));
    }
    // The map moves into the function, which outlives this method. A text without a row gives an
    // empty string.
    engine::GlobalizationTextFiller::Translate = [texts = std::move(texts)](const std::string& english) {
        auto found = texts.find(english);
        return found == texts.end() ? std::string() : found->second;
    };
}

} // namespace Kickvale
