#pragma once

#include "backend/Service.h"
#include "data/constants/VersusConst.h"
#include "persistence/records/GameData.h"
#include "tests/framework/TestRun.h"
#include "tests/versus/VersusDevice.h"
#include "tests/versus/FaultyConnection.h"
#include "versus/season/VersusRounds.h"

#include <numeric>

namespace Kickvale {

// Owners of versus clubs with a common service. The connection to it can be made to fail.
class VersusServiceTest : public testing::Test {
protected:
    static constexpr int64_t Start = 2'200'000'000 / 900 * 900 + 10; // ten seconds after a quarter, in 2039
    static constexpr int Round = 180;                                // seconds between two rounds of beginners
    static constexpr int QuarterOfAnHour = 900, Month = 30 * 86'400;
    static constexpr int Code = 123'456;

    static VersusUser& User() { return VersusUser::Instance(); }
    static VersusSession& Session() { return VersusSession::Instance(); }
    static VersusSeason& Season() { return *User().GetCurrentSeason(); }

    static void Skip(int64_t seconds) { engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + seconds * 1000); }

    VersusDevice StartDevice(const std::string& player) {
        return VersusDevice(run.directory, player, connection.Address());
    }
    VersusDevice Login(const std::string& player, const char* device = "") {
        return VersusDevice(run.directory / device, player, connection.Address(),
                            [] { EXPECT_EQ(VersusDevice::Run(Session().Login()), VersusErrorCode::OK); });
    }

    // Founds a club, and enrols it for the league of all who have `Code`.
    void FoundClub(const std::string& name) {
        VersusDevice device = StartDevice(name);
        EXPECT_EQ(device.Run(Session().Login()), VersusErrorCode::CLUB_NOT_EXISTS);
        ASSERT_EQ(device.Run(Session().Regist(name, 101101, 1)), VersusErrorCode::OK);
        EXPECT_EQ(device.Run(Session().Enroll(Code)), VersusErrorCode::OK);
        EXPECT_EQ(device.Run(Session().Enroll(Code)), VersusErrorCode::CLUB_ALREADY_INGAME);
    }

    // Lets the session do everything that is due now. It may still be busy with what was due at an earlier time.
    static void DoWhatIsDue() {
        auto isReady = [] { return !Session().IsProcessing(); };
        VersusDevice::Wait(isReady);
        VersusTimeManager::Instance().UpdateSysTime(engine::Clock::UnixMilliseconds() / 1000);
        VersusDevice::Wait(isReady);
    }

    // Checks that each match counts once, whatever went wrong on the way: in the money, in the club's record, in its
    // history and in the league's tables.
    static void CheckEachMatchCountsOnce(int rounds) {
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

    // Starts the service again, after `change` has changed its folder.
    void Restart(const std::function<void(const std::filesystem::path& folder)>& change) {
        service.reset();
        change(run.directory / "service");
        service = std::make_unique<backend::Service>(options);
        connection.SetService(service->Address());
    }

    const struct HandClock {
        HandClock() { engine::Clock::SetByHand(Start * 1000); }
        ~HandClock() { engine::Clock::UseDevice(); }
    } clock; // first, because the service remembers when it was started
    ShippedRun run;
    const backend::ServiceOptions options{run.directory / "service"};
    std::unique_ptr<backend::Service> service = std::make_unique<backend::Service>(options);
    FaultyConnection connection{service->Address()};
};

} // namespace Kickvale
