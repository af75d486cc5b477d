/*
 * Carries out the rules that both careers share for money, stamina, match experience, potions and
 * the rest after a season. The data belongs to the derived class and is reached through State();
 * changes are announced by events, StateChanged or a save. LearnFromMatch splits a match's
 * experience into shares, a potion may raise them, and AssignExpOnce spends them one at a time.
 * BeginCareer and EndCareer decide who is current and which delayed answers still count.
 */
#include "career/person/Person.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/person/SeasonCdTimeLogic.h"
#include "career/results/ResultReports.h"
#include "competitions/leagues/Season.h"
#include "data/common/GameTime.h"
#include "data/common/PlatformPorts.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "framework/EventManager.h"
#include "framework/StringUtils.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

namespace {

Person* current = nullptr;

int Addition(const ExpMedicine& medicine, int exp) { return ToInt(medicine.expAddition * static_cast<float>(exp)); }

float CostOfOne(const ExpMedicine& medicine) {
    return static_cast<float>(medicine.cost) / static_cast<float>(medicine.count);
}

} // namespace

Person* Person::Current() { return current; }

// Keeps Current() from pointing at a destroyed person. EndCareer calls nothing virtual, which
// matters here because the derived part is already gone.
Person::~Person() { EndCareer(); }

void Person::BeginCareer() { current = this; }

void Person::EndCareer() {
    ++_careerNumber;
    // Another person may have begun a career in the meantime, and that one must stay current.
    if (current == this) current = nullptr;
}

bool Person::CheckNotRetired() const {
    if (HasRetired()) ErrorTips::Show(LangID::ErrorRetired);
    return !HasRetired();
}

void Person::Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) {
    if (!CheckNotRetired()) {
        // This answer comes at once, within the running career, so it needs no WhilePlayed around
        // it.
        if (failed) failed();
        return;
    }
    WalletPort::Spend(operation, cost, WhilePlayed(std::move(success)), WhilePlayed(std::move(failed)));
}

void Person::GiveBack(IAPOperation operation, int cost) {
    if (WalletPort* wallet = WalletPort::Find()) wallet->GiveBack(operation, cost);
}

std::function<void()> Person::WhilePlayed(std::function<void()> call) const {
    // The career number is copied when the call is wrapped. If that was 4 and EndCareer has since
    // made it 5, the answer is only logged. An empty call is accepted.
    return [this, call = std::move(call), career = _careerNumber] {
        if (career != _careerNumber) engine::LogWarning("An answer came too late: its career was left");
        else if (call) call();
    };
}

void Person::AddMoney(double addon) {
    State().Money += addon;
    EventManager::Dispatch(EventConfig::Money);
    StateChanged();
}

// With 30 in hand and 50 to pay, needTips leaves the 30 and returns false. Without needTips the
// money stops at 0 and the result is still true.
bool Person::DelMoney(int64_t delon, bool needTips) {
    double rest = State().Money - static_cast<double>(delon);
    if (needTips && rest < 0) {
        // Rounded up, so that the amount named is enough: a gap of 0.4 is shown as 1.
        std::string missing = StringUtil::Grouped(static_cast<int64_t>(std::ceil(-rest)));
        std::string words = Lang::Get(LangID::ErrorMoneyNotEnough);
        words += Tavo::StringUtils::SpaceAfter(words);
        ErrorTips::Show(words + Lang::Get(LangID::MoneyMissing, {{"Money", missing}}));
        return false;
    }
    State().Money = std::max(rest, 0.0);
    EventManager::Dispatch(EventConfig::Money);
    StateChanged();
    return true;
}

// Rounds to two decimals.
void Person::SetHP(double hp) {
    State().HP = std::nearbyint(hp * 100) / 100;
    EventManager::Dispatch(EventConfig::HP);
    StateChanged();
}

int Person::GetPercentOfHP(double hp) const { return ToInt(std::round(100 * hp / GetMaxHP())); }

void Person::AddHP(double addon, bool canOverFlow) {
    // The limit is the present value when that is already above the maximum. With a maximum of
    // 100, adding 10 to 95 gives 100 and adding 10 to 120 leaves 120; with canOverFlow they become
    // 105 and 130.
    double most = std::max<double>(GetMaxHP(), GetHP()), hp = GetHP() + addon;
    SetHP(canOverFlow ? hp : std::min(hp, most));
}

