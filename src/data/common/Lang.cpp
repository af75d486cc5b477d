/*
 * Looks up texts in the language table, fills their placeholders and wraps parts of them in tags
 * for colour and weight. The variants of Get and Count all start from the plain Get, so line
 * breaks and missing texts are handled in one place.
 */
#include "data/common/Lang.h"

#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"
#include "engine/Log.h"
#include "framework/Globalizer.h"
#include "framework/StringUtils.h"

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr std::string_view Green = "#00ff00";

// The table writes a break as a backslash and an n, two characters that become one here.
std::string WithLineBreaks(std::string text) {
    Tavo::StringUtils::ReplaceAll(text, "\\n", "\n");
    return text;
}

} // namespace

std::string Lang::Get(LangID id) {
    const LangConfig* row = FindConfig<LangConfigTable>(static_cast<int>(id));
    if (row) return WithLineBreaks(row->Lang());
    // Null is a valid way to ask for no text, and an empty table would make every lookup an error,
    // so neither is logged.
    if (id != LangID::Null && !ConfigList<LangConfigTable>().empty())
        engine::LogError("There is no text {} in cfg_lang", static_cast<int>(id));
    return {};
}

std::string Lang::Get(LangID id, const TextMap& replace) { return StringUtil::replace(Get(id), replace); }

std::string Lang::Count(LangID id, int64_t count, TextMap replace) {
    replace["Count"] = StringUtil::Grouped(count);
    // The form is chosen by the raw number before the grouped one is filled in.
    return StringUtil::replace(Tavo::Globalizer::FormFor(Get(id), count), replace);
}

std::string Lang::GetSystemError() { return Get(LangID::ErrorSystemError); }

std::string Lang::GetNoticeTitle() { return Get(LangID::LangTips); }

std::string ColorString::GetColorString(std::string_view color, std::string_view content) {
    return fmt::format("<color={}>{}</color>", color, content);
}

std::string ColorString::GetGainString(int gainCount, int totalCount) {
    return GetTagNumString(gainCount) + "/" + GetColorString(Green, std::to_string(totalCount));
}

std::string ColorString::GetTagNumString(int num) {
    // Only 0 stays without colour.
    return num == 0 ? "0" : GetColorString(Green, std::to_string(num));
}

std::string BoldString::GetBoldString(std::string_view content) { return fmt::format("<b>{}</b>", content); }

} // namespace Kickvale
