#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

class RandomNameLogic {
public:
    static std::string GetOneName(); // a footballer's or coach's
    static std::string GetOneClubName();
};

class NationalLogic {
public:
    static std::string GetName(int id);

    // The country that a country code belongs to; the code itself when none has it.
    static int GetCountryId(int countryCodeId);
};

// Checks names that players type.
class IllegalCharacter {
public:
    // Forbidden words, separated by commas.
    static void Init(std::string_view text);

    // Returns true when the name is ACCEPTABLE, in spite of this function's name.
    static bool IsStringContainIllegalCharacter(std::string_view str);
    static bool IsStringLegal(std::string_view str);
};

// The choices of a drop-down list: rows of the options table of one type.
class DropDownMaker {
public:
    static std::vector<std::string> GetDescList(int type);

    // Gives them to a list on a screen, whose rows alternate between two pictures.
    template <class Dropdown>
    static void SetData(const Dropdown& dropdown, int type) {
        std::vector<typename Dropdown::Option> options;
        for (const std::string& text : GetDescList(type))
            options.push_back({text, "Sprites/Dropdown/Dropdown" + std::to_string(options.size() % 2)});
        dropdown.SetOptions(options);
    }

    static std::string GetOptionValueByType(int type, int index);
};

} // namespace Kickvale
