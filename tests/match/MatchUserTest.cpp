/*
 * Plays matches with a footballer who is registered as the user's career, and checks how he is
 * picked, rated and reported. Career is the link between test and match code: a test sets its
 * fields, the match asks for them through the overrides of the port, and messages come back into
 * its list. The port holds one career at a time, so it must exist before the battle begins, and
 * two must not overlap. Line-ups and results vary from match to match, so several tests play
 * hundreds of them and compare counts with wide limits.
 */
#include "data/constants/MessageType.h"
#include "match/BattleMessageHelp.h"
#include "match/PlayerBattle.h"
#include "tests/World.h"
#include "world/CareerPort.h"

using namespace Kickvale;

namespace {

// A career whose footballer is one of the world's.
class Career : public CareerPort {
public:
    // Registers this object as the current career while it lives. The destructor sets the port
    // back to null whoever is registered by then, so the next career may be created only after
    // this one is gone.
    explicit Career(IPlayer& player) : _model(player), _id(player.GetID()) { CareerPort::Set(this); }
    ~Career() override { CareerPort::Set(nullptr); }

    // These defaults describe a career without a ban and with its first award behind it. Since
    // matches is 0, MustPlaying stays true until a test raises it to 3.
    int matches = 0, ban = 0, injury = InjuryType::SLIGHT_INJURY;
    bool hadFirstMvp = true, isStarMan = false;
    std::vector<UserMessage> messages;

    int GetID() const override { return _id; }
    IPlayer* Model() override { return &_model; }
    std::string Name() const override { return "Ann"; }
    int GetClubId() const override { return NpcPlayerManager::Instance().GetNpcPlayer(_id)->GetClubId(); }
    // Reports the ban for the Champions League alone, so a test can tell whether the match code
    // asks for the right competition.
    int RedCardBanCount(int type) const override { return type == BattleType::CHAMPIONS_LEAGUE ? ban : 0; }
    int InjuredType() const override { return injury; }
    bool IsLastMvp(int) const override { return isStarMan; }
    bool MustPlaying() const override { return matches < 3; }
    bool NeedFirstMvp() const override { return !hadFirstMvp; }
    void AddMessage(UserMessage message) override { messages.push_back(std::move(message)); }

private:
    IPlayer& _model;
    int _id;
};

class MatchUserTest : public testing::Test {
protected:
    // The weakest footballer of a line.
    static IPlayer& Weakest(const Club& club, int positionType) {
        std::vector<IPlayer*> line = club.GetPlayerByPositionType(positionType);
        // The iterator points to a pointer, hence the two stars. The line must have at least one
        // footballer, or the end would be dereferenced.
        return **std::ranges::min_element(line, {}, [](const IPlayer* player) { return player->GetAtkAndDef(); });
    }

