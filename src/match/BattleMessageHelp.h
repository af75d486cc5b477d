#pragma once

#include "match/BattlePlayer.h"

#include <string>

namespace Kickvale {

// Tells the user in his inbox how his match went for him.
class BattleMessageHelp {
public:
    // That he came on, scored, shone or was left out.
    static void MakePlayMessage(const BattlePlayer* userPlayer, int resultType, const std::string& clubName);

    // Why he was left out; and who had his place, the weakest of them, null when the formation had none for him.
    static std::string WhyLeftOut(const BattlePlayer& userPlayer);
    static const BattlePlayer* FindRival(const BattlePlayer& userPlayer);

    static void MakeBanMessage(const BattlePlayer* userPlayer, int battleType, const std::string& opponentClubName);
    static void MakeHurtMessage(const BattlePlayer* userPlayer, const std::string& opponentClubName);
};

} // namespace Kickvale
