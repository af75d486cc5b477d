/*
 * Moves the coach from club to club, carries him through turns, weeks and matches, and works out
 * his salary rises. The present club is not stored here: GetClub asks CoachUser each time, and
 * null means that he has none. GiveClub leaves the old club before it joins the new one. The
 * calendar methods let the club, Board, Offers and Talk act on the shared state and then save it.
 * Save and LoadData use one list of fields, so that both directions agree.
 */
#include "coach/club/CoachUserClubManager.h"

#include "career/achievements/AchievementManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/market/MarketManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Number.h"
#include "framework/CopyRecord.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using engine::ToInt;

namespace {

constexpr int LastMatches = 5; // matches that count for a rise

CoachUser& Me() { return CoachUser::Instance(); }
const CoachUserBattleManager& Matches() { return *Me().BattleManager; }

} // namespace

CoachClub* CoachUserClubManager::GetClub() const { return Me().GetClub(); }

League* CoachUserClubManager::GetLeague() const {
    return GetClub() ? CoachLeagueManager::Instance().GetDomesticLeague(GetClub()->LeagueId) : nullptr;
}

int64_t CoachUserClubManager::GetClubAsset() const { return GetClub() ? GetClub()->GetAsset() : 0; }

bool CoachUserClubManager::GiveClub(int clubId) {
    // The club that he already leads counts as success and resets nothing. An unknown one fails
    // before the old club is left.
    if (GetClubId() == clubId) return true;
    CoachClub* club = CoachClubManager::Instance().GetClub(clubId);
    if (!club) return false;
    // Read before LeaveClub, while the old club can still be asked; 0 stands for no club.
    int lastGrade = GetClub() ? GetClub()->GetConfig()->Grade : 0;
    if (GetClub()) LeaveClub();
    club->JudgedTargetId = 0; // his predecessor's
    club->UserCoachAdd(Me());
    NowClubTime = 0;
    CurClubStartTime = GameTime::NowTime;
    Me().BattleManager->BeginRuns();
    bool isOtherGrade = lastGrade != 0 && lastGrade != club->GetConfig()->Grade;
    // A move from grade 3 to grade 2 adds one. A move within a grade, or from no club at all,
    // starts again at 0.
    ClubChangeCount = isOtherGrade ? ClubChangeCount + 1 : 0;
    AchievementManager& achievements = AchievementManager::Instance();
    if (isOtherGrade) achievements.Check(AchievementId::CoachClubChangeInSameLevel);
    achievements.Check(AchievementId::CoachClubPlayersBeyond80);
    achievements.Check(AchievementId::CoachClubPlayersBeyond90);
    return true;
}

bool CoachUserClubManager::IsOnBadTerms() const { return GetClub() && ClubGoodFeeling <= CoachBoard::LittleTrust; }

// The next club begins without a missed target.
void CoachUserClubManager::LeaveClub() {
    if (!GetClub()) return;
    // Must come before CoachLeave, because both the terms and the id are those of the club he is
    // leaving.
    if (IsOnBadTerms()) Board.AddToBlack(GetClubId());
    GetClub()->CoachLeave();
    IgnoreOpenTalks();
    LastSeasonTargetAchieve = true;
    CurClubTargetAchieveTimes = 0;
    ContinueLostJob = 0;
}

bool CoachUserClubManager::HasLostJob() const { return !GetClub() && ContinueLostJob >= CoachConst::LOST_JOB_MAX; }

void CoachUserClubManager::OnTimeChange(int days) {
    if (GetClub()) GetClub()->OnTimeChange(days);
    // A renewal can be offered before the contract's end is checked, and the board decides last.
    // The coach may have no club afterwards, so it is asked for again below.
    TriggerRenewalContract();
    CheckClubContractEndTime();
    Board.TriggerFire();
    SaveData();
    if (!GetClub()) return;
    // Whole days only: two and a half days after his arrival this is 2.
    NowClubTime = static_cast<int>((GameTime::NowTime - CurClubStartTime) / GameConst::DAY);
    AchievementManager::Instance().Check(AchievementId::CoachClubYear);
}

