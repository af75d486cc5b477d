/*
 * Answers what the screens ask about a footballer's career, by passing each question to his
 * managers and tables and returning the plain values of CareerMode. The object keeps only fixed
 * words and screens; the state stays with the managers. It also leads a retired footballer into
 * the other career: ComeBackAsCoach makes sure of a free slot, then starts a routine that logs
 * out, switches the type of play and opens the screen for a new coach.
 */
#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "coach/results/CoachScreenProperties.h"
#include "competitions/LeagueManager.h"
#include "competitions/NpcPlayerManager.h"
#include "data/common/PlatformPorts.h"
#include "data/common/PlayModel.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/TrainConfig.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "shell/GameManager.h"
#include "ui/modes/CareerMode.h"
#include "world/CareerPort.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

// The counterpart of the coach's LineOf for a row whose fields are spelled differently. The values
// go in by position, so their order must match TrainerLine.
TrainerLine LineOf(const PersonalTrainerConfig& row) {
    return {row.id, row.type, row.name(), row.desc(), row.icon, row.iconBack, row.ratio, row.weekCost};
}

// No screen owns this routine, because the logout closes them. The coach gets the footballer's name, face and country.
engine::Routine<> BeginAsCoach(int footballer) {
    // The logout has to finish first, or it would also close the screen opened below. The
    // footballer's id is a parameter by value, so the routine still has it afterwards.
    co_await GameManager::Instance().Logout();
    // Set before the screen opens, which would otherwise show the names of a footballer's
    // abilities.
    PlayModel::Type = PlayModelType::Coach; // his abilities have other names
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachCreateUI, CoachCreateProperties{footballer});
}

class FootballerMode : public CareerMode {
public:
    // The speaker is left out, so the club's coach tells the target, and so is skillIsTactics, so
    // the skill trainer improves experience. As with the coach, the axes are a function because no
    // table is loaded yet at this point. The help texts on his abilities start at id 2001.
    FootballerMode()
        : CareerMode(PlayModelType::Player,
                     {ScreenIds::CreateUI, ScreenIds::MainUI, ScreenIds::NavigationUI, ScreenIds::SaveUI,
                      LangID::ReturnToSaveUI},
                     {.noClub = LangID::UIFreeClubPlayer,
                      .noRise = LangID::ErrorSalaryAdjustmentClub,
                      .noMove = LangID::ErrorClubNull,
                      .stamina = LangID::ThingHP,
                      .noTarget = LangID::None,
                      .powerTrainer = LangID::UIPowerTrainer,
                      .skillTrainer = LangID::UISkillTrainer,
                      .noPowerTrainer = LangID::NoPowerTrainer,
                      .noSkillTrainer = LangID::NoSkillTrainer,
                      .atTraining = LangID::CoachTrainingTheTeam,
                      .meeting = LangID::CoachMakeClubTarget,
                      .targetReached = "target_reached",
                      .targetMissed = "target_missed",
                      .restNotice = NotificationPort::Player_Cd_Notification_Identifer,
                      .restList = ScreenIds::SeasonCdListUI,
                      .summary = ScreenIds::PersonalSummaryUI,
                      .axes = PropertyNamesLogic::GetPlayerPropertyNames,
                      .firstHelp = 2000}) {}

    std::optional<HonorText> FindHonor(int id) const override { return HonorOf(FindConfig<HonorConfigTable>(id)); }

    const LeagueManagerBase& World() const override { return LeagueManager::Instance(); }
    Calendar& Days() const override { return TimeManager::Instance(); }
    // Lends the manager's battle, which is null when there is none. IsMatchOpen is not overridden,
    // so for a footballer no match ever counts as left open.
    BattleBase* Match() const override { return User::Instance().BattleManager->CurBattle.get(); }
    Inbox& Mail() const override { return *User::Instance().MessageManager; }
    FootballerText FindFootballer(int id) const override {
        return TextOf(NpcPlayerManager::Instance().GetNpcPlayer(id));
    }
    // A footballer coaches nobody, so there is no condition to show for any player.
    std::optional<SquadCondition> ConditionOf(const IPlayer&) const override { return std::nullopt; }
    // Here the award goes to a footballer, so the usual lookup serves. An unknown id gives an
    // empty name.
    std::string WinnerOf(int id) const override { return FindFootballer(id).name; }

    ClubRelation& Clubs() const override { return *User::Instance().ClubManager; }
    const ClubTargetConfig* FindTarget(int id) const override { return FindConfig<ClubTargetConfigTable>(id); }
    void OpenContract(const Contract& offer, std::string_view entry) const override;
    void OnSigned(int clubId) const override;
    Form GetForm() const override;

