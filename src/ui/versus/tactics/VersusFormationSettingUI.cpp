/*
 * Links the tactics board to the club's saved record. SetSide builds the editor's sheet from the
 * record and the squad, Save writes the editor's line-up back, and SaveRegularly calls it in a
 * loop. Events either redraw what is there or go through SaveAndRefill, which saves before it
 * fills, since filling discards whatever the record lacks. During a drag the refill is put off,
 * and _isStale makes the loop catch up later.
 */
#include "ui/versus/tactics/VersusFormationSettingUI.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "ui/widgets/Faces.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusScreenProperties.h"
#include "versus/market/VersusMarket.h"
#include "versus/season/VersusMatchProperties.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusUser.h"

#include <cmath>
#include <map>

namespace Kickvale {

namespace {

constexpr double SaveTime = 3; // seconds

const ScreenEntry<VersusFormationSettingUI> entry{ScreenIds::VersusFormationSettingUI};

VersusUser& Me() { return VersusUser::Instance(); }

// The hour, below the day if that is not today.
std::string KickOffOf(const VersusBattleMiniData& battle) {
    std::string day = DayOrHourOf(battle.Time), hour = HourOf(battle.Time);
    return day == hour ? hour : day + "\n" + hour;
}

// Order does not count: slots {1: 7, 2: 9} equal {2: 9, 1: 7}, because both become maps sorted by
// key.
bool IsSame(const FormationSlots& a, const FormationSlots& b) {
    return std::map(a.begin(), a.end()) == std::map(b.begin(), b.end());
}

} // namespace

VersusFormationSettingUI::VersusFormationSettingUI() {
    // These changes alter only what is drawn. SetSide here would throw away moves not yet saved.
    for (std::string_view change : {EventConfig::VersusPlayerHpChanged, EventConfig::VersusPlayerInjuredChanged,
                                    EventConfig::VersusPlayerStatusChanged, EventConfig::VersusTimeChange})
        Listen(change, [this] {
            editor.Refresh();
            ShowSides();
        });
    Listen(EventConfig::VersusPlayerDismissed, [this](const EventArgs& args) { OnPlayerDismissed(args.Get<int>(0)); });
    Listen(EventConfig::VersusMatchChange, [this] { SaveAndRefill(); });
    Listen(EventConfig::VersusPlayerJoined, [this] {
        SaveAndRefill();
        if (!_isStale) editor.SortBench(); // or he would sit out of sight, on the last seat
    });
    Listen(EventConfig::VersusNameAndIconChanged, [this] { ShowSides(); });
    editor.onPlayer = [this](int player) {
        Save(); // whether he can be dismissed depends on where he stands
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusPlayerDetailInfoUI,
                               VersusPlayerDetailInfoProperties{player});
    };
    bar.opponentBtn.OnClick([this] {
        Save(); // the page shows the saved formation and tactic
        // A battle implies a season, so the season needs no check of its own. Without a next match
        // the click only saves.
        if (const VersusBattleMiniData* battle = NextBattle())
            EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusMatchPreviewUI,
                                   VersusMatchPreviewProperties(*Me().GetCurrentSeason(), *battle));
    });
}

VersusFormationSettingUI::~VersusFormationSettingUI() {
    // A hidden board has saved in OnHide, and OnHidden has cleared its editor, so there is nothing
    // left to save.
    if (IsVisible()) engine::Guarded("The last line-up", [this] { Save(); });
}

void VersusFormationSettingUI::OnPropertiesSet() {
    VersusMarket::Instance().SetBusy(true);
    Set("club", OwnBadge());
    SetSide();
    editor.TurnOver(false); // the bench stays closed: there is little time between two rounds
    // If properties are set again, the earlier loop must end, or two would save side by side.
    Stop(_saving);
    _saving = Start(SaveRegularly());
}

void VersusFormationSettingUI::OnHide() {
    VersusMarket::Instance().SetBusy(false);
    // Must come here and not in OnHidden, which clears the editor.
    Save();
}

// Falls back also when the season does not contain the club. The answer can change when a season
// starts or ends, so ask anew instead of keeping the reference.
VersusClub& VersusFormationSettingUI::Club() {
    VersusSeason* season = Me().GetCurrentSeason();
    VersusClub* club = season ? season->GetVersusClub(Me().ClubId()) : nullptr;
    return club ? *club : _clubWithoutSeason;
}

const VersusBattleMiniData* VersusFormationSettingUI::NextBattle() const {
    const VersusSeason* season = Me().GetCurrentSeason();
    return season ? VersusRounds::GetNextBattle(season->RoundSchedule, Me().ClubId()) : nullptr;
}

const VersusClub* VersusFormationSettingUI::Opponent() const {
    const VersusBattleMiniData* battle = NextBattle();
    if (!battle) return nullptr;
    // If we are at home to club 9, HomeId is ours and this looks up 9. The result may be null,
    // which ShowSides checks.
    return Me().GetCurrentSeason()->GetVersusClub(battle->HomeId == Me().ClubId() ? battle->AwayId : battle->HomeId);
}

