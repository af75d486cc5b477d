/*
 * Makes one simulated footballer's decisions between matches and carries them out on the global
 * User and its managers. A Character supplies the thresholds and optional functions that steer
 * each choice, while Decide runs the steps in a fixed order, so that later ones see the health,
 * club and money left by earlier ones. Events and experience have their own entry points, which
 * the caller runs separately. The agent itself stores little more than the ids of past events, and
 * it keeps references to its character and purse, so both must outlive it.
 */
#include "Agent.h"
#include "Purse.h"
#include "Terminal.h"
#include "Decisions.h"
#include "career/achievements/AchievementManager.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/common/XShake.h"
#include "data/constants/IAPConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameEventConfig.h"
#include "data/tables/TrainConfig.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/club/AdvocateLogic.h"
#include "player/training/UserTrainManager.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// The order matters: Careful points to the first entry and Careless to the last, so a new
// character belongs between them. Fields left out keep the defaults of the struct, so "hungry"
// trains with 8 points and an ambition of 1.05.
constexpr Character characters[] = {
    {.name = "hungry"},
    {.name = "patient", .ambition = 1.3},
    {.name = "loyal", .ambition = 1.8, .asksToLeave = false},
    {.name = "easy-going",
     .trainingPoints = 3,
     .takesCourses = false,
     .hiresTrainers = false,
     .ambition = 1.1,
     .asksToLeave = false},
    {.name = "careless", .careful = false, .answers = Answers::Dearest, .endorses = true},
};

User& Me() { return User::Instance(); }

// Takes the list by value, because it strikes out the answers he can't pay before choosing.
// Returns null when none is left.
const GameEventUserChooseConfig* FindAnswer(std::vector<const GameEventUserChooseConfig*> answers, Answers kind) {
    std::erase_if(answers, [](const auto* answer) { return !answer->CanPay(); });
    if (answers.empty()) return nullptr;
    switch (kind) {
    // The bound is the last index, so three payable answers give a bound of 2.
    case Answers::Any: return answers[static_cast<size_t>(XShake::GetPoint(static_cast<int>(answers.size()) - 1))];
    case Answers::First: return answers.front();
    case Answers::Last: return answers.back();
    case Answers::Dearest: return FindDearest(answers);
    default: return FindBest(answers);
    }
}

// Attack and defence for each point of experience.
double Use(const UserAbility& ability, const AbilityConfig& row) {
    // The cast keeps the fraction, and the lower bound of 1 prevents a division by zero. With 3
    // attack, 2 defence and 50 experience the result is 0.1.
    return static_cast<double>(row.atk + row.def) / std::max(ability.GetUpExp(), 1);
}

} // namespace

const Character *Character::Careful = &characters[0], *Character::Careless = std::end(characters) - 1;

// Both branches refer to a lasting object, so the reference binds without a copy. A random number
// is drawn only when no character is given.
Agent::Agent(const Purse& purse, std::function<void(const std::string&)> tell, const Character* character)
    : _tell(std::move(tell)),
      _character(character ? *character : characters[XShake::GetPoint(static_cast<int>(std::size(characters)) - 1)]),
      _purse(purse) {}

// Saves the steps from 0 up to and including TutorialEnd, so the ids in between must be
// consecutive.
void Agent::TakeFirstClub() {
    Me().ClubManager->FirstGiveClub();
    for (int step = 0; step <= static_cast<int>(TutorialId::TutorialEnd); ++step)
        TutorialManager::Instance().Save(static_cast<TutorialId>(step));
}

void Agent::AssignExperience() {
    // A character's own `learns` replaces the usual measure entirely. An ability without a row in
    // the table is worth 0.
    auto worth = [&](const auto& entry) {
        const AbilityConfig* row = FindConfig<AbilityConfigTable>(entry.first);
        return row ? (_character.learns ? _character.learns : Use)(entry.second, *row) : 0;
    };
    // Compares the abilities again before each step, since a step can change what the next one
    // costs. On a tie the first ability in the dictionary gets it.
    while (Me().CheckCanAssignExpOnce())
        Me().AssignExpOnce(std::ranges::max_element(Me().AbilityManager->AbilityDic, {}, worth)->first);
}

