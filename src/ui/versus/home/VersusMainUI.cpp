/*
 * Drives the home screen of the versus mode. The constructor binds events and buttons,
 * OnPropertiesSet resets what belongs to one visit, and UpdateCurrentUI redraws the club, the
 * enrolment, the table and the matches from the state that VersusUser holds. Events about name,
 * time or match lead to the same redraw, while a change of the service only updates its flag.
 * Enroll and Withdraw wait for an answer of VersusSession before they touch the enrolment part.
 * OnUpdate watches for the moment at which the guide may open.
 */
#include "ui/versus/home/VersusMainUI.h"

#include "career/results/ScreenProperties.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/PlatformPorts.h"
#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "platform/start/SDKEvent.h"
#include "shell/GameManager.h"
#include "ui/common/ReturnToSaves.h"
#include "ui/common/UIController.h"
#include "ui/versus/VersusLines.h"
#include "ui/widgets/LeagueLines.h"
#include "versus/VersusSession.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/season/VersusMatchProperties.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusMainUI> entry{ScreenIds::VersusMainUI};

VersusUser& Me() { return VersusUser::Instance(); }
void Open(std::string_view screen) { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); }

// Opens a screen of the running league, or says that there is none yet.
void OpenOfSeason(std::string_view screen) {
    if (Me().GetCurrentSeason()) Open(screen);
    else ErrorTips::Show(LangID::VersusWaitSeason);
}

// The service's time, converted to the clock that countdowns use.
int64_t OnCountdown(int64_t time) {
    // Keeps the distance to now: if the service's clock shows 1000 and the trusted one 5000, a
    // time of 1060 becomes 5060, still 60 ahead.
    return TrustedTimePort::Now() + time - VersusTimeManager::Instance().ServerGameTime;
}

// Steps count as done also when the player did them without the guide: when he has enrolled with friends, or has been
// to the market and has a line-up. After his first match he has one in any case.
bool IsDone(TutorialId step) {
    const VersusTutorialManager& guide = VersusTutorialManager::Instance();
    if (guide.IsTutored(step)) return true;
    if (step == TutorialId::VersusOperateTip)
        return guide.IsTutored(TutorialId::VersusOperate) && !Me().MyClubBase->FormationPosition.empty();
    return step == TutorialId::VersusEnroll && (Me().IsInEnrollStatus() || Me().IsInGameStatus());
}

// The guide helps in the first league only, also while it is played, as it may begin at once.
TutorialId CheckCurrentTutorial() {
    // The order matters, as the first step that is not done is returned. VersusOperateTip counts
    // as done through its own mark, or through that of VersusOperate together with a line-up.
    // VersusOperate is therefore returned only when the tip has a mark of its own.
    if (Me().IsRookie && !Me().IsInGameOverStatus())
        for (TutorialId step : {TutorialId::VersusStart, TutorialId::VersusEnroll, TutorialId::VersusOperateTip,
                                TutorialId::VersusOperate})
            if (!IsDone(step)) return step;
    return TutorialId::VersusEnded;
}

// The next match begins within half a minute, or its result is late.
bool IsKickOffNear() {
    constexpr int TimeToTalk = 30;
    const VersusSeason* season = Me().IsInGameStatus() ? Me().GetCurrentSeason() : nullptr;
    const VersusBattleMiniData* next =
        season ? VersusRounds::GetNextBattle(season->RoundSchedule, Me().ClubId()) : nullptr;
    // A time that has passed gives a negative difference and so counts as near too. With 29
    // seconds left the answer is true, with 30 it is false, and without a running league or a next
    // match it is false as well.
    return next && next->Time - VersusTimeManager::Instance().ServerGameTime < TimeToTalk;
}

} // namespace

