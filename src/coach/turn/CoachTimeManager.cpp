/*
 * Runs the coach's turns on top of Calendar. DoNext either returns to a match that still waits or
 * plays new days, and EndDays stores their number and calls OnTimeChange. While a match waits,
 * OnTimeChange only saves; the settlement of leagues, market, week and coach is left for a later
 * call, once the match is over. That is why _changeDays and _oldTime are members and part of the
 * save: the settlement may come long after the days it belongs to.
 */
#include "coach/turn/CoachTimeManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/honours/WorldHonorManager.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/events/CoachGameEventManager.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/market/MarketManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/turn/CoachDates.h"
#include "coach/world/CoachClubManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/GameTables.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

namespace {

// Handed to Calendar as a function, like RetireDay, so the table version is read at each call.
int64_t FirstDay() { return CoachConst::FIRST_DAY_TICK(GameTables::Csv_Version); }
int64_t RetireDay() { return CoachConst::RETIRE_DAY_TICK(GameTables::Csv_Version); }

CoachUserBattleManager& Matches() { return *CoachUser::Instance().BattleManager; }

} // namespace

CoachTimeManager::CoachTimeManager()
    : Calendar({FirstDay, RetireDay, CoachDates::Checks(), "103", "104",
                NotificationPort::Coach_Cd_Notification_Identifer, LangID::CoachCdNotifyContent}) {}

bool CoachTimeManager::IsTimeToRetire() const {
    const CoachUser& user = CoachUser::Instance();
    // Three things end the career: the last day of the calendar, the coach's own retirement, and a
    // lost job.
    return Calendar::IsTimeToRetire() || user.UserModel->IsRetire || user.ClubManager->HasLostJob();
}

// While the user's match is not over, it is shown again instead of a new turn.
engine::Routine<> CoachTimeManager::DoNext() {
    if (Matches().IsWaiting()) {
        AchievementManager::Instance().PauseAnnouncements(); // a match of his former club ends the turn at once
        Matches().ReturnToBattle();
    } else {
        // The hold lives to the end of this branch, so it also covers EndDays and is released
        // before ShowBattleUI opens a screen.
        SaveHold together;
        RecordManager::Instance().SaveOnTimeChange(); // here, so that a turn that fails is saved with its date as well
        // StartNext yields the number of days that went by, which EndDays keeps for the
        // settlement.
        EndDays(co_await StartNext());
    }
    ShowBattleUI();
}

void CoachTimeManager::PrepareTurn() {
    Matches().PrepareBattle();
    // Drops the screens of the last turn, so that they do not show up among the new results.
    CoachBattleResultUIManager::Instance().Clear();
}

engine::Routine<> CoachTimeManager::PlayDay() {
    // This method awaits nothing itself and only returns the league's routine. The injuries are
    // therefore checked at the call, before the day's matches are played. A coach without a club
    // skips the check.
    if (CoachClub* club = CoachUser::Instance().GetClub()) club->CheckInjured();
    return CoachLeagueManager::Instance().BattleByDate(GameTime::NowTime);
}

bool CoachTimeManager::HasBattle() const { return Matches().CurBattle != nullptr; }

void CoachTimeManager::ShowBattleUI() {
    // A waiting match goes first; the results are shown only when none waits. The screen below
    // gets a plain pointer, which CurBattle goes on owning.
    if (!Matches().IsWaiting()) return CoachBattleResultUIManager::Instance().ShowBattleEndUI();
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::FormationSettingUI,
                                 FormationSettingProperties{Matches().CurBattle.get()});
}

void CoachTimeManager::EndDays(int days) {
    // Stored before the call, because the settlement may be put off. If a turn stops after 3 days
    // at the user's match, OnTimeChange saves the 3 and settles nothing; the call after the match
    // then settles with 3.
    _changeDays = days;
    OnTimeChange();
}

void CoachTimeManager::OnTimeChange() {
    // The save below is made in both cases, so a career left before the match keeps its date and
    // its open days.
    if (!Matches().IsWaiting()) OnTimeChangeImpl(_changeDays);
    RecordManager::Instance().SaveOnTimeChange();
}

void CoachTimeManager::OnTimeChangeImpl(int days) {
    CoachUser& user = CoachUser::Instance();
    CoachLeagueManager::Instance().OnTimeChange();
    MarketManager::Instance().OnTimeChange();
    SettleWeek();
    user.OnTimeChange(days);
    // Honours are checked for the whole span from the old date to the present one, not just for
    // today.
    WorldHonorManager::Instance().CheckAllHonor(_oldTime, GameTime::NowTime);
    user.MessageManager->CheckTired(CoachHpNotEnoughMessage(user.GetClub() != nullptr));
    // CurBattle still tells here whether the turn had a match, so it must not be dropped before
    // this point.
    if (HasBattle()) CoachGameEventManager::Instance().TriggerUserGameEventBattleEnd();
    else CoachGameEventManager::Instance().TriggerUserGameEventWeek();
}

void CoachTimeManager::OnWeekChange() { CoachUser::Instance().OnWeekChange(); }

const LeagueManagerBase& CoachTimeManager::Leagues() const { return CoachLeagueManager::Instance(); }

void CoachTimeManager::Save() {
    CoachTimeSave save;
    save.NowTime = GameTime::NowTime;
    save.WeekSettleTime = _weekSettleTime;
    save.ChangeDays = _changeDays;
    save.OldTime = _oldTime;
    ILoadExtension::SaveData(save, true);
}

bool CoachTimeManager::LoadData() {
    std::optional<CoachTimeSave> save = ILoadExtension::LoadData<CoachTimeSave>();
    // Without a save the calendar stays as it was, and the caller learns it from false.
    if (!save) return false;
    LoadDate(save->NowTime, save->WeekSettleTime);
    _changeDays = save->ChangeDays;
    _oldTime = save->OldTime;
    return true;
}

void CoachTimeManager::DevSetNowTime(int64_t now) {
    _oldTime = GameTime::NowTime; // honours up to this day were given already
    GameTime::SetTime(now);
    // Settles directly with 0 days: a waiting match does not hold it up, and _changeDays keeps the
    // length of the last real turn.
    OnTimeChangeImpl(0);
}

// The user's matches are played without him.
engine::Routine<> CoachTimeManager::DoDevNext() {
    // The flag is lowered by the destructor, so it is also lowered when the awaited turn fails.
    // The object must be a local of this routine, because it then lives across the co_await until
    // the turn is done.
    struct PlayWithoutUser {
        PlayWithoutUser() { CoachUser::Instance().SetDevFlag(true); }
        ~PlayWithoutUser() { CoachUser::Instance().SetDevFlag(false); }
    } deputy;
    co_await Calendar::DoDevNext();
}

const League* CoachTimeManager::GetUserLeague() const {
    const CoachClub* club = CoachUser::Instance().GetClub();
    // Null for a coach without a club.
    return club ? CoachLeagueManager::Instance().GetDomesticLeague(club->LeagueId) : nullptr;
}

} // namespace Kickvale
