/*
 * Plays a versus club's transfer market through its screens: bidding, being outbid, winning,
 * scouting and sponsors, also across a sudden end of the program. The clock is set by hand: Wait
 * jumps the game's time in one frame, while Pass runs frames so that panels can open and close.
 * Rival bids are not left to chance, as PlanHigherBids writes them into the stored market and
 * reopens it, and a later Wait lets them fall due. Kill restarts from what is on disk, so a test
 * must store whatever it needs afterwards.
 */
#include "tests/screen/Reader.h"
#include "tests/screen/Stage.h"

#include "data/common/Lang.h"
#include "data/constants/EventConfig.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Application.h"
#include "engine/Random.h"
#include "persistence/SaveFolder.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "shell/GameManager.h"
#include "ui/common/SampleVersusService.h"
#include "ui/common/UIController.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusTutorialManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusScouts.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

#include <gmock/gmock.h>

using namespace Kickvale;
using testing::Contains;
using testing::HasSubstr;

namespace {

// A new versus club, with the market open.
class VersusMarketUITest : public StageTest {
protected:
    // The folder and the seed are set before anything is loaded or drawn, so each run starts from
    // an empty folder with the same random sequence. The tutorial steps are saved before the first
    // button is pressed.
    VersusMarketUITest() {
        engine::Application::SetDataDirectory(folder);
        engine::Random::Seed(4);
        Begin();
        EXPECT_EQ(engine::RunToEnd(GameManager::Instance().RegistVersus("Rovers", 101101, 101)), 0);
        using TutorialId = VersusTutorialManager::TutorialId;
        for (auto step : {TutorialId::VersusStart, TutorialId::VersusEnroll, TutorialId::VersusOperateTip,
                          TutorialId::VersusOperate})
            VersusTutorialManager::Instance().Save(step);
        Pass(1);
        Press("Market");
    }
    ~VersusMarketUITest() override {
        engine::RunToEnd(GameManager::Instance().Logout());
        Tavo::EndServices(); // the services write to the folder until they end
        std::filesystem::remove_all(folder);
    }

    // Shared by the first start and by Kill. Wait(0) puts the clock at `now` before anyone
    // registers or logs in.
    void Begin() {
        GameTables::LoadAll(PlayModelType::Versus);
        UIController::Instance();
        Wait(0);
    }

    // Ends the program without saving, and starts it again `seconds` seconds later.
    void Kill(int seconds) {
        // There is no logout here, unlike in the destructor. The time is added while the services
        // are fresh and nobody is logged in, so the login finds that it has passed.
        Tavo::EndServices();
        Tavo::StartServices();
        now += seconds;
        Begin();
        EXPECT_EQ(engine::RunToEnd(GameManager::Instance().LoginVersus()), 0);
        Pass(1);
    }

    // Moves the clock in a single frame.
    void Wait(int seconds) {
        // The market's time may be ahead of `now`, and the larger one counts, so the clock never
        // runs backwards. With `now` at 1000 and the market at 1002, Wait(31) gives 1033. The
        // engine's clock takes this in milliseconds, the server time in seconds, and both must
        // agree.
        now = std::max(now, VersusMarket::GetTime()) + seconds;
        engine::Clock::SetByHand(now * 1000);
        VersusTimeManager::Instance().ServerGameTime = now;
        // A frame of no length lets the game react to the new time without moving animations on.
        engine::Step(0);
    }

    static VersusUser& Me() { return VersusUser::Instance(); }
    // A reference to the market's own list. A test that needs the offers as they were must copy
    // them.
    static const std::vector<VersusMarketPlayer>& Offers() { return VersusMarket::Instance().GetTradePlayerList(); }
    static bool IsOpen(std::string_view id) { return UIController::Instance().IsPanelShow(id); }

    // The footballers for whom the owner's club has the highest bid at the moment, in the order of
    // the list.
    static std::vector<int> Led() {
        std::vector<int> led;
        for (const VersusMarketPlayer& offer : Offers())
            if (offer.AuctionClubId == Me().ClubId()) led.push_back(offer.PlayerId);
        return led;
    }

