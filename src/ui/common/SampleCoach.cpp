#include "career/inbox/InboxMessages.h"
#include "career/person/InheritLogic.h"
#include "career/tutorial/TutorialManager.h"
#include "coach/CoachSession.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "engine/Frame.h"
#include "ui/common/SampleLife.h"

namespace Kickvale {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

// Sets the line-up, with a tactic that has a name.
void SetSide(const CoachClub::Slots& men) {
    constexpr int Tactic = 3;
    const CoachClub& club = *Me().GetClub();
    Me().BattleManager->SetCurBattleFormation(club.Id, club.GetLastBattleFormation(), Tactic, men);
}

// The best eleven, without tired men if the others fill all places.
CoachClub::Slots ChooseEleven(const CoachClub& club) {
    int formation = club.GetLastBattleFormation();
    std::vector<CoachNPCPlayer*> fresh;
    std::ranges::copy_if(club.CoachNpcPlayers, std::back_inserter(fresh),
                         [](const CoachNPCPlayer* man) { return man->HP() > PlayerHPStatus::TIRED; });
    CoachClub::Slots men = CoachClub::GetFormationById(formation, fresh);
    bool isFull = std::ranges::none_of(men, [](const auto& slot) { return slot.second == 0; });
    return isFull ? men : club.GetFormationById(formation);
}

// Plays the coach's match: the same eleven start, and play to the end.
void PlayMatch() {
    const CoachClub& club = *Me().GetClub();
    SetSide(ChooseEleven(club));
    Me().BattleManager->StartCurBattleFirstHalf();
    SetSide(club.GetLastFormationPlayers());
    Me().BattleManager->StartCurBattleSecondHalf();
}

void Turn() {
    constexpr double UntilResults = 0.5;
    SampleLife::PrepareForTurn(Me());
    CoachTimeManager::Instance().Next();
    engine::StepUntil([] { return !CoachTimeManager::Instance().IsRunning(); });
    if (Me().BattleManager->IsWaiting()) {
        PlayMatch();
        engine::Step(UntilResults);
    }
    CoachBattleResultUIManager::Instance().Clear(); // no queue: its screens are shown one by one
    CoachGameEventManager::Instance().ClearUserGameEvent();
}

// Signs the contract with the highest pay, if possible in his country.
void SignAnywhere() {
    std::tuple<bool, int, int> best; // in his country, pay, id of the offer
    for (const auto& [id, offer] : Me().ClubManager->ContractDic) {
        const CoachClub* club = CoachClubManager::Instance().GetClub(offer.ClubId);
        if (club && offer.State == ContractState::INIT)
            best = std::max(best, {club->Country() == Me().CreateModel->Country, offer.Salary, offer.Id});
    }
    if (int id = std::get<2>(best)) Me().ClubManager->AgreeContract(id);
}

// Plays until this round of this season, then on until the coach has won and has a match within a week. He may lose his
// club on the way, and signs for another one.
void PlayUntil(int season, int round) {
    auto isThere = [=] { return SampleLife::HasReached(Me().ClubManager->GetLeague(), season, round); };
    auto hasWon = [&matches = *Me().BattleManager] {
        return matches.CurBattle && matches.GetLastBattle()->ResultType == BattleResultType::WIN;
    };
    while (!isThere() || !hasWon() || !CoachTimeManager::Instance().GetUserNextBattleInfo()) {
        if (!Me().GetClub()) SignAnywhere();
        Turn();
    }
}

void FillHonours() {
    CoachUserStatisticsManager& statistics = *Me().StatisticsManager;
    for (int title = 0; title < 2; ++title) statistics.AddChampion(Me().GetClub()->LeagueId);
    statistics.Count(&CoachUserStatisticsSaveData::MonthMvp);
}

// Adds one message of each kind that needs an answer, between others.
void FillInbox() {
    Me().AddMessage(CoachBattlePlayerInjuredMessage(Me().GetName(), Me().GetClub()->CoachNpcPlayers.front()->Name(),
                                                    GameTime::NowTime + 5 * GameConst::WEEK));
    Me().BattleManager->TriggerLockerRoomRiot();
    CoachUserClubManager& clubs = *Me().ClubManager;
    for (int request = 0; request < 12 && clubs.ContractDic.size() < 3; ++request) {
        clubs.LastJobHoppingTime = 0; // lets him ask again at once
        clubs.TriggerContractJobHopping();
    }
    clubs.AddGoodFeeling(60);
    Me().DelHP(Me().GetHP() - 80);
    Me().AddMessage(MedicineMessage(3));
}

void Begin(int country) {
    NewCoach coach{.name = "Hal Lindqvist", .icon = "103", .position = PositionId::MC, .country = country};
    coach.money = 50'000;
    coach.abilityData = InheritLogic::NewCoachAbility();
    coach.formationData = InheritLogic::NewCoachFormation();
    CoachSession::Instance().Regist(coach);
}

void Play() {
    for (TutorialId step : {TutorialId::CoachStart, TutorialId::BattleEnd}) TutorialManager::Instance().Save(step);
    Me().ClubManager->Offers.TriggerContractForNew();
    PlayUntil(2, 19);
    FillHonours();
    for (int trainer : {1, 4}) Me().TrainManager->BeginPT(trainer);
    FillInbox();
}

} // namespace

const SampleLife SampleLife::coach{PlayModelType::Coach, CoachConst::FIRST_DAY_TICK, Begin, Play,
                                   [] { CoachSession::Instance().Logout(); }};

} // namespace Kickvale
