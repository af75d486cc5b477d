/*
 * Manages the user's tie to a club from offer to farewell. MakeClubContract stores an open offer;
 * signing marks it AGREE and the others REFUSE, and CheckContractWeek later erases those that have
 * run out. Near the end of a contract TriggerRenewalContract obtains the club's decision, and
 * CheckClubContractEndTime parts them once the time is up. CurContractStartTime has two roles: it
 * dates the contract, and it is the point from which time served has not yet been booked. Changes
 * of club must therefore book that time first.
 */
#include "career/club/ClubRelation.h"

#include "career/inbox/InboxMessages.h"
#include "career/results/ResultReports.h"
#include "career/turn/Calendar.h"
#include "competitions/leagues/League.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "framework/EventManager.h"

#include <algorithm>

namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

namespace {

constexpr int64_t ContractLength = 2 * GameConst::YEAR;
constexpr int64_t RenewalTime = 4 * GameConst::WEEK; // before the contract ends, the club decides about a new one
constexpr int64_t BeforeJobHopping = 12 * GameConst::WEEK, BetweenRiseRequests = 4 * GameConst::WEEK;

UserMessage FarewellLetter(int career, const ClubBase& club) {
    LangID text = career == PlayModelType::Player ? LangID::ContractOver : LangID::CoachContractOver;
    return UserMessage::Make(MessageType::REFUSE_RENEW, Lang::Get(text, {{"ClubName", club.Name}}), club.Id);
}

int YearOf(int64_t time) { return TimeStamp::GetDateTime(time).year; }

} // namespace

int ClubRelation::GetClubId() const { return GetClub() ? GetClub()->Id : 0; }

std::string ClubRelation::GetClubName() const { return GetClub() ? GetClub()->Name : Lang::Get(LangID::None); }

double ClubRelation::GetClubPrestige() const { return GetClub() ? GetClub()->GetPrestige() : 0; }

int ClubRelation::GetClubRank() const { return GetClub() ? GetClub()->Rank : 0; }

void ClubRelation::ClearClub() {
    // The time is booked while GetClub still returns the old club. After LeaveClub there would be
    // no club to credit it to.
    AddClubStayTime();
    LeaveClub();
    _user.SetSalary(0);
    CurContractEndTime = CurContractStartTime = 0;
    ClubGoodFeeling = 0;
    ResultReports::Instance().DropWhatBeginsAtClub();
    EventManager::Dispatch(EventConfig::Club);
    EventManager::Dispatch(EventConfig::RefreshMatchInfo);
}

void ClubRelation::DoClubTarget() const {
    const ClubBase* club = GetClub();
    // The club test belongs to the whole condition, so without a club, or after the last match, no
    // target is looked up and nothing is reported.
    if (const ClubTargetConfig* target = club && !IsCareerOver() ? club->GetSeasonTarget() : nullptr)
        ResultReports::Instance().AddClubTarget(*target, target->GetTargetContent(club->LastSeasonRank));
}

void ClubRelation::AddGoodFeeling(int addon) {
    // Held at INIT_MAX from above, as DelGoodFeeling holds it at 0 from below. Without a club both
    // do nothing.
    if (GetClub()) ClubGoodFeeling = std::min(ClubGoodFeeling + addon, GoodFeelingConst::INIT_MAX);
}

void ClubRelation::DelGoodFeeling(int delon) {
    if (GetClub()) ClubGoodFeeling = std::max(ClubGoodFeeling - delon, 0);
}

bool ClubRelation::IsCareerOver() const { return _user.HasRetired() || _user.Days().HasPlayedLastMatch(); }

void ClubRelation::MakeClubContract(int type, const ClubBase& club) {
    if (IsCareerOver()) return;
    // The counter is raised before use and does not depend on the size of the map, so erasing old
    // offers does not free their ids.
    Contract offer = ContractMaker::Make(++ContractCount, type, club);
    ContractDic[offer.Id] = offer;
    _user.AddMessage(ContractMessage(offer));
    EventManager::Dispatch(EventConfig::NewContract);
    ChangeRedPointNotice(true);
}

bool ClubRelation::HasOfferOf(int clubId) const {
    return std::ranges::any_of(ContractDic, [&](const auto& offer) { return offer.second.ClubId == clubId; });
}

