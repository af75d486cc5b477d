#include "versus/match/VersusBattleClub.h"

#include "data/constants/GameConst.h"
#include "match/BattleClub.h"

#include <algorithm>
#include <set>

namespace Kickvale {

// In the most one-sided matches a side has 10 goals and assists, 4 injuries, 4 cards, 24 balls won and 45 saves. The
// longest name has 24 letters. The limits leave room for later versions of the game. Six men of a squad of eleven can be
// banned at once; a record without footballers would take a round's statistics from the club.
bool VersusBattleClub::IsPossible() const {
    constexpr int mostMen = 11 + CoachConst::FORMATION_CHANCE, room = 2;
    std::set<int> men;
    for (const VersusBattlePlayer& man : PlayingList) {
        men.insert(man.Id);
        bool isRating = man.score >= 0 && man.score <= 10; // false also for what is no number
        if (!isRating || std::max(man.name_en.size(), man.name_cn.size()) > VersusBattlePlayer::LongestName)
            return false;
    }
    if (std::ssize(men) < LeastMen) return false;
    struct Limit {
        int most;
        int (*count)(const VersusBattlePlayer& man);
    };
    constexpr Limit limits[] = {
        {mostMen + room, [](const VersusBattlePlayer&) { return 1; }},
        {6, [](const VersusBattlePlayer& man) -> int { return man.versHurt; }},
        {6, [](const VersusBattlePlayer& man) { return man.yellowCard; }},
        {MostGoals, [](const VersusBattlePlayer& man) { return static_cast<int>(man.GetGoalTime.size()); }},
        {MostGoals, [](const VersusBattlePlayer& man) -> int { return man.assists; }},
        {35, [](const VersusBattlePlayer& man) -> int { return man.stealsStls; }},
        {4 * MostGoals, [](const VersusBattlePlayer& man) -> int { return man.block; }},
    };
    return std::ranges::all_of(limits, [this](const Limit& limit) {
        int left = limit.most;
        return std::ranges::all_of(PlayingList, [&](const VersusBattlePlayer& man) {
            int count = limit.count(man);
            return count >= 0 && (left -= count) >= 0;
        });
    });
}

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
