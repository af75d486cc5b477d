#include "backend/Service.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "engine/core/Files.h"
#include "engine/core/Settings.h"
#include "framework/Platform.h"
#include "data/tables/VersusConfig.h"
#include "persistence/records/GameData.h"
#include "tests/framework/TestRun.h"
#include "tests/persistence/DamageRecord.h"
#include "tests/versus/VersusDevice.h"
#include "tests/versus/VersusLine.h"
#include "versus/market/VersusMarket.h"
#include "versus/market/VersusMarketPlayer.h"
#include "versus/match/VersusMatch.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusStorageHelper.h"

#include <numeric>
#include <set>

using namespace Kickvale;
using testing::SizeIs;

namespace {

constexpr int64_t Start = 2'200'000'000 / 900 * 900 + 10;              // ten seconds after a quarter, in 2039
constexpr int Round = 180, QuarterOfAnHour = 900, Month = 30 * 86'400; // seconds; beginners play every three minutes
constexpr int Code = 123'456;

VersusUser& User() { return VersusUser::Instance(); }
VersusSession& Session() { return VersusSession::Instance(); }
VersusSeason& Season() { return *User().GetCurrentSeason(); }

class VersusRoadTest : public testing::Test {
protected:
    VersusRoadTest() { engine::Clock::SetByHand(Start * 1000); }
    ~VersusRoadTest() override { engine::Clock::UseDevice(); }

    static void Skip(int64_t seconds) { engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + seconds * 1000); }

    VersusDevice Take(const std::string& player) { return VersusDevice(run.directory, player, line.Address()); }
    VersusDevice Enter(const std::string& player, const char* device = "") {
        return VersusDevice(run.directory / device, player, line.Address(),
                            [] { EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK); });
    }

    void Found(const std::string& name) {
        VersusDevice device = Take(name);
        EXPECT_EQ(device.Run(Session().Login()), VersusErrorCode::CLUB_NOT_EXISTS);
        ASSERT_EQ(device.Run(Session().Regist(name, 101101, 1)), VersusErrorCode::OK);
        EXPECT_EQ(device.Run(Session().Enroll(Code)), VersusErrorCode::OK);
        EXPECT_EQ(device.Run(Session().Enroll(Code)), VersusErrorCode::CLUB_ALREADY_INGAME);
    }

    // All that is due has happened.
    static void Tick() {
        VersusTimeManager::Instance().UpdateSysTime(engine::Clock::UnixMilliseconds() / 1000);
        VersusDevice::Wait([] { return !Session().IsProcessing(); });
    }

    // Whatever went wrong on the way, each match counts once: in the purse, in the club's record, in its history and in
    // the league's tables.
    static void CheckBooks(int rounds) {
        int id = User().ClubId(), money = VersusConst::INIT_MONEY, goals = 0, matches = 0;
        for (const VersusBattleMiniData* battle : VersusRounds::GetLastBattle(Season().RoundSchedule, id, rounds)) {
            money += battle->GetReward(id);
            goals += battle->HomeId == id ? battle->HomeGoal : battle->AwayGoal;
            ++matches;
        }
        EXPECT_EQ(matches, rounds);
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds);
        const VersusClub& club = *Season().GetVersusClub(id);
        EXPECT_EQ(club.WinCount + club.DrawCount + club.LostCount, rounds);
        EXPECT_EQ(club.TotalGoal, goals);
        EXPECT_EQ(club.GetTotalStatistics(StatisticsType::Goal),
                  VersusCounts::GetTotal(User().ClubLegendStat.LegendStatistics, StatisticsType::Goal));
        auto counts = User().MyClubBase->FormationStatistics[Season().LeagueId];
        EXPECT_EQ(std::accumulate(counts.begin(), counts.end(), 0), rounds);
        EXPECT_EQ(User().VersusMoney(), money);
    }

    static std::vector<std::string> Table() {
        std::vector<std::string> table;
        for (const VersusClub* club : Season().GetLeagueClubList())
            table.push_back(fmt::format("{} {} {}:{}", club->Name, club->Score, club->TotalGoal, club->ToalGoalLost));
        return table;
    }

    TestRun run;
    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
    VersusLine line{service.Address()};
};

