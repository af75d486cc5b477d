#pragma once

#include "coach/competitions/CoachSeasonBase.h"
#include "competitions/continental/CLSeason.h"

namespace Kickvale {

// A season of the continental cup in the coach's career.
class CoachCLSeason : public CLSeason, public CoachSeasonBase {
public:
    CoachCLSeason(ChampionsLeague& league, int seasonRound);

    void SeasonBegin() override;
    bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) override {
        return Play(fixture, round, home, away);
    }
    void SideDecided(const CLClub& team, int roundType, bool upgrade) override;
    void LoadBattle() override;

private:
    CoachBattleFile& GetFile() override;

    // Both files bear the cup's id. Each holds only the rounds of its own stage.
    CoachBattleFileOf<CoachCLGroupStageBattlesSaveAllData, CoachCLGroupStageBattlesSaveData> _groupFile;
    CoachBattleFileOf<CoachCLEliminationStageBattlesSaveAllData, CoachCLEliminationStageBattlesSaveData>
        _eliminationFile;
};

} // namespace Kickvale
