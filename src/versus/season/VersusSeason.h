#pragma once

#include "versus/club/VersusBattleStatisticsHelper.h"
#include "versus/club/VersusClub.h"
#include "versus/season/VersusCourseRound.h"

namespace Kickvale {

struct VersusSeasonConfig;

// One season of a league with its clubs, its rounds and its statistics.
struct VersusSeason {
    int LeagueId = 0, LeagueGrade = 0;
    int CurrentRoundPlayed = 0; // the number of the last round that was played
    std::vector<VersusCourseRound> RoundSchedule;
    OrderedMap<int, VersusClub> LeagueClubDict;
    VersusBattleStatisticsHelper StatisticsHelper;
    int BestPlayerId = 0, BestPlayerClubId = 0; // once the season has ended
    int64_t LastSysTime = 0;                    // up to when the squads have recovered

    // A new one. Each club joins when its record is known, and follows it from then on.
    VersusSeason() = default;
    VersusSeason(const VersusSeasonConfig& seasonConfig, bool isRookie);
    void CreateOrUpdateVersusClub(int clubId);
    std::vector<VersusClub*> GetClubs(); // in the order in which they joined

    // Sorts the table by points, goal difference, goals and name, and also finds each club's rank a round ago.
    void SortLeagueClub();
    std::vector<const VersusClub*> GetLeagueClubList() const;
    VersusClub* GetVersusClub(int clubId) { return Tavo::Find(LeagueClubDict, clubId); }
    const VersusClub* GetVersusClub(int clubId) const { return Tavo::Find(LeagueClubDict, clubId); }
    int GetClubLeagueRank(int clubId) const; // 0 for a club of another league

    // Its rounds.
    bool IsHasLeagueMatch(int64_t sysTime) const; // one is due
    bool IsEnd() const { return !RoundSchedule.empty() && CurrentRoundPlayed >= std::ssize(RoundSchedule); }
    int64_t GetFirstRoundTime() const { return RoundSchedule.empty() ? 0 : RoundSchedule.front().RoundTime; }
    int64_t GetLastRoundTime() const { return RoundSchedule.empty() ? 0 : RoundSchedule.back().RoundTime; }
    std::string GetSeasonName() const;                             // "12 Mar — 17 Mar"
    int GetLastRoundGoalDiff(int clubId) const;                    // of the club's last match
    void AddBattles(const std::vector<VersusCourseRound>& rounds); // adds the match records that are missing here
    void KeepToResult(VersusBattleMiniData& battle) const;         // corrects what another game has written
    void ReplaceResults(const std::vector<VersusCourseRound>& rounds);
    int GetRoundsWithBattles() const;                      // rounds from the first on that have match records
    void Restart(std::vector<VersusCourseRound> fixtures); // back to the start, footballers as they are
    bool IsSound() const { return CurrentRoundPlayed >= 0 && CurrentRoundPlayed <= std::ssize(RoundSchedule); }

    void CalcSeasonBestPlayerAward(); // the best footballer of the three best clubs
    void PrintInfo() const;           // to the log

    void Describe(auto& record) {
        record(0, LeagueId)(1, LeagueGrade)(2, CurrentRoundPlayed)(3, RoundSchedule)(4, LeagueClubDict)(
            5, StatisticsHelper)(6, BestPlayerId)(7, BestPlayerClubId)(8, LastSysTime);
    }
};

} // namespace Kickvale
