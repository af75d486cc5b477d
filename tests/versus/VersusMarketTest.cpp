#include "backend/Service.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "engine/core/Random.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusFunctionHelper.h"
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
        device.reset();
        device = std::make_unique<VersusDevice>(run.directory, "ada", service.Address());
    }
    void Login() { ASSERT_EQ(device->Run(VersusSession::Instance().Login()), VersusErrorCode::OK); }

    // Moves the clock, and lets the session do everything that is due by then.
    static void Pass(int seconds) {
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + int64_t{seconds} * 1000);
        VersusTimeManager::Instance().UpdateSysTime(engine::Clock::UnixMilliseconds() / 1000);
        VersusDevice::Wait([] { return !VersusSession::Instance().IsProcessing(); });
    }

    static const VersusMarketPlayer& Cheapest() {
        return *std::ranges::min_element(Market().GetTradePlayerList(), {}, &VersusMarketPlayer::NextAuctionPrice);
    }

    TestRun run;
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
        EXPECT_EQ(User().ShowCoin(), VersusConst::INIT_COIN - spent - price);
        if (auction % 3 == 0) {
            Restart();
            Login();
            Market().SetShown(true);
        }
        while (const VersusMarketPlayer* player = Market().GetVersusTradePlayerById(id)) {
            price = player->AuctionPrice;
            device->Wait([now = Market().GetTime()] { return Market().GetTime() > now; }, 1);
        }
        if (!User().MyClubBase->defaultPlayerDict.contains(id)) continue;
        ++won;
        spent += price;
    }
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
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + TenMinutes);
        Login();
        EXPECT_THAT(Market().GetTradePlayerList(), SizeIs(0));
        Market().SetShown(true);
        EXPECT_THAT(Market().GetTradePlayerList(), SizeIs(10));
    }
}

TEST_F(VersusMarketTest, ASoldFootballerIsNotForSaleAgainAtOnce) {
    std::set<int> sold;
    for (int visit = 0; visit < 25; ++visit) {
        for (const VersusMarketPlayer& player : Market().GetTradePlayerList())
            EXPECT_FALSE(sold.contains(player.PlayerId)) << player.PlayerId << " in visit " << visit;
        Pass(290); // the other clubs bid
        Market().SetShown(true);
        for (const VersusMarketPlayer& player : Market().GetTradePlayerList())
            if (player.AuctionClubId != 0) sold.insert(player.PlayerId);
        Pass(100); // the last auctions end
        Market().SetShown(true);
    }
    EXPECT_GT(sold.size(), 25u);
}

TEST_F(VersusMarketTest, ScoutsArePaidForWhatTheyFind) {
    auto first = VersusScouts::GetPlayers(false);
    EXPECT_GE(first[2].ScoutPrice, 10'000);
    for (int i = 0; i < 5; ++i) EXPECT_EQ(VersusScouts::RefreshFree(), Found::Done);
    EXPECT_EQ(VersusScouts::RefreshFree(), Found::NothingLeft);
    EXPECT_NE(VersusScouts::GetPlayers(false)[0].PlayerId, first[0].PlayerId);

    EXPECT_EQ(VersusScouts::RefreshForCoins(), Found::Done);
    EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN - VersusScouts::ScoutRefreshCoinCost);
    EXPECT_EQ(VersusScouts::RefreshForMoney(), Found::Done);
    int money = VersusConst::INIT_MONEY - VersusScouts::ScoutRefreshMoneyCost;
    EXPECT_EQ(User().VersusMoney(), money);

    auto found = VersusScouts::GetPlayers(false);
    auto cheapest = std::ranges::min_element(found, {}, &VersusMarketPlayer::ScoutPrice);
    VersusMarketPlayer player = *cheapest;
    int place = static_cast<int>(cheapest - found.begin());
    ASSERT_LT(player.ScoutPrice, money) << "a new owner must be able to pay at least one of them";
    EXPECT_EQ(VersusScouts::SignScoutPlayer(false, place), Found::Done);
    EXPECT_TRUE(VersusScouts::IsSigned(player));
    EXPECT_NE(VersusScouts::SignScoutPlayer(false, place), Found::Done) << "nobody can be signed twice";
    EXPECT_EQ(User().VersusMoney(), money - player.ScoutPrice);
}