void CoachUserClubManager::OnWeekChange() {
    constexpr int TalkHelps = 50; // percent
    if (GetClub()) GetClub()->OnWeekChange(Talk.CollectiveTalkBuff() ? TalkHelps : 0);
    CheckContractWeek();
    Offers.TriggerContractWeek();
    SaveData();
}

void CoachUserClubManager::BattleEnd(CoachBattle& battle) {
    const CoachBattleClub* own = battle.GetUserClub();
    if (!own) return;
    // A draw changes the good feeling in neither direction.
    if (own->ResultType == BattleResultType::WIN) AddGoodFeeling(GoodFeelingConst::COACH_BATTLE_WIN);
    if (own->ResultType == BattleResultType::LOSE) DelGoodFeeling(GoodFeelingConst::COACH_BATTEL_LOSE);
    Offers.TriggerContractPoaching();
    Talk.TriggerCollectiveTalk(*own);
    SaveData();
}

void CoachUserClubManager::IgnoreOpenTalks() {
    using Riot = CoachUserBattleManager::RiotState;
    // Only a talk still waiting for an answer is cancelled. One that was held is DONE and keeps
    // its week of help, which CancelCollectiveTalk would wipe out.
    if (Talk.State == CollectiveTalkState::CREATE) Talk.CancelCollectiveTalk();
    if (Matches().GetLockerRoomRiotState() == Riot::REPORTED) Me().BattleManager->CancelLockerRoomRiot();
}

void CoachUserClubManager::TriggerContractJobHopping() {
    if (CheckCanJobHopping() != 0) return;
    Offers.TriggerContractInFree(ContractType::JOB_HOPPING);
    // The number of offers is not looked at, so the good feeling is spent even when no club
    // answers.
    DelGoodFeeling(GoodFeelingConst::JOB_HOPPING);
    LastJobHoppingTime = GameTime::NowTime;
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
    SaveData();
}

void CoachUserClubManager::AgreeContract(int cid) {
    if (!SignContract(cid)) return;
    // Done here and not only in LeaveClub, because a renewal keeps the club but starts a new count
    // of targets.
    CurClubTargetAchieveTimes = 0;
    JoinTime = GameTime::NowTime;
    SaveData();
    MarketManager::Instance().SaveData(); // the offers of both clubs have changed
    RecordManager::Instance().SaveOnTimeChange();
}

bool CoachUserClubManager::CheckClubWillRenewal() const {
    constexpr int Targets = 2, Newest = 20, Half = 10;
    // Two targets met are enough by themselves. Otherwise he needs 11 wins in the last 20 matches
    // here; 10 are too few.
    return CurClubTargetAchieveTimes >= Targets || Matches().GetInClubWinCount(GetClubId(), Newest) > Half;
}

bool CoachUserClubManager::CheckCanSalaryAdjustment() const {
    constexpr int FewestWins = 3;
    // The checks stop at the first that fails, so the coach gets one reason. The club is checked
    // before its league is used.
    if (!_user.CheckNotRetired()) return false;
    if (Me().GetSalary() >= CoachConst::MAX_SALARY) return Refuse(LangID::ErrorCoachSalaryMax);
    if (!CheckNotAskedLately()) return false;
    if (!GetClub()) return Refuse(LangID::ErrorSalaryAdjustmentClub);
    return CheckSeasonIsOnItsWay(GetLeague(), "-40001", "-40002") &&
           (ApplySalaryAdjustmentPerformance() >= FewestWins || Refuse(LangID::ErrorSalaryAdjustmentScore));
}

int CoachUserClubManager::ApplySalaryAdjustmentPerformance() const {
    return Matches().GetInClubWinCount(GetClubId(), LastMatches);
}

int CoachUserClubManager::ApplySalaryAdjustmentSuccessPercentage() const {
    // Multiplied before the division, which would otherwise cut four wins of five to 0 instead of
    // 80 percent. After a rise this year there is no chance.
    return HadRiseThisYear() ? 0 : ApplySalaryAdjustmentPerformance() * 100 / LastMatches;
}

