/*
 * Moves the footballer between clubs, draws the clubs that make him offers and works out what they
 * pay him. A week without a club, a finished match or his own wish to move leads through
 * TriggerContract to a weighted draw of clubs. Club is the shared state: null means he is free,
 * and code that reads Club->Id needs it set or tests it first. LoadClub ties him to a club and
 * leaves his counters alone, while GiveClub also leaves the old club and resets them.
 */
#include "player/club/UserClubManager.h"

#include "career/achievements/AchievementManager.h"
#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Number.h"
#include "framework/EventManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"

namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

namespace {

User& Me() { return User::Instance(); }
const UserBattleManager& Matches() { return *Me().BattleManager; }

} // namespace

UserClubManager::UserClubManager() : ClubRelation(User::Instance()) {}

League* UserClubManager::GetLeague() const {
    return Club ? LeagueManager::Instance().GetDomesticLeague(Club->LeagueId) : nullptr;
}

// Looks the club up before it changes anything, so an unknown id returns false and leaves Club as
// it was. Loading a career and joining a club both end here, which keeps the club's link to the
// user and the training level in step.
bool UserClubManager::LoadClub(int clubId) {
    Kickvale::Club* club = ClubManager::Instance().GetClub(clubId);
    if (!club) return false;
    Club = club;
    Club->AddUser(*Me().Model);
    Me().TrainManager->UpdateRoutineTrainClubLevel();
    return true;
}

bool UserClubManager::GiveClub(int clubId) {
    // Being given his own club again counts as success and keeps his runs and his time there.
    if (GetClubId() == clubId) return true;
    ClubBase* club = ClubManager::Instance().GetClub(clubId);
    if (!club) return false;
    club->JudgedTargetId = 0; // he was not there
    // The old club must let him go while Club still points to it, as LoadClub overwrites the
    // pointer. An unknown id has already returned, so he does not leave for a club that does not
    // exist.
    if (Club) Club->UserLeave(*Me().Model);
    ContinuousWinCount = ContinuousNoLoseCount = NowClubTime = 0;
    return LoadClub(clubId);
}

void UserClubManager::LeaveClub() {
    if (Club) Club->UserLeave(*Me().Model);
    Club = nullptr;
    Me().TrainManager->ClearRoutineTrainLevel();
}

void UserClubManager::FirstGiveClub() {
    if (!GiveClub(GameConst::FIRST_CLUB_ID)) return;
    _user.SetSalary(Club->GetSalaryBase());
    BeginContract();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserClubSignUI, UserClubSignProperties{Club->Id});
    EventManager::Dispatch(EventConfig::Club);
    EventManager::Dispatch(EventConfig::RefreshMatchInfo); // after the guide the player can go on at once
    AchievementManager::Instance().Check(AchievementId::ClubInLife);
    _user.SaveData();
}

void UserClubManager::AgreeContract(int cid) {
    if (!SignContract(cid)) return;
    AchievementManager::Instance().Check(AchievementId::ClubInLife);
    _user.SaveData();
}

void UserClubManager::OnTimeChange(int days) {
    TriggerRenewalContract();
    CheckClubContractEndTime();
    CheckClubStayTime(days);
    // Comes last, so that a footballer who lost his club in the calls above gets his figure in the
    // same turn.
    if (!Club) DrawExpectedSalary();
}

void UserClubManager::OnWeekChange() {
    CheckContractWeek();
    TriggerContractWeek();
    AddGoodFeeling(GoodFeelingConst::WEEK_BACK);
}

void UserClubManager::CheckClubStayTime(int days) {
    if (!Club) return;
    NowClubTime += days;
    AchievementManager::Instance().Check(AchievementId::YearsInOneClub);
}

std::vector<Kickvale::Club*> UserClubManager::GetContractInterestedClub(int type, int count) const {
    XShakeBucket<Kickvale::Club*> interested;
    for (Kickvale::Club* club : ClubManager::Instance().GetPlayerContractClubList(GetClubId()))
        if (!HasOfferOf(club->Id)) interested.AddItem(GetInterest(type, *club), club);
    return interested.GetN(count);
}

