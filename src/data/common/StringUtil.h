#pragma once

#include "data/common/Lang.h"

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

class StringUtil {
public:
    // Fills the first placeholder of every key, in the map's order. Values that were filled in are not searched again.
    static std::string replace(std::string_view text, const TextMap& replace);

    // A text that a player has typed: its tags are shown as they are.
    static std::string Plain(std::string text);

    // A typed name as others see it: one line of at most 24 visible letters. It is empty when nothing can be seen, so that
    // the player is asked for another one.
    static std::string VisibleName(std::string_view typed);

    // The same for a name that another player's game has sent. Nobody can be asked then: an empty one is shown as "?".
    static std::string NameOfOther(std::string_view sent);

    // Fills every placeholder with plain text: tags that a player has typed into a name are shown as they are, and no line
    // ends within a name.
    static std::string replaceAll(std::string_view text, const TextMap& replace);

    // Large sums, where there is little room: "108K" and "50M", or in units of ten thousand.
    static std::string MoneyToString(double money);
    static std::string MoneyToString2(double money) { return MoneyToString(money); }

    // The word for ten thousand; empty in languages that count in thousands.
    static std::string_view TenThousand();

    // To the last digit: "1,825,000".
    static std::string Grouped(int64_t number);

    // With one digit behind the language's decimal sign: "7.5".
    static std::string Decimal(double number);

    static std::string Factor(double number);      // with three digits at most: "×4", "×2.4", "×2.52"
    static std::string Percent(int64_t number);    // "84%"
    static std::string Result(int home, int away); // of a match, in a list: "2:1"

    // The number that Grouped has written; nothing for any other text.
    static std::optional<int64_t> ReadGrouped(std::string text);

    // Names in a row, with the language's own comma.
    static std::string List(const std::vector<std::string>& names);

    // Two facts beside each other, and a day with its hour: "Ada Brook, Redmoor", "14 Dec, 18:30". An empty second fact
    // is left out.
    static std::string Facts(std::string_view first, std::string_view second);
    static std::string Moment(std::string_view day, std::string_view hour);

    // Chinese and Japanese lines can end at any character, also within "12月14日" or a name. Invisible joiners prevent
    // that.
    static std::string KeepWhole(std::string_view words);

    // 1 is A: the letter of a group.
    static std::string NumberToChar(int number);
};

// Writes large sums in short: "2.5M", or "1亿2345万". Returns the text; nothing is shown.
class BigMoneyLogic {
public:
    static std::string Show(int64_t money);
};

// Numbers as words.
class XNum {
public:
    // As the player's language writes it inside a text.
    static std::string CountText(int num);

    static std::string ToChineseEasy(int num);
    static std::string ToChinese(int num);
    static std::string EveryFourToChinese(std::string_view digits);
    static std::string NumberToChinese(int number);

    // 1 to 3999; throws std::out_of_range beyond.
    static std::string ToRoman(int number);
};

class PropertyNamesLogic {
public:
    // The six qualities on a radar: in short for a footballer, whole words for a coach, because nobody would understand
    // six abbreviations.
    static std::array<std::string, 6> GetPlayerPropertyNames();
    static std::array<std::string, 6> GetCoachPropertyNames();

    static std::string GetCoachAbilityName(int abilityId); // empty when there is no such ability
};

} // namespace Kickvale
