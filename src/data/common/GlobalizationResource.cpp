#include "data/common/GlobalizationResource.h"

#include "data/common/Lang.h"
#include "data/common/TimeStamp.h"
#include "data/constants/LangID.h"
#include "framework/Globalizer.h"

#include <array>

#include <fmt/format.h>

namespace Kickvale {

using Tavo::Globalizer;
using Tavo::LanguageType;

std::string GlobalizationResource::GetSprite(std::string_view path, std::string_view name) {
    std::string plain = std::string(path) + std::string(name);
    bool chinese = Globalizer::GetCurLanguageType() == LanguageType::Chinese;
    for (const std::string& candidate : {plain + Globalizer::GetCurLanguageSuffix(), chinese ? plain : std::string(),
                                         plain + Globalizer::GetEnglishSuffix()})
        if (!candidate.empty() && HasPicture && HasPicture(candidate)) return candidate;
    return {};
}

std::string GlobalizationResource::GetServerString() { return Lang::Get(LangID::ServerMail); }

namespace {

bool IsEnglish() { return Globalizer::GetCurLanguageType() == LanguageType::English; }

const char* MonthOf(const engine::Date& day) {
    constexpr std::array months = {"Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"};
    return months[static_cast<size_t>(day.month - 1)];
}

} // namespace

std::string GlobalizationResource::GetDateString(int64_t time) { return GetDateString(TimeStamp::GetDateTime(time)); }

std::string GlobalizationResource::GetDateString(const engine::Date& day) {
    switch (Globalizer::GetCurLanguageType()) {
    case LanguageType::English: return fmt::format("{} {}", day.day, MonthOf(day));
    case LanguageType::Chinese: return day.Format("M月dd号");
    case LanguageType::TraditionalChinese: return day.Format("M月dd日");
    default: return day.Format("M-dd");
    }
}

std::string GlobalizationResource::GetDayString(int64_t time) { return GetDayString(TimeStamp::GetDateTime(time)); }

std::string GlobalizationResource::GetDayString(const engine::Date& day) {
    return IsEnglish() ? fmt::format("{} {}", GetDateString(day), day.year) : day.Format("yyyy/MM/dd");
}

std::string GlobalizationResource::GetMonthString(int64_t time) {
    engine::Date day = TimeStamp::GetDateTime(time);
    return IsEnglish() ? fmt::format("{} {}", MonthOf(day), day.year) : day.Format("yyyy.MM");
}

std::string GlobalizationResource::GetSeasonString(int beginYear) {
    int end = beginYear + 1;
    return IsEnglish() ? fmt::format("{}/{:02}", beginYear, end % 100) : fmt::format("{}~{}", beginYear, end);
}

} // namespace Kickvale
