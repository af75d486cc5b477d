#pragma once

#include "data/world/UserMessage.h"

#include <string>
#include <vector>

namespace Kickvale {

// What only the coach is told. Texts that match tables have are drawn; without one there is nothing to say.

// His match: won, drawn or lost, with the goals that made it so.
UserMessage CoachBattleResultMessage(const std::string& coachName, const std::string& clubName, int resultType,
                                     int goalCount);

// His men after it. Names are already put together.
UserMessage CoachBattlePlayerHPLackMessage(const std::string& coachName, const std::string& names, int resultType);
UserMessage CoachBattlePlayerYellowCardMessage(const std::string& coachName, const std::string& names, int resultType);
UserMessage CoachBattlePlayerBanMessage(bool isRed, const std::string& names);
UserMessage CoachBattlePlayerInjuredMessage(const std::string& coachName, const std::string& names, int weeks);
UserMessage LockerRoomRiotMessage(const std::string& names, int resultType);

// His work.
UserMessage CoachFireMessage();
UserMessage CoachHpNotEnoughMessage();
UserMessage CoachNothingHappenedMessage(int abilityId, int addExp);

} // namespace Kickvale
