#include "ui/coach/lineup/FormationSettingUI.h"

#include "career/achievements/AchievementManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/constants/LangID.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/coach/lineup/CoachCard.h"
#include "ui/common/AudioManager.h"
#include "ui/common/ScreenCurtainUI.h"
#include "ui/common/UIController.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/Shirt.h"

#include <cmath>
#include <sstream>

namespace Kickvale {

namespace {

constexpr double ScorersTime = 5; // seconds for each pair of scorers

CoachUserBattleManager& Matches() { return *CoachUser::Instance().BattleManager; }

// Sample: the coach's last match again, before the kick-off or at half time. Before the kick-off one of his footballers
// is tired.
std::optional<FormationSettingProperties> SampleMatch(int halves) {
    static std::unique_ptr<CoachBattle> match;
    CoachClub* own = CoachUser::Instance().GetClub();
    CoachBattleClub* last = own && Matches().CurBattle ? Matches().CurBattle->GetOpponentClub(own->Id) : nullptr;
    if (!last) return std::nullopt;
    match = std::make_unique<CoachBattle>(CoachFixture{.LeagueId = own->LeagueId, .Home = own, .Away = &last->Club});
    match->SetFormation(own->Id, own->GetLastBattleFormation(), 1, own->GetLastFormationPlayers());
    if (halves > 0) match->BeginFirstHalf();
    else if (CoachNPCPlayer* man = own->GetCoachNpcPlayer(match->GetLineUp(own->Id).GetPlayer(11)))
        man->DelHP(man->HP() - PlayerHPStatus::TIRED);
    return FormationSettingProperties{match.get()};
}

const ScreenEntry<FormationSettingUI> entry{ScreenIds::FormationSettingUI, [] { return SampleMatch(0); },
                                            [] { return SampleMatch(1); }};

// True from the event that opens that page until the coach leaves it, although it still fades out then.
bool IsFirstHalfOpen() {
    const engine::ScreenBase* page = UIController::Instance().GetScreenById(ScreenIds::CoachFirstHalfUI);
    return EventManager::IsQueued(EventConfig::UIOpenPanel) || (page && page->IsVisible() && !page->IsLeaving());
}

LineUpSide SideOf(const BattleClubBase& side) { return {side.Name(), BadgePath(side.Icon())}; }

// Shortens "Jo Smith '12 '40" to "Smith 12' 40'", because there is little room, and to "Smith (2)" when there is less.
std::string Shortened(const std::string& scorers) {
    constexpr int Letters = 18; // there is room for
    std::istringstream lines(scorers);
    std::vector<std::string> names;
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string name, minutes;
        for (std::string word; words >> word;)
            if (word.starts_with('\'')) minutes += " " + BattleTime::Text(std::atoi(word.c_str() + 1));
            else name += (name.empty() ? "" : " ") + word;
        name = Shirt::NameOn(name);
        if (engine::CountLetters(name + minutes) > Letters)
            minutes = fmt::format(" ({})", std::ranges::count(minutes, ' '));
        names.push_back(name + minutes);
    }
    return fmt::format("{}", fmt::join(names, "\n"));
}

} // namespace

FormationSettingUI::FormationSettingUI() {
    Listen(EventConfig::CoachBattleHalfEnd, [this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachFirstHalfUI,
                               CoachBattleDetailProperties{&Battle()});
        ShowHalfTime();
    });
    editor.onBest = [this] { FocusNext(); };
    nextBtn.OnClick([this] { BeginHalf(); });
    backBtn.OnClick([this] { LeaveForLater(); });
    changeBtn.OnClick([this] { ShowLineUp(); });
    playOnBtn.OnClick([this] { PlayOn(); });
    bar.opponentBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachClubBattleInfoUI,
                               CoachClubBattleInfoProperties(Opponent().Club));
    });
}

CoachBattleClub& FormationSettingUI::Own() { return *Battle().GetUserClub(); }
bool FormationSettingUI::IsKickOff() { return Battle().State == BattleState::INIT; }
bool FormationSettingUI::IsHome() { return &Own() == &Battle().HomeClub; }
CoachBattleClub& FormationSettingUI::Opponent() { return *Battle().GetOpponentClub(Own().Id()); }

// Only the sample opens at half time. When a coach leaves his match then, the next login plays it to its end.
void FormationSettingUI::OnPropertiesSet() {
    if (!IsKickOff()) return ShowHalfTime();
    ShowMatch();
    FillEditor();
    editor.TurnOver();
    ShowLineUp();
}

void FormationSettingUI::OnHidden() {
    _banner.Quit();
    _halfPanel.Quit(); // or the next match would begin with it
    editor.Clear();
}

void FormationSettingUI::FillEditor() {
    LineUpSheet sheet{.lineUp = Battle().GetLineUp(Own().Id()),
                      .card = [this](int player, int position) { return CardInMatch(player, position); },
                      .tacticsId = std::max(Matches().LastTacticId, 1)};
    for (const auto& [id, formation] : CoachUser::Instance().FormationManager->FormationDic)
        sheet.formations.push_back({id, formation.Level});
    editor.SetData(std::move(sheet));
}

