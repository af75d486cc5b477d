#pragma once

#include "match/BattlePlayer.h"

#include <string>

namespace Kickvale {

// Tells the user in his inbox how his match went for him.
class BattleMessageHelp {
public:
    // Says that the user came on, scored, played very well or badly, or was left out.
    static void MakePlayMessage(const BattlePlayer* userPlayer, int resultType, const std::string& clubName);

    // The reason why the user was left out, and the weakest starter in his position or, when the formation has no such
    // place, in his line; null when nobody plays there.
    static std::string WhyLeftOut(const BattlePlayer& userPlayer);
    static const BattlePlayer* FindRival(const BattlePlayer& userPlayer);

    static void MakeBanMessage(const BattlePlayer* userPlayer, int battleType, const std::string& opponentClubName);
    static void MakeHurtMessage(const BattlePlayer* userPlayer, const std::string& opponentClubName);
};

} // namespace Kickvale