VersusMainUI::VersusMainUI() {
    for (std::string_view change : {EventConfig::VersusNameAndIconChanged, EventConfig::VersusTimeChange,
                                    EventConfig::VersusMatchChange, EventConfig::ShowNextBattleEndUI})
        Listen(change, [this] { UpdateCurrentUI(); });
    Listen(EventConfig::VersusServiceChange, [this] { ShowServiceState(); });
    Listen(EventConfig::VersusEnroll, [this](const EventArgs& args) {
        // VersusEnrollPswdUI sends its digits as int64_t, the type that is asked for here. Without
        // such an argument Enroll gets 0, as it does from enrollBtn.
        const int64_t* code = args.Find<int64_t>(0);
        Start(Enroll(code ? static_cast<int>(*code) : 0));
    });

    nameIconBtn.OnClick([] { Open(ScreenIds::VersusChangeNameUI); });
    sponsorBtn.OnClick([] { Open(ScreenIds::VersusSponsorUI); });
    moreScheduleBtn.OnClick([] { OpenOfSeason(ScreenIds::VersusScheduleUI); });
    moreRankBtn.OnClick([] { OpenOfSeason(ScreenIds::VersusLeagueRankUI); });
    awardBtn.OnClick([] { OpenOfSeason(ScreenIds::VersusLeagueAwardUI); });
    rookieBtn.OnClick([] { // the first league has rules of its own
        Open(Me().IsRookie ? ScreenIds::VersusRookieUI : ScreenIds::VersusLeagueIntroductionUI);
    });
    setBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI, UserSetProperties{.inGame = true});
    });
    devBtn.OnClick([] { Open(ScreenIds::VersusDevUI); });
    enrollBtn.OnClick([this] { Start(Enroll(0)); });
    enrollByPswdBtn.OnClick([] { Open(ScreenIds::VersusEnrollPswdUI); });
    enrollGrayBtn.OnClick([this] { OnBtnWithdrawEnroll(); });
}

void VersusMainUI::OnPropertiesSet() {
    Me().RepairMoney();
    SetWithdrawPresses(0);
    // Forgets the round for which the table was scrolled, so that SetRank centres it on the
    // player's club again after an opening, even if no round was played in between.
    _shownRound = -1;
    devBtn.SetActive(GameManager::DebugModel);
    place.Show();
    ShowServiceState();
    UpdateCurrentUI();
}

void VersusMainUI::UpdateCurrentUI() {
    const VersusSeason* season = Me().GetCurrentSeason();
    // Has to run before SetRank, because both write gradeText: the news of a certain title or
    // promotion replaces the grade set here.
    SetClubIconAndName();
    UpdateEnrollUI();
    SetRank(season);
    if (season) {
        SetNextMatch(*season);
        SetLastMatch(*season);
    }
}

void VersusMainUI::SetClubIconAndName() {
    clubIcon.SetPicture(ResPath::CLUB_ICON, Me().ClubIcon());
    clubName.SetText(Me().ClubName());
    // A season can still be there after its end, so its league name is used only while the club is
    // playing. Otherwise the club's own grade is shown.
    const VersusSeason* season = Me().IsInGameStatus() ? Me().GetCurrentSeason() : nullptr;
    gradeText.SetText(season ? LeagueNameOf(*season)
                             : VersusFunctionHelper::GetLeagueGradeInShow(Me().ClubGrade(), true));
}

