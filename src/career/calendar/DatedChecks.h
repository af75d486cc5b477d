#pragma once

#include <cstdint>

namespace Kickvale {

// What the player career's calendar does on certain dates: seasons begin, cups are drawn, the user hears of it.
class DatedChecks {
public:
    // Everything that is due on the career's present day.
    void Run();

private:
    // When something was done last. It must not be done twice when the developer turns the calendar back.
    struct Guard {
        int64_t time = 0; // on the device's clock
        int year = 0;     // of the career
        bool Pass();
    };
    Guard leagueSeasonStartTime, ChampionLeagueGroupTime, ChampionLeagueEliminationTime, WCLGroupTime, WCLEliminateTime;

    struct DatedCheck;
    static const DatedCheck checks[];
};

} // namespace Kickvale
