/*
 * Works out what an owner's decisions are worth by playing the league with and without each of
 * them and comparing the points. GetPoints plays the own club against every other club after a
 * plan has changed the own club or the owner's record. Measure first tries all formations and
 * tactics to find good and bad ones, then hands pairs of plans to Choice::Measure. The record
 * belongs to the VersusUser singleton, so plans change it in place and GetPoints puts it back at
 * the end.
 */
#include "VersusChoices.h"
#include "VersusOwner.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "engine/Random.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/match/VersusMatch.h"
#include "versus/user/VersusUser.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

constexpr int Times = 10; // matches against each club at home, and as many away

VersusClubBase& Record() { return *VersusUser::Instance().MyClubBase; }

// Changes some footballers of the eleven.
void ForEachOf(int count, VersusClub& club, const auto& change) {
    // A place whose man is not in this club does not use up the count, because count-- comes last
    // in the condition.
    for (auto [slot, id] : Record().FormationPosition)
        if (VersusPlayer* man = club.GetVersusPlayer(id); man && count-- > 0) change(*man);
}

} // namespace

// Both members are references, so the season must outlive this object, and the user's club must
// play in it.
VersusChoices::VersusChoices(const VersusSeason& season)
    : _season(season), _club(*season.GetVersusClub(VersusUser::Instance().ClubId())) {}

// Every plan gets the same random numbers.
double VersusChoices::GetPoints(const Plan& plan, uint64_t luck) const {
    engine::Random::Seed(luck);
    // This copy undoes what the plans do to the record, but only after the last match. Until then
    // a change made for one opponent is still there for the next, so a plan that depends on the
    // opponent must set its choice each time.
    VersusClubBase record = Record();
    int points = 0;
    for (const auto& [id, other] : _season.LeagueClubDict)
        for (int time = 0; time < 2 * Times && id != _club.ClubId; ++time) {
            VersusClub own = _club, opponent = other;
            // This has to come before the plan: it ends injuries and bans and sets the status to
            // normal, and would wipe out a handicap that the plan gives.
            for (VersusClub* club : {&own, &opponent})
                for (VersusPlayer* man : club->GetVersusPlayers()) {
                    man->AddHp(VersusConst::INIT_HP);
                    man->RecoverInjury(man->InjuredEndTime);
                    man->ClearBanState();
                    man->Status = PlayerStatus::NORMAL;
                }
            plan(own, *VersusClubManager::Instance().GetVersusClubBase(id));
            bool isHome = time % 2 == 0;
            VersusMatch match(isHome ? own : opponent, isHome ? opponent : own);
            int difference = match.HomeGoalTotal - match.AwayGoalTotal;
            // The difference is seen from the home side, so it is turned round for away matches:
            // 1:3 is -2 for the hosts and counts as 2 for the visitors.
            points += VersusFunctionHelper::GetLeagueScore(isHome ? difference : -difference);
        }
    Record() = std::move(record);
    // Leaves the points of one season with one home and one away match against each opponent.
    return static_cast<double>(points) / Times;
}

std::vector<Choice> VersusChoices::Measure() {
    VersusOwner::PickTeam(_season);
    std::vector<std::pair<double, int>> formations;
    auto formation = [](int id) {
        return [id](VersusClub& own, const VersusClubBase&) {
            // The formation is saved only when it differs, so within one trial this happens at the
            // first match and not again.
            if (Record().FormationId != id) Record().SaveTatics(id, Record().TacticId, own.GetFormationById(id));
        };
    };
    for (int id = 1; id <= VersusConst::MAX_FORMATION_CNT; ++id)
        formations.emplace_back(GetPoints(formation(id), 0), id);
    // Pairs compare by points first and then by id, so among equals the lowest id is the worst and
    // the highest the best.
    auto [worst, best] = std::ranges::minmax(formations);
    std::vector<std::pair<double, int>> tactics;
    auto tactic = [](int id) { return [id](VersusClub&, const VersusClubBase&) { Record().TacticId = id; }; };
    for (int id = 1; id <= VersusConst::MAX_TATICS_CNT; ++id) tactics.emplace_back(GetPoints(tactic(id), 0), id);
    Plan chosen = [this](VersusClub&, const VersusClubBase& opponent) {
        Record().TacticId = VersusOwner::ChooseTactic(_season, Record().FormationId, opponent);
    };
    Plan nothing = [](VersusClub&, const VersusClubBase&) {};
    // In the last three rows the handicap is in "without" and "with" does nothing: a treatment is
    // worth the points that the untreated injury would cost.
    struct Row {
        const char* what;
        Plan without, with;
    } rows[] = {
        {"A tactic for each opponent, not the best one for all", tactic(std::ranges::max(tactics).second), chosen},
        {"The formation that suits the men", formation(worst.second), formation(best.second)},
        {"A formation that they know by heart", nothing,
         [](VersusClub&, const VersusClubBase&) { Record().FormationStatistics[0].fill(500); }},
        {"The doctor for one of the eleven",
         [](VersusClub& own, const VersusClubBase&) {
             ForEachOf(1, own, [](VersusPlayer& man) { man.SetHurt(20 * 3600); });
         },
         nothing},
        {"Three tired men rested",
         [](VersusClub& own, const VersusClubBase&) { ForEachOf(3, own, [](VersusPlayer& man) { man._hp = 50; }); },
         nothing},
        {"A kind word for three men",
         [](VersusClub& own, const VersusClubBase&) {
             ForEachOf(3, own, [](VersusPlayer& man) { man.ChangeStatus(-1); });
         },
         nothing},
    };
    std::vector<Choice> choices;
    for (const Row& row : rows)
        choices.push_back(Choice::Measure(
            row.what, [&](uint64_t luck) { return GetPoints(row.without, luck); },
            [&](uint64_t luck) { return GetPoints(row.with, luck); }));
    return choices;
}

} // namespace Kickvale::sim
