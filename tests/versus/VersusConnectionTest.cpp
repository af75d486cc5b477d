/*
 * Plays the game for whole seasons against a service that runs within the test, over a connection
 * that can lose, hold or delay a request. A VersusDevice is the game with one data folder; it ends
 * with its block, as if switched off, before the next one begins, because User() and Season() show
 * whichever is running. Skip moves the clock, and DoWhatIsDue lets the game catch up with it.
 * SendAll brings the records to the service; where it is missing, they may exist on that device
 * alone.
 */
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "framework/Platform.h"
#include "framework/TimeUtils.h"
#include "framework/net/ClubKeys.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "platform/wallet/DiamondServiceServer.h"
#include "platform/wallet/IAPManager.h"
#include "tests/FullWallet.h"
#include "tests/Servers.h"
#include "tests/versus/VersusServiceTest.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/season/VersusNotices.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusSponsors.h"

#include <set>

using namespace Kickvale;
using Tavo::ClubKeys;
using testing::SizeIs;

namespace {

// putBack needs an earlier keep, and leaves the copy as it is, so a test can set the service back
// to the same moment several times. The path is the one that a device named "copy" would have, so
// a test can use either these two functions or such a device, but not both.
class VersusConnectionTest : public VersusServiceTest {
protected:
    // Restart(keep) copies the service's folder, Restart(putBack) lets the service go on with that copy, as after a
    // power cut.
    const std::filesystem::path copy = run.directory / "copy";
    const std::function<void(const std::filesystem::path&)> keep = [this](const auto& folder) {
        // The old copy has to go first: a recursive copy without an option to overwrite fails on
        // files that exist.
        std::filesystem::remove_all(copy);
        std::filesystem::copy(folder, copy, std::filesystem::copy_options::recursive);
    };
    const std::function<void(const std::filesystem::path&)> putBack = [this](const auto& folder) {
        std::filesystem::remove_all(folder);
        std::filesystem::copy(copy, folder, std::filesystem::copy_options::recursive);
    };
};

// Takes two owners through one season and one of them into the next. The variable rounds is the
// number that must count at each point. It is raised only where a new round has been accepted, so
// a round that counts twice or gets lost shows up at the next check.
TEST_F(VersusConnectionTest, EverythingCountsOnceDespiteLostAndLateRequests) {
    FoundClub("ada");
    FoundClub("bob");
    int rounds = 0;
    Skip(QuarterOfAnHour + 3 * Round); // the league has begun, and rounds are missed
    {
        VersusDevice ada = Login("ada");
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_THAT(Season().LeagueClubDict, SizeIs(20));
        DoWhatIsDue();
        rounds = Season().CurrentRoundPlayed;
        EXPECT_GE(rounds, 3);
        CheckEachMatchCountsOnce(rounds);

        Skip(Round);
        // The service gets the round, but the game never hears of it, so it must not count the
        // round yet. At the second attempt the round counts once, although the service knows it
        // already.
        connection.CauseFault("/versus/Season/saveSchedule", FaultyConnection::Fault::LosesAnswer);
        DoWhatIsDue();
        CheckEachMatchCountsOnce(rounds);
        DoWhatIsDue();
        CheckEachMatchCountsOnce(++rounds);
    }

    // Both have computed the next round. Bob's results arrive first, but Ada learns it before he does.
    Skip(Round);
    // Bob's device goes off without an answer, so the round has not counted for him. Ada's device
    // then counts it, and Bob must later find the very same table instead of adding his own round
    // on top.
    connection.CauseFault("/versus/Season/saveSchedule", FaultyConnection::Fault::HoldsRequest);
    {
        VersusDevice bob = Login("bob");
        DoWhatIsDue();
        CheckEachMatchCountsOnce(rounds);
    }
    std::vector<std::string> table;
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        CheckEachMatchCountsOnce(++rounds);
        table = Table();
    }
    {
        VersusDevice bob = Login("bob");
        DoWhatIsDue();
        CheckEachMatchCountsOnce(rounds);
        EXPECT_EQ(Table(), table);
    }

    // The season ends while no device is on.
    Skip(Month);
    int coins = 0;
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_FALSE(User().IsRookie);
        EXPECT_EQ(User().UserSaveData.VersusSeasonPlayed, 1);
        int rank = Season().GetClubLeagueRank(User().ClubId());
        const auto* award = FindConfig<VersusLeagueAwardConfigTable>(1);
        EXPECT_GE(coins = User().VersusCoin(),
                  VersusConst::INIT_COIN + award->leagueRankCoinAward.at(static_cast<size_t>(rank) - 1));
        EXPECT_EQ(User().ClubGrade(), rank <= 3 ? 2 : 1);
        VersusPlayer& man = *Season().GetVersusClub(User().ClubId())->GetVersusPlayers().front();
        man.DelHP(150);
        Skip(86'400);
        DoWhatIsDue();
        EXPECT_EQ(man._hp, VersusConst::INIT_HP) << "footballers must recover between two seasons";
        table = Table();
    }
    {
        VersusDevice bob = Login("bob");
        DoWhatIsDue();
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_EQ(Table(), table);
    }

    // The next season begins, whatever screen is open.
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_EQ(User().VersusCoin(), coins);
        for (const VersusPlayer* man : Season().GetVersusClub(User().ClubId())->GetVersusPlayers())
            ASSERT_EQ(man->YellowCard + man->_redCardBanCount, 0) << "his cards count in no other season";
        EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
        Skip(QuarterOfAnHour);
        DoWhatIsDue();
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_EQ(User().UserSaveData.GetUserSeasonCount(), 2);
        EXPECT_LE(Season().CurrentRoundPlayed, 1);
        RecordLogic::SaveData("Player", "Save1", VersusUploadSave());
        for (int press = 0; press < 2; ++press) EXPECT_EQ(ada.Run(Session().DeleteClub()), VersusErrorCode::OK);
        EXPECT_TRUE(RecordLogic::IsFileExists("Player", "Save1"))
            << "deleting a club must not delete the save of a career";
        Session().Logout();
        EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::CLUB_NOT_EXISTS);
    }
}

