#include "Doctor.h"
#include "Purse.h"
#include "career/achievements/AchievementManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"
#include "data/constants/IAPConst.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

#include <algorithm>
#include <limits>

namespace Kickvale::sim {

namespace {

constexpr double Impossible = std::numeric_limits<double>::max();
constexpr double DiamondsPerMatch = 9; // a potion for this many diamonds teaches as much as a match

User& Me() { return User::Instance(); }

// Counts a free treatment for the achievements about watched adverts. In the game the button does this.
void CountFavour() {
    for (int id : {AchievementId::OnAdReward10, AchievementId::OnAdReward200}) AchievementManager::Instance().Check(id);
}

int CountMatches(int64_t until) {
    int matches = 0;
    for (int64_t day = GameTime::NowTime; day <= until; day += GameConst::DAY)
        matches += LeagueManager::Instance().GetUserBattleByDate(day) != nullptr;
    return matches;
}

// How many weeks' wages the footballer would pay to play in a match. It grows with his savings.
double GetMatchWorth() {
    constexpr double AtFirst = 1.5, WeeksAYear = 52;
    return AtFirst + Me().GetMoney() / std::max(Me().GetSalary(), 1) / WeeksAYear;
}

} // namespace

// The price of a free treatment, in missed matches: 0 while all three are left, because a used one comes back.
double Doctor::GetFavourPrice() const {
    constexpr double prices[] = {Impossible, 2, 1, 0};
    return prices[Me().GetFavourCount()];
}

std::array<double, Doctor::Count> Doctor::GetPrices() const {
    std::array<double, Count> prices{};
    prices[Rest] = CountMatches(Me().Model->InjuredEndTime);
    prices[Favour] = GetFavourPrice();
    int diamonds = Me().GetDiamondCost();
    prices[Clinic] = diamonds <= _purse.Count() ? diamonds / DiamondsPerMatch : Impossible;
    double operation = Me().GetOperationCost();
    prices[Surgeon] =
        operation <= Me().GetMoney() ? operation / std::max(Me().GetSalary(), 1) / GetMatchWorth() : Impossible;
    return prices;
}

void Doctor::Take(Way way) {
    ++_times[way];
    switch (way) {
    case Favour: Me().Treatment(TreatmentType::CONSERVATIVE), CountFavour(); break;
    case Clinic: Me().TreatmentWithDiamond(); break;
    case Surgeon: Me().Treatment(TreatmentType::OPERATION); break;
    default: Me().Treatment(TreatmentType::GIVE_UP);
    }
}

void Doctor::TreatAtLeastCost() {
    if (Me().Model->InjuredType == InjuryType::NORMAL || Me().Model->IsTreatedEnd) return;
    std::array<double, Count> prices = GetPrices();
    Take(static_cast<Way>(std::ranges::min_element(prices) - prices.begin()));
}

void Doctor::TreatForFree() {
    if (Me().GetHP() < Me().Model->GetBattleHPSpend() && Me().AddHPByAD()) CountFavour();
    if (Me().Model->InjuredType == InjuryType::NORMAL || Me().Model->IsTreatedEnd) return;
    Take(Me().GetFavourCount() > 0 ? Favour : Rest);
}

void Doctor::RestoreStamina() {
    constexpr double Tired = 45, WorthOfTraining = 3; // in matches: a quarter of a season's training
    if (Me().GetHP() >= Tired) return;
    double drink = IAPConst::POWER <= _purse.Count() ? IAPConst::POWER / DiamondsPerMatch : Impossible;
    double favour = GetFavourPrice();
    if (std::min(drink, favour) > WorthOfTraining) return;
    if (favour <= drink) Me().AddHPByAD(), CountFavour();
    else Me().Buy(IAPOperation::COACH_POWER, IAPConst::POWER, [] { Me().AddHPByDiamond(Me().GetRestHP()); });
}

} // namespace Kickvale::sim
