#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// The condition of a squad between two rounds. It goes with the club's record, because the other owners' games do not
// know what its owner has bought for his footballers.
struct VersusSquadState {
    struct Man {
        int Hp = 0, Status = 0;
        int64_t InjuredTime = 0; // seconds that remain

        void Describe(auto& record) { record(0, Hp)(1, Status)(2, InjuredTime); }
    };

    int LeagueId = 0, Round = 0; // the last round that is played
    int64_t Time = 0;            // up to when the men have recovered
    OrderedMap<int, Man> Men;

    bool IsAfter(int leagueId, int round) const { return leagueId == LeagueId && round == Round; }

    void Describe(auto& record) { record(0, LeagueId)(1, Round)(2, Time)(3, Men); }
};

} // namespace Kickvale
