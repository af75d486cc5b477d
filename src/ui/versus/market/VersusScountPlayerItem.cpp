#include "ui/versus/market/VersusScountPlayerItem.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/versus/VersusFootballers.h"
#include "versus/market/VersusScouts.h"

namespace Kickvale {

namespace {

// What he could do when he was at his best; 0 while that is still to come. His price remembers it.
int BestScoreOf(const VersusMarketPlayer& player) {
    const auto* row = player.Age > player.BestAge ? FindConfig<PlayerConfigTable>(player.PlayerId) : nullptr;
    return row ? VersusMarketPlayer::GetScore(*row, player.BestAge) : 0;
}

} // namespace

void VersusScountPlayerItem::SetPlayer(const VersusMarketPlayer& player) const {
    std::string side = VersusScouts::IsSigned(player) ? OwnBadge() : std::string();
    FootballerLine footballer = FootballerOf(player.PlayerId, player.Age, side);
    Set("side", side);
    Set("bestAge", int64_t{player.BestAge});
    Set("bestScore", int64_t{BestScoreOf(player)});
    face.SetPicture(footballer.face);
    nameText.SetText(footballer.name);
    positionText.SetText(footballer.brief);
    scoreText.SetText(player.TotalScore);
}

} // namespace Kickvale
