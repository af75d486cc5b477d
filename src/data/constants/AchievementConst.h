/*
 * Numbers the achievements and gives each of their types the title of its tab. The three levels
 * nest by digits: 102018 / 1000 is type 102, and 102 / 100 is model 1, Player. Within a group the
 * values follow from the position, so a new name belongs at the end of its group; put in between,
 * it would renumber those behind it.
 */
#pragma once

#include "data/constants/LangID.h"

#include <array>
#include <utility>

namespace Kickvale {

// Ids of achievements: the type, then a number within it.
struct AchievementId {
    // An unscoped enum inside a struct: the names need AchievementId:: in front, yet they turn
    // into int without a cast.
    enum : int {
        // This group counts from 0 and the others from 1, so its 24 names end at 101023, while the
        // 20 names of the next one end at 102020.
        InStartLineup = 101000, MVP, NormalLeagueChampion, MVPInFirstBattle, Goal3InOneBattle, Assist3InOneBattle,
        BattleInChampionLeague, CallUpByNationalTeam, GoalInNationalTeam, Goal4InOneBattle, Goal5InOneBattle,
        GoalInFirst3Minute, DrawBall, WinningBallWithoutExtraTime, WithoutYellowAndRedCardInOneSeason,
        WinInShootTimeAndGoal, WinInShootTimeButLoseGoal, WinInExtraTime, ChampionInAllSNormalLeague,
        BestShootInAllSNormalLeague, AssistKingInAllSNormalLeague, StealKingInAllSNormalLeague,
        BestGKInAllSNormalLeague, MVPInAllSNormalLeague,

        ContinuousInStartLineup = 102001, BattleForNationalTeam, AssistInOneSeason, GoalInOneSeason, MVPInOneSeason,
        StartLineupForAll, BattleInOneYear, HatTrickInOneSeason, HatTrickInLife, ContinuousEuropeGoldenBoot,
        ContinuousEuropeMVP, WorldPlayerInLife, ZeroKeeperInLife, GoalAsBack, GoalInOneCLSeason, GoalInOneWorldCup,
        GoalForAllInOneWorldCup, GoalInLife, GoalInOneYear, Goal5In9Minute,

        AbilityBeyond70 = 103001, AllAbilitiesBeyond, AbilityBeyond145,

        ContinuousVictoryInOneClub = 104001, ClubInLife, YearsInOneClub, OneClubInLife, BringFirstClubToCL,
        HatTrickAgainstOldClub, ClubGoalInOneSeason, ClubResultInOneSeason, ClubLoseGoalInOneSeason,
        NeverLoseInOneSeason, BattleInWorldCupInOneLife, NineAgainstZero, ContinuousNoLoseInOneClub,
        ContinuousChampionInCL, WorldCupInLife,

        SeasonTargetComplete = 105001, PersonalTrainerEscape, ContinuousGetSeasonReward, Money, OperationTreatment,
        BuyExpMedicine, DiamondConsume,

        NotPlayGoodFeeling = 106001, LosAngeles4amTrain, ChattingUpWithFemaleSinger,
        ForgiveWhenConservativeTreatment, InjuryInOneSeason, ContinuousHealthSeasonCount, SkillTrainCountInLife,
        MVPWhenRedCard, ContinuousCandidateOfWorldPlayer, WorldPlayerBeforeAge,

        CoachTurnTheTide = 201001, CoachTactics, CoachContinuousClubWin, CoachBallControl,
        CoachContinuousTacticsRestrict, CoachContinuousGoal3, CoachContinuousZeroKeeper, CoachWinWhenRedCard,
        CoachScoreWithChampion, CoachAllFormationInLife, CoachContinuousChampionWithClub,
        CoachClubNeverLoseInOneSeason, CoachChampionInAllSLeague, CoachContinuousCLChampionWithClub,

        CoachPrestige = 202001, CoachClubPlayerStatusMax, CoachContinuousClubSeasonTargetComplete, CoachClubBToS,
        CoachClubChangeInSameLevel, CoachSignPlayer, CoachSignPlayerByScout, CoachClubPlayersBeyond80,
        CoachClubPlayersBeyond90, CoachClubYear, CoachPlayersSoldout,

        CoachAbilityLevel = 203001, CoachLoseJob, CoachPerfectRetire, CoachNeverLoseJobInLife,
        CoachMonthMVPInOneYear, CoachContinuousCandidateInWorldYearMVP, CoachContinuousWorldYearMVP,
        CoachWorldYearMVP,

        OnAdReward10 = 301001, OnAdReward200, CharWithDifferentNation, Player3MVPPerPosition, CoachReincarnation,
        PlayerRetire,
    };
};

struct AchievementModel {
    static constexpr int Player = 1, Coach = 2, System = 3;
};

// The same numbers stand as the first three digits of the ids above and as the keys of the table
// below. Nothing ties the three places together at compile time, so a new type has to be entered
// in each of them.
struct AchievementType {
    static constexpr int Player_Experience = 101, Player_Challenge = 102, Player_Property = 103, Player_Team = 104,
        Player_Gold = 105, Player_Adventure = 106, Coach_Experience = 201, Coach_Challenge = 202,
        Coach_Adventure = 203, System = 301;
};

// The table has a fixed size of ten. An eleventh entry does not compile until the size grows, but
// a size that is too large does compile and leaves pairs of 0 and LangID::Null at the end. The
// titles for coaches are named differently from the types: 202 is Coach_Challenge there and
// Achievement_Coach_Club here.
struct AchievementConst {
    // The title of each type's tab.
    static constexpr std::array<std::pair<int, LangID>, 10> AchievementTypeName = {{
        {101, LangID::Achievement_Player_Experience},
        {102, LangID::Achievement_Player_Challenge},
        {103, LangID::Achievement_Player_Property},
        {104, LangID::Achievement_Player_Team},
        {105, LangID::Achievement_Player_Gold},
        {106, LangID::Achievement_Player_Adventure},
        {201, LangID::Achievement_Coach_Match},
        {202, LangID::Achievement_Coach_Club},
        {203, LangID::Achievement_Coach_Life},
        {301, LangID::Achievement_System},
    }};
};

} // namespace Kickvale
