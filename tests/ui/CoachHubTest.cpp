/*
 * Tests a coach's everyday screens by pressing buttons and keys as he would and by reading what
 * the window shows. Before each test the fixture writes out the sample career and logs in from
 * that record, so the tests see a loaded game; afterwards it logs out and deletes the storage.
 * Many tests change the coach, his mail, his offers or the leagues directly, then send an event or
 * open a page to bring the change to the screen. Time must pass before the check, or it would read
 * the old page.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "career/inbox/InboxMessages.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/inbox/CoachMessages.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "coach/results/CoachScreenProperties.h"
#include "coach/turn/CoachTimeManager.h"
#include "competitions/LeagueBase.h"
#include "data/common/GameTime.h"
#include "data/common/Lang.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/RoutineSet.h"
#include "persistence/RecordManager.h"
#include "shell/GameManager.h"
#include "ui/common/SampleCareer.h"
#include "ui/common/UIController.h"
#include "ui/modes/CareerMode.h"

#include <QKeyEvent>

using namespace Kickvale;

namespace {

// A coach in his second winter, after loading his save.
class CoachHubTest : public StageTest {
protected:
    // The loop spends all experience on the first ability before the login, until nothing more can
    // be assigned, so no test starts with points waiting to be given out.
    CoachHubTest() {
        GameManager::Instance();
        UIController::Instance();
        while (Me().CheckCanAssignExpOnce()) Me().AssignExpOnce(Me().GetAbilitys().front());
        Enter(Me().Id);
    }
    // The logout runs to its end before the storage is deleted, so the record is not removed under
    // a game that is still logged in, and the next test finds no record of this one.
    ~CoachHubTest() override {
        engine::RunToEnd(GameManager::Instance().Logout());
        RecordManager::Instance().DeleteStorage();
    }

    static CoachUser& Me() { return CoachUser::Instance(); }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }
    // The running career is written out first, because LoginCoach reads the record and would miss
    // what is still in memory. A failed login ends only this helper, not the constructor that
    // calls it.
    void Enter(int record) {
        RecordManager::Instance().Flush();
        ASSERT_TRUE(engine::RunToEnd(GameManager::Instance().LoginCoach(record)));
        while (!IsOpen(ScreenIds::CoachMainUI)) Pass(0.1);
        Pass(1);
        Tavo::EventManager::Dispatch("UICloseAll"); // closes the results of the last match
        Pass(1);
        // The event above closes the main page too, so the page and the navigation with its tabs
        // are opened again for the tests to press.
        UIController::Instance().OpenPanel(ScreenIds::CoachMainUI);
        UIController::Instance().OpenPanel(ScreenIds::CoachNavigationUI);
        Pass(0.5);
    }
    void Press(const std::string& words) {
        EXPECT_TRUE(reader.Press(words)) << words << " cannot be pressed; on the screen: "
                                         << testing::PrintToString(reader.Texts());
        Pass(0.6);
    }

    // Presses keys, and returns the name of the item that has the focus afterwards.
    std::string Walk(std::initializer_list<int> keys) {
        const QQuickWindow* window = display.Canvas()->window();
        for (int key : keys) {
            QKeyEvent press(QEvent::KeyPress, key, Qt::NoModifier);
            display.Draw(); // rows and columns find their places
            QCoreApplication::sendEvent(display.Canvas()->window(), &press);
            Pass(0.1);
        }
        // With an empty list of keys the loop above does nothing, and Walk merely tells where the
        // focus is. An item without a label is named by its words.
        const QQuickItem* focus = window->activeFocusItem();
        QString label = focus->property("label").toString();
        return (label.isEmpty() ? focus->property("words").toString() : label).toStdString();
    }

    SampleCareer career{SampleCareer::Stage::MidSeason, PlayModelType::Coach};
    Reader reader{display.Canvas()->window()};
};

TEST_F(CoachHubTest, WithoutAClubTwoPagesStayClosedAndAfterTwelveWeeksHeCanOnlyRetire) {
    // Presses the tab of a page that must stay closed and expects the reason on the screen
    // instead. The text need only start with why, so what follows may change.
    auto told = [this](const char* why) {
        Press("Market");
        EXPECT_THAT(reader.Texts(), testing::Contains(testing::StartsWith(why)));
    };
    Me().ClubManager->ClearClub();
    told("You have no club, coach.");
    for (auto [tab, page, opens] : {std::tuple("Market", ScreenIds::CoachMarketUI, false),
                                    {"Club", ScreenIds::CoachClubUI, false},
                                    {"Honours", ScreenIds::CoachHonorUI, true},
                                    {"Profile", ScreenIds::CoachUserUI, true}}) {
        Press(tab);
        EXPECT_EQ(IsOpen(page), opens) << tab;
    }
    Press("Today");
    EXPECT_TRUE(IsOpen(ScreenIds::CoachMainUI));
    // Puts the count of weeks without a club at its limit instead of playing them. The event then
    // makes the main page show its other button, \"Retire\" in place of the next week.
    Me().ClubManager->ContinueLostJob = CoachConst::LOST_JOB_MAX;
    Tavo::EventManager::Dispatch("RefreshMatchInfo");
    Pass(0.1);
    EXPECT_FALSE(reader.Press("On to next week"));
    EXPECT_THAT(reader.Texts(), testing::Contains("Retire"));
    told("Your career is over.");
}

TEST_F(CoachHubTest, ARetiredCoachSeesHisClubButNotTheMarket) {
    Me().Retire();
    // Retiring does not take his club away, unlike ClearClub in the test before: the club's page
    // opens and only the market stays shut.
    for (auto [tab, page, opens] :
         {std::tuple("Market", ScreenIds::CoachMarketUI, false), {"Club", ScreenIds::CoachClubUI, true}}) {
        Press(tab);
        EXPECT_EQ(IsOpen(page), opens) << tab;
    }
}

TEST_F(CoachHubTest, WithoutAClubHeReadsOfOffersOnlyWhileOneWaits) {
    // Value turns the matcher into a plain bool, so the same question can be expected to be true
    // or false, or be joined with other conditions.
    auto isWanted = [this] {
        Pass(0.1);
        return testing::Value(reader.Texts(),
                              testing::Contains(testing::StartsWith("There is work for you in your mail.")));
    };
    CoachUserClubManager& clubs = *Me().ClubManager;
    clubs.ClearClub();
    clubs.RefuseAllContract();
    EXPECT_FALSE(isWanted());
    clubs.Offers.TriggerContractForNew();
    EXPECT_TRUE(isWanted());
    for (const auto& [id, offer] : clubs.ContractDic) {
        // While the offer at hand is still open, the notice must be there, even if earlier ones
        // have been refused. An offer that is no longer in the state INIT proves nothing, so it
        // passes.
        EXPECT_TRUE(isWanted() || offer.State != ContractState::INIT);
        clubs.RefuseContract(id);
    }
    EXPECT_FALSE(isWanted());
}

TEST_F(CoachHubTest, WhoSignsInSummerReadsTheTargetOfTheComingSeason) {
    constexpr int SecondDivision = 1012;
    const LeagueManagerBase& world = CareerMode::Current().World();
    League& league = *world.GetDomesticLeague(SecondDivision);
    league.NowSeason->State = SeasonState::END;
    const ClubBase& club = *league.GetRankList(1).front(); // it is promoted
    int told = 0;
    Tavo::EventListeners events;
    // The listener must be in place before OnSigned, which sends the event. The first argument is
    // the screen's id, and the second is read as ClubTargetProperties only after the id has
    // matched, since other screens bring other properties.
    events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
        if (args.Get<std::string>(0) == ScreenIds::ClubTargetUI) told = args.Get<ClubTargetProperties>(1).CfgId;
    });
    CareerMode::Current().OnSigned(club.Id);
    Pass(0.1);
    EXPECT_EQ(told, world.GetComingTarget(club)->id);
    // The two targets must differ, or the check above would also pass if he were shown the target
    // of the season that has just ended.
    EXPECT_NE(told, club.GetSeasonTarget()->id);
}

TEST_F(CoachHubTest, OffersNameTheDivisionInWhichTheClubWillPlay) {
    constexpr int SecondDivision = 1012;
    auto& world = CoachLeagueManager::Instance();
    // The table is taken once, before the seasons end. Later calls of standingOf therefore still
    // mean the places of this season, whatever the leagues do afterwards.
    std::vector<ClubBase*> table = world.GetDomesticLeague(SecondDivision)->GetRankList(20);
    // Leaves a single offer, from the club at the given place, so the first text with \"
    // division\" on the page belongs to it. Returns an empty string when there is none. Places
    // count from 1, hence the - 1 in the index.
    auto standingOf = [&](int place) {
        auto& offers = Me().ClubManager->ContractDic;
        offers.clear();
        offers[1] = {.Id = 1, .Salary = 1000, .ClubId = table[size_t(place) - 1]->Id};
        UIController::Instance().OpenPanel(ScreenIds::UserTalksUI);
        Pass(0.5);
        std::vector<std::string> texts = reader.Texts();
        Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::UserTalksUI);
        Pass(0.5);
        auto standing =
            std::ranges::find_if(texts, [](const auto& text) { return text.find(" division") != std::string::npos; });
        return standing == texts.end() ? std::string() : *standing;
    };
    EXPECT_EQ(standingOf(18), "Second division · now 18th");

    // Each league and each of its clubs must end the season, for the clubs' next divisions are
    // asked for below.
    for (League* league : world.GetNormalLeagues()) {
        league->NowSeason->State = SeasonState::END;
        for (ClubBase* club : league->NowSeason->ClubList) club->SeasonEnd(league->Lid, league->GetNowSeasonId());
    }
    // The same answers are expected twice: in summer, when the old season has ended, and after the
    // new one has begun. First place goes up, 17th stays and 18th goes down.
    for (bool isSummer : {true, false}) {
        if (!isSummer) world.BeginOn(SeasonDate::Leagues);
        EXPECT_EQ(standingOf(1), "Top division");
        EXPECT_EQ(standingOf(17), "Second division · last season 17th");
        EXPECT_EQ(standingOf(18), "Third division");
        std::map<int, std::set<int>> places; // in strength, by league
        for (const League* league : world.GetNormalLeagues())
            for (const auto& [id, club] : league->Clubs)
                places[world.GetComingLeague(*club)].insert(CareerMode::Current().StrengthOf(*club).place);
        // A set keeps equal places only once. Were clubs ranked among their old rivals, two could
        // share a place in their coming league, and fewer than 20 would be left.
        for (const auto& [league, different] : places) EXPECT_EQ(different.size(), 20) << league;
    }
}

TEST_F(CoachHubTest, MoreThanFullStaminaReadsOver100Percent) {
    // Full stamina is 200 here, so 250 / 200 gives the 125% below; the page must not cut it off at
    // 100%.
    Me().UserModel->HP = 250;
    Tavo::EventManager::Dispatch(EventConfig::HP);
    Pass(0.1);
    EXPECT_THAT(reader.Texts(), testing::Contains("Your stamina: 125%"));
}

TEST_F(CoachHubTest, EnterOpensTheMailThatCannotWait) {
    auto pressEnter = [this] {
        QKeyEvent enter(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier);
        QCoreApplication::sendEvent(display.Canvas()->window(), &enter);
        Pass(0.5);
    };
    // Tells whether one Enter opens the screen. The answer is noted before the four further
    // presses on the contract, which are there to show that a coach who keeps hitting Enter signs
    // nothing.
    auto opens = [&](std::string_view screen) {
        Tavo::EventManager::Dispatch(EventConfig::RefreshMessage);
        Pass(0.5);
        pressEnter();
        bool isOpen = IsOpen(screen);
        if (screen == ScreenIds::CoachUserClubContractUI)
            for (int more = 0; more < 4; ++more) pressEnter();
        Tavo::EventManager::Dispatch(EventConfig::UIClosePanel, screen);
        Pass(0.5);
        return isOpen;
    };
    Me().UserModel->HP = 0;
    Me().MessageManager->AddMessage(CoachHpNotEnoughMessage());
    EXPECT_TRUE(opens(ScreenIds::CoachPowerRecoveryUI));
    // With stamina back, the first mail is no longer pressing and cannot hide whether Enter finds
    // the contract.
    Me().UserModel->HP = 100;
    Contract renewal{.Id = 99,
                     .ClubId = Me().ClubManager->GetClubId(),
                     .Type = ContractType::RENEWAL,
                     .langID = static_cast<int>(LangID::RenewalContractMessage)};
    // The offer must be in ContractDic under the same id as in the message, so that the mail leads
    // to a contract that exists.
    Me().ClubManager->ContractDic[renewal.Id] = renewal;
    Me().MessageManager->AddMessage(ContractMessage(renewal));
    // Eight newer messages bury the offer. Enter must therefore choose by urgency and not simply
    // take the newest mail.
    for (int newer = 0; newer < 8; ++newer) Me().MessageManager->AddMessage(MedicineMessage(3));
    EXPECT_TRUE(opens(ScreenIds::CoachUserClubContractUI)) << "in its last weeks his club's offer cannot wait";
    Me().ClubManager->ClearClub();
    Me().ClubManager->Offers.TriggerContractForNew();
    EXPECT_TRUE(opens(ScreenIds::CoachUserClubContractUI));
    EXPECT_FALSE(Me().GetClub()) << "pressing Enter again must not sign a contract";
}

TEST_F(CoachHubTest, HeMayAlwaysAskForMorePayAndSeesWhatBecameOfOffers) {
    ClubRelation& clubs = *Me().ClubManager;
    // His last rise is set to this very moment, the worst time to ask again. The page must still
    // let him try, and the answer is a refusal.
    clubs.LastSalaryAdjustmentSuccessTime = GameTime::NowTime;
    UIController::Instance().OpenPanel(ScreenIds::SalaryAskUI);
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains("Your chances: Medium"));
    Press("Ask for more");
    EXPECT_THAT(reader.Texts(), testing::Contains("Pay rise refused"));
    Press("All right");

    Me().ClubManager->ClearClub();
    Me().ClubManager->Offers.TriggerContractForNew();
    clubs.AgreeContract(clubs.ContractDic.begin()->first);
    Pass(0.5);
    UIController::Instance().OpenPanel(ScreenIds::UserTalksUI);
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains("Done"));
}

TEST_F(CoachHubTest, InHisLastYearHeIsAskedBeforeHeBuysAPotion) {
    Me().UserModel->ExperienceBuffCount = 0;
    // Returns two things: whether the button could be pressed, and whether the question about his
    // coming retirement then appeared. Closing all pages at the end lets the next try start
    // afresh.
    auto tryToBuy = [&] {
        UIController::Instance().OpenPanel(ScreenIds::ShopUI);
        Pass(0.5);
        bool isSold = reader.Press("Buy small potion: 80");
        Pass(0.5);
        bool isAsked = testing::Value(reader.Texts(), testing::Contains(Lang::Get(LangID::BuyMedicineNearlyRetireTip)));
        Tavo::EventManager::Dispatch(EventConfig::UICloseAll);
        Pass(0.5);
        return std::pair(isSold, isAsked);
    };
    EXPECT_EQ(tryToBuy(), std::pair(true, false));
    // A hundred days before he retires the button cannot be pressed at all while he has a club, so
    // no question follows either. Without a club the sale is open again, but he is asked first.
    GameTime::SetTime(CoachConst::RETIRE_DAY_TICK(GameConst::NEW_CONFIG_VER) - 100 * GameConst::DAY);
    EXPECT_EQ(tryToBuy(), std::pair(false, false)) << "his club has no match left";
    Me().ClubManager->ClearClub(); // he may still find one that has
    EXPECT_EQ(tryToBuy(), std::pair(true, true));
}

TEST_F(CoachHubTest, AfterANapEnterPlaysTheMatch) {
    Me().UserModel->HP = 0;
    for (int more = 0; more < 6; ++more) Me().MessageManager->AddMessage(MedicineMessage(3));
    // The mail about stamina lies between six messages on either side, so neither the first nor
    // the last place in the list can be what brings it up.
    Me().MessageManager->AddMessage(CoachHpNotEnoughMessage());
    for (int more = 0; more < 6; ++more) Me().MessageManager->AddMessage(MedicineMessage(3));
    Tavo::EventManager::Dispatch(EventConfig::RefreshMessage);
    Pass(0.5);
    // Three presses of Enter make the whole way: the first opens the recovery page, the second
    // takes the nap and closes it, and the third goes on to the formation for the match.
    Walk({Qt::Key_Return});
    Pass(0.6);
    ASSERT_TRUE(IsOpen(ScreenIds::CoachPowerRecoveryUI));
    Walk({Qt::Key_Return});
    Pass(1);
    EXPECT_FALSE(IsOpen(ScreenIds::CoachPowerRecoveryUI));
    EXPECT_GT(Me().GetHP(), 0);
    Walk({Qt::Key_Return});
    Pass(1);
    EXPECT_TRUE(IsOpen(ScreenIds::FormationSettingUI)) << testing::PrintToString(reader.Buttons());
}

// Arrow keys skip the rows of a list that are scrolled out of sight.
TEST_F(CoachHubTest, ArrowsFindTheLargeButtonsBeforeTheRowsBehindThem) {
    Me().MessageManager->MessageList.clear(); // the messages would be more buttons
    for (int more = 0; more < 8; ++more) Me().MessageManager->AddMessage(MedicineMessage(3));
    Tavo::EventManager::Dispatch(EventConfig::RefreshMessage);
    Pass(0.5);
    // An item gets the active focus only in an active window, so the window asks for it and the
    // pending events are handled before the first key.
    display.Canvas()->window()->requestActivate();
    QCoreApplication::processEvents();
    // The condition itself presses the key, so each round moves one item down. The limit of 30
    // ends the search if the tab is never reached, and the next line then reports it.
    for (int steps = 0; steps < 30 && Walk({Qt::Key_Down}) != "Today";) ++steps; // the tab of the open page
    EXPECT_EQ(Walk({}), "Today");
    EXPECT_EQ(Walk({Qt::Key_Down, Qt::Key_Down, Qt::Key_Up}), "Play the match");
    EXPECT_EQ(Walk({Qt::Key_Up}), "Open");
    Press("Market");
    EXPECT_TRUE(Walk({Qt::Key_Up}).starts_with("Sign ")); // from the main button, which has the focus first
    EXPECT_EQ(Walk({Qt::Key_Home, Qt::Key_End, Qt::Key_Down}), "Sell footballers");
    EXPECT_EQ(Walk({Qt::Key_Up, Qt::Key_Home, Qt::Key_Up}), "Club");
    // Each round goes on from where the last one stopped: one step right reaches the strength, a
    // second one the price.
    for (std::string_view heading : {"Strength", "Price"}) EXPECT_EQ(Walk({Qt::Key_Right}), heading);
}

TEST_F(CoachHubTest, OfTwoEquallyUsedTacticsTheSeasonsReportNamesTheLaterOne) {
    constexpr int Season = 7, Younger = 2, Older = 1;
    CoachUserBattleManagerSaveData data;
    for (int tactic : {Younger, Older}) { // the newest match first
        CoachUserBattleHistory match;
        match.SeasonId = Season;
        match.TacticsId = tactic;
        match.PlayerList = {Me().GetClub()->Players.front()->GetID()};
        data.HistoryList.push_back(match);
    }
    // The history goes through the save and LoadData, so the order in which the matches were
    // listed must survive loading for the later tactic to win the tie.
    ILoadExtension::SaveData(data, false);
    ASSERT_TRUE(Me().BattleManager->LoadData());
    UIController::Instance().OpenPanel(ScreenIds::CoachSeasonEndUI,
                                       CoachSeasonEndProperties{LeagueType::NORMAL, 2046, Season});
    Pass(0.5);
    EXPECT_THAT(reader.Texts(), testing::Contains(FindConfig<CoachTacticsConfigTable>(Younger)->name()));
    EXPECT_THAT(reader.Texts(), testing::Not(testing::Contains(FindConfig<CoachTacticsConfigTable>(Older)->name())));
    // The same man played both matches, 2 of 2, so the report has a regular to name.
    auto hasRegulars = [this] { return testing::Value(reader.Texts(), testing::Contains("Nearly always there")); };
    EXPECT_TRUE(hasRegulars());

    // He came when the club was out of the cup.
    UIController::Instance().OpenPanel(ScreenIds::CoachSeasonEndUI,
                                       CoachSeasonEndProperties{LeagueType::CHAMPIONS_LEAGUE, 2046, Season + 1});
    Pass(0.5);
    EXPECT_FALSE(hasRegulars());
}

TEST_F(CoachHubTest, TheSquadShowsARedCardForWhoeverIsBanned) {
    // Counts the item itself and everything below it. It is a std::function because a lambda has
    // no name by which it could call itself.
    std::function<int(const QQuickItem*)> redCardsOn = [&](const QQuickItem* item) {
        int count = item->property("picture") == "Sprites/Battle/red";
        for (const QQuickItem* child : item->childItems()) count += redCardsOn(child);
        return count;
    };
    CoachNPCPlayer& man = *Me().GetClub()->CoachNpcPlayers.front();
    auto redCardsAfter = [&](const std::vector<int>& matches) {
        // Wipes the cards of the case before, or they would add to this one.
        man.Clear();
        for (int cards : matches) man.SetYellowCard(BattleType::LEAGUE, cards);
        UIController::Instance().OpenPanel(ScreenIds::CoachClubPlayerUI);
        Pass(0.5);
        return redCardsOn(UIController::Instance().GetScreenById(ScreenIds::CoachClubPlayerUI)->Item());
    };
    // Two yellow cards in one match ban him at once, one in each of two matches do not. Only the
    // difference is checked, because others in the squad may be banned as well.
    EXPECT_EQ(redCardsAfter({2}), redCardsAfter({1, 1}) + 1);
}

TEST_F(CoachHubTest, TheSeasonsReportMarksTheBestOfHisOwnMen) {
    const CoachClub& club = *Me().GetClub();
    LeagueBase& league = *CoachLeagueManager::Instance().GetLeague(club.LeagueId);
    // More goals than anyone scores in a season, so his man leads the list whatever the sample
    // career holds.
    constexpr int Unreachable = 1000;
    league.GetNowSeason()->StatisticsHelper.Add(StatisticsType::Goal, club.Id, club.Players.front()->GetID(),
                                                Unreachable);
    UIController::Instance().OpenPanel(ScreenIds::CoachLeagueSeasonEndUI, CoachLeagueSeasonEndProperties{league.Lid});
    Pass(0.5);
    const engine::Layout& report = *UIController::Instance().GetScreenById(ScreenIds::CoachLeagueSeasonEndUI);
    EXPECT_TRUE(engine::View(report, "goalKing").Is("own"));
    // Only goals were added, so the mark must not spread to the award for keepers.
    EXPECT_FALSE(engine::View(report, "zeroKeeperKing").Is("own"));
}

// In a damaged record the year may begin at an impossible level.
TEST_F(CoachHubTest, TheExperienceOfAYearIgnoresImpossibleLevels) {
    const CareerMode& mode = CareerMode::Current();
    EXPECT_GT(mode.ExpBetween(1, 5), 0);
    // The lowest int must give the same sum as level 1, which means that levels below 1 add
    // nothing and the count does not start from there.
    EXPECT_EQ(mode.ExpBetween(std::numeric_limits<int>::min(), 5), mode.ExpBetween(1, 5));
}

TEST_F(CoachHubTest, AnHeirInheritsTheRetiredCoachsNameMoneyAndLevels) {
    // Name, money and levels are copied now, because Me() gives the heir once the new career has
    // begun.
    const std::string name = Me().GetName();
    const double money = Me().GetMoney();
    std::map<int, int> levels;
    // The heir gets a tenth of each level, rounded down, but at least 1: level 37 becomes 3, and
    // level 4 would become 0 and is raised to 1.
    for (int ability : Me().GetAbilitys()) levels[ability] = std::max(Me().GetAbilityLevel(ability) / 10, 1);
    Me().ClubManager->ClearClub();
    Me().ClubManager->ContinueLostJob = CoachConst::LOST_JOB_MAX;
    Tavo::EventManager::Dispatch("RefreshMatchInfo");
    Pass(0.1);
    Press("Retire");
    EXPECT_TRUE(IsOpen(ScreenIds::RetireUI));
    Press("Skip the speech");
    UIController::Instance().GetScreenById(ScreenIds::RetireUI)->Hide();
    Pass(1);
    Press("Start a new coach");
    Pass(1);
    ASSERT_TRUE(IsOpen(ScreenIds::CoachCreateUI));
    Press("Other abilities");
    Press("Not now"); // asked whether he gives up what he has inherited
    Press("Become a coach");
    Pass(1);
    EXPECT_TRUE(IsOpen(ScreenIds::CoachMainUI));
    EXPECT_EQ(Me().GetName(), name + " II");
    EXPECT_EQ(Me().GetMoney(), money);
    EXPECT_EQ(Me().UserModel->ReincarnationCount, 1);
    for (auto [ability, level] : levels) EXPECT_EQ(Me().GetAbilityLevel(ability), level) << ability;
}

} // namespace
