#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/ChampionsLeagueSaveData.h"

namespace Kickvale {

// The competitions of a coach career: draws and states. Their matches are in files of their own.

struct CoachSeasonSaveData : SeasonProgress {
    OrderedMap<int, int> ClubGrouped; // the draw: slot to club
    std::vector<int> MonthMvpIdList;  // coaches of the month

    void Describe(auto& record) {
        record(0, Id)(1, SeasonRound)(2, NowRoundId)(3, BeginTime)(4, EndTime)(5, State)(6, ClubGrouped)
            (7, MonthMvpIdList);
    }
};

struct CoachLeagueSaveData {
    int Lid = 0, NowSeasonRound = 0;
    int MvpPlayerId = 0, MvpCoachId = 0; // of the last finished season
    std::optional<CoachSeasonSaveData> NowSeason;

    void Describe(auto& record) { record(0, Lid)(1, NowSeasonRound)(2, MvpPlayerId)(3, MvpCoachId)(4, NowSeason); }
};

struct CoachCLGroupStageSaveData : CLStageSaveData {};
struct CoachCLEliminationStageSaveData : CLStageSaveData {};

struct CoachCLSeasonSaveData : SeasonProgress {
    CoachCLGroupStageSaveData GroupStage;
    CoachCLEliminationStageSaveData EliminationStage;

    void Describe(auto& record) {
        record(0, Id)(1, SeasonRound)(2, NowRoundId)(3, BeginTime)(4, EndTime)(5, State)(6, GroupStage)
            (7, EliminationStage);
    }
};

struct CoachChampionsLeagueSaveData {
    int Lid = 0; // 0 before the cup has started
    int ChampClubId = 0, MvpPlayerId = 0;
    std::optional<CoachCLSeasonSaveData> NowSeason;

    void Describe(auto& record) { record(0, Lid)(1, ChampClubId)(2, MvpPlayerId)(3, NowSeason); }
};

struct CoachLeagueManagerSaveData : SaveBase {
    std::vector<CoachLeagueSaveData> List;
    CoachChampionsLeagueSaveData ChampionsLeague;

    std::string GetFileName() const { return SaveFileName::LeagueManager; }
    void Describe(auto& record) { record(0, List)(1, ChampionsLeague); }
};

} // namespace Kickvale
