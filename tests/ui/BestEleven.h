#pragma once

#include "engine/core/Random.h"
#include "ui/widgets/lineup/LineUpSheet.h"

#include <gtest/gtest.h>

namespace Kickvale {

inline int CountStrays(const LineUpSheet& sheet, const LineUp& side) {
    FormationSlots playing = sheet.kickOff ? sheet.kickOff(side) : side.GetSlots();
    return static_cast<int>(std::ranges::count_if(playing, [&](const auto& slot) {
        return slot.second != 0 && sheet.card(slot.second, side.GetPosition(slot.first)).habit == LineUp::Astray;
    }));
}

// Who has pressed the wand finds no better move by hand, but for those that send somebody astray.
inline void ExpectNoBetterMove(LineUpSheet sheet) {
    EXPECT_EQ(CountStrays(sheet, sheet.Best()), 0);
    sheet.lineUp = sheet.BestToday();
    EXPECT_EQ(sheet.BestToday().GetSlots(), sheet.lineUp.GetSlots()) << "it has nothing more to do";
    std::vector<int> squad = sheet.lineUp.GetBench();
    for (auto [slot, player] : sheet.lineUp.GetSlots()) squad.push_back(player);
    int strays = CountStrays(sheet, sheet.lineUp);
    for (int player : squad)
        for (int slot = 1; slot <= 11; ++slot) {
            LineUp moved = sheet.lineUp;
            if (moved.Move(player, slot) != LineUpRefusal::None || CountStrays(sheet, moved) > strays) continue;
            EXPECT_LE(sheet.GainOf(player, slot), 0) << player << " at " << slot;
        }
}

// As it is drawn for him, and after he has moved men about.
inline void ExpectTheWandToKnow(LineUpSheet sheet) {
    ExpectNoBetterMove(sheet);
    for (int moves : {1, 3, 12}) {
        for (int i = 0; i < moves; ++i) {
            std::vector<int> bench = sheet.lineUp.GetBench();
            int player = bench.at(size_t(engine::Random::Range(0, int(bench.size()))));
            sheet.lineUp.Move(i % 2 == 0 ? player : sheet.lineUp.GetPlayer(2), engine::Random::Range(2, 12));
        }
        ExpectNoBetterMove(sheet);
    }
}

} // namespace Kickvale
