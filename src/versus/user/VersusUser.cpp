/*
 * Changes the player's balances and writes a round's matches into three records: his save, his
 * club's record and the club's history. Each has its own progress, so a round that one of them
 * lacks is added there without counting twice in the others. BookRound creates a Booking, whose
 * constructor fills _season and _booking. The match reports look at these two and do nothing
 * without them. AddMoney and AddCoin share Change, which limits, logs and announces the new
 * balance.
 */
#include "versus/user/VersusUser.h"

#include "data/common/AppEventManager.h"
#include "data/constants/AppEventConst.h"
#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"
#include "versus/results/VersusBattleResultUIManager.h"

#include <limits>

namespace Kickvale {

namespace {

// The sum is made in 64 bits and kept within 0 and the largest int, so it cannot wrap. A balance
// of 300 with an amount of -500 becomes 0, while 500 is logged as the amount. Whoever must refuse
// such a payment has to compare before calling.
void Change(int& balance, int amount, std::string_view moneyType, std::string_view reason) {
    int old = balance;
    balance = static_cast<int>(std::clamp<int64_t>(int64_t{old} + amount, 0, std::numeric_limits<int>::max()));
    AppEventManager::ChangeMoney(moneyType, old, std::abs(amount), balance, reason);
    Tavo::EventManager::Dispatch(EventConfig::VersusMoneyCoinChanged);
}

} // namespace

void VersusUser::Logout() {
    MyClubBase = nullptr;
    UserSaveData = {};
    CurSeasonCfg.reset();
    ClubLegendStat = {};
    HonorManager = {};
    FirstLeagueTime = GroupTime = 0;
    TradeCoin = FriendsCode = AlwaysWinStatus = 0;
    SomeOneInjured = SomeOneYellowCard = false;
    IsRookie = true;
}

int64_t VersusUser::NextGroupTime(int64_t now) const {
    // A GroupTime left at 0 falls back to the calculated schedule, as does a player who is not
    // enrolled.
    return IsInEnrollStatus() && GroupTime > 0 ? GroupTime : VersusScheduleHelper::CalcNextGroupTime(now, IsRookie);
}

void VersusUser::AddMoney(int amount, std::string_view reason) {
    Change(UserSaveData.VersusMoney, amount, AppEventConst::MONEY_TYPE::VERSUS_PROPERTY, reason);
}

void VersusUser::AddCoin(int amount, std::string_view reason) {
    Change(UserSaveData.VersusCoin, amount, AppEventConst::MONEY_TYPE::VERSUS_COIN, reason);
    // The amount is negative here, so subtracting it raises the total: -30 adds 30 to CoinUsed.
    if (amount < 0) UserSaveData.CoinUsed -= amount;
}

void VersusUser::RepairMoney() {
    constexpr int Full = 20'000'000;
    if (VersusMoney() < 0) UserSaveData.VersusMoney = Full;
}

void VersusUser::BookRound(VersusSeason& season, int round, const std::function<void()>& report) {
    // The destructor ends the booking on return, and also when `report` throws.
    Booking booking(season, round);
    report();
}

bool VersusUser::HasCounted(int leagueId, int round) const {
    auto has = [=](const VersusProgress& progress) { return progress.Has(leagueId, round); };
    // One record without the round is enough for false. The test of MyClubBase has to come first,
    // as the club's progress is read through it.
    return MyClubBase && has(UserSaveData.Progress) && has(MyClubBase->Progress) && has(ClubLegendStat.Progress);
}

// Somebody must be logged in, because MyClubBase is used without a test. The three answers are
// taken once, so all matches of the round are treated alike.
VersusUser::Booking::Booking(VersusSeason& season, int round)
    : countsForUser(VersusUser::Instance().UserSaveData.Progress.Advance(season.LeagueId, round)),
      countsForClub(VersusUser::Instance().MyClubBase->Progress.Advance(season.LeagueId, round)),
      countsForLegend(VersusUser::Instance().ClubLegendStat.Progress.Advance(season.LeagueId, round)) {
    VersusUser::Instance()._season = &season;
    VersusUser::Instance()._booking = this;
}

// Clears the pointers instead of restoring earlier ones, so bookings must not be nested: the end
// of an inner one would silence the outer one.
VersusUser::Booking::~Booking() {
    VersusUser::Instance()._season = nullptr;
    VersusUser::Instance()._booking = nullptr;
}

void VersusUser::EndBattle(int goalDifference, int award) {
    if (!_booking) return;
    if (_booking->countsForClub) MyClubBase->AddFormationAndTaticStatistics(_season->LeagueId);
    if (!_booking->countsForUser) return;
    if (award > 0) AddMoney(award, "battle");
    // The grade comes from the club as the season holds it, so the season must contain the
    // player's club.
    int grade = _season->GetVersusClub(ClubId())->Grade;
    UserSaveData.AddTotalRankScoreAndDiffGoal(_season->LeagueId, grade, goalDifference);
}

void VersusUser::AddLegendStatistics(int type, int playerid, const std::string& name, int count) {
    if (_booking && _booking->countsForLegend) ClubLegendStat.AddLegendStatistics(type, playerid, name, count);
}

void VersusUser::AddSeasonPlayerStatics(int type, int playerid, const std::string& playerName, int position, int clubid,
                                        int count) {
    // Depends on the season alone and not on the three flags, which speak for the player's
    // records.
    if (_season) _season->StatisticsHelper.Add(type, clubid, playerid, playerName, position, count);
}

void VersusUser::AddHornorStatistics(int hornorId, int grade, int64_t _time, int playerId,
                                     const std::string& playerName, const std::string& detail) {
    ClubLegendStat.AddHornorStatistics(hornorId, grade, _time, playerId, playerName, detail);
    HonorManager.AddHonor(hornorId);
}

void VersusUser::ShowHonorGetUI(const std::vector<int>& honorIds) {
    VersusBattleResultUIManager::Instance().ShowHonorGetUI(honorIds);
}

} // namespace Kickvale
