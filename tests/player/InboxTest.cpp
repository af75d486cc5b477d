/*
 * Tests how inbox messages are built, kept, settled and dropped. The builder functions turn ids,
 * names and the footballer's state into a UserMessage, and AddMessage files it in MessageList or,
 * if it is news, in WorldMessageList. The tests move GameTime::NowTime by hand and then call
 * OnTimeChange, which removes what has grown too old and chooses the news to show. GetState judges
 * a message by what was done with it and by the footballer's present condition. PackData and
 * LoadData carry the lists through a save.
 */
#include "career/inbox/InboxMessages.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/MessageConfig.h"
#include "player/inbox/UserMessageManager.h"
#include "tests/player/CareerTest.h"

#include <set>

using namespace Kickvale;

namespace {

constexpr int FirstClub = GameConst::FIRST_CLUB_ID, League = 1053, Footballer = 10110907;

class InboxTest : public CareerTest {
protected:
    UserMessageManager& inbox = *user.MessageManager;
};

TEST_F(InboxTest, EveryKindHasATextWithoutPlaceholders) {
    // InjuredMessage is given the club's name but reads the injury from the model; without one it
    // has no text, as the next test shows.
    user.Model->InjuredType = InjuryType::SLIGHT_INJURY;
    Contract offer{.Id = 7, .ClubId = FirstClub, .langID = static_cast<int>(LangID::ContractMessage1)};
    std::vector<PlayerDeal> deals(5);
    for (PlayerDeal& deal : deals) deal.Price = 1'000'000;
    auto name = [](int) { return std::string("Ned Cole"); };

    struct Case {
        int type;
        std::function<UserMessage()> make;
    };
    const Case cases[] = {
        {MessageType::CONTRACT, [&] { return ContractMessage(offer); }},
        {MessageType::REFUSE_RENEW, [] { return RefuseRenewMessage(FirstClub); }},
        {MessageType::AGREE_CONTRACT, [] { return AgreeContractMessage(ContractType::IN_FREE, "Rovers", -1, "Bob"); }},
        {MessageType::AGREE_CONTRACT, [] { return AgreeContractMessage(ContractType::RENEWAL, "Rovers", 3, "Bob"); }},
        {MessageType::INJURED, [] { return InjuredMessage("Rovers"); }},
        {MessageType::CHAMPIONS_LEAGUE_UPGRADE, [] { return ChampionsLeagueUpgradeMessage(5, "Rovers", 0); }},
        {MessageType::HP_NOT_ENOUGH, [] { return HpNotEnoughMessage(); }},
        {MessageType::TREATMENT, [] { return TreatmentMessage(TreatmentType::CONSERVATIVE, 10 * GameConst::DAY); }},
        {MessageType::TREATMENT, [] { return TreatmentMessage(TreatmentType::GIVE_UP, 0); }},
        {MessageType::INJURED_RECOVERY, [] { return InjuredRecoveryMessage(Reason::RECOVERY_NATURAL); }},
        {MessageType::INJURED_RECOVERY, [] { return InjuredRecoveryMessage(Reason::RECOVERY_CONSERVATIVE); }},
        {MessageType::INJURED_RECOVERY, [] { return InjuredRecoveryMessage(Reason::RECOVERY_DIAMOND); }},
        {MessageType::MEDICINE_MESSAGE, [] { return MedicineMessage(1); }},
        {MessageType::MEDICINE_MESSAGE, [] { return MedicineMessage(2); }},
        {MessageType::MEDICINE_MESSAGE, [] { return MedicineMessage(3); }},
        {MessageType::TRAIN,
         [] {
             return TrainMessage({1, 2, 3, 4}, {});
         }},
        {MessageType::TRAIN,
         [] {
             return TrainMessage({1, 2}, {2});
         }},
        {MessageType::STOP_PT, [] { return StopPTMessage("Stamina trainer"); }},
        {MessageType::LOS_ANGELES_4AM, [] { return LosAngeles4amMessage("Shooting"); }},
        {MessageType::LOS_ANGELES_4AM_TRAIN, [] { return LosAngeles4amTrainResultMessage(1, 500); }},
        {MessageType::USER_GAME_EVENT, [] { return UserGameEventMessage("You found a coin."); }},
        {MessageType::PLAYER_RETIRE, [] { return PlayerRetireMessage(); }},
        {MessageType::COACH_FIRE, [] { return ClassOverMessage(LangID::CoachClassOver1); }},
        {MessageType::COACH_BLACKLIST, [] { return CoachBlacklistMessage("Rovers"); }},
        {MessageType::MAKE_TROUBLE_FIRE, [] { return MakeTroubleFireMessage("Rovers"); }},
        {MessageType::BATTLE_TACTICS_MESSAGE, [] { return BattleTacticsMessage(2, -1, 1, "Ned Cole"); }},
        {MessageType::BATTLE_TACTICS_FORMATION_MESSAGE, [] { return BattleTacticsFormationMessage(); }},
        {MessageType::COLLECTIVE_TALK, [] { return CollectiveTalkMessage(-1); }},
        {MessageType::COLLECTIVE_TALK_RESULT, [] { return CollectiveTalkResultMessage(); }},
        {MessageType::CLUB_BATTLE_PLAYER_SHOW, [] { return ClubBattlePlayerShowMessage(8.1, 0); }},
        {MessageType::LOCKER_ROOM_RIOT_RESULT, [] { return LockerRoomRiotResultMessage(); }},
        {MessageType::FORMATION_UPGRADE, [] { return FormationUpgrade(1, 4); }},
        {MessageType::NEW_PLAYER_COME, [] { return NewPlayerComeMessage("Ned Cole"); }},
        {MessageType::CLUB_SELL_SUCCESS, [&] { return ClubSellSuccessMessage(deals, name); }},
        {MessageType::WORLD, [] { return ConfigWorldMessage(Lang::Get(LangID::UserRegistWorldMessage)); }},
        {MessageType::WORLD, [] { return WorldHonorMessage(1, Footballer); }},
        {MessageType::WORLD, [] { return ChampionMessage(FirstClub, League); }},
        {MessageType::WORLD, [] { return ContinueMessage(FirstClub, League, 6, 1); }},
        {MessageType::WORLD, [] { return ContinueMessage(FirstClub, League, 6, -1); }},
        {MessageType::WORLD, [] { return BigGoalMessage(League, "Rovers", "City", 6, 1); }},
        {MessageType::WORLD, [] { return ChampionsLeagueChampionMessage("Rovers"); }},
        {MessageType::WORLD, [] { return WorldCupChampionMessage("Norway"); }},
    };
    // Twenty builds per case, so that a builder which picks among several texts is likely to show
    // a bad one; a single build could miss it.
    for (const Case& test : cases)
        for (int draw = 0; draw < 20; ++draw) {
            UserMessage message = test.make();
            EXPECT_EQ(message.Type, test.type);
            EXPECT_FALSE(message.Message.empty()) << test.type;
            // A brace or a dollar sign means that a placeholder was not filled in. A price must
            // therefore be written without a dollar sign.
            EXPECT_EQ(message.Message.find_first_of("{}$"), std::string::npos) << message.Message;
        }
    // Three of the five names are listed, but the income counts all deals: 5 * 1'000'000 is
    // written as 5M.
    EXPECT_EQ(ClubSellSuccessMessage(deals, name).Message,
              "Sold: Ned Cole, Ned Cole, Ned Cole. Income: 5M. Farewell on 8 Jan.");
}

// A builder that finds no text for its arguments still returns a message, and it is AddMessage
// that leaves it out of both lists. Medicine 0 and 4 lie just outside the kinds 1 to 3 that have a
// text.
TEST_F(InboxTest, MessagesWithoutATextAreDropped) {
    size_t before = inbox.MessageList.size(), news = inbox.WorldMessageList.size();
    for (const UserMessage& message :
         {InjuredMessage("Rovers"), MedicineMessage(0), MedicineMessage(4),
          TreatmentMessage(TreatmentType::OPERATION, 0), InjuredRecoveryMessage(Reason::FIRE_CLUBTARGET),
          ContractMessage({.ClubId = 1, .langID = 1001}), CollectiveTalkMessage(2), ClassOverMessage(LangID::Null),
          ChampionMessage(1, League), ContinueMessage(FirstClub, 1, 6, 1), WorldHonorMessage(99'999, Footballer)})
        inbox.AddMessage(message);
    EXPECT_EQ(inbox.MessageList.size(), before);
    EXPECT_EQ(inbox.WorldMessageList.size(), news);

    // Honour 99'999 above drops the news, but an unknown footballer does not: the text is still
    // built, with no placeholder left open.
    std::string unknown = WorldHonorMessage(1, 5).Message;
    EXPECT_FALSE(unknown.empty());
    EXPECT_EQ(unknown.find('{'), std::string::npos);
}

TEST_F(InboxTest, ATypedNameIsShownAsItIs) {
    // The name looks like a placeholder and carries a tag. The braces must survive, because a
    // typed name is not filled in again, while the tag must not reach the text as markup.
    user.Model->SetName("{club} <b>Bob</b>");
    std::string text = AgreeContractMessage(ContractType::IN_FREE, "Rovers", -1, user.Model->Name()).Message;
    EXPECT_NE(text.find("{club} "), std::string::npos) << text;
    EXPECT_EQ(text.find("<b>"), std::string::npos) << text;
    // Replacing takes one pass and does not look at what it has put in: both {a} become {b} and
    // stay, and just the {b} of the input becomes x. Replacing key after key would give xxx.
    EXPECT_EQ(StringUtil::replaceAll("{a}{b}{a}", {{"a", "{b}"}, {"b", "x"}}), "{b}x{b}");
}

TEST_F(InboxTest, MessagesLeaveAfterTheirDayAndNewsAfterFour) {
    Listen(EventConfig::RemoveMessage);
    Listen(EventConfig::NewWorldMessage);
    int shown = Count(EventConfig::NewWorldMessage);
    inbox.Dispose();
    inbox.AddMessage(UserGameEventMessage("old"));
    inbox.AddMessage(UserGameEventMessage("young"));
    inbox.AddMessage(ConfigWorldMessage("news"));
    // Both were added at the same moment, and the later one comes first.
    EXPECT_EQ(inbox.MessageList.front().Message, "young");
    EXPECT_EQ(inbox.MessageList.front().AnimatorState, MessageAnimatorState::Show);
    EXPECT_EQ(inbox.WorldMessageList.front().AnimatorState, MessageAnimatorState::Idle);

    // One unit short of a day nothing may leave; at exactly one day both messages go. The news is
    // then a day old as well, and stays.
    GameTime::NowTime += GameConst::DAY - 1;
    inbox.OnTimeChange();
    EXPECT_EQ(inbox.MessageList.size(), 2u);
    EXPECT_EQ(Count(EventConfig::RemoveMessage), 0);
    GameTime::NowTime += 1;
    inbox.OnTimeChange();
    EXPECT_TRUE(inbox.MessageList.empty());
    // One event covers both messages that left in this call.
    EXPECT_EQ(Count(EventConfig::RemoveMessage), 1);
    EXPECT_EQ(inbox.WorldMessageList.size(), 1u);
    // One day and three more make four, the age at which news leaves.
    GameTime::NowTime += 3 * GameConst::DAY;
    inbox.OnTimeChange();
    EXPECT_TRUE(inbox.WorldMessageList.empty());
    EXPECT_EQ(Count(EventConfig::NewWorldMessage), shown + 3);
}

// An injury overrides the rule of one day. After a week of the two the message is still there; it
// leaves once it is handled, or when the clock reaches InjuredEndTime.
TEST_F(InboxTest, TheMessageOfAnInjuryStaysUntilItIsTreatedOrHealed) {
    for (bool isTreated : {true, false}) {
        inbox.Dispose();
        user.Model->InjuredType = InjuryType::SERIOUS_INJURY;
        user.Model->InjuredEndTime = GameTime::NowTime + 2 * GameConst::WEEK;
        inbox.AddMessage(InjuredMessage("Rovers"));
        GameTime::NowTime += GameConst::WEEK;
        inbox.OnTimeChange();
        EXPECT_EQ(inbox.MessageList.size(), 1u);
        if (isTreated) inbox.HandleInjuredMessage();
        else GameTime::NowTime += GameConst::WEEK;
        inbox.OnTimeChange();
        EXPECT_TRUE(inbox.MessageList.empty()) << isTreated;
    }
}

// CupIsOver looks at kind and day: yesterday's ban stays, and so does today's goal, which is of
// another kind. The newest message comes first in the result.
TEST_F(InboxTest, WhenACupIsOverForHimOnlyTodaysBanIsTakenBack) {
    inbox.AddMessage(UserMessage::Make(MessageType::BAN, "in the league"));
    GameTime::NewDay();
    inbox.AddMessage(UserMessage::Make(MessageType::BAN, "in the cup"));
    inbox.AddMessage(UserMessage::Make(MessageType::BATTLE, "a goal"));
    CompetitionPort::Current().CupIsOver();
    std::vector<std::string> left;
    for (const UserMessage& message : inbox.MessageList) left.push_back(message.Message);
    EXPECT_EQ(left, (std::vector<std::string>{"a goal", "in the league"}));
}

TEST_F(InboxTest, NewsOfTheTableAreToldInTheirTwoWeeks) {
    // A row is told from 14 days before its date up to the date itself, both ends included. The
    // four rows sit on those ends and one unit outside each.
    constexpr int64_t before = 14 * GameConst::DAY;
    int64_t now = GameTime::NowTime;
    ConfigManger::Instance().SetTable<WorldMessageConfigTable>({{{1}, {"today"}, now},
                                                                {{2}, {"in two weeks"}, now + before},
                                                                {{3}, {"later"}, now + before + 1},
                                                                {{4}, {"gone"}, now - 1}});
    inbox.Dispose();
    std::set<std::string> told;
    // One of the news items that are due is shown at a time, so many turns are needed to see both.
    for (int turn = 0; turn < 50; ++turn) {
        inbox.OnTimeChange();
        told.insert(inbox.ShowWorldMessage->Message);
    }
    EXPECT_EQ(told, (std::set<std::string>{"today", "in two weeks"}));

    // After 28 days all rows are past their date. With nothing due, the news shown last must
    // remain instead of being cleared.
    GameTime::NowTime += 2 * before;
    std::string last = inbox.ShowWorldMessage->Message;
    inbox.OnTimeChange();
    EXPECT_EQ(inbox.ShowWorldMessage->Message, last);
}

// GetState is worked out anew when it is asked, so a message can count as handled and later ask
// again without being touched.
TEST_F(InboxTest, AMessageIsSettledWhenItsReasonHasGone) {
    user.Model->InjuredType = InjuryType::SERIOUS_INJURY;
    inbox.AddMessage(InjuredMessage("Rovers"));
    inbox.AddMessage(HpNotEnoughMessage());
    // New messages go to the front, so the later one has index 0. Another AddMessage here would
    // shift both indexes.
    UserMessage &tired = inbox.MessageList[0], &hurt = inbox.MessageList[1];
    EXPECT_EQ(inbox.GetStateText(hurt), Lang::Get(LangID::NeedProcesse));
    inbox.HandleInjuredMessageRecovery();
    EXPECT_EQ(inbox.GetStateText(hurt), Lang::Get(LangID::Revoeried));
    // A recovered injury stays recovered; handling it afterwards must not overwrite the state.
    inbox.HandleInjuredMessage();
    EXPECT_EQ(inbox.GetState(hurt), MessageState::RECOVERY);
    EXPECT_EQ(inbox.GetState(tired), MessageState::HANDLED); // the footballer is not tired
    user.DelHP(user.GetHP());
    EXPECT_EQ(inbox.GetState(tired), MessageState::INIT);
    user.Model->IsRetire = true;
    EXPECT_EQ(inbox.GetState(tired), MessageState::HANDLED);
    user.Model->IsRetire = false;
    // He still has no strength left, so what settles the message now is Handle and not his
    // condition.
    inbox.Handle(tired);
    EXPECT_EQ(inbox.GetStateText(tired), Lang::Get(LangID::Processed));
}

TEST_F(InboxTest, ASaveBringsTheInboxBack) {
    inbox.AddMessage(UserGameEventMessage("first"));
    inbox.AddMessage(HpNotEnoughMessage());
    inbox.AddMessage(UserMessage::Make(MessageType::COACH_YELLOW_CARD, "booked"));
    // With the newest first, index 1 is the message about tiredness, between the booking at 0 and
    // the first one at 2.
    inbox.Handle(inbox.MessageList[1]);
    inbox.AddMessage(ChampionsLeagueChampionMessage("Rovers"));
    inbox.SendHpMessageTime = 5;

    MessageManagerSaveData saved = inbox.PackData();
    // A kind that the loader does not know must be skipped without ending the load: the sizes
    // below match the inbox without this entry.
    saved.MessageList.push_back({.Message = "of a kind that there is not", .Type = 21});
    UserMessageManager loaded;
    loaded.LoadData(Tavo::UnpackRecord<MessageManagerSaveData>(Tavo::PackRecord(saved)));

    ASSERT_EQ(loaded.MessageList.size(), inbox.MessageList.size());
    for (size_t i = 0; i < loaded.MessageList.size(); ++i) {
        EXPECT_EQ(loaded.MessageList[i].Message, inbox.MessageList[i].Message);
        EXPECT_EQ(loaded.GetState(loaded.MessageList[i]), inbox.GetState(inbox.MessageList[i]));
        EXPECT_EQ(loaded.MessageList[i].GetRemoveTime(), inbox.MessageList[i].GetRemoveTime());
        // A loaded message is not new, so it must not start with Show as a message does that was
        // just added.
        EXPECT_EQ(loaded.MessageList[i].AnimatorState, MessageAnimatorState::Idle);
    }
    EXPECT_EQ(loaded.WorldMessageList.back().Message, inbox.WorldMessageList.back().Message);
    EXPECT_EQ(loaded.ShowWorldMessage->Message, inbox.ShowWorldMessage->Message);
    EXPECT_EQ(loaded.SendHpMessageTime, 5);
}

} // namespace
