/*
 * Plays through the transfer market and the scouts as an owner would, and compares coins, money
 * and squad with sums kept by the tests. The fixture registers a club on a device whose clock is
 * set by hand. Several tests close the game midway: Restart makes a new device on the same files,
 * Login brings the club back, and SetShown(true) fills the market.
 */
#include "backend/Service.h"
#include "data/constants/VersusConst.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusScouts.h"
#include "versus/storage/VersusStorageHelper.h"

using namespace Kickvale;
using testing::SizeIs;

namespace {

using Bid = VersusMarket::Bid;
using Found = VersusScouts::Result;

VersusMarket& Market() { return VersusMarket::Instance(); }
VersusUser& User() { return VersusUser::Instance(); }

class VersusMarketTest : public testing::Test {
protected:
    VersusMarketTest() {
        engine::Clock::SetByHand(1'760'000'000'000);
        Restart();
        EXPECT_EQ(device->Run(VersusSession::Instance().Regist("Rovers", 101101, 1)), VersusErrorCode::OK);
        Market().SetShown(true);
    }
    ~VersusMarketTest() override {
        device.reset();
        engine::Clock::UseDevice();
    }

    void Restart() {
        // The old device must be gone first. With the assignment alone, the new one would call
        // StartServices before the old one called EndServices.
        device.reset();
        device = std::make_unique<VersusDevice>(run.directory, "ada", service.Address());
    }
    void Login() { ASSERT_EQ(device->Run(VersusSession::Instance().Login()), VersusErrorCode::OK); }

    static const VersusMarketPlayer& Cheapest() {
        // The list must not be empty, since the result is dereferenced. It refers to the market's
        // own player, so callers copy the id and price before they bid.
        return *std::ranges::min_element(Market().GetTradePlayerList(), {}, &VersusMarketPlayer::NextAuctionPrice);
    }

    // The order of these fields matters: the service takes its folder from run, and the device,
    // destroyed first, talks to the service.
    ShippedRun run;
    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
    std::unique_ptr<VersusDevice> device;
};

// Coins and squad match after each auction, also when the game is closed in the middle of one.
TEST_F(VersusMarketTest, AFootballerIsPaidForOnce) {
    EXPECT_THAT(Market().GetTradePlayerList(), SizeIs(10));
    size_t squad = User().MyClubBase->defaultPlayerDict.size(), won = 0;
    int spent = 0;
    for (int auction = 0; auction < 30 && won < 2; ++auction) {
        int id = Cheapest().PlayerId, price = Cheapest().NextAuctionPrice();
        if (Bid refused = Market().CanBid(id); refused == Bid::TooFewCoins) break;
        ASSERT_EQ(Market().MakeUserAuction(id), Bid::Done);
        EXPECT_EQ(Market().CanBid(id), Bid::Leads);
        // ShowCoin is lower by the bid at once, before the auction is won. With 100 coins at the
        // start, 30 spent and a bid of 20, it shows 50.
        EXPECT_EQ(User().ShowCoin(), VersusConst::INIT_COIN - spent - price);
        // Auctions 0, 3, 6 and so on go through a restart, so the bid must outlive the device it
        // was made on.
        if (auction % 3 == 0) {
            Restart();
            Login();
            Market().SetShown(true);
        }
        while (const VersusMarketPlayer* player = Market().GetVersusTradePlayerById(id)) {
            // The price can still rise, so it is read anew at each step. The last one seen before
            // the player leaves the list is what a winner must have paid.
            price = player->AuctionPrice;
            device->Wait([now = Market().GetTime()] { return Market().GetTime() > now; }, 1);
        }
        if (!User().MyClubBase->defaultPlayerDict.contains(id)) continue;
        ++won;
        spent += price;
    }
    // Without a win, the sums below would also hold for a market that never sells.
    EXPECT_GT(won, 0u);
    EXPECT_EQ(User().MyClubBase->defaultPlayerDict.size(), squad + won);
    EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN - spent);
    EXPECT_EQ(User().ShowCoin(), User().VersusCoin());
}

