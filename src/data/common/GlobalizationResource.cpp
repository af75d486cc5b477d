/*
 * Picks pictures and writes dates to suit the current language. The date methods differ only in
 * the text they name: each passes through Write, which fills the day, month and year into that
 * text, so a language sets its own order and marks.
 */
#include "data/common/GlobalizationResource.h"

#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/constants/LangID.h"
#include "framework/Globalizer.h"

#include <fmt/format.h>

namespace Kickvale {

using Tavo::Globalizer;
using Tavo::LanguageType;

// Tries the picture with the suffix of the language first and the English one last. While
// HasPicture is not set, the result is empty.
std::string GlobalizationResource::GetSprite(std::string_view path, std::string_view name) {
    std::string plain = std::string(path) + std::string(name);
    bool chinese = Globalizer::GetCurLanguageType() == LanguageType::Chinese;
    // The plain name is a candidate for Chinese only; for other languages an empty string holds
    // its place and is skipped.
    for (const std::string& candidate : {plain + Globalizer::GetCurLanguageSuffix(), chinese ? plain : std::string(),
                                         plain + Globalizer::GetEnglishSuffix()})
        if (!candidate.empty() && HasPicture && HasPicture(candidate)) return candidate;
    return {};
}

std::string GlobalizationResource::GetServerString() { return Lang::Get(LangID::ServerMail); }

namespace {

// The languages differ in the order of a date, in what stands between its parts, and in how they write the first of a
// month ("1er août").
std::string Write(LangID date, const engine::Date& day) {
    std::string number = std::to_string(day.day);
    // The months need twelve consecutive ids from January on: month 3 is January + 2. The first of
    // a month has a text of its own, other days are the bare number.
    return StringUtil::KeepWhole(
        Lang::Get(date, {{"Day", day.day == 1 ? Lang::Get(LangID::FirstDay, {{"Day", number}}) : number},
                         {"Month", Lang::Get(static_cast<int>(LangID::January) + day.month - 1)},
                         {"Year", std::to_string(day.year)}}));
}

} // namespace

std::string GlobalizationResource::GetDateString(int64_t time) { return GetDateString(TimeStamp::GetDateTime(time)); }

std::string GlobalizationResource::GetDateString(const engine::Date& day) { return Write(LangID::DateOfDay, day); }

std::string GlobalizationResource::GetDayString(int64_t time) { return GetDayString(TimeStamp::GetDateTime(time)); }

std::string GlobalizationResource::GetDayString(const engine::Date& day) { return Write(LangID::DateWithYear, day); }

std::string GlobalizationResource::GetMonthString(int64_t time) {
    return Write(LangID::DateOfMonth, TimeStamp::GetDateTime(time));
}

std::string GlobalizationResource::GetSeasonString(int beginYear) {
    // The remainder and the two digits keep the end short: 2008 gives "2008/09" and 2099 gives
    // "2099/00".
    return fmt::format("{}/{:02}", beginYear, (beginYear + 1) % 100);
}

} // namespace Kickvale
