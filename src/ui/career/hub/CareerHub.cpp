/*
 * Runs the hub page of a career: events refresh single parts of it, and its buttons start turns. A
 * click passes through `BeginTurn`, which checks whether the turn may start, blocks the buttons
 * and moves the calendar on. While the turn runs, several listeners hold their updates back, so
 * that the hub does not give results away early. Later events refresh the date, flash the mask,
 * call `AfterResults` and reveal the crown. `_turnTime` and `_givenUp` carry over between turns:
 * one tells new messages from old, the other remembers which contract end the player has accepted.
 */
#include "ui/career/hub/CareerHub.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/Inbox.h"
#include "career/results/ScreenProperties.h"
#include "career/turn/Calendar.h"
#include "competitions/cups/CupBase.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "engine/Settings.h"
#include "platform/start/SDKConfigUploadLog.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "screen/Clips.h"
#include "screen/HeldPress.h"
#include "shell/GameManager.h"
#include "ui/career/profile/RetireUI.h"
#include "ui/common/AudioManager.h"
#include "ui/common/UIController.h"
#include "ui/guide/DiamondAnimUI.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/DiamondCount.h"
#include "ui/widgets/LeagueLines.h"
#include "ui/widgets/ScreenUtil.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

constexpr double HeldPause = 0.6; // seconds between two turns of a button that is held down
// Set once the player has skipped reports by holding the button down.
constexpr std::string_view HoldKey = "hasHeldTheButton";

const CareerMode& Mode() { return CareerMode::Current(); }
Person& Me() { return *Person::Current(); }

// The row of the competition that a match belongs to.
int LeagueOf(const BattleMiniData& match) {
    // Any match that is not of the two cups counts for the league of the player's club, so there
    // must be a club in that case.
    switch (match.LeagueType) {
    case BattleType::WORLD_CUP: return LeagueType::WORLD_CUP;
    case BattleType::CHAMPIONS_LEAGUE: return LeagueType::CHAMPIONS_LEAGUE;
    default: return Mode().Clubs().GetClub()->LeagueId;
    }
}

std::string RankOf(const ClubBase& club) {
    // A place of 0 or less means no rank, and gives an empty text.
    int place = Mode().World().GetPlace(club);
    return place > 0 ? RankString(place) : std::string();
}

// Walks through the club's fixtures in order: each played one adds a result, and the first
// unplayed one supplies the opponent and ends the walk. Without a club the line stays empty.
WeekLine WeekOf(const ClubBase* club) {
    constexpr size_t Remembered = 5;
    constexpr int64_t Soon = 5 * GameConst::WEEK;
    WeekLine week;
    if (!club) return week;
    const LeagueBase* league = FindLeague(club->LeagueId);
    bool isOver = !league || !league->GetNowSeason() || league->GetNowSeason()->State == SeasonState::END;
    std::vector<std::string_view> results;
    for (const BattleMiniData* fixture : Mode().World().GetSeasonCourse(*club)) {
        FixtureLine match = FixtureOf(*fixture, true);
        if (!match.played) {
            // The cup is drawn before the league: its first match is not the next one.
            if (isOver && fixture->Time > GameTime::NowTime + Soon) break;
            const bool isHome = week.isHome = match.own == "home";
            const ClubBase* opponent = Mode().World().FindClub(isHome ? fixture->AwayId : fixture->HomeId);
            week.opponent = isHome ? match.awayName : match.homeName;
            week.opponentIcon = isHome ? match.awayIcon : match.homeIcon;
            // Places are compared within one league, so an opponent from another league gets no
            // rank.
            if (opponent && opponent->LeagueId == club->LeagueId) week.opponentRank = RankOf(*opponent);
            // An unplayed fixture carries its date in `score`.
            week.date = match.score;
            break;
        }
        // An empty winner means a draw, so it is tested before the winner is compared with the own
        // side.
        results.push_back(match.winner.empty() ? "drawn" : match.winner == match.own ? "won" : "lost");
    }
    // Keeps the latest five: of 8 results those from index 3 on. The minimum stops the start from
    // falling before the first result when there are fewer than five.
    week.results.assign(results.end() - ptrdiff_t(std::min(results.size(), Remembered)), results.end());
    week.rank = RankOf(*club);
    return week;
}

} // namespace

