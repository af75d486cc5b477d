#pragma once

#include "competitions/SeasonBase.h"
#include "data/constants/Vocabulary.h"
#include "match/PlayerBattle.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

struct LeagueConfig;

struct LeagueLevel {
    static constexpr int S = 1, A = 2, B = 3;
};

// A league or a cup. It plays one season at a time.
class LeagueBase {
public:
    LeagueBase(int lid, int type) : Lid(lid), Type(type) {}
    virtual ~LeagueBase() = default;

    int Lid;
    int Type; // LeagueType
    Tavo::OrderedMap<int, ClubBase*> Clubs;

    // The best of the last season; 0 for nobody. Only the coach's career chooses coaches in its leagues.
    int MvpPlayerId = 0, MvpCoachId = 0;

    virtual void LoadConfig() = 0;
    virtual void NewSeason() = 0;
    virtual void CheckSeasonEnd() = 0;
    virtual SeasonBase* GetNowSeason() const = 0;
    const CourseBase* GetNowRound() const;

    const LeagueConfig* GetConfig() const;
    std::string GetName() const;
    ClubBase* GetClub(int id) const;
    int GetNowSeasonId() const;
    int GetNowSeasonRound() const { return _nowSeasonRound; }

    // Records a match of the player career: statistics, both clubs' figures and the score. The user's own match is
    // handed to his career.
    void EndBattle(std::unique_ptr<PlayerBattle> battle, BattleMiniData& fixture);

    // The season's player statistics, fed by every match.
    const BattleStatisticsHelper* GetStatisticsHelper() const;
    std::vector<PlayerStatisticsMin> GetPlayerRankList(int rankType, int maxCount) const;
    void StatisticsAllPlayer(const std::vector<BattlePlayer*>& players);
    virtual void AddStatistics(int type, int seasonId, int clubId, int playerId, double count);

protected:
    int _nowSeasonRound = 0;
};

} // namespace Kickvale
