/*
 * Answers what the screens ask about a coach's career, by passing each question to the coach's
 * managers and tables and turning the results into the plain values of CareerMode. The one object
 * keeps only its fixed words and screens, so each answer reflects the managers' state at the time
 * of the call. Where a screen has to follow, such as a contract or a season target, the methods
 * dispatch an event that carries its properties. Most lookups that find nothing give an empty
 * value instead of failing.
 */
#include "career/results/ScreenProperties.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/Lang.h"
#include "data/common/PlatformPorts.h"
#include "data/common/StringUtil.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/TrainConfig.h"
#include "framework/EventManager.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

// Fills TrainerLine by position, so the order here must follow its fields. Several neighbours have
// the same type, and the compiler would not notice a swap.
TrainerLine LineOf(const CoachPersonalTrainerConfig& row) {
    return {row.id, row.Type, row.Name(), row.Desc(), row.Icon, row.IconBack, row.Ratio, row.WeekCost};
}

class CoachMode : public CareerMode {
public:
    // The axes are passed as a function, not as finished names, because this runs before any table
    // is loaded. The help texts on his abilities start at id 3001, the one after firstHelp. The
    // rest list and the summary stay empty, as a coach has no such screens.
    CoachMode()
        : CareerMode(PlayModelType::Coach,
                     {ScreenIds::CoachCreateUI, ScreenIds::CoachMainUI, ScreenIds::CoachNavigationUI, ScreenIds::SaveUI,
                      LangID::ReturnToSaveUI},
                     {.noClub = LangID::FreeCoach,
                      .noRise = LangID::ErrorCoachSalaryAdjustmentClub,
                      .noMove = LangID::ErrorCoachClubNull,
                      .stamina = LangID::ThingCoachHp,
                      .noTarget = LangID::NotYet,
                      .powerTrainer = LangID::UICoachPowerTrainer,
                      .skillTrainer = LangID::UICoachTacticsTrainer,
                      .noPowerTrainer = LangID::NoCoachPowerTrainer,
                      .noSkillTrainer = LangID::NoCoachTacticsTrainer,
                      .skillIsTactics = true,
                      .atTraining = LangID::ManagerTrainingTheTeam,
                      .meeting = LangID::ManagerMakeClubTarget,
                      .speaker = "board",
                      .targetReached = "coach_target_reached",
                      .targetMissed = "coach_target_missed",
                      .restNotice = NotificationPort::Coach_Cd_Notification_Identifer,
                      .restList = {},
                      .summary = {},
                      .axes = PropertyNamesLogic::GetCoachPropertyNames,
                      .firstHelp = 3000}) {}

    std::optional<HonorText> FindHonor(int id) const override { return HonorOf(FindConfig<CoachHonorConfigTable>(id)); }

    const LeagueManagerBase& World() const override { return CoachLeagueManager::Instance(); }
    Calendar& Days() const override { return CoachTimeManager::Instance(); }
    // The battle still belongs to the manager, so the pointer is for use at once and not for
    // keeping. It is null when there is no current battle.
    BattleBase* Match() const override { return CoachUser::Instance().BattleManager->CurBattle.get(); }
    bool IsMatchOpen() const override { return CoachUser::Instance().BattleManager->IsWaiting(); }
    Inbox& Mail() const override { return *CoachUser::Instance().MessageManager; }
    FootballerText FindFootballer(int id) const override {
        return TextOf(CoachPlayerManager::Instance().GetNpcPlayer(id));
    }
    // The next login plays a match that waits for him.
    LangID Leaving() const override { return IsTeamWaiting() ? LangID::LeaveWaitingTeam : screens.leaving; }
    bool IsTeamWaiting() const override;
    std::optional<SquadCondition> ConditionOf(const IPlayer& player) const override;
    std::string WinnerOf(int id) const override;

    ClubRelation& Clubs() const override { return *CoachUser::Instance().ClubManager; }
    const ClubTargetConfig* FindTarget(int id) const override { return FindConfig<CoachClubTargetConfigTable>(id); }
    void OpenContract(const Contract& offer, std::string_view entry) const override;
    void OnSigned(int clubId) const override;
    Standing StrengthOf(const ClubBase& club) const override;
    Form GetForm() const override;

    int Position() const override { return CoachUser::Instance().CreateModel->PlayerPosition; }
    std::vector<AbilityLine> Abilities() const override;
    std::string AbilityName(int id) const override;
    int ExpBetween(int fromLevel, int toLevel) const override;
    PersonalTrainers& Trainers() const override { return *CoachUser::Instance().TrainManager; }
    std::vector<TrainerLine> TrainersOf(int type) const override;
    TrainerLine FindTrainer(int id) const override;

    std::vector<HonorGain> TakeHonours() const override { return HonoursOf(*CoachUser::Instance().HonorManager); }

    CareerEvent GetEvent() const override {
        // The template argument names the table in which the event's ConfigId is looked up.
        // Without an event the pointer is null, and EventOf gives an event without answers.
        return EventOf<CoachGameEventUserConfigTable>(CoachGameEventManager::Instance().UserGameEvent.get());
    }
    void Answer(int id) const override { CoachGameEventManager::Instance().ChooseUserGameEvent(id); }

    const SaveSlots& Slots() const override { return SaveSlots::OfCoaches(); }
    CareerEnd End() const override { return CareerEnd::OfCoach(); }
};
// Built during static initialization, in no fixed order with objects of other source files. The
// constructor should therefore take constants and function addresses, and leave singletons and
// tables to the methods.
const CoachMode mode;