TEST_F(VersusConnectionTest, AServiceThatIsSetBackTakesNothingFromAnybody) {
    auto play = [&](const char* name, const std::function<void()>& then = {}) {
        VersusDevice device = Login(name);
        DoWhatIsDue();
        if (then) then();
        EXPECT_TRUE(device.Run(VersusStorageHelper::Instance().SendAll(10)));
        return Table();
    };
    FoundClub("ada");
    FoundClub("bob");
    Skip(QuarterOfAnHour + 2 * Round);
    play("ada");
    play("bob");
    Restart(keep);

    // Ada plays three more rounds and spends her coins. The service loses all of that.
    Skip(3 * Round);
    int rounds = 0;
    auto table = play("ada", [&] {
        rounds = Season().CurrentRoundPlayed;
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102));
    });
    // The service is back at the copy, while Ada's device still has the later rounds. If the copy
    // holds 2 rounds and she has played 5, the round that is due now must be her 6th, and the
    // service has to take the missing ones from her.
    Restart(putBack);
    Skip(Round);
    table = play("ada", [&] {
        CheckEachMatchCountsOnce(++rounds);
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
    });
    EXPECT_EQ(play("bob", [&] { CheckEachMatchCountsOnce(rounds); }), table);

    // This time Bob comes first and plays the same rounds again. His results count for both.
    Restart(putBack);
    {
        // Bob enters from an empty folder. In his usual one he would still have Ada's results for
        // the lost rounds; without them the rounds are played anew, as the different table shows.
        VersusDevice bob(run.directory / "elsewhere", "bob", connection.Address(),
                         [] { EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK); });
        DoWhatIsDue();
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
        EXPECT_NE(Table(), table);
        table = Table();
    }
    int money = 0;
    play("ada", [&] { money = User().VersusMoney(); });
    Skip(Round);
    {
        VersusDevice ada = Login("ada");
        // Gives the address of the first fixture and not a copy, so that the comparison notices
        // when catching up replaces the objects instead of updating them.
        auto fixture = [] { return &Season().RoundSchedule.front().BattleDic.front(); };
        auto shown = fixture();
        DoWhatIsDue();
        EXPECT_EQ(fixture(), shown) << "the fixture must stay at its address, because a screen may refer to it";
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    table = play("ada", [&] {
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds + 1);
        EXPECT_GE(User().VersusMoney(), money);
    });
    EXPECT_EQ(play("bob"), table);

    // The season is over for Ada, but not for the service. Both can still enrol.
    Skip(Month);
    int coins = 0;
    table = play("ada", [&] {
        EXPECT_TRUE(User().IsInGameOverStatus());
        coins = User().VersusCoin();
    });
    // For the service the first season is still running, while Ada has finished it and been paid.
    // Her state must win, and the coins must be neither lost nor paid again.
    Restart(putBack);
    play("ada", [&] {
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_EQ(User().VersusCoin(), coins);
        EXPECT_EQ(VersusDevice::Run(Session().Enroll(Code)), VersusErrorCode::OK);
        EXPECT_TRUE(User().IsInEnrollStatus());
    });
    EXPECT_EQ(play("bob"), table);
    {
        VersusDevice bob = Login("bob");
        EXPECT_EQ(bob.Run(Session().Enroll(Code)), VersusErrorCode::OK);
    }

    // The service loses the whole next league.
    Skip(3 * QuarterOfAnHour);
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    EXPECT_TRUE(User().IsInGameStatus());
    EXPECT_GE(Season().CurrentRoundPlayed, 1);
    // The copy is older than this league, so after the restart neither the league nor the
    // enrolments for it exist at the service. Ada's device still runs with it and must be told to
    // leave.
    int lost = Season().LeagueId;
    Restart(putBack);
    Skip(QuarterOfAnHour);
    bool isToldToLeave = false;
    Tavo::EventListeners events;
    events.On(EventConfig::VersusLeave, [&] { isToldToLeave = true; });
    DoWhatIsDue();
    EXPECT_TRUE(ada.Wait([&] { return isToldToLeave; }));
    EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::OK);
    DoWhatIsDue();
    EXPECT_TRUE(User().IsInGameOverStatus());
    EXPECT_GE(User().VersusCoin(), coins);
    EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
    Skip(QuarterOfAnHour);
    DoWhatIsDue();
    ASSERT_TRUE(User().IsInGameStatus());
    // The new league must not get the number of the lost one again, because records with that
    // number may still lie on a device.
    EXPECT_GT(Season().LeagueId, lost);
}

