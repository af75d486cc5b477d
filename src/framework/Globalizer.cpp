/*
 * Chooses the language of the game and looks up its texts. On creation the list of supported
 * languages is read first; then the stored setting or the system's code picks an entry, which
 * becomes _curLanguage. Texts come from a table that is loaded at first use under the suffix of
 * that entry. The static getters for type and suffix answer with English while there is no
 * instance or no chosen language.
 */
#include "framework/Globalizer.h"

#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/CSVService.h"
#include "framework/Environment.h"
#include "framework/Platform.h"

#include <algorithm>
#include <charconv>

namespace Tavo {

using engine::Log;
using engine::Settings;

namespace {

// Indexed by the value of LanguageType, so the order must follow the enum.
constexpr std::string_view LanguageNames[] = {
    "None",       "English",       "Chinese", "TraditionalChinese", "Korean", "Japanese", "Indonesian",
    "Spanish",    "Portuguese_Br", "Turkish", "Thailand",           "France", "Italy",    "Germany",
    "Portuguese", "MAX",
};

// How the system's language codes begin. A region may follow.
struct SystemLanguage {
    // In lower case, as SetLanguageFromSystem lowers the system's code before comparing.
    std::string_view code;
    LanguageType type;
};
// The first match wins, so a longer code must come before its shorter form: with "zh" ahead of
// "zh-hant", Traditional Chinese would never be found. The hyphen keeps "ko-" from matching
// another language such as "kok-in". GetCurLanguageCode searches the same rows by type.
constexpr SystemLanguage systemLanguages[] = {
    {"en", LanguageType::English},        {"zh-hant", LanguageType::TraditionalChinese},
    {"zh", LanguageType::Chinese},        {"ko-", LanguageType::Korean},
    {"id-", LanguageType::Indonesian},    {"ja-", LanguageType::Japanese},
    {"es-", LanguageType::Spanish},       {"pt-pt", LanguageType::Portuguese},
    {"pt-", LanguageType::Portuguese_Br}, {"tr-", LanguageType::Turkish},
    {"th-", LanguageType::Thailand},      {"fr-", LanguageType::France},
    {"it-", LanguageType::Italy},         {"de-", LanguageType::Germany},
};

// A damaged table counts as a missing one: the game goes on in English, or shows the keys.
DataTable LoadTable(const std::string& path) {
    try {
        return CSVService::LoadTableFromFile(path);
    } catch (const std::exception& error) {
        engine::LogError("The table {} cannot be read: {}", path, error.what());
        return {};
    }
}

} // namespace

void Globalizer::OnCreate() {
    TavoSingleton::OnCreate();
    // Must come before ChooseLanguage, which relies on a list that is not empty.
    LoadSupportLanguages();
    Log("IsInternationalVersion{}", IsInternationalVersion() ? "True" : "False");
    // Overwrites a stored choice at every start, so that ChooseLanguage finds Chinese.
    if (!IsInternationalVersion()) Settings::SetInt(LanguageSetting, static_cast<int>(LanguageType::Chinese));
    ChooseLanguage();
}

void Globalizer::LoadSupportLanguages() {
    DataTable table = LoadTable(std::string(SUPPORT_LANGUAGE_CONFIG_PATH));
    try {
        for (int i = 0; i < table.getRowCount(); ++i) {
            const DataRow& row = table.getDataRow(i);
            if (row.getString("ready") != "1") continue;
            int id = row.getInt32("id");
            // The id is cast to the enum and later indexes LanguageNames, so 0 and MAX are refused
            // too. The throw ends the reading, but languages from the rows above stay in the list.
            if (id < 1 || id >= static_cast<int>(LanguageType::MAX))
                throw TableError(fmt::format("there is no language {}", id));
            _supportLanguageList.push_back({static_cast<LanguageType>(id), row.getString("suffix"),
                                            row.getString("desc"), row.getString("default") == "1"});
        }
    } catch (const TableError& error) {
        engine::LogError("The list of languages is damaged: {}", error.what());
    }
    // GetDefaultLanguage calls front(), which needs at least one entry.
    if (_supportLanguageList.empty()) _supportLanguageList.emplace_back();
}

void Globalizer::ChooseLanguage() {
    int64_t stored = Settings::GetInt(LanguageSetting);
    // 0 counts as no choice, and the system decides. A number outside the enum is deleted rather
    // than cast, as SetLanguage would read past LanguageNames with it.
    if (stored == 0) SetLanguageFromSystem();
    else if (stored > 0 && stored < static_cast<int>(LanguageType::MAX)) SetLanguage(static_cast<LanguageType>(stored));
    else Settings::Delete(LanguageSetting);
}

void Globalizer::SetLanguage(LanguageType languageType) {
    Log("Set Language: {}", LanguageNames[static_cast<size_t>(languageType)]);
    // There is no break, so the last entry of this type wins.
    for (const Language& language : _supportLanguageList)
        if (language.Type == languageType) _curLanguage = language;
    // The default steps in when no language was set before. A later call with an unsupported type
    // keeps the current language.
    if (!_curLanguage) _curLanguage = GetDefaultLanguage();
}

void Globalizer::SetLanguageFromSystem() {
    std::string code = Platform::GetSystemLanguage();
    // std::tolower is undefined for negative values other than EOF, hence the unsigned char.
    std::transform(code.begin(), code.end(), code.begin(), [](unsigned char c) { return std::tolower(c); });
    Log("System Language: {}", code);
    Log("Country Code1: {}", Platform::GetSimCountryCode());
    Log("Country Code2: {}", Platform::GetCountryCode());
    SetLanguage(LanguageOf(code));
}

LanguageType Globalizer::LanguageOf(std::string_view code) const {
    // "pt-br" fails on "pt-pt" and then matches "pt-", which gives Portuguese_Br. A code without a
    // match gets the default language.
    for (const SystemLanguage& language : systemLanguages)
        if (code.starts_with(language.code)) return language.type;
    return GetDefaultLanguage().Type;
}

const Language& Globalizer::GetDefaultLanguage() const {
    for (const Language& language : _supportLanguageList)
        if (language.Default) return language;
    return _supportLanguageList.front();
}

const DataTable& Globalizer::GetGlobalizationConfigTable() {
    // Loaded once, with the suffix of that moment. After a failed load the empty table stays and
    // is not read again.
    if (!_globalizationConfigTable)
        _globalizationConfigTable = LoadTable(std::string(GLOBALIZATION_CONFIG_PATH) + GetCurLanguageSuffix());
    return *_globalizationConfigTable;
}

LanguageType Globalizer::GetCurLanguageType() {
    const Globalizer* service = Instance();
    return service && service->_curLanguage ? service->_curLanguage->Type : LanguageType::English;
}

std::string Globalizer::GetCurLanguageSuffix() {
    const Globalizer* service = Instance();
    return service && service->_curLanguage ? service->_curLanguage->Suffix : GetEnglishSuffix();
}

std::string Globalizer::GetGlobalizationText(std::string_view text) {
    Globalizer* service = Instance();
    if (!service || !text.starts_with("$$")) return std::string(text);
    int number = 0;
    auto [end, error] = std::from_chars(text.data() + 2, text.data() + text.size(), number);
    // The whole rest must be a number: "$$12" is looked up, while "$$" and "$$12a" come back
    // unchanged.
    if (error != std::errc() || end != text.data() + text.size()) return std::string(text);
    const DataTable& table = service->GetGlobalizationConfigTable();
    if (number < 1 || number > table.getRowCount()) return std::string(text);
    // The number is the place of the row counted from 1, not an id: "$$12" reads the row at index
    // 11. The text is in the second column.
    const DataRow& row = table.getDataRow(number - 1);
    return row.Count() > 1 ? row.getString(1) : std::string(text);
}

std::string_view Globalizer::GetCurLanguageCode() {
    auto language = std::ranges::find(systemLanguages, GetCurLanguageType(), &SystemLanguage::type);
    std::string_view code = language == std::end(systemLanguages) ? "en" : language->code;
    // Drops the closing hyphen of a prefix: "ko-" becomes "ko", while "zh-hant" stays whole.
    return code.substr(0, code.find_last_not_of('-') + 1);
}

// Takes the singular before the first bar and the plural after it: "day|days" gives "day" for 1
// and "days" for 2. For 0 it gives "days", but "day" in French and Brazilian Portuguese. The
// result is a view into `text`, which must outlive it.
std::string_view Globalizer::FormFor(std::string_view text, int64_t count) {
    size_t bar = text.find('|');
    if (bar == text.npos) return text;
    LanguageType language = GetCurLanguageType();
    bool noughtIsOne = language == LanguageType::France || language == LanguageType::Portuguese_Br;
    bool isOne = count == 1 || (count == 0 && noughtIsOne);
    return isOne ? text.substr(0, bar) : text.substr(bar + 1);
}

bool Globalizer::IsInternationalVersion() {
    // Without a channel this is "unknown", which passes none of the tests, so the version counts
    // as not international and OnCreate sets Chinese.
    auto channel = Environment::GetValue<std::string>("channel_id", "unknown");
    return channel.find("google_play") != channel.npos || channel.find("oversea") != channel.npos ||
           channel == "quillo";
}

bool InternationalLogic::IsChinese() {
    LanguageType language = Globalizer::GetCurLanguageType();
    return language == LanguageType::Chinese || language == LanguageType::TraditionalChinese;
}

} // namespace Tavo
