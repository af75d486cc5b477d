#include "competitions/cups/CupStage.h"

#include "competitions/cups/CupSeason.h"
#include "engine/core/Log.h"

#include <algorithm>

namespace Kickvale {

bool CupStage::BattleByDate(int64_t date) {
    std::vector<const CupRound*> rounds = GetRoundsByDate(date);
    for (const CupRound* round : rounds) DoRound(*Tavo::Find(Courses, round->RoundID));
    return !rounds.empty();
}

void CupStage::DoRound(CupRound& round) {
    NowRoundId = round.RoundID;
    for (auto entry = round.BattleDic.begin(); entry != round.BattleDic.end(); ++entry) {
        BattleMiniData& fixture = entry.value();
        CupTeam* home = _season.GetTeam(fixture.HomeId);
        CupTeam* away = _season.GetTeam(fixture.AwayId);
        if (home && away) _season.PlayBattle(fixture, round, *home->Club, *away->Club);
        else
            engine::LogError("DoRound battle round error roundid = {} home = {} away = {}", round.RoundID,
                             fixture.HomeId, fixture.AwayId);
    }
    round.State = CourseRoundState::BATTLE_END;
    RoundEnded(round);
}

std::vector<const CupRound*> CupStage::GetRoundsByDate(int64_t date) const {
    std::vector<const CupRound*> rounds;
    for (const auto& [id, round] : Courses)
        if (!round.IsPlayed() && round.IsOn(date)) rounds.push_back(&round);
    return rounds;
}

bool CupStage::CheckEnd() const {
    return std::ranges::all_of(Courses, [](const auto& entry) { return entry.second.IsPlayed(); });
}

const BattleMiniData* CupStage::GetUserBattleByDate(int64_t date) const {
    for (const CupRound* round : GetRoundsByDate(date))
        for (const auto& [id, battle] : round->BattleDic)
            if (battle.CheckUserIn()) return &battle;
    return nullptr;
}

std::vector<const BattleMiniData*> CupStage::GetCourse(int clubId) const {
    std::vector<const BattleMiniData*> battles;
    for (const auto& [id, round] : Courses)
        if (const BattleMiniData* battle = round.GetClubBattleMinData(clubId)) battles.push_back(battle);
    return battles;
}

} // namespace Kickvale
