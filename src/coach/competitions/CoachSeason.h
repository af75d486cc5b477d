#pragma once

#include "coach/competitions/CoachSeasonBase.h"
#include "competitions/leagues/League.h"

namespace Kickvale {

// A league season of the coach's career. All leagues play on the same days, the same every year, and the best coaches are
// chosen: of each round, of each month, of the season.
class CoachSeason : public Season, public CoachSeasonBase {
public:
    CoachSeason(League& league, int seasonRound);
    static CoachSeason& Of(const League& league) { return static_cast<CoachSeason&>(*league.NowSeason); }

    std::vector<int> MonthMvpIdList;                         // in order; 0 for a month without matches
    void SelectMonthMvp(int64_t beginTime, int64_t endTime); // the end belongs to the next month

    void SeasonBegin() override;
    bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) override {
        return Play(fixture, round, home, away);
    }
    void LoadBattle() override { Load(_file, Courses, NowRoundId); }

private:
    std::vector<CourseRound> MakeRounds() const override;
    void RoundEnded(const CourseRound& round) override;
    void GiveAwards() override;
    int GetSeasonEndCoachMvpId() const;
    CoachBattleFile& GetFile() override { return _file; }

    CoachBattleFileOf<CoachLeagueBattlesSaveAllData, CoachLeagueBattlesSaveData> _file;
};

} // namespace Kickvale