void Agent::AnswerEvent() {
    const UserGameEvent* event = GameEventManager::Instance().UserGameEvent.get();
    if (!event) return;
    // Recorded before an answer is sought, so an event he can't afford to answer counts too.
    _events.push_back(event->ConfigId);
    const GameEventUserChooseConfig* best = FindAnswer(event->GetChooseList(), _character.answers);
    // With nothing payable the event is dropped instead of being left open.
    if (!best) return GameEventManager::Instance().ClearUserGameEvent();
    const GameEventUserConfig* row = FindConfig<GameEventUserConfigTable>(event->ConfigId);
    _tell(fmt::format("{}: {}.", row ? row->Name() : "", best->desc()));
    GameEventManager::Instance().ChooseUserGameEvent(best->id);
}

// Health comes first because Train reads the stamina afterwards. Offers come before the request
// for money, so that a footballer who has just moved asks his new club.
void Agent::Decide() {
    RestoreHealth();
    AnswerOffers();
    LookForBetterClub();
    AskForMoney(*Me().ClubManager, _character.riseChance, _tell);
    Train();
    HireTrainers();
    SpendDiamonds();
}

// Counts free help for the achievements about rewards. In the game the buttons do this.
void Agent::RestoreHealth() {
    // Both states are read before anything is treated, so one remedy can't hide the need for the
    // other. Hurt and tired together make two rewards, and each is counted for both achievements.
    bool isHurt = Me().Model->InjuredType != InjuryType::NORMAL, isTired = Me().GetHP() < GameConst::HP_CHECK_FOR_VIDEO;
    if (isHurt) Me().Treatment(TreatmentType::CONSERVATIVE);
    if (isTired) Me().AddHPByAD();
    for (int reward = isHurt + isTired; reward > 0; --reward)
        for (int id : {AchievementId::OnAdReward10, AchievementId::OnAdReward200})
            AchievementManager::Instance().Check(id);
}

void Agent::AnswerOffers() const {
    // The qualifier reaches the free function, which the member of the same name would otherwise
    // hide.
    sim::AnswerOffers(*Me().ClubManager, LeagueManager::Instance(), _character.ambition, _character.wants, _tell);
}

// Asks for a transfer in June, once the footballer is too good for the club. One whose club no longer fits his aim asks
// in June and July, until an offer comes.
void Agent::LookForBetterClub() {
    constexpr int June = 6, July = 7;
    UserClubManager& clubs = *Me().ClubManager;
    if (!_character.asksToLeave || !clubs.Club || clubs.CheckCanJobHopping() != 0) return;
    int month = TimeStamp::GetDateTime(GameTime::NowTime).month;
    // A club he accepted earlier can fail this test later, for example once he has won its league.
    bool isDone = _character.wants && !_character.wants(*clubs.Club);
    bool asked = GameTime::NowTime - clubs.LastJobHoppingTime < 2 * GameConst::MONTH;
    // A lower grade is a better club: if grade 1 wants him and he plays for grade 3, he is too
    // good.
    bool isTooGood = ClubManager::Instance().GetClubGradeListByLevel() < clubs.Club->GetConfig()->Grade;
    // A footballer who is done with his club ignores the waiting time and may ask again each turn
    // in June and July. The others need June, no request in the last two months, and a club below
    // them.
    if (isDone ? month != June && month != July : month != June || asked || !isTooGood) return;
    _tell("Asks for a transfer.");
    // Decide has already dealt with the offers, so they are answered again here, or those raised
    // by the request would wait for the next turn.
    clubs.TriggerContractJobHopping();
    AnswerOffers();
}

