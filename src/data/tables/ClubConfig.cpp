/*
 * Turns club, target and formation rows into what callers ask for: names by language, a target
 * rank, the positions in play.
 */
#include "data/tables/ClubConfig.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "framework/Globalizer.h"

namespace Kickvale {

const std::string& ClubConfig::name() const {
    return Tavo::Globalizer::GetCurLanguageType() == Tavo::LanguageType::Korean ? name_kr : LocalName(name_cn, name_en);
}

int ClubConfig::GetCoachFormation() const {
    // A favourite whose row is not found, or whose table is not loaded, ends in the fallback 1 as
    // well.
    const auto* favourite = Formations.empty() ? nullptr : FindConfig<FormationConfigTable>(Formations.front());
    return favourite ? favourite->CoachFormationId : 1;
}

int ClubTargetConfig::GetTargetRank(int lastSeasonRank) const {
    // A relative target: after rank 8, a Param of -2 asks for rank 6.
    return TargetType == ClubTargetTargetType::APPOINT_TARGET_RANK ? TargetMinRank : lastSeasonRank + Param;
}

std::string ClubTargetConfig::GetTargetContent(int lastSeasonRank) const {
    if (TargetType == ClubTargetTargetType::APPOINT_TARGET_RANK) return TargetContent();
    return Fill(TargetContent(), "{rank}", std::to_string(lastSeasonRank + Param));
}

PairList FormationConfig::GetFormation() const {
    PairList played;
    for (auto [position, count] : Formation)
        if (count > 0) played.emplace_back(position, count);
    return played;
}

int FormationConfig::GetPositionCount(int positionId) const {
    // The first entry for a position decides; a negative count reads as 0.
    for (auto [position, count] : Formation)
        if (position == positionId) return std::max(count, 0);
    return 0;
}

} // namespace Kickvale
