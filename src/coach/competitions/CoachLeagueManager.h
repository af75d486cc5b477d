#pragma once

#include "coach/competitions/CoachSeasonBase.h"
#include "coach/world/SeasonStatisticsPort.h"
#include "competitions/LeagueManagerBase.h"
#include "framework/Singleton.h"

namespace Kickvale {

// The competitions of the coach's career: leagues and the continental cup, without a world cup.
class CoachLeagueManager : public Tavo::Singleton<CoachLeagueManager>,
                           public LeagueManagerBase,
                           public IRecord,
                           public SeasonStatisticsPort {
public:
    CoachLeagueManager();
    ~CoachLeagueManager();

    ClubBase* FindClub(int id) const override;
    std::unique_ptr<Season> MakeSeason(League& league, int seasonRound) override;
    std::unique_ptr<CupSeason> MakeSeason(ChampionsLeague& cup, int seasonRound) override;

    // EndBattle counts the user's finished match and ends its round. GetFixture finds the fixture of a match that was
    // saved at half time; nothing when it has counted already.
    void EndBattle(const CoachBattleMiniSaveData& battle);
    std::optional<CoachFixture> GetFixture(const CoachBattleMiniSaveData& battle) const;

    // On the first of every month: the best coach of the last one, in the user's league.
    void CheckMonthMvp();

    const BattleStatisticsHelper* GetSeasonStatistics(int leagueId) const override;

    // Load the clubs first: they must be in their leagues. LoadBattles then reads the matches of the seasons. When that
    // takes long, frames pass meanwhile, and the wait panel shows how far it is.
    bool LoadData() override;
    engine::Routine<> LoadBattles();
    void Save() override;

private:
    CoachSeasonBase* GetSeason(int leagueId) const;
};

// The names that the coach's career uses for these classes.
using CoachLeagueBase = LeagueBase;
using CoachLeague = League;
using CoachCourseRound = CourseRound;
using CoachChampionsLeague = ChampionsLeague;
using CoachCLClub = CupTeam;
using CoachCLGroup = GroupBase;
using CoachClCourseRound = CupRound;

} // namespace Kickvale