bool ClubRelation::SignContract(int cid) {
    const Contract* found = GetContract(cid);
    if (!found || found->State != ContractState::INIT || !_user.CheckNotRetired()) return false;
    // A copy, so that the steps below do not rely on a pointer into ContractDic, whose entries
    // they change.
    Contract offer = *found;
    AddClubStayTime();
    // Must succeed before the salary, the contract dates and the other offers are touched.
    if (!GiveClub(offer.ClubId)) return false;
    _user.SetSalary(offer.Salary);
    BeginContract();
    RefuseAllContract(cid);
    _user.AddMessage(AgreeContractMessage(offer.Type, GetClubName(), GetClubRank(), _user.Name()));
    EventManager::Dispatch(EventConfig::AgreeContract, offer.ClubId);
    EventManager::Dispatch(EventConfig::Club);
    EventManager::Dispatch(EventConfig::RefreshMessage);
    EventManager::Dispatch(EventConfig::RefreshMatchInfo);
    _user.SaveData();
    return true;
}

void ClubRelation::BeginContract() {
    ClubGoodFeeling = GoodFeelingConst::INIT_MAX;
    // Gives the club a new decision about renewal, whatever it decided under the last contract.
    RenewalContractFlag = true;
    CurContractStartTime = GameTime::NowTime;
    CurContractEndTime = GameTime::NowTime + ContractLength;
}

void ClubRelation::RefuseAllContract(int signedId) {
    // Rewrites the state of each stored offer, so one that was agreed to earlier becomes REFUSE as
    // well.
    for (auto offer = ContractDic.begin(); offer != ContractDic.end(); ++offer)
        offer.value().State = offer->first == signedId ? ContractState::AGREE : ContractState::REFUSE;
    ChangeRedPointNotice(false);
}

void ClubRelation::RefuseContract(int cid) {
    if (Contract* offer = Tavo::Find(ContractDic, cid)) offer->State = ContractState::REFUSE;
    CheckRedPoint();
    EventManager::Dispatch(EventConfig::RefreshMessage);
    _user.SaveData();
}

// Shows the red point while an offer waits for the user's answer.
void ClubRelation::CheckRedPoint() {
    auto isOpen = [](const auto& offer) { return offer.second.State == ContractState::INIT; };
    ChangeRedPointNotice(std::ranges::any_of(ContractDic, isOpen));
}

void ClubRelation::ChangeRedPointNotice(bool flag) {
    // The event goes out only when the flag really changes, so callers may set it as often as they
    // like.
    if (RedPointNotice == flag) return;
    RedPointNotice = flag;
    EventManager::Dispatch(EventConfig::MainUIRedPoint);
}

const Contract* ClubRelation::RenewalContract() const {
    for (const auto& [id, offer] : ContractDic)
        if (offer.Type == ContractType::RENEWAL && offer.BeginTime > CurContractStartTime) return &offer;
    return nullptr;
}

void ClubRelation::TriggerRenewalContract() {
    const ClubBase* club = GetClub();
    // Both ends count: from exactly four weeks before the end up to the last moment of the
    // contract.
    bool isDue = CurContractEndTime - RenewalTime <= GameTime::NowTime && GameTime::NowTime <= CurContractEndTime;
    if (!club || CurContractEndTime == 0 || !isDue || RenewalContract() || IsCareerOver()) return;
    // Once the club has declined, the flag stays false and the club is not asked again under this
    // contract.
    RenewalContractFlag = RenewalContractFlag && CheckClubWillRenewal();
    if (RenewalContractFlag) MakeClubContract(ContractType::RENEWAL, *club);
    else _user.AddMessage(RefuseRenewMessage(club->Id));
}

void ClubRelation::CheckClubContractEndTime() {
    // The contract still holds at its exact end time and is over only after it.
    if (!GetClub() || CurContractEndTime >= GameTime::NowTime) return;
    // Written before ClearClub, because the letter needs the club's name and id.
    UserMessage letter = FarewellLetter(_user.Career(), *GetClub());
    ClearClub();
    if (!IsCareerOver()) _user.AddMessage(std::move(letter)); // it promises new offers
}

void ClubRelation::CheckContractWeek() {
    bool isCareerOver = IsCareerOver();
    for (auto offer = ContractDic.begin(); offer != ContractDic.end();) {
        bool isOver = offer->second.EndTime < GameTime::NowTime || isCareerOver;
        // Erasing invalidates the iterator, so the loop goes on from the one that erase returns.
        // The end of the career removes all offers, even those still open.
        offer = isOver ? ContractDic.erase(offer) : std::next(offer);
    }
    CheckRedPoint();
}