// A footballer is offered in one place at a time, and has the same age during the whole season.
TEST_F(VersusMarketTest, AFootballerIsOfOneAgeWhereverHeIsOffered) {
    std::map<int, int> ages;
    int again = 0;
    for (int visit = 0; visit < 60; ++visit) {
        std::set<int> now;
        auto meet = [&](const VersusMarketPlayer& player) {
            EXPECT_TRUE(now.insert(player.PlayerId).second) << player.PlayerId;
            auto [known, isNew] = ages.emplace(player.PlayerId, player.Age);
            EXPECT_EQ(known->second, player.Age);
            again += !isNew;
        };
        std::ranges::for_each(Market().GetTradePlayerList(), meet);
        for (bool isSenior : {false, true}) std::ranges::for_each(VersusScouts::GetPlayers(isSenior), meet);
        User().AddMoney(VersusScouts::ScoutRefreshMoneyCost, "test");
        EXPECT_EQ(VersusScouts::RefreshForMoney(), Found::Done);
        VersusTimeManager::Instance().ServerGameTime += 301;
        Market().SetShown(true);
    }
    EXPECT_GT(again, 0);
}

// After a season the footballers on offer have the age, strength and price that they would have if they were offered
// now. Footballers of clubs in the user's league are not on offer.
TEST_F(VersusMarketTest, FootballersOnOfferAgeEachSeasonAndLeaveWhenAClubHasThem) {
    auto offers = [] {
        std::map<int, VersusMarketPlayer> all;
        for (const VersusMarketPlayer& player : Market().GetTradePlayerList()) all[player.PlayerId] = player;
        for (bool isSenior : {false, true})
            for (const VersusMarketPlayer& player : VersusScouts::GetPlayers(isSenior)) all[player.PlayerId] = player;
        return all;
    };
    const auto& auctions = Market().GetTradePlayerList();
    int bidFor = std::ranges::min_element(auctions, {}, &VersusMarketPlayer::Age)->PlayerId;
    User().AddCoin(20'000, "test");
    ASSERT_EQ(Market().MakeUserAuction(bidFor), Bid::Done);
    auto before = offers();

    ++User().UserSaveData.VersusSeasonPlayed;
    Market().OnNewSeason();
    int older = 0;
    for (const auto& [id, player] : offers()) {
        if (!before.contains(id)) continue;
        VersusMarketPlayer today(id, before[id].Age + 1, 0);
        EXPECT_EQ(player.Age, today.Age);
        EXPECT_EQ(player.TotalScore, today.TotalScore);
        EXPECT_EQ(player.InitAuctionPrice, today.InitAuctionPrice);
        EXPECT_GE(player.ScoutPrice, today.ScoutPrice);
        EXPECT_LE(player.ScoutPrice, today.ScoutPrice * 6 / 5);
        ++older;
    }
    EXPECT_GT(older, 8);
    EXPECT_EQ(offers()[bidFor].AuctionPrice, before[bidFor].AuctionPrice);

    // The next league contains clubs whose footballers are on offer until it begins.
    constexpr int QuarterOfAnHour = 900;
    std::array<int, 3>&found = User().UserSaveData.ScoutPlayerIds, &senior = User().UserSaveData.SeniorScoutPlayerIds;
    std::vector<int> clubs = VersusConst::GetNpcClubs(1);
    for (size_t i = 0; i < 6; ++i) {
        int squad = FindConfig<VersusNpcClubConfigTable>(clubs.at(i))->groupId;
        (i < 3 ? found : senior)[i % 3] = VersusFunctionHelper::InitDefaultPlayerList(squad).begin()->first;
    }
    User().UserSaveData.ScoutPlayerAge = User().UserSaveData.SeniorScoutPlayerAge = {16, 16, 16};
    before = offers();
    EXPECT_EQ(device->Run(VersusSession::Instance().Enroll()), VersusErrorCode::OK);
    Pass(QuarterOfAnHour);
    ASSERT_TRUE(User().IsInGameStatus());
    int left = 0;
    for (const VersusClub* club : User().GetCurrentSeason()->GetLeagueClubList())
        for (const auto& [id, player] : club->clubPlayersDic) {
            EXPECT_FALSE(offers().contains(id)) << id << " of " << club->Name;
            left += before.contains(id);
        }
    EXPECT_GT(left, 0);
}

TEST_F(VersusMarketTest, PricesFollowTheBids) {
    VersusMarketPlayer player;
    player.InitAuctionPrice = player.AuctionPrice = 400;
    player.EndTime = 1'000;
    player.TotalScore = 59;
    player.MakeAuction(101, 910, true); // too early to extend the auction
    EXPECT_EQ(std::pair(player.AuctionPrice, player.EndTime), std::pair(420, int64_t{1'000}));
    EXPECT_EQ(player.GetNpcAucPercent(), 20);
    player.MakeAuction(101, 955, true);
    EXPECT_EQ(std::pair(player.AuctionPrice, player.EndTime), std::pair(440, int64_t{1'015}));
    player.TotalScore = 60;
    EXPECT_EQ(player.GetNpcAucPercent(), 30);
    for (int i = 0; i < 2; ++i) player.MakeAuction(101, 955, true);
    EXPECT_EQ(player.GetNpcAucPercent(), 0);
}

} // namespace
