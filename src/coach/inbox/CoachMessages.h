#pragma once

#include "world/UserMessage.h"

#include <string>
#include <vector>

namespace Kickvale {

// Messages that only the coach gets. Those about matches are drawn from a table, and are empty when no row fits.

// The result of the coach's match. `goals` are those of his side after a win or a draw, and the opponent's after a defeat.
UserMessage CoachBattleResultMessage(const std::string& coachName, const std::string& clubName, int resultType,
                                     int goals);

// His footballers after the match. `names` is one text already.
UserMessage CoachBattlePlayerHPLackMessage(const std::string& coachName, const std::string& names, int resultType);
UserMessage CoachBattlePlayerYellowCardMessage(const std::string& coachName, const std::string& names, int resultType);
UserMessage CoachBattlePlayerBanMessage(bool isRed, const std::string& names);
UserMessage CoachBattlePlayerInjuredMessage(const std::string& coachName, const std::string& name, int64_t fitAgain);
UserMessage LockerRoomRiotMessage(const std::string& names, int resultType);

// The coach's work.
UserMessage CoachFireMessage();
UserMessage CoachHpNotEnoughMessage(bool hasClub = true); // without a club, it speaks of no players
UserMessage CoachNothingHappenedMessage(int abilityId, int addExp);

} // namespace Kickvale
