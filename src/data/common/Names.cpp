#include "data/common/Names.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "data/tables/NameConfig.h"
#include "framework/Globalizer.h"

#include <algorithm>

namespace Kickvale {

using Tavo::Globalizer;
using Tavo::LanguageType;

namespace {

template <class Chinese, class English>
std::string RandomName() {
    auto from = [](const auto* table) { return table ? table->GetRandName() : std::string(); };
    const ConfigManger& tables = ConfigManger::Instance();
    if (Globalizer::GetCurLanguageType() == LanguageType::Chinese) return from(tables.GetTable<Chinese>());
    return from(tables.GetTable<English>());
}

std::string Lower(std::string_view text) {
    std::string lower(text);
    std::transform(lower.begin(), lower.end(), lower.begin(), [](unsigned char c) { return std::tolower(c); });
    return lower;
}

std::vector<std::string>& ForbiddenWords() {
    static std::vector<std::string> words;
    return words;
}

// Names are made of letters only. Beyond ASCII every sign but the common blanks, marks and digits passes.
bool HasOnlyLetters(std::string_view name) {
    static constexpr std::string_view others[] = {"\u00a0", "\u3000", "\u2014", "\u2018", "\u2019", "\u201c",
                                                  "\u201d", "\u2026", "\u3001", "\u3002", "\uff0c", "\uff01"};
    return std::all_of(name.begin(), name.end(), [](unsigned char c) { return c >= 0x80 || std::isalpha(c); }) &&
           std::none_of(std::begin(others), std::end(others), [&](auto sign) { return name.find(sign) != name.npos; });
}

} // namespace

std::string RandomNameLogic::GetOneName() { return RandomName<NameConfigTable, NameENConfigTable>(); }

std::string RandomNameLogic::GetOneClubName() { return RandomName<ClubNameConfigTable, ClubNameENConfigTable>(); }

std::string NationalLogic::GetName(int id) {
    if (id == CountryType::Holand) id = CountryCodeConst::Holand;
    if (const CountryConfig* country = FindConfig<CountryConfigTable>(id)) return country->name();
    if (const CountryCodeConfig* code = FindConfig<CountryCodeConfigTable>(id)) return code->Name();
    return "Britain";
}

int NationalLogic::GetCountryId(int countryCodeId) {
    for (const CountryConfig& country : ConfigList<CountryConfigTable>())
        if (std::find(country.Codes.begin(), country.Codes.end(), countryCodeId) != country.Codes.end()) return country.id;
    return countryCodeId;
}

void IllegalCharacter::Init(std::string_view text) {
    if (Globalizer::GetCurLanguageType() == LanguageType::English) return;
    while (!text.empty()) {
        size_t end = std::min(text.find(','), text.size());
        if (end > 0) ForbiddenWords().push_back(Lower(text.substr(0, end)));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

bool IllegalCharacter::IsStringContainIllegalCharacter(std::string_view str) {
    if (Globalizer::IsInternationalVersion()) return true;
    std::string name = Lower(str);
    return (!ReviewName || ReviewName(name)) && IsStringLegal(name) && HasOnlyLetters(name);
}

bool IllegalCharacter::IsStringLegal(std::string_view str) {
    std::string name = Lower(str);
    const std::vector<std::string>& words = ForbiddenWords();
    return std::none_of(words.begin(), words.end(), [&](const auto& word) { return name.find(word) != name.npos; });
}

std::vector<std::string> DropDownMaker::GetDescList(int type) {
    std::vector<std::string> texts;
    for (const OptionsConfig& option : ConfigList<OptionsConfigTable>())
        if (option.Type == type) texts.push_back(option.Desc());
    return texts;
}

std::string DropDownMaker::GetOptionValueByType(int type, int index) {
    for (const OptionsConfig& option : ConfigList<OptionsConfigTable>())
        if (option.Type == type && index-- == 0) return option.Value;
    return {};
}

} // namespace Kickvale
