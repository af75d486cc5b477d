#include "data/tables/HonorConfig.h"

#include "data/common/StringUtil.h"
#include "framework/Globalizer.h"

namespace Kickvale {

XShakeBucket<int> WorldHonorConfig::GetRander() const {
    XShakeBucket<int> rander;
    for (auto [footballer, weight] : Candidates) rander.AddItem(weight, footballer);
    return rander;
}

namespace {

using Text = std::string AchievementConfig::*;

const std::string& InLanguage(const AchievementConfig& row, Text cn, Text tc, Text kr, Text jp, Text id, Text en) {
    using Tavo::LanguageType;
    switch (Tavo::Globalizer::GetCurLanguageType()) {
    case LanguageType::Chinese: return row.*cn;
    case LanguageType::TraditionalChinese: return row.*tc;
    case LanguageType::Korean: return row.*kr;
    case LanguageType::Japanese: return row.*jp;
    case LanguageType::Indonesian: return row.*id;
    default: return row.*en;
    }
}

} // namespace

const std::string& AchievementConfig::Name() const {
    using Row = AchievementConfig;
    return InLanguage(*this, &Row::name_cn, &Row::name_tc, &Row::name_kr, &Row::name_jp, &Row::name_id, &Row::name_en);
}

std::string AchievementConfig::Des() const {
    using Row = AchievementConfig;
    return Fill(InLanguage(*this, &Row::des_cn, &Row::des_tc, &Row::des_kr, &Row::des_jp, &Row::des_id, &Row::des_en),
                "{target}", StringUtil::MoneyToString(target));
}

} // namespace Kickvale
