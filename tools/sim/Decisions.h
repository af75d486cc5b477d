#pragma once

#include "career/club/ClubRelation.h"
#include "competitions/LeagueManagerBase.h"
#include "data/tables/GameEventConfig.h"

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

namespace Kickvale::sim {

// What an answer to an event is worth: its rewards less its costs.
double Worth(const GameEventChoose& choice);

// What an answer costs, in the same unit; -1 when the footballer cannot pay it.
double Price(const GameEventChoose& choice);

template <class Choice>
const Choice* FindDearest(const std::vector<const Choice*>& choices) {
    auto dearest = std::ranges::max_element(choices, {}, [](const Choice* choice) { return Price(*choice); });
    return dearest == choices.end() ? nullptr : *dearest;
}

template <class Choice>
const Choice* FindBest(const std::vector<const Choice*>& choices) {
    auto best = std::ranges::max_element(choices, {}, [](const Choice* choice) { return Worth(*choice); });
    return best == choices.end() ? nullptr : *best;
}

// Accepts the best offer if it comes from his own club, or is `ambition` times better than his present club; otherwise
// refuses all. With `wants` only certain clubs count.
void AnswerOffers(ClubRelation& clubs, const LeagueManagerBase& leagues, double ambition,
                  bool (*wants)(const ClubBase& club), const std::function<void(const std::string&)>& tell);

// Asks for a rise if it succeeds with at least `confident` percent. With AnyOdds he asks even when the club has little
// good feeling for him.
constexpr int AnyOdds = 1;
void AskForMoney(ClubRelation& club, int confident, const std::function<void(const std::string&)>& tell);

} // namespace Kickvale::sim