// Not when he has moved to a club that does not play in this match.
bool CoachMode::IsTeamWaiting() const {
    // The order of the tests matters: a coach without a club has no id to look up, and CurBattle
    // may only be followed once a match is known to be waiting. The last test is whether his
    // present club is one of those in that match.
    const CoachClub* club = CoachUser::Instance().GetClub();
    return club && IsMatchOpen() && CoachUser::Instance().BattleManager->CurBattle->GetClub(club->Id);
}

std::optional<SquadCondition> CoachMode::ConditionOf(const IPlayer& player) const {
    // The cast is not checked at run time, so the player passed in must really be a
    // CoachNPCPlayer.
    const auto& man = static_cast<const CoachNPCPlayer&>(player); // a coach's career has no others
    // Filled by position, in the order of the fields of SquadCondition. The market deal is only
    // read for a man who is sold; for the others the time of leaving is 0.
    return SquadCondition{man.GetPositionAbilityScore(),
                          man.HP(),
                          man.YellowCard,
                          man.IsBanned(),
                          man.Status,
                          man.InjuredType != InjuryType::NORMAL,
                          man.InjuredEndTime,
                          man.IsSold() ? man.GetMarketDeal()->ExpectComeTime() : 0};
}

// In this career the award goes to a coach, so the id is looked up among coaches and not among
// footballers. An unknown id gives an empty name.
std::string CoachMode::WinnerOf(int id) const {
    const CoachBase* coach = CoachManager::Instance().GetCoach(id);
    return coach ? coach->GetName() : std::string();
}

void CoachMode::OpenContract(const Contract& offer, std::string_view entry) const {
    // The name of the entry screen is copied into a string, because the caller's text may be gone
    // by the time the contract screen goes back to it.
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachUserClubContractUI,
                           CoachUserClubContractProperties{offer, std::string(entry)});
}

// Shows what the club expects of him, in summer in the season to come.
void CoachMode::OnSigned(int clubId) const {
    // An unknown club and a club without a target end alike: no screen opens.
    const CoachClub* club = CoachClubManager::Instance().GetClub(clubId);
    const ClubTargetConfig* target = club ? World().GetComingTarget(*club) : nullptr;
    if (!target) return;
    // The wording of the target depends on where the club finished last season, so the rank goes
    // along with it.
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ClubTargetUI,
                           ClubTargetProperties{target->id, target->GetTargetContent(club->LastSeasonRank)});
}

Standing CoachMode::StrengthOf(const ClubBase& club) const {
    // The caller's club may be of any kind, but the strength is known only to the CoachClub with
    // the same id. If there is none, the standing stays 0 of 0, which means that nothing was
    // compared.
    const CoachClub* one = CoachClubManager::Instance().GetClub(club.Id);
    if (!one) return {};
    // Starts at first place and moves down by one for each stronger club.
    Standing standing{.place = 1};
    const int league = World().GetComingLeague(club);
    // The id is negated so that the lower one ranks higher. With strengths 80, 70 (id 4) and 70
    // (id 9), the club with id 9 finds two ahead of it and is third of three.
    auto weight = [](const CoachClub& side) { return std::pair(side.GetStrength(), -side.Id); }; // the id decides ties
    for (const CoachClub* other : CoachClubManager::Instance().GetClubs()) {
        // Clubs are compared by the league in which they will play next, so after promotion or
        // relegation a club is measured against its new rivals.
        if (World().GetComingLeague(*other) != league) continue;
        ++standing.of;
        // A true comparison adds 1. The club also meets itself in this loop: it counts towards the
        // total, but is not stronger than itself and so does not lower its own place.
        standing.place += weight(*other) > weight(*one);
    }
    return standing;
}

// By the wins of his last five matches.
Form CoachMode::GetForm() const {
    int wins = CoachUser::Instance().ClubManager->ApplySalaryAdjustmentPerformance();
    // All five have to be won for Excellent and exactly four for Good; three or fewer are Common.
    return wins >= 5 ? Form::Excellent : wins == 4 ? Form::Good : Form::Common;
}

std::vector<AbilityLine> CoachMode::Abilities() const {
    std::vector<AbilityLine> lines;
    // Lists every ability in the dictionary, in the order in which the dictionary yields them.
    for (const auto& [id, ability] : CoachUser::Instance().AbilityManager->AbilityDic)
        lines.push_back({id, ability.GetName(), ability.Level, ability.Cur, ability.GetUpExp()});
    return lines;
}

std::string CoachMode::AbilityName(int id) const { return PropertyNamesLogic::GetCoachAbilityName(id); }

// Each row holds what its level costs to complete, so the starting level counts and the target
// does not: from 3 to 5 adds the rows 3 and 4. Equal or reversed levels give 0. The footballer's
// table holds running totals instead and is read differently.
int CoachMode::ExpBetween(int fromLevel, int toLevel) const {
    int sum = 0;
    for (const CoachAbilityLevelConfig& row : ConfigList<CoachAbilityLevelConfigTable>())
        if (row.id >= fromLevel && row.id < toLevel) sum += row.UpExp;
    return sum;
}

std::vector<TrainerLine> CoachMode::TrainersOf(int type) const {
    std::vector<TrainerLine> lines;
    // The list stays empty when the table is not there.
    if (const auto* table = ConfigManger::Instance().GetTable<CoachPersonalTrainerConfigTable>())
        for (const auto* row : table->GetTrainerListByType(type)) lines.push_back(LineOf(*row));
    return lines;
}

TrainerLine CoachMode::FindTrainer(int id) const {
    // An unknown id gives a default TrainerLine, whose id of 0 tells the caller that there is no
    // such trainer.
    const auto* row = FindConfig<CoachPersonalTrainerConfigTable>(id);
    return row ? LineOf(*row) : TrainerLine();
}

} // namespace

} // namespace Kickvale