// The weight of a club in the draw; 0: it does not take part.
int UserClubManager::GetInterest(int type, const Kickvale::Club& club) const {
    constexpr int Usual = 100, Keen = 200;
    int country = club.Country();
    switch (type) {
    case ContractType::IN_FREE: return country == Me().Model->Country() ? Keen : Usual;
    case ContractType::POACHING:
    case ContractType::JOB_HOPPING: return Club && Club->LeagueId == club.LeagueId ? Keen : Usual;
    // For this type a weight of 0 shuts out the clubs of other countries, whereas the other types
    // merely double the weight of a preferred club, 200 against 100.
    case ContractType::FIRST_MVP: return country == CountryType::Germany || country == CountryType::France ? Keen : 0;
    default: return Usual;
    }
}

void UserClubManager::TriggerContract(int type, int count) {
    for (const Kickvale::Club* club : GetContractInterestedClub(type, count)) MakeClubContract(type, *club);
}

void UserClubManager::TriggerContractInFree() { TriggerContract(ContractType::IN_FREE, XShake::GetPointBetween(1, 2)); }

void UserClubManager::TriggerContractWeek() {
    if (!Club) TriggerContractInFree();
}

void UserClubManager::TriggerContractPoaching() {
    if (!Club) return;
    // The buff replaces the chance: while it lasts the offers come without a roll, and it is used
    // up by this one match.
    if (Matches().FirstMvpBuff()) {
        TriggerContract(ContractType::FIRST_MVP, XShake::GetPointBetween(1, 2));
        Me().BattleManager->FirstMvpBuffEnd();
    } else if (XShake::PercentageResult(GetPoachingChance())) {
        TriggerContract(ContractType::POACHING, 1);
    }
}

// The chance of an offer after five excellent matches in a row. Goals and an award in the last one raise it.
int UserClubManager::GetPoachingChance() const {
    double score = Matches().CheckBattleScore(Club->Id, 5, 8.0);
    if (score <= 0) return 0;
    // Five ratings of 8.0 add up to 40 and five of 10 to 50, so the sum is spread over 0 to 100
    // percent. A sum of 42 gives 20; two goals and the award in the current match make it 20 + 20
    // + 50 = 90. The result is not capped and can pass 100.
    int chance = ToInt((score - 40.0) / 10.0 * 100.0);
    const BattlePlayer* player = Matches().CurBattle ? Matches().CurBattle->GetUserPlayer() : nullptr;
    return player ? chance + 10 * player->goal + (player->mvp ? 50 : 0) : chance;
}

void UserClubManager::TriggerContractJobHopping() {
    if (CheckCanJobHopping() != 0) return;
    TriggerContract(ContractType::JOB_HOPPING, GetJobHoppingContractCount());
    DelGoodFeeling(GoodFeelingConst::JOB_HOPPING);
    LastJobHoppingTime = GameTime::NowTime;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserTalksUI);
    _user.SaveData();
}

int UserClubManager::GetJobHoppingContractCount() const {
    auto wasRated = [&](int matches, double score) {
        return Matches().CheckBattleScore(GetClubId(), matches, score) > 0;
    };
    // Good form brings up to three offers instead of one.
    return Club && (wasRated(3, 8.0) || wasRated(2, 7.0)) ? 3 : 1;
}

// Depends on how many of the club's last matches the footballer has played.
bool UserClubManager::CheckClubWillRenewal() const {
    constexpr int Newest = 20, Never = 40, Always = 60; // Never and Always in percent
    // Needs Club to be set. In whole percent, 8 of 20 matches give 40 and a sure no, 12 give 60
    // and a sure yes. Between them the share is scaled to 60, so 9 matches give 45 and a chance of
    // 45 * 100 / 60 = 75 percent.
    int played = Matches().GetInClubPlayingCount(Club->Id, Newest) * 100 / Newest;
    if (played <= Never) return false;
    return played >= Always || XShake::PercentageResult(played * 100 / Always);
}

int UserClubManager::GetExpectedSalary() {
    if (_expectedSalary == 0) DrawExpectedSalary();
    return _expectedSalary;
}

