#include "versus/match/VersusBattleClub.h"

#include "match/BattleClub.h"

#include <algorithm>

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

std::string VersusBattleClub::GetGoalPlayerNames(int startIndex) const {
    std::vector<Scorer> scorers;
    for (const VersusBattlePlayer& player : PlayingList)
        if (!player.GetGoalTime.empty()) scorers.push_back({player.GetName(), player.GetGoalTime});
    return Scorer::GetNames(std::move(scorers), startIndex);
}

} // namespace Kickvale
