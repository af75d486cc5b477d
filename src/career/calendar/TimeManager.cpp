/*
 * Moves the career's calendar forward in turns, each run as a routine so that matches can be
 * awaited. Next checks whether a turn is allowed, StartNext lets the days pass, OnTimeChange
 * settles what those days brought, and then events, saving and the result screens follow.
 * StartNext also sets _oldTime and _nextType, which the later steps read, so it must come first.
 * GameTime::NowTime is the clock that all of them share, and _weekSettleTime marks how far the
 * weekly settlement has come.
 */
#include "career/calendar/TimeManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/calendar/BattleResultUIManager.h"
#include "career/club/UserClubManager.h"
#include "career/events/GameEventManager.h"
#include "career/honours/WorldHonorManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/inbox/UserMessageManager.h"
#include "career/player/User.h"
#include "career/player/UserBattleManager.h"
#include "career/player/UserModel.h"
#include "data/common/PlatformPorts.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr int MostDays = 7; // of a turn

int64_t FirstDay() { return GameConst::FIRST_DAY_TICK(GameTables::Csv_Version); }
int64_t RetireDay() { return GameConst::RETIRE_DAY_TICK(GameTables::Csv_Version); }

} // namespace

void TimeManager::Init() {
    GameTime::SetTime(FirstDay());
    // The mark lies a day before the start because the first day counts too. After seven days
    // without a match the clock stands at the first day plus six, which is a full week from the
    // mark.
    _weekSettleTime = FirstDay() - GameConst::DAY;
    // Fresh guards, so that the dates noted in one career do not hold back the checks of the next.
    _datedChecks = {};
}

void TimeManager::Logout() {
    // The turn is stopped before the clock is reset, or it could go on with a time of 0.
    _routines.Stop(_turn);
    GameTime::SetTime(0);
    _weekSettleTime = 0;
}

void TimeManager::LoadData(const TimeSaveData& data) {
    GameTime::SetTime(data.NowTime);
    _weekSettleTime = data.WeekSettleTime;
}

TimeSaveData TimeManager::PackData() const { return {GameTime::NowTime, _weekSettleTime}; }

// --- Whether there is a turn -----------------------------------------------------------------------------------

bool TimeManager::IsTimeToRetire() const { return GameTime::NowTime >= RetireDay(); }

bool TimeManager::IsLastYearToRetire() const { return GameTime::NowTime >= RetireDay() - GameConst::YEAR; }

// The rest after a season needs the server's time. When that was unknown at the season's end, it must be known now.
bool TimeManager::CheckCDCreate() {
    User& user = User::Instance();
    if (user.Model->CreateCd) return true;
    bool created = user.AddSeasonCd(user.BattleManager->SeasonEndRoundId);
    // Saved whether or not the rest could be created.
    RecordManager::Instance().SaveRecord();
    if (created) return true;
    ErrorTips::NetwordErrorReason = "107";
    ErrorTips::RequireNetworkError();
    return false;
}

bool TimeManager::CheckSeasonCd() {
    // A reference, so setting it to 0 below ends the rest in the battle manager itself. Later
    // turns then pass the first test and need no server time.
    int64_t& end = User::Instance().BattleManager->SeasonCdEndTime;
    if (end == 0) return true;
    int64_t now = TrustedTimePort::Now();
    if (now == TrustedTimePort::Unknown) {
        ErrorTips::NetwordErrorReason = "108";
        ErrorTips::RequireNetworkError();
        return false;
    }
    // The rest is over at the very second it ends. Before that, the user gets a notification for
    // that time and the screen that tells of the rest.
    if (now >= end) {
        end = 0;
        return true;
    }
    if (NotificationPort* notices = NotificationPort::Find())
        notices->SendNotifications("Player_Cd", Lang::Get(LangID::CdNotifyTitle),
                                   Lang::Get(LangID::PlayerCdNotifyContent), end);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SeasonCdUI, SeasonCdUIProperties{now});
    return false;
}

// --- The turn --------------------------------------------------------------------------------------------------

void TimeManager::Next() {
    // The order matters. The first two tests have no side effects, while the last two can save,
    // show an error or open a screen, and should not do so when there can be no turn anyway. The
    // rest must also be created before it can be checked.
    if (IsRunning() || IsTimeToRetire() || !CheckCDCreate() || !CheckSeasonCd()) return;
    _turn = _routines.Start(DoNext());
}

engine::Routine<> TimeManager::DoNext() {
    constexpr double BeforeResults = 0.25;
    {
        // The hold covers the days, their settlement, the events and the save, and ends with this
        // block, before the screens are listed.
        SaveHold together;
        int days = co_await StartNext();
        OnTimeChange(days, _nextType);
        TriggerEvent();
        AchievementManager::Instance().Check(AchievementId::Money, Tavo::EventArgs(User::Instance().Model->Money));
        RecordManager::Instance().SaveRecord();
    }
    BattleResultUIManager::Instance().MakeBattleResultUIList();
    co_await engine::Seconds(BeforeResults);
    EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
}

// The day of the match does not count: he has no rest on it.
engine::Routine<int> TimeManager::StartNext() {
    UserBattleManager& battles = *User::Instance().BattleManager;
    _nextType = NextType::WEEK;
    _oldTime = GameTime::NowTime;
    battles.PrepareBattle();
    // Reports of the last turn are dropped before the first day runs, so that they do not mix with
    // those the new days bring.
    BattleResultUIManager::Instance().Clear();
    for (int day = 1; day <= MostDays; ++day) {
        NewDay(day);
        co_await LeagueManager::Instance().BattleByDate(GameTime::NowTime);
        if (!battles.CurBattle) continue;
        _nextType = NextType::BATTLE;
        // A match on day 3 returns 2, one on day 1 returns 0. Without a match all seven days
        // count.
        co_return day - 1;
    }
    co_return MostDays;
}

