#pragma once

#include "data/constants/GameConst.h"
#include "framework/OrderedMap.h"
#include "persistence/records/LeagueSaveData.h"
#include "world/BattleMiniData.h"

#include <string>
#include <utility>

namespace Kickvale {

struct CourseRoundState {
    static constexpr int INIT = 1, BATTLE_END = 3;
};

// One match day with its fixtures.
class CourseBase {
public:
    virtual ~CourseBase() = default;

    int State = CourseRoundState::INIT;
    int RoundID = 0;
    int RoundName = 0; // the number that is shown
    int RoundType = 0; // ChampionsLeagueRoundType, in a cup
    int64_t Time = 0;
    Tavo::OrderedMap<int, BattleMiniData> BattleDic; // by battle id, in order of play

    void AddBattleData(int battleType, int battleId, int homeId, int awayId, int64_t time);
    const BattleMiniData* GetBattleMinData(int battleID) const;
    const BattleMiniData* GetClubBattleMinData(int clubid) const;

    // Ends the match day; false when it had ended before.
    bool End() { return std::exchange(State, CourseRoundState::BATTLE_END) != CourseRoundState::BATTLE_END; }
    bool IsPlayed() const { return State == CourseRoundState::BATTLE_END; }
    bool IsOn(int64_t date) const { return date <= Time && Time < date + GameConst::DAY; }

    virtual std::string GetRoundTitle() const = 0;

    // The club that drew this slot; 0 for none.
    static int GetClubInMap(int index, const Tavo::OrderedMap<int, int>& clubMap);

    CourseRoundSaveData PackData() const;
};

} // namespace Kickvale
