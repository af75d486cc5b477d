#pragma once

#include <string_view>

namespace Kickvale {

struct WCLConst {
    static constexpr int lastChampionId = 1002;   // the holder when a career's first world cup begins
    static constexpr int PlayerCallUpLevel = 600; // all abilities of the user together
};

// The days of a world cup's year, "MM/dd".
struct SpecialDate {
    static constexpr std::string_view MakeTeamDay = "04/01", Group = "05/01", CallUp = "05/20",
                                      GroupStageBegin = "06/17", EliminationStageBegin = "07/02",
                                      ChampionWorldMessage = "08/05";
};

struct WCLContinent {
    static constexpr int Europe = 1, SouthAmerica = 2, Africa = 3, Asia = 4, NorthAmerica = 5, Oceania = 6;
};

struct WCLRoundType {
    static constexpr int GROUP_STAGE = 1, TOP_16 = 2, TOP_8 = 3, SEMIFINALS = 4, BRONZE_FINAL = 5, FINALS = 6;
};

struct WCLRankType {
    static constexpr int CHAMPION = 1, SilverMedal = 2, BronzeMedal = 3, TOP_4 = 4, TOP_8 = 8, TOP_16 = 16, TOP_32 = 32;
};

} // namespace Kickvale
