#pragma once

#include "coach/world/CoachClub.h"
#include "framework/Ports.h"
#include "persistence/records/CoachBattleSaveData.h"
#include "world/BattleMiniData.h"

#include <optional>

namespace Kickvale {

// The fixture for which a match is played.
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
    // Plays a match from its first minute to its last. Returns nothing when the user leads his side through it: that
    // match is handed in later, with CoachLeagueManager::EndBattle.
    virtual std::optional<CoachBattleMiniSaveData> PlayBattle(const CoachFixture& fixture) = 0;

    // Settles a match of the user's club for the coach, once it is over and recorded, also when he did not lead it.
    virtual void EndBattle(const CoachBattleMiniSaveData& battle) = 0;

protected:
    ~CoachBattlePort() = default;
};

} // namespace Kickvale