// The service then does not know the phone, and believes that the laptop has the newest records.
TEST_F(VersusConnectionTest, AServiceThatIsSetBackAfterAChangeOfDeviceGetsTheNewestRecords) {
    constexpr int Minute = 60;
    FoundClub("ada");
    // With a name the visit expects the club as it was founded and spends all coins on the new
    // name. Without one it expects to find the name and the empty purse that an earlier visit has
    // left.
    auto play = [&](const char* device, const char* name = nullptr) {
        Skip(Minute);
        VersusDevice entered = Login("ada", device);
        EXPECT_EQ(User().ClubName(), name ? "ada" : "Wanderers") << device;
        EXPECT_EQ(User().VersusCoin(), name ? VersusConst::INIT_COIN : 0) << device;
        if (name) {
            EXPECT_TRUE(Session().ChangeName(name, 101102)); // costs all coins
        }
        EXPECT_TRUE(entered.Run(VersusStorageHelper::Instance().SendAll(10)));
    };
    {
        VersusDevice laptop = Login("ada", "laptop");
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    Restart(keep);
    play("phone", "Wanderers");
    // The copy has the laptop's record with the old name. The phone must therefore send its newer
    // one instead of taking over what it is given.
    Restart(putBack);
    play("phone");
    play("laptop");
    Restart(putBack);
    play("laptop"); // it has taken over the phone's records before

    Restart(putBack);
    Skip(Minute);
    {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_TRUE(VersusSponsors::Exchange(1));
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice phone = Login("ada", "phone");
    EXPECT_EQ(User().VersusCoin(), 1) << "the laptop's records are newer, so the phone must take them over";
}

// The service has lost two records, but the game then saves only one of them.
TEST_F(VersusConnectionTest, AServiceThatIsSetBackDuringAGameGetsTheOtherRecordsToo) {
    constexpr int Minute = 60, Goals = 7;
    auto storage = []() -> VersusStorageHelper& { return VersusStorageHelper::Instance(); };
    FoundClub("ada");
    {
        VersusDevice laptop = Login("ada", "laptop");
        storage().SaveVersusUserData();
        storage().SaveClubLegendData();
        EXPECT_TRUE(laptop.Run(storage().SendAll(10)));
    }
    Restart(keep);
    Skip(Minute);
    {
        VersusDevice laptop = Login("ada", "laptop");
        int scorer = User().MyClubBase->defaultPlayerDict.front().first;
        User().ClubLegendStat.AddLegendStatistics(StatisticsType::Goal, scorer, "Cy", Goals);
        storage().SaveClubLegendData();
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102));
        EXPECT_TRUE(laptop.Run(storage().SendAll(10)));
    }
    // Each pass sets the service back while the laptop is on and then saves only one of the two
    // records, first the legends, then the club's data. That save must be enough for the game to
    // send the other missing record too.
    for (auto save : {&VersusStorageHelper::SaveClubLegendData, &VersusStorageHelper::SaveVersusUserData}) {
        {
            VersusDevice laptop = Login("ada", "laptop");
            EXPECT_TRUE(laptop.Run(storage().SendAll(10)));
            Restart(putBack);
            Skip(Minute);
            (storage().*save)();
            EXPECT_TRUE(laptop.Run(storage().SendAll(10)));
        }
        VersusDevice phone = Login("ada", "phone");
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(VersusCounts::GetTotal(User().ClubLegendStat.LegendStatistics, StatisticsType::Goal), Goals);
        EXPECT_TRUE(phone.Run(storage().SendAll(10)));
    }
}

// The line is so slow that the game gives up a request, and a newer one arrives before it.
TEST_F(VersusConnectionTest, ALateRecordReplacesNoNewerOne) {
    FoundClub("ada");
    {
        VersusDevice ada = Login("ada");
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
        ada.Pass(2); // the game asks for the time, and not again for half a minute
        connection.CauseFault("/versus/User/save", FaultyConnection::Fault::ArrivesLate);
        for (int time = 0; time < 2; ++time) {
            // Each exchange gives one coin and leads to a record of its own. The record with one
            // coin arrives after the one with two; if it replaced that, the login below would show
            // one coin too few.
            EXPECT_TRUE(VersusSponsors::Exchange(1));
            ada.Pass(2);
        }
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Login("ada");
    EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN + 2);
}

// The clock was a day ahead when the service was started, and is then set right.
TEST_F(VersusConnectionTest, ALeagueGoesOnWhenTheClockIsSetRight) {
    constexpr int Day = 86'400;
    // The service does its upkeep in real time, so Skip alone, which only moves the clock, does
    // not make it happen.
    auto waitForUpkeep = [] { std::this_thread::sleep_for(std::chrono::seconds(1)); }; // the service looks at its clock
    // The clock jumps before the restart, so the service starts with the wrong time and plans the
    // league a day ahead. The restart itself changes nothing in the folder.
    engine::Clock::Jump(Day * 1000);
    Restart([](const auto&) {});
    FoundClub("ada");
    Skip(QuarterOfAnHour + 2 * Round);
    VersusDevice ada = Login("ada");
    DoWhatIsDue();
    int rounds = Season().CurrentRoundPlayed;
    EXPECT_GE(rounds, 2);
    engine::Clock::Jump(-Day * 1000);
    waitForUpkeep();
    Skip(300);
    waitForUpkeep();
    DoWhatIsDue();
    EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
    for (int i = 0; i < 2; ++i) {
        Skip(Round);
        DoWhatIsDue();
        CheckEachMatchCountsOnce(++rounds);
    }
    int64_t now = engine::Clock::UnixMilliseconds() / 1000;
    // The league was planned with the clock a day ahead. Unless its times have been moved back as
    // well, the first round would still be to come, although it has been played.
    EXPECT_LT(Season().GetFirstRoundTime(), now);

    // The service has told a wrong time. When the game asks for its rounds it knows better, and that is no error.
    int errors = 0;
    Tavo::EventListeners events;
    events.On(EventConfig::UIOpenPanel,
              [&](const Tavo::EventArgs& args) { errors += args.Get<std::string>(0) == ScreenIds::TipsUI; });
    // In the first case a round seems to be due that is not, in the second a whole day of them,
    // and in the third the game believes it is yesterday. Whatever it believes, the count must
    // stay until a round is really due.
    for (int64_t wrong : {now + Round, now + Day, now - Day}) {
        VersusTimeManager::Instance().UpdateSysTime(wrong);
        VersusDevice::Wait([] { return !Session().IsProcessing(); });
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
        DoWhatIsDue();
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
    }
    EXPECT_EQ(errors, 0);
    Skip(Round);
    DoWhatIsDue();
    CheckEachMatchCountsOnce(++rounds);
}