    // Presses the first button whose text begins like this.
    void Press(const std::string& words) {
        // The assertion leaves only this helper, not the test that called it. Loops that press
        // buttons must therefore look at HasFailure themselves or have another end.
        std::vector<std::string> buttons = reader.Buttons();
        auto button = std::ranges::find_if(buttons, [&](const auto& name) { return name.starts_with(words); });
        ASSERT_NE(button, buttons.end()) << words << " is not among " << testing::PrintToString(buttons);
        EXPECT_TRUE(reader.Press(*button));
        Pass(0.5);
    }

    // Leaves out those he already leads, so repeated calls lead to more footballers instead of
    // raising his own bids. At least one other offer must exist. The id is passed by value because
    // BidFor reloads the market, after which these pointers may no longer hold.
    void BidForTheCheapest() {
        auto isOpen = [](const VersusMarketPlayer& offer) { return offer.AuctionClubId != Me().ClubId(); };
        auto price = [](const VersusMarketPlayer* offer) { return offer->NextAuctionPrice(); };
        std::vector<const VersusMarketPlayer*> open;
        for (const VersusMarketPlayer& offer : Offers())
            if (isOpen(offer)) open.push_back(&offer);
        BidFor((*std::ranges::min_element(open, {}, price))->PlayerId);
    }
    void BidFor(int id) {
        // Clears planned rival bids first, so that none of them falls due while he is bidding.
        PlanHigherBids({});
        // Opens the offer by its id, so the row need not be visible and the market page need not
        // be open.
        Tavo::EventManager::Dispatch(EventConfig::VersusMarketPlayer, id);
        Pass(0.5);
        Press("Bid ");
        Press("Yes");
        EXPECT_THAT(Led(), Contains(id));
    }

    // Clubs of the computer bid more for these footballers in the next half minute, and for no others.
    static void PlanHigherBids(std::vector<int> players) {
        // Works on a stored copy, which counts only once it is saved and the market opened again.
        // Each club takes one footballer from the back: for {7, 9} the first club gets 9, the
        // second 7, and the rest get 0, which means no bid. The bids fall due after 10 seconds,
        // well within the 31 that the tests wait.
        VersusMarketSave market = *VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList();
        for (VersusMarketNpcClub& club : market.npcClubDic.Values()) {
            club.NextAuctionPlayerID = players.empty() ? 0 : players.back();
            club.NextAuctionTime = players.empty() ? 0 : VersusMarket::GetTime() + 10;
            if (!players.empty()) players.pop_back();
        }
        EXPECT_TRUE(players.empty()) << "too few clubs take part";
        VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(market);
        VersusMarket::Instance().Open();
        // Tells the reopened market again whether its page is on screen, since lost bids are
        // reported differently there.
        VersusMarket::Instance().SetShown(IsOpen(ScreenIds::VersusMarketUI));
    }

    // The process id keeps test programs that run at the same time out of each other's folders.
    const std::filesystem::path folder =
        std::filesystem::path(testing::TempDir()) / ("kickvale-versus-market-" + std::to_string(getpid()));
    SampleVersusService service;
    int64_t now = SampleVersusService::FirstDay();
    Reader reader{display.Canvas()->window()};
};

TEST_F(VersusMarketUITest, TheOwnerIsToldOfEachLostBidAndPaysOnlyForMenWhoCome) {
    for (int draw = 0; draw < 3; ++draw) Wait(301); // until enough clubs take part
    Me().AddCoin(20'000, "test");
    // Kill does not save, so the added coins are stored now. Otherwise the balance after the
    // restart could not be compared with this one.
    VersusStorageHelper::Instance().SaveVersusUserData();
    int coins = Me().VersusCoin();
    // Tops his leads up to five after each loss. The check for a failure ends the loop when a bid
    // did not go through, as it would otherwise never reach five.
    auto bidForFive = [&] {
        while (Led().size() < 5 && !HasFailure()) BidForTheCheapest();
    };
    // With two lost, he leads five, drops to three, and one question names both men; "Yes" brings
    // him back to the market. With none lost there is no question, so he goes back by the menu.
    for (size_t lost : {0, 2, 1}) {
        bidForFive();
        // The question is asked only away from the market page, so he leaves it before the bids
        // fall due.
        Press("Today");
        std::vector<int> outbid = Led();
        outbid.resize(lost);
        PlanHigherBids(outbid);
        Wait(31);
        ASSERT_EQ(Led().size(), 5 - lost);
        Pass(1); // until the question reacts to input
        ASSERT_EQ(IsOpen(ScreenIds::SecondaryConfirmationUI), lost > 0);
        for (int id : outbid)
            EXPECT_THAT(reader.Texts(), Contains(HasSubstr(FindConfig<PlayerConfigTable>(id)->name())));
        Press(lost > 0 ? "Yes" : "Market");
        EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI));
        EXPECT_TRUE(IsOpen(ScreenIds::VersusMarketUI));
    }
    bidForFive();

