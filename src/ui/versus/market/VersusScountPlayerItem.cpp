/*
 * Fills the card of a footballer on the market from the market's data, with his position taken
 * from the config table.
 */
#include "ui/versus/market/VersusScountPlayerItem.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/versus/VersusFootballers.h"
#include "versus/market/VersusScouts.h"

namespace Kickvale {

void VersusScountPlayerItem::SetPlayer(const VersusMarketPlayer& player) const {
    // Only a signed footballer gets the user's badge. The same text, empty for the others, goes to
    // the lookup of his face and name and to the card.
    std::string side = VersusScouts::IsSigned(player) ? OwnBadge() : std::string();
    FootballerLine footballer = FootballerOf(player.PlayerId, player.Age, side);
    Set("side", side);
    Set("bestAge", int64_t{player.BestAge});
    face.SetPicture(footballer.face);
    nameText.SetText(footballer.name);
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    // A footballer without a config row is shown with the name of position 0.
    positionText.SetText(fmt::format("{} · {}", PositionName(row ? row->position : 0), player.Age));
    scoreText.SetText(player.TotalScore);
}

} // namespace Kickvale
