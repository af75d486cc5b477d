#pragma once

#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// How a squad is between two rounds, as its owner's game knows it. It goes with the club's record, because games that
// were closed have missed what he has bought for his men.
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
