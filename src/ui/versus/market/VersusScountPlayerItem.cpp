#include "ui/versus/market/VersusScountPlayerItem.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "ui/versus/VersusFootballers.h"
#include "versus/market/VersusScouts.h"

namespace Kickvale {

namespace {

int64_t ScoreAt(const VersusMarketPlayer& player, int age) {
    const auto* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    return row ? VersusMarketPlayer::GetScore(*row, age) : 0;
}

std::string NextPlaceOf(const VersusMarketPlayer& player) {
    const auto* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    if (!row) return {};
    auto score = [&](int place) { return VersusMarketPlayer::GetScore(*row, player.Age, place); };
    return OtherPositions(row->position, score, 1);
}

} // namespace

void VersusScountPlayerItem::SetPlayer(const VersusMarketPlayer& player) const {
    std::string side = VersusScouts::IsSigned(player) ? OwnBadge() : std::string();
    FootballerLine footballer = FootballerOf(player.PlayerId, player.Age, side);
    Set("side", side);
    Set("age", int64_t{player.Age});
    Set("bestAge", int64_t{player.BestAge});
    Set("bestScore", ScoreAt(player, player.BestAge));
    Set("nextScore", ScoreAt(player, player.Age + 1));
    face.SetPicture(footballer.face);
    nameText.SetText(footballer.name);
    std::string other = NextPlaceOf(player);
    positionText.SetText(other.empty() ? footballer.brief : footballer.brief + " · " + other);
    scoreText.SetText(player.TotalScore);
}

} // namespace Kickvale
