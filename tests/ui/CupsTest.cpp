/*
 * Plays a footballer's career day by day through the World Cup and the Champions League and
 * compares what the screens announced with what was then played. Begin makes him a sure winner,
 * PlayTo repeats turns up to a date, and each turn checks the day's match against the draws read
 * so far before new screens are read. RestartGame starts the game again in between, while the
 * notes in the fixture stay, so draws read before a restart are held against matches after it.
 */
#include "data/common/GlobalizationResource.h"
#include "tests/ui/StartTest.h"

#include "career/tutorial/TutorialManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/constants/EventConfig.h"
#include "engine/Random.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/TimeManager.h"
#include "world/CareerPort.h"

#include <QKeyEvent>

using namespace Kickvale;
using testing::PrintToString;

namespace {

using Texts = std::vector<std::string>;

// A footballer who wins everything: he plays for a great club and for the host of the World Cup, and scores in every
// match.
class CupsTest : public StartTest {
protected:
    void Begin() {
        constexpr int UnitedStates = 1'000'235, CrownLeague = 1011;
        StartGame();
        ASSERT_TRUE(PressUntil("Play", ScreenIds::CreateUI));
        ASSERT_TRUE(PressUntil("Sign the form", ScreenIds::MainUI));
        for (int step = 0; step <= int(TutorialId::TutorialEnd); ++step)
            TutorialManager::Instance().Save(TutorialId(step));
        // Must come before the career is changed: it signs him with the club that is offered, and
        // the contract made below then replaces that one.
        ReadOn(); // accepts the first club
        Me().Model->SetCountry(UnitedStates);
        Me().AbilityManager->DevUpAbilityToLevel(0, 100);
        const League& league = *LeagueManager::Instance().GetDomesticLeague(CrownLeague);
        // Puts an offer from the league's first club under key 1 and agrees to it by that key, in
        // place of waiting for a real one.
        Me().ClubManager->ContractDic[1] = {.Id = 1, .Salary = 1000, .ClubId = league.Clubs.begin()->first};
        Me().ClubManager->AgreeContract(1);
    }
    void RestartGame() {
        StartGame();
        ASSERT_TRUE(PressUntil("Go on", ScreenIds::SaveUI));
        ASSERT_TRUE(PressUntil("Play on", ScreenIds::MainUI));
    }

    void PlayTo(std::string_view date) {
        while (GameTime::GetNowTimeDate() < date && !HasFailure()) Turn();
        // The dates are written year first with leading zeros, so comparing them as text orders
        // them by time. A turn may cover more than a day and overshoot; this line turns that into
        // a failure.
        EXPECT_EQ(GameTime::GetNowTimeDate(), date);
    }

    static User& Me() { return User::Instance(); }

    // What the player has read: the screens about cups with their dates, all draws, and how the last season ended.
    Texts road, draws, end;
    // Counted during the matches themselves, so the numbers on the final screens are compared with
    // a source of their own.
    std::map<int, int> played, goals; // the footballer's matches and goals, by BattleType

private:
    void StartGame() {
        // The clock runs by itself while the game starts and is then held at the present moment,
        // so time moves on only when the test steps it. Clearing the listeners keeps a restart
        // from recording each opened panel twice.
        engine::Clock::UseDevice();
        Start();
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
        engine::Random::Seed(1);
        _events.Clear();
        _events.On(EventConfig::UIOpenPanel,
                   [this](const Tavo::EventArgs& args) { _opened = args.Get<std::string>(0); });
    }

    void Turn() {
        // Removes what could keep him out of the next match: the season's waiting time, lost HP
        // and injuries.
        Me().ForceClearSeasonCd();
        Me().Model->HP = Me().GetMaxHP();
        Me().Model->InjuredType = InjuryType::NORMAL;
        CareerPort::Current().KaiguaBuffCount = 1;
        TimeManager::Instance().Next();
        const auto& results = BattleResultUIManager::Instance().GetQueue();
        // Stops at the first result or at the end of the turn, whichever comes first, since a turn
        // with results may wait until they have been read.
        engine::StepUntil([&] { return !results.empty() || !TimeManager::Instance().IsRunning(); });
        while (Me().CheckCanAssignExpOnce()) Me().AssignExpOnce(AbilityId::SHOOT);
        GameEventManager::Instance().UserGameEvent.reset();
        // Comes before ReadOn, so a match is compared only with draws from earlier turns and
        // cannot be confirmed by a screen that appears after it.
        if (PlayerBattle* match = Me().BattleManager->CurBattle.get()) Check(*match);
        // Decided before the queue is cleared. A turn with at least one cup screen is read in
        // full, including its other results; any other turn is skipped.
        bool isTold = std::ranges::any_of(results, [](const auto& item) { return IsOfCups(item.ScreenId); });
        if (!isTold) BattleResultUIManager::Instance().Clear(); // other tests check the other results
        engine::StepUntil([] { return !TimeManager::Instance().IsRunning(); });
        if (isTold) ReadOn();
    }

