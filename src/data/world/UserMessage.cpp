/*
 * Builds the messages of world news for the inbox. Make stamps a message with the current game
 * time, and News gives it the world type and a lifetime in days. The functions below choose a text
 * by its LangID, fill in the names and hand it to News. A missing table row for a champion or a
 * run leads to an empty text, which marks the message as one to drop.
 */
#include "data/world/UserMessage.h"

#include "data/common/GameTime.h"
#include "data/common/Lang.h"
#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"

namespace Kickvale {

namespace {

UserMessage News(std::string text, int64_t days) {
    UserMessage message = UserMessage::Make(MessageType::WORLD, std::move(text));
    message.Lifetime = days * GameConst::DAY;
    return message;
}

// The variants of a text must have consecutive values in LangID, because a random offset is added
// to the first one.
LangID OneOf(LangID first, int count) {
    return static_cast<LangID>(static_cast<int>(first) + XShake::GetPoint(count - 1));
}

} // namespace

UserMessage UserMessage::Make(int type, std::string text, int param) {
    UserMessage message;
    message.Message = std::move(text);
    message.Type = type;
    message.Ctime = GameTime::NowTime;
    message.Param = param;
    message.State = MessageState::INIT;
    return message;
}

UserMessage ChampionMessage(int clubid, int leagueid) {
    const ClubConfig* club = FindConfig<ClubConfigTable>(clubid);
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueid);
    if (!club || !league) return News({}, 4);
    return News(Lang::Get(LangID::LeagueChampionMessage, {{"ClubName", club->name()}, {"LeagueName", league->Name()}}), 4);
}

UserMessage ContinueMessage(int clubid, int leagueid, int count, int type) {
    const ClubConfig* club = FindConfig<ClubConfigTable>(clubid);
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueid);
    if (!club || !league) return News({}, 1);
    // Only type 1 counts as a winning run; any other value takes a losing text.
    LangID text = OneOf(type == 1 ? LangID::FiveWinMessage1 : LangID::FiveLoseMessage1, 2);
    return News(
        Lang::Get(text, {{"ClubName", club->name()}, {"LeagueName", league->Name()}, {"Count", XNum::CountText(count)}}), 1);
}

UserMessage BigGoalMessage(int league, const std::string& winName, const std::string& loseName, int winGoal, int loseGoal) {
    TextMap replace{{"WinClubName", winName},
                    {"LoseClubName", loseName},
                    {"WinGoal", std::to_string(winGoal)},
                    {"LoseGoal", std::to_string(loseGoal)}};
    // Unlike in the two functions above, a league without a row does not empty the news: only
    // LeagueName stays out of the replacements.
    if (const LeagueConfig* row = FindConfig<LeagueConfigTable>(league)) replace["LeagueName"] = row->Name();
    return News(Lang::Get(OneOf(LangID::BigGoalMessage1, 2), replace), 1);
}

UserMessage ChampionsLeagueChampionMessage(const std::string& chapionName) {
    return News(Lang::Get(OneOf(LangID::ChampionsLeagueChampionMessage1, 3), {{"ChampionName", chapionName}}), 28);
}

UserMessage WorldCupChampionMessage(const std::string& championName) {
    return News(Lang::Get(LangID::WCLChampionMessage, {{"ChampionName", championName}}), 28);
}

} // namespace Kickvale
