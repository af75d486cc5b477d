/*
 * Turns a footballer's match into messages in the user's inbox. MakePlayMessage decides which
 * events deserve one, and Post draws a text for each and fills in the names. Bans and injuries
 * have methods of their own. Everything goes to the current career, and without a footballer
 * nothing is sent.
 */
#include "match/BattleMessageHelp.h"

#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/MessageConfig.h"
#include "engine/Number.h"
#include "world/CareerPort.h"

#include <cmath>

namespace Kickvale {

namespace {

constexpr double GreatRating = 8, PoorRating = 6;

// Posts a text drawn for what happened, the side's result and a count.
void Post(int triggerType, int resultType, int count, const std::string& clubName, TextMap replace = {}) {
    const auto* table = ConfigManger::Instance().GetTable<BattleMessageConfigTable>();
    // The last argument tells the table whether there is a club to name. When no table or row is
    // found, the event passes without a message.
    const BattleMessageConfig* row =
        table ? table->GetRandConfig(triggerType, resultType, count, !clubName.empty()) : nullptr;
    if (!row) return;
    CareerPort& user = CareerPort::Current();
    replace["name"] = user.Name();
    replace["club"] = clubName;
    user.AddMessage(UserMessage::Make(MessageType::BATTLE, row->Lang(), replace));
}

// Adds a drawn number to the first id, so the goal type texts must have consecutive ids.
std::string GoalTypeText() { return Lang::Get(static_cast<int>(LangID::GoalType1) + XShake::GetPointBetween(0, 13)); }

} // namespace

void BattleMessageHelp::MakePlayMessage(const BattlePlayer* userPlayer, int resultType, const std::string& clubName) {
    using Trigger = BattleMessageTriggerType;
    if (!userPlayer) return;
    const BattlePlayer& p = *userPlayer;
    if (!p.IsPlaying()) {
        // Other reasons for not playing get no message here.
        bool passedOver = p.NotPlayReason == Reason::NotPlayGoodFeeling ||
                          p.NotPlayReason == Reason::NotPlayHpNotEnough || p.NotPlayReason == Reason::NotPlayCompete;
        if (passedOver) Post(Trigger::NOT_PLAY, resultType, 1, clubName);
        return;
    }
    // These checks don't exclude each other: a substitute who scores and is booked can get three
    // messages.
    if (p.state == BattlePlayerState::SUBSTITUTE_PLAYING) Post(Trigger::SUBSTITUTE, resultType, 1, clubName);
    if (p.goal > 0)
        Post(Trigger::GOAL, resultType, p.goal, clubName,
             {{"goal_type", GoalTypeText()}, {"N", XNum::CountText(p.goal)}});
    if (p.assists > 0) Post(Trigger::ASSISTS, resultType, p.assists, clubName);
    // The star man gets no message about his rating. For others, a rating strictly between 6 and 8
    // is not worth one.
    if (p.mvp) Post(Trigger::MVP, resultType, 1, clubName);
    else if (p.score >= GreatRating || p.score <= PoorRating)
        Post(Trigger::SCORE, resultType, engine::ToInt(p.score), clubName,
             {{"score", StringUtil::Decimal(std::nearbyint(p.score * 10) / 10)}});
    if (p.yellowCard >= 1) Post(Trigger::YELLOWCARD, resultType, p.yellowCard, clubName);
}

void BattleMessageHelp::MakeBanMessage(const BattlePlayer* userPlayer, int battleType,
                                       const std::string& opponentClubName) {
    CareerPort& user = CareerPort::Current();
    // The ban is read from the career, so it must be entered there before this call.
    if (!userPlayer || user.RedCardBanCount(battleType) <= 0) return;
    // With both kinds of card, the red one is named as the cause.
    LangID text = userPlayer->HaveRedCard() ? LangID::RedCardBanMessage : LangID::YellowCardBanMessage;
    user.AddMessage(UserMessage::Make(MessageType::BAN, text, {{"ClubName", opponentClubName}}));
}

void BattleMessageHelp::MakeHurtMessage(const BattlePlayer* userPlayer, const std::string& opponentClubName) {
    if (userPlayer && userPlayer->hurt) CareerPort::Current().AddMessage(InjuredMessage(opponentClubName));
}

} // namespace Kickvale