TEST_F(VersusRoadTest, EverythingCountsOnceWhateverHappensOnTheWay) {
    Found("ada");
    Found("bob");
    int rounds = 0;
    Skip(QuarterOfAnHour + 3 * Round); // the league has begun, and rounds are missed
    {
        VersusDevice ada = Enter("ada");
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_THAT(Season().LeagueClubDict, SizeIs(20));
        Tick();
        rounds = Season().CurrentRoundPlayed;
        EXPECT_GE(rounds, 3);
        CheckBooks(rounds);

        Skip(Round);
        line.Spoil("/versus/Season/saveSchedule", VersusLine::Fault::LosesAnswer);
        Tick();
        CheckBooks(rounds);
        Tick();
        CheckBooks(++rounds);
    }

    // Both have computed the next round. Bob was first, and hears of it later than she does.
    Skip(Round);
    line.Spoil("/versus/Season/saveSchedule", VersusLine::Fault::HoldsRequest);
    {
        VersusDevice bob = Enter("bob");
        Tick();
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

    // The season ends while nobody plays.
    Skip(Month);
    int coins = 0;
    {
        VersusDevice ada = Enter("ada");
        Tick();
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

    // The next one begins whatever screen is open.
    {
        VersusDevice ada = Enter("ada");
        Tick();
        EXPECT_TRUE(User().IsInGameOverStatus());
        EXPECT_EQ(User().VersusCoin(), coins);
        EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
        Skip(QuarterOfAnHour);
        Tick();
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_EQ(User().UserSaveData.GetUserSeasonCount(), 2);
        EXPECT_LE(Season().CurrentRoundPlayed, 1);
        RecordLogic::SaveData("Player", "Save1", VersusUploadSave());
        for (int press = 0; press < 2; ++press) EXPECT_EQ(ada.Run(Session().DeleteClub()), VersusErrorCode::OK);
        EXPECT_TRUE(RecordLogic::IsFileExists("Player", "Save1")) << "this is nobody's club";
        Session().Logout();
        EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::CLUB_NOT_EXISTS);
    }
}

// Somebody's game is not what it should be. His league goes on, and so does whoever finds his own files damaged.
TEST_F(VersusRoadTest, WhatIsSpoiltIsRepaired) {
    Found("ada");
    Found("eve");
    Skip(QuarterOfAnHour + 2 * Round);
    int rounds = 0;
    {
        VersusDevice ada = Enter("ada");
        Tick();
        CheckBooks(rounds = Season().CurrentRoundPlayed);
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    Skip(Round);
    {
        VersusDevice eve = Enter("eve");
        VersusService::Json offer = {{"clubId", User().ClubId()}, {"leagueId", Season().LeagueId}};
        offer.update({{"seasonId", Season().LeagueId}, {"round", rounds + 1}, {"scheduleData", "QUJD"}});
        EXPECT_EQ(eve.Run(VersusService::Ask("/versus/Season/saveSchedule", offer)).state,
                  VersusErrorCode::INVALID_INPUT);
        VersusService::Json club = {{"clubId", User().ClubId()}, {"clubGrade", 1}, {"clubData", "QUJD"}};
        EXPECT_TRUE(eve.Run(VersusService::Ask("/versus/Club/save", club)).IsDone());
    }
    for (const auto& file : std::filesystem::recursive_directory_iterator(run.directory / "ada/GameSave"))
        if (file.path().string().find("/Versus") != std::string::npos && file.is_regular_file())
            engine::WriteFile(file.path(), "mud");
    VersusDevice ada = Enter("ada");
    CheckBooks(rounds);
    Tick();
    CheckBooks(rounds + 1);
    Skip(Round);
    Tick();
    CheckBooks(rounds + 2);
}

TEST_F(VersusRoadTest, WhoPlaysARoundForAllPaysNobodyWhatHeLikes) {
    Found("ada");
    Found("eve");
    Skip(QuarterOfAnHour + Round);
    int rounds = 0;
    {
        VersusDevice eve = Enter("eve");
        Tick();
        rounds = Season().CurrentRoundPlayed;
        Skip(Round);
        VersusSeason season = Season();
        VersusCourseRound& round = season.RoundSchedule[static_cast<size_t>(rounds)];
        for (auto entry = round.BattleDic.begin(); entry != round.BattleDic.end(); ++entry) {
            VersusBattleMiniData& battle = entry.value();
            VersusMatch match(*season.GetVersusClub(battle.HomeId), *season.GetVersusClub(battle.AwayId));
            for (VersusBattleClub* side : {&match.BattleData.HomeClub, &match.BattleData.AwayClub}) {
                side->BattleAward = 2'000'000'000;
                for (VersusBattlePlayer& player : side->PlayingList) player.GetGoalTime.assign(50, 1);
            }
            battle.BattleEnd(match.HomeGoalTotal, match.AwayGoalTotal, std::move(match.BattleData));
        }
        round.RoundStatus = VersusRoundStatus::Played;
        VersusSeasonRoundSchedule schedule{round.RoundId, season.RoundSchedule};
        VersusService::Json offer = {{"clubId", User().ClubId()}, {"leagueId", season.LeagueId}};
        offer.update({{"seasonId", season.LeagueId}, {"round", round.RoundId}});
        offer["scheduleData"] = VersusBlob::EncryVersusData(schedule);
        EXPECT_TRUE(eve.Run(VersusService::Ask("/versus/Season/saveSchedule", offer)).IsDone());
    }
    VersusDevice ada = Enter("ada");
    Tick();
    CheckBooks(rounds + 1);
    EXPECT_LT(User().VersusMoney(), 2 * VersusConst::INIT_MONEY);
    EXPECT_LT(Season().GetVersusClub(User().ClubId())->GetTotalStatistics(StatisticsType::Goal), 50);
}

TEST_F(VersusRoadTest, AClubThatTheServiceForgetsIsReplacedUntilItRemembers) {
    Found("ada");
    Found("eve");
    Skip(QuarterOfAnHour + 2 * Round);
    auto namesEve = [] {
        return std::ranges::any_of(Season().GetLeagueClubList(),
                                   [](const VersusClub* club) { return club->Name == "eve"; });
    };
    line.Spoil("/versus/Club/getClubs", VersusLine::Fault::KnowsNobody);
    VersusDevice ada = Enter("ada");
    EXPECT_THAT(Season().GetLeagueClubList(), SizeIs(20));
    EXPECT_FALSE(namesEve());
    line.Spoil("/versus/Club/getClubs", VersusLine::Fault::KnowsNobody);
    Tick();
    int rounds = Season().CurrentRoundPlayed;
    EXPECT_GT(rounds, 0);
    Skip(Round);
    Tick();
    CheckBooks(rounds + 1);
    EXPECT_TRUE(namesEve());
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
        changed = User().ClubId();
        EXPECT_TRUE(Session().ChangeName("Night Owls", 101102));
        EXPECT_TRUE(eve.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada = Enter("ada");
    EXPECT_EQ(Season().GetVersusClub(changed)->Name, "Night Owls");
    EXPECT_EQ(Season().GetVersusClub(changed)->Icon, 101102);
}

// His disk is ahead of the service, and has a number on it that nobody wrote.
TEST_F(VersusRoadTest, OneSpoiltNumberStopsNoClubForGood) {
    Found("ada");
    Skip(QuarterOfAnHour + 3 * Round);
    VersusUserSave user;
    VersusClubBase club;
    VersusClubLegendStat legend;
    VersusSeason season;
    VersusMarketSave market;
    std::string folder;
    {
        VersusDevice ada = Enter("ada");
        Tick();
        VersusMarket::Instance().SetShown(true);
        folder = "Versus" + std::to_string(User().ClubId());
        user = User().UserSaveData;
        club = *User().MyClubBase;
        legend = User().ClubLegendStat;
        season = Season();
        market = *VersusStorageHelper::Instance().LoadCurrentMarketTradePlayerList();
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    const int rounds = season.CurrentRoundPlayed;
    const std::string seasonFile = "user_season_" + std::to_string(season.LeagueId);
    const int64_t now = engine::Clock::UnixMilliseconds() + Round * 1000;
    auto play = [&](const std::string& damage) {
        SCOPED_TRACE(damage);
        engine::Clock::SetByHand(now);
        VersusDevice ada(run.directory, "ada", line.Address(), [&] {
            RecordLogic::SaveData(folder, "user_data", user);
            RecordLogic::SaveData(folder, "club_base", club);
            RecordLogic::SaveData(folder, "club_legend", legend);
            RecordLogic::SaveData(folder, seasonFile, season);
            RecordLogic::SaveData(folder, "market_data", market);
            RecordLogic::SaveData(folder, "uploads", VersusUploadSave{true, true, true, false, {}, {}});
            EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK);
        });
        VersusMarket::Instance().SetShown(true);
        Tick();
        ASSERT_TRUE(User().GetCurrentSeason());
        EXPECT_EQ(Season().CurrentRoundPlayed, rounds + 1);
    };
    DamageRecord(user).ForEach(play);
    DamageRecord(club).ForEach(play);
    DamageRecord(legend).ForEach(play);
    DamageRecord(market).ForEach(play);
    DamageRecord(season).ForEach(play);
}

TEST_F(VersusRoadTest, ALostFileTakesNothingFromTheService) {
    Found("ada");
    Skip(Month);
    std::string folder;
    int former = 0;
    {
        VersusDevice ada = Enter("ada");
        Tick();
        folder = "Versus" + std::to_string(User().ClubId());
        former = Season().LeagueId;
        EXPECT_EQ(ada.Run(Session().Enroll()), VersusErrorCode::OK);
        Skip(QuarterOfAnHour);
        Tick();
        ASSERT_TRUE(User().IsInGameStatus());
        EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    VersusDevice ada(run.directory, "ada", line.Address(), [&] {
        RecordLogic::DeleteFile(folder, "user_season_" + std::to_string(former));
        RecordLogic::SaveData(folder, "uploads", VersusUploadSave{.Seasons = {former}, .Ranks = {}});
        EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK);
    });
    EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().SendAll(10)));
    EXPECT_TRUE(ada.Run(VersusStorageHelper::Instance().GetClubSeasonData(former)));
    EXPECT_TRUE(User().UserSaveData.GetSeasonByLeagueId(former));
}

// Two devices know the same account, and neither what the other has done since.
TEST_F(VersusRoadTest, AClubIsTheSameOnAllDevicesOfItsOwner) {
    Found("ada");
    Skip(QuarterOfAnHour + 3 * Round);
    int rounds = 0;
    {
        VersusDevice laptop = Enter("ada", "laptop");
        Tick();
        CheckBooks(rounds = Season().CurrentRoundPlayed);
        EXPECT_TRUE(Session().ChangeName("Wanderers", 101102));
        EXPECT_FALSE(Session().ChangeName("Rovers", 101102)); // he has spent his coins
    }                                                         // the service has not heard of it
    {
        VersusDevice laptop = Enter("ada", "laptop");
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
        EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
    for (const char* device : {"phone", "laptop", "phone"}) {
        Skip(Round);
        VersusDevice next = Enter("ada", device);
        EXPECT_EQ(User().ClubName(), "Wanderers");
        EXPECT_EQ(User().VersusCoin(), 0);
        Tick();
        CheckBooks(++rounds);
        EXPECT_TRUE(next.Run(VersusStorageHelper::Instance().SendAll(10)));
    }

    // He has left the laptop on. What he does there after he has sat down at the phone does not count.
    {
        VersusDevice laptop = Enter("ada", "laptop");
        std::string seat = Tavo::Platform::GetDeviceId();
        engine::Settings::SetText("device_id", "phone");
        EXPECT_TRUE(laptop.Run(VersusService::Ask("/versus/User/get")).IsDone());
        engine::Settings::SetText("device_id", seat);
        User().AddCoin(VersusConst::INIT_COIN, "");
        VersusStorageHelper::Instance().SaveVersusUserData();
        EXPECT_TRUE(laptop.Wait([] { return VersusTimeManager::Instance().ServerGameTime == 0; }));
    }
    VersusDevice phone = Enter("ada", "phone");
    EXPECT_EQ(User().VersusCoin(), 0);
}

// One of his records stays behind on the device that he has left.
TEST_F(VersusRoadTest, WhatOneDeviceCouldNotSendIsMadeUpForByTheNext) {
    Found("ada");
    Skip(QuarterOfAnHour);
    for (const char* path : {"/versus/UserData/save", "/versus/Club/save", "/versus/Legend/save"}) {
        SCOPED_TRACE(path);
        Skip(2 * Round);
        int rounds = 0;
        {
            VersusDevice laptop = Enter("ada", "laptop");
            EXPECT_TRUE(laptop.Run(VersusStorageHelper::Instance().SendAll(10)));
            line.Spoil(path, VersusLine::Fault::HoldsRequest);
            Tick();
            CheckBooks(rounds = Season().CurrentRoundPlayed);
            int frames = 0;
            laptop.Wait([&] { return ++frames > 400; }); // the others arrive
        }
        VersusDevice phone = Enter("ada", "phone");
        CheckBooks(rounds);
        EXPECT_TRUE(phone.Run(VersusStorageHelper::Instance().SendAll(10)));
    }
}

struct Notices : NotificationPort {
    bool SendNotifications(const std::string& identifier, const std::string&, const std::string&, int64_t) override {
        return waiting.insert(identifier).second;
    }
    void Cancel(const std::string& identifier) override { waiting.erase(identifier); }
    std::set<std::string> waiting;
};

// The last one who could still come has enrolled: nobody waits any longer.
TEST_F(VersusRoadTest, ALeagueThatBeginsEarlierIsNotAnnouncedAnyMore) {
    Notices notices;
    auto found = [this](const char* name) {
        VersusDevice device = Take(name);
        ASSERT_EQ(device.Run(Session().Regist(name, 101101, 1)), VersusErrorCode::OK);
    };
    found("bob");
    found("ada");
    for (const char* name : {"ada", "bob"}) {
        VersusDevice device = Enter(name);
        ASSERT_EQ(device.Run(Session().Enroll(0)), VersusErrorCode::OK);
        if (notices.waiting.empty()) FAIL() << "she waits for him";
    }
    VersusDevice ada = Enter("ada");
    EXPECT_TRUE(User().IsInGameStatus());
    EXPECT_FALSE(notices.waiting.contains("Versus_SeasonStart"));
}

} // namespace