// The tables have changed while the game was closed, and stars cost four times as much.
TEST_F(VersusMarketTest, ABidStaysWhenPricesHaveChanged) {
    int id = Cheapest().PlayerId;
    ASSERT_EQ(Market().MakeUserAuction(id), Bid::Done);
    VersusMarketSave save = *VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList();
    // Quartered prices stand for cheaper old tables: 400 becomes 100. The loop at the end compares
    // with these, so the player with the bid must still cost 100 and the others more.
    for (VersusMarketPlayer& player : save.tradePlayerList) {
        player.InitAuctionPrice /= 4;
        player.AuctionPrice /= 4;
    }
    VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(save);
    Restart();
    Login();
    for (const VersusMarketPlayer& old : save.tradePlayerList) {
        const VersusMarketPlayer* player = Market().GetVersusTradePlayerById(old.PlayerId);
        ASSERT_NE(player, nullptr);
        if (old.PlayerId == id) EXPECT_EQ(player->AuctionPrice, old.AuctionPrice);
        else EXPECT_GT(player->AuctionPrice, old.AuctionPrice);
    }
}

// All auctions that were due have ended, and other footballers are on offer.
TEST_F(VersusMarketTest, AuctionsEndAlsoWhileNobodyLooks) {
    constexpr int TenMinutes = 600'000;
    for (int visit = 0; visit < 5; ++visit) {
        Restart();
        // Time jumps after the restart but before the login, so the auctions run out while nobody
        // is logged in.
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + TenMinutes);
        Login();
        EXPECT_THAT(Market().GetTradePlayerList(), SizeIs(0));
        Market().SetShown(true);
        EXPECT_THAT(Market().GetTradePlayerList(), SizeIs(10));
    }
}

TEST_F(VersusMarketTest, AManWhomTheOwnerHasWonComesHoweverLongTheGameWasClosed) {
    constexpr int64_t Hour = 3'600'000;
    User().AddCoin(10'000, "test"); // he can pay for anybody
    VersusStorageHelper::Instance().SaveVersusUserData();
    // One absence is just under two days and one just over, and the player must come after both.
    for (int hours : {47, 49}) {
        int id = Cheapest().PlayerId;
        ASSERT_EQ(Market().MakeUserAuction(id), Bid::Done);
        VersusMarketSave save = *VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList();
        save.npcClubDic.clear(); // nobody bids more
        VersusStorageHelper::Instance().SaveCurrentMarketTradePlayerList(save);
        Restart();
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + hours * Hour);
        Login();
        EXPECT_TRUE(User().MyClubBase->defaultPlayerDict.contains(id)) << hours;
        EXPECT_THAT(Market().GetTradePlayerList(), SizeIs(0));
        // Fills the list again for the next pass, where Cheapest needs at least one player.
        Market().SetShown(true);
    }
}

TEST_F(VersusMarketTest, ScoutsArePaidForWhatTheyFind) {
    auto found = VersusScouts::GetPlayers(false);
    EXPECT_GE(found[2].ScoutPrice, 10'000);
    int lowestPrice = VersusConst::INIT_MONEY;
    for (int i = 0; i < 5; ++i) {
        auto before = std::exchange(found, {});
        EXPECT_EQ(VersusScouts::RefreshFree(), Found::Done);
        found = VersusScouts::GetPlayers(false);
        EXPECT_NE(found[0].PlayerId, before[0].PlayerId);
        for (const VersusMarketPlayer& player : found) lowestPrice = std::min(lowestPrice, player.ScoutPrice);
    }
    EXPECT_LT(lowestPrice, VersusConst::INIT_MONEY) << "a new owner must be able to pay at least one of them";
    EXPECT_EQ(VersusScouts::RefreshFree(), Found::NothingLeft);

    EXPECT_EQ(VersusScouts::RefreshForCoins(), Found::Done);
    EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN - VersusScouts::ScoutRefreshCoinCost);
    EXPECT_EQ(VersusScouts::RefreshForMoney(), Found::Done);
    int money = VersusConst::INIT_MONEY - VersusScouts::ScoutRefreshMoneyCost;
    EXPECT_EQ(User().VersusMoney(), money);

    // These players were read before both paid refreshes, so the test relies on those leaving the
    // list for false as it was.
    int price = found[0].ScoutPrice;
    // Enough for two signings, so the second is not refused for lack of money. With a price of
    // 100, 200 come in, 100 are spent and 100 must be left.
    User().AddMoney(2 * price, "test");
    EXPECT_EQ(VersusScouts::SignScoutPlayer(false, 0), Found::Done);
    EXPECT_TRUE(VersusScouts::IsSigned(found[0]));
    EXPECT_EQ(VersusScouts::SignScoutPlayer(false, 0), Found::Refused) << "nobody can be signed twice";
    EXPECT_EQ(User().VersusMoney(), money + price);
}

