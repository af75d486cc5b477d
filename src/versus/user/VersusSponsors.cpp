/*
 * Brings in money and coins: free from the primary sponsor, for diamonds, or by exchanging money
 * for coins. The limits need no timer: the record keeps the day or week they belong to, and a
 * reader that finds another one starts afresh. TakePrimary and Exchange save the record
 * themselves, while purchases leave that to VersusPurchases::Deliver.
 */
#include "versus/user/VersusSponsors.h"

#include "data/common/PlatformPorts.h"
#include "data/constants/IAPConst.h"
#include "framework/TimeUtils.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusPurchases.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

VersusUserSave& Record() { return VersusUser::Instance().UserSaveData; }
int64_t Now() { return VersusTimeManager::Instance().ServerGameTime; }
void Save() { VersusStorageHelper::Instance().SaveVersusUserData(); }

void CheckNewStartOfDay() {
    int day = Tavo::TimeUtils::ToDateTime(Now()).DayOfYear();
    // Any other day counts as new, so the step from 365 to 1 works too. Nothing is saved here;
    // TakePrimary does it together with its own change.
    if (day == Record().PrimarySponsorDayOfYear) return;
    Record().PrimarySponsorDayOfYear = day;
    Record().PrimarySponsorCount = VersusSponsors::PrimarySponsorsADay;
    Record().PrimarySponsorLastTime = 0;
}

int64_t TimeOfWeek() {
    // 1970 began on a Thursday, so its first Sunday came 3 days later. Counted in days, a Now of
    // 12 gives 12 - (12 - 3) % 7 = 10, the Sunday before.
    constexpr int64_t Day = Tavo::TimeUtils::Day, Week = 7 * Day, FirstSunday = 3 * Day; // of 1970
    return Now() - (Now() - FirstSunday) % Week;
}

// Gives the diamonds back when the player has left the mode, or plays on another device, before they were paid.
void Buy(int diamonds, std::function<void()> done) {
    auto pay = [diamonds, done = std::move(done)] {
        WalletPort* wallet = WalletPort::Find();
        // Asked when the payment runs, not when the purchase starts, as the club can be closed in
        // between.
        if (!VersusStorageHelper::Instance().IsOpen()) {
            if (wallet) wallet->GiveBack(IAPOperation::VERSUS_SPONSOR, diamonds);
            return;
        }
        VersusPurchases::Deliver(IAPOperation::VERSUS_SPONSOR, diamonds);
        if (done) done();
    };
    VersusSession::Instance().Spend(IAPOperation::VERSUS_SPONSOR, diamonds, std::move(pay));
}

} // namespace

int VersusSponsors::GetPrimaryCount() {
    CheckNewStartOfDay();
    return Record().PrimarySponsorCount;
}

int64_t VersusSponsors::GetPrimaryWait() {
    // 0 also comes back when none is left today, so TakePrimary has to check the count as well.
    if (GetPrimaryCount() < 1) return 0;
    return std::clamp<int64_t>(Record().PrimarySponsorLastTime + SPONSOR_FREEZE_TIME - Now(), 0, SPONSOR_FREEZE_TIME);
}

bool VersusSponsors::TakePrimary() {
    if (GetPrimaryCount() < 1 || GetPrimaryWait() > 0) return false;
    --Record().PrimarySponsorCount;
    Record().PrimarySponsorLastTime = Now();
    VersusUser::Instance().AddMoney(PrimaryPropertySponsor, "sponsor");
    Save();
    return true;
}

// This price must stay below HighDiamondConst, or the delivery would bring coins instead of money.
void VersusSponsors::BuyMedium(std::function<void()> done) { Buy(MediumDiamondConst, std::move(done)); }

void VersusSponsors::BuyHigh(std::function<void()> done) { Buy(HighDiamondConst, std::move(done)); }

// Earlier versions sold more coins a week.
int VersusSponsors::GetExchanged() {
    if (Record().ExchangeWeekTime != TimeOfWeek()) return 0;
    return std::min(Record().ExchangeCoinNumThisWeek, WeeklyExchangeCoinMax);
}

int VersusSponsors::GetExchangeMax() {
    int affordable = VersusUser::Instance().VersusMoney() / ExchangeMoneyPricePerCoin;
    return std::max(std::min(WeeklyExchangeCoinMax - GetExchanged(), affordable), 0);
}

bool VersusSponsors::Exchange(int coins) {
    if (coins < 1 || coins > GetExchangeMax()) return false;
    // GetExchanged must be read before the week is stamped; the other way round, an earlier week's
    // coins would count for this one.
    Record().ExchangeCoinNumThisWeek = GetExchanged() + coins;
    Record().ExchangeWeekTime = TimeOfWeek();
    VersusUser::Instance().AddCoin(coins, "exchange");
    VersusUser::Instance().AddMoney(-coins * ExchangeMoneyPricePerCoin, "exchange");
    Save();
    return true;
}

} // namespace Kickvale
