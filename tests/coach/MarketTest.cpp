#include "tests/coach/CoachTest.h"

using namespace Kickvale;

namespace {

class MarketTest : public CoachTest {
protected:
    static void Days(int days) { GameTime::SetTime(GameTime::NowTime + int64_t{days} * GameConst::DAY); }
    static CoachNPCPlayer& Footballer(int id) { return *CoachPlayerManager::Instance().GetNpcPlayer(id); }

    // Another club offers one of its men.
    static CoachNPCPlayer& Offer(int64_t price) {
        CoachClub& seller = *Clubs().back();
        CoachNPCPlayer& player = *seller.CoachNpcPlayers.back();
        seller.SellOnePlayer(player, price);
        return player;
    }
};

TEST_F(MarketTest, AManIsBoughtAndArrivesInTheWindowAcrossTwoRestarts) {
    constexpr int64_t price = 1'000'000;
    CoachClub* club = &Hire();
    club->AddClubAsset(3 * price);
    CoachNPCPlayer& offered = Offer(price);
    const int id = offered.GetID(), home = offered.Club->Id, squad = static_cast<int>(club->Players.size());

    EXPECT_TRUE(club->DoDeal(*offered.GetMarketDeal()));
    EXPECT_FALSE(club->DoDeal(*offered.GetMarketDeal())) << "he can be bought once";
    EXPECT_EQ(club->GetAsset(), 2 * price);
    EXPECT_EQ(club->GetPlayerTotalCount(), squad + 1);
    offered.Club->SellOnePlayer(offered, price);
    EXPECT_TRUE(offered.IsSold()) << "and not be offered again";

    Restart();
    club = coach().GetClub();
    EXPECT_EQ(club->GetAsset(), 2 * price);
    EXPECT_EQ(market().GetClubInDealList(club->Id).size(), 1u);
    Days(6);
    market().TriggerWindowPeriod();
    EXPECT_EQ(Footballer(id).Club->Id, home) << "he packs for a week";
    Days(1);
    market().TriggerWindowPeriod();
    EXPECT_EQ(Footballer(id).Club, club);
    EXPECT_EQ(Messages().front().Type, MessageType::NEW_PLAYER_COME);
    EXPECT_TRUE(market().GetClubInDealList(club->Id).empty());

    Footballer(id).SetHurt();
    Footballer(id).DelHP(50);
    CoachPlayerManager::Instance().SaveData();
    Restart();
    club = coach().GetClub();
    EXPECT_EQ(Footballer(id).Club, club);
    EXPECT_EQ(static_cast<int>(club->Players.size()), squad + 1);
    EXPECT_EQ(Footballer(id).HP(), 150);
    EXPECT_EQ(Footballer(id).CanPlay(BattleType::LEAGUE), Reason::NotPlayHurt);

    // He goes home again: nothing is left of it, not even his injury.
    club->SellOnePlayer(Footballer(id), price);
    EXPECT_EQ(Footballer(id).Status, PlayerStatus::VERY_DOWN);
    EXPECT_TRUE(CoachClubManager::Instance().GetClub(home)->DoDeal(*Footballer(id).GetMarketDeal()));
    EXPECT_EQ(club->GetAsset(), 3 * price);
    Days(7);
    market().TriggerWindowPeriod();
    EXPECT_EQ(Footballer(id).Club->Id, home);
    EXPECT_EQ(Footballer(id).GetPropertyRatio(), 1);
    engine::Step(0);
    auto saved = ILoadExtension::LoadData<CoachPlayerManagerSaveData>();
    EXPECT_TRUE(saved && saved->PlayerClubDic.empty());
}

TEST_F(MarketTest, ScoutsFindsStayUntilTheNextSearch) {
    CoachClub& club = Hire();
    club.AddClubAsset(1'000'000'000);
    std::vector<int> ids;
    for (CoachNPCPlayer* player : Clubs().back()->CoachNpcPlayers) {
        if (ids.size() == 3) break;
        ids.push_back(market().CreateDeal(PlayerDealType::Scouts, *player, 1'000'000).Id);
    }
    EXPECT_TRUE(club.DoDeal(*market().GetDeal(ids[0])));
    market().TalkFail(ids[1]);
    EXPECT_EQ(market().GetScoutsList().size(), 3u);
    EXPECT_FALSE(club.DoDeal(*market().GetDeal(ids[1])));

    Restart();
    EXPECT_EQ(market().GetScoutsList().size(), 3u);
    market().ClearAllScouts();
    EXPECT_TRUE(market().GetScoutsList().empty());
    auto isMarked = [&](size_t i) { return Clubs().back()->CoachNpcPlayers[i]->GetMarketDeal() != nullptr; };
    EXPECT_TRUE(isMarked(0)) << "he is coming";
    EXPECT_TRUE(isMarked(1)) << "he said no";
    EXPECT_FALSE(isMarked(2));
    EXPECT_EQ(market().GetClubInDealList(coach().GetClubId()).size(), 1u);
}

// Whatever clubs and users do: nobody plays without eleven men, nobody has more than forty, no money appears from nowhere.
TEST_F(MarketTest, YearsOfTradeLeaveEveryClubWithASquad) {
    CoachClub& club = Hire();
    CoachClub& victim = *Clubs().back();
    constexpr int64_t budget = 100'000'000'000'000;
    int arrivals = 0;
    std::map<CoachNPCPlayer*, CoachClub*> where;
    for (int week = 0; week < 4 * 52; ++week) {
        // The user buys a whole club, sells what he has, and looks at the market all the time.
        club.AddClubAsset(budget - club.GetAsset());
        for (CoachNPCPlayer* player : std::vector(victim.CoachNpcPlayers))
            if (!player->IsSold())
                club.DoDeal(market().CreateDeal(PlayerDealType::Scouts, *player, PlayerDealConst::MAX_PRICE));
        for (CoachNPCPlayer* player : std::vector(club.CoachNpcPlayers)) club.SellOnePlayer(*player, 1);
        market().CheckShelvePlayerList();
        if (week % 26 == 0) market().TriggerBuyPlayerInTradingDay();

        bool window = week % 26 < 6;
        for (int day = 0; day < 7; ++day) {
            Days(1);
            if (window) market().TriggerWindowPeriod();
        }
        market().OnTimeChange();
        for (CoachClub* each : Clubs()) {
            ASSERT_GE(each->Players.size(), 11u) << each->Name << " in week " << week;
            ASSERT_LE(each->Players.size(), 40u) << each->Name << " in week " << week;
            ASSERT_EQ(each->Players.size(), each->CoachNpcPlayers.size());
            for (CoachNPCPlayer* player : each->CoachNpcPlayers) arrivals += std::exchange(where[player], each) != each;
        }
        ASSERT_GE(club.GetAsset(), 0);
    }
    EXPECT_EQ(where.size(), CoachPlayerManager::Instance().GetPlayers().size()) << "somebody got lost";
    EXPECT_GT(arrivals, static_cast<int>(where.size()) + 1000);
}

} // namespace
