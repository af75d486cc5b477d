/*
 * Supplies random names, names of nations, the check of names that a player types, and the choices
 * of drop-down lists. The check has two parts: Init fills a shared set of forbidden words, and
 * IsStringLegal searches a name for them. Both sides are put in lower case, so capitals make no
 * difference. Until Init has added words, none are forbidden.
 */
#include "data/common/Names.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "data/tables/NameConfig.h"
#include "framework/Globalizer.h"

#include <algorithm>
#include <set>

namespace Kickvale {

using Tavo::Globalizer;
using Tavo::LanguageType;

namespace {

// Chinese has its own table and all other languages share the English one. A table that is not
// there gives an empty name.
template <class Chinese, class English>
std::string RandomName() {
    auto from = [](const auto* table) { return table ? table->GetRandName() : std::string(); };
    const ConfigManger& tables = ConfigManger::Instance();
    if (Globalizer::GetCurLanguageType() == LanguageType::Chinese) return from(tables.GetTable<Chinese>());
    return from(tables.GetTable<English>());
}

std::string Lower(std::string_view text) {
    // Works byte by byte; the unsigned char keeps bytes above 127 from reaching tolower as
    // negative numbers.
    std::string lower(text);
    std::transform(lower.begin(), lower.end(), lower.begin(), [](unsigned char c) { return std::tolower(c); });
    return lower;
}

std::set<std::string>& ForbiddenWords() {
    static std::set<std::string> words;
    return words;
}

// Ranges of blanks, marks, digits and symbols beyond ASCII: the first and the last. Bytes sort as characters do.
constexpr std::pair<std::string_view, std::string_view> noLetters[] = {
    {"\u00a0", "\u00a9"}, {"\u00ab", "\u00b4"}, {"\u00b6", "\u00b9"},         {"\u00bb", "\u00bf"},
    {"\u00d7", "\u00d7"}, {"\u00f7", "\u00f7"}, {"\u2000", "\u2bff"},         {"\u3000", "\u3004"},
    {"\u3007", "\u3030"}, {"\u3200", "\u33ff"}, {"\uff01", "\uff20"},         {"\uff3b", "\uff40"},
    {"\uff5b", "\uff65"}, {"\uffe0", "\uffff"}, {"\U0001f000", "\U0001faff"},
};

bool IsLetter(std::string_view sign) {
    // One byte means ASCII, where blanks, digits and marks fail.
    if (sign.size() == 1) return std::isalpha(static_cast<unsigned char>(sign[0]));
    return std::none_of(std::begin(noLetters), std::end(noLetters),
                        [=](const auto& range) { return range.first <= sign && sign <= range.second; });
}

bool HasOnlyLetters(std::string_view name) {
    while (!name.empty()) {
        auto lead = static_cast<unsigned char>(name[0]);
        // The first byte of a UTF-8 character tells its length: "é" begins with 0xc3, which is
        // below 0xe0, so it has 2 bytes. At the end of the text substr gives what is left, at
        // least one byte, so the loop always ends.
        std::string_view sign = name.substr(0, lead < 0x80 ? 1 : lead < 0xe0 ? 2 : lead < 0xf0 ? 3 : 4);
        if (!IsLetter(sign)) return false;
        name.remove_prefix(sign.size());
    }
    return true;
}

} // namespace

std::string RandomNameLogic::GetOneName() { return RandomName<NameConfigTable, NameENConfigTable>(); }
std::string RandomNameLogic::GetOneClubName() { return RandomName<ClubNameConfigTable, ClubNameENConfigTable>(); }

std::string NationalLogic::GetName(int id) {
    // This one type is looked up under its country code instead of its own number.
    if (id == CountryType::Holand) id = CountryCodeConst::Holand;
    // Countries come before country codes, so an id found in both tables gets the country's name.
    if (const CountryConfig* country = FindConfig<CountryConfigTable>(id)) return country->name();
    if (const CountryCodeConfig* code = FindConfig<CountryCodeConfigTable>(id)) return code->Name();
    return "Britain";
}

int NationalLogic::GetCountryId(int countryCodeId) {
    for (const CountryConfig& country : ConfigList<CountryConfigTable>())
        if (std::find(country.Codes.begin(), country.Codes.end(), countryCodeId) != country.Codes.end())
            return country.id;
    // A code that no country lists stands for itself.
    return countryCodeId;
}

void IllegalCharacter::Init(std::string_view text) {
    // In English no words are loaded, so IsStringLegal then accepts every text.
    if (Globalizer::GetCurLanguageType() == LanguageType::English) return;
    while (!text.empty()) {
        size_t end = std::min(text.find(','), text.size());
        // An empty word must stay out, as it would be found in every name and forbid them all.
        // "ab,,cd" adds just "ab" and "cd".
        if (end > 0) ForbiddenWords().insert(Lower(text.substr(0, end)));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

// True means that the name is accepted, contrary to what the method is called. The international
// version accepts every name without a look at it.
bool IllegalCharacter::IsStringContainIllegalCharacter(std::string_view str) {
    if (Globalizer::IsInternationalVersion()) return true;
    std::string name = Lower(str);
    return IsStringLegal(name) && HasOnlyLetters(name);
}

bool IllegalCharacter::IsStringLegal(std::string_view str) {
    std::string name = Lower(str);
    const std::set<std::string>& words = ForbiddenWords();
    // A forbidden word counts anywhere in the name, even inside a longer word.
    return std::none_of(words.begin(), words.end(), [&](const auto& word) { return name.find(word) != name.npos; });
}

std::vector<std::string> DropDownMaker::GetDescList(int type) {
    std::vector<std::string> texts;
    for (const OptionsConfig& option : ConfigList<OptionsConfigTable>())
        if (option.Type == type) texts.push_back(option.Desc());
    return texts;
}

std::string DropDownMaker::GetOptionValueByType(int type, int index) {
    // The index counts only options of this type, in the order of GetDescList, because && leaves
    // it alone for other rows. Index 1 drops to 0 at the first match and returns the second; one
    // past the end gives an empty text.
    for (const OptionsConfig& option : ConfigList<OptionsConfigTable>())
        if (option.Type == type && index-- == 0) return option.Value;
    return {};
}

} // namespace Kickvale
