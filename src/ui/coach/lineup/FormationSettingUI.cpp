#include "ui/coach/lineup/FormationSettingUI.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserFormationManager.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/coach/lineup/CoachCard.h"
#include "ui/common/ScreenCurtainUI.h"

#include <cmath>

namespace Kickvale {

namespace {

constexpr double ScorersTime = 5; // seconds for two of them

CoachUserBattleManager& Desk() { return *CoachUser::Instance().BattleManager; }

// His last match again, before it begins or at half time.
std::optional<FormationSettingProperties> SampleMatch(int halves) {
    static std::unique_ptr<CoachBattle> match;
    CoachClub* own = CoachUser::Instance().GetClub();
    CoachBattleClub* last = own && Desk().CurBattle ? Desk().CurBattle->GetOpponentClub(own->Id) : nullptr;
    if (!last) return std::nullopt;
    match = std::make_unique<CoachBattle>(CoachFixture{.LeagueId = own->LeagueId, .Home = own, .Away = &last->Club});
    match->SetFormation(own->Id, own->GetLastBattleFormation(), 1, own->GetLastFormationPlayers());
    if (halves > 0) match->BeginFirstHalf();
    return FormationSettingProperties{match.get()};
}

const ScreenEntry<FormationSettingUI> entry{ScreenIds::FormationSettingUI, [] { return SampleMatch(0); },
                                            [] { return SampleMatch(1); }};

// What a side is worth today, where everybody stands: as one man.
int StrengthOf(const CoachClub& club, int formationId, const FormationSlots& slots) {
    const auto* formation = FindConfig<CoachFormationConfigTable>(formationId);
    if (!formation) return 0;
    double sum = 0;
    for (auto [slot, id] : slots)
        if (const CoachNPCPlayer* man = club.GetCoachNpcPlayer(id))
            sum += man->GetPositionAbilityScore(formation->GetIndexPosition(slot)) * double{man->GetPropertyRatio()};
    return static_cast<int>(std::lround(sum / 11));
}

} // namespace

FormationSettingUI::FormationSettingUI() : Panel(ScreenIds::FormationSettingUI) {
    Listen(EventConfig::CoachBattleHalfEnd, [this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachFirstHalfUI,
                               CoachBattleDetailProperties{&Battle()});
        OnBattleHalfEnd();
    });
    editor.onChange = [this] { ShowStrength(); };
    nextBtn.OnClick([this] { OnNext(); });
    halfBtn.OnClick([this] { OnHalf(); });
    opponentBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachClubBattleInfoUI,
                               CoachClubBattleInfoProperties(Opponent().Club));
    });
}

CoachBattleClub& FormationSettingUI::Own() { return *Battle().GetUserClub(); }
CoachBattleClub& FormationSettingUI::Opponent() { return *Battle().GetOpponentClub(Own().Id()); }

// A match that was left at half time goes on with what he saw there.
void FormationSettingUI::OnPropertiesSet() {
    ShowSides();
    SetSide();
    editor.TurnOver();
    if (Battle().State == BattleState::INIT) return OnHalf();
    OnBattleHalfEnd();
}

void FormationSettingUI::OnHide() { editor.PutBack(); }

// --- His side --------------------------------------------------------------------------------------------------

void FormationSettingUI::SetSide() {
    LineUpSheet sheet{.lineUp = Battle().GetLineUp(Own().Id()),
                      .card = [this](int player, int position) { return CardInMatch(player, position); },
                      .tacticsId = std::max(Desk().LastTacticId, 1),
                      .opponentTacticsId = Opponent().GetTacticsId()};
    for (const auto& [id, formation] : CoachUser::Instance().FormationManager->FormationDic)
        sheet.formations.push_back({id, formation.Level});
    editor.SetData(std::move(sheet));
}

