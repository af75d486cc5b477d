#include "CoachChoices.h"
#include "Figures.h"
#include "coach/world/CoachClubManager.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Random.h"
#include "match/FormationHelper.h"
#include "match/GoalHelp.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

using Logic = CoachBattlePropertyLogic;
using Property = CoachBattleProperty;

constexpr int LineUps = 8; // of each opponent

// By what it gives him and takes from the others.
int ChooseTactic(const CoachBattleClub& own, const CoachBattleClub& other, bool best) {
    auto gain = [&](const CoachTacticsConfig& row) {
        float sum = 0;
        for (Property property : {Property::ATK, Property::DEF})
            sum += Logic::GetTacticsAddition(row.id, own.FormationId, other.TacticsId, 0, 0, property) -
                   Logic::GetTacticsAddition(other.TacticsId, other.FormationId, row.id, 0, 0, property);
        return best ? sum : -sum;
    };
    return std::ranges::max_element(ConfigList<CoachTacticsConfigTable>(), {}, gain)->id;
}

} // namespace

CoachChoices::CoachChoices(CoachClub& club) : _club(club) {
    for (CoachNPCPlayer* player : club.CoachNpcPlayers) player->ClearStatus();
    for (CoachClub* other : CoachClubManager::Instance().GetClubs())
        for (int i = 0; i < LineUps && other != &club && other->LeagueId == club.LeagueId; ++i) {
            CoachFixture fixture{.LeagueId = club.LeagueId, .Home = &club, .Away = other};
            CoachBattle& battle = *_battles.emplace_back(std::make_unique<CoachBattle>(fixture));
            FormationHelper::Choose(battle.AwayClub, battle.Type);
            battle.AwayClub.GetTacticsId();
        }
}

// At home and away, many times.
double CoachChoices::Play(CoachBattle& battle, const Plan& plan) {
    constexpr int Times = 60;
    CoachBattleClub &own = battle.HomeClub, &other = battle.AwayClub;
    battle.SetFormation(own.Id(), plan.formation, 0, own.Club.GetFormationById(plan.formation));
    own.TacticsId = plan.tactic > 0 ? plan.tactic : ChooseTactic(own, other, plan.tactic == Best);
    auto strength = [&](Property property) {
        int sum = 0, fresh = 11 - plan.tired;
        for (const BattlePlayer* player : own.PlayingList)
            sum += (property == Property::ATK ? player->GetAtk() : player->GetDef()) * (fresh-- > 0 ? 10 : 6) / 10;
        return sum * (1 +
                      Logic::GetTacticsAddition(own.TacticsId, own.FormationId, other.TacticsId, plan.knowledge,
                                                static_cast<float>(plan.assistant) / 100, property) +
                      Logic::GetFormationAddition(own.FormationId, plan.formationLevel, plan.knowledge, property));
    };
    double atk = strength(Property::ATK), def = strength(Property::DEF), points = 0;
    double otherAtk = other.GetPlayingAtk(), otherDef = other.GetPlayingDef();
    for (double advantage : {battle.GetBattleTypeRatio(), 1 / battle.GetBattleTypeRatio()})
        for (int time = 0; time < Times; ++time) {
            int goals = 0;
            for (int half = 0; half < 2; ++half)
                goals += GoalHelp::CalculateFirstHalfGoal(advantage * atk, otherDef) -
                         GoalHelp::CalculateFirstHalfGoal(otherAtk, advantage * def);
            points += goals > 0 ? 3 : goals == 0;
        }
    return points / Times;
}

// The same luck for every plan.
double CoachChoices::GetPoints(const Plan& plan) {
    engine::Random::Seed(1);
    double points = 0;
    for (const auto& battle : _battles) points += Play(*battle, plan);
    return points / LineUps;
}

void CoachChoices::Print() {
    std::vector<std::pair<double, int>> formations;
    for (const CoachFormationConfig& row : ConfigList<CoachFormationConfigTable>())
        formations.emplace_back(GetPoints({.formation = row.id}), row.id);
    auto [worst, best] = std::ranges::minmax(formations);
    int formation = best.second;
    struct Row {
        const char* what;
        Plan without, with;
    } rows[] = {
        {"The tactic that suits the opponent", {formation, Worst}, {formation}},
        {"The formation that suits the men", {worst.second}, {formation}},
        {"A formation that they know by heart", {formation}, {formation, Best, 30}},
        {"Thirty levels of understanding", {formation}, {formation, Best, 1, 30}},
        {"The Chess Club as trainers", {formation}, {formation, Best, 1, 0, 100}},
        {"Three tired men left at home", {formation, Best, 1, 0, 0, 3}, {formation}},
    };
    std::vector<Choice> choices;
    for (const Row& row : rows) choices.push_back({row.what, GetPoints(row.without), GetPoints(row.with)});
    PrintChoices(_club.Name, choices);
}

} // namespace Kickvale::sim
