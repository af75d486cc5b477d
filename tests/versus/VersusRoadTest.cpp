/*
 * Takes versus clubs through whole seasons against a running service, while messages get lost, the
 * service falls back to old data, the clock is moved and owners change devices. Each test founds
 * its clubs, moves the time with Skip, enters as one owner and lets Tick do what has become due.
 * User(), Session() and Season() take no device and speak for the one that is on, so no two
 * VersusDevice objects here live at the same time. What must be compared across devices is
 * therefore copied into plain locals such as `table` and `coins`.
 */
#include "data/common/PlatformPorts.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "engine/core/Settings.h"
#include "framework/EventManager.h"
#include "framework/Platform.h"
#include "framework/TimeUtils.h"
#include "framework/net/ClubKeys.h"
#include "tests/versus/VersusRoad.h"
#include "versus/season/VersusNotices.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusSponsors.h"

#include <set>

using namespace Kickvale;
using testing::SizeIs;

namespace {

class VersusRoadTest : public VersusRoad {};

// The test counts `rounds` by itself after the first reading, so a round that is counted twice or
// left out shows up in CheckBooks.
TEST_F(VersusRoadTest, EverythingCountsOnceWhateverHappensOnTheWay) {
    Found("ada");
    Found("bob");
    int rounds = 0;
    Skip(QuarterOfAnHour + 3 * Round); // the league has begun, and rounds are missed
    {
        VersusDevice ada = Enter("ada");
        ASSERT_TRUE(User().IsInGameStatus());
        // Only two owners have founded clubs, so the other 18 are there to fill the league.
        EXPECT_THAT(Season().LeagueClubDict, SizeIs(20));
        Tick();
        rounds = Season().CurrentRoundPlayed;
        EXPECT_GE(rounds, 3);
        CheckBooks(rounds);

        Skip(Round);
        // With the answer lost, the device cannot know that its round was accepted, so its books
        // must stay as they were. The next Tick settles it: if 3 rounds were played before, the
        // books show 3 after the first Tick and 4 after the second.
        line.Spoil("/versus/Season/saveSchedule", VersusLine::Fault::LosesAnswer);
        Tick();
        CheckBooks(rounds);
        Tick();
        CheckBooks(++rounds);
    }

    // Both have computed the next round. Bob's results arrive first, but Ada learns it before he does.
    Skip(Round);
    line.Spoil("/versus/Season/saveSchedule", VersusLine::Fault::HoldsRequest);
    {
        VersusDevice bob = Enter("bob");
        Tick();
        // The request is still held, so Bob may not count the round that he has computed. Ada's
        // Tick below adds it, and when Bob comes back he must have her number and her table.
        CheckBooks(rounds);
    }
    std::vector<std::string> table;
    {
        VersusDevice ada = Enter("ada");
        Tick();
        CheckBooks(++rounds);
        table = Table();
    }
    {
        VersusDevice bob = Enter("bob");
        Tick();
        CheckBooks(rounds);
        EXPECT_EQ(Table(), table);
    }

    // The season ends while no device is on.
    Skip(Month);
    int coins = 0;
    {
        VersusDevice ada = Enter("ada");
        Tick();
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_FALSE(User().IsRookie);
        EXPECT_EQ(User().UserSaveData.VersusSeasonPlayed, 1);
        // Ranks begin at 1 and the list of awards at 0: rank 3 takes entry 2. The same rank
        // decides the grade, so rank 3 rises to grade 2 and rank 4 stays in grade 1.
        int rank = Season().GetClubLeagueRank(User().ClubId());
        const auto* award = FindConfig<VersusLeagueAwardConfigTable>(1);
        EXPECT_GE(coins = User().VersusCoin(),
                  VersusConst::INIT_COIN + award->leagueRankCoinAward.at(static_cast<size_t>(rank) - 1));
        EXPECT_EQ(User().ClubGrade(), rank <= 3 ? 2 : 1);
        // The reference is used again after the Tick, so it needs the season to keep its player
        // objects where they are.
        VersusPlayer& man = *Season().GetVersusClub(User().ClubId())->GetVersusPlayers().front();
        man.DelHP(150);
        Skip(86'400);
        Tick();
        EXPECT_EQ(man._hp, VersusConst::INIT_HP) << "between two seasons they rest";
        table = Table();
    }
    {
        VersusDevice bob = Enter("bob");
        Tick();
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_EQ(Table(), table);
    }

    // The next season begins, whatever screen is open.
    {
        VersusDevice ada = Enter("ada");
        Tick();
        EXPECT_TRUE(User().IsInGameOverStatus());
        // Entering once more after the end must not pay the award a second time.
        EXPECT_EQ(User().VersusCoin(), coins);
        EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
        Skip(QuarterOfAnHour);
        Tick();
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_EQ(User().UserSaveData.GetUserSeasonCount(), 2);
        // The count starts anew with the new league, and at most one round can have been due so
        // soon after its beginning.
        EXPECT_LE(Season().CurrentRoundPlayed, 1);
        RecordLogic::SaveData("Player", "Save1", VersusUploadSave());
        // The second press finds the club already deleted and must report OK all the same.
        for (int press = 0; press < 2; ++press) EXPECT_EQ(ada.Run(Session().DeleteClub()), VersusErrorCode::OK);
        EXPECT_TRUE(RecordLogic::IsFileExists("Player", "Save1")) << "this is nobody's club";
        Session().Logout();
        EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::CLUB_NOT_EXISTS);
    }
}

TEST_F(VersusRoadTest, RivalsSeeANewNameWithItsBadge) {
    Found("ada");
    Found("eve");
    Skip(QuarterOfAnHour + Round);
    {
        VersusDevice ada = Enter("ada");
        Tick();
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    int changed = 0;
    {
        VersusDevice eve = Enter("eve");
        // The id is kept because User() will mean Ada once her device is on.
        changed = User().ClubId();
        EXPECT_TRUE(Session().ChangeName("Night Owls", 101102));
        // A new name is first known to the device alone. It has to be sent before Eve's device
        // goes, or Ada could not see it.
        EXPECT_TRUE(eve.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Enter("ada");
    EXPECT_EQ(Season().GetVersusClub(changed)->Name, "Night Owls");
    EXPECT_EQ(Season().GetVersusClub(changed)->Icon, 101102);
}

// The service goes on with an older copy of its folder, as after a power cut.
TEST_F(VersusRoadTest, AServiceThatIsSetBackTakesNothingFromAnybody) {
    const std::filesystem::path copy = run.directory / "copy";
    // Both helpers run inside Restart, which hands them the service's folder. They empty the
    // target first, because a recursive copy without an overwrite option fails on files that exist
    // already.
    auto keep = [&](const auto& folder) {
        std::filesystem::remove_all(copy);
        std::filesystem::copy(folder, copy, std::filesystem::copy_options::recursive);
    };
    auto putBack = [&](const auto& folder) {
        std::filesystem::remove_all(folder);
        std::filesystem::copy(copy, folder, std::filesystem::copy_options::recursive);
    };
    // Plays one visit of an owner: enter, do what is due, run `then`, send everything, and return
    // the table. `then` comes before SendAll, so that whatever it changes reaches the service too.
    auto play = [&](const char* name, const std::function<void()>& then = {}) {
        VersusDevice device = Enter(name);
        Tick();
        if (then) then();
        EXPECT_TRUE(device.Run(VersusStorageHelper::Instance().SendAll(10)));
        return Table();
    };
    Found("ada");
    Found("bob");
    Skip(QuarterOfAnHour + 2 * Round);
    play("ada");
    play("bob");
    // From here on the copy holds the state after both owners' first visits. Each later putBack
    // returns to this same point, however much has been played since.
    Restart(keep);

    // Ada plays three more rounds and spends her coins. The service loses all of that.
    Skip(3 * Round);
    int rounds = 0;
    auto table = play("ada", [&] {
        rounds = Season().CurrentRoundPlayed;
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102));
    });
    Restart(putBack);
    Skip(Round);
    // Ada's device has to bring back the rounds that the service lost and then add the new one,
    // hence ++rounds. The coins stay spent: a service that remembers the old sum must not refund
    // them.
    table = play("ada", [&] {
        CheckBooks(++rounds);
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
    });
    // Bob never saw the lost rounds. That his table equals Ada's shows that he received her
    // results and did not draw his own.
    EXPECT_EQ(play("bob", [&] { CheckBooks(rounds); }), table);

    // This time Bob comes first and plays the same rounds again. His results count for both.
    Restart(putBack);
    {
        // Bob starts in a folder of his own, so neither he nor the service knows the later rounds.
        // He reaches the same number of rounds with other results, which is why the tables must
        // differ below.
        VersusDevice bob(run.directory / "elsewhere", "bob", line.Address(),
                         [] { EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK); });
        Tick();
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
        EXPECT_NE(Table(), table);
        table = Table();
    }
    int money = 0;
    play("ada", [&] { money = User().VersusMoney(); });
    Skip(Round);
    {
        VersusDevice ada = Enter("ada");
        // This compares addresses and not contents. A Tick that built the schedule anew, even with
        // equal values, would leave a pointer held by a screen dangling.
        auto fixture = [] { return &Season().RoundSchedule.front().BattleDic.front(); };
        auto shown = fixture();
        Tick();
        EXPECT_EQ(fixture(), shown) << "a screen may still refer to it";
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    table = play("ada", [&] {
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds + 1);
        // The sum was noted after Ada had taken over Bob's results, so one more round may add to
        // it but not lower it.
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
    // The copy dates from early in the season, so now only Ada's device holds the finished one.
    Restart(putBack);
    play("ada", [&] {
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_EQ(User().VersusCoin(), coins);
        EXPECT_EQ(VersusDevice::Run(Session().Enroll(Code)), VersusErrorCode::OK);
        EXPECT_TRUE(User().IsInEnrollStatus());
    });
    // Bob gets the end of the season as Ada had it. If he had computed the remaining rounds
    // himself, his table would hardly be the same.
    EXPECT_EQ(play("bob"), table);
    {
        VersusDevice bob = Enter("bob");
        EXPECT_EQ(bob.Run(Session().Enroll(Code)), VersusErrorCode::OK);
    }

    // The service loses the whole next league.
    Skip(3 * QuarterOfAnHour);
    VersusDevice ada = Enter("ada");
    Tick();
    EXPECT_TRUE(User().IsInGameStatus());
    EXPECT_GE(Season().CurrentRoundPlayed, 1);
    // The id of the league is noted before the service forgets it, to be compared with the id of
    // the league after it.
    int lost = Season().LeagueId;
    Restart(putBack);
    Skip(QuarterOfAnHour);
    // Declared before the listeners, so that it outlives the callback that writes to it.
    bool isToldToLeave = false;
    Tavo::EventListeners events;
    events.On(EventConfig::VersusLeave, [&] { isToldToLeave = true; });
    Tick();
    EXPECT_TRUE(ada.Wait([&] { return isToldToLeave; }));
    EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::OK);
    Tick();
    // With the league gone, the new login leads back to the season before it, which had ended, and
    // its coins are still there.
    EXPECT_TRUE(User().IsInGameOverStatus());
    EXPECT_GE(User().VersusCoin(), coins);
    EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
    Skip(QuarterOfAnHour);
    Tick();
    ASSERT_TRUE(User().IsInGameStatus());
    // The lost id must not be given out again, because the device has already played a league
    // under it.
    EXPECT_GT(Season().LeagueId, lost);
}

// The service's clock was a day ahead when the league began, and is then set right.
TEST_F(VersusRoadTest, ALeagueGoesOnWhenTheClockIsSetRight) {
    constexpr int Day = 86'400;
    Skip(Day);
    Found("ada");
    Skip(QuarterOfAnHour + 2 * Round);
    VersusDevice ada = Enter("ada");
    Tick();
    int rounds = Season().CurrentRoundPlayed;
    EXPECT_GE(rounds, 2);
    // The league's times now lie a day ahead of the clock. No round may be taken back for that,
    // and the next ones must come at their usual distance and not a day later.
    Skip(-Day);
    Tick();
    EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
    for (int i = 0; i < 2; ++i) {
        Skip(Round);
        Tick();
        CheckBooks(++rounds);
    }
    int64_t now = engine::Clock::UnixMilliseconds() / 1000;
    // The first round was set by the fast clock and would still lie in the future. That it lies in
    // the past shows that the schedule has moved along with the clock.
    EXPECT_LT(Season().GetFirstRoundTime(), now);

    // The game believes that the next round is due. The service knows better, and that is no error.
    int errors = 0;
    Tavo::EventListeners events;
    // Counts only openings of the TipsUI panel; the comparison adds 1 for it and 0 for other
    // panels.
    events.On(EventConfig::UIOpenPanel,
              [&](const Tavo::EventArgs& args) { errors += args.Get<std::string>(0) == ScreenIds::TipsUI; });
    // Moves only the game's idea of the time, by one round. The clock itself stays, so for the
    // service nothing is due.
    VersusTimeManager::Instance().UpdateSysTime(now + Round);
    VersusDevice::Wait([] { return !Session().IsProcessing(); });
    EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
    EXPECT_EQ(errors, 0);
}

// Both devices know the account, but not what the other one has done.
TEST_F(VersusRoadTest, AClubIsTheSameOnAllDevicesOfItsOwner) {
    Found("ada");
    Skip(QuarterOfAnHour + 3 * Round);
    int rounds = 0;
    {
        VersusDevice laptop = Enter("ada", "laptop");
        Tick();
        CheckBooks(rounds = Season().CurrentRoundPlayed);
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102));
        EXPECT_FALSE(Session().ChangeName("Rovers", 101102)); // not enough coins are left
    }                                                         // the service has not received any of it
    {
        // The same folder is opened again. The new name and the spent coins can only come from
        // there.
        VersusDevice laptop = Enter("ada", "laptop");
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    // Each device comes back after the other one has played, so what it has stored is out of date.
    // Its count must still rise by exactly one: after 3 rounds the three visits end at 4, 5 and 6.
    for (const char* device : {"phone", "laptop", "phone"}) {
        Skip(Round);
        VersusDevice next = Enter("ada", device);
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
        Tick();
        CheckBooks(++rounds);
        EXPECT_TRUE(next.Run(VersusStorageHelper::Instance().SendAll(10)));
    }

    // The laptop is still on when the owner goes on at the phone. What he does on the laptop from then on does not
    // count.
    {
        VersusDevice laptop = Enter("ada", "laptop");
        // One request under the phone's id is enough to make the service take the phone for the
        // device in use. Then the laptop gets its own id back and goes on unaware.
        std::string seat = Tavo::Platform::GetDeviceId();
        engine::Settings::SetText("device_id", "phone");
        EXPECT_TRUE(laptop.Run(VersusService::Ask("/versus/User/get")).IsDone());
        engine::Settings::SetText("device_id", seat);
        // Declaring the object is enough to receive the purchases; nothing has to be told of it.
        struct : WalletPort {
            void Buy(IAPOperation, int, std::function<void()>, std::function<void()>) override { isAsked = true; }
            bool isAsked = false;
        } wallet;
        VersusSponsors::BuyHigh({});
        // Nobody can wait for something that must not happen, so 200 frames pass instead: the
        // condition is false while the counter runs from 199 down to 0, and true at -1.
        int frames = 200;
        VersusDevice::Wait([&] { return --frames < 0; });
        EXPECT_FALSE(wallet.isAsked) << "his diamonds would be gone, and the coins void";
        // The laptop credits itself with coins and saves them. The service must refuse this, the
        // session on the laptop ends, and the phone below still finds 0 coins.
        User().AddCoin(VersusConst::INIT_COIN, "");
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(laptop.Wait([] { return VersusTimeManager::Instance().ServerGameTime == 0; }));
    }
    VersusDevice phone = Enter("ada", "phone");
    EXPECT_EQ(User().VersusCoin(), 0);
}

// A copied data folder on a second computer counts as another device: only one of the two plays the club.
TEST_F(VersusRoadTest, ACopiedFolderNeverTakesTheClubBack) {
    Found("ada");
    {
        VersusDevice laptop = Enter("ada", "laptop");
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    std::filesystem::copy(run.directory / "laptop", run.directory / "copy", std::filesystem::copy_options::recursive);
    {
        VersusDevice laptop = Enter("ada", "laptop");
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102)); // costs all coins
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    {
        // The copied folder still has the old name and the unspent coins. What the service knows
        // must win over it.
        VersusDevice copy = Enter("ada", "copy");
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
    }
    Tavo::EventListeners listeners;
    // Made without a login, unlike Enter, because a login would make the laptop the device in use
    // again.
    VersusDevice laptop(run.directory / "laptop", "ada", line.Address());
    int elsewhere = 0;
    listeners.On(EventConfig::VersusPlayedElsewhere, [&] { ++elsewhere; });
    // The copy entered last, so this request has to fail, and the game has to be told that the
    // club is played elsewhere.
    EXPECT_FALSE(laptop.Run(VersusService::Ask("/versus/Legend/get")).IsDone());
    EXPECT_TRUE(laptop.Wait([&] { return elsewhere == 1; }));
}

// The key of a club changes when the game makes new keys, and when the service gets another address.
TEST_F(VersusRoadTest, AClubStaysItsOwnersWhateverHappensToItsKeyAndNoServiceLearnsAnotherOnes) {
    Found("ada");
    std::string former = "ada" + std::string(33, '-');
    // Opens the service's own database beside it, to read and to change the key directly. Only one
    // club exists, so the statements need no condition.
    backend::Store store(run.directory / "service/versus.db", "");
    auto key = [&] { return store.Find<std::string>("SELECT device FROM clubs").value_or(""); };
    store.Run("UPDATE clubs SET device = ?", former);
    {
        VersusDevice ada = Enter("ada");
        EXPECT_NE(key(), former);
    }
    // Makes one visit under the given service address, empty for the player's own, and returns the
    // result of the login. The device is gone again on return.
    auto join = [&](const std::string& service) {
        VersusDevice ada = Take("ada");
        EXPECT_TRUE(Tavo::Url::JoinService(service));
        return ada.Run(Session().Login());
    };
    // Collects the different keys. In the end there must be 3: one at the first address, one at
    // `address` and one at `moved`.
    std::set<std::string> keys = {key()};
    {
        // A VersusLine passes requests on to the same service under an address of its own, so the
        // clubs are the same and only the address differs.
        VersusLine address(service->Address());
        EXPECT_EQ(join(address.Address()), VersusErrorCode::OK) << "a host joins his own service like his guests";
        EXPECT_EQ(join(""), VersusErrorCode::OK) << "and leaves it again";
        store.Run("UPDATE clubs SET device = ?", former); // as an earlier version has created it
        EXPECT_EQ(join(address.Address()), VersusErrorCode::OK);
        keys.insert(key());

        WebServer stranger;
        stranger.Answer([](const auto&) { return R"({"state": 105, "message": ""})"; });
        EXPECT_EQ(join(stranger.Url("")), VersusErrorCode::CLUB_NOT_EXISTS);
        // Goes through all requests that the stranger has received. Neither the former key nor the
        // present one may be in them.
        for (const auto& request : stranger.Requests())
            for (const std::string& secret : {former, key()}) EXPECT_EQ(request.body.find(secret), std::string::npos);
        stranger.Answer([](const auto& request) {
            return request.path == "/versus/User/find" ? "nobody answers here" : R"({"state": 105, "message": ""})";
        });
        // An answer that is not JSON to this one question marks the service as too old, which is
        // told apart from having no club there.
        EXPECT_EQ(join(stranger.Url("")), Tavo::ClubKeys::State::TooOld);

        store.Run("UPDATE clubs SET device = ?", former);
        VersusLine liar(service->Address()); // passes the requests on, but has no clubs itself
        EXPECT_EQ(join(liar.Address()), VersusErrorCode::CLUB_NOT_EXISTS);
        EXPECT_EQ(join(address.Address()), VersusErrorCode::OK);
    }
    // `moved` is made just like `liar`, yet here the login succeeds. In between, the owner has
    // joined through an address that he already knew.
    VersusLine moved(service->Address());
    EXPECT_EQ(join(moved.Address()), VersusErrorCode::OK);
    keys.insert(key());
    EXPECT_EQ(keys.size(), 3u);

    EXPECT_EQ(join(""), VersusErrorCode::OK);
    for (const char* address : {"the first", "another"}) {
        VersusLine host(service->Address());
        VersusDevice ada = Take("ada");
        engine::Settings::SetText("backend", host.Address());
        EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::OK) << address << " address in the settings";
    }
    EXPECT_EQ(join(moved.Address()), VersusErrorCode::OK);