// Fills the board with the saved line-up. Banned footballers are replaced already, injured ones are not.
void VersusFormationSettingUI::SetSide() {
    _isStale = false;
    if (!Me().MyClubBase) return;
    const VersusClubBase& record = *Me().MyClubBase;
    // The address tells which club Club() chose. Either one takes over the record before the squad
    // is read from it below.
    if (&Club() == &_clubWithoutSeason) _clubWithoutSeason.Init(record);
    else Club().UpdateFromClubBase(record);
    std::vector<LineUpMan> squad;
    for (const VersusPlayer* man : Club().GetVersusPlayers())
        squad.push_back({.id = man->id, .score = man->GetPositionAbilityScore(0), .isBanned = man->BeBan()});
    // The sheet outlives this method inside the editor, so its functions capture the panel and no
    // locals.
    auto draft = [this](int formationId, const std::vector<int>& men) {
        return Club().GetFormationById(formationId, men);
    };
    LineUpSheet sheet{.lineUp = LineUp(std::move(squad), draft),
                      .card = [this](int player, int position) { return CardOf(player, position); },
                      .tacticsId = record.TacticId,
                      .isBreak = !NextBattle()};
    sheet.lineUp.Restore(record.FormationId, Club().GetBattleFormationPlayers());
    for (const CoachFormationConfig& formation : ConfigList<CoachFormationConfigTable>())
        sheet.formations.push_back({formation.id});
    editor.SetData(std::move(sheet));
    ShowSides();
}

void VersusFormationSettingUI::SaveAndRefill() {
    _isStale = editor.IsDraggingPlayer();
    // Saving comes first because SetSide reads the record: the other way round, the latest moves
    // would be lost.
    if (!_isStale) {
        Save();
        return SetSide();
    }
    editor.Refresh();
    ShowSides();
}

FootballerCard VersusFormationSettingUI::CardOf(int player, int position) {
    const VersusPlayer* inSeason = Club().GetVersusPlayer(player);
    if (!inSeason) return {};
    const VersusPlayer man = VersusCare::AsNow(*inSeason);
    // Health is rounded up: 0.2 shows as 1, so a man with a little left does not show 0.
    FootballerCard card =
        FootballerCard::Of(man, position, static_cast<int>(std::ceil(man._hp)), man.InjuredType, man.BeBan());
    card.face = FaceOf(player, std::to_string(Club().Icon));
    card.status = man.Status;
    if (man.InjuredType != InjuryType::NORMAL)
        card.fitAgain = DayOrHourOf(VersusTimeManager::Instance().ServerGameTime + VersusCare::GetTimeUntilFit(man));
    card.missed = man._redCardBanCount; // injured men may play
    return card;
}

void VersusFormationSettingUI::ShowSides() {
    LineUpSide own{Me().ClubName(), BadgePath(Me().ClubIcon())};
    const VersusBattleMiniData* battle = NextBattle();
    bool isHome = !battle || battle->HomeId == Me().ClubId();
    const VersusClub* opponent = Opponent();
    // An opponent implies a battle, so it can be dereferenced here. With none, the text is cleared
    // and the club stands alone on the home side.
    bar.scoreText.SetText(opponent ? KickOffOf(*battle) : std::string());
    if (!opponent) return bar.Show(own, {}, "home");
    LineUpSide theirs{opponent->Name, BadgePath(opponent->Icon)};
    if (isHome) bar.Show(own, theirs, "home");
    else bar.Show(theirs, own, "away");
}

void VersusFormationSettingUI::OnPlayerDismissed(int player) {
    // Edits a copy of the sheet instead of calling SetSide, so other unsaved moves stay. The next
    // Save stores the removal.
    LineUpSheet sheet = editor.Sheet();
    sheet.lineUp.Remove(player);
    editor.SetData(std::move(sheet));
}

engine::Routine<> VersusFormationSettingUI::SaveRegularly() {
    for (;;) {
        co_await engine::Seconds(SaveTime);
        // A line-up in mid-drag is not saved; the loop tries again after another SaveTime.
        if (editor.IsDraggingPlayer()) continue;
        if (_isStale) SaveAndRefill();
        else Save();
    }
}

// Sends nothing to the service when nothing has changed.
void VersusFormationSettingUI::Save() {
    if (!Me().MyClubBase) return;
    VersusClubBase& record = *Me().MyClubBase;
    const LineUpSheet& sheet = editor.Sheet();
    const LineUp& lineUp = sheet.lineUp;
    if (record.FormationId == lineUp.GetFormationId() && record.TacticId == sheet.tacticsId &&
        IsSame(record.FormationPosition, lineUp.GetSlots()))
        return;
    // The record in memory changes first; the helper is then called without arguments to store it.
    record.SaveTatics(lineUp.GetFormationId(), sheet.tacticsId, lineUp.GetSlots());
    VersusStorageHelper::Instance().SaveVersusClubBase();
}

} // namespace Kickvale
