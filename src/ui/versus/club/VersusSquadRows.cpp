/*
 * Fills the two kinds of squad row, one for a footballer's condition and one for his figures in a
 * season. Both shorten the name and end in OpenCardOn, which decides whether the row can be
 * clicked and which card it opens.
 */
#include "ui/versus/club/VersusSquadRows.h"

#include "data/tables/ConfigManger.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/PlayerItem.h"
#include "versus/club/VersusScreenProperties.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

// Growth type 0 means that the type is taken from the footballer's own config row. The ratio is
// tested before the age, so "best" covers the years around the peak as well. With a best age of
// 27, a ratio of 0.95 gives "up" at 22 and "down" at 32.
std::string_view GrowthOf(const VersusPlayer& player) {
    constexpr float NearlyBest = 0.98f;
    const PlayerConfig* row = player.GrowType == 0 ? FindConfig<PlayerConfigTable>(player.id) : nullptr;
    const auto* grow = FindConfig<PlayerGrowConfigTable>(row ? row->GrowType : player.GrowType);
    if (!grow) return "";
    int bestAge = grow->GetBestAge();
    if (grow->GetGrowRatio(player.CurAge, bestAge) >= NearlyBest) return "best";
    return player.CurAge > bestAge ? "down" : "up";
}

void OpenCardOn(const Button& row, int playerId) {
    const VersusClubBase* club = VersusUser::Instance().MyClubBase;
    // Asks for the squad as it is now, because the row may come from a season in which he still
    // belonged to it.
    row.SetInteractable(club && club->GetVersusDefaultPlayer(playerId));
    row.OnClick([playerId] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusPlayerDetailInfoUI,
                               VersusPlayerDetailInfoProperties{playerId});
    });
}

} // namespace

void VersusClubPlayerOSA::Show(const VersusPlayer& player, int) {
    FootballerLine footballer = FootballerOf(player, OwnBadge());
    face.SetPicture(footballer.face);
    nameText.SetText(FittingName(footballer.name, 16));
    nameText.Set("note", footballer.brief);
    Set("yellowCards", player.YellowCard);
    Set("banned", player.BeBan());
    Set("injury", player.InjuredType);
    Set("growth", GrowthOf(player));
    arrow.SetPicture(ResPath::PLAYER_STATUS_ICON, player.Status);
    powerText.SetText(static_cast<int>(player._hp));
    abilityText.SetText(player.GetPositionAbilityScore(0));
    OpenCardOn(Button(Item()), player.id);
}

void VersusClubDataOSA::Show(const VersusDataLine& line, int) {
    face.SetPicture(line.face);
    nameText.SetText(FittingName(line.name, 16));
    playingCountText.SetText(line.played);
    goalText.SetText(line.goals);
    assistText.SetText(line.assists);
    stealText.SetText(line.steals);
    zeroKeeperText.SetText(line.cleanSheets);
    OpenCardOn(Button(Item()), line.playerId);
}

} // namespace Kickvale
