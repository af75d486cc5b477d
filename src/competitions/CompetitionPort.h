#pragma once

#include "match/PlayerBattle.h"

#include <memory>

namespace Kickvale {

class League;

// What the user's footballer did in one of the cups: in one season, or in his whole career.
struct UserCupRecord {
    int GoalCount = 0, AssistCount = 0, ChampionCount = 0;
    int Score = 0; // points for how far the side came

    // The best place in the world cup, and the best one before that; 0 for none yet.
    int FirstAchievement = 0, SecondAchievement = 0;
};

// What the competitions tell the career that is being played: the user's matches, titles and awards, and the ends of
// seasons. Without a career the calls do nothing.
class CompetitionPort {
public:
    virtual ~CompetitionPort();

    static CompetitionPort& Current();
    static void Set(CompetitionPort* career); // null when the career is left

    // The match that the user's side played today. The career keeps it for the result screens.
    virtual void EndBattle(std::unique_ptr<PlayerBattle>) {}
    virtual bool HasBattleToday() const { return false; }

    // Titles and awards of the user's footballer or coach, and with them his runs of titles. AddHonor only shows
    // one to the player; the other calls count it.
    virtual void AddHonor(int /*honorId*/) {}
    virtual void AddChampion(int /*leagueId*/) {}
    virtual void AddLeagueMvp(int /*leagueId*/) {}
    virtual void AddBestTeam() {}
    virtual void AddGoldenBootAward() {}
    virtual void AddStatisticsBest(int /*statisticsType*/, int /*leagueId*/) {}

    // The coach of a round, and of a month.
    virtual void GainMvp() {}
    virtual void GainMonthMvp() {}

    // Seasons.
    virtual void LeagueSeasonBegin(League&) {} // the user's own league
    virtual void LeagueSeasonEnd(League&) {}   // the user's own league
    virtual void AnySeasonFinished() {}
    virtual void ClubChangedLeague(int /*clubId*/, int /*leagueId*/) {}

    // The cups, by their league id. A cup reads the user's record of his whole career, changes it and sets it again.
    virtual UserCupRecord GetCupRecord(int /*leagueId*/) const { return {}; }
    virtual void SetCupRecord(int /*leagueId*/, const UserCupRecord&) {}
    virtual void CupIsOver() {} // the user's side has played its last match in it today, so no ban follows
    virtual void CupSeasonEnd(int /*leagueId*/, int /*beginYear*/, int /*sideId*/) {} // the user's side played in it

    // After every continental cup: cancels the user's cards in it, and continues or ends his run of titles.
    virtual void ChampionsLeagueEnd(bool /*isChampion*/) {}

    // The world cup. WorldCupBegin clears the user's cards, his shirt number and his count of matches with a goal.
    virtual void WorldCupBegin() {}
    virtual void AddWorldCupMvp() {}
    virtual void AddWorldCupGoldenBoot() {}
    virtual void WorldCupRoundWithoutUser() {} // a knockout round of the day, for the result screens
    virtual void WorldCupRankUploaded() {}     // the ranking has the user's record
};

} // namespace Kickvale