// A career's first turn begins with its first day, every other one with the day after the last.
void TimeManager::NewDay(int index) {
    // On that first day the clock stays where it is and the dated checks do not run.
    if (index == 1 && GameTime::NowTime == FirstDay()) return;
    GameTime::NewDay();
    _datedChecks.Run();
}

// --- After the days --------------------------------------------------------------------------------------------

void TimeManager::OnTimeChange(int days, int nextType) {
    LeagueManager::Instance().OnTimeChange();
    OnWeekChange();
    User::Instance().OnTimeChange(days, nextType);
    // Honours are checked for the span from the start of the turn to now, so _oldTime must still
    // hold the start.
    WorldHonorManager::Instance().CheckAllHonor(_oldTime, GameTime::NowTime);
    OnCheckMessage();
    OnCheckRetireMessage();
}

void TimeManager::OnWeekChange() {
    if (GameTime::NowTime - _weekSettleTime < GameConst::WEEK) return;
    User::Instance().OnWeekChange();
    // The mark moves by exactly a week, not to the present, so surplus days carry over: settling
    // after 9 days leaves 2 for the next week. One step per call is enough for a normal turn,
    // which lasts seven days at most.
    _weekSettleTime += GameConst::WEEK;
}

void TimeManager::OnCheckMessage() {
    UserMessageManager& inbox = *User::Instance().MessageManager;
    bool tired = User::Instance().Model->HP < GameConst::HP_CHECK_FOR_VIDEO;
    // A week must pass between two of these messages, however long he stays tired.
    if (!tired || GameTime::NowTime < inbox.SendHpMessageTime + GameConst::WEEK) return;
    inbox.SendHpMessageTime = GameTime::NowTime;
    inbox.AddMessage(HpNotEnoughMessage());
}

// In the first weeks of each of his last years he is told how many are left.
void TimeManager::OnCheckRetireMessage() {
    constexpr int FirstYear = 2037, LastDay = 21, LongestNotice = 4;
    engine::Date now = Tavo::TimeUtils::ToDateTime(GameTime::NowTime);
    if (now.year < FirstYear || now.month != 1 || now.day > LastDay) return;
    int yearsLeft = Tavo::TimeUtils::ToDateTime(RetireDay()).year - now.year;
    if (yearsLeft < 0 || yearsLeft > LongestNotice) return;
    // The texts are found by arithmetic: with 0 years left it is ThirtyRetireTip itself, with 4
    // left the value four before it. These five values of LangID must stay adjacent and in this
    // order.
    auto text = static_cast<LangID>(static_cast<int>(LangID::ThirtyRetireTip) - yearsLeft);
    TextMap values = {{"PlayerName", User::Instance().Model->Name()}, {"RetireYear", std::to_string(yearsLeft)}};
    User::Instance().MessageManager->AddMessage(UserMessage::Make(MessageType::USER_GAME_EVENT, text, values));
}

// No events come before the tutorial is finished. After a week without a match there is only the
// weekly event; after a match, other clubs may also try to lure him away.
void TimeManager::TriggerEvent() {
    if (!TutorialManager::Instance().IsTutored(TutorialId::TutorialEnd)) return;
    if (_nextType == NextType::WEEK) return GameEventManager::Instance().TriggerUserGameEventWeek();
    GameEventManager::Instance().TriggerUserGameEventBattleEnd();
    User::Instance().ClubManager->TriggerContractPoaching();
}

// --- What lies ahead -------------------------------------------------------------------------------------------

const BattleMiniData* TimeManager::GetUserNextBattleInfo() const {
    // The search starts with tomorrow and includes the seventh day, so the first match found is
    // the nearest one.
    for (int day = 1; day <= MostDays; ++day)
        if (const BattleMiniData* battle =
                LeagueManager::Instance().GetUserBattleByDate(GameTime::NowTime + day * GameConst::DAY))
            return battle;
    return nullptr;
}

bool TimeManager::IsWCLBattleDay(int64_t date) const {
    const WorldCupLeague* worldCup = LeagueManager::Instance().GetWorldCupLeague();
    return worldCup && worldCup->NowSeason && worldCup->NowSeason->IsBattleDay(date);
}

// --- For the developer -----------------------------------------------------------------------------------------

void TimeManager::DevSetNowTime(int64_t time) {
    // The start is moved up to the present before the jump, so that the honour check covers only
    // the span jumped over.
    _oldTime = GameTime::NowTime; // honours of earlier years were given
    GameTime::SetTime(time);
    OnTimeChange(0, NextType::WEEK);
}

void TimeManager::Dev_Next() {
    if (!IsRunning()) _turn = _routines.Start(DoDevNext());
}

engine::Routine<> TimeManager::DoDevNext() {
    constexpr int MostTurns = 11, LastMatchDay = 37;
    SaveHold together;
    for (int turn = 1;; ++turn) {
        if (IsTimeToRetire() || !CheckSeasonCd()) co_return;
        int days = co_await StartNext();
        OnTimeChange(days, _nextType);
        const League* league = User::Instance().ClubManager->GetLeague();
        const CourseBase* round = league ? league->GetNowRound() : nullptr;
        // Stops after eleven turns, when there is no current round, or at the last match day.
        // StartNext clears the results each time, so the screens shown afterwards are those of the
        // last turn.
        if (turn == MostTurns || !round || round->RoundName == LastMatchDay) break;
    }
    RecordManager::Instance().SaveRecord();
    BattleResultUIManager::Instance().MakeBattleResultUIList();
    EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
}

} // namespace Kickvale
