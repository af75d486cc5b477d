#include "coach/achievements/CoachRules.h"

#include "coach/achievements/CoachFigures.h"
#include "data/common/GameTime.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LeagueConfig.h"
#include "persistence/records/PlayerDeal.h"

namespace Kickvale {

namespace {

using Args = Tavo::EventArgs;
using When = AchievementMoment;
using Step = AchievementStep;

constexpr int Charm = 6; // the ability

CoachFigures Coach() {
    const CoachFiguresPort* coach = CoachFiguresPort::Find();
    return coach ? coach->GetFigures() : CoachFigures();
}

const CoachBattleResult& Match(const Args& args) {
    const auto& match = AchievementLogic::Given<CoachBattleResult>(args);
    return match.own && match.opponent ? match : throw std::logic_error("his club does not play in it");
}

int Once(const Args&) { return 1; }

template <int CoachFigures::*figure>
int Figure(const Args&) {
    return Coach().*figure;
}

int CountAbove(const std::vector<int>& values, int limit) {
    return static_cast<int>(std::ranges::count_if(values, [=](int value) { return value > limit; }));
}

int LeagueLevelOf(int leagueId) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueId);
    return league ? league->Level : 0;
}

// --- A finished match ------------------------------------------------------------------------------------------

int TurnTheTide(const Args& args) {
    const BattleGoal &own = Match(args).own->Goal, &opponent = Match(args).opponent->Goal;
    return own.FirstHalfGoal < opponent.FirstHalfGoal && own.GetBattleGoal() > opponent.GetBattleGoal();
}

int BallControl(const Args& args) {
    const CoachBattleResult& match = Match(args);
    return match.ownBallControl / (match.ownBallControl + match.opponentBallControl) > 0.7;
}

int WinWhenRedCard(const Args& args) {
    const CoachBattleResult& match = Match(args);
    return match.own->Goal.GetTotal() > match.opponent->Goal.GetTotal() &&
           std::ranges::any_of(match.own->PlayingList,
                               [](const BattlePlayer* player) { return player->HaveRedCard(); });
}

// --- His career ------------------------------------------------------------------------------------------------

int EveryTactic(const Args&) {
    return std::ranges::all_of(Coach().TacticsCounts, [](int count) { return count > 0; });
}

int ChampionInAllSLeague(const Args&) {
    CoachFigures coach = Coach();
    return std::ranges::all_of(GameConst::S_LEAGUES, [&](int league) { return coach.LeagueChampion.contains(league); });
}

int InBestForm(const Args&) {
    return static_cast<int>(std::ranges::count(Coach().PlayerStatus, PlayerStatus::VERY_GOOD));
}

int FromThirdDivisionToFirst(const Args&) {
    const ClubBase* club = Coach().Club;
    const ClubConfig* row = club ? club->GetConfig() : nullptr;
    return row && LeagueLevelOf(row->league) == 3 && LeagueLevelOf(club->LeagueId) == 1;
}

int AbilityLevel(const Args& args) {
    const auto& ability = AchievementLogic::Given<AbilityMin>(args);
    return ability.Id == Charm ? ability.Level : 0;
}

int MonthMvps(const Args& args) {
    const auto& mvps = AchievementLogic::Given<std::vector<int>>(args);
    return static_cast<int>(std::ranges::count(mvps, Coach().Id));
}

constexpr AchievementRule rules[] = {
    {"CoachTurnTheTide", TurnTheTide},
    {"CoachTactics", EveryTactic},
    {"CoachContinuousClubWin", [](const Args&) { return Coach().Club ? Coach().Club->GetContinousWin() : 0; }},
    {"CoachBallControl", BallControl},
    {"CoachContinuousTacticsRestrict", Figure<&CoachFigures::ContinuousTacticsRestrict>},
    {"CoachContinuousGoal3", Figure<&CoachFigures::ContinuousGoalThree>},
    {"CoachContinuousZeroKeeper", Figure<&CoachFigures::ContinuousZeroKeeper>},
    {"CoachWinWhenRedCard", WinWhenRedCard},
    {"CoachScoreWithChampion", [](const Args&) { return Coach().Club ? Coach().Club->GetScore() : 0; }},
    {"CoachAllFormationInLife", [](const Args&) { return CountAbove(Coach().FormationLevels, 9); }},
    {"CoachContinuousChampionWithClub", Figure<&CoachFigures::ContinuousSLeagueChampion>},
    {"CoachClubNeverLoseInOneSeason", [](const Args&) -> int { return Coach().Club && Coach().Club->LoseCount == 0; }},
    {"CoachChampionInAllSLeague", ChampionInAllSLeague},
    {"CoachContinuousCLChampionWithClub", Figure<&CoachFigures::ContinuousCLChampion>},

    {"CoachPrestige", Once},
    {"CoachClubPlayerStatusMax", InBestForm, When::Call, Step::SetIfReached},
    {"CoachContinuousClubSeasonTargetComplete", Figure<&CoachFigures::ContinuousTargetAchieveCount>},
    {"CoachClubBToS", FromThirdDivisionToFirst},
    {"CoachClubChangeInSameLevel", Figure<&CoachFigures::ClubChangeCount>},
    {"CoachSignPlayer",
     [](const Args& args) -> int { return args.Get<int>(0) == MarketTalkSuccessProbabilityType::ONE; }},
    {"CoachSignPlayerByScout", Figure<&CoachFigures::playersSignedByScout>},
    {"CoachClubPlayersBeyond80", [](const Args&) { return CountAbove(Coach().PlayerScores, 79); }},
    {"CoachClubPlayersBeyond90", [](const Args&) { return CountAbove(Coach().PlayerScores, 89); }},
    {"CoachClubYear", [](const Args&) { return Coach().Club ? Coach().NowClubTime / 365 : 0; }},
    {"CoachPlayersSoldout", Once, When::Call, Step::Add},

    {"CoachAbilityLevel", AbilityLevel},
    {"CoachLoseJob", Once},
    {"CoachPerfectRetire",
     [](const Args&) -> int { return GameTime::NowTime >= CoachConst::RETIRE_DAY_TICK(GameTables::Csv_Version); }},
    {"CoachNeverLoseJobInLife", [](const Args&) -> int { return Coach().FireTimes == 0; }},
    {"CoachMonthMVPInOneYear", MonthMvps},
    {"CoachContinuousCandidateInWorldYearMVP", Figure<&CoachFigures::ContinuousCandidateWorldYearMvp>},
    {"CoachContinuousWorldYearMVP", Figure<&CoachFigures::ContinuousWorldYearMvp>},
    {"CoachWorldYearMVP", Once, When::Call, Step::Add},
};

} // namespace

std::span<const AchievementRule> CoachRules::All() { return rules; }

} // namespace Kickvale
