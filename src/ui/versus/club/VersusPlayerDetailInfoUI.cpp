/*
 * Shows the card of one footballer and offers to raise his form, restore his strength, treat his
 * injury or dismiss him. ShowPlayer looks him up by the id in the properties at each event, then
 * passes the same copy to the methods that fill the card, so its parts agree with each other.
 * OnUpdate redraws just the injury, as its countdown changes with the clock. Strength and
 * treatment have panels of their own, while form and dismissal ask for confirmation and then act
 * through VersusCare.
 */
#include "ui/versus/club/VersusPlayerDetailInfoUI.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/common/AudioManager.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/club/VersusCareUI.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Faces.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

VersusUser& Me() { return VersusUser::Instance(); }

// The footballer as he is in the season. Without a season one made from the squad's record, fully rested.
std::optional<VersusPlayer> FindPlayer(int id) {
    if (VersusPlayer* player = VersusCare::FindPlayer(id)) {
        // Runs on the season's own record and before the copy is made, so that the card shows the
        // state after the check.
        VersusCare::CheckInjury(*player);
        return *player;
    }
    const VersusDefaultPlayer* member = Me().MyClubBase ? Me().MyClubBase->GetVersusDefaultPlayer(id) : nullptr;
    if (!member) return std::nullopt;
    VersusPlayer player;
    player.Init(*member);
    return player;
}

// Properties for a sample card of the footballer at this place in the squad, which must have more
// than `place` members. An injury above 0 is set on the season's own record, not on a copy, and so
// remains after the card is closed.
std::optional<VersusPlayerDetailInfoProperties> Sample(int place, int64_t injury) {
    if (!Me().MyClubBase) return std::nullopt;
    int id = Me().MyClubBase->defaultPlayerDict.nth(size_t(place))->first;
    if (VersusPlayer* player = VersusCare::FindPlayer(id); player && injury > 0) player->SetHurt(injury);
    return VersusPlayerDetailInfoProperties{id};
}

const ScreenEntry<VersusPlayerDetailInfoUI> entry{ScreenIds::VersusPlayerDetailInfoUI, [] { return Sample(4, 0); },
                                                  [] { return Sample(15, 200'000); }};

} // namespace

VersusPlayerDetailInfoUI::VersusPlayerDetailInfoUI() {
    for (std::string_view change :
         {EventConfig::VersusPlayerHpChanged, EventConfig::VersusPlayerInjuredChanged,
          EventConfig::VersusPlayerStatusChanged, EventConfig::VersusMoneyCoinChanged, EventConfig::VersusMatchChange,
          EventConfig::VersusTimeChange}) // a new season may have begun
        Listen(change, [this] { ShowPlayer(); });
    statusUpBtn.OnClick([this] { OnBtnStatusUp(); });
    hpBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusPowerRecoveryUI,
                               VersusPowerRecoveryUIProperties{Properties().playerId});
    });
    treatBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusTreatmentUI,
                               VersusTreatmentUIProperties{Properties().playerId});
    });
    dismissBtn.OnClick([this] { OnBtnDismiss(); });
}

void VersusPlayerDetailInfoUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    ShowPlayer();
}

void VersusPlayerDetailInfoUI::OnUpdate() {
    int64_t now = VersusTimeManager::Instance().ServerGameTime;
    // Stores the new time and compares it with the last one in a single step. If the clock still
    // stands at 5000 when 5000 was drawn, the frame ends here, without a search for the
    // footballer.
    if (std::exchange(LastServerTime, now) == now) return;
    if (auto player = FindPlayer(Properties().playerId)) ShowPlayerInjuredInfo(*player);
}

void VersusPlayerDetailInfoUI::ShowPlayer() {
    std::optional<VersusPlayer> player = FindPlayer(Properties().playerId);
    if (!player) return Hide(); // he has retired
    const VersusSeason* season = Me().GetCurrentSeason(); // stays the current one until the next one begins
    Set("isBreak", season && season->IsEnd());
    Set("starts", Me().MyClubBase->IsPlayerInFirstTeam(player->id));
    ShowPlayerBaseInfo(*player);
    ShowPlayerStatusInfo(*player);
    ShowPlayerHpInfo(*player);
    ShowPlayerInjuredInfo(*player);
    ShowDismissal();
}

