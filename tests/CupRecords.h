#pragma once

#include "competitions/LeagueManagerBase.h"

#include <gtest/gtest.h>

namespace Kickvale {

// After a cup, each side's record must be that of its matches, and whoever won a shoot-out must have gone on.
inline void CheckCupRecords(const LeagueManagerBase& world, const CupSeason& season) {
    std::map<int, std::array<int, 3>> records; // lost, drawn, won
    auto count = [&](const CupStage& stage) {
        for (const auto& [id, round] : stage.Courses)
            for (const auto& [battleId, battle] : round.BattleDic) {
                int result = world.GetResult(battle);
                ++records[battle.HomeId].at(size_t(1 + result));
                ++records[battle.AwayId].at(size_t(1 - result));
                if (!battle.InShootoutTime) continue;
                int home = season.Teams.at(battle.HomeId).GetRank(), away = season.Teams.at(battle.AwayId).GetRank();
                EXPECT_EQ(result, home < away ? 1 : -1) << battle.HomeGoal << ":" << battle.AwayGoal;
            }
    };
    count(season.GetGroupStage());
    count(season.GetEliminationStage());
    for (const auto& [id, team] : season.Teams) {
        const ClubBase& club = *team.Club;
        std::array record = {club.*season.Rules.LoseCount, club.*season.Rules.DrawCount, club.*season.Rules.WinCount};
        EXPECT_EQ(record, records[id]) << club.Name;
    }
}

} // namespace Kickvale
