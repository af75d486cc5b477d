/*
 * Runs a turn of the player career on top of Calendar. DoNext waits for StartNext, passes the
 * elapsed days through OnTimeChange to the leagues, the user and the honours, then triggers
 * events, saves and announces the results. EndDays and ShowTurn offer the day change and the
 * ending as separate steps, without the events. GameTime::NowTime holds the date, while _oldTime
 * and _nextType carry the turn's state between the steps.
 */
#include "player/turn/TimeManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/honours/WorldHonorManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/tables/GameTables.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/PlayerDates.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

int64_t FirstDay() { return GameConst::FIRST_DAY_TICK(GameTables::Csv_Version); }
int64_t RetireDay() { return GameConst::RETIRE_DAY_TICK(GameTables::Csv_Version); }

} // namespace

// The first and the last day are passed as functions, so the table version is read when they are
// called, not when the singleton is built.
TimeManager::TimeManager()
    : Calendar({FirstDay, RetireDay, PlayerDates::Checks(), "107", "108",
                NotificationPort::Player_Cd_Notification_Identifer, LangID::PlayerCdNotifyContent}) {}

void TimeManager::LoadData(const TimeSaveData& data) { LoadDate(data.NowTime, data.WeekSettleTime); }

TimeSaveData TimeManager::PackData() const { return {.NowTime = GameTime::NowTime, .WeekSettleTime = _weekSettleTime}; }

engine::Routine<> TimeManager::DoNext() {
    constexpr double BeforeResults = 0.25;
    {
        // Lives until the end of this block, so it covers the day change, the events and
        // SaveRecord, and is gone before the results are shown.
        SaveHold together;
        int days = co_await StartNext();
        OnTimeChange(days, _nextType);
        TriggerEvent();
        // Money is read after the day change and the events, so what they earn or cost counts in
        // this turn's check.
        AchievementManager::Instance().Check(AchievementId::Money, Tavo::EventArgs(User::Instance().GetMoney()));
        RecordManager::Instance().SaveRecord();
    }
    BattleResultUIManager::Instance().MakeBattleResultUIList();
    co_await engine::Seconds(BeforeResults);
    EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
}

void TimeManager::PrepareTurn() {
    User::Instance().BattleManager->PrepareBattle();
    BattleResultUIManager::Instance().Clear();
}

engine::Routine<> TimeManager::PlayDay() { return LeagueManager::Instance().BattleByDate(GameTime::NowTime); }

bool TimeManager::HasBattle() const { return User::Instance().BattleManager->CurBattle != nullptr; }

// The honours are checked for the span from _oldTime to NowTime, so both must be set before this
// is called. The leagues move on before the week is settled and the user follows.
void TimeManager::OnTimeChange(int days, int nextType) {
    LeagueManager::Instance().OnTimeChange();
    SettleWeek();
    User::Instance().OnTimeChange(days, nextType);
    WorldHonorManager::Instance().CheckAllHonor(_oldTime, GameTime::NowTime);
    User::Instance().MessageManager->CheckTired(HpNotEnoughMessage());
    OnCheckRetireMessage();
}

void TimeManager::OnWeekChange() { User::Instance().OnWeekChange(); }

// Tells the footballer how many years are left: in the last ones, after each turn until 21 January.
void TimeManager::OnCheckRetireMessage() {
    constexpr int LastDay = 21, LongestNotice = 4;
    engine::Date now = Tavo::TimeUtils::ToDateTime(GameTime::NowTime);
    if (now.month != 1 || now.day > LastDay) return;
    // Only the years are compared: with retirement in 2040, 10 January 2037 leaves 3.
    int yearsLeft = Tavo::TimeUtils::ToDateTime(RetireDay()).year - now.year;
    if (yearsLeft < 0 || yearsLeft > LongestNotice) return;
    // Counts downwards from ThirtyRetireTip: 0 years left takes that id itself and 4 the one four
    // below, so these five ids must stay adjacent and in this order.
    auto text = static_cast<LangID>(static_cast<int>(LangID::ThirtyRetireTip) - yearsLeft);
    TextMap values = {{"PlayerName", User::Instance().Model->Name()}, {"RetireYear", std::to_string(yearsLeft)}};
    User::Instance().AddMessage(UserMessage::Make(MessageType::USER_GAME_EVENT, text, values));
}

// Does nothing until the tutorial has ended. A weekly turn gets only the weekly event; other turns
// get the battle-end event and then the contract poaching.
void TimeManager::TriggerEvent() {
    if (!TutorialManager::Instance().IsTutored(TutorialId::TutorialEnd)) return;
    if (_nextType == NextType::WEEK) return GameEventManager::Instance().TriggerUserGameEventWeek();
    GameEventManager::Instance().TriggerUserGameEventBattleEnd();
    User::Instance().ClubManager->TriggerContractPoaching();
}

const LeagueManagerBase& TimeManager::Leagues() const { return LeagueManager::Instance(); }

bool TimeManager::IsWCLBattleDay(int64_t date) const {
    const WorldCupLeague* worldCup = LeagueManager::Instance().GetWorldCupLeague();
    return worldCup && worldCup->NowSeason && worldCup->NowSeason->IsBattleDay(date);
}

// Applies a new date without a turn: zero days are passed on, and neither TriggerEvent nor
// SaveRecord is called here.
void TimeManager::DevSetNowTime(int64_t time) {
    _oldTime = GameTime::NowTime; // honours up to this day were given already
    GameTime::SetTime(time);
    OnTimeChange(0, NextType::WEEK);
}

void TimeManager::EndDays(int days) { OnTimeChange(days, _nextType); }

void TimeManager::ShowTurn() {
    RecordManager::Instance().SaveRecord();
    BattleResultUIManager::Instance().MakeBattleResultUIList();
    EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
}

const League* TimeManager::GetUserLeague() const { return User::Instance().ClubManager->GetLeague(); }

} // namespace Kickvale