int CoachUserClubManager::GetApplySalaryAdjustmentSalary() const {
    if (!GetClub()) return 0;
    // Five wins of five earn the larger rise: a salary of 1000 becomes 1200, with fewer wins 1100,
    // and never more than MAX_SALARY.
    double ratio = ApplySalaryAdjustmentPerformance() < LastMatches ? 1.1 : 1.2;
    return std::min(ToInt(Me().UserModel->Salary * ratio), CoachConst::MAX_SALARY);
}

std::optional<CoachSalaryAdjustmentProperties> CoachUserClubManager::GetSalaryAdjustmentInfo(int seasonId) {
    constexpr int FewestWins = 14;
    int before = Me().UserModel->Salary;
    if (!GetClub() || !GetClub()->TargetAchieve || before >= CoachConst::MAX_SALARY) return {};
    int wins = Matches().GetClubSeasonWinCount(seasonId, GetClubId());
    if (wins < FewestWins) return {};
    int salary = std::min(ToInt(static_cast<float>(before) * 1.25f), CoachConst::MAX_SALARY);
    // The rise takes effect here, so a second call for the same season would raise the salary
    // again. From 1000 it goes to 1250.
    RaiseSalary(salary);
    return CoachSalaryAdjustmentProperties{wins, GetClubRank(), before, salary};
}

namespace {

// What only the coach has, beside its place in the record.
void ForEachField(auto& own, auto& saved, const auto& copy) {
    // The same list serves both directions: copy is ToRecord when saving and FromRecord when
    // loading. A field added here is therefore saved and loaded alike.
    copy(own.CurClubStartTime, saved.CurClubStartTime);
    copy(own.JoinTime, saved.JoinTime);
    copy(own.LastSeasonTargetAchieve, saved.LastSeasonTargetAchieve);
    copy(own.ContinuousTargetAchieveCount, saved.ContinuousTargetAchieveCount);
    copy(own.CurClubTargetAchieveTimes, saved.CurClubTargetAchieveTimes);
    copy(own.BlackClubDic, saved.BlackClubDic);
    copy(own.ContinueLostJob, saved.ContinueLostJob);
    copy(own.ClubChangeCount, saved.ClubChangeCount);
    copy(own.WasFired, saved.WasFired);
    copy(own.playersSignedByScout, saved.PlayersSignByScout);
    copy(own.Talk.State, saved.CollectiveTalkState);
    copy(own.Talk.BuffEndTime, saved.CollectiveTalkBuffEndTime);
}

} // namespace

void CoachUserClubManager::Save() {
    CoachUserClubManagerSaveData data;
    static_cast<ClubRelationData&>(data) = *this;
    ForEachField(*this, data, Tavo::ToRecord);
    // Derived from the end time; LoadData does not read it back.
    data.CollectiveTalkBuff = Talk.BuffEndTime != 0;
    if (const CoachClub* club = GetClub()) {
        data.ClubId = club->Id;
        data.ClubName = club->Name;
        data.ClubIcon = club->Icon;
    }
    ILoadExtension::SaveData(data, true);
}

bool CoachUserClubManager::LoadData() {
    std::optional<CoachUserClubManagerSaveData> data = ILoadExtension::LoadData<CoachUserClubManagerSaveData>();
    if (!data) return false;
    // LoadUserIn is used instead of GiveClub, which would restart his time at the club and his
    // count of moves. The saved values follow, so they have the last word.
    if (CoachClub* club = CoachClubManager::Instance().GetClub(data->ClubId)) club->LoadUserIn(Me());
    static_cast<ClubRelationData&>(*this) = *data;
    ForEachField(*this, *data, Tavo::FromRecord);
    // The loop runs over the record's dictionary and erases from the coach's own, so erasing does
    // not disturb it.
    for (const auto& [clubId, until] : data->BlackClubDic) // older versions noted when a club would forgive him
        if (until != 1) BlackClubDic.erase(clubId);
    return true;
}

} // namespace Kickvale
