#include "ui/versus/market/VersusScountPlayerItem.h"

#include "ui/versus/VersusFootballers.h"
#include "versus/market/VersusScouts.h"

namespace Kickvale {

void VersusScountPlayerItem::SetPlayer(const VersusMarketPlayer& player) const {
    std::string side = VersusScouts::IsSigned(player) ? OwnBadge() : std::string();
    FootballerLine footballer = FootballerOf(player.PlayerId, player.Age, side);
    Set("side", side);
    Set("bestAge", int64_t{player.BestAge});
    face.SetPicture(footballer.face);
    nameText.SetText(footballer.name);
    positionText.SetText(footballer.brief);
    scoreText.SetText(player.TotalScore);
}

} // namespace Kickvale
