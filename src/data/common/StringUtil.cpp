/*
 * Turns numbers, names and templates into text for the player's language. Number signs come from
 * one table that is looked up by the current language at each call, so a change of language shows
 * in the next text. Typed names are taken apart sign by sign as UTF-8 and compared with ranges of
 * signs; Plain then disarms their tags, and FillPlaces puts values into a template. Where a
 * language counts in thousands, a short sum is first rounded to a whole number of StepOf steps and
 * only then written by InShort, which cuts off whatever is smaller.
 */
#include "data/common/StringUtil.h"

#include "data/constants/LangID.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "framework/Globalizer.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <stdexcept>

#include <fmt/ranges.h>

namespace Kickvale {

using Tavo::Globalizer;
using Tavo::LanguageType;

namespace {

constexpr std::string_view Joiner = "\u2060"; // invisible; no line ends there

// Spanish says "e" for "and" before the sound of an i: "e Iván" and "e Hilario", but "y Iago" and "y Hierro".
bool BeginsWithI(std::string_view word) {
    // The H is silent, so "Hilario" is judged as "ilario".
    if (word.starts_with('H') || word.starts_with('h')) word.remove_prefix(1);
    constexpr std::string_view letters[] = {"I", "i", "Í", "í"};
    auto letter = std::ranges::find_if(letters, [&](std::string_view one) { return word.starts_with(one); });
    if (letter == std::end(letters)) return false;
    word.remove_prefix(letter->size());
    // Only position 0 counts, the letter right behind the i. "Hierro" has become "erro" here, so
    // the answer is no; "Hilario" has become "lario", so it is yes. A lone "I" finds nothing and
    // is a yes too.
    return word.find_first_of("aeo") != 0;
}

// Placeholders are found in the original text, so that braces in a typed name are not filled.
std::string FillPlaces(std::string_view text, const TextMap& replace, bool everywhere) {
    struct Place {
        size_t at, length;
        // Points into the caller's map, which must stay unchanged until the text is filled.
        const std::string* value;
    };
    std::vector<Place> places;
    for (const auto& [key, value] : replace) {
        std::string mark = "{" + key + "}";
        for (size_t at = text.find(mark); at != text.npos;
             at = everywhere ? text.find(mark, at + mark.size()) : text.npos)
            places.push_back({at, mark.size(), &value});
    }
    // The places were gathered key by key. The loop below copies the text between `done` and the
    // next place, so it needs them in the order of the text.
    std::sort(places.begin(), places.end(), [](const Place& a, const Place& b) { return a.at < b.at; });
    std::string filled;
    size_t done = 0;
    const bool isSpanish = Globalizer::GetCurLanguageType() == LanguageType::Spanish;
    for (const Place& place : places) {
        filled.append(text, done, place.at - done);
        // The y stands two before the end of " y ". The test reads the finished output, so the
        // word may come from the template or from a value filled in before.
        if (isSpanish && filled.ends_with(" y ") && BeginsWithI(*place.value)) filled[filled.size() - 2] = 'e';
        filled.append(*place.value);
        done = place.at + place.length;
        if (filled.ends_with('.') && text.substr(done).starts_with('.')) ++done; // "until 8 nov.", not "8 nov.."
    }
    return filled.append(text.substr(done));
}

} // namespace

std::string StringUtil::replace(std::string_view text, const TextMap& replace) {
    return FillPlaces(text, replace, false);
}

// Puts an invisible word joiner behind every "<", so that it begins no tag.
std::string StringUtil::Plain(std::string text) {
    // A "<" that already has its joiner gets no second one, so a name that VisibleName has treated
    // can pass through replaceAll without growing.
    for (size_t at = text.find('<'); at != text.npos; at = text.find('<', at + 1))
        if (text.compare(at + 1, Joiner.size(), Joiner) != 0) text.insert(at + 1, Joiner);
    return text;
}

namespace {

// Signs between two others. UTF-8 sorts like the numbers of the signs.
struct SignRange {
    std::string_view first, last;
    // Views compare their bytes as unsigned values, which the order of UTF-8 relies on; a bound
    // may have fewer bytes than the sign.
    bool Has(std::string_view sign) const { return first <= sign && sign <= last; }
};

constexpr SignRange blanks[] = {{"\t", "\r"},         {" ", " "},           {"\u0085", "\u0085"}, {"\u00A0", "\u00A0"},
                                {"\u2000", "\u200A"}, {"\u2028", "\u2029"}, {"\u202F", "\u202F"}, {"\u205F", "\u205F"},
                                {"\u2800", "\u2800"}, {"\u3000", "\u3000"}, {"\u3164", "\u3164"}};
// The length 1 is given because a literal that starts with a zero byte would otherwise become an
// empty view.
constexpr SignRange unseen[] = {{{"\0", 1}, "\x1F"},  {"\x7F", "\u009F"},          {"\u00AD", "\u00AD"},
                                {"\u061C", "\u061C"}, {"\u180E", "\u180E"},        {"\u200B", "\u200B"},
                                {"\u200E", "\u200F"}, {"\u202A", "\u202E"},        {"\u2060", "\u206F"},
                                {"\uFEFF", "\uFEFF"}, {"\U000E0000", "\U000E007F"}};
// Signs on the letter before them, also those that join letters or choose their form. Nothing is seen of them alone.
constexpr SignRange accents[] = {{"\u0300", "\u036F"}, {"\u0483", "\u0489"}, {"\u0591", "\u05BD"}, {"\u0610", "\u061A"},
                                 {"\u064B", "\u065F"}, {"\u06D6", "\u06ED"}, {"\u0E34", "\u0E3A"}, {"\u0E47", "\u0E4E"},
                                 {"\u0EB4", "\u0EBC"}, {"\u0EC8", "\u0ECE"}, {"\u0F71", "\u0F84"}, {"\u1AB0", "\u1AFF"},
                                 {"\u1DC0", "\u1DFF"}, {"\u200C", "\u200D"}, {"\u20D0", "\u20FF"}, {"\uFE00", "\uFE0F"},
                                 {"\uFE20", "\uFE2F"}};

// Takes the first sign off a text.
std::string_view TakeSign(std::string_view& text) {
    // The text must not be empty, as at least one byte is removed. Bytes of the form 10xxxxxx
    // continue a sign: "é" comes off as two bytes, "万" as three. A stray byte of that form at the
    // start is taken as well, so loops over broken text still end.
    size_t length = 1;
    while (length < text.size() && (text[length] & 0xC0) == 0x80) ++length;
    std::string_view sign = text.substr(0, length);
    text.remove_prefix(length);
    return sign;
}

} // namespace

std::string StringUtil::KeepWhole(std::string_view words) {
    // "々" stands before the kana and needs a range of its own. The comma "、" and the bracket "「"
    // are in neither range, so a line may still end beside them.
    static constexpr SignRange latin[] = {{"0", "9"}, {"A", "Z"}, {"a", "z"}},
                               characters[] = {{"々", "々"}, {"ぁ", "鿿"}};
    // The order of the kinds matters: min and max below compare them.
    enum Kind { Other, Latin, Character };
    auto kindOf = [](std::string_view sign) {
        auto isOne = [&](const SignRange& range) { return range.Has(sign); };
        return std::ranges::any_of(characters, isOne) ? Character : std::ranges::any_of(latin, isOne) ? Latin : Other;
    };
    std::string whole;
    for (Kind last = Other; !words.empty();) {
        std::string_view sign = TakeSign(words);
        Kind kind = kindOf(sign);
        // True when neither neighbour is Other and at least one is a Character. "12月14日" gets
        // three joiners: before 月, behind it and before 日. None goes between two digits or Latin
        // letters, where the text stays as typed.
        if (std::min(last, kind) != Other && std::max(last, kind) == Character) whole += Joiner;
        whole += sign;
        last = kind;
    }
    return whole;
}

// Leaves out signs that turn the text around them, and all but two accents on a letter, which would cover other rows.
std::string StringUtil::VisibleName(std::string_view typed) {
    constexpr int longest = 24, mostAccents = 2;
    std::string name;
    for (int letters = 0, onLetter = 0; !typed.empty() && letters < longest;) {
        std::string_view sign = TakeSign(typed);
        auto isOne = [&](const SignRange& range) { return range.Has(sign); };
        bool isBlank = std::ranges::any_of(blanks, isOne), isAccent = std::ranges::any_of(accents, isOne);
        // Drops blanks at the start, all but the first of several blanks, and accents that have no
        // letter to sit on: a tab, "Ann", two spaces and "Lee" give "Ann Lee".
        bool followsLetter = !name.empty() && name.back() != ' ';
        // Tabs and line breaks are in both tables; the blank wins, so that they part words instead
        // of vanishing. Skipping comes before the count of accents is touched, so an unseen sign
        // between accents does not start the count anew.
        if (!isBlank && std::ranges::any_of(unseen, isOne)) continue;
        if ((isBlank || isAccent) && !followsLetter) continue;
        onLetter = isAccent ? onLetter + 1 : 0;
        if (onLetter > mostAccents) continue;
        // A blank uses up one of the 24, an accent does not.
        letters += !isAccent;
        name += isBlank ? " " : sign;
    }
    // One is enough, since blanks never follow each other here.
    if (name.ends_with(' ')) name.pop_back();
    return Plain(std::move(name));
}

std::string StringUtil::NameOfOther(std::string_view sent) {
    std::string name = VisibleName(sent);
    return name.empty() ? "?" : name;
}

std::string StringUtil::replaceAll(std::string_view text, const TextMap& replace) {
    TextMap plain;
    // Only the values are made plain; tags in the template itself keep working. `replace`, in
    // contrast, fills its values in as they are.
    for (const auto& [key, value] : replace) plain[key] = Plain(KeepWhole(value));
    return FillPlaces(text, plain, true);
}

namespace {

// How a language writes numbers. Some languages of Asia count in ten thousands and in hundred millions.
struct NumberSigns {
    // Rows of the table below that name no fields fill these by position, so their order must
    // stay. An empty `tenThousand` marks a language that counts in thousands.
    std::string_view group = ",", point = ".", thousand = "K", million = "M";
    std::string_view percent = "{}%", result = "{}-{}";
    std::string_view tenThousand = {}, hundredMillion = {};
};

const NumberSigns& Signs() {
    static constexpr NumberSigns english{.result = "{}:{}"};
    static constexpr std::pair<LanguageType, NumberSigns> others[] = {
        {LanguageType::Chinese, {.tenThousand = "万", .hundredMillion = "亿"}},
        {LanguageType::TraditionalChinese, {.tenThousand = "萬", .hundredMillion = "億"}},
        {LanguageType::Japanese, {.tenThousand = "万", .hundredMillion = "億"}},
        {LanguageType::Korean, {.tenThousand = "만", .hundredMillion = "억"}},
        {LanguageType::Spanish, {".", ",", "\u00A0mil", "\u00A0M"}},
        {LanguageType::Portuguese_Br, {".", ",", "\u00A0mil", "\u00A0mi"}},
        {LanguageType::Portuguese, {"\u00A0", ",", "\u00A0mil", "\u00A0M"}},
        {LanguageType::France, {"\u202F", ",", "\u00A0k", "\u00A0M", "{}\u202F%"}},
        {LanguageType::Germany, {".", ",", "\u00A0Tsd.", "\u00A0Mio.", "{}\u202F%", "{}:{}"}},
        {LanguageType::Italy, {".", ",", "\u00A0mila", "\u00A0Mln"}},
        {LanguageType::Turkish, {".", ",", "\u00A0B", "\u00A0Mn", "%{}"}},
        {LanguageType::Indonesian, {".", ",", "\u00A0rb", "\u00A0jt"}},
        {LanguageType::Thailand, {}},
    };
    auto other =
        std::ranges::find(others, Globalizer::GetCurLanguageType(), &std::pair<LanguageType, NumberSigns>::first);
    // Languages without a row get the English signs. A row of {} is not the same: its defaults
    // write a result as "2-1", the English row as "2:1". Both tables are static, so the reference
    // stays valid.
    return other == std::end(others) ? english : other->second;
}

constexpr int64_t thousand = 1'000, tenThousand = 10'000, hundredThousand = 100'000, million = 1'000'000,
                  hundredMillion = 100'000'000;

// The value of a short sum's last digit. Short sums have three digits, and more only from a thousand million on.
int64_t StepOf(int64_t money) {
    // Negative sums end here too and keep every digit.
    if (money < hundredThousand) return 1;
    if (money < million) return thousand;
    return money < 10 * million ? tenThousand : money < hundredMillion ? hundredThousand : million;
}

// "99,999", "108K", "2.53M", "10.9M", "50M": a whole number of steps.
std::string InShort(int64_t money) {
    if (money < hundredThousand) return StringUtil::Grouped(money);
    const NumberSigns& signs = Signs();
    if (money < million) return fmt::format("{}{}", money / thousand, signs.thousand);
    // Two digits with a leading zero, then the zeros at the end go: 2,050,000 gives "05" and
    // "2.05M", 10,900,000 gives "90" and "10.9M". For 50,000,000 nothing is left of "00", and the
    // point is left out with it.
    std::string decimals = fmt::format("{:02}", money % million / tenThousand);
    decimals.erase(decimals.find_last_not_of('0') + 1);
    return fmt::format("{}{}{}{}", StringUtil::Grouped(money / million), decimals.empty() ? "" : signs.point, decimals,
                       signs.million);
}

bool CountsInTenThousands() { return !Signs().tenThousand.empty(); }

std::string InTenThousands(int64_t money) { return fmt::format("{}{}", money / tenThousand, Signs().tenThousand); }

} // namespace

// Rounds down, so that the text never shows more money than there is.
std::string StringUtil::MoneyToString(double money) {
    auto whole = engine::ToInt<int64_t>(money);
    // 2,539,999 has steps of 10,000 and becomes 2,530,000, "2.53M".
    if (!CountsInTenThousands()) return InShort(whole - whole % StepOf(whole));
    // The division cuts off the rest: 99,999 stays as it is, 123,456 becomes "12万".
    return whole < hundredThousand ? std::to_string(whole) : InTenThousands(whole);
}

std::string_view StringUtil::TenThousand() { return Signs().tenThousand; }

std::string StringUtil::Grouped(int64_t number) {
    std::string digits = std::to_string(number);
    // 1 when there is a minus sign, so that no separator follows it: "-123", but "-1,234".
    size_t first = number < 0;
    // Goes from right to left, so the places still to come do not move, even when the separator
    // has several bytes: "1825000" becomes "1825,000", then "1,825,000".
    for (size_t place = digits.size(); place > first + 3;) digits.insert(place -= 3, Signs().group);
    return digits;
}

std::string StringUtil::Decimal(double number) {
    std::string text = fmt::format("{:.1f}", number);
    // One decimal is always written for a finite number, so there is a point to replace.
    return text.replace(text.find('.'), 1, Signs().point);
}

std::string StringUtil::Factor(double number) {
    std::string text = fmt::format("×{:.3g}", number);
    // This format drops zeros at the end, so 4 gives "×4" without a point.
    size_t point = text.find('.');
    return point == std::string::npos ? text : text.replace(point, 1, Signs().point);
}

// The pattern is known only at run time, as the sign's side depends on the language: "84%", but
// "%84" in Turkish.
std::string StringUtil::Percent(int64_t number) { return fmt::format(fmt::runtime(Signs().percent), number); }

std::string StringUtil::Result(int home, int away) { return fmt::format(fmt::runtime(Signs().result), home, away); }

std::optional<int64_t> StringUtil::ReadGrouped(std::string text) {
    // Must be the language in which the text was written: a German "1.825" is refused while the
    // game is in English.
    std::string_view group = Signs().group;
    for (size_t at = text.find(group); at != text.npos; at = text.find(group, at)) text.erase(at, group.size());
    int64_t number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // from_chars stops at the first character that it cannot use, so the end is checked as well:
    // "12a" gives nothing. Neither does an empty text or a number beyond 64 bits.
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

namespace {

// What stands between two names, between two facts, and between a day and its hour.
struct Joints {
    std::string_view names = ", ", facts = ", ", hour = ", ";
};

Joints JointsOfLanguage() {
    using enum LanguageType;
    switch (Globalizer::GetCurLanguageType()) {
    case Chinese:
    case TraditionalChinese: return {"、", "，", " "};
    case Japanese: return {"、", "、", " "};
    case Korean: return {.hour = " "};
    default: return {};
    }
}

} // namespace

std::string StringUtil::List(const std::vector<std::string>& names) {
    return fmt::format("{}", fmt::join(names, JointsOfLanguage().names));
}

std::string StringUtil::Facts(std::string_view first, std::string_view second) {
    // The second fact decides about the comma; Moment always writes its joint.
    return fmt::format("{}{}{}", first, second.empty() ? "" : JointsOfLanguage().facts, second);
}

std::string StringUtil::Moment(std::string_view day, std::string_view hour) {
    return fmt::format("{}{}{}", day, JointsOfLanguage().hour, hour);
}

std::string StringUtil::NumberToChar(int number) {
    return number >= 1 && number <= 36 ? std::string(1, static_cast<char>(64 + number)) : std::string();
}

namespace {

// Rounds down below a million, to the nearest step from there, and up from a hundred million on, so that a large price
// is never shown too low.
int64_t Rounded(int64_t money) {
    int64_t step = StepOf(money);
    if (money < million) return money - money % step;
    // 2,537,000 is 253.7 steps and becomes 2,540,000. 9,996,000 is rounded up to 10,000,000, which
    // InShort writes as "10M". From a hundred million on, 123,400,000 becomes 124,000,000.
    double steps = static_cast<double>(money) / static_cast<double>(step);
    return engine::ToInt<int64_t>(money < hundredMillion ? std::nearbyint(steps) : std::ceil(steps)) * step;
}

} // namespace

std::string BigMoneyLogic::Show(int64_t money) {
    if (!CountsInTenThousands()) return InShort(Rounded(money));
    // Stays exact up to 999,999, whereas MoneyToString shortens from 100,000 on.
    if (money < million) return std::to_string(money);
    if (money < hundredMillion) return InTenThousands(money);
    // 123,456,789 leaves 23,456,789, hence "1亿2345万". A rest below a million is left out:
    // 100,500,000 is "1亿".
    int64_t rest = money % hundredMillion;
    return fmt::format("{}{}{}", money / hundredMillion, Signs().hundredMillion,
                       rest < million ? "" : InTenThousands(rest)); // "1亿2345万"
}

namespace {

constexpr std::string_view S1[] = {"零", "一", "二", "三", "四", "五", "六", "七", "八", "九"};
// The first four are places within a group of four digits, indexed by the number of digits behind;
// the last two are units of whole groups.
constexpr std::string_view S2[] = {"", "十", "百", "千", "万", "亿"};

} // namespace

std::string XNum::CountText(int num) {
    // TraditionalChinese is a language type of its own and gets digits here.
    return Globalizer::GetCurLanguageType() == LanguageType::Chinese ? ToChineseEasy(num) : std::to_string(num);
}

std::string XNum::ToChineseEasy(int num) {
    if (num < 1) return std::string(S1[0]);
    if (num == 10) return std::string(S2[1]);
    // ToChinese would write 15 as "一十五"; in this range the first "一" is left out: "十五".
    if (num > 10 && num < 20) return std::string(S2[1]) + ToChinese(num % 10);
    if (num == 20 || num == 30) return std::string(S1[num / 10]) + std::string(S2[1]);
    return ToChinese(num);
}

std::string XNum::ToChinese(int num) {
    if (num <= 0) return std::string(S1[0]);
    constexpr std::string_view units[] = {"", S2[4], S2[5]};
    std::string digits = std::to_string(num), text;
    for (size_t group = 0; !digits.empty(); ++group) {
        // Cuts groups of four digits from the right and puts each before the text so far: 23456
        // gives "三千四百五十六", then "二万" in front of it. The largest int has ten digits, so three
        // units are enough.
        size_t start = digits.size() > 4 ? digits.size() - 4 : 0;
        text = EveryFourToChinese(digits.substr(start)).append(units[group]) + text;
        digits.resize(start);
    }
    return text;
}

std::string XNum::EveryFourToChinese(std::string_view digits) {
    std::string text;
    for (size_t k = 0; k < digits.size(); ++k) {
        // Of several zeros in a row only the first is written, and a zero has no unit: "1002"
        // becomes "一千零二".
        if (digits[k] == '0' && k > 0 && digits[k - 1] == '0') continue;
        text += S1[digits[k] - '0'];
        // Groups must have at most four digits, or the index would leave the places and reach the
        // group units of S2.
        if (digits[k] != '0') text += S2[digits.size() - 1 - k];
    }
    return text;
}

std::string XNum::NumberToChinese(int number) {
    if (number <= 0) return {};
    std::string digits = std::to_string(number);
    std::string text(S1[digits[0] - '0']);
    switch (digits.size()) {
    case 2:
    case 6: text += S2[1]; break;
    case 3:
    case 7: text += S2[2]; break;
    case 4: text += S2[3]; break;
    case 5: text += S2[4]; break;
    }
    // The rest is handled by another call, which adds nothing for 0: 20 gives "二十".
    return digits.size() == 1 ? text : text + NumberToChinese(std::stoi(digits.substr(1)));
}

std::string XNum::ToRoman(int number) {
    static constexpr std::pair<int, std::string_view> numerals[] = {
        {1000, "M"}, {900, "CM"}, {500, "D"}, {400, "CD"}, {100, "C"}, {90, "XC"}, {50, "L"},
        {40, "XL"},  {10, "X"},   {9, "IX"},  {5, "V"},    {4, "IV"},  {1, "I"}};
    if (number < 0 || number > 3999) throw std::out_of_range("insert value betwheen 1 and 3999");
    std::string text;
    // Takes the largest value that still fits, so the table must fall, with pairs like CM between
    // the single letters: 1994 gives M, CM, XC, IV.
    for (auto [value, letters] : numerals)
        for (; number >= value; number -= value) text += letters;
    return text;
}

namespace {

// Six texts whose ids follow each other.
std::array<std::string, 6> SixNames(LangID first) {
    std::array<std::string, 6> names;
    // Nothing checks the row of ids: one inserted among the six behind ProSpd or ProFormation
    // would shift the names silently.
    for (size_t i = 0; i < names.size(); ++i) names[i] = Lang::Get(static_cast<int>(first) + static_cast<int>(i));
    return names;
}

} // namespace

std::array<std::string, 6> PropertyNamesLogic::GetPlayerPropertyNames() { return SixNames(LangID::ProSpd); }

std::array<std::string, 6> PropertyNamesLogic::GetCoachPropertyNames() { return SixNames(LangID::ProFormation); }

std::string PropertyNamesLogic::GetCoachAbilityName(int abilityId) {
    const CoachAbilityConfig* ability = FindConfig<CoachAbilityConfigTable>(abilityId);
    return ability ? ability->Name() : std::string();
}

} // namespace Kickvale
