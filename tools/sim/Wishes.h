#pragma once

#include "career/club/ClubRelation.h"
#include "competitions/LeagueManagerBase.h"
#include "data/tables/GameEventConfig.h"

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

namespace Kickvale::sim {

// What an answer to an event is worth to a sensible man: what it gives, less what it takes.
double Worth(const GameEventChoose& choice);

// What it takes, as far as he can pay it: what glitters has its price.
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

// Signs with the best of those who want him, if it is so much better than where he is; his own club he does not refuse.
// Some want only certain clubs.
void AnswerOffers(ClubRelation& clubs, const LeagueManagerBase& leagues, double ambition,
                  bool (*wants)(const ClubBase& club), const std::function<void(const std::string&)>& tell);

// Once a rise is so many percent sure. With any odds he also asks a club that is cross with him.
constexpr int AnyOdds = 1;
void AskForMoney(ClubRelation& club, int confident, const std::function<void(const std::string&)>& tell);

} // namespace Kickvale::sim
