/*
 * Settles a finished season for the footballer and keeps the notice about the end of his rest up
 * to date. SeasonEnd goes through statistics, rest, salary, the club's rise or fall and his
 * health, in that order. RestChanged sends or removes the notice, depending on whether a rest is
 * set.
 */
#include "career/results/ResultReports.h"
#include "career/turn/Calendar.h"
#include "competitions/leagues/Season.h"
#include "data/common/GameTime.h"
#include "data/common/Lang.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/LangID.h"
#include "engine/Log.h"
#include "framework/TimeUtils.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"

// What the end of a season means for the footballer, and the rest that follows it.
namespace Kickvale {

void User::SeasonEnd(const Season* nowSeason) {
    if (!nowSeason) return;
    // The rest and the user's season report depend on this result; the steps below run either way.
    if (StatisticsManager->CheckClearSeason()) {
        AddSeasonCd(nowSeason->SeasonRound);
        ResultReports::Instance().AddUserSeasonEnd(LeagueType::NORMAL, nowSeason->GetBeginYear());
    }
    if (auto adjustment = ClubManager->GetSalaryAdjustmentInfo(nowSeason->Id))
        ResultReports::Instance().AddSalaryAdjustment(*adjustment);
    // Without a club there is no promotion or relegation to look at, but his health is still
    // counted.
    if (ClubManager->Club) CheckSeasonEndUpAndDown(*ClubManager->Club, *nowSeason);
    CheckSeasonInjury();
}

void User::CountPromotion() { StatisticsManager->Count(&StatisticsSaveData::Promotions); }

void User::CheckSeasonInjury() {
    int year = GameTime::GetYearForStatistics();
    const StatisticsSaveData& statistics = StatisticsManager->PackData();
    // One injury in either the league or the Champions League spoils the season. World cup
    // injuries are not looked at here.
    bool healthy = statistics.NormalLeagueGameDataManager.GetYearAllRecord(year).HurtCount == 0 &&
                   statistics.ChampionsLeagueGameDataManager.GetYearAllRecord(year).HurtCount == 0;
    if (healthy) StatisticsManager->Count(&StatisticsSaveData::ContinuousHealthSeason);
    else StatisticsManager->Miss(&StatisticsSaveData::ContinuousHealthSeason);
}

void User::ClearChampionsLeagueCard() { Model->CLYellowCard = Model->CLRedCardBanCount = 0; }

void User::ClearWCL() {
    // Setting NationNum to 0 also means that he is no longer called up.
    Model->WCLYellowCard = Model->WCLRedCardBanCount = Model->NationNum = 0;
    StatisticsManager->Miss(&StatisticsSaveData::BattleCountInOneWorldCupWithGoal);
}

void User::RestChanged() {
    // An end time of 0 stands for no rest.
    if (GetSeasonRest().SeasonCdEndTime != 0) TrySendSeasonCdEndNotice();
    else TryRemoveSeasonCdEndNotice();
}

// A notice that would come at night is sent at eight o'clock. After the last season there is nothing to come back for.
void User::TrySendSeasonCdEndNotice() {
    constexpr int FirstHour = 8;
    if (Days().HasPlayedLastMatch()) return;
    engine::Date end = Tavo::TimeUtils::ToDateTime(BattleManager->SeasonCdEndTime);
    // A rest that ends at 3:20 is announced at 8:00 on the same day. Ends from 8:00 on keep their
    // time.
    if (end.hour < FirstHour) end = {end.year, end.month, end.day, FirstHour};
    NotificationPort* notices = NotificationPort::Find();
    // The footballer's id names the notice. TryRemoveSeasonCdEndNotice must use the same text to
    // cancel it.
    if (!notices || !notices->SendNotifications(std::to_string(Model->Id), {}, Lang::Get(LangID::NotifyMessage),
                                                Tavo::TimeUtils::ToUnixStamp(end)))
        engine::Log("Create Notification Failed!");
}

void User::TryRemoveSeasonCdEndNotice() {
    if (NotificationPort* notices = NotificationPort::Find()) notices->Cancel(std::to_string(Model->Id));
}

} // namespace Kickvale
