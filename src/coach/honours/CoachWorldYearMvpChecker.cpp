/*
 * Decides on the world's coach of the year, with a notice that shows the shortlist and a reward
 * that names the winner. Both steps ask IsUserIn about the user and build the shortlist anew. It
 * rests on the MvpCoachId of each league, so the season awards must have been given before. Along
 * the way the user's runs of years as candidate and as winner are kept up.
 */
#include "coach/honours/CoachWorldYearMvpChecker.h"

#include "career/achievements/AchievementManager.h"
#include "career/results/ResultReports.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/competitions/CoachSeason.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/HonorId.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale {

namespace {

using Stats = CoachUserStatisticsSaveData;

CoachUser& Me() { return CoachUser::Instance(); }
CoachUserStatisticsManager& Statistics() { return *Me().StatisticsManager; }

// How often the user was coach of the month in this season of the league.
int GetMonthMvps(const League& league) {
    const std::vector<int>& mvps = CoachSeason::Of(league).MonthMvpIdList;
    return static_cast<int>(std::ranges::count(mvps, Me().Id));
}

} // namespace

std::span<const HonorRule> CoachWorldYearMvpChecker::Rules() {
    static constexpr HonorRule rules[] = {
        {HonorId::COACH_WORLD_YEAR_MVP, HonorRule::Make<CoachWorldYearMvpChecker>},
    };
    return rules;
}

bool CoachWorldYearMvpChecker::IsUserIn() {
    const League* league = Me().ClubManager->GetLeague();
    // The season is checked before GetMonthMvps, which dereferences it. Being the best coach of
    // the season is not enough: the user also needs at least one month in a league of level 1.
    return league && league->NowSeason && league->GetConfig()->Level == 1 && league->MvpCoachId == Me().Id &&
           GetMonthMvps(*league) > 0;
}

bool CoachWorldYearMvpChecker::IsUserGetReward() {
    // The chance is 20 percent and 5 more for each month won, so three months give 35. As IsUserIn
    // asks for one month, 25 is the least. It also makes sure that there is a league to
    // dereference.
    return IsUserIn() && XShake::PercentageResult(20 + 5 * GetMonthMvps(*Me().ClubManager->GetLeague()));
}

void CoachWorldYearMvpChecker::DoUserGetHonor() {
    Me().HonorManager->AddHonor(HonorId::COACH_WORLD_YEAR_MVP);
    Statistics().Count(&Stats::WorldYearMvp);
    Statistics().Count(&Stats::ContinuousWorldYearMvp);
    // The achievements are checked after the counting, so that this year's award is included.
    AchievementManager::Instance().Check(AchievementId::CoachWorldYearMVP);
    AchievementManager::Instance().Check(AchievementId::CoachContinuousWorldYearMVP);
}

void CoachWorldYearMvpChecker::MakeRuweiCoachList(bool userIn) {
    _list.clear();
    if (userIn) _list.push_back(Me().Id);
    else Statistics().Miss(&Stats::ContinuousCandidateWorldYearMvp);
    for (int leagueId : GameConst::S_LEAGUES) {
        const LeagueBase* league = CoachLeagueManager::Instance().GetLeague(leagueId);
        int best = league ? league->MvpCoachId : 0;
        // The user gets onto the list through userIn alone, even if he is the best coach of one of
        // these leagues. An id of 0 means that the league has no such coach, and a coach who is
        // best in two leagues is listed once.
        if (best != 0 && best != Me().Id && std::ranges::find(_list, best) == _list.end()) _list.push_back(best);
    }
}

void CoachWorldYearMvpChecker::DoNotice() {
    constexpr size_t NamesShown = 3;
    bool userIn = IsUserIn();
    // Counted here and not in MakeRuweiCoachList, which DoReward calls as well, so that one year
    // does not count twice.
    if (userIn) Statistics().Count(&Stats::ContinuousCandidateWorldYearMvp);
    MakeRuweiCoachList(userIn);
    std::vector<std::string> names;
    std::vector<int> ids;
    for (int id : _list)
        if (const CoachBase* coach = CoachManager::Instance().GetCoach(id); coach && names.size() < NamesShown) {
            // Names and ids grow together, so the same index means the same coach. A coach who is
            // not found takes no place: if the second of five is missing, the first, third and
            // fourth are shown.
            names.push_back(coach->GetName());
            ids.push_back(id);
        }
    ResultReports::Instance().AddWorldHonorNotice(_config.id, userIn, std::move(names), std::move(ids));
    AchievementManager::Instance().Check(AchievementId::CoachContinuousCandidateInWorldYearMVP);
}

void CoachWorldYearMvpChecker::DoReward() {
    bool userIn = IsUserIn();
    MakeRuweiCoachList(userIn);
    int winner = 0;
    // IsUserGetReward makes a random draw, so it is asked only once and its answer decides both
    // the honour and the winner.
    if (userIn && IsUserGetReward()) {
        DoUserGetHonor();
        winner = Me().Id;
    } else {
        // The user has lost his draw or is no candidate, so he is left out. The others all go in
        // with the same weight of 1.
        XShakeBucket<int> others;
        for (int id : _list)
            if (id != Me().Id) others.AddItem(1, id);
        winner = others.GetOne();
        Statistics().Miss(&Stats::ContinuousWorldYearMvp);
    }
    ResultReports::Instance().AddWorldHonorReward(_config.id, userIn, winner);
}

} // namespace Kickvale
