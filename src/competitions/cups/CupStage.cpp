/*
 * Plays a stage's match days and answers questions about its fixtures. BattleByDate picks one
 * unplayed day, DoRound plays it, and EndNowRound closes it and tells the derived stage through
 * RoundEnded.
 */
#include "competitions/cups/CupStage.h"

#include "competitions/cups/CupSeason.h"
#include "data/constants/GameConst.h"

#include <algorithm>

namespace Kickvale {

bool CupStage::BattleByDate(int64_t date) {
    auto isDue = [&](const auto& entry) {
        // Everything before the end of the day counts, overdue days too: a Time of date + DAY - 1
        // is due, date + DAY is not.
        return !entry.second.IsPlayed() && entry.second.Time < date + GameConst::DAY;
    };
    auto round = std::ranges::find_if(Courses, isDue);
    if (round == Courses.end()) return false;
    DoRound(round.value());
    return true;
}

void CupStage::DoRound(CupRound& round) {
    // Set before playing, because EndNowRound finds the round by this id.
    NowRoundId = round.RoundID;
    bool isOver = true;
    // With &= the call is made for each fixture, even after one has returned false; && would skip
    // the rest.
    for (BattleMiniData& fixture : round.BattleDic.Values()) isOver &= _season.DoBattle(fixture, round);
    if (isOver) EndNowRound();
}

void CupStage::EndNowRound() {
    CupRound* round = Tavo::Find(Courses, NowRoundId);
    if (round && round->End()) RoundEnded(*round);
}

std::vector<const CupRound*> CupStage::GetRoundsByDate(int64_t date) const {
    std::vector<const CupRound*> rounds;
    for (const auto& [id, round] : Courses)
        if (!round.IsPlayed() && round.IsOn(date)) rounds.push_back(&round);
    return rounds;
}

bool CupStage::CheckEnd() const {
    // Also true when there are no match days.
    return std::ranges::all_of(Courses, [](const auto& entry) { return entry.second.IsPlayed(); });
}

const BattleMiniData* CupStage::GetUserBattleByDate(int64_t date) const {
    for (const CupRound* round : GetRoundsByDate(date))
        if (const BattleMiniData* battle = _season.GetUserBattle(*round)) return battle;
    return nullptr;
}

std::vector<const BattleMiniData*> CupStage::GetCourse(int clubId) const {
    std::vector<const BattleMiniData*> battles;
    for (const auto& [id, round] : Courses)
        if (const BattleMiniData* battle = round.GetClubBattleMinData(clubId)) battles.push_back(battle);
    return battles;
}

} // namespace Kickvale