    // Deleting the account also deletes the club, on every service and from every device.
    VersusDevice phone(run.directory / "phone", "ada", line.Address());
    EXPECT_TRUE(Tavo::Url::JoinService(moved.Address()));
    // The list returned names the services where deleting failed: none here, and below the one
    // address where nobody answers.
    EXPECT_TRUE(phone.Run(Tavo::ClubKeys::DeleteClubs()).empty());
    EXPECT_EQ(key(), "");
    EXPECT_TRUE(Tavo::Url::JoinService("http://127.0.0.1:1"));
    EXPECT_EQ(phone.Run(Tavo::ClubKeys::DeleteClubs()), std::vector<std::string>{"http://127.0.0.1:1"});
}

// One record is not sent before the owner changes to another device.
TEST_F(VersusRoadTest, WhatOneDeviceCouldNotSendIsMadeUpForByTheNext) {
    // Lets the given number of frames pass, so that the records that are not held can reach the
    // service.
    auto letTheOthersArrive = [](int frames) { VersusDevice::Wait([&] { return --frames < 0; }); };
    Found("ada");
    Skip(QuarterOfAnHour);
    for (const char* path : {"/versus/User/save", "/versus/Legend/save"}) {
        SCOPED_TRACE(path);
        Skip(2 * Round);
        int rounds = 0;
        {
            VersusDevice laptop = Enter("ada", "laptop");
            // Everything older is sent first, so that the fault hits only a record that the next
            // Tick produces.
            EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
            line.Spoil(path, VersusLine::Fault::HoldsRequest);
            Tick();
            CheckBooks(rounds = Season().CurrentRoundPlayed);
            letTheOthersArrive(400);
        }
        VersusDevice phone = Enter("ada", "phone");
        Tick();
        // The phone must arrive at the same books although one of the records is missing, without
        // playing the round again.
        CheckBooks(rounds);
        EXPECT_TRUE(phone.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    std::vector<std::string> table;
    Skip(Month);
    {
        VersusDevice laptop = Enter("ada", "laptop");
        line.Spoil("/versus/Season/save", VersusLine::Fault::HoldsRequest);
        Tick();
        EXPECT_TRUE(User().IsInGameOverStatus());
        table = Table();
        letTheOthersArrive(400);
    }
    VersusDevice phone = Enter("ada", "phone");
    Tick();
    EXPECT_TRUE(User().IsInGameOverStatus());
    EXPECT_EQ(Table(), table);
    // Exactly 1: the season counts although its record was held, and it does not count again on
    // the phone.
    EXPECT_EQ(User().UserSaveData.VersusSeasonPlayed, 1);
}

// He buys coins on the laptop, but its record does not reach the service before he goes on at the phone.
TEST_F(VersusRoadTest, WhatWasPaidForInDiamondsArrivesOnce) {
    struct : WalletPort {
        void Buy(IAPOperation, int, std::function<void()> success, std::function<void()>) override { success(); }
    } wallet;
    // The sum that all devices must agree on in the end: the coins at the start and one purchase.
    constexpr int Bought = VersusConst::INIT_COIN + VersusSponsors::HighPropertySponsor;
    Found("ada");
    {
        VersusDevice laptop = Enter("ada", "laptop");
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
        laptop.Pass(2); // it asks for the time, and not again for half a minute
        line.Spoil("/versus/User/save", VersusLine::Fault::HoldsRequest);
        VersusSponsors::BuyHigh({});
        EXPECT_TRUE(laptop.Wait([] { return User().VersusCoin() == Bought; }));
        int frames = 200;
        VersusDevice::Wait([&] { return --frames < 0; });
    }
    {
        VersusDevice phone = Enter("ada", "phone"); // mostly before the laptop's record, sometimes after it
        EXPECT_THAT(User().VersusCoin(), testing::AnyOf(VersusConst::INIT_COIN, Bought));
        // If the phone still has the old sum, it now saves that one. This must not wipe out the
        // purchase that the laptop has yet to deliver.
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(phone.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    // The laptop comes first because it may still have to deliver the purchase. Each visit saves
    // and sends again, so a purchase that was added twice would show at the next one.
    for (const char* device : {"laptop", "phone", "laptop"}) {
        VersusDevice next = Enter("ada", device);
        EXPECT_EQ(User().VersusCoin(), Bought) << device;
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(next.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
}

TEST_F(VersusRoadTest, WhoWithdrawsStillSeesHisFormerSeasons) {
    Found("ada");
    Found("eve"); // she could also enrol, so the next league waits for her
    Skip(Month);
    int former = 0;
    {
        VersusDevice ada = Enter("ada");
        Tick();
        former = Season().LeagueId;
        EXPECT_EQ(ada.Run(Session().Enroll(Code)), VersusErrorCode::OK);
        EXPECT_EQ(ada.Run(Session().Withdraw()), VersusErrorCode::OK);
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Enter("ada");
    // Season() needs a current season, so the test has to stop here if there is none.
    ASSERT_TRUE(User().GetCurrentSeason());
    EXPECT_EQ(Season().LeagueId, former);
    EXPECT_TRUE(Season().IsEnd());
}

// Keeps the identifiers of the notifications that are waiting. One that is already waiting is
// refused, since insert then reports false.
struct Notices : NotificationPort {
    bool SendNotifications(const std::string& identifier, const std::string&, const std::string&, int64_t) override {
        return waiting.insert(identifier).second;
    }
    void Cancel(const std::string& identifier) override { waiting.erase(identifier); }
    std::set<std::string> waiting;
};

// The league begins early, because all owners who could enrol have done so.
TEST_F(VersusRoadTest, AnnouncesTheLeagueThenItsMatchesAndItsEndButNoneAtNight) {
    // The time moves on hour by hour until the clock shows 12, so that the whole league falls into
    // the daytime: 38 rounds at three minutes each take less than two hours.
    constexpr int Noon = 12, Hour = 3'600;
    Notices notices;
    while (Tavo::TimeUtils::ToDateTime(engine::Clock::UnixMilliseconds() / 1000).hour != Noon) Skip(Hour);
    auto found = [this](const char* name) {
        VersusDevice device = Take(name);
        ASSERT_EQ(device.Run(Session().Regist(name, 101101, 1)), VersusErrorCode::OK);
    };
    found("bob");
    found("ada");
    for (const char* name : {"ada", "bob"}) {
        VersusDevice device = Enter(name);
        ASSERT_EQ(device.Run(Session().Enroll(0)), VersusErrorCode::OK);
        // Whoever has enrolled must have a notice waiting. It is the one for the start, which has
        // to be gone once the league has begun.
        if (notices.waiting.empty()) FAIL() << "she waits for him";
    }
    VersusDevice ada = Enter("ada");
    EXPECT_TRUE(User().IsInGameStatus());
    EXPECT_FALSE(notices.waiting.contains("Versus_SeasonStart"));
    Tick();
    for (const char* notice : {"Versus_SeasonRound_5", "Versus_SeasonRound_37", "Versus_SeasonEnd"})
        EXPECT_TRUE(notices.waiting.contains(notice)) << notice;

    // Emptied, so that afterwards it holds only what the call to Update announces.
    notices.waiting.clear();
    // Moves all matches by 14 hours, from about noon to about two at night. The ids come from the
    // same dictionary, so the access by id finds each entry and inserts none during the loop.
    for (VersusCourseRound& round : Season().RoundSchedule)
        for (const auto& [id, battle] : round.BattleDic) round.BattleDic[id].Time += 14 * Hour;
    VersusNotices::Update(Season(), engine::Clock::UnixMilliseconds() / 1000);
    EXPECT_TRUE(notices.waiting.empty()) << *notices.waiting.begin();
}

} // namespace