TEST_F(VersusConnectionTest, AnEmptiedServiceIsNoNewOne) {
    int notices = 0;
    // Returns the state of the login and adds the confirmations that it opens to the notices. The
    // short pass afterwards gives a page that opens with a delay the time to be counted before the
    // listeners go.
    auto login = [&](const char* player) {
        VersusDevice device = StartDevice(player);
        Tavo::EventListeners events;
        events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
            notices += args.Get<std::string>(0) == ScreenIds::SecondaryConfirmationUI;
        });
        int state = device.Run(Session().Login());
        VersusDevice::Pass(0.1);
        return state;
    };
    EXPECT_EQ(login("ada"), VersusErrorCode::CLUB_NOT_EXISTS);
    FoundClub("ada");
    EXPECT_EQ(notices, 0);
    const auto isLost = testing::Contains(testing::HasSubstr("versus.db was missing or empty"));
    Restart(keep);
    EXPECT_THAT(run.problems, testing::Not(isLost));
    // An empty file takes the place of the database. Ada has had a club here, so she gets a
    // notice. Her device must keep what it needs to find the club, because the login has to work
    // again once the database is back.
    Restart([](const auto& folder) { engine::WriteFile(folder / "versus.db", ""); });
    EXPECT_THAT(run.problems, isLost);
    EXPECT_EQ(login("ada"), VersusErrorCode::CLUB_NOT_EXISTS);
    EXPECT_EQ(notices, 1);
    EXPECT_EQ(login("bob"), VersusErrorCode::CLUB_NOT_EXISTS);
    EXPECT_EQ(notices, 1) << "he never had a club here";
    Restart(putBack);
    EXPECT_EQ(login("ada"), VersusErrorCode::OK);
}

// A service of another kind may answer in milliseconds, which would keep the game busy for minutes.
TEST_F(VersusConnectionTest, ImpossibleTimesAreRefused) {
    WebServer service;
    VersusDevice ada(run.directory, "ada", service.Url(""));
    // Only a number of seconds of a plausible size is taken, and 0 means that no time was learnt.
    // 1760000000000 is the first moment in milliseconds, a thousand times too large.
    for (auto [answer, time] : std::initializer_list<std::pair<const char*, int64_t>>{
             {"1760000000", 1'760'000'000}, {"1760000000000", 0}, {"12", 0}, {"-5", 0}, {"noon", 0}}) {
        service.Answer([=](const httplib::Request&) { return answer; });
        EXPECT_EQ(ada.Run(VersusService::AskTime()), time) << answer;
    }
    // Read as seconds this is about 20 million days (1'760'000'000'000 / 86'400), so the search
    // for a round's time must not walk through the days one by one.
    DayTable table = DayTable::Every(3);
    EXPECT_LE(table.Before(1'760'000'000'000, 38), 1'760'000'000'000); // takes no time
}

// The game ends before the service has received anything from this device.
TEST_F(VersusConnectionTest, WhatHappensFirstOnANewDeviceIsNotLost) {
    FoundClub("ada");
    {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102)); // costs all coins
    }
    // The same device starts again. The service knows only the club as it was founded, so the new
    // name must come from the records in the laptop's folder.
    VersusDevice laptop = Login("ada", "laptop");
    EXPECT_EQ(User().ClubName(), "Wanderers");
    EXPECT_EQ(User().VersusCoin(), 0);
}

// Both devices know the account, but not what the other one has done.
TEST_F(VersusConnectionTest, AClubIsTheSameOnAllDevicesOfItsOwner) {
    FoundClub("ada");
    Skip(QuarterOfAnHour + 3 * Round);
    int rounds = 0;
    {
        VersusDevice laptop = Login("ada", "laptop");
        DoWhatIsDue();
        CheckEachMatchCountsOnce(rounds = Season().CurrentRoundPlayed);
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102));
        EXPECT_FALSE(Session().ChangeName("Rovers", 101102)); // not enough coins are left
    }                                                         // the service has not received any of it
    {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    // The laptop, and then the phone, come back with records that lack the other's last round.
    // They must take over the newer ones first, so that each round counts once and the spent coins
    // do not return.
    for (const char* device : {"phone", "laptop", "phone"}) {
        Skip(Round);
        VersusDevice next = Login("ada", device);
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
        DoWhatIsDue();
        CheckEachMatchCountsOnce(++rounds);
        EXPECT_TRUE(next.Run(VersusStorageHelper::Instance().SendAll(10)));
    }

    // The laptop is still on when the owner goes on at the phone. What he does on the laptop from then on does not
    // count, and a single notice says so.
    auto goOnAtPhone = [] {
        // Only one device runs at a time in the test, so the phone is imitated: a single request
        // under its id makes the service hand the club over. The former id is put back at once,
        // and the game goes on as the laptop without having noticed.
        std::string seat = Tavo::Platform::GetDeviceId();
        engine::Settings::SetText("device_id", "phone");
        EXPECT_TRUE(VersusDevice::Run(VersusService::Ask("/versus/User/get")).IsDone());
        engine::Settings::SetText("device_id", seat);
    };
    {
        VersusDevice laptop = Login("ada", "laptop");
        std::vector<std::string> opened;
        Tavo::EventListeners listeners;
        listeners.On(EventConfig::UIOpenPanel,
                     [&](const Tavo::EventArgs& args) { opened.push_back(args.Get<std::string>(0)); });
        goOnAtPhone();
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(laptop.Wait([&] { return std::ranges::count(opened, ScreenIds::SecondaryConfirmationUI) == 1; }));
        VersusDevice::Pass(0.5);
        EXPECT_THAT(opened, testing::Not(testing::Contains(ScreenIds::TipsUI)));
    }
    {
        VersusDevice laptop = Login("ada", "laptop");
        goOnAtPhone();
        FullWallet wallet;
        VersusSponsors::BuyHigh({});
        laptop.Pass(2);
        EXPECT_EQ(wallet.spent, 0) << "a device that is behind must not spend diamonds";
        User().AddCoin(VersusConst::INIT_COIN, "");
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(laptop.Wait([] { return VersusTimeManager::Instance().ServerGameTime == 0; }));
    }
    VersusDevice phone = Login("ada", "phone");
    EXPECT_EQ(User().VersusCoin(), 0);
}