    // Must stay above the two clubs: members are initialised in this order, and the lookups need
    // the world to be there.
    World world{7};
    Club& strong = *ClubManager::Instance().GetClub(101101);
    Club& weak = *ClubManager::Instance().GetClub(GameConst::FIRST_CLUB_ID);
};

TEST_F(MatchUserTest, InHisFirstMatchesHeStartsWithoutCardsOrInjuries) {
    for (int line : {PlayerPositionType::FORWARD_FIELD, PlayerPositionType::BACK_FIELD}) {
        // The weakest man of the line would hardly be picked on merit, so his places in the first
        // hundred matches show the rule for beginners.
        Career user(Weakest(strong, line));
        int starts = 0;
        for (int i = 0; i < 200; ++i) {
            user.matches = i < 100 ? 0 : 3;
            PlayerLeagueBattle battle(1, strong, weak, 1011, 101101, 1);
            battle.BeginBattle();
            const BattlePlayer& player = *battle.GetUserPlayer();
            // His guaranteed place must not add a twelfth man.
            EXPECT_EQ(std::ranges::count(battle.HomeClub.PlayingList, BattlePlayerState::FIRST, &BattlePlayer::state),
                      11);
            if (i >= 100) starts += player.state == BattlePlayerState::FIRST;
            else EXPECT_TRUE(player.state == BattlePlayerState::FIRST && !player.yellowCard && !player.hurt);
        }
        EXPECT_LT(starts, 100) << "after his first matches he must not always start";
    }
}

TEST_F(MatchUserTest, TheStarManOfTheLastMatchSeldomSitsOutTheNext) {
    int starts = 0, matches = 0;
    for (IPlayer* man : std::vector(strong.GetPlayers())) {
        Career user(*man);
        user.matches = 3;
        user.isStarMan = true;
        for (int i = 0; i < 100; ++i, ++matches) {
            PlayerLeagueBattle battle(1, strong, weak, 1011, 101101, 1);
            battle.BeginBattle();
            starts += battle.GetUserPlayer()->state == BattlePlayerState::FIRST;
        }
    }
    // Each man plays 100 matches, so a squad of 20 makes 2000, of which more than 1600 must be
    // starts.
    EXPECT_GT(starts, matches * 8 / 10);
}

TEST_F(MatchUserTest, HeAndOthersCanBeStarManAfterARedCard) {
    std::vector<IPlayer*> men = strong.GetPlayerByPositionType(PlayerPositionType::FORWARD_FIELD);
    Career user(**std::ranges::max_element(men, {}, [](const IPlayer* man) { return man->GetAtkAndDef(); }));
    user.matches = 3;
    int he = 0, others = 0;
    for (int i = 0; i < 3000; ++i) {
        PlayerLeagueBattle battle(1, strong, weak, 1011, 101101, 1);
        battle.BeginBattle();
        for (const BattlePlayer* man : battle.GetAllPlayingPlayers())
            if (man->mvp && man->HaveRedCard()) ++(man->IsUser() ? he : others);
    }
    // One case of each kind is enough: the point is that a red card does not rule the award out,
    // not how often this happens.
    EXPECT_GT(he, 0);
    EXPECT_GT(others, 0);
}

TEST_F(MatchUserTest, HisFirstGreatMatchIsOneThatHisSideWins) {
    for (int line : {PlayerPositionType::FORWARD_FIELD, PlayerPositionType::GOAL_KEEPER}) {
        Career user(Weakest(strong, line));
        user.hadFirstMvp = false;
        int great = 0;
        for (int i = 0; i < 1000; ++i) {
            // The match sets this flag, and one left over from an earlier win would spoil the
            // comparison below.
            user.FirstMvpBuff = false;
            PlayerLeagueBattle battle(1, i % 2 ? strong : weak, i % 2 ? weak : strong, 1011, 101101, 1);
            battle.BeginBattle();
            const BattlePlayer& player = *battle.GetUserPlayer();
            // This holds both ways: no buff unless he played and won, and no such win without the
            // buff.
            EXPECT_EQ(user.FirstMvpBuff, player.IsPlaying() && battle.GetUserBattleResult() == BattleResultType::WIN);
            if (!user.FirstMvpBuff) continue;
            ++great;
            EXPECT_TRUE(player.mvp);
            // An outfield player must score in his great match, while a goalkeeper need not. The
            // check of goal times also accepts an empty list.
            EXPECT_TRUE(player.goal > 0 || line == PlayerPositionType::GOAL_KEEPER);
            EXPECT_THAT(player.GetGoalTime, testing::Each(testing::Gt(0))) << "no goal falls before the kick-off";
            EXPECT_EQ(std::ranges::count(battle.GetAllPlayingPlayers(), true, &BattlePlayer::mvp), 1);
        }
        EXPECT_GT(great, 200);
    }
}

TEST_F(MatchUserTest, BigWinsInTopDivisionsAreNews) {
    Career user(*weak.GetPlayers().front());
    user.matches = 3;
    int news = 0;
    for (int i = 0; i < 300; ++i) {
        // The fifth argument follows from the league: 1011 * 100 + 1 is 101101.
        int league = i % 2 ? 1011 : 1012;
        PlayerLeagueBattle battle(1, strong, weak, league, league * 100 + 1, 1);
        battle.BeginBattle();
        bool posted = std::ranges::count(user.messages, MessageType::WORLD, &UserMessage::Type) > 0;
        // In league 1011 a 4:0 is posted and a 3:0 is not, whichever side wins; in 1012 even a 6:0
        // stays quiet.
        EXPECT_EQ(posted, league == 1011 && std::abs(battle.HomeGoalTotal() - battle.AwayGoalTotal()) > 3);
        news += posted;
        user.messages.clear();
    }
    // Without this, a run in which nothing was ever posted could pass if it had no big wins.
    EXPECT_GT(news, 10);
}

TEST_F(MatchUserTest, TheDevelopersCheatGivesADraw) {
    Career user(*strong.GetPlayers().front());
    user.KaiguaBuffCount = user.DrawBuffCount = 1;
    PlayerCLBattle final(1, weak, strong, 2001, 200101, 1);
    // Set before BeginBattle, because the match is played inside that call and the checks below
    // already see its result.
    final.RoundType = 5;
    final.BeginBattle();
    EXPECT_EQ(user.DrawBuffCount, 0);
    EXPECT_TRUE(final.InShootoutTime);
    // Goals cannot be negative, so a sum of 0 means that neither side scored, and that the
    // shootout adds nothing here.
    EXPECT_EQ(final.HomeClub.Goal.GetBattleGoal() + final.AwayClub.Goal.GetBattleGoal(), 0);
}

TEST_F(MatchUserTest, TheInboxTellsWhatHeDid) {
    constexpr int first = BattlePlayerState::FIRST, substitute = BattlePlayerState::SUBSTITUTE_PLAYING;
    Career user(*strong.GetPlayers().front());
    BattleClubBase side(strong.Id, strong.Name);
    struct Case {
        int state, reason, goal, assists, yellowCard;
        double score;
        bool mvp;
        int messages;
    };
    // The ratings stand on both sides of each limit: 8.0 brings a message and 7.9 none, 6.0 brings
    // one and 6.1 none. In the rows with state 0, the score of 0 must not be told as a bad rating.
    const Case cases[] = {
        {first, 0, 2, 1, 1, 8.4, false, 4}, // goals, assist, rating, card
        {substitute, 0, 0, 0, 0, 6.5, false, 1},
        {first, 0, 0, 0, 0, 9.1, true, 1}, // the award replaces the rating
        {first, 0, 0, 0, 0, 8.0, false, 1},
        {first, 0, 0, 0, 0, 7.9, false, 0},
        {first, 0, 0, 0, 0, 6.1, false, 0},
        {first, 0, 0, 0, 0, 6.0, false, 1},
        {0, Reason::NotPlayGoodFeeling, 0, 0, 0, 0, false, 1},
        {0, Reason::NotPlayCompete, 0, 0, 0, 0, false, 1},
        {0, Reason::NotPlayBan, 0, 0, 0, 0, false, 0},
        {0, Reason::NotPlayHurt, 0, 0, 0, 0, false, 0},
    };
    for (const Case& test : cases) {
        BattlePlayer player(*strong.GetPlayers().front(), side);
        player.state = test.state;
        player.NotPlayReason = test.reason;
        player.goal = test.goal;
        player.assists = test.assists;
        player.yellowCard = test.yellowCard;
        player.score = test.score;
        player.mvp = test.mvp;
        for (int result : {BattleResultType::WIN, BattleResultType::DRAW, BattleResultType::LOSE}) {
            user.messages.clear();
            BattleMessageHelp::MakePlayMessage(&player, result, "Rovers");
            EXPECT_EQ(std::ssize(user.messages), test.messages) << test.score << ", result " << result;
            for (const UserMessage& message : user.messages) {
                EXPECT_EQ(message.Type, MessageType::BATTLE);
                EXPECT_EQ(message.Message.find('{'), std::string::npos) << message.Message;
            }
        }
    }
}

TEST_F(MatchUserTest, BansAndInjuriesNameTheOpponent) {
    Career user(*strong.GetPlayers().front());
    BattleClubBase side(strong.Id, strong.Name);
    BattlePlayer player(*strong.GetPlayers().front(), side);
    // Returns a copy of the list, so what one call told survives the clearing in the next. The ban
    // is made before the injury, which the indexes 0 and 1 below rely on.
    auto told = [&](int battleType = BattleType::CHAMPIONS_LEAGUE) {
        user.messages.clear();
        BattleMessageHelp::MakeBanMessage(&player, battleType, "Rovers");
        BattleMessageHelp::MakeHurtMessage(&player, "Rovers");
        return user.messages;
    };
    EXPECT_TRUE(told().empty());
    user.ban = 1;
    player.yellowCard = 1;
    EXPECT_TRUE(told(BattleType::LEAGUE).empty()) << "a ban in one competition must not be reported in another";
    std::string booked = told().at(0).Message;
    player.yellowCard = 2;
    player.hurt = true;
    auto both = told();
    ASSERT_EQ(both.size(), 2u);
    EXPECT_NE(both[0].Message, booked) << "a red card needs another text than a yellow one";
    EXPECT_EQ(both[1].Type, MessageType::INJURED);
}

} // namespace
