#include "match/BattleMessageHelp.h"

#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/Wordings.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/MessageConfig.h"
#include "data/tables/PlayerConfig.h"
#include "data/world/CareerPort.h"
#include "engine/core/Number.h"
#include "match/BattleClub.h"

#include <cmath>

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr double GreatRating = 8, PoorRating = 6;

// Posts a text drawn for what happened, the side's result and a count.
void Post(int triggerType, int resultType, int count, const std::string& clubName, TextMap replace = {},
          const std::string& more = {}) {
    const auto* table = ConfigManger::Instance().GetTable<BattleMessageConfigTable>();
    const BattleMessageConfig* row = table ? table->GetRandConfig(triggerType, resultType, count) : nullptr;
    if (!row) return;
    CareerPort& user = CareerPort::Current();
    replace["name"] = user.Name();
    replace["club"] = clubName;
    user.AddMessage(UserMessage::Make(MessageType::BATTLE, row->Lang() + more, replace));
}

std::string GoalTypeText() { return Lang::Get(static_cast<int>(LangID::GoalType1) + XShake::GetPointBetween(0, 13)); }

} // namespace

void BattleMessageHelp::MakePlayMessage(const BattlePlayer* userPlayer, int resultType, const std::string& clubName) {
    using Trigger = BattleMessageTriggerType;
    if (!userPlayer) return;
    const BattlePlayer& p = *userPlayer;
    if (!p.IsPlaying()) {
        bool passedOver = p.NotPlayReason == Reason::NotPlayGoodFeeling ||
                          p.NotPlayReason == Reason::NotPlayHpNotEnough || p.NotPlayReason == Reason::NotPlayCompete;
        // A reason that the user can change is given each time. The page of the match always says that others had his
        // place; the inbox repeats it only once a month.
        bool saysWhy = p.NotPlayReason != Reason::NotPlayCompete || GameTime::NowTime / GameConst::WEEK % 4 == 0;
        if (passedOver)
            Post(Trigger::NOT_PLAY, resultType, 1, clubName, {},
                 saysWhy ? " " + StringUtil::Sentence(WhyLeftOut(p)) : std::string());
        return;
    }
    if (p.state == BattlePlayerState::SUBSTITUTE_PLAYING) Post(Trigger::SUBSTITUTE, resultType, 1, clubName);
    if (p.goal > 0)
        Post(Trigger::GOAL, resultType, p.goal, clubName,
             {{"goal_type", GoalTypeText()}, {"N", XNum::CountText(p.goal)}});
    if (p.assists > 0) Post(Trigger::ASSISTS, resultType, p.assists, clubName);
    if (p.mvp) Post(Trigger::MVP, resultType, 1, clubName);
    else if ((p.score >= GreatRating && !p.HaveRedCard()) || p.score <= PoorRating)
        Post(Trigger::SCORE, resultType, engine::ToInt(p.score), clubName,
             {{"score", StringUtil::Decimal(std::nearbyint(p.score * 10) / 10)}});
    if (p.yellowCard >= 1) Post(Trigger::YELLOWCARD, resultType, p.yellowCard, clubName);
}

std::string BattleMessageHelp::WhyLeftOut(const BattlePlayer& userPlayer) {
    switch (userPlayer.NotPlayReason) {
    case Reason::NotPlayGoodFeeling: return Lang::Get(LangID::NotPlayGoodFeeling);
    case Reason::NotPlayBan: return Lang::Get(LangID::NotPlayBan);
    case Reason::NotPlayHurt: return Lang::Get(LangID::NotPlayHurt);
    case Reason::NotPlayHpNotEnough: return Lang::Get(LangID::NotPlayHpNotEnough);
    }
    if (const BattlePlayer* rival = FindRival(userPlayer))
        return Lang::Get(LangID::NotPlayRival, {{"Name", rival->GetName()}});
    int64_t week = GameTime::NowTime / GameConst::WEEK; // the week chooses, so inbox and match page say the same
    const PositionConfig* position = FindConfig<PositionConfigTable>(userPlayer.GetPositionId());
    const Wordings& wordings = NoPlaceInFormationWordings;
    return Lang::Get(wordings.Get(static_cast<int>(week % (wordings.count + 1))),
                     {{"Position", position ? position->name() : std::string()}});
}

const BattlePlayer* BattleMessageHelp::FindRival(const BattlePlayer& userPlayer) {
    auto findWeakest = [&](const auto& couldBeHis) {
        const BattlePlayer* weakest = nullptr;
        for (const BattlePlayer* man : userPlayer.Club->PlayingList)
            if (man->state == BattlePlayerState::FIRST && couldBeHis(*man) &&
                (!weakest || man->GetAtkAndDef() < weakest->GetAtkAndDef()))
                weakest = man;
        return weakest;
    };
    int position = userPlayer.GetPositionId(), line = userPlayer.GetConfigPositionType();
    const BattlePlayer* rival = findWeakest([=](const BattlePlayer& man) { return man.GetPositionId() == position; });
    return rival ? rival : findWeakest([=](const BattlePlayer& man) { return man.GetPositionType() == line; });
}

void BattleMessageHelp::MakeBanMessage(const BattlePlayer* userPlayer, int battleType,
                                       const std::string& opponentClubName) {
    CareerPort& user = CareerPort::Current();
    if (!userPlayer || user.RedCardBanCount(battleType) <= 0) return;
    LangID text = userPlayer->HaveRedCard() ? LangID::RedCardBanMessage : LangID::YellowCardBanMessage;
    user.AddMessage(UserMessage::Make(MessageType::BAN, text, {{"ClubName", opponentClubName}}));
}

void BattleMessageHelp::MakeHurtMessage(const BattlePlayer* userPlayer, const std::string& opponentClubName) {
    if (userPlayer && userPlayer->hurt) CareerPort::Current().AddMessage(InjuredMessage(opponentClubName));
}

} // namespace Kickvale