    // Presses Enter until the hub is back.
    void ReadOn() {
        constexpr int Most = 100;
        std::string read;
        auto lookAtIt = [] {
            for (int frame = 0; frame < 4; ++frame) engine::Step(0.1);
        };
        // Gives the screens 0.4 seconds before each look at whether something still covers the
        // hub. The limit of 100 presses turns a screen that ignores Enter into a failure instead
        // of an endless loop.
        for (int presses = 0; lookAtIt(), UIController::Instance().IsHubCovered(); ++presses) {
            ASSERT_LT(presses, Most) << PrintToString(reader.Texts());
            // Stores the opened panel's name and compares the former one with it, so a screen that
            // takes several presses is read once. A new screen gets another 0.4 seconds to finish
            // its texts.
            if (std::exchange(read, _opened) != _opened) {
                lookAtIt();
                Read(reader.Texts());
            }
            for (QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
                QKeyEvent key(type, Qt::Key_Return, Qt::NoModifier);
                QCoreApplication::sendEvent(display.Canvas()->window(), &key);
            }
        }
    }
    void Read(const Texts& texts) {
        // SeasonEndUI starts the story of an ending afresh, while other screens whose name ends
        // the same way add to it. Everything else goes to the draws, which are never cleared.
        if (_opened == ScreenIds::SeasonEndUI) end.clear();
        Texts& told = _opened.ends_with("SeasonEndUI") ? end : draws;
        told.insert(told.end(), texts.begin(), texts.end());
        if (IsOfCups(_opened)) road.push_back(GameTime::GetNowTimeDate() + " " + _opened);
    }
    static bool IsOfCups(std::string_view id) {
        for (std::string_view screen :
             {ScreenIds::WorldCupCallUpUI, ScreenIds::ChampionsBeginUI, ScreenIds::GroupStageBeginUI,
              ScreenIds::EliminationBeginUI, ScreenIds::EliminationStageBeginUI, ScreenIds::LeagueSeasonEndUI,
              ScreenIds::SeasonBeginUI})
            if (id == screen) return true;
        return false;
    }

    // Compares a cup match with the draws that were read: the opponent and the date must be the same. From the
    // quarter-finals on nothing is drawn.
    void Check(PlayerBattle& match) {
        if (match.Type == BattleType::LEAGUE) return;
        // The number starts at 0. In the World Cup, matches 0 to 2 were drawn with a date, match 3
        // is the first knock-out match and stands there with a dash, and from 4 on nothing is
        // compared. In the other cup the same limits are 6 and 7.
        const int drawn = match.Type == BattleType::WORLD_CUP ? 3 : 6, number = _matches[match.Type]++;
        // Counted before the return below, so the later rounds are in the totals as well.
        // IsPlaying adds 1 or 0.
        played[match.Type] += match.GetUserPlayer()->IsPlaying();
        goals[match.Type] += match.GetUserPlayer()->goal;
        if (number > drawn) return;
        std::string day = number < drawn ? GlobalizationResource::GetDateString(GameTime::NowTime) : "–";
        std::string fixture = fmt::format("{} {} {}", match.HomeClub.Name(), day, match.AwayClub.Name());
        EXPECT_THAT(draws, testing::Contains(fixture));
    }

    std::map<int, int> _matches; // of the footballer's side, by BattleType
    std::string _opened;
    Tavo::EventListeners _events;
};

TEST_F(CupsTest, HeWinsBothCupsAsTheyWereDrawnAlsoWhenTheGameIsClosedInBetween) {
    auto endsWith = [this](const std::string& team, int battleType) {
        // Looks for the words directly one after another, so a matching number elsewhere on the
        // page does not count.
        for (const Texts& words : {Texts{Me().Name(), std::to_string(played[battleType]), "matches"},
                                   Texts{Me().Name(), team, std::to_string(goals[battleType])}})
            EXPECT_FALSE(std::ranges::search(end, words).empty()) << PrintToString(words) << PrintToString(end);
    };
    Begin();
    PlayTo("2026/06/24"); // after two matches of the World Cup
    // The third group match is still to come, and its draw was read before this restart.
    RestartGame();
    PlayTo("2026/07/18");
    endsWith("United States", BattleType::WORLD_CUP);
    PlayTo("2027/03/05"); // after the first leg of a tie
    RestartGame();
    PlayTo("2027/06/16");
    endsWith(Me().ClubManager->GetClubName(), BattleType::CHAMPIONS_LEAGUE);
    EXPECT_EQ(Me().StatisticsManager->GetLeagueChampionCount(LeagueType::WORLD_CUP), 1);
    EXPECT_EQ(Me().StatisticsManager->GetLeagueChampionCount(LeagueType::CHAMPIONS_LEAGUE), 1);
    std::erase_if(road, [](const std::string& page) { // winters and league seasons have this page too
        return page.ends_with(ScreenIds::SeasonBeginUI) && !page.starts_with("2026/06");
    });
    // Demands exactly these screens in this order; one more, one fewer or one shown again after a
    // restart fails.
    EXPECT_THAT(road, testing::ElementsAre("2026/04/04 WorldCupCallUpUI", "2026/05/02 GroupStageBeginUI",
                                           "2026/05/16 LeagueSeasonEndUI", "2026/05/23 WorldCupCallUpUI",
                                           "2026/06/20 SeasonBeginUI", // the day before his first match
                                           "2026/07/03 ChampionsBeginUI", "2026/07/03 GroupStageBeginUI",
                                           "2026/07/03 EliminationStageBeginUI", "2026/07/18 LeagueSeasonEndUI",
                                           "2027/01/24 EliminationBeginUI", "2027/01/24 EliminationStageBeginUI",
                                           "2027/05/16 LeagueSeasonEndUI", "2027/06/16 LeagueSeasonEndUI"));
}

} // namespace
