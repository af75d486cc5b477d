#pragma once

#include "coach/match/CoachBattleClub.h"

#include <string>
#include <vector>

namespace Kickvale {

// Writes into the coach's inbox how his match went, and what his footballers and his tactic had to do with it.
class CoachBattleMessageHelpr {
public:
    static void MakeResultMessage(const CoachBattleClub& club, const CoachBattleClub& opponentClub);
    static void MakePlayerStateMessage(const CoachBattleClub& club); // who is tired, was booked or is banned

    // False when there was no unrest in the dressing room.
    static bool MakeLockerRoomRiotPlayerMessage(const CoachBattleClub& club);
    static void MakeResultTacticsMessage(CoachBattleClub& club, CoachBattleClub& opponentClub);

    static std::string GetNames(const std::vector<std::string>& nameList); // three of them
};

} // namespace Kickvale
