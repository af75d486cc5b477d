#pragma once

#include "data/tables/ClubConfig.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/GameEventConfig.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/LangConfig.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/MessageConfig.h"
#include "data/tables/NameConfig.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/TrainConfig.h"
#include "data/tables/VersusConfig.h"
#include "data/tables/WorldCupConfig.h"

#include <tuple>

namespace Kickvale {

enum class TableSet { Start, Common, Career, Versus }; // when it is loaded
enum class TableForm { Text, Binary };                 // how it is shipped
enum class TableNaming { Plain, Versioned };           // whether there is one for every data version

template <class T, TableSet When>
struct TableEntry {
    using Table = T;
    static constexpr TableSet set = When;

    std::string_view name; // the resource below config/
    TableForm form = TableForm::Text;
    TableNaming naming = TableNaming::Plain;
};

namespace TableList {

template <class T>
using Start = TableEntry<T, TableSet::Start>;
template <class T>
using Common = TableEntry<T, TableSet::Common>;
template <class T>
using Career = TableEntry<T, TableSet::Career>;
template <class T>
using Versus = TableEntry<T, TableSet::Versus>;
using enum TableForm;
using enum TableNaming;

// Every table there is, in the order of loading. The loader, the packer and the checker walk this list.
inline const std::tuple All{
    Start<LoadingBGConfigTable>("cfg_loading_bg"),

    Common<AbilityConfigTable>("cfg_ability"),
    Common<AbilityLevelConfigTable>("cfg_abilityLevel"),
    Common<AgeConfigTable>("cfg_age"),
    Common<ChampionsLeagueMessageConfigTable>("cfg_championsLeagueMessage"),
    Common<ClubConfigTable>("cfg_club", Binary),
    Common<ClubRoutineTrainConfigTable>("cfg_clubRoutineTrain"),
    Common<ClubTargetConfigTable>("cfg_clubTarget"),
    Common<ClubGradeTable>("cfg_clubGrade"),
    Common<CountryConfigTable>("cfg_country"),
    Common<CountryCodeConfigTable>("cfg_countryCode"),
    Common<FormationConfigTable>("cfg_formation"),
    Common<GameEventUserConfigTable>("cfg_gameEventUser"),
    Common<GameEventUserChooseConfigTable>("cfg_gameEventUserChoose"),
    Common<HonorConfigTable>("cfg_honor"),
    Common<LangConfigTable>("cfg_lang"),
    Common<LeagueConfigTable>("cfg_league"),
    Common<MatchClubGradeConfigTable>("cfg_matchClubGrade"),
    Common<PersonalTrainerConfigTable>("cfg_personalTrainer"),
    Common<PositionConfigTable>("cfg_position"),
    Common<RoundBattleRuleConfigTable>("cfg_roundBattleRule"),
    Common<RoutineTrainConfigTable>("cfg_routineTrain"),
    Common<SkillTrainConfigTable>("cfg_skillTrain_cn"),
    Common<UserPrestigeConfgTable>("cfg_userPrestige"),
    Common<NameConfigTable>("cfg_name"),
    Common<NameENConfigTable>("cfg_name_en"),
    Common<HelpTipsConfigTable>("cfg_helpTips"),
    Common<ChampionsLeagueRoundConfigTable>("cfg_championsLeagueRound"),
    Common<CoachAbilityConfigTable>("cfg_coachAbility"),
    Common<CoachAbilityLevelConfigTable>("cfg_coachAbilityLevel"),
    Common<CoachFormationUpgradeConfigTable>("cfg_coachFormationUpgrade"),
    Common<CoachFormationConfigTable>("cfg_coachFormation"),
    Common<CoachFormationPositionConfigTable>("cfg_coachFormationPosition"),
    Common<CoachTacticsConfigTable>("cfg_coachTactics"),
    Common<CoachPersonalTrainerConfigTable>("cfg_coachPersonalTrainer"),
    Common<CoachGameEventUserConfigTable>("cfg_coachGameEventUser"),
    Common<CoachMatchClubGradeConfigTable>("cfg_coachMatchClubGrade"),
    Common<ContractMessageConfigTable>("cfg_contractMessage"),
    Common<CoachHonorConfigTable>("cfg_coachHonor"),
    Common<CoachClubTargetConfigTable>("cfg_coachClubTarget"),
    Common<CoachRoundConfigTable>("cfg_coachRound"),
    Common<ClubAssetConfigTable>("cfg_clubAsset"),
    Common<OptionsConfigTable>("cfg_options"),
    Common<SupportLangConfigTable>("cfg_support_lang"),
    Common<AchievementConfigTable>("cfg_achievement"),
    Common<VersusNpcClubConfigTable>("cfg_versus_npc_club"),
    Common<ClubNameConfigTable>("cfg_club_name"),
    Common<ClubNameENConfigTable>("cfg_club_name_en"),
    Common<VersusLeagueAwardConfigTable>("cfg_versus_league_award"),
    Common<PlayerGrowConfigTable>("cfg_player_grow"),
    Common<VersusHonorConfigTable>("cfg_VersusHonor"),

    Career<ClubConfigTable>("cfg_club", Binary, Versioned),
    Career<CoachConfigTable>("cfg_coach", Binary, Versioned),
    Career<CoachSeasonCDConfigTable>("cfg_coachSeasonCD", Binary, Versioned),
    Career<PlayerConfigTable>("cfg_player", Binary, Versioned),
    Career<RoundConfigTable>("cfg_round", Binary, Versioned),
    Career<SeasonCDConfigTable>("cfg_seasonCD", Binary, Versioned),
    Career<WorldMessageConfigTable>("cfg_worldMessage", Text, Versioned),
    Career<WorldHonorConfigTable>("cfg_worldHonor", Binary, Versioned),
    Career<BattleMessageConfigTable>("cfg_battleMessage"),
    Career<CoachGameEventUserChooseConfigTable>("cfg_coachGameEventUserChoose"),
    Career<WorldCupPlayerConfigTable>("WorldCup/cfg_worldCupPlayer", Binary, Versioned),
    Career<WorldCupConfigTable>("WorldCup/cfg_worldCup", Binary, Versioned),
    Career<WorldCupCoachConfigTable>("WorldCup/cfg_worldCupCoach", Binary, Versioned),
    Career<WorldCupContinentConfigTable>("WorldCup/cfg_worldCupContinent", Binary, Versioned),
    Career<WorldCupNationalTeamConfigTable>("WorldCup/cfg_worldCupNationalTeam", Binary, Versioned),
    Career<WorldCupRoundConfigTable>("WorldCup/cfg_worldCupRound", Binary, Versioned),

    Versus<VersusPlayerConfigTable>("cfg_versus_players", Binary, Versioned),
};

} // namespace TableList

// Calls visit(entry) for each table; decltype(entry)::Table is its class.
void ForEachTable(const auto& visit) {
    std::apply([&](const auto&... entry) { (visit(entry), ...); }, TableList::All);
}

} // namespace Kickvale
