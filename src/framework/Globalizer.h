#pragma once

#include "framework/Singleton.h"
#include "framework/config/DataTable.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Tavo {

enum class LanguageType {
    None = 0,
    English = 1,
    Chinese = 2, // simplified
    TraditionalChinese = 3,
    Korean = 4,
    Japanese = 5,
    Indonesian = 6,
    Spanish = 7,
    Portuguese_Br = 8,
    Turkish = 9,
    Thailand = 10,
    France = 11,
    Italy = 12,
    Germany = 13,
    Portuguese = 14,
    MAX = 15,
};

struct Language {
    LanguageType Type = LanguageType::English;
    std::string Suffix = "_en"; // ends the names of files that exist once for each language
    std::string Desc = "English";
    bool Default = true;
};

// The edition and the language of this run, both settled at its start. A language that is chosen later counts
// from the next start; until the service exists, everything is English.
class Globalizer : public TavoSingleton<Globalizer> {
public:
    static constexpr std::string_view SUPPORT_LANGUAGE_CONFIG_PATH = "config/cfg_support_lang";
    static constexpr std::string_view GLOBALIZATION_CONFIG_PATH = "config/cfg_globalization";

    // In the settings store: the chosen LanguageType; 0 follows the system.
    static constexpr std::string_view LanguageSetting = "language";

    static LanguageType GetCurLanguageType();
    static std::string GetCurLanguageSuffix();
    static std::string GetEnglishSuffix() { return "_en"; }

    // As systems name it: "de", "zh-hant".
    static std::string_view GetCurLanguageCode();

    // The text of a key, "$$" and a number of a row; any other text comes back as it is.
    static std::string GetGlobalizationText(std::string_view text);

    // A text with a number may have two forms: "1 match|{Count} matches". Returns the one that fits this number, or the
    // whole text when it has only one form.
    static std::string_view FormFor(std::string_view text, int64_t count);

    // How tables name the text of a layout: by its English words. A context tells equal ones apart: "a match|Won".
    static std::string NameOfLayoutText(const std::string& english, const std::string& context) {
        return context.empty() ? english : context + "|" + english;
    }

    // The channel of the environment decides the edition.
    static bool IsInternationalVersion();

    void SetLanguage(LanguageType languageType);
    void SetLanguageFromSystem();
    const Language& GetDefaultLanguage() const;
    const DataTable& GetGlobalizationConfigTable();

protected:
    void OnCreate() override;

private:
    void LoadSupportLanguages();
    void ChooseLanguage();
    LanguageType LanguageOf(std::string_view code) const; // of the system, in lower case

    std::vector<Language> _supportLanguageList;
    std::optional<Language> _curLanguage;
    std::optional<DataTable> _globalizationConfigTable;
};

class InternationalLogic {
public:
    static bool IsInternationalVersion() { return Globalizer::IsInternationalVersion(); }

    // Simplified or traditional.
    static bool IsChinese();
};

} // namespace Tavo