// Once a turn, before the career is saved, so that an open event pays the same after a restart.
void UserClubManager::DrawExpectedSalary() {
    constexpr int UnknownFootballer = 1000;
    std::vector<Kickvale::Club*> interested = GetContractInterestedClub(ContractType::IN_FREE, 1);
    // The fallback is not 0, since 0 would make GetExpectedSalary draw again.
    _expectedSalary = interested.empty() ? UnknownFootballer : interested.front()->GetSalaryBase();
}

bool UserClubManager::CheckCanSalaryAdjustment() const {
    constexpr int Newest = 5;
    constexpr double Fair = 6;
    if (!_user.CheckNotRetired() || !CheckNotAskedLately()) return false;
    if (!Club) return Refuse(LangID::ErrorSalaryAdjustmentClub);
    return CheckSeasonIsOnItsWay(GetLeague(), "-40003", "-40004") &&
           (Matches().CheckBattleScore(Club->Id, Newest, Fair) > 0 || Refuse(LangID::ErrorSalaryAdjustmentScore));
}

double UserClubManager::ApplySalaryAdjustmentPerformance() const {
    const League* league = GetLeague();
    // A league implies a club, because GetLeague returns null without one, so Club->Id can be read
    // here.
    return league ? Matches().GetTenBattleScoreAve(league->GetNowSeasonId(), Club->Id) : 0;
}

int UserClubManager::ApplySalaryAdjustmentSuccessPercentage() const {
    double above = ApplySalaryAdjustmentPerformance() - 6;
    // Grows with the square of the average above 6: 7.5 gives 1.5 * 1.5 / 9, or 25 percent, and 9
    // gives 100; a better average goes past that. Without a league the performance is 0, which
    // ends in a chance of 0 as well.
    return above <= 0 || HadRiseThisYear() ? 0 : ToInt(above * above / 9 * 100);
}

int UserClubManager::GetApplySalaryAdjustmentSalary() const {
    if (!GetLeague()) return 0;
    return ToInt(Me().Model->Salary * (ApplySalaryAdjustmentPerformance() > 9 ? 1.2 : 1.1));
}

std::optional<SalaryAdjustmentProperties> UserClubManager::GetSalaryAdjustmentInfo(int seasonId) {
    constexpr int FewestMatches = 20;
    if (!Club || !Club->TargetAchieve) return {};
    auto [playing, mvp, goals] = Matches().GetClubSeasonPlayingCount(seasonId, Club->Id);
    if (playing < FewestMatches) return {};
    // Starts from a rise of 10 percent. With 20 goals, 11 awards and rank 5 it is 110 + 5 + 10 + 5
    // = 130 percent of the old salary; the highest is 135.
    int percent = 110 + (goals >= 20 ? 5 : 0) + (mvp >= 11 ? 10 : 0) + (Club->Rank <= 3 ? 10 : Club->Rank <= 6 ? 5 : 0);
    // Read before RaiseSalary, as the report shows the old salary beside the new one.
    int before = Me().Model->Salary;
    int salary = ToInt(static_cast<float>(percent) / 100 * static_cast<float>(before));
    RaiseSalary(salary);
    return SalaryAdjustmentProperties{playing, mvp, Club->Rank, before, salary};
}

void UserClubManager::LoadData(const UserClubSaveData& data) {
    static_cast<ClubRelationData&>(*this) = data;
    ContinuousWinCount = data.ContinuousWinCount;
    ContinuousNoLoseCount = data.ContinuousNoLoseCount;
    _expectedSalary = data.ExpectedSalary;
    // LoadClub and not GiveClub, which would reset the runs restored above.
    LoadClub(data.ClubId);
}

UserClubSaveData UserClubManager::PackData() const {
    UserClubSaveData data;
    static_cast<ClubRelationData&>(data) = *this;
    data.ClubId = GetClubId();
    data.ContinuousWinCount = ContinuousWinCount;
    data.ContinuousNoLoseCount = ContinuousNoLoseCount;
    data.ExpectedSalary = _expectedSalary;
    return data;
}

} // namespace Kickvale
