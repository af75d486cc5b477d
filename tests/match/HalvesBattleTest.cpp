/*
 * Plays matches in two halves and checks who is on the pitch after red cards, injuries and
 * substitutions. Side and Battle fill in what the base classes leave open, so that these rules are
 * tested without a real competition. Much depends on chance, so each test repeats its match or
 * substitution hundreds of times and then makes sure that the event in question did occur.
 */
#include "match/FormationHelper.h"
#include "match/HalvesBattle.h"
#include "tests/World.h"

using namespace Kickvale;

namespace {

// The least that a mode has to define.
class Side : public HalvesBattleClub {
public:
    explicit Side(const ClubBase& club) : HalvesBattleClub(club.Id, club.Name, club.Icon, club.GetPlayers()) {}
    float GetTacticsAddRatio(CoachBattleProperty) const override { return 0; }
    float GetFormationAddRatio(CoachBattleProperty) const override { return 0; }
};

// Owns both sides, but keeps only a reference to the rule, which must therefore outlive the
// battle.
class Battle : public HalvesBattle {
public:
    Battle(const ClubBase& home, const ClubBase& away, const SubstituteRule& rule)
        : HalvesBattle(BattleType::LEAGUE, 1, 1011, 101101, 1), Home(home), Away(away), _rule(rule) {
        // Cannot be left to the base constructor, because Home and Away are members and do not
        // exist until the base is complete.
        SetSides(Home, Away);
    }

    Side Home, Away;

private:
    double GetBattleTypeRatio() const override { return 3; } // at home a side is three times as good
    void ChooseFirstPlayers(HalvesBattleClub& side) override { FormationHelper::Choose(side, Type); }
    const SubstituteRule& GetSubstituteRule() const override { return _rule; }

    const SubstituteRule& _rule;
};

class HalvesBattleTest : public testing::Test {
protected:
    // Has to stay the first member: members are initialised in order, and the references below
    // look up their clubs once the world is built.
    World world{8};
    Club& home = *ClubManager::Instance().GetClub(101101);
    Club& away = *ClubManager::Instance().GetClub(101102);
};

TEST_F(HalvesBattleTest, WhoIsSentOffBeforeHalfTimeDoesNotComeBackAndIsNotReplaced) {
    int sentOff = 0;
    for (int match = 0; match < 600; ++match) {
        Battle battle(home, away, SubstituteRule::Coach);
        battle.FirstHalf();
        for (Side* side : {&battle.Home, &battle.Away}) {
            ptrdiff_t off = std::ranges::count_if(side->PlayingList, &BattlePlayer::HaveRedCard);
            // Nobody replaces a man who was sent off, so with one red card ten must remain to the
            // end.
            EXPECT_EQ(std::ssize(side->GetPlayingToEndList()), 11 - off);
            sentOff += static_cast<int>(off);
        }
        battle.SecondHalf();
        EXPECT_GE(battle.Home.Goal.GetTotal(), 2) << "at home the attack must be better, too";
        // PlayingList also holds those who went off early; none of them may have scored after
        // leaving.
        for (Side* side : {&battle.Home, &battle.Away})
            for (const BattlePlayer* player : side->PlayingList)
                EXPECT_TRUE(std::ranges::all_of(player->GetGoalTime,
                                                [&](int minute) { return minute <= player->EndBattleTime; }));
    }
    // Without a single red card in 600 matches the checks above would have proved nothing.
    EXPECT_GT(sentOff, 0);
}

TEST_F(HalvesBattleTest, AVersusClubKeepsAGoodGoalkeeper) {
    struct Case {
        const char* what;
        const SubstituteRule& rule;
        bool isHurt;
        double score;
        // Whether the goalkeeper is replaced in at least one of the 300 tries, and whether in all
        // of them.
        bool mayGo, mustGo;
    } cases[] = {
        {"a healthy goalkeeper of a coach's club", SubstituteRule::Coach, false, 10, true, false},
        {"a versus club's goalkeeper with a rating of 6", SubstituteRule::Versus, false, 6, false, false},
        {"a versus club's goalkeeper with a rating of 5.9", SubstituteRule::Versus, false, 5.9, true, false},
        {"a versus club's injured goalkeeper", SubstituteRule::Versus, true, 9, true, true},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        int changes = 0, changed = 0;
        for (int i = 0; i < 300; ++i) {
            Side side(home);
            FormationHelper::Choose(side, BattleType::LEAGUE);
            // Dereferenced twice, from iterator to pointer to player, which requires that Choose
            // has fielded a goalkeeper. The reference is good only as long as side lives.
            BattlePlayer& keeper = **std::ranges::find(side.PlayingList, PositionId::GK, &BattlePlayer::GetPositionId);
            // Set after the choice of the eleven and before the substitution, so that they
            // influence only the latter.
            keeper.hurt = c.isHurt;
            keeper.score = c.score;
            SubstituteHelper::CalculateSubstitutePlayer(side, BattleType::LEAGUE, c.rule);
            // Eleven starters and at most three substitutes; whoever goes off stays in the list.
            EXPECT_LE(side.PlayingList.size(), 14u);
            EXPECT_EQ(side.GetPlayingToEndList().size(), 11u);
            changes += static_cast<int>(side.PlayingList.size()) - 11;
            changed += !keeper.IsPlayingToEnd();
        }
        EXPECT_GT(changes, 0);
        EXPECT_EQ(changed > 0, c.mayGo);
        EXPECT_EQ(changed == 300, c.mustGo);
    }
}

} // namespace