// The same footballer can come again, younger or older.
TEST_F(VersusMarketTest, NobodyOfTheOwnClubIsOfferedAndNobodyTwiceAtATime) {
    VersusClubBase& club = *User().MyClubBase;
    // The players on offer are marked as retired, so the checks in meet fail if one of them comes
    // back.
    for (const VersusMarketPlayer& player : Market().GetTradePlayerList())
        club.RetiredPlayerDict[player.PlayerId] = true;
    // The scouts have found their men before, and may offer some of these.
    EXPECT_EQ(VersusScouts::RefreshFree(), Found::Done);
    EXPECT_EQ(VersusScouts::RefreshForCoins(), Found::Done);
    VersusTimeManager::Instance().ServerGameTime += 1'000; // all their auctions end
    std::map<int, std::set<int>> ages;
    // An insert reports false for an id already in the set, which is how a man offered twice is
    // noticed. Each visit starts with new sets, one for auctions and one for scouts, so the same
    // man may be in both.
    auto meet = [&](std::set<int>& now, const VersusMarketPlayer& player) {
        EXPECT_TRUE(now.insert(player.PlayerId).second) << player.PlayerId;
        EXPECT_FALSE(club.defaultPlayerDict.contains(player.PlayerId) || club.RetiredPlayerDict.contains(player.PlayerId));
        EXPECT_TRUE(player.Age >= 16 && player.Age <= 35) << player.Age;
        ages[player.PlayerId].insert(player.Age);
    };
    for (int visit = 0; visit < 60; ++visit) {
        VersusTimeManager::Instance().ServerGameTime += 301;
        Market().SetShown(true);
        std::set<int> auctions, scouts;
        for (const VersusMarketPlayer& player : Market().GetTradePlayerList()) meet(auctions, player);
        for (bool isSenior : {false, true})
            for (const VersusMarketPlayer& player : VersusScouts::GetPlayers(isSenior)) meet(scouts, player);
        User().AddMoney(VersusScouts::ScoutRefreshMoneyCost, "test");
        EXPECT_EQ(VersusScouts::RefreshForMoney(), Found::Done);
        // The set still holds the men met before the refresh, so the new ones must differ from
        // these as well.
        for (const VersusMarketPlayer& player : VersusScouts::GetPlayers(true)) meet(scouts, player);
    }
    EXPECT_TRUE(std::ranges::any_of(ages, [](const auto& man) { return man.second.size() > 1; }));
}

TEST_F(VersusMarketTest, PricesFollowTheBids) {
    VersusMarketPlayer player;
    player.InitAuctionPrice = player.AuctionPrice = 400;
    player.EndTime = 1'000;
    player.TotalScore = 59;
    player.MakeAuction(101, 910, true); // too early to extend the auction
    // Each bid adds 20, five percent of the first price: 400, 420, 440, where five percent of 420
    // would lead to 441. A bid at 910 leaves 90 until the end and moves nothing; one at 955 leaves
    // 45 and moves the end to 955 + 60 = 1,015.
    EXPECT_EQ(std::pair(player.AuctionPrice, player.EndTime), std::pair(420, int64_t{1'000}));
    EXPECT_EQ(player.GetNpcAucPercent(), 20);
    player.MakeAuction(101, 955, true);
    EXPECT_EQ(std::pair(player.AuctionPrice, player.EndTime), std::pair(440, int64_t{1'015}));
    player.TotalScore = 60;
    EXPECT_EQ(player.GetNpcAucPercent(), 30);
    for (int i = 0; i < 2; ++i) player.MakeAuction(101, 955, true);
    // Four bids have now been made, and at the same score of 60 the percentage has gone from 30 to
    // 0.
    EXPECT_EQ(player.GetNpcAucPercent(), 0);
}

} // namespace
