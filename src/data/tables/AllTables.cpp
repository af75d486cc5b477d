/*
 * Ties each table class to the resource that fills it: an entry holds the class's place and
 * factory from ConfigManger::ClassOf together with a set, a name, a form and a naming. Common and
 * Career fill in the set for their rows, while the Start and Versus entries are written out in
 * full. Building the list creates no table; that takes a call of an entry's make. The place is the
 * key that both sides share: ConfigManger uses it as the index of its current tables, and NameOf
 * turns it back into a resource name.
 */
#include "data/tables/AllTables.h"

namespace Kickvale {

namespace {

using enum TableForm;
using enum TableNaming;

// T cannot be deduced from the arguments, so each call names it, and it needs a default
// constructor because ClassOf makes it with new T. A row spells out only what differs from a
// plainly named text resource, but the naming can only follow an explicit form, as in Text,
// Versioned.
template <class T>
TableEntry Common(std::string_view name, TableForm form = Text, TableNaming naming = Plain) {
    return {ConfigManger::ClassOf<T>(), TableSet::Common, name, form, naming};
}
// A class may stand in both sets, as ClubConfigTable does. Both entries then carry the same place,
// and ConfigManger::Load leaves a class that is already loaded alone, so the second takes effect
// only after RemoveTable.
template <class T>
TableEntry Career(std::string_view name, TableForm form = Text, TableNaming naming = Plain) {
    return {ConfigManger::ClassOf<T>(), TableSet::Career, name, form, naming};
}

} // namespace

const std::vector<TableEntry>& AllTables() {
    // Built on the first call and shared from then on. The entries copy their places, which are
    // numbered during static initialization, so the first call belongs after that.
    static const std::vector<TableEntry> all{
        {ConfigManger::ClassOf<LoadingBGConfigTable>(), TableSet::Start, "cfg_loading_bg"},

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

        {ConfigManger::ClassOf<VersusPlayerConfigTable>(), TableSet::Versus, "cfg_versus_players", Binary, Versioned},
    };
    return all;
}

// The first entry with this place wins. The two entries of ClubConfigTable share one name, so it
// does not matter which of them is found.
std::string_view NameOf(size_t place) {
    for (const TableEntry& entry : AllTables())
        if (entry.table.place == place) return entry.name;
    // A place that no entry holds, such as that of a class left out of the list, ends here instead
    // of in an error.
    return "";
}

} // namespace Kickvale