void Person::DelHP(double delon) { SetHP(std::max(GetHP() - delon, 0.0)); }

void Person::LearnFromMatch(int exp, bool wasThere) {
    // Integer division drops the remainder. Shares that were not spent after the match before are
    // replaced, not added to.
    State().AssignedExp = exp / GameConst::ASSIGNED_EXP_COUNT;
    State().AssignedExpCount = GameConst::ASSIGNED_EXP_COUNT;
    State().MedicineExp = 0; // of the match before
    // Has to come after AssignedExp is set, because the potion's bonus is worked out from one
    // share.
    if (wasThere) AddMedicineExp(State().AssignedExp);
}

// A match worth less than one point a share leaves shares in the count, but none that can be
// assigned.
bool Person::CheckCanAssignExpOnce() const { return State().AssignedExpCount >= 1 && State().AssignedExp > 0; }

// Saves at once, because most of the user's experience comes from matches.
void Person::AssignExpOnce(int id) {
    if (!CheckCanAssignExpOnce()) return;
    // Taken off first, so whatever runs inside AddAbilityExp already sees this share as spent.
    --State().AssignedExpCount;
    AddAbilityExp(id, State().AssignedExp + State().MedicineExp, true);
    std::vector<int>& last = State().LearntLast;
    last.push_back(id);
    // Keeps a sliding window: once all shares of a match are spent, it holds exactly that match's
    // choices.
    if (std::ssize(last) > GameConst::ASSIGNED_EXP_COUNT) last.erase(last.begin());
    SaveData();
}

std::vector<int> Person::GetLearntLast() const {
    const std::vector<int>& last = State().LearntLast;
    // One ability that has reached the maximum is enough to make the old choice unrepeatable.
    bool isWhole = std::ssize(last) == GameConst::ASSIGNED_EXP_COUNT &&
                   std::ranges::all_of(last, std::bind_front(&Person::CanGrow, this));
    // Between the first and the last share the window mixes choices from two matches. With none or
    // all of the shares left it belongs to one.
    bool hasBegun = GetExpShares() > 0 && GetExpShares() < GameConst::ASSIGNED_EXP_COUNT; // to choose anew
    return isWhole && !hasBegun ? last : std::vector<int>();
}

void Person::LearnAsBefore() {
    // The loop runs over a copy, since AssignExpOnce changes LearntLast. CanGrow is asked again
    // because an id can occur several times and become full on the way.
    for (int id : GetLearntLast())
        if (CanGrow(id)) AssignExpOnce(id);
}

bool Person::HasExpToSpend() const {
    return CheckCanAssignExpOnce() && std::ranges::any_of(GetAbilitys(), std::bind_front(&Person::CanGrow, this));
}

// A used-up potion keeps its id and only its count reaches 0, which is why AddExpBuffCount can
// still refill it.
bool Person::HasExpBuff() const { return IAPConst::FindMedicine(GetExpBuff()) && GetExpBuffCount() > 0; }

void Person::AddMedicineExp(int exp) {
    constexpr int FirstWarning = 3; // matches that it still lasts
    // Cleared before the check, so without a potion no earlier bonus stays on the shares.
    State().MedicineExp = 0;
    if (!HasExpBuff()) return;
    State().MedicineExp = Addition(*IAPConst::FindMedicine(GetExpBuff()), exp);
    // One use is taken for the whole match. Messages go out when 3, 2 or 1 uses are left, not when
    // the last one is gone.
    int left = --State().ExperienceBuffCount;
    if (left >= 1 && left <= FirstWarning) AddMessage(MedicineMessage(left));
    StateChanged();
}

// A potion that is bought before the last match's experience is spent raises that experience too, unless another one has
// already brought as much.
void Person::PotionChanged(bool isNew) {
    // Callers must have set a known potion already, as the result of the search is used without a
    // check.
    int addition = Addition(*IAPConst::FindMedicine(GetExpBuff()), State().AssignedExp);
    if (!CheckCanAssignExpOnce() || addition <= State().MedicineExp) return;
    // Replaces the bonus instead of adding to it: if 8 was there and the stronger potion brings
    // 20, the bonus is 20. Only a newly bought potion gives up a use for this.
    State().MedicineExp = addition;
    if (isNew) --State().ExperienceBuffCount;
    EventManager::Dispatch(isNew ? EventConfig::BuyExpMedicineWhenBattleEnd
                                 : EventConfig::UpgradeExpMedicineWhenBattleEnd);
}

