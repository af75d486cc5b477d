#pragma once

#include "competitions/CourseBase.h"
#include "persistence/records/BattleStatistics.h"
#include "world/Club.h"

#include <optional>
#include <vector>

namespace Kickvale {

struct SeasonState {
    static constexpr int PLAYING = 1, END = 2;
};

struct SeasonStage {
    static constexpr int Group = 1, Elimination = 2;
};

// How a season was, on average.
struct SeasonAvgShowType {
    static constexpr int Mediocre = 1, Good = 2, Excellent = 3;
};

// One season of a competition.
class SeasonBase : public SeasonProgress {
public:
    SeasonBase(int lid, int seasonRound);
    virtual ~SeasonBase() = default;

    int Lid;
    BattleStatisticsHelper StatisticsHelper;

    virtual void SeasonBegin();
    virtual void SeasonEnd();
    int GetBeginYear() const;

    // What each career defines. PlayBattle returns false when the user leads his side: that match ends later, and its
    // match day stays open until then.
    virtual ClubBase* FindClub(int id) const = 0;
    virtual bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) = 0;

    // The first leg of a knockout tie, in which today's guests were at home.
    virtual std::optional<CLEliminationBattleResult> GetLastResult(int /*homeId*/, int /*awayId*/) const { return {}; }

    // Adds what a footballer did in a match to the season's tables, in both careers.
    void CountDeeds(int clubId, int playerId, const PlayerShow& deeds);

    // Writes a result into the fixture and both clubs.
    static void RecordResult(BattleMiniData& fixture, ClubBase& home, ClubBase& away, const BattleGoal& homeGoal,
                             const BattleGoal& awayGoal);

    // The match day that is played or was played last; null before the first.
    virtual CourseBase* GetNowRound() = 0;
    virtual void EndNowRound() = 0;

    // The best man of these clubs by goals, assists and steals; 0 for nobody.
    int SelectMvp(const std::vector<ClubBase*>& clubs) const;

    // Plays a fixture of the day, unless it has been played. Returns false while the user still has to play it.
    bool DoBattle(BattleMiniData& fixture, const CourseBase& round);

    bool CheckClub(const BattleMiniData& fixture) const; // whether both sides exist

    // The user's match of a day; null when he has none, or when one of the clubs does not exist.
    const BattleMiniData* GetUserBattle(const CourseBase& round) const;
};

} // namespace Kickvale
