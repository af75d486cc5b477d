#pragma once

#include "match/BattlePlayer.h"

#include <string>

namespace Kickvale {

// Tells the user in his inbox how his match went for him.
class BattleMessageHelp {
public:
    // Says that the user came on, scored, played very well or badly, or was left out. There is no `clubName` after a
    // match for his country.
    static void MakePlayMessage(const BattlePlayer* userPlayer, int resultType, const std::string& clubName);

    static void MakeBanMessage(const BattlePlayer* userPlayer, int battleType, const std::string& opponentClubName);
    static void MakeHurtMessage(const BattlePlayer* userPlayer, const std::string& opponentClubName);
};

} // namespace Kickvale
