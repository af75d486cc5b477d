#pragma once

#include "data/constants/GameConst.h"
#include "data/constants/MessageType.h"
#include "persistence/records/MessageSaveData.h"

#include <string>

namespace Kickvale {

// A message for the user's inbox. Its text is final when it is posted; one whose text is empty is dropped.
struct UserMessage : MessageSaveData {
    int64_t Lifetime = GameConst::DAY; // after Ctime

    static UserMessage Make(int type, std::string text, int param = 0);
};

// News of the world.
UserMessage ChampionMessage(int clubid, int leagueid);
UserMessage ContinueMessage(int clubid, int leagueid, int count, int type); // type 1: a winning run, -1: a losing run
UserMessage BigGoalMessage(int league, const std::string& winName, const std::string& loseName, int winGoal, int loseGoal);
UserMessage ChampionsLeagueChampionMessage(const std::string& chapionName);
UserMessage WorldCupChampionMessage(const std::string& championName);

} // namespace Kickvale