CareerHub::CareerHub(std::string_view id) : Panel(id) {
    // A running turn moves the clock before its results have been shown, so the date and the money
    // wait until it is over.
    Listen(EventConfig::TimeChange, [this] {
        if (!IsBusy()) SetDate();
    });
    Listen(EventConfig::Money, [this] {
        if (!IsBusy()) SetMoney();
    });
    Listen(EventConfig::ShowNextBattleEndUI, [this] { // the hub can be seen behind the next result
        // While a turn still has a match to show, the new date would tell too much. Otherwise the
        // hub may catch up now.
        bool isMatchNext = IsBusy() && Mode().Match();
        if (!isMatchNext) SetDate();
    });
    Listen(DiamondServiceManager::DiamondChanged, [this] { SetDiamonds(); });
    Listen(EventConfig::HP, [this] {
        SetHPProgress();
        if (!IsBusy()) SetMessages(); // the message about low stamina may be settled
    });
    Listen(EventConfig::Club, [this] { SetClub(); });
    Listen(EventConfig::RefreshMatchInfo, [this] { SetNextMatchInfo(); });
    Listen(EventConfig::NewMessageAnimation, [this] { SetMessages(); });
    Listen(EventConfig::RefreshMessage, [this] { SetMessages(); });
    // Empties the rows but not the inbox; the next `SetMessages` fills them again.
    Listen(EventConfig::RemoveMessage, [this] { feed.ClearData(); });
    Listen(EventConfig::NewWorldMessage, [this] { SetNews(); });
    Listen(EventConfig::AchievementComplete,
           [this] { achievementBtn.Set("news", AchievementManager::Instance().HasNew()); });
    Listen(EventConfig::MainUIMask, [this] { MaskFlash(); });
    Listen(EventConfig::EnterMainUI, [this] {
        SetDate();
        CrownReveal();
    });
    Listen(EventConfig::TutorialCheckForBeginner, [this](const EventArgs& args) {
        auto id = args.Get<TutorialId>(0);
        if (id == TutorialId::TutorialEnd) OpenTutorial(id);
        if (id == TutorialId::BattleStart) ShowTutorialArrow();
    });

    turn.nextMatchBtn.OnClick([this] {
        // `OnMatch` may only follow a turn that has really begun, not one that was refused or
        // still waits for the contract question.
        if (BeginTurn(SoundId::NEXT_ROUND, turn.nextMatchBtn)) OnMatch();
    });
    turn.nextWeekBtn.OnClick([this] { BeginTurn(SoundId::NEXT_WEEK, turn.nextWeekBtn); });
    turn.retireBtn.OnClick([this] {
        AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
        RetireProperties farewell{[this] {
            OnRetire();
            EventManager::Dispatch(EventConfig::RefreshMessage);
            SetNextMatchInfo();
        }};
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::RetireUI, std::move(farewell));
    });
    turn.rebornBtn.OnClick([this] {
        AudioManager::Instance().PlaySound(SoundId::MAIN_BTN_SWITCH);
        OnReborn();
    });
    shopBtn.OnClick([] { Open(ScreenIds::ShopUI); });
    achievementBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AchievementUI, AchievementProperties{});
    });
    setBtn.OnClick([] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSetUI, UserSetProperties{.inGame = true});
    });
    devBtn.OnClick([] { Open(ScreenIds::DevUI); });
}

void CareerHub::OnPropertiesSet() {
    devBtn.SetActive(GameManager::DebugModel);
    arrow.SetActive(false);
    mask.SetActive(false);
    turn.nextMatchBtn.SetInteractable(true);
    // Messages that were there before the hub opened then do not count as news of the last turn,
    // which would stop a held button.
    _turnTime = GameTime::NowTime;
    _givenUp = 0; // another career may have a contract with the same end
    achievementBtn.Set("news", AchievementManager::Instance().HasNew());
    diamondText.SetText(DiamondCount(StringUtil::MoneyToString));
    // The axes need their names before `SetDate` draws the abilities.
    polygon.SetPropertyNames(Mode().words.axes());
    // Comes before `SetDate`, which reads `roleText` to choose between the bare age and the full
    // wording.
    SetUser();
    SetClub();
    SetHPProgress();
    SetNews();
    SetDate();
    SetMessages();
    TutorialCheck();
}

void CareerHub::SetUser() {
    portrait.SetPicture(ResPath::PORTRAIT, CareerPort::Current().Icon());
    nameText.SetText(Me().Name());
}

void CareerHub::SetDate() {
    dateText.SetText(GlobalizationResource::GetDayString(GameTime::NowTime));
    SetMoney();
    // A footballer's position stands before his age, and leaves room only for the number.
    ageText.SetText(roleText.GetText().empty() ? Lang::Count(LangID::YearOld, Me().GetAge())
                                               : std::to_string(Me().GetAge()));
    turn.Set("week", GameTime::NowTime / GameConst::WEEK);
    // The hint about holding the button shows until `MaskFlash` has stored the key.
    turn.Set("isHoldNew", !engine::Settings::Has(HoldKey));
    SetNextMatchInfo();
    polygon.DrawPolygon(Abilities());
}

