/*
 * Builds messages ready for the inbox: it picks a text, fills in the names and figures, stamps the
 * game time and sets how long the message stays. Every builder ends in the Make that takes a plain
 * string, which alone decides whether the user has to react. News of the world goes through News
 * for its kind and lifetime, while the footballer's own messages keep the default lifetime. Where
 * a needed table row is not found, several builders return a message without text, which is the
 * sign to drop it.
 */
#include "world/UserMessage.h"

#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/common/XShake.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/MessageConfig.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// The kinds that the user must react to: with an answer, a decision or a rest.
constexpr int functionTypes[] = {MessageType::CONTRACT,
                                 MessageType::INJURED,
                                 MessageType::HP_NOT_ENOUGH,
                                 MessageType::LOS_ANGELES_4AM,
                                 MessageType::COACH_HP_NOT_ENOUGH,
                                 MessageType::COLLECTIVE_TALK,
                                 MessageType::LOCKER_ROOM_RIOT,
                                 MessageType::MEDICINE_MESSAGE};

// Draws one of the texts and lets the message stand for the given number of game days. With days
// 4, GetRemoveTime gives Ctime plus four times DAY.
UserMessage News(std::initializer_list<LangID> texts, const TextMap& values, int64_t days) {
    UserMessage message = UserMessage::Make(MessageType::WORLD, UserMessage::OneOf(texts), values);
    message.Lifetime = days * GameConst::DAY;
    return message;
}

} // namespace

UserMessage UserMessage::Make(int type, std::string text, int param) {
    UserMessage message;
    message.Message = std::move(text);
    message.Type = type;
    message.Ctime = GameTime::NowTime;
    message.Param = param;
    // Kinds outside the list keep the State they were created with, and GetShowType relies on this
    // to tell plain texts from those that need an answer.
    if (std::ranges::find(functionTypes, type) != std::end(functionTypes)) message.State = MessageState::INIT;
    return message;
}

UserMessage UserMessage::Make(int type, std::string_view text, const TextMap& values) {
    // The values are filled in now, so a later change of a name does not alter a message already
    // made. Param stays 0 on this path.
    return Make(type, StringUtil::replaceAll(text, values));
}

LangID UserMessage::OneOf(LangID first, int count) {
    // The upper bound of the draw is included, hence count - 1: with count 2 it adds 0 or 1 to
    // first. The ids must therefore follow each other without a gap in LangID.
    return static_cast<LangID>(static_cast<int>(first) + XShake::GetPoint(count - 1));
}

LangID UserMessage::OneOf(std::initializer_list<LangID> texts) {
    // The list must hold at least one text, as there is nothing to draw from an empty one.
    return texts.begin()[XShake::GetPoint(static_cast<int>(texts.size()) - 1)];
}

int UserMessage::GetShowType() const {
    // Asked before State, so news is shown as news whatever its State is.
    if (Type == MessageType::WORLD) return MessageShowType::WORLD;
    return State == 0 ? MessageShowType::TEXT : MessageShowType::FUNCTION;
}

std::string UserMessage::GetTime() const { return TimeStamp::GetUnixTimeString(Ctime, "yyyy/MM/dd HH:mm:ss"); }

UserMessage InjuredMessage(const std::string& clubName) {
    int injury = CareerPort::Current().InjuredType();
    // A slight injury draws between SlightInjuryMessage1 and the id right after it, a serious one
    // has a single text, and any other value leaves the message empty.
    LangID text = injury == InjuryType::SERIOUS_INJURY  ? LangID::SeriousInjuryMessage
                  : injury == InjuryType::SLIGHT_INJURY ? UserMessage::OneOf(LangID::SlightInjuryMessage1)
                                                        : LangID::Null;
    return UserMessage::Make(MessageType::INJURED, text, {{"ClubName", clubName}});
}

UserMessage ChampionsLeagueUpgradeMessage(int type, const std::string& clubName, int isUpgrade) {
    const auto* table = ConfigManger::Instance().GetTable<ChampionsLeagueMessageConfigTable>();
    const ChampionsLeagueMessageConfig* row = table ? table->GetRandConfig(type, isUpgrade) : nullptr;
    // Without a row for this type and outcome the text is empty, so no half-filled message reaches
    // the inbox.
    return UserMessage::Make(MessageType::CHAMPIONS_LEAGUE_UPGRADE, row ? row->Lang() : std::string(),
                             {{"club", clubName}, {"name", CareerPort::Current().Name()}});
}

UserMessage ChampionMessage(int clubid, int leagueid) {
    const ClubConfig* club = FindConfig<ClubConfigTable>(clubid);
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueid);
    // Both names are needed for the sentence, so one unknown id is enough to give up the news.
    if (!club || !league) return News({LangID::Null}, {}, 4);
    return News({LangID::LeagueChampionMessage, LangID::LeagueChampionMessage2, LangID::LeagueChampionMessage3,
                 LangID::LeagueChampionMessage4, LangID::LeagueChampionMessage5},
                {{"ClubName", club->name()}, {"LeagueName", league->Name()}}, 4);
}

UserMessage ContinueMessage(int clubid, int leagueid, int count, int type) {
    const ClubConfig* club = FindConfig<ClubConfigTable>(clubid);
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(leagueid);
    if (!club || !league) return News({LangID::Null}, {}, 1);
    TextMap values{{"ClubName", club->name()}, {"LeagueName", league->Name()}, {"Count", XNum::CountText(count)}};
    // Only 1 is tested, so every other type gets the texts for a losing run.
    if (type == 1)
        return News({LangID::FiveWinMessage1, LangID::FiveWinMessage2, LangID::FiveWinMessage3, LangID::FiveWinMessage4,
                     LangID::FiveWinMessage5, LangID::FiveWinMessage6, LangID::FiveWinMessage7},
                    values, 1);
    return News({LangID::FiveLoseMessage1, LangID::FiveLoseMessage2, LangID::FiveLoseMessage3, LangID::FiveLoseMessage4,
                 LangID::FiveLoseMessage5, LangID::FiveLoseMessage6, LangID::FiveLoseMessage7},
                values, 1);
}

UserMessage BigGoalMessage(int league, const std::string& winName, const std::string& loseName, int winGoal,
                           int loseGoal) {
    TextMap values{{"WinClubName", winName},
                   {"LoseClubName", loseName},
                   {"WinGoal", std::to_string(winGoal)},
                   {"LoseGoal", std::to_string(loseGoal)}};
    // An unknown league does not cancel this news, unlike in the two builders above; just its name
    // is left out of the values.
    if (const LeagueConfig* row = FindConfig<LeagueConfigTable>(league)) values["LeagueName"] = row->Name();
    return News({LangID::BigGoalMessage1, LangID::BigGoalMessage2, LangID::BigGoalMessage3, LangID::BigGoalMessage4,
                 LangID::BigGoalMessage5},
                values, 1);
}

UserMessage ChampionsLeagueChampionMessage(const std::string& chapionName) {
    // The title stays in the news for 28 days, against 4 for a league title and 1 for a run or a
    // big win.
    return News({LangID::ChampionsLeagueChampionMessage1, LangID::ChampionsLeagueChampionMessage2,
                 LangID::ChampionsLeagueChampionMessage3},
                {{"ChampionName", chapionName}}, 28);
}

UserMessage WorldCupChampionMessage(const std::string& championName) {
    return News({LangID::WCLChampionMessage}, {{"ChampionName", championName}}, 28);
}

} // namespace Kickvale