TEST_F(VersusConnectionTest, AnOwnerOfTwoClubsReadsOfEachSeasonAndOfEachMissedRoundOnce) {
    backend::Service friends({.folder = run.directory / "friends"});
    // Returns the pages that he reads when his computer sleeps `naps` times while the first one is open.
    auto visit = [&](const std::string& joined, int naps) {
        VersusDevice ada = StartDevice("ada");
        Tavo::ServiceChoice::JoinService(joined);
        std::vector<std::string> pages;
        Tavo::EventListeners events;
        events.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
            if (args.Get<std::string>(0) != ScreenIds::NetworkDelayUI) pages.push_back(args.Get<std::string>(0));
        });
        if (ada.Run(Session().Login()) == VersusErrorCode::CLUB_NOT_EXISTS) {
            EXPECT_EQ(ada.Run(Session().Regist("ada", 101101, 1)), VersusErrorCode::OK);
            EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
        }
        DoWhatIsDue();
        for (int nap = 0; nap < naps; ++nap) {
            Skip(2 * Round);
            DoWhatIsDue();
        }
        // The next page comes only after the one before it has been closed, so they are closed
        // until none is left. Otherwise the list would end with the first.
        while (VersusBattleResultUIManager::Instance().IsShowing()) {
            Tavo::EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
            VersusDevice::Pass(0.1);
        }
        return pages;
    };
    const std::string begin(ScreenIds::SeasonBeginUI), news(ScreenIds::VersusNewsUI);
    const std::string own, shared = friends.Address();
    struct Visit {
        int pause;
        const std::string& service;
        int naps;
        std::vector<std::string> pages;
    };
    // The beginning of the season is read once at each service, then one page of news for the
    // rounds missed there. A visit without a pause reads nothing. Before the last one, six rounds'
    // time has gone by since the former visit to that service (1 + 0 + 5), and the computer then
    // sleeps three times for two rounds each. Yet there is one page for the pause and one for all
    // the naps, not four.
    for (const auto& [pause, joined, naps, pages] : {Visit{0, own, 0, {begin}},
                                                     {Round, shared, 0, {begin}},
                                                     {2 * Round, own, 0, {news}},
                                                     {Round, shared, 0, {news}},
                                                     {0, shared, 0, {}},
                                                     {5 * Round, own, 3, {news, news}}}) {
        Skip(pause);
        EXPECT_EQ(visit(joined, naps), pages) << pause;
    }
}

// A copied data folder on a second computer counts as another device: only one of the two plays the club.
TEST_F(VersusConnectionTest, ACopiedFolderNeverTakesTheClubBack) {
    FoundClub("ada");
    {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    std::filesystem::copy(run.directory / "laptop", run.directory / "copy", std::filesystem::copy_options::recursive);
    {
        VersusDevice laptop = Login("ada", "laptop");
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102)); // costs all coins
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    {
        VersusDevice copy = Login("ada", "copy");
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
    }
    Tavo::EventListeners listeners;
    // This device is started without a login and puts its question directly. The service must
    // refuse it, because the copied folder has played last, and the game must say once that the
    // club is played elsewhere.
    VersusDevice laptop(run.directory / "laptop", "ada", connection.Address());
    int elsewhere = 0;
    listeners.On(EventConfig::VersusPlayedElsewhere, [&] { ++elsewhere; });
    EXPECT_FALSE(laptop.Run(VersusService::Ask("/versus/Legend/get")).IsDone());
    EXPECT_TRUE(laptop.Wait([&] { return elsewhere == 1; }));
}