int ClubRelation::CheckCanJobHopping() const {
    if (IsCareerOver()) return Reason::JOBHOPPING_ERROR_RETIRED;
    if (!GetClub()) return Reason::JOBHOPPING_ERROR_CLUB_NULL;
    // Exactly twelve weeks are still too early.
    if (GameTime::NowTime <= CurContractStartTime + BeforeJobHopping) return Reason::JOBHOPPING_ERROR_12_WEEK;
    auto day = [](int64_t time) { return TimeStamp::GetUnixTimeString(time, "yyyy/MM/dd"); };
    // Compares calendar days, not a span of 24 hours: a request late one evening does not block
    // one the next morning.
    return day(LastJobHoppingTime) == day(GameTime::NowTime) ? Reason::JOBHOPPING_ERROR_TODAY : 0;
}

bool ClubRelation::Refuse(LangID why, const char* code) {
    // Returning false lets the checks be written as a condition followed by "or Refuse", so the
    // message shows only when the condition fails.
    ErrorTips::Show(Lang::Get(why) + code);
    return false;
}

bool ClubRelation::CheckNotAskedLately() const {
    // Exactly four weeks are enough.
    return GameTime::NowTime - LastSalaryAdjustmentTime >= BetweenRiseRequests ||
           Refuse(LangID::ErrorSalaryAdjustmentMonth);
}

bool ClubRelation::CheckSeasonIsOnItsWay(const League* league, const char* noLeague, const char* noSeason) {
    constexpr int FirstRound = 6;
    if (!league) return Refuse(LangID::ErrorSystemError, noLeague);
    if (!league->NowSeason) return Refuse(LangID::ErrorSystemError, noSeason);
    const CourseBase* round = league->GetNowRound();
    // Round 6 passes and round 5 does not. A missing round is answered like one that is too early,
    // not as a system error.
    return (round && round->RoundName >= FirstRound) || Refuse(LangID::ErrorSalaryAdjustmentSeason);
}

int ClubRelation::ApplySalaryAdjustment() {
    if (!CheckCanSalaryAdjustment()) return 0;
    // Noted before the draw, so a refused request also starts the wait of four weeks.
    LastSalaryAdjustmentTime = GameTime::NowTime;
    int salary = 0;
    if (XShake::PercentageResult(ApplySalaryAdjustmentSuccessPercentage())) {
        salary = GetApplySalaryAdjustmentSalary();
        RaiseSalary(salary);
        // Only a granted rise is noted here, so a refusal does not use up the one for this year.
        LastSalaryAdjustmentSuccessTime = GameTime::NowTime;
        DelGoodFeeling(GoodFeelingConst::APPLY_SALARY_ADJUSTMENT_SUCCESS);
        EventManager::Dispatch(EventConfig::Money);
    } else {
        DelGoodFeeling(GoodFeelingConst::APPLY_SALARY_ADJUSTMENT_FAIL);
    }
    _user.SaveData();
    return salary;
}

void ClubRelation::RaiseSalary(int salary) {
    _user.SetSalary(salary);
    for (auto offer = ContractDic.begin(); offer != ContractDic.end(); ++offer)
        if (Contract& terms = offer.value(); terms.Type == ContractType::RENEWAL && terms.State == ContractState::INIT)
            terms.Salary = std::max(terms.Salary, salary);
}

bool ClubRelation::HadRiseThisYear() const {
    // Calendar years are compared, so a rise in December does not stand in the way of one in
    // January.
    return YearOf(LastSalaryAdjustmentSuccessTime) == YearOf(GameTime::NowTime);
}

Tavo::OrderedMap<int, int> ClubRelation::GetAllStayTimes() const {
    // Works on a copy, so asking for the times books nothing. With 100 seconds booked for the
    // present club and 50 since the start mark, the copy shows 150.
    Tavo::OrderedMap<int, int> stays = ClubStayTime;
    if (!GetClub()) return stays;
    int& stay = stays[GetClubId()];
    stay = ToInt(static_cast<double>(stay) + static_cast<double>(GameTime::NowTime - CurContractStartTime));
    return stays;
}

void ClubRelation::AddClubStayTime() {
    ClubStayTime = GetAllStayTimes();
    CurContractStartTime = GameTime::NowTime; // what was added must not count again
}

std::string ClubRelation::GetMostLastingClubName() const {
    Tavo::OrderedMap<int, int> stays = GetAllStayTimes();
    // Among equal times the first in the map wins. Without any time served, or when the club is
    // not in the table, the name is empty.
    auto longest = std::ranges::max_element(stays, {}, [](const auto& stay) { return stay.second; });
    const ClubConfig* club = longest == stays.end() ? nullptr : FindConfig<ClubConfigTable>(longest->first);
    return club ? club->name() : std::string();
}

} // namespace Kickvale
