#include "career/inbox/InboxMessages.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/leagues/League.h"
#include "engine/Frame.h"
#include "player/CareerSession.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"
#include "ui/common/SampleLife.h"

namespace Kickvale {

namespace {

User& Me() { return User::Instance(); }

void Turn() {
    SampleLife::PrepareForTurn(Me());
    TimeManager::Instance().Next();
    engine::StepUntil([] { return !TimeManager::Instance().IsRunning(); });
    BattleResultUIManager::Instance().Clear(); // no queue: its screens are shown one by one
    GameEventManager::Instance().ClearUserGameEvent();
}

// Plays until this round of this season, then on until the footballer has a match.
void PlayUntil(int season, int round) {
    auto isThere = [=] { return SampleLife::HasReached(Me().ClubManager->GetLeague(), season, round); };
    while (!isThere() || !Me().BattleManager->CurBattle) Turn();
}

void FillHonours() {
    int honours = 0;
    for (const HonorConfig& honour : Me().HonorManager->GetAllHonor())
        if (honours++ % 3 == 0) Me().HonorManager->DevAddHonor(honour);
}

// Adds one message of each kind that needs an answer, between others.
void FillInbox() {
    Me().AddMessage(TreatmentMessage(TreatmentType::CONSERVATIVE, GameConst::WEEK));
    Me().AddMessage(MedicineMessage(3));
    Me().Model->SetHurt();
    Me().AddMessage(InjuredMessage("Harbour Rovers"));
    Me().TrainManager->LosAngelesTrain.CancelTrain(); // makes room for a new offer
    Me().TrainManager->TriggerLosAngeles4am();
    UserClubManager& clubs = *Me().ClubManager;
    for (int request = 0; request < 4 && clubs.ContractDic.size() < 3; ++request) {
        clubs.LastJobHoppingTime = 0; // lets him ask again at once
        clubs.TriggerContractJobHopping();
    }
    clubs.AddGoodFeeling(60);
    Me().DelHP(Me().GetHP() - 20);
    Me().AddMessage(HpNotEnoughMessage());
}

void Begin(int country) { CareerSession::Instance().Regist("Sam Calloway", "3", PositionId::FW, country); }

void Play() {
    Me().ClubManager->FirstGiveClub();
    for (int step = 0; step <= static_cast<int>(TutorialId::TutorialEnd); ++step)
        TutorialManager::Instance().Save(static_cast<TutorialId>(step));
    PlayUntil(2, 19);
    FillHonours();
    FillInbox();
}

} // namespace

const SampleLife SampleLife::footballer{PlayModelType::Player, GameConst::FIRST_DAY_TICK, Begin, Play,
                                        [] { CareerSession::Instance().Logout(); }};

} // namespace Kickvale