    int held = 0, paid = 0;
    const std::vector<int> led = Led();
    for (int id : led) held += VersusMarket::Instance().GetVersusTradePlayerById(id)->AuctionPrice;
    // Running bids lower the coins he is shown. As `coins` dates from before the three rounds,
    // this also proves that lost bids no longer hold any money back.
    EXPECT_EQ(Me().ShowCoin(), coins - held);
    PlanHigherBids({led.front()});
    // A copy from before the restart, as the list will have changed by then. The prices in it are
    // what he must pay.
    std::vector<VersusMarketPlayer> offers = Offers();
    // The auctions end while the program is closed. Of his five bids one is beaten in that time,
    // so four men must join.
    Kill(400);
    while (IsOpen(ScreenIds::SecondaryConfirmationUI)) Press("Not now");
    for (const VersusMarketPlayer& offer : offers) {
        bool isWon = offer.PlayerId != led.front() && std::ranges::count(led, offer.PlayerId) > 0;
        EXPECT_EQ(Me().MyClubBase->GetVersusDefaultPlayer(offer.PlayerId) != nullptr, isWon);
        if (!isWon) continue;
        paid += offer.AuctionPrice;
        EXPECT_TRUE(IsOpen(ScreenIds::VersusTradeSuccUI));
        Press("Continue");
        Pass(0.5); // until the next one is shown
    }
    EXPECT_FALSE(IsOpen(ScreenIds::VersusTradeSuccUI));
    // Only the four prices are gone, and with no bid left running both balances must be equal.
    EXPECT_EQ(Me().VersusCoin(), coins - paid);
    EXPECT_EQ(Me().ShowCoin(), Me().VersusCoin());
}

// On the tactics board the question would cover the pitch, so it waits until the owner leaves. A notice tells him.
TEST_F(VersusMarketUITest, TheQuestionAboutALostBidWaitsOnTheTacticsBoard) {
    Me().AddCoin(20'000, "test");
    // Both rounds lose a bid on the tactics board and differ only in the page he goes to next. The
    // first ends on the market page, from which the second starts.
    for (std::string page : {"Market", "Today"}) {
        BidForTheCheapest();
        Press("Tactics");
        PlanHigherBids(Led());
        Wait(31);
        // Just long enough for the notice to be readable. The further second below gives a
        // question time to open, so its absence is not merely a matter of timing.
        Pass(0.2);
        EXPECT_THAT(reader.Texts(), Contains(HasSubstr("bid more than you")));
        Pass(1);
        EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI));
        Press(page);
        EXPECT_EQ(IsOpen(ScreenIds::SecondaryConfirmationUI), page == "Today")
            << "on the market page he must not be asked whether he wants to go there";
    }
}

TEST_F(VersusMarketUITest, OnTheMarketPageOnlyTheListShowsALostBid) {
    // More than in the other tests, because the first offer in the list need not be the cheapest.
    Me().AddCoin(100'000, "test");
    BidFor(Offers().front().PlayerId); // his row is visible
    PlanHigherBids(Led());
    Wait(31);
    EXPECT_THAT(Led(), testing::IsEmpty());
    Pass(0.2);
    EXPECT_FALSE(IsOpen(ScreenIds::TipsUI));
    EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI));
    EXPECT_THAT(reader.Texts(), Contains("Outbid"));
}

