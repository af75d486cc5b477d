/*
 * Carries out transfers in a coach's career and compares budgets, squads, messages and saved data
 * with the rules of trade. A transfer has three steps: SellOnePlayer or CreateDeal makes a deal
 * for a footballer, DoDeal commits a club to it and settles the price, and TriggerWindowPeriod
 * moves the man once a week has passed. The tests move the clock with Days and then call the
 * market's own steps in the order they need. Restart replaces clubs and footballers, so they have
 * to be fetched again by id afterwards.
 */
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "data/common/XShake.h"
#include "tests/coach/CoachTest.h"

#include <set>

using namespace Kickvale;

namespace {

class MarketTest : public CoachTest {
protected:
    static void Days(int days) { GameTime::SetTime(GameTime::NowTime + int64_t{days} * GameConst::DAY); }
    // Looks the man up at each call, so it still works after a restart, when older references are
    // stale.
    static CoachNPCPlayer& Footballer(int id) { return *CoachPlayerManager::Instance().GetNpcPlayer(id); }

    // Gives a test a transfer list that holds just the offers it makes itself.
    static void WithdrawAllOffers() {
        for (const CoachClub* club : Clubs()) market().CallBackClubDeals(club->Id);
    }

    // A footballer of another club is put on the transfer list.
    static CoachNPCPlayer& Offer(int64_t price) {
        CoachClub& seller = *Clubs().back();
        CoachNPCPlayer& player = *seller.CoachNpcPlayers.back();
        seller.Trade.SellOnePlayer(player, price);
        return player;
    }
};

TEST_F(MarketTest, AManIsBoughtAndArrivesInTheWindowAcrossTwoRestarts) {
    constexpr int64_t price = 1'000'000;
    CoachClub* club = &Hire();
    // The club's money is taken away first, so that the budget is exactly three prices whatever
    // the club had before.
    club->DelClubAsset(club->GetAsset());
    club->AddClubAsset(3 * price);
    CoachNPCPlayer& offered = Offer(price);
    const int id = offered.GetID(), home = offered.Club->Id, squad = static_cast<int>(club->Players.size());

    // The price is paid when the deal is made, which leaves 3 - 1 = 2 prices. The newcomer counts
    // in the total from then on, a week before he joins the squad.
    EXPECT_TRUE(club->Trade.DoDeal(*offered.GetMarketDeal()));
    EXPECT_FALSE(club->Trade.DoDeal(*offered.GetMarketDeal())) << "nobody can be bought twice";
    EXPECT_EQ(club->GetAsset(), 2 * price);
    EXPECT_EQ(club->Trade.GetPlayerTotalCount(), squad + 1);
    // Offering a sold man once more must not undo the sale.
    offered.Club->Trade.SellOnePlayer(offered, price);
    EXPECT_TRUE(offered.IsSold());

    // `offered` belongs to the world before the restart and must not be used below; the test goes
    // on with his id.
    Restart();
    club = coach().GetClub();
    EXPECT_EQ(club->GetAsset(), 2 * price);
    EXPECT_EQ(market().GetClubInDealList(club->Id).size(), 1u);
    Days(6);
    market().TriggerWindowPeriod();
    EXPECT_EQ(Footballer(id).Club->Id, home) << "he must arrive only a week after the deal";
    Days(1);
    market().TriggerWindowPeriod();
    EXPECT_EQ(Footballer(id).Club, club);
    EXPECT_EQ(Messages().front().Type, MessageType::NEW_PLAYER_COME);
    EXPECT_GT(Messages().front().GetRemoveTime(), GameTime::NowTime + 6 * GameConst::DAY)
        << "the message must stay until the longest turn has ended";
    EXPECT_TRUE(market().GetClubInDealList(club->Id).empty());

    // The move alone is not enough: injury, lost HP and cards must come back from the save as
    // well.
    Footballer(id).SetHurt();
    Footballer(id).DelHP(50);
    Footballer(id).YellowCard = 2;
    CoachPlayerManager::Instance().SaveData();
    Restart();
    club = coach().GetClub();
    EXPECT_EQ(Footballer(id).Club, club);
    EXPECT_EQ(static_cast<int>(club->Players.size()), squad + 1);
    EXPECT_EQ(Footballer(id).HP(), 150);
    EXPECT_EQ(Footballer(id).CanPlay(BattleType::LEAGUE), Reason::NotPlayHurt);

    // The footballer is sold back to his first club: nothing about him is saved any more, not even his injury.
    club->Trade.SellOnePlayer(Footballer(id), price);
    EXPECT_EQ(Footballer(id).Status, PlayerStatus::VERY_DOWN);
    EXPECT_TRUE(CoachClubManager::Instance().GetClub(home)->Trade.DoDeal(*Footballer(id).GetMarketDeal()));
    // The sale is paid at once, too: 2 prices were left and 1 comes in.
    EXPECT_EQ(club->GetAsset(), 3 * price);
    Days(7);
    market().TriggerWindowPeriod();
    EXPECT_EQ(Footballer(id).Club->Id, home);
    EXPECT_EQ(Footballer(id).GetPropertyRatio(), 1);
    EXPECT_EQ(Footballer(id).YellowCard, 2) << "his cards must go with him";
    // One step of the engine lets a save that is under way finish before the file is read.
    engine::Step(0);
    auto saved = ILoadExtension::LoadData<CoachPlayerManagerSaveData>();
    EXPECT_TRUE(saved && saved->PlayerClubDic.empty());
}

// A club may offer the same footballer again. Nobody else leaves the list unsold.
TEST_F(MarketTest, EachOfferStaysUntilItsFootballerIsSoldOrOfferedAgain) {
    std::set<int> offered;
    for (int turn = 0; turn < 30; ++turn) {
        for (const PlayerDeal* deal : market().GetDealList()) {
            offered.insert(deal->PlayerId);
            // A footballer points to a single deal, so if he stood in the list twice, one of the
            // two entries would fail here.
            ASSERT_EQ(Footballer(deal->PlayerId).GetMarketDeal(), deal) << "nobody is offered twice";
        }
        Days(7);
        market().OnTimeChange();
    }
    ASSERT_FALSE(offered.empty());
    // An offer that had lapsed on the way would leave its footballer without a deal.
    for (int id : offered) EXPECT_TRUE(Footballer(id).GetMarketDeal()) << Footballer(id).Name();
}

TEST_F(MarketTest, ScoutsFindsStayUntilTheNextSearch) {
    CoachClub& club = Hire();
    club.AddClubAsset(1'000'000'000);
    std::vector<int> ids;
    // Three men stand for the three fates of a find: the first is bought, the second refuses, and
    // nobody talks to the third.
    for (CoachNPCPlayer* player : Clubs().back()->CoachNpcPlayers) {
        if (ids.size() == 3) break;
        ids.push_back(market().CreateDeal(PlayerDealType::Scouts, *player, 1'000'000).Id);
    }
    EXPECT_TRUE(club.Trade.DoDeal(*market().GetDeal(ids[0])));
    market().TalkFail(ids[1]);
    EXPECT_EQ(market().GetScoutsList().size(), 3u);
    EXPECT_FALSE(club.Trade.DoDeal(*market().GetDeal(ids[1])));

    Restart();
    EXPECT_EQ(market().GetScoutsList().size(), 3u);
    market().ClearAllScouts();
    EXPECT_TRUE(market().GetScoutsList().empty());
    // Finds the men by their places in the squad. The loop above took them from the front, so
    // places 0 to 2 must be the same men after the restart.
    auto isMarked = [&](size_t i) { return Clubs().back()->CoachNpcPlayers[i]->GetMarketDeal() != nullptr; };
    EXPECT_TRUE(isMarked(0)) << "a footballer who was bought must stay marked";
    EXPECT_TRUE(isMarked(1)) << "a footballer who refused must stay marked";
    EXPECT_FALSE(isMarked(2));
    EXPECT_EQ(market().GetClubInDealList(coach().GetClubId()).size(), 1u);

    constexpr int Elsewhere = 1021;
    std::vector<CoachClub*> clubs = Clubs();
    // The club that Hire will choose in this league is needed beforehand, so that one of its men
    // can be a find. The ASSERT_EQ below confirms the choice.
    CoachClub& next = **std::ranges::find(clubs, Elsewhere, &CoachClub::LeagueId);
    market().CreateDeal(PlayerDealType::Scouts, *next.CoachNpcPlayers.back(), 1'000'000);
    ASSERT_EQ(&Hire(Elsewhere), &next);
    EXPECT_TRUE(market().GetScoutsList().empty()) << "scouts must not offer footballers of the coach's own club";
}

// A man whose value has risen since the scouts found him would refuse the old price for certain.
TEST_F(MarketTest, AFindHasTodaysPriceWhenTheMarketOpens) {
    Hire();
    // A copy is sorted, so the club's own order stays as it is. men[0] and men[1] are its two
    // weakest.
    std::vector<CoachNPCPlayer*> men = Clubs().back()->CoachNpcPlayers;
    std::ranges::sort(men, {}, [](const CoachNPCPlayer* man) { return man->GetPositionAbilityScore(); });
    std::vector<PlayerDeal*> finds;
    for (CoachNPCPlayer* man : {men[0], men[1]}) {
        finds.push_back(&market().CreateDeal(PlayerDealType::Scouts, *man, man->GetSystemMarketPrice()));
        man->SeasonAvgScore = 7;
    }
    const int64_t agreed = finds[1]->Price;
    // Of the two finds one is marked as bought by hand, because the market may give a new price to
    // open finds but not to this one.
    finds[1]->State = PlayerDealState::IN_DEAL;
    auto chance = [&] { return coach().ClubManager->Transfers.GetMarketTalkSuccessP(men[0], finds[0]->Price); };
    ASSERT_EQ(chance(), 0);
    market().CheckShelvePlayerList();
    EXPECT_GT(chance(), 0);
    EXPECT_EQ(finds[1]->Price, agreed) << "he is bought already";
}

TEST_F(MarketTest, AFamousClubAndACharmingCoachWinMenOver) {
    constexpr int ThirdDivision = 1013, FirstDivision = 1011;
    const CoachNPCPlayer& man = *Clubs().back()->CoachNpcPlayers.front();
    auto chance = [&] {
        return coach().ClubManager->Transfers.GetMarketTalkSuccessP(&man, man.GetSystemMarketPrice());
    };
    Hire(ThirdDivision);
    int unknown = chance();
    Hire(FirstDivision);
    int famous = chance();
    EXPECT_GT(famous, unknown);
    // The coach stays at the famous club, so a further rise comes from his charisma. The amount
    // still fits into an int, which ends at 2'147'483'647.
    coach().AbilityManager->AddAbilityExp(CoachAbilityId::PERSONAL_CHARISMA, 2'000'000'000, false);
    EXPECT_GT(chance(), famous);
}

// All footballers who are due move on the same day, whatever the order in which they were bought.
TEST_F(MarketTest, AFullSquadWaitsForSomebodyToLeaveAndASmallOneForSomebodyToCome) {
    std::vector<CoachClub*> clubs = Clubs();
    // Puts `men` footballers on offer at once and returns a function that buys them later, so
    // offers and purchases can be ordered separately. The function holds the deals by value,
    // because the vector in here ends with the call.
    auto trade = [&](CoachClub& buyer, CoachClub& seller, size_t men) {
        std::vector<PlayerDeal*> deals;
        for (CoachNPCPlayer* player : std::vector(seller.CoachNpcPlayers)) {
            if (deals.size() == men) break;
            // A man who has a deal may be promised to another club already.
            if (player->GetMarketDeal()) continue;
            seller.Trade.SellOnePlayer(*player, 1);
            deals.push_back(player->GetMarketDeal());
        }
        return [&buyer, deals] {
            for (PlayerDeal* deal : deals) EXPECT_TRUE(buyer.Trade.DoDeal(*deal));
        };
    };
    auto travel = [&] {
        Days(7);
        market().TriggerWindowPeriod();
    };
    CoachClub &full = *clubs[0], &small = *clubs[1], &other = *clubs[2];
    WithdrawAllOffers();
    // The totals include deals that are not carried out yet, so both loops end although nobody has
    // moved. Another club is the partner in each step.
    for (size_t i = 3; full.Trade.GetPlayerTotalCount() < 40; ++i) trade(full, *clubs[i], 1)();
    for (size_t i = 3; small.Trade.GetPlayerTotalCount() > 11; ++i) trade(*clubs[i], small, 1)();
    travel();
    ASSERT_EQ(std::pair(full.Players.size(), small.Players.size()), std::pair(size_t{40}, size_t{11}));

    // These two trades are offered first and bought last. By then full has sold four, 40 - 4 + 4 =
    // 40, and small has bought four, 11 + 4 - 4 = 11, so neither total leaves its limits.
    auto comes = trade(full, other, 4), goes = trade(other, small, 4);
    trade(*clubs[3], full, 4)();
    trade(small, *clubs[4], 4)();
    comes();
    goes();
    travel();
    // The first pass takes four men away from full and brings four to small: 40 - 4 = 36 and 11 +
    // 4 = 15. The others wait for the second pass on the same day: 36 + 4 = 40 and 15 - 4 = 11.
    EXPECT_EQ(std::pair(full.Players.size(), small.Players.size()), std::pair(size_t{36}, size_t{15}));
    market().TriggerWindowPeriod();
    EXPECT_EQ(std::pair(full.Players.size(), small.Players.size()), std::pair(size_t{40}, size_t{11}));
}

// Its last one is not for sale, even if he was offered before the other one was sold. A coach may sell him, too.
TEST_F(MarketTest, NoClubStaysWithoutAGoalkeeper) {
    constexpr int Elsewhere = 1021;
    CoachClub &club = Hire(), &buyer = *Clubs().back();
    auto sellGoalkeepers = [&] {
        WithdrawAllOffers();
        for (CoachNPCPlayer* player : club.CoachNpcPlayers)
            if (player->GetPositionId() == PositionId::GK) club.Trade.SellOnePlayer(*player, 1);
        // The list is read again after each purchase, since a sale may take another offer off it.
        // The last goalkeeper's offer must vanish in this way, or the assertion fails.
        while (!market().GetDealList().empty())
            ASSERT_TRUE(buyer.Trade.DoDeal(*market().GetDealList().front())) << "he is for sale";
        market().OnTimeChange();
        Days(7);
        market().TriggerWindowPeriod();
    };
    // The same club is tried without a coach, with one, and without one again. It enters the third
    // round with no goalkeeper and must have one at the end.
    for (auto [leagueOfCoach, hasGoalkeeper] :
         {std::pair(Elsewhere, true), {club.LeagueId, false}, {Elsewhere, true}}) {
        Hire(leagueOfCoach);
        sellGoalkeepers();
        EXPECT_EQ(!club.GetPlayerByPositionId(PositionId::GK).empty(), hasGoalkeeper);
    }
}

// An empty list is filled with other clubs' footballers. The user's are offered only when he sells them, and a message
// tells him when one is sold.
TEST_F(MarketTest, OnlyTheUserSellsHisFootballers) {
    CoachClub& club = Hire();
    // The clock stands still; the list is emptied and filled 200 times, so a rare choice of the
    // user's men would show up.
    for (int day = 0; day < 200; ++day) {
        WithdrawAllOffers();
        market().CheckShelvePlayerList();
        ASSERT_FALSE(market().GetDealList().empty());
        ASSERT_EQ(market().GetClubShelvesPlayerCount(club.Id), 0);
    }

    CoachNPCPlayer& player = *club.CoachNpcPlayers.back();
    club.Trade.SellOnePlayer(player, 1);
    Clubs().back()->Trade.DoDeal(*player.GetMarketDeal()); // on a trading day, before the turn ends
    market().OnTimeChange();
    EXPECT_EQ(Messages().front().Type, MessageType::CLUB_SELL_SUCCESS);
    EXPECT_TRUE(club.Trade.SellSuccessList.empty());
    EXPECT_EQ(club.Trade.GetPlayerLeftCount(), std::ssize(club.Players)) << "he has not left yet";
}

// Whatever clubs and users do, every squad has 11 to 40 footballers, and no club's budget becomes negative.
TEST_F(MarketTest, YearsOfTradeLeaveEveryClubWithASquad) {
    CoachClub& club = Hire();
    std::vector<CoachClub*> rivals = Clubs();
    rivals.erase(rivals.begin(), rivals.end() - 3);
    constexpr int64_t budget = 100'000'000'000'000;
    int arrivals = 0;
    std::map<CoachNPCPlayer*, CoachClub*> where;
    for (int week = 0; week < 4 * 52; ++week) {
        // For half a year the user buys as much as he can, then he sells for half a year.
        club.AddClubAsset(budget - club.GetAsset());
        // Weeks 0 to 25 give 0 and he buys; weeks 26 to 51 give 1 and he sells.
        bool hoards = week / 26 % 2 == 0;
        for (int i = 0; i < 60; ++i) {
            CoachClub& other = *rivals[static_cast<size_t>(XShake::GetPoint(static_cast<int>(rivals.size()) - 1))];
            (hoards ? other : club).Trade.SellPlayers(XShake::GetPoint(2));
            // While he hoards, the offers of other clubs pass the condition; while he sells, his
            // own do. Each of them is taken with a chance of 20 percent.
            for (PlayerDeal* offer : market().GetDealList())
                if ((offer->SellerClubId == club.Id) != hoards && XShake::PercentageResult(20))
                    (hoards ? club : other).Trade.DoDeal(*offer);
        }
        market().CheckShelvePlayerList();
        if (week % 26 == 0) market().TriggerBuyPlayerInTradingDay();

        // The window is the first six weeks of a half year: week 31 is inside, as 31 % 26 = 5.
        bool window = week % 26 < 6;
        for (int day = 0; day < 7; ++day) {
            Days(1);
            if (window) market().TriggerWindowPeriod();
        }
        market().OnTimeChange();
        for (CoachClub* each : Clubs()) {
            ASSERT_GE(each->Players.size(), 11u) << each->Name << " in week " << week;
            ASSERT_LE(each->Players.size(), 40u) << each->Name << " in week " << week;
            // The totals must keep the limits, too, or a squad would break them on the day its
            // deals are carried out.
            ASSERT_GE(each->Trade.GetPlayerTotalCount(), 11) << each->Name << " in week " << week;
            ASSERT_LE(each->Trade.GetPlayerTotalCount(), 40) << each->Name << " in week " << week;
            // The user's club is excepted because he may sell his last goalkeeper.
            ASSERT_TRUE(each->UserIn || !each->GetPlayerByPositionId(PositionId::GK).empty()) << each->Name;
            ASSERT_EQ(std::ranges::count(each->Players, true, &IPlayer::IsCaptain), 1) << each->Name;
            // std::exchange returns the club where the man was seen a week ago. At first sight
            // that is null and counts as an arrival, so where.size() arrivals are no moves.
            for (CoachNPCPlayer* player : each->CoachNpcPlayers) arrivals += std::exchange(where[player], each) != each;
        }
        ASSERT_GE(club.GetAsset(), 0);
    }
    EXPECT_EQ(where.size(), CoachPlayerManager::Instance().GetPlayers().size()) << "some footballers belong to no club";
    // With the first sightings taken off, more than 900 real moves must remain; otherwise the
    // limits above were hardly put to the test.
    EXPECT_GT(arrivals, static_cast<int>(where.size()) + 900);
}

} // namespace
