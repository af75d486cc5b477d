/*
 * Checks what an owner can do for his club between matches: take sponsors, exchange money for
 * coins, care for footballers and dismiss them. The fixture starts a service of its own, registers
 * a club there and puts it into a season with 5 of 38 rounds played. The tests then call the
 * user's functions directly and move the game time by hand. A footballer exists both in the club's
 * lasting squad and in the season's club, and several tests check that the two agree.
 */
#include "backend/Service.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"
#include "versus/season/VersusSeasonEnd.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusSponsors.h"

using namespace Kickvale;
using Result = VersusCare::Result;
using Refusal = VersusCare::Refusal;

namespace {

VersusUser& Me() { return VersusUser::Instance(); }

// The owner of a club in the middle of a season.
class VersusOwnerTest : public testing::Test {
protected:
    // The registration must succeed first, because the season needs the id of the new club.
    VersusOwnerTest() {
        engine::Clock::SetByHand(1'760'000'000'000); // a Thursday
        EXPECT_EQ(device.Run(VersusSession::Instance().Regist("Rovers", 101101, 1)), VersusErrorCode::OK);
        VersusSeason& season = Me().UserSaveData.SeasonDic[League];
        season.LeagueId = Me().UserSaveData.CurLeagueId = League;
        season.CurrentRoundPlayed = 5;
        season.RoundSchedule.resize(38);
        season.CreateOrUpdateVersusClub(Me().ClubId());
        season.LastSysTime = Now();
    }
    // The clock is shared by the whole program, so later tests would otherwise run at the time set
    // here.
    ~VersusOwnerTest() override { engine::Clock::UseDevice(); }

    // Returns a reference, so that a test can move the game time by adding seconds to it.
    static int64_t& Now() { return VersusTimeManager::Instance().ServerGameTime; }
    static VersusPlayer& Man(int place) {
        return *VersusCare::FindPlayer(Me().MyClubBase->defaultPlayerDict.nth(size_t(place))->first);
    }

