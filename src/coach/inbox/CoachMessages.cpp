/*
 * Writes the messages for the coach's inbox. Most news around matches goes through Draw, which
 * takes a random row of BattleMessageConfigTable for the trigger, the result and a count, while
 * the other messages choose among fixed wordings. The values are handed over by key, and the texts
 * refer to them by these keys, so a key cannot be renamed here alone.
 */
#include "coach/inbox/CoachMessages.h"

#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/Wordings.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/MessageConfig.h"
#include "world/BattleMiniData.h"

namespace Kickvale {

namespace {

using Trigger = BattleMessageTriggerType;

UserMessage Draw(int type, int triggerType, int resultType, int count, const TextMap& values) {
    const auto* table = ConfigManger::Instance().GetTable<BattleMessageConfigTable>();
    // Without a table or a fitting row the message is still made, with an empty text, so callers
    // get one in any case.
    const BattleMessageConfig* row = table ? table->GetRandConfig(triggerType, resultType, count) : nullptr;
    return UserMessage::Make(type, row ? row->Lang() : std::string(), values);
}

} // namespace

// The goals serve as the count in the choice of a row, so the wording can depend on them. The
// other messages drawn from the table pass a fixed 1.
UserMessage CoachBattleResultMessage(const std::string& coachName, const std::string& clubName, int resultType,
                                     int goals) {
    return Draw(MessageType::BATTLE, Trigger::COACH_BATTLE_RESULT, resultType, goals,
                {{"name", ""}, {"club", clubName}, {"coach", coachName}});
}

UserMessage CoachBattlePlayerHPLackMessage(const std::string& coachName, const std::string& names, int resultType) {
    return Draw(MessageType::BATTLE, Trigger::COACH_BATTLE_HP_LACK, resultType, 1,
                {{"coach", coachName}, {"names", names}});
}

// The players go in under the key name here, but under names in the message about lacking HP. Code
// that joins the two has to keep the keys apart.
UserMessage CoachBattlePlayerYellowCardMessage(const std::string& coachName, const std::string& names, int resultType) {
    return Draw(MessageType::COACH_YELLOW_CARD, Trigger::COACH_BATTLE_YELLOWCARD, resultType, 1,
                {{"coach", coachName}, {"name", names}});
}

UserMessage CoachBattlePlayerBanMessage(bool isRed, const std::string& names) {
    using enum LangID;
    // This is drawn for a yellow card ban too and then not used, while YellowBanWordings is drawn
    // from only when isRed is false.
    LangID sentOff =
        UserMessage::OneOf({CoachBanMessage1, CoachSentOffMessage2, CoachSentOffMessage3, CoachSentOffMessage4});
    return UserMessage::Make(MessageType::BAN, isRed ? sentOff : YellowBanWordings.Draw(), {{"name", names}});
}

// The names arrive as one finished string, so the caller has to join several players beforehand.
UserMessage LockerRoomRiotMessage(const std::string& names, int resultType) {
    return Draw(MessageType::LOCKER_ROOM_RIOT, Trigger::COACH_LOCKER_ROOM_RIOT, resultType, 1, {{"names", names}});
}

// The coach cannot do anything about it, so the message has no state.
UserMessage CoachBattlePlayerInjuredMessage(const std::string& coachName, const std::string& name, int64_t fitAgain) {
    TextMap words = {{"coach", coachName}, {"name", name}, {"date", GlobalizationResource::GetDateString(fitAgain)}};
    // The row is looked up with ALL, so the wording does not depend on how the match ended. The
    // date has already been turned into text above.
    UserMessage message = Draw(MessageType::INJURED, Trigger::COACH_BATTLE_INJURED, BattleResultType::ALL, 1, words);
    message.State = 0;
    return message;
}

UserMessage CoachFireMessage() { return UserMessage::Make(MessageType::COACH_FIRE, LangID::CoachFireMessage1); }

UserMessage CoachHpNotEnoughMessage(bool hasClub) {
    using enum LangID;
    // The first two wordings serve both cases. The other three are used only for a coach who has a
    // club.
    LangID text =
        hasClub ? UserMessage::OneOf({CoachHpNotEnoughMessage1, CoachHpNotEnoughMessage2, CoachHpNotEnoughMessage3,
                                      CoachHpNotEnoughMessage4, CoachHpNotEnoughMessage5})
                : UserMessage::OneOf({CoachHpNotEnoughMessage1, CoachHpNotEnoughMessage2});
    return UserMessage::Make(MessageType::COACH_HP_NOT_ENOUGH, text);
}

UserMessage CoachNothingHappenedMessage(int abilityId, int addExp) {
    using enum LangID;
    // The gain is put into words in two steps: the grouped number fills Gain in the EXP text, and
    // that finished text then fills exp in the message. The ability goes in by its name, not by
    // its id.
    return UserMessage::Make(
        MessageType::COACH_NOTHING_HAPPENED,
        UserMessage::OneOf({CoachNothingHappenedMessage1, CoachNothingHappenedMessage2, CoachNothingHappenedMessage3,
                            CoachNothingHappenedMessage4, CoachNothingHappenedMessage5, CoachNothingHappenedMessage6}),
        {{"exp", Lang::Get(LangID::EXP, {{"Gain", StringUtil::Grouped(addExp)}})},
         {"ability", PropertyNamesLogic::GetCoachAbilityName(abilityId)}});
}

} // namespace Kickvale