void CareerHub::SetMoney() { internationalCoinText.SetText(StringUtil::MoneyToString(Me().GetMoney())); }

void CareerHub::SetDiamonds() {
    // While the animation screen exists, it is handed the text and the symbol, and the amount is
    // not written here.
    if (DiamondAnimUI::Instance) return DiamondAnimUI::Instance->PlayFlyDiamond(diamondText, diamondObject);
    diamondText.SetText(DiamondCount(StringUtil::MoneyToString));
}

void CareerHub::SetClub() {
    const ClubBase* club = Mode().Clubs().GetClub();
    clubIcon.SetActive(club);
    clubIcon.SetPicture(club ? std::string(ResPath::CLUB_ICON) + club->Icon : "");
    clubText.SetText(club ? club->Name : Lang::Get(Mode().words.noClub));
}

void CareerHub::SetHPProgress() {
    double part = Me().GetHP() / Me().GetMaxHP();
    progress.SetFill(part);
    powerText.SetText(StringUtil::Percent(Me().GetPercentOfHP(Me().GetHP())));
    // The recovery button works only below the threshold, and no longer once the career's last
    // match has been played.
    bool isTired = Me().GetHP() < GameConst::HP_CHECK_FOR_VIDEO && !HasPlayedLastMatch();
    powerBtn.SetInteractable(isTired);
    PlayClip(powerBtn, isTired ? engine::Clip::Beat : engine::Clip::Idle);
}

void CareerHub::SetNews() {
    const auto& news = Mode().Mail().ShowWorldMessage;
    worldMessageText.SetText(news ? news->Message : std::string());
    _news.Show();
}

// The guide lights the inbox up when he talks about it.
bool CareerHub::IsMailSeen() {
    const engine::ScreenBase* guide = UIController::Instance().GetScreenById(ScreenIds::TutorialUI);
    bool isLit = guide && guide->IsVisible() && View(*guide, "messageArrow").IsActive();
    return isLit || UIController::Instance().IsHubSeen();
}

void CareerHub::SetMessages() {
    // `Count` and `IsUrgent` describe the rows of the latest `SetData`, so both are read after it.
    feed.SetData(Mode().Mail(), IsMailSeen());
    emptyText.SetActive(feed.Count() == 0);
    turn.Set("isMailUrgent", feed.IsUrgent());
}

void CareerHub::SetNextMatchInfo() {
    // The order matters: someone who has retired is offered a new start, even if the calendar
    // would still call for retirement.
    if (Me().HasRetired()) return turn.ShowRebirth();
    if (Mode().Days().IsTimeToRetire()) return turn.ShowRetirement();
    ShowWeek(Mode().Days().GetUserNextBattleInfo());
}

bool CareerHub::IsBusy() const { return Mode().Days().IsRunning(); }

bool CareerHub::HasPlayedLastMatch() { return Mode().Days().HasPlayedLastMatch(); }

void CareerHub::ShowWeek(const BattleMiniData* match) {
    // Without a match the card sums up the club's week instead: recent results, rank and next
    // opponent.
    if (!match) return turn.ShowWeek(WeekOf(OwnClub()));
    int league = LeagueOf(*match);
    turn.ShowMatch(FixtureOf(*match), league, IsFinal(FindLeague(league), *match));
}

void CareerHub::OpenTutorial(TutorialId id) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TutorialUI, TutorialProperties{id});
}

void CareerHub::ShowTutorialArrow() {
    arrow.SetActive(true);
    arrowTween.Kill();
    // The last bounce may have been stopped halfway, so the arrow goes back to its own place
    // before a new one starts.
    arrow.SetOffset({});
    arrowTween = AnimationUtil::Arrow(arrow, 30, 10, 0.5);
}

