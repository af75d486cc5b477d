#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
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
#include "engine/core/Number.h"
#include "framework/EventManager.h"

// Who wants him, and what his men want of him.
namespace Kickvale {

using Tavo::EventManager;

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

// --- Offers ----------------------------------------------------------------------------------------------------

int CoachUserClubManager::GetClubGradeByLevel() const {
    int level = Me().AbilityManager->GetTotalAbilityLevel();
    for (const CoachMatchClubGradeConfig& row : ConfigList<CoachMatchClubGradeConfigTable>())
        if (row.MinLevel <= level && level <= row.MaxLevel) return row.Grade;
    return 0;
}

// Clubs at home are keen on a free coach, clubs of his league on one who has a job.
int CoachUserClubManager::TriggerContract(int type, int grade, int count, int leagueLevel) {
    constexpr int Usual = 100, Keen = 200, Patriotic = 300;
    int leagueId = GetClub() ? GetClub()->LeagueId : 0;
    XShakeBucket<CoachClub*> interested;
    for (CoachClub* club : CoachClubManager::Instance().GetPlayerContractClubList(GetClubId(), grade, BlackClubDic)) {
        const LeagueConfig* league = FindConfig<LeagueConfigTable>(club->LeagueId);
        if (HasOfferOf(club->Id) || (leagueLevel != 0 && league && league->Level != leagueLevel)) continue;
        bool isNear =
            type == ContractType::IN_FREE ? club->Country() == Me().CreateModel->Country : club->LeagueId == leagueId;
        interested.AddItem(!isNear ? Usual : type == ContractType::IN_FREE ? Patriotic : Keen, club);
    }
    std::vector<CoachClub*> clubs = interested.GetN(count);
    for (const CoachClub* club : clubs) MakeClubContract(type, *club);
    return static_cast<int>(clubs.size());
}

// Small clubs of the higher divisions lose most of their matches: nobody should begin there.
void CoachUserClubManager::TriggerContractForNew() {
    constexpr int Smallest = 5, Offers = 3, LowestDivision = 3;
    if (GetClub()) return;
    TriggerContract(ContractType::IN_FREE, Smallest, Offers, LowestDivision);
    SaveData();
}

// His name depends on his targets, and on how often he had to go.
int CoachUserClubManager::TriggerContractInFree(int type) {
    int chance = 100 + 10 * (TargetAchieveTimes - TargetNotAchieveTimes) - 20 * FireTimes;
    if (!XShake::PercentageResult(chance)) return 0;
    return TriggerContract(type, GetClubGradeByLevel(), XShake::GetPointBetween(1, 2));
}

void CoachUserClubManager::TriggerContractWeek() {
    if (GetClub()) return;
    ContinueLostJob = TriggerContractInFree(ContractType::IN_FREE) > 0 ? 0 : ContinueLostJob + 1;
    if (ContinueLostJob >= CoachConst::LOST_JOB_MAX) CoachBattleResultUIManager::Instance().AddLostJob();
}

// Five wins in a row are noticed.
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

// --- Talks with the squad --------------------------------------------------------------------------------------

// Who is already busy with a riot has nothing to talk about.
void CoachUserClubManager::TriggerCollectiveTalk(const CoachBattleClub& userClub) {
    constexpr double Poor = 6;
    using Riot = CoachUserBattleManager::RiotState;
    if (Me().BattleManager->GetLockerRoomRiotState() == Riot::REPORTED) return;
    if (userClub.ResultType == BattleResultType::WIN || userClub.GetPlayingPlayerAveScore() >= Poor) return;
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

bool CoachUserClubManager::CollectiveTalkBuff() const {
    return _collectiveTalkBuffEndTime != 0 && GameTime::NowTime <= _collectiveTalkBuffEndTime;
}

} // namespace Kickvale