// Adds training when the footballer is fresh, and stops it when he is tired.
void Agent::Train() {
    // Between the two limits a careful footballer leaves his routines as they are, which keeps him
    // from adding and removing training in turn.
    constexpr double Fresh = 90, Tired = 45;
    UserTrainManager& training = *Me().TrainManager;
    double hp = Me().Model->HP;
    const auto& routines = ConfigList<RoutineTrainConfigTable>();
    // Counts the abilities trained by a routine that this footballer really has.
    auto use = [](const RoutineTrainConfig& routine) {
        return std::ranges::count_if(routine.GetAbilitys(),
                                     [](int id) { return Me().AbilityManager->GetAbility(id) != nullptr; });
    };
    if (hp < Tired && _character.careful)
        for (const RoutineTrainConfig& routine : routines) training.DelRoutineTrainLevel(routine.id);
    // Adds at most one level a turn. With 3 training points he goes on while fewer than 3 are
    // missing from the maximum.
    if ((hp > Fresh || !_character.careful) &&
        training.RoutineTrainPoint > GameConst::ROUTINE_TRAIN_POINT_MAX - _character.trainingPoints) {
        // Levels above 5 score -1 and lose to any other routine, which spreads the training. On a
        // tie the first in the table wins.
        auto best = std::ranges::max_element(routines, {}, [&](const auto& routine) {
            return training.GetRoutineTrain(routine.id)->GetLevel() > 5 ? -1 : use(routine);
        });
        training.AddRoutineTrainLevel(best->id);
    }
    if (training.LosAngelesTrain.IsOpen()) {
        _tell("Left out again: trains at four in the morning.");
        training.DoLosAngeles4amTrain();
    }
    // Does not start a course while another one runs. At exactly 90 stamina a careful footballer
    // may start one, though he adds no routine.
    if (!_character.takesCourses || training.GetTrainingSkill() || (hp < Fresh && _character.careful)) return;
    for (const SkillTrain* skill : training.GetSortedSkills()) {
        const SkillTrainConfig* row = FindConfig<SkillTrainConfigTable>(skill->Id);
        if (skill->State != UserSkillState::UNTRAINED || !training.CheckSkillCanTrain(row)) continue;
        _tell(fmt::format("Starts a training: {}.", row->name()));
        return training.BeginSkill(skill->Id);
    }
}

// A careful footballer pays trainers from his wage, and makes his savings last until he retires. Others spend all they
// have, and only on trainers that speed up learning.
void Agent::HireTrainers() {
    if (!_character.hiresTrainers) return;
    UserTrainManager& training = *Me().TrainManager;
    // Whole weeks, rounded towards zero.
    int64_t weeksLeft = (GameConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER) - GameTime::NowTime) / GameConst::WEEK;
    double wage = static_cast<double>(Me().GetWeekSalary()), money = Me().GetMoney();
    // The ten extra weeks stop him from spending his savings at once as retirement nears. With a
    // wage of 1000, savings of 6000 and 50 weeks left, he allows 800 + 100 = 900 a week.
    double budget = _character.careful ? wage * 0.8 + money / static_cast<double>(weeksLeft + 10) : money;
    for (const PersonalTrainerConfig& trainer : ConfigList<PersonalTrainerConfigTable>()) {
        // Looked up anew for each row, so a trainer hired earlier in the loop is the one to beat.
        int present = trainer.type == PTType::SKILL ? training.SkillPT : training.PowerPT;
        const PersonalTrainerConfig* before = FindConfig<PersonalTrainerConfigTable>(present);
        // The weekly bill after the exchange: 500 in total, less 200 for the present trainer, plus
        // 350 for the new one, makes 650.
        int cost = training.GetWeekCost() - (before ? before->weekCost : 0) + trainer.weekCost;
        if (!_character.careful && trainer.type == PTType::POWER) continue;
        if ((before && trainer.ratio <= before->ratio) || cost > budget || trainer.weekCost > money) continue;
        if (training.BeginPT(trainer.id)) _tell(fmt::format("Hires {}.", trainer.name()));
    }
}

// Buys the large potion, which works for a hundred matches, or endorsements.
void Agent::SpendDiamonds() {
    if (_character.endorses) {
        // The status is set before the purchase, on each turn and whatever the purse holds.
        AdvocateLogic::Status = AdvocateStatus::CanOpen;
        if (_purse.Count() >= 100) AdvocateLogic::Cost(AdvocateType::Mid);
        return;
    }
    const ExpMedicine& potion = *IAPConst::FindMedicine(ExpMedicineType::High);
    // Waits until the last potion has worn off. The effect is handed to Buy as a callback instead
    // of being applied here directly.
    if (!Me().HasExpBuff() && _purse.Count() >= potion.cost)
        Me().Buy(potion.operatoinId, potion.cost, [&] { Me().AddExpBuff(potion); });
}

} // namespace Kickvale::sim