// Blocks the button for a second, so that a double click plays one turn and not two. A button that is held down
// waits less, and stops while a message of the last turn needs an answer.
bool CareerHub::BeginTurn(std::string_view cue, const Button& button) {
    constexpr double Seconds = 1;
    bool isHeld = button.Is("held");
    // A held button repeats by itself, so it must not start a turn on top of a running one or run
    // past a new question. A single click is not stopped by this.
    if (isHeld && (IsBusy() || HasNewQuestion())) return false;
    // The contract question comes last, because it opens a dialog: a turn that is refused anyway
    // must not ask it.
    if (!MayPlayOn() || AsksAboutContract()) return false;
    // Has to be stored before `Next` moves the clock. Messages of the coming turn are recognised
    // by a later time than this.
    _turnTime = GameTime::NowTime;
    turn.BlockButtons(isHeld ? HeldPause : Seconds);
    arrowTween.Kill();
    arrow.SetActive(false);
    AudioManager::Instance().PlaySound(cue);
    SDKConfigUploadLog::SendIfWanted();
    DropFocus(); // a screen reader then reads the hub after the turn, not only this button
    Mode().Days().Next();
    return true;
}

// Asks before each turn in which the contract may end while an offer still waits for an answer, until the player says
// yes.
bool CareerHub::AsksAboutContract() {
    const ClubRelation& clubs = Mode().Clubs();
    int64_t end = clubs.CurContractEndTime;
    // Asks only if the end lies less than a week ahead: three days ahead counts, exactly one week
    // does not.
    bool endsNow = clubs.GetClub() && end < GameTime::NowTime + GameConst::WEEK;
    // The consent is tied to this end date. A contract with another end makes the question come up
    // again.
    if (!endsNow || !clubs.RedPointNotice || _givenUp == end) return false;
    // Stores the consent and then moves the calendar on directly, without going through
    // `BeginTurn` again.
    auto playOn = [this, end] {
        _givenUp = end;
        Mode().Days().Next();
    };
    TextMap words = {{"ClubName", clubs.GetClubName()}, {"Date", GlobalizationResource::GetDateString(end)}};
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::ContractEndsNow, words),
                                                           .confirmAction = playOn,
                                                           .destroys = true});
    return true;
}

// Whether the last turn has brought a message that waits for an answer. A held button stops there.
bool CareerHub::HasNewQuestion() const {
    const Inbox& mail = Mode().Mail();
    return std::ranges::any_of(mail.MessageList, [&](const UserMessage& message) {
        // A message from the very moment the turn began is not new; it needs a later time, a
        // button and no answer yet.
        return message.Ctime > _turnTime && message.GetShowType() == MessageShowType::FUNCTION &&
               mail.GetState(message) == MessageState::INIT;
    });
}

// Brightens the hub after the results of a turn.
void CareerHub::MaskFlash() {
    constexpr double Dark = 0.3, Seconds = 0.3;
    // Remembers for good that the player has used the held button, so the hint in `SetDate` goes
    // away.
    if (engine::HeldPress::IsOn() || engine::HeldPress::PassesResults()) engine::Settings::SetInt(HoldKey, 1);
    // A flash that is still running is dropped, so that two fades do not work on the same mask.
    _flash.Kill();
    mask.SetActive(true);
    mask.SetAlpha(Dark);
    _flash = Fade(mask, 0, Seconds)
                 .Call([this] {
                     // Only now does the hub react to the results, when the mask no longer covers
                     // it.
                     mask.SetActive(false);
                     AfterResults();
                 })
                 .Play();
}

// Lets the cup's crown fall onto the card when the next match is one of the continental cup. Before the first match the
// rest of the hub darkens as well.
void CareerHub::CrownReveal() {
    const BattleMiniData* match = Mode().Days().GetUserNextBattleInfo();
    auto* cup = dynamic_cast<const CupBase*>(FindLeague(LeagueType::CHAMPIONS_LEAGUE));
    if (!match || match->LeagueType != BattleType::CHAMPIONS_LEAGUE || !cup || !cup->NowSeason) return;
    // The match cannot be started while the crown falls. The callback frees the button, and so
    // does `OnPropertiesSet` when the hub is set up anew.
    turn.nextMatchBtn.SetInteractable(false);
    _crown.Play(cup->NowSeason->GetGroupStage().NowRoundId == 0, [this] { turn.nextMatchBtn.SetInteractable(true); });
}

void CareerHub::OnUpdate() {
    // A press begins as a click and blocks for 1 second. Once it counts as held, the wait is cut
    // to 0.6 seconds at most.
    if (engine::HeldPress::IsOn()) turn.BlockAtMost(HeldPause);
    // Checked on each update, as the inbox can come into view without a message event. Showing the
    // messages clears the flag, so this does not repeat.
    if (feed.HasUnseen() && IsMailSeen()) SetMessages();
}

// The end of the fade would call `AfterResults` on a hub that is no longer shown. The mask itself
// is switched off when the hub is set up again.
void CareerHub::OnHidden() { _flash.Kill(); }

} // namespace Kickvale
