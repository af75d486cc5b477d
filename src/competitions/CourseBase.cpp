/*
 * Keeps the fixtures of one match day by battle id, looks them up by id or club, and packs the
 * day's outcome for saving.
 */
#include "competitions/CourseBase.h"

namespace Kickvale {

void CourseBase::AddBattleData(int battleType, int battleId, int homeId, int awayId, int64_t time) {
    BattleMiniData battle;
    battle.LeagueType = battleType;
    battle.BattleID = battleId;
    battle.HomeId = homeId;
    battle.AwayId = awayId;
    battle.Time = time;
    BattleDic.emplace(battleId, battle);
}

const BattleMiniData* CourseBase::GetBattleMinData(int battleID) const { return Tavo::Find(BattleDic, battleID); }

// Returns the first match in map order that involves the club, as a pointer into BattleDic.
const BattleMiniData* CourseBase::GetClubBattleMinData(int clubid) const {
    for (const auto& [id, battle] : BattleDic)
        if (battle.Has(clubid)) return &battle;
    return nullptr;
}

int CourseBase::GetClubInMap(int index, const Tavo::OrderedMap<int, int>& clubMap) {
    const int* club = Tavo::Find(clubMap, index);
    return club ? *club : 0;
}

// Writes the state and, for each match, its id and goals; clubs and times are not part of the
// record.
CourseRoundSaveData CourseBase::PackData() const {
    CourseRoundSaveData data;
    data.State = State;
    for (const auto& [id, battle] : BattleDic)
        data.BattleList.push_back({.BattleId = id, .HomeGoal = battle.HomeGoal, .AwayGoal = battle.AwayGoal});
    return data;
}

} // namespace Kickvale
