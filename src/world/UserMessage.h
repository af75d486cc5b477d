#pragma once

#include "data/common/Lang.h"
#include "data/constants/GameConst.h"
#include "data/constants/MessageType.h"
#include "persistence/records/MessageSaveData.h"

#include <initializer_list>
#include <string>

namespace Kickvale {

// A message for the user's inbox. Its text is final when it is posted; a message without text is dropped. Only messages
// that the user must react to have a State.
struct UserMessage : MessageSaveData {
    int64_t Lifetime = GameConst::DAY; // after Ctime
    int AnimatorState = MessageAnimatorState::Idle;

    static UserMessage Make(int type, std::string text, int param = 0);

    // "{Name}" becomes values["Name"] wherever it stands.
    static UserMessage Make(int type, std::string_view text, const TextMap& values);
    static UserMessage Make(int type, LangID text, const TextMap& values = {}) {
        return Make(type, Lang::Get(text), values);
    }

    // Draws one of `count` texts with successive ids, or one of the texts in a list.
    static LangID OneOf(LangID first, int count = 2);
    static LangID OneOf(std::initializer_list<LangID> texts);

    int GetShowType() const; // MessageShowType
    int64_t GetRemoveTime() const { return Ctime + Lifetime; }
    std::string GetTime() const;
};

// For the footballer, from his matches.
UserMessage InjuredMessage(const std::string& clubName); // without text while he is healthy
UserMessage ChampionsLeagueUpgradeMessage(int type, const std::string& clubName, int isUpgrade);

// News of the world.
UserMessage ChampionMessage(int clubid, int leagueid);
UserMessage ContinueMessage(int clubid, int leagueid, int count, int type); // type 1: a winning run, -1: a losing run
UserMessage BigGoalMessage(int league, const std::string& winName, const std::string& loseName, int winGoal,
                           int loseGoal);
UserMessage ChampionsLeagueChampionMessage(const std::string& chapionName);
UserMessage WorldCupChampionMessage(const std::string& championName);

} // namespace Kickvale
