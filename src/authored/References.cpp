/*
 * Checks that ids in one table lead to rows in another, and that linked rows fit together.
 * CheckReferences first runs a long chain of plain lookups through References, then the rules that
 * need more than one lookup: clubs, honours, effects of answers, countries, robots and squads.
 * Each rule looks up its rows for itself and notes a fault where one is absent, so no rule relies
 * on an earlier one having passed. All of them write to the same list of faults, in the order of
 * the calls.
 */
#include "data/constants/HonorId.h"
#include "authored/Rules.h"

#include <set>

namespace Kickvale {

namespace {

// The ids in a column: one, a list, or the first halves of pairs.
void ForEachId(const auto& column, const auto& visit) {
    // The choice is made while compiling, because a plain number has no begin or end to loop over.
    // A column holding 4 visits 4, a list {4, 7} visits both, and pairs {{4, 80}, {7, 20}} visit 4
    // and 7 without looking at 80 and 20. An empty list visits nothing.
    if constexpr (std::is_arithmetic_v<std::decay_t<decltype(column)>>) visit(column);
    else
        for (const auto& item : column) {
            if constexpr (std::is_arithmetic_v<std::decay_t<decltype(item)>>) visit(item);
            else visit(item.first);
        }
}

enum class Zero { Wrong, None }; // whether 0 may stand for nothing

// Carries the list of faults through a chain of rules: MustExist returns the object itself, so one
// temporary serves the whole chain. The caller names the two tables, and the type of the column
// follows from the argument.
class References {
public:
    explicit References(Faults& faults) : _faults(faults) {}