// The key of a club changes when the game makes new keys, and when the service gets another address.
TEST_F(VersusConnectionTest, AClubKeepsItsOwnerWhenItsKeyChangesAndNoOtherServiceLearnsTheKey) {
    FoundClub("ada");
    // This key is written straight into the service's database. The next login must still find the
    // club and give it a new key.
    std::string former = "ada" + std::string(33, '-');
    backend::Store store(run.directory / "service/versus.db", "");
    auto key = [&] { return store.Find<std::string>("SELECT device FROM clubs").value_or(""); };
    store.Run("UPDATE clubs SET device = ?", former);
    {
        VersusDevice ada = Login("ada");
        EXPECT_NE(key(), former);
    }
    // Ada knows which service is the right one.
    auto login = [](bool isRight = true) {
        // A service that might be the known one at a new address makes the game stop with MustAsk.
        // The answer is noted, and only a second login acts on it.
        int state = VersusDevice::Run(Session().Login());
        if (state != ClubKeys::State::MustAsk) return state;
        ClubKeys::AnswerClaim(isRight);
        return VersusDevice::Run(Session().Login());
    };
    auto join = [&](const std::string& service, bool isRight = true) {
        VersusDevice ada = StartDevice("ada");
        EXPECT_TRUE(Tavo::ServiceChoice::JoinService(service));
        return login(isRight);
    };
    // Collects one key for each of three addresses: that of the first login, the second one in the
    // block below, and the one the service moves to later. Three entries at the end mean that no
    // key is used at two addresses.
    std::set<std::string> keys = {key()};
    {
        FaultyConnection address(service->Address());
        EXPECT_EQ(join(address.Address()), VersusErrorCode::OK);
        EXPECT_EQ(join(""), VersusErrorCode::OK);
        store.Run("UPDATE clubs SET device = ?", former); // as an earlier version has created it
        EXPECT_EQ(join(address.Address()), VersusErrorCode::OK);
        keys.insert(key());

        WebServer stranger;
        stranger.Answer([](const auto&) { return R"({"state": 105, "message": ""})"; });
        EXPECT_EQ(join(stranger.Url("")), VersusErrorCode::CLUB_NOT_EXISTS);
        for (const auto& request : stranger.Requests())
            for (const std::string& secret : {former, key()}) EXPECT_EQ(request.body.find(secret), std::string::npos);
        // The same stranger now answers the search for the club with something that is no valid
        // reply. The game must tell such a service from one that merely has no club.
        stranger.Answer([](const auto& request) {
            return request.path == "/versus/User/find" ? "nobody answers here" : R"({"state": 105, "message": ""})";
        });
        EXPECT_EQ(join(stranger.Url("")), ClubKeys::State::TooOld);

        store.Run("UPDATE clubs SET device = ?", former);
        FaultyConnection liar(service->Address()); // passes the requests on, but has no clubs itself
        EXPECT_EQ(join(liar.Address(), false), VersusErrorCode::CLUB_NOT_EXISTS);
        EXPECT_EQ(join(address.Address()), VersusErrorCode::OK);
    }
    FaultyConnection moved(service->Address());
    EXPECT_EQ(join(moved.Address()), VersusErrorCode::OK);
    keys.insert(key());
    EXPECT_EQ(keys.size(), 3u);

    // The game may die at any moment, and can find the club later only when it has written from which address the key
    // was made.
    EXPECT_EQ(join(""), VersusErrorCode::OK);
    for (const char* address : {"the first", "another"}) {
        FaultyConnection host(service->Address());
        VersusDevice ada = StartDevice("ada");
        engine::Settings::SetText("backend", host.Address());
        std::string known;
        // Looks into the settings file at the moment when the request for the new key passes. The
        // address must be there already: were it written after the answer, a crash between the two
        // would leave a club that the game cannot find again.
        host.onRequest = [&](const std::string& path) {
            if (path != "/versus/User/move") return;
            auto settings = nlohmann::json::parse(engine::ReadFile(run.directory / "ada/settings.json"));
            known = settings.value("versus_backends", "");
        };
        EXPECT_EQ(login(), VersusErrorCode::OK) << address << " address in the settings";
        EXPECT_THAT(known, testing::EndsWith(host.Address()));
    }
    EXPECT_EQ(join(moved.Address()), VersusErrorCode::OK);

    // Deleting the account also deletes the club, on every service and from every device.
    VersusDevice phone(run.directory / "phone", "ada", connection.Address());
    EXPECT_TRUE(Tavo::ServiceChoice::JoinService(moved.Address()));
    // The list names the services where the deletion has failed, so an empty one means that the
    // club is gone. In the last case nobody answers, so that address comes back.
    EXPECT_TRUE(phone.Run(ClubKeys::DeleteClubs()).empty());
    EXPECT_EQ(key(), "");
    EXPECT_TRUE(Tavo::ServiceChoice::JoinService("http://127.0.0.1:1"));
    EXPECT_EQ(phone.Run(ClubKeys::DeleteClubs()), std::vector<std::string>{"http://127.0.0.1:1"});
}

// A stranger's service passes the game's questions on to the one that has the club, and so proves that it knows the key.
TEST_F(VersusConnectionTest, AStrangerGetsNoClubWithoutItsOwnersWord) {
    backend::Store store(run.directory / "service/versus.db", "");
    auto key = [&] {
        return store.Find<std::string>("SELECT device FROM clubs WHERE id = (SELECT min(id) FROM clubs)");
    };
    auto join = [&](const std::string& service) {
        VersusDevice ada = StartDevice("ada");
        EXPECT_TRUE(Tavo::ServiceChoice::JoinService(service));
        return ada.Run(Session().Login());
    };
    // The optional allows the old address to be closed in the middle of the test, which is what
    // separates a busy service from one that may have moved.
    std::optional<WebServer> home(std::in_place); // of the service that has the club
    // Atomic, because the test sets it while the server's own thread reads it.
    std::atomic<bool> isBusy = false;
    home->Answer(
        [&](const httplib::Request& request) { return isBusy ? "HTTP 500" : PassOn(request, service->Address()); });
    const std::string address = home->Url("");
    EXPECT_EQ(join(address), VersusErrorCode::CLUB_NOT_EXISTS);
    {
        VersusDevice ada = StartDevice("ada");
        EXPECT_EQ(ada.Run(Session().Regist("ada", 101101, 1)), VersusErrorCode::OK);
    }
    const auto before = key();
    FaultyConnection stranger(service->Address());
    std::set<std::string> asked;
    stranger.onRequest = [&](const std::string& path) { asked.insert(path); };
    // While the old address still answers, even with an error, the service does not count as
    // moved. The stranger is then simply a service without a club, and Ada is not asked.
    isBusy = true;
    EXPECT_EQ(join(stranger.Address()), VersusErrorCode::CLUB_NOT_EXISTS) << "an error is an answer too";

    // From now on nobody answers at the old address, so the game cannot decide alone whether the
    // service has moved. It leaves a claim with the new and the old address and waits for her
    // word.
    home.reset();
    EXPECT_EQ(join(stranger.Address()), ClubKeys::State::MustAsk);
    EXPECT_EQ(ClubKeys::OpenClaim(), (ClubKeys::Claim{stranger.Address(), address}));
    {
        VersusDevice ada = StartDevice("ada");
        EXPECT_THAT(ada.Run(ClubKeys::DeleteClubs()), testing::Contains(address));
    }
    ClubKeys::AnswerClaim(false);
    for (int time = 0; time < 2; ++time)
        EXPECT_EQ(join(stranger.Address()), VersusErrorCode::CLUB_NOT_EXISTS) << "she was asked again";
    EXPECT_THAT(asked, testing::Not(testing::Contains("/versus/User/move")));
    EXPECT_EQ(key(), before);

    // Another address is another question, although she said no to the first. After a yes the club
    // gets a new key there.
    FaultyConnection moved(service->Address());
    EXPECT_EQ(join(moved.Address()), ClubKeys::State::MustAsk);
    ClubKeys::AnswerClaim(true);
    EXPECT_EQ(join(moved.Address()), VersusErrorCode::OK);
    EXPECT_NE(key(), before);
}

