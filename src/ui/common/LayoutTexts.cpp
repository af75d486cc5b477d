#include "ui/common/LayoutTexts.h"

#include "data/common/Lang.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "engine/screen/Globalization.h"
#include "framework/Globalizer.h"
#include "framework/StringUtils.h"

#include <QLocale>
#include <unordered_map>

namespace Kickvale {

void LayoutTexts::Use() {
    std::string_view code = Tavo::Globalizer::GetCurLanguageCode();
    QLocale::setDefault(QLocale(QString::fromUtf8(code.data(), qsizetype(code.size()))));
    if (Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::English) return;
    std::unordered_map<std::string, std::string> texts;
    for (const LangConfig& row : ConfigList<LangConfigTable>()) {
        if (row.id < LangConfigTable::FirstLayoutText) continue;
        std::string english = row.Name;
        Tavo::StringUtils::ReplaceAll(english, "\\n", "\n"); // layouts have real line breaks
        texts.emplace(std::move(english), Lang::Get(row.id));
    }
    engine::GlobalizationTextFiller::Translate = [texts = std::move(texts)](const std::string& english) {
        auto found = texts.find(english);
        return found == texts.end() ? std::string() : found->second;
    };
}

} // namespace Kickvale
