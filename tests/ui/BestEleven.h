/*
 * Tries every squad member in each of the eleven places against the line-up that `BestToday()`
 * picks, and expects no allowed move to gain anything. The second function repeats this from
 * shuffled line-ups.
 */
#pragma once

#include "engine/core/Random.h"
#include "ui/widgets/lineup/LineUpSheet.h"

#include <gtest/gtest.h>

namespace Kickvale {

// After the button "Best eleven", no single change improves the line-up.
inline void ExpectNoBetterMove(LineUpSheet sheet) {
    sheet.lineUp = sheet.BestToday();
    EXPECT_EQ(sheet.BestToday().GetSlots(), sheet.lineUp.GetSlots()) << "choosing it again must not change anything";
    std::vector<int> squad = sheet.lineUp.GetBench();
    for (auto [slot, player] : sheet.lineUp.GetSlots()) squad.push_back(player);
    for (int player : squad)
        for (int slot = 1; slot <= 11; ++slot) {
            LineUp moved = sheet.lineUp;
            if (moved.Move(player, slot) != LineUpRefusal::None) continue;
            EXPECT_LE(sheet.GainOf(player, slot), 0) << player << " would be better in place " << slot;
        }
}

// Checks the line-up as it is, and after random changes.
inline void ExpectNoBetterMoveAfterChanges(LineUpSheet sheet) {
    ExpectNoBetterMove(sheet);
    for (int moves : {1, 3, 12}) {
        for (int i = 0; i < moves; ++i) {
            std::vector<int> bench = sheet.lineUp.GetBench();
            int player = bench.at(size_t(engine::Random::Range(0, int(bench.size()))));
            // `Range()` leaves out its upper bound, so places 2 to 11 are drawn. Odd rounds move
            // the player of place 2 instead of one from the bench.
            sheet.lineUp.Move(i % 2 == 0 ? player : sheet.lineUp.GetPlayer(2), engine::Random::Range(2, 12));
        }
        // The check works on a copy, so the changes add up to 1, 4 and then 16 attempted moves.
        ExpectNoBetterMove(sheet);
    }
}

} // namespace Kickvale