void VersusPlayerDetailInfoUI::ShowPlayerBaseInfo(const VersusPlayer& player) {
    titleText.SetText(player.Name());
    clubIcon.SetPicture(OwnBadge());
    face.Set("picture", FootballerOf(player, "").face);
    positionText.SetText(PositionName(player.Position));
    score.Set("text", std::to_string(player.GetPositionAbilityScore(0)));
    // The callback gives his score at any place that OtherPositions asks for. The main score above
    // comes from the same method with 0.
    Set("elsewhere", OtherPositions(player.Position, [&](int place) { return player.GetPositionAbilityScore(place); }));
    Set("age", int64_t{player.CurAge});
    const PlayerGrowConfig* grow = FindConfig<PlayerGrowConfigTable>(player.GrowType);
    // When his growth type has no row, his present age is shown as his best one.
    Set("bestAge", int64_t{grow ? grow->GetBestAge() : player.CurAge});
    const VersusDefaultPlayer* member = Me().MyClubBase->GetVersusDefaultPlayer(player.id);
    // The value is kept in the squad's record, not in the season's, hence the second search.
    // Without a record it is shown as 0.
    valueText.SetText(StringUtil::MoneyToString(member ? member->GetAuctionValue() : 0));
    Set("yellowCards", int64_t{player.YellowCard});
    Set("cardsUntilBan", GameConst::YELLOW_CARDS_FOR_BAN - player.YellowCard);
    Set("banned", player.BeBan());
}

void VersusPlayerDetailInfoUI::ShowPlayerStatusInfo(const VersusPlayer& player) {
    Set("form", int64_t{player.Status});
    // Status counts from 1, so 1 gives the text for "very down" itself and 3 the text two places
    // behind it. The texts must therefore stay together in LangID, in the order of the states.
    statusText.SetText(Lang::Get(LangID(int(LangID::VersusPlayerStatusVeryDown) + player.Status - 1)));
    Set("price", std::to_string(VersusCare::StatusPrice));
    // The button is hidden when his form cannot rise any further, or when he is not found in a
    // season, as with a footballer whom FindPlayer has built from the squad's record. A lack of
    // coins only disables it, so the price remains in view.
    statusUpBtn.SetActive(player.Status < PlayerStatus::VERY_GOOD && VersusCare::FindPlayer(player.id));
    statusUpBtn.SetInteractable(Me().ShowCoin() >= VersusCare::StatusPrice);
}

void VersusPlayerDetailInfoUI::ShowPlayerHpInfo(const VersusPlayer& player) {
    hpText.SetText(StaminaOf(player));
    // At full strength there is nothing to restore, so the button goes away.
    hpBtn.SetActive(player._hp < VersusConst::INIT_HP);
}

// Also called by OnUpdate whenever the clock has moved, so it should stay cheap and touch nothing
// but the injury.
void VersusPlayerDetailInfoUI::ShowPlayerInjuredInfo(const VersusPlayer& player) {
    bool isInjured = player.InjuredType != InjuryType::NORMAL;
    Set("injury", !isInjured ? "" : player.InjuredType == InjuryType::SERIOUS_INJURY ? "serious" : "light");
    countDown.SetText(Countdown::Format(VersusCare::GetTimeUntilFit(player)));
    treatBtn.SetActive(isInjured && Me().IsInGameStatus()); // a new season begins with everybody fit
}

void VersusPlayerDetailInfoUI::ShowDismissal() {
    // Anything but None disables the button. Two refusals have an explanation on the card; another
    // one would disable it without a text.
    VersusCare::Refusal refusal = VersusCare::CanDismiss(Properties().playerId);
    Set("refusal", refusal == VersusCare::Refusal::SquadIsSmall       ? "few"
                   : refusal == VersusCare::Refusal::PlaysInFirstTeam ? "team"
                                                                      : "");
    dismissBtn.SetInteractable(refusal == VersusCare::Refusal::None);
}

void VersusPlayerDetailInfoUI::OnBtnStatusUp() {
    SecondaryConfirmationProperties question{.description = praiseQuestion.GetText()};
    question.speaker = BustOf(std::to_string(Properties().playerId), OwnBadge());
    // Id and name are copied because the answer comes later. The message appears only when
    // RaiseStatus reports Done, so a raise that fails does not claim success.
    question.confirmAction = [id = Properties().playerId, name = titleText.GetText()] {
        if (VersusCare::RaiseStatus(id) == VersusCare::Result::Done)
            ErrorTips::Show(Lang::Get(LangID::VersusPlayerAddStatus, {{"PlayerName", name}}));
    };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(question));
}

void VersusPlayerDetailInfoUI::OnBtnDismiss() {
    SecondaryConfirmationProperties question{
        Lang::Get(LangID::VersusPlayerFiredConfirmTitle),
        Lang::Get(LangID::VersusPlayerFiredConfirmContent, {{"PlayerName", titleText.GetText()}})};
    // Marks the question as one about a loss, unlike the one about his form.
    question.destroys = true;
    question.speaker = BustOf(std::to_string(Properties().playerId), OwnBadge());
    // The card closes right after the dismissal, since it would have no member of the squad left
    // to show.
    question.confirmAction = [this, id = Properties().playerId] {
        VersusCare::Dismiss(id);
        Hide();
    };
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI, std::move(question));
}

} // namespace Kickvale