    int Position() const override { return User::Instance().Model->Position; }
    std::vector<AbilityLine> Abilities() const override;
    std::string AbilityName(int id) const override;
    int ExpBetween(int fromLevel, int toLevel) const override;
    PersonalTrainers& Trainers() const override { return *User::Instance().TrainManager; }
    std::vector<TrainerLine> TrainersOf(int type) const override;
    TrainerLine FindTrainer(int id) const override;

    std::vector<HonorGain> TakeHonours() const override { return HonoursOf(*User::Instance().HonorManager); }

    CareerEvent GetEvent() const override {
        // Differs from the coach's version only in the manager and the table. A null event is
        // handled by EventOf, which returns one without answers.
        return EventOf<GameEventUserConfigTable>(GameEventManager::Instance().UserGameEvent.get());
    }
    void Answer(int id) const override { GameEventManager::Instance().ChooseUserGameEvent(id); }

    const SaveSlots& Slots() const override { return SaveSlots::OfFootballers(); }
    CareerEnd End() const override { return CareerEnd::OfFootballer(); }
    void ComeBackAsCoach() const override;
};
// Created before main starts, so its constructor must not reach for singletons or tables that are
// set up later.
const FootballerMode mode;

void FootballerMode::OpenContract(const Contract& offer, std::string_view entry) const {
    // The entry is copied into a string, as the view may not outlive this call while the contract
    // screen still needs the name.
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserClubContractUI,
                           UserClubContractProperties{offer, std::string(entry)});
}

void FootballerMode::ComeBackAsCoach() const {
    // Without a free slot nothing starts, and he stays in his career. The record id is read here,
    // before the routine begins its logout, because it names the footballer whose data the new
    // coach takes over.
    if (SaveSlots::OfCoaches().EnsureFreeSlot()) engine::Start(BeginAsCoach(RecordManager::Instance().RecordId));
}

// The guide explains the club, once.
void FootballerMode::OnSigned(int) const {
    // The club's id is not needed, since the lesson is the same for each club. Unlike a coach, he
    // is not shown the season target at this point.
    if (TutorialManager::Instance().IsTutored(TutorialId::ClubEnter)) return;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI, TutorialProperties{TutorialId::ClubEnter});
}

// By his ratings.
Form FootballerMode::GetForm() const {
    // A decimal rating, where the coach's method of the same name gives a number of wins, so the
    // limits differ. From 9 on the form is Excellent; 8.1 is Good, but exactly 8 is still Common.
    double rating = User::Instance().ClubManager->ApplySalaryAdjustmentPerformance();
    return rating >= 9 ? Form::Excellent : rating > 8 ? Form::Good : Form::Common;
}

// In the order in which his position lists them.
std::vector<AbilityLine> FootballerMode::Abilities() const {
    std::vector<AbilityLine> lines;
    // An unknown position has no list of abilities, so the result is empty.
    const auto* position = FindConfig<PositionConfigTable>(Position());
    if (!position) return lines;
    // Abilities that the position lists but he does not have are skipped, so there can be fewer
    // lines than ids.
    for (int id : position->GetInitAbilitys())
        if (const UserAbility* ability = User::Instance().AbilityManager->GetAbility(id))
            lines.push_back({id, ability->GetName(), ability->Level(), ability->CurExp(), ability->GetUpExp()});
    return lines;
}

// Reads the table and not his own abilities, so it also names one that he does not have. An
// unknown id gives an empty text.
std::string FootballerMode::AbilityName(int id) const {
    const auto* ability = FindConfig<AbilityConfigTable>(id);
    return ability ? ability->name() : std::string();
}

int FootballerMode::ExpBetween(int fromLevel, int toLevel) const {
    // The rows hold running totals, so one subtraction is enough: with totals of 300 at level 3
    // and 700 at level 5, the way from 3 to 5 takes 400. Both rows must exist, or the result is 0;
    // a toLevel below fromLevel gives a negative number if the totals rise with the level.
    const auto *from = FindConfig<AbilityLevelConfigTable>(fromLevel),
               *to = FindConfig<AbilityLevelConfigTable>(toLevel);
    return from && to ? to->totalExp - from->totalExp : 0;
}

std::vector<TrainerLine> FootballerMode::TrainersOf(int type) const {
    std::vector<TrainerLine> lines;
    // A missing table gives an empty list, just as a type without trainers does.
    if (const auto* table = ConfigManger::Instance().GetTable<PersonalTrainerConfigTable>())
        for (const auto* row : table->GetTrainerListByType(type)) lines.push_back(LineOf(*row));
    return lines;
}

TrainerLine FootballerMode::FindTrainer(int id) const {
    // When no row has this id, the default line with an id of 0 says so, and callers should test
    // that before they use the rest.
    const auto* row = FindConfig<PersonalTrainerConfigTable>(id);
    return row ? LineOf(*row) : TrainerLine();
}

} // namespace

} // namespace Kickvale
