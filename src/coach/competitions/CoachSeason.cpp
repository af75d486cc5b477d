/*
 * Runs a league season of the coach's career and picks its best coaches. The awards for a round
 * and a month add up ratings from the matches in _file, while the award for the season reads the
 * scores gathered in CoachStatisticsHelper. When the user wins, CompetitionPort is told of the
 * honour and of the win.
 */
#include "coach/competitions/CoachSeason.h"

#include "competitions/CompetitionPort.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// Ratings by coach, in the order in which they first appear.
using Ratings = Tavo::OrderedMap<int, double>;

// Ratings are summed, not averaged, so a coach with several matches in the period gets the total
// of them.
void AddRatings(Ratings& ratings, const CoachBattleFile::Battles& battles) {
    for (const CoachBattleMiniSaveData& battle : battles)
        for (const CoachBattleCoachSaveData& coach : {battle.HomeCoach, battle.AwayCoach})
            ratings[coach.Id] += coach.Score;
}

// The coach with the highest rating above this one, among equals the first; 0 for none.
int GetBest(const Ratings& ratings, double above) {
    int best = 0;
    for (const auto& [id, rating] : ratings)
        if (rating > above) std::tie(best, above) = std::pair(id, rating);
    return best;
}

// GetBest answers 0 when nobody wins, so 0 must not pass for the user.
bool IsUser(int coachId) { return coachId != 0 && coachId == CareerPort::Current().GetID(); }

} // namespace

CoachSeason::CoachSeason(League& league, int seasonRound)
    : Season(league, seasonRound), CoachSeasonBase(static_cast<SeasonBase&>(*this)), _file(league.Lid) {}

void CoachSeason::SeasonBegin() {
    Season::SeasonBegin();
    _file.Begin();
}

std::vector<CourseRound> CoachSeason::MakeRounds() const {
    std::vector<CourseRound> rounds;
    // The round id joins season and round: round 12 of season 3 gets 312. Load compares these ids
    // by size, so they must rise with time, which holds while RoundName stays below 100.
    for (const CoachRoundConfig& row : ConfigList<CoachRoundConfigTable>())
        rounds.emplace_back(Lid, Id * 100 + row.RoundName, row.RoundName, row.GetTime(BeginTime));
    return rounds;
}

void CoachSeason::RoundEnded(const CourseRound& round) {
    Ratings ratings;
    AddRatings(ratings, _file.GetRound(round.RoundID));
    if (!IsUser(GetBest(ratings, 0))) return;
    CompetitionPort::Current().AddHonor(HonorId::COACH_MVP);
    CompetitionPort::Current().GainMvp();
}

void CoachSeason::SelectMonthMvp(int64_t beginTime, int64_t endTime) {
    Ratings ratings;
    for (const auto& [id, round] : Courses)
        if (beginTime <= round.Time && round.Time < endTime) AddRatings(ratings, _file.GetRound(id));
    // Starting from -1 lets a total of 0 win, whereas RoundEnded asks for more than 0. An entry is
    // added even without a winner, so that the list keeps one for each month.
    MonthMvpIdList.push_back(GetBest(ratings, -1));
    if (!IsUser(MonthMvpIdList.back())) return;
    CompetitionPort::Current().AddHonor(HonorId::COACH_MONTH_MVP);
    CompetitionPort::Current().GainMonthMvp();
    CareerPort::Current().CheckAchievement(AchievementId::CoachMonthMVPInOneYear, Tavo::EventArgs(&MonthMvpIdList));
}

void CoachSeason::GiveAwards() {
    _league.MvpPlayerId = SelectMvp(_league.GetRankList(3));
    // Stored for other coaches too, because CoachWorldYearMvpChecker makes its shortlist from this
    // field.
    _league.MvpCoachId = GetSeasonEndCoachMvpId();
    if (!IsUser(_league.MvpCoachId)) return;
    CompetitionPort::Current().AddHonor(HonorId::COACH_LEAGUE_YEAR_MVP);
    CompetitionPort::Current().AddLeagueMvp(Lid);
}

// Among equals the last.
int CoachSeason::GetSeasonEndCoachMvpId() const {
    // These scores are hundredths of a rating in whole numbers. The result stays 0 when no coach
    // has been counted.
    int best = 0, bestScore = 0;
    for (const auto& [id, coach] : CoachStatisticsHelper.StatisticsDic)
        if (coach.Score >= bestScore) std::tie(best, bestScore) = std::pair(id, coach.Score);
    return best;
}

} // namespace Kickvale
