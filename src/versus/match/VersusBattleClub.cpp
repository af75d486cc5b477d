#include "versus/match/VersusBattleClub.h"

#include <algorithm>

#include <fmt/format.h>

namespace Kickvale {

std::vector<const VersusBattlePlayer*> VersusBattleClub::GetShowPlayerList() const {
    std::vector<const VersusBattlePlayer*> shown;
    for (const VersusBattlePlayer& player : PlayingList) shown.push_back(&player);
    std::ranges::stable_sort(shown, std::ranges::greater(), [](const VersusBattlePlayer* player) {
        return std::pair(player->State, player->FakePosition);
    });
    return shown;
}

int VersusBattleClub::GetGoalPlayerCount() const {
    return static_cast<int>(
        std::ranges::count_if(PlayingList, [](const auto& player) { return !player.GetGoalTime.empty(); }));
}

} // namespace Kickvale
