#include "career/turn/Calendar.h"

#include "career/achievements/AchievementManager.h"
#include "career/person/Person.h"
#include "career/person/SeasonCdTimeLogic.h"
#include "career/results/ScreenProperties.h"
#include "competitions/LeagueManagerBase.h"
#include "data/common/GameTime.h"
#include "data/common/PlatformPorts.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "persistence/AutoSave.h"

namespace Kickvale {

namespace {

constexpr int MostDays = 7; // of a turn

bool NoServerTime(const char* reason) {
    ErrorTips::NetwordErrorReason = reason;
    ErrorTips::RequireNetworkError();
    return false;
}

} // namespace

void Calendar::Begin() {
    GameTime::SetTime(_terms.firstDay());
    _weekSettleTime = _terms.firstDay() - GameConst::DAY;
    _datedChecks.Reset();
}

void Calendar::End() {
    _routines.Stop(_turn);
    GameTime::SetTime(0);
    _weekSettleTime = 0;
}

void Calendar::LoadDate(int64_t now, int64_t weekSettled) {
    bool isOfThisLife =
        now >= _terms.firstDay() - GameConst::YEAR && now <= _terms.retireDay() + GameConst::YEAR && weekSettled <= now;
    if (!isOfThisLife) throw std::runtime_error("its calendar shows a day that never comes");
    GameTime::SetTime(now);
    _weekSettleTime = weekSettled;
}

bool Calendar::IsTimeToRetire() const { return GameTime::NowTime >= _terms.retireDay(); }

bool Calendar::IsLastYear() const { return GameTime::NowTime >= _terms.retireDay() - GameConst::YEAR; }

// Without a club he may still find one, as long as the leagues play.
bool Calendar::HasPlayedLastMatch() const {
    if (IsTimeToRetire()) return true;
    if (!IsLastYear()) return false;
    auto plays = [](const League* league) { return league->NowSeason && league->NowSeason->State != SeasonState::END; };
    if (!GetUserLeague() && std::ranges::any_of(Leagues().GetNormalLeagues(), plays)) return false;
    for (int64_t day = GameTime::NowTime; day < _terms.retireDay(); day += GameConst::DAY)
        if (const auto* battle = Leagues().GetUserBattleByDate(day); battle && !battle->IsPlayed()) return false;
    return true;
}

// The rest after a season needs the server's time. When that was unknown at the season's end, it must be known now.
bool Calendar::CheckCDCreate() {
    Person& user = *Person::Current();
    if (user.IsSeasonRestSet()) return true;
    bool created = user.AddSeasonCd(user.GetSeasonRest().SeasonEndRoundId);
    user.SaveData();
    return created || NoServerTime(_terms.noTimeToBegin);
}

bool Calendar::CheckSeasonCd() {
    Person& user = *Person::Current();
    int64_t& end = user.GetSeasonRest().SeasonCdEndTime;
    if (end == 0) return true;
    int64_t now = TrustedTimePort::Now();
    if (now == TrustedTimePort::Unknown) return NoServerTime(_terms.noTimeToEnd);
    // The device's clock may have been ahead when the season ended: without this limit the rest would last for years.
    int seconds = SeasonCdTimeLogic::Get(user.Career(), user.GetSeasonRest().SeasonEndRoundId).seconds;
    end = std::min<int64_t>(end, now + seconds);
    if (now >= end) {
        user.ForceClearSeasonCd(); // also cancels a footballer's notice of its end
        return true;
    }
    if (NotificationPort* notices = NotificationPort::Find(); notices && !HasPlayedLastMatch())
        notices->SendNotifications(_terms.notice, Lang::Get(LangID::CdNotifyTitle), Lang::Get(_terms.noticeText), end);
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SeasonCdUI, SeasonCdUIProperties{now});
    return false;
}

void Calendar::Next() {
    if (IsRunning() || IsTimeToRetire() || !CheckCDCreate() || !CheckSeasonCd()) return;
    _turn = _routines.Start(Turn(DoNext()));
}

// The turn runs until its results have opened: another one before that would delete them, and their match. What has
// happened before a turn fails stays.
engine::Routine<> Calendar::Turn(engine::Routine<> days) {
    constexpr int UntilTheyOpen = 2; // frames: one asks for the next result, one for its screen
    _daysPass = true;
    try {
        co_await days;
    } catch (const std::exception& error) {
        engine::LogError("A turn has failed on {}: {}", GameTime::GetNowTimeDate(), error.what());
        ErrorTips::Show(LangID::ErrorSystemError);
    }
    _daysPass = false;
    for (int frame = 0; frame < UntilTheyOpen; ++frame) co_await engine::NextFrame();
}

// The day of the match does not count, because the user does not rest on it.
engine::Routine<int> Calendar::StartNext() {
    _nextType = NextType::WEEK;
    _oldTime = GameTime::NowTime;
    PrepareTurn();
    AchievementManager::Instance().PauseAnnouncements(); // until its results are shown
    for (int day = 1; day <= MostDays; ++day) {
        NewDay(day);
        co_await PlayDay();
        if (!HasBattle()) continue;
        _nextType = NextType::BATTLE;
        co_return day - 1;
    }
    co_return MostDays;
}

// A career's first turn begins with its first day, every other one with the day after the last.
void Calendar::NewDay(int index) {
    if (index == 1 && GameTime::NowTime == _terms.firstDay()) return;
    GameTime::NewDay();
    _datedChecks.Run();
}

void Calendar::SettleWeek() {
    if (GameTime::NowTime - _weekSettleTime < GameConst::WEEK) return;
    OnWeekChange();
    _weekSettleTime += GameConst::WEEK;
}

int64_t Calendar::GetPayDay() const { return _weekSettleTime + GameConst::WEEK; }

// Includes today's match as long as it is not played. The user's new club may have played today's while his former one
// still waited for him.
const BattleMiniData* Calendar::GetUserNextBattleInfo() const {
    for (int day = 0; day <= MostDays; ++day)
        if (const auto* battle = Leagues().GetUserBattleByDate(GameTime::NowTime + day * GameConst::DAY);
            battle && !battle->IsPlayed())
            return battle;
    return nullptr;
}

void Calendar::Dev_Next() {
    if (!IsRunning()) _turn = _routines.Start(Turn(DoDevNext()));
}

engine::Routine<> Calendar::DoDevNext() {
    constexpr int MostTurns = 11, LastMatchDay = 37;
    SaveHold together;
    for (int turn = 1;; ++turn) {
        if (IsTimeToRetire() || !CheckSeasonCd()) co_return;
        int days = co_await StartNext();
        EndDays(days);
        const League* league = GetUserLeague();
        const CourseBase* round = league ? league->GetNowRound() : nullptr;
        if (turn == MostTurns || !round || round->RoundName == LastMatchDay) break;
    }
    ShowTurn();
}

} // namespace Kickvale