FootballerCard FormationSettingUI::CardInMatch(int player, int position) {
    BattlePlayer* inMatch = Own().GetPlayer(player);
    if (!inMatch) return {};
    FootballerCard card = CardOf(CoachBattleClub::GetNpcPlayer(*inMatch), position);
    card.goals = inMatch->goal;
    card.cards = inMatch->yellowCard;
    if (Battle().State == BattleState::INIT || inMatch->state != BattlePlayerState::FIRST) return card;
    constexpr std::string_view ranks[] = {"", "best", "worst", ""};
    card.rating = inMatch->GetScoreString();
    card.rank = ranks[Own().GetPlayerScoreRankType(inMatch->score)];
    return card;
}

void FormationSettingUI::ShowSides() {
    auto show = [](const BattleClubBase& side, const Text& name, const Image& icon) {
        name.SetText(side.Name());
        icon.SetPicture(ResPath::CLUB_ICON, side.Icon());
    };
    show(Battle().HomeClub, homeName, homeIcon);
    show(Battle().AwayClub, awayName, awayIcon);
    Set("own", &Own() == &Battle().HomeClub ? "home" : "away");
    bool isKickOff = Battle().State == BattleState::INIT;
    scoreText.SetText(isKickOff ? "" : fmt::format("{} : {}", Battle().HomeGoalTotal(), Battle().AwayGoalTotal()));
    nextBtn.SetText(Lang::Get(isKickOff ? LangID::BeginBattle : LangID::KeepPlaying));
}

void FormationSettingUI::ShowStrength() {
    const LineUp& lineUp = editor.Sheet().lineUp;
    const CoachClub& opponent = Opponent().Club;
    int formationId = CoachClubBattleInfoProperties(opponent).defaultFormationId;
    int own = StrengthOf(*CoachUser::Instance().GetClub(), lineUp.GetFormationId(), lineUp.GetSlots());
    int theirs = StrengthOf(opponent, formationId, opponent.GetFormationById(formationId));
    bool isHome = &Own() == &Battle().HomeClub;
    Set("homeStrength", isHome ? own : theirs);
    Set("awayStrength", isHome ? theirs : own);
}

// --- Half time -------------------------------------------------------------------------------------------------

void FormationSettingUI::OnBattleHalfEnd() {
    ShowSides();
    SetSide();
    figures.SetData(FiguresOf(Battle().HomeClub), FiguresOf(Battle().AwayClub));
    figures.Play();
    Set("isHalf", true);
    Start(TellScorers());
}

void FormationSettingUI::OnHalf() {
    Set("isHalf", false);
    ShowStrength();
}

engine::Routine<> FormationSettingUI::TellScorers() {
    for (int first = 0; Is("isHalf"); first += 2) {
        for (auto [side, note] : {std::pair(&Battle().HomeClub, &homeNote), {&Battle().AwayClub, &awayNote}}) {
            std::string names = side->GetGoalPlayerNames(first);
            if (!names.empty() || first == 0) note->SetText(names);
        }
        co_await engine::Seconds(ScorersTime);
    }
}

// --- The halves ------------------------------------------------------------------------------------------------

void FormationSettingUI::OnNext() {
    editor.PutBack();
    LineUpRefusal refusal = editor.Sheet().lineUp.Check();
    if (refusal != LineUpRefusal::None) return LineUpEditor::Refuse(refusal);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ScreenCurtainUI,
                           ScreenCurtainProperties{[this] { SendFormationData(); }, [this] { PlayHalf(); }, {}});
}

void FormationSettingUI::SendFormationData() {
    const LineUpSheet& sheet = editor.Sheet();
    Desk().SetCurBattleFormation(Own().Id(), sheet.lineUp.GetFormationId(), sheet.tacticsId, sheet.lineUp.GetSlots());
}

// Each half is played once, however often he asks for it.
void FormationSettingUI::PlayHalf() {
    if (Battle().State == BattleState::INIT) return Desk().StartCurBattleFirstHalf();
    Desk().StartCurBattleSecondHalf();
    Hide();
}

} // namespace Kickvale
