#pragma once

#include "framework/OrderedMap.h"

#include <map>
#include <string>
#include <vector>

namespace Kickvale {

// A footballer's or coach's career when it is over: the speech about it, and its figures.
struct CareerEnd {
    static CareerEnd OfFootballer();
    static CareerEnd OfCoach();

    std::string name, portrait;
    bool isCoach = false;
    int firstYear = 0, lastYear = 0;

    // The speech line by line, the picture behind it, and the abilities that it praises.
    std::string picture;
    std::vector<std::string> speech;
    std::string skills;

    int playTimes = 0, championTimes = 0, ogChampionTimes = 0, worldAwards = 0, promotions = 0;
    int goals = 0, assists = 0, worldCups = 0; // of a footballer; the world cups that he won
    int honors = 0, allHonors = 0;
    std::string mostLastingClub = {};
    Tavo::OrderedMap<int, int> clubs = {};   // seconds that he spent at each
    std::map<int, std::string> seasons = {}; // "2025–28", for each at which a footballer stayed without a gap
    int badge = 0;                           // of the club where he stayed longest
    std::vector<std::string> trophies = {};  // pictures of what he has won
};

} // namespace Kickvale
