#pragma once

#include <string>

namespace Kickvale {

// The files of a coach career.
struct SaveFileName {
    static constexpr const char *UserTrain = "UserTrain", *UserAbility = "UserAbility",
                                *UserStatistics = "UserStatistics", *UserCreateData = "UserCreateData",
                                *UserBattleManager = "UserBattle", *UserClubManager = "UserClub",
                                *UserData = "UserData", *UserFormationManager = "UserFormation",
                                *UserTacticsManager = "UserTactics", *TimeManager = "TimeManager",
                                *LeagueManager = "LeagueManager", *ClubManager = "ClubManager", *Round = "Round_",
                                *CLRoundGroupStage = "CLRoundGroupStage_",
                                *CLRoundEliminationStage = "CLRoundEliminationStage_", *GameEventData = "GameEvent",
                                *MessageManager = "MessageManager", *PlayerManager = "PlayerManager",
                                *Tutorial = "Tutorial", *MarketManager = "MarketManager",
                                *VersusTutorial = "VersusTutorial";
};

// A record with a file of its own. It knows its folder; every part also has a GetFileName().
struct SaveBase {
    // The folder of the career that is open at the moment of the call.
    static std::string GetDir();
    static constexpr const char* NoCareer = "0";
};

} // namespace Kickvale