FootballerCard FormationSettingUI::CardInMatch(int player, int position) {
    BattlePlayer* inMatch = Own().GetPlayer(player);
    if (!inMatch) return {};
    const CoachNPCPlayer& man = CoachBattleClub::GetNpcPlayer(*inMatch);
    FootballerCard card = CardOf(man, position);
    card.goals = inMatch->goal;
    if (IsKickOff() || _hidesRatings) return card;
    card.cards = inMatch->yellowCard;
    if (position == 0) return card; // he is on the bench
    card.comesOn = inMatch->state != BattlePlayerState::FIRST;
    if (card.comesOn) {
        card.rating = Lang::Get(LangID::Substitute);
        return card;
    }
    constexpr std::string_view ranks[] = {"", "best", "worst", ""};
    bool isWhole = inMatch->score == std::trunc(inMatch->score);
    card.rating = isWhole ? fmt::format("{:.0f}", inMatch->score) : inMatch->GetScoreString();
    card.rank = ranks[Own().GetPlayerScoreRankType(inMatch->score)];
    return card;
}

void FormationSettingUI::ShowMatch() {
    bool isKickOff = IsKickOff();
    bar.Show(SideOf(Battle().HomeClub), SideOf(Battle().AwayClub), IsHome() ? "home" : "away");
    bar.scoreText.SetText(isKickOff ? "" : fmt::format("{} : {}", Battle().HomeGoalTotal(), Battle().AwayGoalTotal()));
    // The last match of a career cannot be left for later.
    Set("canLeave", isKickOff && !CoachTimeManager::Instance().IsTimeToRetire());
    for (const Button& button : {nextBtn, playOnBtn}) button.SetInteractable(true);
    nextBtn.SetText(Lang::Get(isKickOff ? LangID::BeginBattle : LangID::KeepPlaying));
}

void FormationSettingUI::ShowHalfTime() {
    _hidesRatings = true;
    ShowMatch();
    FillEditor();
    figures.SetData(Battle().HomeClub, Battle().AwayClub);
    Set("isHalfTime", true);
    DropFocus();                  // from the footballer whom the player has moved last
    playOnBtn.Set("focus", true); // for when the first half has been told
    _halfPanel.ShowUpInit();
    _banner.Init();
    Start(ShowFigures());
}

void FormationSettingUI::ShowLineUp() {
    EndBanner();
    Set("isHalfTime", false);
    _halfPanel.Quit();
    FocusNext();
}

// Goes on with the same eleven. If this eleven may not play, shows the line-up and the reason.
void FormationSettingUI::PlayOn() {
    if (editor.Sheet().lineUp.Check() != LineUpRefusal::None) ShowLineUp();
    BeginHalf();
}

void FormationSettingUI::FocusNext() {
    if (!Is("isHalfTime")) nextBtn.Focus();
}

// Everything moves when the coach sees it: not behind the page that tells the first half. The buttons come first, so that
// he can go on at once.
engine::Routine<> FormationSettingUI::ShowFigures() {
    while (IsFirstHalfOpen()) co_await engine::NextFrame{};
    _halfPanel.ShowUp();
    co_await engine::Seconds(_halfPanel.showTime);
    if (!_hidesRatings) co_return; // he has gone on already
    _banner.Play([this] { ShowRatings(); },
                 [this] {
                     AudioManager::Instance().PlaySound(SoundId::FORMATION_TECH_SCORE);
                     figures.Play();
                 });
}

void FormationSettingUI::ShowRatings() {
    _hidesRatings = false;
    editor.Refresh();
    Start(ShowScorers());
}

void FormationSettingUI::EndBanner() {
    _banner.Quit();
    if (_hidesRatings) ShowRatings();
}

// Shows two scorers of each side at a time, and begins again after the last.
engine::Routine<> FormationSettingUI::ShowScorers() {
    constexpr double Faint = 0.1, FadeTime = 0.4;
    for (int page = 0; Is("isHalfTime"); ++page) {
        for (auto [side, note] : {std::pair(&Battle().HomeClub, &bar.homeNote), {&Battle().AwayClub, &bar.awayNote}}) {
            int pages = std::max((side->GetGoalPlayerCount() + 1) / 2, 1);
            auto show = [note, names = Shortened(side->GetGoalPlayerNames(page % pages * 2))] { note->SetText(names); };
            if (pages == 1 || page == 0) show(); // nothing changes, or the banner brings them
            else Fade(*note, Faint, FadeTime).Call(show).Append(Fade(*note, 1, FadeTime)).Play();
        }
        co_await engine::Seconds(ScorersTime);
    }
}

void FormationSettingUI::BeginHalf() {
    editor.ResetPlayer();
    LineUpRefusal refusal = editor.Sheet().lineUp.Check();
    if (refusal != LineUpRefusal::None) return ShowRefusal(refusal);
    EndBanner();
    for (const Button& button : {nextBtn, playOnBtn}) button.SetInteractable(false); // against a second click
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ScreenCurtainUI,
                           ScreenCurtainProperties{[this] { SaveLineUp(); }, [this] { PlayHalf(); }, {}});
}

// Leaves the match for later, and keeps the line-up.
void FormationSettingUI::LeaveForLater() {
    editor.ResetPlayer();
    SaveLineUp();
    Hide();
    AchievementManager::Instance().ResumeAnnouncements();
    EventManager::Dispatch(EventConfig::NewMessageAnimation);
    EventManager::Dispatch(EventConfig::TimeChange);
}

void FormationSettingUI::SaveLineUp() {
    const LineUpSheet& sheet = editor.Sheet();
    Matches().SetCurBattleFormation(Own().Id(), sheet.lineUp.GetFormationId(), sheet.tacticsId,
                                    sheet.lineUp.GetSlots());
}

// Plays the next half. `CoachUserBattleManager` plays each half only once.
void FormationSettingUI::PlayHalf() {
    if (IsKickOff()) return Matches().StartCurBattleFirstHalf();
    Matches().StartCurBattleSecondHalf();
    Hide();
}

} // namespace Kickvale