void VersusMainUI::UpdateEnrollUI() {
    int64_t now = VersusTimeManager::Instance().ServerGameTime;
    bool isPlaying = Me().IsInGameStatus(), isEnrolled = Me().IsInEnrollStatus();
    centerNextMatch.SetActive(isPlaying);
    centerEnroll.SetActive(!isPlaying);
    Set("isEnrolled", isEnrolled);
    Set("code", int64_t{VersusSession::CodeToShare()});
    const VersusSeason* season = Me().GetCurrentSeason();
    // 0 means that there is no final rank, because there is no season or it has not ended.
    // finalRank then stays empty and isChampion false.
    int finalRank = season && season->IsEnd() ? season->GetClubLeagueRank(Me().ClubId()) : 0;
    Set("isChampion", finalRank == 1);
    Set("finalRank", finalRank > 0 ? RankString(finalRank) : "");
    // The rest prepares the next league. It is skipped during play also because both countdowns
    // write the same isDue, which then belongs to the next match.
    if (isPlaying) return;
    int64_t grouping = Me().NextGroupTime(now);
    CountDown(_grouping, grouping);
    std::string grade = VersusFunctionHelper::GetLeagueGradeInShow(Me().ClubGrade(), true);
    int league = VersusFunctionHelper::GetTodayLeagueID(now, Me().FirstLeagueTime);
    enrollGroupTip.Set("draw",
                       isEnrolled ? Lang::Get(LangID::VersusGroupTime, {{"Time", MomentOf(grouping)}}) : "");
    enrollGroupTip.Set("grade", grade);
    // Alone at his service, he waits for nobody.
    int64_t begin = Tavo::ServiceChoice::SharedService().empty() ? DayTable::LatestBegin(now) : grouping + 1;
    enrollGroupTip.Set("days", VersusScheduleHelper::MakeSeasonTitle(begin, Me().IsRookie));
    enrollGroupTip.Set(
        "league", Lang::Get(LangID::WaitEnrollTip, {{"LeagueId", std::to_string(league)}, {"LeagueGrade", grade}}));
    // Friends have the same league. It is one for beginners only if none of them has played a season.
    Set("beginnerMinutes", VersusScheduleHelper::MinutesBetweenRounds(now, Me().IsRookie));
    Set("minutes", VersusScheduleHelper::MinutesBetweenRounds(now, false));
}

void VersusMainUI::CountDown(Countdown& countdown, int64_t time) {
    // Sets the flag in both directions, so that a true left by an earlier countdown is cleared
    // when the new time lies ahead. A time equal to now is due already.
    Set("isDue", time <= VersusTimeManager::Instance().ServerGameTime);
    countdown.Start(OnCountdown(time), [this] { Set("isDue", true); });
}

void VersusMainUI::ShowServiceState() { Set("isServiceDown", !VersusService::IsAnswering()); }

void VersusMainUI::SetNextMatch(const VersusSeason& season) {
    const VersusBattleMiniData* battle = VersusRounds::GetNextBattle(season.RoundSchedule, Me().ClubId());
    // The pointer serves as the flag: without a next match the view and its button are hidden, and
    // the lines that read the battle are skipped.
    nextMatch.SetActive(battle);
    nextMatchBtn.SetActive(battle);
    if (!battle) return;
    _sides.Show(FixtureOf(season, *battle));
    View(*this, "homeTeam").Set("rank", RankOf(season, battle->HomeId));
    View(*this, "awayTeam").Set("rank", RankOf(season, battle->AwayId));
    Set("kickOff", MomentOf(battle->Time));
    Set("round", battle->Round());
    CountDown(_countdown, battle->Time);
    // The press comes after this method has returned, so the season and the battle must still
    // exist then. They are not copied into the handler.
    nextMatchBtn.OnClick([&season, battle] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusMatchPreviewUI,
                               VersusMatchPreviewProperties(season, *battle));
    });
}

void VersusMainUI::SetLastMatch(const VersusSeason& season) {
    VersusRounds::Battles last = VersusRounds::GetLastBattle(season.RoundSchedule, Me().ClubId(), 1);
    lastMatchBtn.SetActive(!last.empty());
    lastMatchNone.SetActive(last.empty());
    if (last.empty()) return;
    const VersusBattleMiniData& battle = *last.front();
    // A copy of the line, adapted to this place: the player's club is not highlighted, and the
    // note tells its reward from the match with a plus sign in front.
    FixtureLine line = FixtureOf(season, battle);
    line.highlightsOwn = false;
    line.note = "+" + StringUtil::MoneyToString(battle.GetReward(Me().ClubId()));
    lastMatch.Show(line, 0);
    lastMatchBtn.OnClick([&season, &battle] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusBattleDetailUI,
                               VersusBattleDetailProperties(season, battle));
    });
}