    // Every id in this column is a row of To.
    template <class From, class To>
    References& MustExist(auto column, Zero zero = Zero::Wrong) {
        for (const auto& row : ConfigList<From>())
            ForEachId(std::invoke(column, row), [&](int id) {
                // The lookup comes first, so a row with id 0 is accepted under either setting;
                // Zero matters only when there is none. Each bad id gives a fault of its own: a
                // list with two unknown ids is reported twice for the same row and column.
                Expect<From>(_faults, FindConfig<To>(id) || (id == 0 && zero == Zero::None), row, column,
                             fmt::format("there is no {} in {}", id, NameOf<To>()));
            });
        return *this;
    }

private:
    // Only a reference, so the list must outlive the chain.
    Faults& _faults;
};

// Only a few countries have a row of their own; all others are found by their country code. Reserve clubs may have
// none.
template <class Table>
void CheckCountries(Faults& faults, auto column) {
    for (const auto& row : ConfigList<Table>()) {
        int id = std::invoke(column, row);
        // Either table is enough. Id 0 passes before any lookup, which lets a row go without a
        // country.
        Expect<Table>(faults, id == 0 || FindConfig<CountryConfigTable>(id) || FindConfig<CountryCodeConfigTable>(id),
                      row, column, fmt::format("there is no country {}", id));
    }
}

bool IsFootballersEffect(int type) {
    // Between the two bounds, neither included, the distance from the lower one is the id of an
    // ability: ABILITY_EXP_BEGIN + 3 needs a row 3 in the ability table. A number in this range
    // without such a row is unknown and does not reach the test below.
    if (type > ThingType::ABILITY_EXP_BEGIN && type < ThingType::ABILITY_EXP_END)
        return FindConfig<AbilityConfigTable>(type - ThingType::ABILITY_EXP_BEGIN);
    // Here both ends belong to the range.
    return type >= ThingType::EMPTY_THING && type <= ThingType::CLUB_GOOD_FEELING;
}

bool IsCoachsEffect(int type) {
    // Two ranges share the ids of the coach's abilities, and the second must lie above the first
    // for the subtraction to work.
    constexpr int exp = ThingType::COACH_ABILITY_EXP_ABSOLUTE_BEGIN,
                  byScore = ThingType::COACH_ABILITY_EXP_SCORE_100X_BEGIN;
    // The higher start is tested first: byScore + 2 and exp + 2 both mean ability 2. No upper
    // bound is needed, because a number too large finds no row.
    if (type > exp) return FindConfig<CoachAbilityConfigTable>(type - (type > byScore ? byScore : exp));
    // The plain effects lie at or below the start of the first range, so they are compared by
    // value and need no table.
    return type == ThingType::EMPTY_THING ||
           (type >= ThingType::COACH_MONEY_ABSOLUTE && type <= ThingType::COACH_RAND_ABILITY_EXP_SCORE_100X);
}

// An unknown effect does nothing, so an answer would cost nothing or give nothing.
template <class Table>
void CheckEffects(Faults& faults, bool (*known)(int)) {
    // Rows of both event tables have these columns from GameEventChoose, so the same two member
    // pointers serve for each. Only the type of an effect is judged; its number is left alone.
    for (const auto& choice : ConfigList<Table>())
        for (auto column : {&GameEventChoose::cost, &GameEventChoose::reward})
            for (auto [type, number] : choice.*column)
                Expect<Table>(faults, known(type), choice, column, fmt::format("there is no effect {}", type));
}

void CheckClub(const ClubConfig& club, Faults& faults) {
    // Ties the table and the row to each rule below, so a rule names only its condition, column
    // and message.
    auto expect = [&](bool right, auto member, std::string what) {
        Expect<ClubConfigTable>(faults, right, club, member, std::move(what));
    };
    const PlayerConfig* captain = FindConfig<PlayerConfigTable>(club.captain);
    // Existing is not enough: the captain must also belong to this club. The null test comes first
    // because the second half reads his row.
    expect(captain && captain->club == club.id, &ClubConfig::captain,
           fmt::format("{} does not play for the club", club.captain));

    const auto& targets = ConfigList<ClubTargetConfigTable>();
    // Targets are matched by their ClubGrade column and not by row id, so a plain id lookup would
    // not do. One matching row is enough.
    expect(std::any_of(targets.begin(), targets.end(), [&](const auto& row) { return row.ClubGrade == club.Grade; }),
           &ClubConfig::Grade,
           fmt::format("{} has no targets for grade {}", NameOf<ClubTargetConfigTable>(), club.Grade));

    const auto* trainings = ConfigManger::Instance().GetTable<ClubRoutineTrainConfigTable>();
    // Relies on the position ids running from FW to GK without a gap. Each position lacking a
    // training gives its own fault, so a club with an unknown type is reported once per position.
    for (int position = PositionId::FW; position <= PositionId::GK; ++position)
        expect(trainings->GetConfigByTypeAndPosition(club.type, position), &ClubConfig::type,
               fmt::format("{} has no training for type {}, position {}", NameOf<ClubRoutineTrainConfigTable>(),
                           club.type, position));
}

void CheckRobot(const VersusNpcClubConfig& robot, Faults& faults) {
    const auto* squads = ConfigManger::Instance().GetTable<VersusPlayerConfigTable>();
    const auto* clubs = ConfigManger::Instance().GetTable<ClubConfigTable>();
    // A group is no row of its own but a number shared by footballers, so it exists when at least
    // one of them carries it.
    Expect<VersusNpcClubConfigTable>(faults, !squads->GetVersusPlayerByGroupId(robot.groupId).empty(), robot,
                                     &VersusNpcClubConfig::groupId, fmt::format("there is no squad {}", robot.groupId));
    // The other way round from most rules here: the search must find nothing, so that a robot's
    // club is not taken for a real one.
    Expect<VersusNpcClubConfigTable>(faults, clubs->Where(&ClubConfig::icon, robot.ClubIcon).empty(), robot,
                                     &VersusNpcClubConfig::ClubIcon, "a club of the world wears this badge");
}

// A footballer must not be in two squads: in a league he could be the best scorer of two clubs.
void CheckSquads(Faults& faults) {
    std::set<int> known;
    // The insert says whether the id was new. The first row with a footballer passes, and each
    // later one is reported, so the fault points at the repeated row.
    for (const VersusPlayerConfig& man : ConfigList<VersusPlayerConfigTable>())
        Expect<VersusPlayerConfigTable>(faults, known.insert(man.playerId).second, man, &VersusPlayerConfig::playerId,
                                        fmt::format("{} plays in two squads", man.playerId));
}

// Honours of the year are found in the table of the career they belong to.
void CheckWorldHonor(const WorldHonorConfig& honor, Faults& faults) {
    // The type decides which table is asked. An id found only in the other table is still a fault.
    bool known = honor.Type == PlayModelType::Coach ? FindConfig<CoachHonorConfigTable>(honor.HonorId) != nullptr
                                                    : FindConfig<HonorConfigTable>(honor.HonorId) != nullptr;
    Expect<WorldHonorConfigTable>(faults, known, honor, &WorldHonorConfig::HonorId,
                                  fmt::format("there is no honour {}", honor.HonorId));
}

// The champions of the top leagues have an honour each, without a gap.
template <class Table>
void CheckChampions(Faults& faults) {
    // Both ends are included, so each id from the first to the last must have a row.
    for (int id = HonorId::S_LEAGUE_CHAMPION_BEGIN; id <= HonorId::S_LEAGUE_CHAMPION_END; ++id) {
        const auto* honor = FindConfig<Table>(id);
        // There is no row to point at when the honour is missing, so the fault goes to the table
        // as a whole.
        Expect<Table>(faults, honor, fmt::format("honour {} is missing", id));
        // Param holds the id of the league. A missing honour leaves the league null too, and the
        // test below then keeps it from being reported twice.
        const LeagueConfig* league = honor ? FindConfig<LeagueConfigTable>(honor->Param) : nullptr;
        if (honor)
            Expect<Table>(faults, league && league->Level == 1, *honor, &Table::Row::Param, "this is no top league");
    }
}

} // namespace

void CheckReferences(Faults& faults) {
    // A footballer's club is the only column here where 0 may stand for nothing. Some columns
    // appear twice because their id is used in two tables: a club's Grade needs a row in both, and
    // each missing one is reported. A new column with ids belongs in this chain, unless its rule
    // depends on other values of the row.
    References(faults)
        .MustExist<PlayerConfigTable, ClubConfigTable>(&PlayerConfig::club, Zero::None)
        .MustExist<PlayerConfigTable, PositionConfigTable>(&PlayerConfig::position)
        .MustExist<PlayerConfigTable, PlayerGrowConfigTable>(&PlayerConfig::GrowType)
        .MustExist<PositionConfigTable, AbilityConfigTable>(&PositionConfig::initAbility)
        .MustExist<PositionConfigTable, CoachAbilityConfigTable>(&PositionConfig::coachAbility)
        .MustExist<PositionConfigTable, CoachFormationConfigTable>(&PositionConfig::coachFormation)

        .MustExist<ClubConfigTable, LeagueConfigTable>(&ClubConfig::league)
        .MustExist<ClubConfigTable, CoachConfigTable>(&ClubConfig::coach)
        .MustExist<ClubConfigTable, ClubGradeTable>(&ClubConfig::Grade)
        .MustExist<ClubConfigTable, ClubAssetConfigTable>(&ClubConfig::Grade)
        .MustExist<ClubConfigTable, FormationConfigTable>(&ClubConfig::Formations)
        .MustExist<ClubConfigTable, CoachTacticsConfigTable>(&ClubConfig::TacticsId)
        .MustExist<FormationConfigTable, PositionConfigTable>(&FormationConfig::Formation)
        .MustExist<FormationConfigTable, CoachFormationConfigTable>(&FormationConfig::CoachFormationId)

        .MustExist<RoundConfigTable, LeagueConfigTable>(&RoundConfig::league)
        .MustExist<CountryConfigTable, CountryCodeConfigTable>(&CountryConfig::Codes)
        .MustExist<WorldCupConfigTable, WorldCupNationalTeamConfigTable>(&WorldCupConfig::hostTeam)
        .MustExist<WorldCupNationalTeamConfigTable, WorldCupContinentConfigTable>(
            &WorldCupNationalTeamConfig::continent)
        .MustExist<WorldCupNationalTeamConfigTable, WorldCupCoachConfigTable>(&WorldCupNationalTeamConfig::coach)
        .MustExist<WorldCupNationalTeamConfigTable, FormationConfigTable>(&WorldCupNationalTeamConfig::formations)
        .MustExist<WorldCupNationalTeamConfigTable, ClubGradeTable>(&WorldCupNationalTeamConfig::grade)
        .MustExist<WorldCupPlayerConfigTable, WorldCupNationalTeamConfigTable>(&WorldCupPlayerConfig::national)
        .MustExist<WorldCupPlayerConfigTable, PositionConfigTable>(&WorldCupPlayerConfig::position)

        .MustExist<RoutineTrainConfigTable, AbilityConfigTable>(&RoutineTrainConfig::abilitys)
        .MustExist<ClubRoutineTrainConfigTable, RoutineTrainConfigTable>(&ClubRoutineTrainConfig::routineTrainIds)
        .MustExist<SkillTrainConfigTable, AbilityConfigTable>(&SkillTrainConfig::abilitys)
        .MustExist<SkillTrainConfigTable, AbilityConfigTable>(&SkillTrainConfig::requirements)
        .MustExist<GameEventUserChooseConfigTable, GameEventUserConfigTable>(&GameEventChoose::gameEventId)
        .MustExist<CoachGameEventUserChooseConfigTable, CoachGameEventUserConfigTable>(&GameEventChoose::gameEventId)
        .MustExist<WorldHonorConfigTable, PlayerConfigTable>(&WorldHonorConfig::Candidates)

        .MustExist<CoachFormationConfigTable, CoachFormationPositionConfigTable>(&CoachFormationConfig::PositionList)
        .MustExist<CoachFormationPositionConfigTable, PositionConfigTable>(
            &CoachFormationPositionConfig::PlayerPositionId)
        .MustExist<CoachTacticsConfigTable, CoachTacticsConfigTable>(&CoachTacticsConfig::beRestrictTactics)
        .MustExist<CoachTacticsConfigTable, CoachFormationConfigTable>(&CoachTacticsConfig::conflictFormation)
        .MustExist<VersusPlayerConfigTable, PlayerConfigTable>(&VersusPlayerConfig::playerId)
        .MustExist<VersusNpcClubConfigTable, CoachFormationConfigTable>(&VersusNpcClubConfig::FormationId)
        .MustExist<VersusNpcClubConfigTable, CoachTacticsConfigTable>(&VersusNpcClubConfig::TacticId);

    for (const ClubConfig& club : ConfigList<ClubConfigTable>()) CheckClub(club, faults);
    for (const WorldHonorConfig& honor : ConfigList<WorldHonorConfigTable>()) CheckWorldHonor(honor, faults);
    // The numbers of effects mean different things for footballers and coaches, so each table gets
    // its own test.
    CheckEffects<GameEventUserChooseConfigTable>(faults, IsFootballersEffect);
    CheckEffects<CoachGameEventUserChooseConfigTable>(faults, IsCoachsEffect);
    // Countries stay out of the chain above, because either of two tables may hold them.
    CheckCountries<ClubConfigTable>(faults, &ClubConfig::country);
    CheckCountries<WorldCupNationalTeamConfigTable>(faults, &WorldCupNationalTeamConfig::country);
    for (const VersusNpcClubConfig& robot : ConfigList<VersusNpcClubConfigTable>()) CheckRobot(robot, faults);
    CheckSquads(faults);
    // Both careers have honours with the same range of ids, so the same rule runs on each table.
    CheckChampions<HonorConfigTable>(faults);
    CheckChampions<CoachHonorConfigTable>(faults);
}

} // namespace Kickvale
