/*
 * Tests the pages a user reaches from his club's page, in a sample career in mid-season. The
 * fixture opens that page, presses buttons by their text and reads the texts on the screen. Some
 * tests first change the world behind the pages, such as the clock, a club's wins or a cup's
 * state, and then open a page or compute the table anew before they check it. Time passes after
 * each step so that the screen can follow.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/results/ScreenProperties.h"
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/ScreenIds.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/widgets/LeagueLines.h"

using namespace Kickvale;
using testing::Contains;
using testing::Not;

namespace {

// The club's page and the pages that it opens.
class ClubTest : public StageTest {
protected:
    ClubTest() {
        UIController::Instance();
        Open(ScreenIds::ClubUI);
    }

    void Open(std::string_view id) {
        Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, id);
        Pass(0.5);
    }
    void Press(const std::string& name) {
        EXPECT_TRUE(reader.Press(name)) << name << " cannot be pressed; on the screen: "
                                        << testing::PrintToString(reader.Texts());
        Pass(0.5);
    }
    // May be called again with the same side: the team is added only when the cup does not have it
    // yet, and isIn then merely switches UserIn. With isIn false the team stays in the cup.
    static void Enter(CupBase& cup, ClubBase& side, bool isIn) {
        if (!cup.GetTeam(side.Id)) cup.NowSeason->AddTeam(side);
        side.UserIn = isIn;
    }
    static bool IsShown(std::string_view id) { return UIController::Instance().IsPanelShow(id); }

    // The order of these members matters, since they are built from top to bottom: the career must
    // exist before own looks up the league of his club. That reference is bound once and does not
    // follow the club elsewhere.
    SampleCareer career{SampleCareer::Stage::MidSeason};
    LeagueManager& world = LeagueManager::Instance();
    const League& own = *User::Instance().ClubManager->GetLeague();
    Reader reader{display.Canvas()->window()};
};

TEST_F(ClubTest, PagingThroughTablesWrapsAroundAndKeepsTheChosenRanking) {
    Press("Table");
    ASSERT_TRUE(IsShown(ScreenIds::LeagueRankUI));
    // The table may have scrolled past the first place
    auto ownRow = testing::HasSubstr(". " + User::Instance().ClubManager->GetClub()->Name + ", ");
    EXPECT_THAT(reader.Texts(), Contains(ownRow));

    const std::vector<League*>& leagues = world.GetNormalLeagues();
    size_t at = size_t(std::ranges::find(leagues, &own) - leagues.begin());
    auto expectAssists = [&](const League& league) {
        EXPECT_THAT(reader.Texts(), Contains(league.GetName()));
        EXPECT_THAT(reader.Texts(), Contains("Footballer: " + RankingOf(league, StatisticsType::Assists).front().name));
    };
    Press("Assists");
    // As many steps as there are leagues lead back to the start: with 4 leagues and at = 2 the
    // pages are 3, 0, 1 and 2. The ranking by assists must stay chosen all the way.
    for (size_t step = 1; step <= leagues.size(); ++step) {
        Press("Next");
        expectAssists(*leagues[(at + step) % leagues.size()]);
    }
    Press("Previous");
    // Adding size - 1 steps back by one without going below zero in an unsigned number: with at =
    // 0 and 4 leagues it gives 3.
    expectAssists(*leagues[(at + leagues.size() - 1) % leagues.size()]);

    Press("Close");
    Press("Table");
    EXPECT_THAT(reader.Texts(), Contains(ownRow)) << "the page must open with the table, not with the last ranking";
    display.Open(720, 1080); // the whole table does not fit
    Press("Next");
    EXPECT_THAT(reader.Texts(), Contains(testing::StartsWith("1. " + leagues[(at + 1) % leagues.size()]->GetRankList(1).front()->Name)));
}

TEST_F(ClubTest, WhoeverHasRetiredStillSeesHisClub) {
    GameTime::SetTime(GameConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER));
    Open(ScreenIds::ClubUI);
    EXPECT_THAT(reader.Texts(), Contains(User::Instance().ClubManager->GetClub()->Name));
    Press("Squad");
    EXPECT_TRUE(IsShown(ScreenIds::ClubPlayerUI));
}

// Who signs after the last match reads the target of the coming season, which may be in another division.
TEST_F(ClubTest, TheTableMarksOnlyTheTargetOfItsOwnSeason) {
    ClubBase& club = *User::Instance().ClubManager->Club;
    auto isMarked = [&] { return std::ranges::any_of(TableOf(own), &TableLine::isGoal); };
    EXPECT_TRUE(isMarked());
    // Fills up the season with wins. Everyone meets everyone twice, so 20 clubs make 2 * 19 = 38
    // matches each, and a club with 17 behind it gets 21 more.
    club.WinCount += 2 * (int(own.Clubs.size()) - 1) - club.GetTotalBattleCount();
    EXPECT_FALSE(isMarked());
    EXPECT_FALSE(GoalOf(club).text.empty());
}

TEST_F(ClubTest, AfterACupsMatchHeSeesHisWholeGroup) {
    auto& cup = static_cast<CupBase&>(*world.GetChampionsLeague());
    ClubBase& club = *User::Instance().ClubManager->Club;
    Enter(cup, club, true);
    club.CLWinCount = 6; // first in the group
    GroupBase& group = cup.NowSeason->GetGroupStage().Groups[4];
    // The club replaces the first team in the list of the fifth group. Enter must have run before,
    // as GetTeam can only find a team that the cup already has.
    group.TeamList.front() = cup.GetTeam(club.Id);
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::FullScreenLeagueRankUI,
                                 LeagueRankProperties{LeagueType::CHAMPIONS_LEAGUE});
    Pass(1);
    for (const CupTeam* team : group.TeamList)
        EXPECT_THAT(reader.Texts(), Contains(testing::HasSubstr(". " + team->Club->Name + ", ")));
}

TEST_F(ClubTest, ACupHasATabWhenHisSidePlaysInItOrItWasPlayedBefore) {
    struct Case {
        CupBase* cup;
        ClubBase* side;
        std::string button;
        int season, state;
        bool isIn, isThere;
    };
    CupBase *continental = world.GetChampionsLeague(), *nations = world.GetWorldCupLeague();
    ASSERT_TRUE(continental->NowSeason && nations->NowSeason);
    ClubBase* club = User::Instance().ClubManager->Club;
    ClubBase* country = NationalTeamManager::Instance().GetNationalTeam(User::Instance().Model->NationTeamId);
    // The tab is missing only where his side does not play and nothing lies behind: season 1 of
    // the continental cup, or season 22 of the World Cup before its end. Season 2, season 23 or
    // the state END is enough to bring it back without him.
    const Case cases[] = {{continental, club, "Continental", 1, CLSeasonState::GROUP_STAGE, false, false},
                          {continental, club, "Continental", 1, CLSeasonState::GROUP_STAGE, true, true},
                          {continental, club, "Continental", 2, CLSeasonState::GROUP_STAGE, false, true},
                          {nations, country, "World Cup", 22, CLSeasonState::FINALS, false, false},
                          {nations, country, "World Cup", 22, CLSeasonState::FINALS, true, true},
                          {nations, country, "World Cup", 22, CLSeasonState::END, false, true},
                          {nations, country, "World Cup", 23, CLSeasonState::GROUP_STAGE, false, true}};
    for (const Case& now : cases) {
        now.cup->NowSeason->SeasonRound = now.season;
        now.cup->NowSeason->State = now.state;
        Enter(*now.cup, *now.side, now.isIn);
        Open(ScreenIds::ClubUI);
        EXPECT_EQ(std::ranges::count(reader.Texts(), now.button) > 0, now.isThere)
            << now.button << ", season " << now.season << (now.isIn ? ", his side plays" : ", his side does not play");
    }
}

TEST_F(ClubTest, TheSquadIsThatOfHisClubAlsoWithoutACoachAndMatchesBeginWithTheNextRound) {
    ClubBase& club = *User::Instance().ClubManager->Club;
    // The squad must not depend on the coach, so he is taken away for one look and put back before
    // the other pages open.
    CoachBase* coach = std::exchange(club.Coach, nullptr);
    Press("Squad");
    ASSERT_TRUE(IsShown(ScreenIds::ClubPlayerUI));
    EXPECT_THAT(reader.Texts(), Contains("Footballer: " + club.GetPlayers().front()->Name()));
    club.Coach = coach;
    Press("Close");

    Press("All matches");
    ASSERT_TRUE(IsShown(ScreenIds::DetailMatchUI));
    int next = own.GetNextCourse()->RoundName;
    EXPECT_THAT(reader.Texts(), Contains("Round " + std::to_string(next)));
    // The round before the next one must not be listed, for the list starts with what is still to
    // be played.
    EXPECT_THAT(reader.Texts(), Not(Contains("Round " + std::to_string(next - 1))));
}

} // namespace
