/*
 * Plays trial league seasons with the coach's present club and turns them into average points, so
 * that two plans can be compared. Measure first ranks formations and tactics, then builds pairs of
 * plans. PlaySeasons sets the coach up for a plan, and PlaySeason goes through the fixtures,
 * taking the strengths in each half from Compare and the points from ExpectPoints. The work is
 * done on the live club, the coach's own data and GameTime, so what a plan changes there has to be
 * put back or set anew for the next one.
 */
#include "CoachChoices.h"
#include "Tactics.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "engine/Random.h"
#include "match/FormationHelper.h"
#include "match/GoalHelp.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

constexpr int MoreLevels = 30, KnownByHeart = 30, ChessClub = 6, SleepClinic = 3;

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

CoachChoices::CoachChoices(CoachClub& club) : _club(club) {
    if (!club.UserIn) club.UserCoachAdd(Me());
    // Two fixtures for each other club of the same league, one at home and one away: a league of
    // 20 clubs gives 19 opponents and 38 matches.
    for (CoachClub* other : CoachClubManager::Instance().GetClubs()) {
        if (other == &club || other->LeagueId != club.LeagueId) continue;
        _fixtures.push_back({.LeagueId = club.LeagueId, .Home = &club, .Away = other});
        _fixtures.push_back({.LeagueId = club.LeagueId, .Home = other, .Away = &club});
    }
}

// Only the own side is multiplied by the advantage. That is why PlaySeason passes the inverse of
// the ratio for an away match instead of raising the opponent.
CoachChoices::Half CoachChoices::Compare(CoachBattleClub& own, CoachBattleClub& other, double advantage) {
    return {advantage * own.GetPlayingAtk(), advantage * own.GetPlayingDef(), double(other.GetPlayingAtk()),
            double(other.GetPlayingDef())};
}

// Draws the goals of both halves forty times and averages the points, which depends less on luck
// than a single result. A draw adds 1 because the comparison yields true. For example, 20 wins, 10
// draws and 10 defeats give (60 + 10) / 40 = 1.75.
double CoachChoices::ExpectPoints(const std::array<Half, 2>& halves) {
    constexpr int Times = 40;
    double points = 0;
    for (int time = 0; time < Times; ++time) {
        int goals = 0;
        for (const Half& half : halves)
            goals += GoalHelp::CalculateFirstHalfGoal(half.atk, half.otherDef) -
                     GoalHelp::CalculateFirstHalfGoal(half.otherAtk, half.def);
        points += goals > 0 ? 3 : goals == 0;
    }
    return points / Times;
}

// With rests, picks among those who have more than 80 HP and may play in the league, but only if
// at least 14 of them remain and one is a goalkeeper; otherwise the whole club is considered.
// Without rests it takes the club's last line-up, which PlaySeason sets before the first match.
CoachClub::Slots CoachChoices::ChooseEleven(const Plan& plan) const {
    constexpr int Tired = 80;
    constexpr size_t Enough = 14;
    if (!plan.rests) return _club.GetLastFormationPlayers();
    std::vector<CoachNPCPlayer*> fresh;
    for (CoachNPCPlayer* player : _club.CoachNpcPlayers)
        if (player->HP() > Tired && player->CanPlay(BattleType::LEAGUE) == 0) fresh.push_back(player);
    bool hasKeeper = std::ranges::find(fresh, PositionId::GK, &CoachNPCPlayer::GetPositionId) != fresh.end();
    return fresh.size() >= Enough && hasKeeper ? CoachClub::GetFormationById(plan.formation, fresh)
                                               : _club.GetFormationById(plan.formation);
}