    static constexpr int League = 7;
    // The order matters: the service works in the directory of the run, and the device needs the
    // address of the service.
    ShippedRun run;
    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
    VersusDevice device{run.directory, "ada", service.Address()};
};

TEST_F(VersusOwnerTest, SponsorsComeFiveTimesADayAndTheExchangeClosesForTheWeek) {
    int money = Me().VersusMoney(), coins = Me().VersusCoin();
    Now() -= Now() % 86'400; // so that five sponsors fit into the day
    for (int taken = 1; taken <= 5; ++taken) {
        EXPECT_TRUE(VersusSponsors::TakePrimary());
        EXPECT_FALSE(VersusSponsors::TakePrimary());
        // Half an hour passes between two sponsors. After the fifth there is nothing left to wait
        // for, so the wait is 0 although the next attempt fails.
        EXPECT_EQ(VersusSponsors::GetPrimaryWait(), taken < 5 ? 1'800 : 0);
        Now() += 1'800;
    }
    EXPECT_FALSE(VersusSponsors::TakePrimary());
    EXPECT_EQ(Me().VersusMoney(), money + 5 * 50'000);
    Now() += 86'400;
    EXPECT_EQ(VersusSponsors::GetPrimaryCount(), 5);

    Me().AddMoney(50'000'000, "test");
    constexpr int Most = VersusSponsors::WeeklyExchangeCoinMax, Price = VersusSponsors::ExchangeMoneyPricePerCoin;
    EXPECT_FALSE(VersusSponsors::Exchange(Most + 1));
    EXPECT_TRUE(VersusSponsors::Exchange(Most - 5));
    EXPECT_EQ(VersusSponsors::GetExchangeMax(), 5);
    Now() += 86'400; // Saturday
    EXPECT_EQ(VersusSponsors::GetExchanged(), Most - 5);
    // The week ends between Saturday and Sunday, so the full amount is available again.
    Now() += 86'400;
    EXPECT_EQ(VersusSponsors::GetExchangeMax(), Most);
    EXPECT_TRUE(VersusSponsors::Exchange(1));
    EXPECT_EQ(VersusSponsors::GetExchanged(), 1);
    // Most - 5 coins in the first week and one in the second make Most - 4.
    EXPECT_EQ(Me().VersusCoin(), coins + Most - 4);
    EXPECT_EQ(Me().VersusMoney(), money + 250'000 + 50'000'000 - (Most - 4) * Price);
    // Leaves money for 58 and a half coins. Now the money sets the limit, and the half is dropped.
    Me().AddMoney(58 * Price + Price / 2 - Me().VersusMoney(), "test");
    EXPECT_EQ(VersusSponsors::GetExchangeMax(), 58);
    // A stored count above the limit is shown as the limit, and what remains is 0 rather than
    // negative.
    Me().UserSaveData.ExchangeCoinNumThisWeek = 275; // an earlier version sold up to 1,000
    EXPECT_EQ(std::pair(VersusSponsors::GetExchanged(), VersusSponsors::GetExchangeMax()), std::pair(Most, 0));
}

// Friends of different grades can play in one league.
TEST_F(VersusOwnerTest, TheRankingCountsTheGradeOfTheClubNotOfItsLeague) {
    VersusSeason& season = *Me().GetCurrentSeason();
    season.LeagueGrade = 1;
    season.GetVersusClub(Me().ClubId())->Grade = 3;
    Me().BookRound(season, 6, [] { Me().EndBattle(1, 0); });
    // Three points for the win times the club's grade 3 make 9. The league's grade would give only
    // 3.
    EXPECT_EQ(Me().UserSaveData.SeasonScoreDic[League], 3 * 3);
}

// Form starts at 3, so two steps of 20 coins each reach the highest value 5, and the refused third
// one costs nothing. Each step also goes into the lasting squad, for the next round.
TEST_F(VersusOwnerTest, CareForAManHelpsAtOnceAndInTheNextRound) {
    int coins = Me().VersusCoin(), id = Man(3).id;
    const VersusDefaultPlayer& member = *Me().MyClubBase->GetVersusDefaultPlayer(id);
    EXPECT_EQ(VersusCare::RaiseStatus(id), Result::Done);
    EXPECT_EQ(VersusCare::RaiseStatus(id), Result::Done);
    EXPECT_EQ(VersusCare::RaiseStatus(id), Result::NotNeeded);
    EXPECT_EQ(std::pair(Man(3).Status, member.AddStatus), std::pair(5, 2));
    EXPECT_EQ(Me().VersusCoin(), coins - 40);

    EXPECT_EQ(VersusCare::RestoreHp(id), Result::NotNeeded);
    Man(3).DelHP(50);
    Man(4).DelHP(9);
    EXPECT_EQ(VersusCare::RestoreHp(id), Result::Done);
    EXPECT_EQ(std::pair(Man(3)._hp, Man(4)._hp), std::pair(200.0f, 191.0f)) << "only he has rested";

    Man(3).SetHurt(3'600 * 30 + 1);
    // Each hour begun costs one coin: 30 hours and one second cost 31.
    EXPECT_EQ(VersusCare::GetTreatCost(VersusCare::GetInjuredTime(Man(3))), 31);
    int speed = Me().GetRecoverySpeed();
    // Injuries heal faster by the recovery speed, so 20 hours of healing take 20 / speed hours,
    // and the price falls from 31 to about 11.
    Now() += 3'600 * 20 / speed; // the injury heals with time, and the price falls
    EXPECT_NEAR(VersusCare::GetTreatCost(VersusCare::GetInjuredTime(Man(3))), 11, 1);
    // Leaves five coins free, fewer than the treatment costs.
    Me().TradeCoin = Me().VersusCoin() - 5; // these coins are bound in auctions
    EXPECT_EQ(VersusCare::Treat(id), Result::TooFewCoins);
    Me().TradeCoin = 0;
    EXPECT_EQ(VersusCare::Treat(id), Result::Done);
    EXPECT_EQ(Man(3).InjuredType, InjuryType::NORMAL);
    EXPECT_GT(member.AddInjuredRecoverTime, 0);
    EXPECT_EQ(Me().MyClubBase->TreatEffectLeagueRound, 6);
}

TEST_F(VersusOwnerTest, PraiseBetweenTwoSeasonsBringsWhatTheCardShows) {
    VersusSeason& season = *Me().GetCurrentSeason();
    season.CurrentRoundPlayed = 38;
    Man(0).Status = 1;
    Man(1).Status = 5;
    // The end of the season brings both the worst and the best form back to 3, so each man can be
    // praised twice again.
    VersusSeasonEnd::SeasonEnd(season);
    for (int man : {0, 1}) {
        EXPECT_EQ(Man(man).Status, 3);
        for (Result result : {Result::Done, Result::Done, Result::NotNeeded})
            EXPECT_EQ(VersusCare::RaiseStatus(Man(man).id), result);
    }
    // A second run must not take away the form that was paid for in between.
    VersusSeasonEnd::SeasonEnd(season); // again, as after a restart
    VersusClub next;
    next.Init(*Me().MyClubBase);
    next.RecoverPlayersConditionForNextRound(*Me().MyClubBase);
    // The third man was never praised, so the check also covers a form that nobody paid for.
    for (int man : {0, 1, 2})
        EXPECT_EQ(next.GetVersusPlayer(Man(man).id)->Status, Man(man).Status) << "he begins the next season so";
}

TEST_F(VersusOwnerTest, MenWhomTheClubNeedsCannotBeDismissed) {
    VersusClubBase& club = *Me().MyClubBase;
    int id = Man(0).id;
    while (club.defaultPlayerDict.size() > 18) club.RemoveVersusDefaultPlayer(club.defaultPlayerDict.back().first);
    EXPECT_EQ(VersusCare::CanDismiss(id), Refusal::SquadIsSmall);
    // Fills the squad up to 19, one more than the size at which dismissals are refused.
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>())
        if (club.defaultPlayerDict.size() < 19) club.AddVersusDefaultPlayer(row.id, 20);
    const VersusClub& inSeason = *Me().GetCurrentSeason()->GetVersusClub(club.ClubId);
    club.FormationPosition = inSeason.GetFormationById(club.FormationId);
    int star = club.FormationPosition.at(9);
    EXPECT_EQ(VersusCare::CanDismiss(star), Refusal::PlaysInFirstTeam);
    VersusCare::FindPlayer(star)->SetYellowCard(2);
    EXPECT_EQ(VersusCare::CanDismiss(star), Refusal::PlaysInFirstTeam) << "also while he is banned";
    // The man who stands in for the banned one is not in the chosen formation, so he can go.
    id = inSeason.GetBattleFormationPlayers().at(9); // plays for him
    EXPECT_TRUE(VersusCare::Dismiss(id));
    EXPECT_EQ(VersusCare::FindPlayer(id), nullptr);
    EXPECT_EQ(VersusCare::CanDismiss(id), Refusal::IsGone);
}

} // namespace