// One record has not reached the service when the owner changes to another device.
TEST_F(VersusConnectionTest, TheNextDeviceMakesUpForARecordThatWasNotSent) {
    FoundClub("ada");
    Skip(QuarterOfAnHour);
    // Plays on the laptop, which cannot send the record that goes to `path`.
    auto play = [&](const char* path, int64_t time, const std::function<void()>& look) {
        VersusDevice laptop = Login("ada", "laptop");
        laptop.Pass(5); // the game has asked for the time, and does so again in half a minute
        // Everything older is sent first, so the fault can only hold back a record of the rounds
        // that follow.
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
        Skip(time);
        connection.CauseFault(path, FaultyConnection::Fault::HoldsRequest);
        DoWhatIsDue();
        look();
        laptop.Pass(4); // the others arrive
    };
    // One pass lacks the player's record, the other the legends. The service has the results of
    // the rounds but not all that follows from them, and the phone must make up for it without
    // counting a round twice.
    for (const char* path : {"/versus/User/save", "/versus/Legend/save"}) {
        SCOPED_TRACE(path);
        int rounds = 0;
        play(path, 2 * Round, [&] { CheckEachMatchCountsOnce(rounds = Season().CurrentRoundPlayed); });
        VersusDevice phone = Login("ada", "phone");
        DoWhatIsDue();
        CheckEachMatchCountsOnce(rounds);
        EXPECT_TRUE(phone.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    std::vector<std::string> table;
    // Now the season's own record is held back, and the season ends on the laptop. The phone must
    // reach the same final table, and must count one season played and not two.
    play("/versus/Season/save", Month, [&] {
        EXPECT_TRUE(User().IsInGameOverStatus());
        table = Table();
    });
    VersusDevice phone = Login("ada", "phone");
    DoWhatIsDue();
    EXPECT_TRUE(User().IsInGameOverStatus());
    EXPECT_EQ(Table(), table);
    EXPECT_EQ(User().UserSaveData.VersusSeasonPlayed, 1);
}

// He buys coins on the laptop and goes on at the phone. Either the laptop could not send its record before, or it has
// not even heard that the coins are paid.
TEST_F(VersusConnectionTest, APurchaseWithDiamondsIsDeliveredOnceOnAnyDevice) {
    // It is static so that the lambda below can use it without a capture, although fmt::format
    // takes its arguments by reference.
    static constexpr int Diamonds = 1'000;
    Restart([](const auto& folder) {
        engine::WriteFile(folder / "settings.json", fmt::format(R"({{"new_wallet": {}}})", Diamonds));
    });
    auto enter = [&](const char* device) {
        return VersusDevice(run.directory / device, "ada", connection.Address(), [] {
            DiamondServiceServer::Instance();
            IAPManager::Instance().EnterCareer(); // asks for the diamonds of purchases that have failed
            EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK);
        });
    };
    FoundClub("ada");
    int coins = VersusConst::INIT_COIN, diamonds = Diamonds;
    // In the first pass the laptop has the coins but cannot send the record. In the second the
    // wallet has taken the diamonds, but the answer is lost, so the laptop does not know that it
    // may give the coins.
    for (auto [path, fault] : {std::pair("/versus/User/save", FaultyConnection::Fault::HoldsRequest),
                               {"/diamond/cost", FaultyConnection::Fault::LosesAnswer}}) {
        SCOPED_TRACE(path);
        {
            VersusDevice laptop = enter("laptop");
            laptop.Pass(1);
            EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
            laptop.Pass(2); // the game asks for the time, and not again for half a minute
            connection.CauseFault(path, fault);
            VersusSponsors::BuyHigh({});
            laptop.Pass(2);
        }
        coins += VersusSponsors::HighPropertySponsor;
        diamonds -= VersusSponsors::HighDiamondConst;
        for (const char* device : {"phone", "laptop", "phone"}) {
            VersusDevice next = enter(device);
            EXPECT_TRUE(next.Wait([&] { return User().VersusCoin() == coins; })) << device;
            // A second delivery could come a little after the first, so the coins are compared
            // again once the device has had time and has sent its records.
            next.Pass(1);
            EXPECT_TRUE(next.Run(VersusStorageHelper::Instance().SendAll(10)));
            EXPECT_EQ(User().VersusCoin(), coins) << device;
            DiamondServiceManager::Instance().Get();
            EXPECT_TRUE(next.Wait([] { return DiamondServiceManager::Instance().IsKnown(); }));
            EXPECT_EQ(DiamondServiceManager::Instance().Diamond(), diamonds) << device;
        }
    }
}

// An earlier version has noted the purchase. The service has the player's record before the wallet answers.
TEST_F(VersusConnectionTest, APurchaseFromBeforeAnUpdateIsDeliveredOnce) {
    struct SlowWallet : FullWallet {
        // By the time this answers, the service already has the player's record, and the answer
        // says that no purchase is open. The coins must come from the note alone, and only once.
        engine::Routine<std::vector<Purchase>> FindUndelivered(int) override {
            co_await VersusStorageHelper::Instance().SendAll(10);
            co_return std::vector<Purchase>();
        }
    };
    FoundClub("ada");
    std::string folder;
    {
        VersusDevice ada = Login("ada");
        folder = VersusStorageHelper::Instance().Folder().Dir();
    }
    VersusUploadSave former{.UserData = true};
    former.Purchases = {{.Id = "former", .Diamonds = VersusSponsors::HighDiamondConst}};
    // The old note is written before both logins, as if the game had ended before it could remove
    // it. The second login must recognise the same purchase and add no coins.
    for (int time = 0; time < 2; ++time) {
        VersusDevice ada = StartDevice("ada");
        RecordLogic::SaveData(folder, "uploads", former);
        SlowWallet wallet;
        EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::OK);
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
        EXPECT_EQ(User().VersusCoin(), VersusConst::INIT_COIN + VersusSponsors::HighPropertySponsor);
    }
}

