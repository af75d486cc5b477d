#pragma once

#include "versus/match/VersusBattle.h"

#include <algorithm>
#include <optional>

namespace Kickvale {

struct VersusRoundStatus {
    static constexpr int Pending = 1, Played = 3; // of a round, and of a fixture
};

// A fixture and, once it was played, its result.
struct VersusBattleMiniData {
    int LeagueType = 1, BattleID = 0, HomeId = 0, AwayId = 0, HomeGoal = 0, AwayGoal = 0;
    int64_t Time = 0;
    int State = VersusRoundStatus::Pending;
    int HomeReward = 0, AwayReward = 0;     // money for the clubs' owners
    std::optional<VersusBattle> BattleData; // left out where results are enough

    int Round() const { return BattleID / 100; }
    int DifferenceFor(int clubId) const { return clubId == HomeId ? HomeGoal - AwayGoal : AwayGoal - HomeGoal; }
    void BattleEnd(int homeGoal, int awayGoal, VersusBattle battle);
    void TakeResult(const VersusBattleMiniData& played); // of the same fixture
    // Corrects what another game has written. A match is new until the player's records count it.
    void KeepToResult(const VersusClub& home, const VersusClub& away, bool isNew);
    int GetReward(int clubId) const { return std::max(clubId == HomeId ? HomeReward : AwayReward, 0); } // what was paid
    bool IsSameFixture(const VersusBattleMiniData& other) const {
        return BattleID == other.BattleID && HomeId == other.HomeId && AwayId == other.AwayId;
    }
    bool IsSameResult(const VersusBattleMiniData& other) const {
        return IsSameFixture(other) && State == other.State && HomeGoal == other.HomeGoal && AwayGoal == other.AwayGoal;
    }

    void Describe(auto& record) {
        record(0, LeagueType)(1, BattleID)(2, HomeId)(3, AwayId)(4, HomeGoal)(5, AwayGoal)(6, Time)(7, State)(
            8, HomeReward)(9, AwayReward)(10, BattleData);
    }
};

struct VersusCourseRound {
    int RoundId = 0;
    int64_t RoundTime = 0;
    int RoundStatus = VersusRoundStatus::Pending;
    Tavo::OrderedMap<int, VersusBattleMiniData> BattleDic;

    bool IsPlayed() const { return RoundStatus == VersusRoundStatus::Played; }
    bool IsDue(int64_t sysTime) const { return !IsPlayed() && RoundTime <= sysTime; }
    bool HasBattles() const; // whether it was played, and all its match records are there
    void Print() const;      // to the log

    void Describe(auto& record) { record(0, RoundId)(1, RoundTime)(2, RoundStatus)(3, BattleDic); }
};

// The rounds alone, as the games and the service exchange them.
struct VersusSeasonRoundSchedule {
    int CurrentRoundPlayed = 0;
    std::vector<VersusCourseRound> RoundSchedule;

    // Removes the match records up to this round. They are nine tenths of the data, and the service may have them.
    void DropBattles(int lastRound);

    void Describe(auto& record) { record(0, CurrentRoundPlayed)(1, RoundSchedule); }
};

} // namespace Kickvale