void VersusMainUI::SetRank(const VersusSeason* season) {
    Set("hasSeason", season != nullptr);
    std::vector<TableLine> table = season ? TableOf(*season) : std::vector<TableLine>();
    // An empty text means that nothing is certain, as is the case whenever the club is not
    // playing. "title" selects the message for the title, and any other text the one for
    // promotion.
    std::string_view certain = Me().IsInGameStatus() ? SecuredPlaceOf(table) : "";
    Set("isCertain", !certain.empty());
    if (!certain.empty())
        gradeText.SetText(Lang::Get(certain == "title" ? LangID::TitleIsCertain : LangID::PromotionIsCertain));
    if (!season) return;
    rankList.UpdateData(std::move(table));
    // Stores the round and compares the one before it. With 4 stored and 5 played the table is
    // centred; the next redraw finds 5 and leaves the player's scrolling alone.
    if (std::exchange(_shownRound, season->CurrentRoundPlayed) == season->CurrentRoundPlayed) return;
    // Ranks begin at 1 but rows at 0, so the club in third place is in row 2. The rows have to be
    // updated before this.
    rankList.Centre(season->GetClubLeagueRank(Me().ClubId()) - 1);
}

// Opens the guide as soon as the home screen is free and no match is near.
void VersusMainUI::OnUpdate() {
    TutorialId step = CheckCurrentTutorial();
    bool isFree = step != TutorialId::VersusEnded && !UIController::Instance().IsHubCovered() &&
                  !VersusSession::Instance().IsProcessing() && !IsKickOffNear();
    // Only the change from not free to free opens the guide; otherwise it would be opened again in
    // every frame. The flag is stored in each call, so the guide can speak again after the hub was
    // covered or a match was near.
    if (!std::exchange(_isFree, isFree) || !isFree) return;
    EventManager::Dispatch(EventConfig::VersusStartTutorial);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI, TutorialProperties{step});
}

engine::Routine<> VersusMainUI::Enroll(int code) {
    // Presses made before this enrolment must not count towards withdrawing it.
    SetWithdrawPresses(0);
    int state = co_await VersusSession::Instance().Enroll(code);
    UpdateEnrollUI();
    if (state == VersusErrorCode::ENROLL_VER_TOO_LOW) AskForUpdate();
    else if (state != VersusErrorCode::OK) ShowVersusError(state);
}

void VersusMainUI::AskForUpdate() {
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::TutorialUI);
    // The question is of the type without cancel. Confirming it first requests the update and then
    // leads back to the saves.
    SecondaryConfirmationProperties question{.description = Lang::Get(LangID::VersusEntrollVersionLowError)};
    question.type = SecondaryConfirmationProperties::Type::NoCancel;
    question.interrupts = true;
    question.confirmAction = [] {
        EventManager::Dispatch(SDKEvent::ForceUpdate);
        ReturnToSaves();
    };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(question));
}

// Withdraws the club only after several presses, so that nobody does it by accident. After the first one the button
// says how many are left.
void VersusMainUI::OnBtnWithdrawEnroll() {
    SetWithdrawPresses(_withdrawPresses + 1);
    if (_withdrawPresses < Presses) return;
    // Cleared before the request starts, so that a press made while the answer is awaited counts
    // as the first of a new series.
    SetWithdrawPresses(0);
    Start(Withdraw());
}

// The layout gets the presses that are left: with Presses at 10, the first press gives 9 and the
// ninth gives 1. No press at all gives 0 instead of 10, so the button tells a number only once a
// series has begun.
void VersusMainUI::SetWithdrawPresses(int presses) {
    _withdrawPresses = presses;
    Set("pressesLeft", presses > 0 ? Presses - presses : 0);
}

engine::Routine<> VersusMainUI::Withdraw() {
    int state = co_await VersusSession::Instance().Withdraw();
    if (state == VersusErrorCode::OK) UpdateEnrollUI();
}

} // namespace Kickvale