TEST_F(VersusConnectionTest, AnOwnerWhoWithdrawsStillSeesHisFormerSeasons) {
    FoundClub("ada");
    FoundClub("eve"); // she could also enrol, so the next league waits for her
    Skip(Month);
    int former = 0;
    {
        VersusDevice ada = Login("ada");
        DoWhatIsDue();
        former = Season().LeagueId;
        EXPECT_EQ(ada.Run(Session().Enroll(Code)), VersusErrorCode::OK);
        EXPECT_EQ(ada.Run(Session().Withdraw()), VersusErrorCode::OK);
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Login("ada");
    ASSERT_TRUE(User().GetCurrentSeason());
    EXPECT_EQ(Season().LeagueId, former);
    EXPECT_TRUE(Season().IsEnd());
}

// Takes the place of the device's notifications and keeps the identifiers that are still waiting.
// A second notice with the same identifier is refused until the first is cancelled.
struct Notices : NotificationPort {
    bool SendNotifications(const std::string& identifier, const std::string&, const std::string&, int64_t) override {
        return waiting.insert(identifier).second;
    }
    void Cancel(const std::string& identifier) override { waiting.erase(identifier); }
    std::set<std::string> waiting;
};

// The league begins early, because all owners who could enrol have done so.
TEST_F(VersusConnectionTest, AnnouncesTheLeagueThenItsMatchesAndItsEndButNoneAtNight) {
    // The clock goes on hour by hour until it is noon. No match may be announced at night, so
    // without this the result would depend on when the test runs.
    constexpr int Noon = 12, Hour = 3'600;
    Notices notices;
    while (Tavo::TimeUtils::ToDateTime(engine::Clock::UnixMilliseconds() / 1000).hour != Noon) Skip(Hour);
    auto found = [this](const char* name) {
        VersusDevice device = StartDevice(name);
        ASSERT_EQ(device.Run(Session().Regist(name, 101101, 1)), VersusErrorCode::OK);
    };
    found("bob");
    found("ada");
    for (const char* name : {"ada", "bob"}) {
        VersusDevice device = Login(name);
        ASSERT_EQ(device.Run(Session().Enroll(0)), VersusErrorCode::OK);
        // With the second one everybody has enrolled, and the league begins at once.
        if (name == std::string("ada") && notices.waiting.empty())
            FAIL() << "the start of the league must be announced to an owner who has enrolled";
    }
    VersusDevice ada = Login("ada");
    EXPECT_TRUE(User().IsInGameStatus());
    EXPECT_FALSE(notices.waiting.contains("Versus_SeasonStart"));
    DoWhatIsDue();
    const std::set<std::string> coming{"Versus_SeasonRound_1", "Versus_SeasonRound_2"};
    EXPECT_EQ(notices.waiting, coming) << "of the next three matches, the first one begins too soon";
    // Marks rounds 0 to 36 as played, so that only round 37 is still to come, and the end of the
    // season is near enough to be announced.
    for (VersusCourseRound& round : Season().RoundSchedule)
        for (const auto& [id, battle] : round.BattleDic)
            if (round.RoundId < 37) round.BattleDic[id].State = VersusRoundStatus::Played;
    VersusNotices::Update(Season(), engine::Clock::UnixMilliseconds() / 1000);
    EXPECT_TRUE(notices.waiting.contains("Versus_SeasonEnd"));

    // Noon and 14 hours is about 2 o'clock at night. The list is cleared first, so whatever is in
    // it afterwards comes from this update.
    notices.waiting.clear();
    for (VersusCourseRound& round : Season().RoundSchedule)
        for (const auto& [id, battle] : round.BattleDic) round.BattleDic[id].Time += 14 * Hour;
    VersusNotices::Update(Season(), engine::Clock::UnixMilliseconds() / 1000);
    // The message reads the first element, which does not exist in an empty set. That is allowed
    // here because the macro evaluates it only when the check fails.
    EXPECT_TRUE(notices.waiting.empty()) << *notices.waiting.begin();
}

} // namespace
