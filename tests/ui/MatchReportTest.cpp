/*
 * Checks the reports made from matches and the short names shown in them. Matches come from sample
 * careers: a coach's battle is reported after each half, and versus fixtures are reported with and
 * without their battle data. The goals listed for each side are compared with the score, which
 * ties the tale to the result. The tests of names need no career and work on texts written here.
 */
#include "tests/screen/Stage.h"

#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "ui/common/SampleCareer.h"
#include "ui/versus/match/VersusReport.h"
#include "ui/widgets/PlayerItem.h"
#include "versus/user/VersusUser.h"

using namespace Kickvale;

namespace {

class MatchReportTest : public StageTest {};

int GoalsOf(const MatchTale& tale, bool isHome) {
    return int(std::ranges::count(tale.goals, isHome, &MatchGoal::isHome));
}

TEST_F(MatchReportTest, TheReportsOfBothHalvesFitTogether) {
    SampleCareer career(SampleCareer::Stage::MidSeason, PlayModelType::Coach);
    CoachBattle& last = *CoachUser::Instance().BattleManager->CurBattle;
    // The goals are left to chance, so up to 50 matches are played until one has goals in both
    // halves. The checks above the "continue" hold for each match on the way.
    for (int tries = 0; tries < 50; ++tries) {
        CoachBattle battle({.LeagueId = last.LeagueId, .Home = &last.HomeClub.Club, .Away = &last.AwayClub.Club});
        battle.BeginFirstHalf();
        MatchReport first = ReportOf(battle);
        EXPECT_EQ(first.tale.result, "half");
        EXPECT_EQ(GoalsOf(first.tale, true), first.tale.home.goals);
        EXPECT_EQ(GoalsOf(first.tale, false), first.tale.away.goals);
        EXPECT_TRUE(first.figures && !first.shootout);

        battle.BeginSecondHalf();
        MatchReport second = ReportOf(battle);
        EXPECT_EQ(second.tale.from, first.tale.minutes);
        EXPECT_GE(second.tale.goals.size(), first.tale.goals.size());
        // Without a goal in each half the next check would prove little. With one goal at
        // half-time and three at the end, for example, known must be 1.
        if (first.tale.goals.empty() || second.tale.goals.size() == first.tale.goals.size()) continue;
        EXPECT_EQ(size_t(second.tale.known), first.tale.goals.size())
            << "the second report must begin after the goals of the first";
        return;
    }
    FAIL() << "no match had goals in both halves";
}

TEST_F(MatchReportTest, AVersusResultNeedsNoRecordOfItsMatch) {
    SampleCareer career(SampleCareer::Stage::MidSeason, PlayModelType::Versus);
    const VersusSeason& season = *VersusUser::Instance().GetCurrentSeason();
    int own = VersusUser::Instance().ClubId();
    // The fixture is a copy, so dropping its battle data below does not touch the season.
    for (auto [id, fixture] : season.RoundSchedule.front().BattleDic) {
        bool isHome = fixture.HomeId == own, isOwn = isHome || fixture.AwayId == own;
        // Seen from the player's own club: away at 1:2 gives (1 - 2) * -1 = 1, which is "won". A
        // match between two other clubs has an empty result.
        int difference = (fixture.HomeGoal - fixture.AwayGoal) * (isHome ? 1 : -1);
        std::string_view result = !isOwn ? "" : difference > 0 ? "won" : difference < 0 ? "lost" : "drawn";
        // The pass with the data must come first, since the reset cannot be undone. Result and
        // score must stay the same without it, while the squads and the list of goals become
        // empty.
        for (bool isKnown : {true, false}) {
            if (!isKnown) fixture.BattleData.reset();
            MatchReport report = ReportOf(season, fixture);
            EXPECT_EQ(report.tale.result, result);
            EXPECT_EQ(report.tale.home.goals, fixture.HomeGoal);
            EXPECT_EQ(report.ratedSquads.empty(), !fixture.BattleData) << id;
            EXPECT_EQ(GoalsOf(report.tale, true), fixture.BattleData ? fixture.HomeGoal : 0) << id;
        }
    }
}

TEST(NamesInAListTest, AllHaveTheSameForm) {
    constexpr int Letters = 18;
    EXPECT_EQ(FittingName("Ada Brook", Letters), "A. Brook") << "short names must be shortened too";
    // É takes two bytes in UTF-8, so the initial must be a whole letter and not the first byte.
    EXPECT_EQ(FittingName("Émile Ben Achour", Letters), "É. Ben Achour");
    EXPECT_EQ(FittingName("Tonho", Letters), "Tonho");
    // With "B. " in front the name would have 21 letters, so the initial is dropped. The last name
    // alone has exactly 18, which still fits.
    EXPECT_EQ(FittingName("Bartholomew Featherstone-Haugh", Letters), "Featherstone-Haugh");
    EXPECT_EQ(LastName("Émile Ben Achour"), "Ben Achour");
    EXPECT_EQ(LastName("Tonho"), "Tonho");
}

TEST(NamesInAMatchTest, FootballersWithTheSameLastNameAreToldApart) {
    // Émile plays at home and Ali away, so the same last name must be noticed across both sides.
    MatchReport report{.lineups = {{{.name = "Émile Ben Achour"}, {.name = "Timo Weiss"}},
                                   {{.name = "Leo Brook"}, {.name = "Ali Ben Achour"}}}};
    report.ratedSquads = report.lineups;
    report.tale.goals = {{.scorer = "Ali Ben Achour"}, {.scorer = "Leo Brook"}};
    TellApart(report);
    // The non-breaking spaces keep LastName from cutting the initial off again. Weiss and Brook
    // belong to one man each and stay as they are.
    EXPECT_EQ(LastName(report.ratedSquads[0].home.name), "É.\u00A0Ben\u00A0Achour");
    EXPECT_EQ(LastName(report.lineups[1].away.name), "A.\u00A0Ben\u00A0Achour");
    EXPECT_EQ(LastName(report.lineups[0].away.name), "Weiss");
    EXPECT_EQ(LastName(report.tale.goals[0].scorer), "A.\u00A0Ben\u00A0Achour");
    EXPECT_EQ(LastName(report.tale.goals[1].scorer), "Brook");
}

} // namespace