// One match a week.
double CoachChoices::PlaySeason(const Plan& plan) {
    constexpr int TalkHelps = 50, Remedy = 3;
    const int64_t today = GameTime::NowTime;
    for (CoachNPCPlayer* player : _club.CoachNpcPlayers) player->ClearStatus();
    _club.SetLastFormationPlayers(plan.formation, _club.GetFormationById(plan.formation));
    // Shuffles a copy, so that each season starts from the same order. Shuffling _fixtures itself
    // would give the next plan other seasons for the same seed.
    std::vector<CoachFixture> fixtures = _fixtures;
    ArrayUtil::Shuffle(fixtures);
    double points = 0;
    int calm = 0; // matches left without unrest, after a talk
    for (const CoachFixture& fixture : fixtures) {
        CoachBattle battle(fixture);
        CoachBattleClub &own = *battle.GetClub(_club.Id), &other = *battle.GetOpponentClub(_club.Id);
        double advantage = &own == &battle.HomeClub ? battle.GetBattleTypeRatio() : 1 / battle.GetBattleTypeRatio();
        FormationHelper::Choose(other, battle.Type);
        own.Coach.SetPlaying();
        int tactic = plan.tactic != 0 ? plan.tactic : ChooseTactic(plan.formation, other.Club);
        auto prepare = [&] {
            if (calm <= 0) own.CheckLockerRoomRiot();
            return Compare(own, other, advantage);
        };
        std::array<Half, 2> halves{};
        battle.SetFormation(own.Id(), plan.formation, tactic, ChooseEleven(plan));
        // The strengths are read once the line-up is set and again between the halves, so the
        // second half counts with what the first one left behind.
        halves[0] = prepare();
        battle.BeginFirstHalf();
        halves[1] = prepare();
        battle.BeginSecondHalf();
        points += ExpectPoints(halves);
        --calm;
        // Set after the decrement, so the next three matches skip the riot check: calm is 3, 2 and
        // 1 in them, and 0 in the fourth.
        if (plan.talks && !own.LockerRoomRiotPlayerIdList.empty()) calm = Remedy;
        bool asksForTalk = own.ResultType != BattleResultType::WIN && own.HavePlayedBadly();
        GameTime::NowTime += GameConst::WEEK;
        _club.OnTimeChange(7);
        _club.OnWeekChange(plan.talks && asksForTalk ? TalkHelps : 0);
    }
    // Each match moved the time a week ahead; putting it back lets the next season begin on the
    // same day.
    GameTime::NowTime = today;
    return points;
}

// Every plan gets the same random numbers.
double CoachChoices::PlaySeasons(const Plan& plan, uint64_t luck) {
    constexpr int Seasons = 3;
    engine::Random::Seed(luck);
    int level = Me().GetAbilityLevel(plan.ability);
    // Both values are written on each call, also as 0, so that the trainer of the plan before has
    // no effect on this one.
    Me().TrainManager->PowerPT = plan.trainer == SleepClinic ? SleepClinic : 0;
    Me().TrainManager->SkillPT = plan.trainer == ChessClub ? ChessClub : 0;
    Me().AbilityManager->SetAbilityLevel(plan.ability, level + MoreLevels);
    LevelSteps& formation = Me().FormationManager->FormationDic[plan.formation];
    // The whole entry is kept, not only its level, so nothing that happens to it during the
    // seasons reaches the next plan.
    LevelSteps formationBefore = formation;
    if (plan.formationLevel > 0) formation.Level = plan.formationLevel;
    double points = 0;
    for (int season = 0; season < Seasons; ++season) points += PlaySeason(plan) / Seasons;
    formation = formationBefore;
    Me().AbilityManager->SetAbilityLevel(plan.ability, level);
    return points;
}

std::vector<Choice> CoachChoices::Measure() {
    constexpr uint64_t Trial = 1000;
    std::vector<std::pair<double, int>> formations, tactics;
    for (const auto& [id, formation] : Me().FormationManager->FormationDic)
        formations.emplace_back(PlaySeasons({.formation = id}, Trial), id);
    // The pairs compare by points first and by id when the points are equal. There must be at
    // least one formation.
    auto [worst, best] = std::ranges::minmax(formations);
    for (const CoachTacticsConfig& row : ConfigList<CoachTacticsConfigTable>())
        tactics.emplace_back(PlaySeasons({.formation = best.second, .tactic = row.id}, Trial), row.id);
    const Plan plan{.formation = best.second};
    // Copies the basic plan and changes one member, so the two sides of a row differ in a single
    // choice.
    auto with = [&](auto Plan::*choice, auto value) {
        Plan changed = plan;
        changed.*choice = value;
        return changed;
    };
    struct Row {
        std::string what;
        Plan without, with;
    };
    std::vector<Row> rows = {
        {"A tactic for each opponent, not the best one for all", with(&Plan::tactic, std::ranges::max(tactics).second),
         plan},
        {"The formation that suits the men", with(&Plan::formation, worst.second), plan},
        {"A formation that they know by heart", plan, with(&Plan::formationLevel, KnownByHeart)},
        {"Tired men left at home", with(&Plan::rests, false), plan},
        {"Talks with men who ask for them", with(&Plan::talks, false), plan},
        {"The Sleep Clinic", plan, with(&Plan::trainer, SleepClinic)},
        {"The Chess Club", plan, with(&Plan::trainer, ChessClub)},
    };
    for (const CoachAbilityConfig& row : ConfigList<CoachAbilityConfigTable>())
        if (row.id != CoachAbilityId::PERSONAL_CHARISMA) // it wins no match, but convinces footballers to sign
            rows.push_back(
                {fmt::format("{}, {} levels more", row.Name(), MoreLevels), plan, with(&Plan::ability, row.id)});
    std::vector<Choice> choices;
    for (const Row& row : rows)
        choices.push_back(Choice::Measure(
            row.what, [&](uint64_t luck) { return PlaySeasons(row.without, luck); },
            [&](uint64_t luck) { return PlaySeasons(row.with, luck); }));
    return choices;
}

} // namespace Kickvale::sim