void Person::AddExpBuff(const ExpMedicine& medicineData) {
    // The new potion takes the place of the old one together with its remaining uses. Both fields
    // must be set before PotionChanged reads them.
    State().ExperienceBuff = medicineData.id;
    State().ExperienceBuffCount = medicineData.count;
    PotionChanged(true);
    AchievementManager::Instance().Check(AchievementId::BuyExpMedicine);
    SaveData();
    EventManager::Dispatch(EventConfig::BuyExpMedicine);
}

void Person::AddExpBuffCount() {
    const ExpMedicine* medicine = IAPConst::FindMedicine(GetExpBuff());
    if (!medicine) return;
    State().ExperienceBuffCount += medicine->count;
    engine::Log("Add Exp Buff Count: {}", medicine->count);
    engine::Log("ExperienBuffCount: {}", GetExpBuffCount());
    SaveData();
    EventManager::Dispatch(EventConfig::AddExpMedicineCount);
}

int Person::GetBuffCountAddCost() const {
    const ExpMedicine* medicine = IAPConst::FindMedicine(GetExpBuff());
    return medicine ? medicine->cost : 0;
}

bool Person::CanExpBuffUpgrade() const {
    return GetExpBuff() == ExpMedicineType::Low || GetExpBuff() == ExpMedicineType::Medium;
}

void Person::UpgradeBuff(int medicineType) {
    // A larger type number means a stronger potion. The uses left are carried over unchanged.
    if (!IAPConst::FindMedicine(medicineType) || GetExpBuff() >= medicineType) return;
    State().ExperienceBuff = medicineType;
    PotionChanged(false);
    SaveData();
    EventManager::Dispatch(EventConfig::UpgradeExpMedicine);
}

int Person::GetExpBuffUpgradeCost(int medicineType) const {
    const ExpMedicine* present = IAPConst::FindMedicine(GetExpBuff());
    const ExpMedicine* better = IAPConst::FindMedicine(medicineType);
    if (!present || !better || present->id >= better->id) return 0;
    // The user pays the difference for each use he still has. Potions at 25 and 40 for 10 uses
    // each differ by 1.5 a use, so 3 remaining uses cost 4.5, rounded up to 5.
    return ToInt(std::ceil((CostOfOne(*better) - CostOfOne(*present)) * static_cast<float>(GetExpBuffCount())));
}

void Person::CheckSeasonEndUpAndDown(const ClubBase& club, const Season& season) {
    int next = GetLeagueOfNextSeason(club.LeagueId, club.Rank, static_cast<int>(season.ClubList.size()));
    if (next == club.LeagueId) return;
    // A smaller league id is the higher league. Going down is reported too, with a bonus of 0.
    bool isUp = next < club.LeagueId;
    int bonus = isUp ? ToInt(10.0 * club.GetSalaryBase()) : 0;
    if (isUp) {
        AddMoney(bonus);
        CountPromotion();
    }
    ResultReports::Instance().AddClubLevelChange(isUp, next, bonus);
}

bool Person::AddSeasonCd(int seasonRoundId) {
    // Stored even when the time is unknown, because CanClearSeasonCd looks up the terms by this
    // id.
    GetSeasonRest().SeasonEndRoundId = seasonRoundId;
    int64_t now = TrustedTimePort::Now();
    State().CreateCd = now != TrustedTimePort::Unknown;
    if (State().CreateCd) {
        // An absolute moment in the server's time, not a duration.
        GetSeasonRest().SeasonCdEndTime = now + SeasonCdTimeLogic::Get(Career(), seasonRoundId).seconds;
        RestChanged();
    }
    StateChanged();
    return State().CreateCd;
}

bool Person::CanClearSeasonCd() { return SeasonCdTimeLogic::Get(Career(), GetSeasonRest().SeasonEndRoundId).canClear; }

void Person::ClearSeasonCd() {
    if (CanClearSeasonCd()) ForceClearSeasonCd();
}

void Person::ForceClearSeasonCd() {
    GetSeasonRest().SeasonCdEndTime = 0;
    RestChanged();
    StateChanged();
}

} // namespace Kickvale