// He may have to make room on the disk while he thinks about a bid.
TEST_F(VersusMarketUITest, WithAnAuctionOnlyTheQuestionAboutItsBidCloses) {
    Me().AddCoin(20'000, "test");
    const std::string makeRoom = Lang::Get(LangID::MakeRoom);
    // In both rounds the auction ends while the question about the bid is open. First that
    // question must close by itself; then one about disk space is asked as well and must stay
    // until he answers it.
    for (bool isDiskFull : {false, true}) {
        PlanHigherBids({});
        Tavo::EventManager::Dispatch(EventConfig::VersusMarketPlayer, Offers().front().PlayerId);
        Pass(0.5);
        Press("Bid ");
        if (isDiskFull) SaveFolder::AskForRoom([] {}, "disk");
        Wait(301);
        Pass(1.5);
        EXPECT_EQ(testing::Value(reader.Texts(), Contains(makeRoom)), isDiskFull);
        if (isDiskFull) Press("Yes");
        EXPECT_FALSE(IsOpen(ScreenIds::SecondaryConfirmationUI)) << testing::PrintToString(reader.Texts());
    }
}

// The game may be closed at the moment in which an auction ends.
TEST_F(VersusMarketUITest, ANewFootballerIsShownUntilTheOwnerHasSeenHim) {
    Me().AddCoin(20'000, "test");
    size_t squad = Me().MyClubBase->defaultPlayerDict.size();
    // Rivals may still outbid him, so one round need not bring a win. Up to 20 rounds of three
    // bids are tried, and the first with a new footballer ends the loop, possibly with more than
    // one.
    for (int round = 0; round < 20 && Me().MyClubBase->defaultPlayerDict.size() == squad; ++round) {
        for (int bid = 0; bid < 3; ++bid) BidForTheCheapest();
        Wait(301);
    }
    size_t won = Me().MyClubBase->defaultPlayerDict.size() - squad;
    ASSERT_GT(won, 0u);
    // Restarts with no time passed, before he has pressed anything on the page for new
    // footballers.
    Kill(0);
    while (IsOpen(ScreenIds::SecondaryConfirmationUI)) Press("Not now");
    for (; won > 0; --won) {
        ASSERT_TRUE(IsOpen(ScreenIds::VersusTradeSuccUI)) << won << " new footballers were not shown";
        Pass(1);
        Press("Continue");
    }
    // The second restart shows that having seen them is stored at once, as nothing is saved on the
    // way out.
    Kill(0);
    EXPECT_FALSE(IsOpen(ScreenIds::VersusTradeSuccUI));
}

TEST_F(VersusMarketUITest, NoSponsorTakesDiamondsUnasked) {
    // Enough for either offer, 100 or 200 diamonds, so only his refusal can keep the balance at
    // 500.
    DiamondServiceManager::Instance().SetDiamond(500);
    Press("Today");
    Press("Money");
    for (auto [sponsor, question] : {std::pair("The bank", "200K from the bank for 100 diamonds?"),
                                     {"The mint", "200 coins from the mint for 200 diamonds?"}}) {
        Press(sponsor);
        EXPECT_THAT(reader.Texts(), Contains(question));
        Press("Not now");
        EXPECT_EQ(DiamondServiceManager::Instance().Diamond(), 500);
    }
}

TEST_F(VersusMarketUITest, ScoutsWhoFindNobodyCostNothing) {
    // Adds the price of each man on this list, so that he can pay for the signing at the end.
    for (const VersusMarketPlayer& player : VersusScouts::GetPlayers(true)) Me().AddMoney(player.ScoutPrice, "test");
    Press("Senior scouts");
    int money = Me().VersusMoney();
    // A copy, to be compared with the list after the search.
    VersusMarketPlayer found = VersusScouts::GetPlayers(true)[0];
    // Marks every footballer in the table as retired, which leaves the scouts nobody to find. The
    // search must then cost nothing and keep the earlier find.
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>()) Me().MyClubBase->RetiredPlayerDict[row.id] = true;
    Press("Send them out for 150K");
    Press("Yes");
    EXPECT_THAT(reader.Texts(), Contains(HasSubstr("found nobody")));
    EXPECT_EQ(Me().VersusMoney(), money);
    EXPECT_EQ(VersusScouts::GetPlayers(true)[0].PlayerId, found.PlayerId);

    // The earlier find can still be signed, although he too is now marked as retired.
    Press("Sign him for");
    Press("Yes");
    EXPECT_TRUE(IsOpen(ScreenIds::VersusTradeSuccUI));
    Press("Continue");
    EXPECT_THAT(reader.Texts(), Contains("Signed"));
}

} // namespace
