#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/BattleMiniData.h"
#include "engine/core/Number.h"
#include "framework/EventManager.h"

#include <algorithm>
#include <ranges>

// Offers to the coach, and talks with his squad.
namespace Kickvale {

using Tavo::EventManager;

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

int CoachUserClubManager::GetClubGradeByLevel() const {
    int level = Me().AbilityManager->GetTotalAbilityLevel();
    for (const CoachMatchClubGradeConfig& row : ConfigList<CoachMatchClubGradeConfigTable>())
        if (row.MinLevel <= level && level <= row.MaxLevel) return row.Grade;
    return 0;
}

// A coach without a club gets more offers from his own country, a coach with a club more from his league.
int CoachUserClubManager::TriggerContract(int type, int grade, int count) {
    std::vector<CoachClub*> clubs =
        CoachClubManager::Instance().GetPlayerContractClubList(GetClubId(), grade, BlackClubDic);
    LeaveOutSmaller(clubs, type, count);
    constexpr int Usual = 100, Keen = 200, Patriotic = 300;
    int leagueId = GetClub() ? GetClub()->LeagueId : 0;
    XShakeBucket<CoachClub*> interested;
    for (CoachClub* club : clubs) {
        if (HasOfferOf(club->Id)) continue;
        bool isNear =
            type == ContractType::IN_FREE ? club->Country() == Me().CreateModel->Country : club->LeagueId == leagueId;
        interested.AddItem(!isNear ? Usual : type == ContractType::IN_FREE ? Patriotic : Keen, club);
    }
    std::vector<CoachClub*> drawn = interested.GetN(count);
    for (const CoachClub* club : drawn) MakeClubContract(type, *club);
    return static_cast<int>(drawn.size());
}

void CoachUserClubManager::TriggerContractForNew() {
    constexpr int Smallest = 5, Offers = 3;
    if (GetClub()) return;
    TriggerContract(ContractType::IN_FREE, Smallest, Offers);
    SaveData();
}

// The chance depends on the targets that the coach has met, and on how often he was dismissed.
int CoachUserClubManager::TriggerContractInFree(int type) {
    int chance = 100 + 10 * (TargetAchieveTimes - TargetNotAchieveTimes) - 20 * FireTimes;
    if (!XShake::PercentageResult(chance)) return 0;
    return TriggerContract(type, GetClubGradeByLevel(), XShake::GetPointBetween(1, 2));
}

void CoachUserClubManager::TriggerContractWeek() {
    if (GetClub() || IsCareerOver()) return;
    ContinueLostJob = TriggerContractInFree(ContractType::IN_FREE) > 0 ? 0 : ContinueLostJob + 1;
    if (HasLostJob()) CoachBattleResultUIManager::Instance().AddLostJob();
}

// Five wins in a row can bring an offer.
void CoachUserClubManager::TriggerContractPoaching() {
    constexpr int Matches = 5;
    double score = GetClub() ? Me().BattleManager->GetContinueWinBattleScore(GetClubId(), Matches) : 0;
    if (score > 0 && XShake::PercentageResult(engine::ToInt((score - 20) / 30 * 100)))
        TriggerContract(ContractType::POACHING, GetClubGradeByLevel(), 1);
}

void CoachUserClubManager::TriggerContractJobHopping() {
    if (CheckCanJobHopping() != 0) return;
    TriggerContractInFree(ContractType::JOB_HOPPING);
    DelGoodFeeling(GoodFeelingConst::JOB_HOPPING);
    LastJobHoppingTime = GameTime::NowTime;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
    SaveData();
}

// No talk while unrest in the dressing room waits for the coach.
void CoachUserClubManager::TriggerCollectiveTalk(const CoachBattleClub& userClub) {
    using Riot = CoachUserBattleManager::RiotState;
    if (Me().BattleManager->GetLockerRoomRiotState() == Riot::REPORTED) return;
    if (userClub.ResultType == BattleResultType::WIN || !userClub.HavePlayedBadly()) return;
    _collectiveTalkState = CollectiveTalkState::CREATE;
    _user.AddMessage(CollectiveTalkMessage(userClub.ResultType));
}

void CoachUserClubManager::SetCollectiveTalk(int state, int64_t buffEndTime) {
    _collectiveTalkState = state;
    _collectiveTalkBuffEndTime = buffEndTime;
    SaveData();
    EventManager::Dispatch(EventConfig::RefreshMessage);
}

void CoachUserClubManager::DoCollectiveTalk() {
    _user.AddMessage(CollectiveTalkResultMessage());
    SetCollectiveTalk(CollectiveTalkState::DONE, GameTime::NowTime + GameConst::WEEK);
}

void CoachUserClubManager::CancelCollectiveTalk() { SetCollectiveTalk(CollectiveTalkState::NOT_CARE, 0); }

void CoachUserClubManager::IgnoreOpenTalks() {
    CoachUserBattleManager& matches = *Me().BattleManager;
    if (_collectiveTalkState == CollectiveTalkState::CREATE) CancelCollectiveTalk();
    if (matches.GetLockerRoomRiotState() == CoachUserBattleManager::RiotState::REPORTED) matches.CancelLockerRoomRiot();
}

bool CoachUserClubManager::CollectiveTalkBuff() const {
    return _collectiveTalkBuffEndTime != 0 && GameTime::NowTime <= _collectiveTalkBuffEndTime;
}

} // namespace Kickvale
