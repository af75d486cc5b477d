#pragma once

#include "coach/world/CoachClub.h"
#include "data/world/BattleMiniData.h"
#include "framework/Ports.h"
#include "persistence/records/CoachBattleSaveData.h"

#include <optional>

namespace Kickvale {

// What a match has to know of the fixture that it is.
struct CoachFixture {
    int Type = BattleType::LEAGUE;
    int BattleId = 0, LeagueId = 0, SeasonId = 0, RoundId = 0;
    CoachClub *Home = nullptr, *Away = nullptr;

    // In the continental cup: the first leg was played with the other side at home.
    int RoundType = 0;
    std::optional<CLEliminationBattleResult> LastResult;
};

// Who plays the matches of the coach's world, for its competitions.
class CoachBattlePort : public Tavo::Port<CoachBattlePort> {
public:
    // A match from its first minute to its last. Nothing when the user leads his side through it: it is handed in later,
    // with CoachLeagueManager::EndBattle.
    virtual std::optional<CoachBattleMiniSaveData> PlayBattle(const CoachFixture& fixture) = 0;

    // A match of the user's club is over and recorded, whoever has led it. Now it is his turn.
    virtual void EndBattle(const CoachBattleMiniSaveData& battle) = 0;

protected:
    ~CoachBattlePort() = default;
};

} // namespace Kickvale
