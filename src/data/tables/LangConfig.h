#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// The texts behind Lang::Get.
struct LangConfig : BaseConfig {
    std::string Name;
    TextKey Lang;

    void Describe(auto& row) { row("id", id)("Name", Name)("Lang", Lang); }
};
class LangConfigTable : public IdentityConfigTable<LangConfig> {
public:
    static constexpr int FirstLayoutText = 20001; // rows from here on are texts of layouts
};

// A language to choose; the id is its LanguageType.
struct SupportLangConfig : BaseConfig {
    std::string Suffix, Desc;
    std::string Default, Ready; // "1" or not

    void Describe(auto& row) { row("id", id)("suffix", Suffix)("desc", Desc)("default", Default)("ready", Ready); }
};
class SupportLangConfigTable : public IdentityConfigTable<SupportLangConfig> {};

// A country that a career can start from, and the country codes that belong to it.
struct CountryConfig : BaseConfig {
    TextKey name;
    std::string icon;
    std::vector<int> Codes;

    void Describe(auto& row) { row("id", id)("name", name)("icon", icon)("Codes", Codes); }
};
class CountryConfigTable : public IdentityConfigTable<CountryConfig> {};

struct CountryCodeConfig : BaseConfig {
    std::string TwoCode, ThreeCode;
    TextKey Name;

    void Describe(auto& row) { row("id", id)("TwoCode", TwoCode)("ThreeCode", ThreeCode)("Name", Name); }
};
class CountryCodeConfigTable : public IdentityConfigTable<CountryCodeConfig> {
public:
    // 0 for an unknown code; letter case counts.
    int GetCountryCodeId(std::string_view countryCode) const {
        const CountryCodeConfig* row = First([&](const auto& code) { return code.TwoCode == countryCode; });
        return row ? row->id : 0;
    }
};

// An entry of a drop-down list.
struct OptionsConfig : BaseConfig {
    int Type = 0; // OptionsType: which list
    TextKey Desc;
    std::string Value;

    void Describe(auto& row) { row("id", id)("Type", Type)("Desc", Desc)("Value", Value); }
};
class OptionsConfigTable : public IdentityConfigTable<OptionsConfig> {};

struct HelpTipsConfig : BaseConfig {
    TextKey Title, Content;

    void Describe(auto& row) { row("id", id)("Title", Title)("Content", Content); }
};
class HelpTipsConfigTable : public IdentityConfigTable<HelpTipsConfig> {};

// The picture that a country sees while the game loads: the last row that matches.
struct LoadingBGConfig : BaseConfig {
    std::string Country, BG;

    void Describe(auto& row) { row("id", id)("Country", Country)("BG", BG); }
};
class LoadingBGConfigTable : public IdentityConfigTable<LoadingBGConfig> {};

} // namespace Kickvale
