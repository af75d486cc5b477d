#include "backend/Service.h"
#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"
#include "tests/versus/KilledService.h"

using namespace Kickvale;

namespace {

constexpr const char* EnrolledAgain = ".again";

// Runs a service in a process of its own until it is killed. A file tells it the time.
TEST(KilledServiceItself, DISABLED_Answers) {
    std::filesystem::path folder = VersusClient::Setting("VERSUS_FOLDER");
    auto setClock = [&] {
        if (auto time = engine::ReadFileIfAny(folder / KilledService::Time); time && !time->empty())
            engine::Clock::SetByHand(std::stoll(*time) * 1000);
    };
    setClock();
    backend::ServiceOptions options{folder / "service"};
    if (auto before = engine::ReadFileIfAny(folder / KilledService::Address))
        options.port = std::stoi(before->substr(before->rfind(':') + 1));
    backend::Service service(options);
    engine::WriteFile(folder / KilledService::Address, service.Address());
    for (;; std::this_thread::sleep_for(std::chrono::milliseconds(2))) setClock();
}

// Plays until the season is over and the next one begins. On a busy machine the service may go back to a copy that is
// older than his league: the game then leaves the mode, and he enters his club again.
TEST(KilledServiceClient, DISABLED_PlaysASeason) {
    VersusClient client;
    bool hasLeft = false;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::VersusLeave, [&] { hasLeft = true; });
    auto pass = [&] {
        client.device.Pass(1);
        if (std::exchange(hasLeft, false)) client.Begin();
    };
    client.Begin();
    VersusUser& user = VersusUser::Instance();
    if (!client.HasWrittenTable()) {
        while (!user.IsInGameOverStatus()) pass();
        client.WriteTable();
    }
    for (int former = user.UserSaveData.CurLeagueId; user.UserSaveData.CurLeagueId == former; pass())
        if (user.IsInGameOverStatus()) client.EnterLeague();
    client.Write(EnrolledAgain, "");
}

class KilledServiceTest : public KilledService {
protected:
    pid_t BeginClient(const char* name) const {
        return VersusClients::BeginClient("KilledServiceClient.*", name, ServiceAddress());
    }
};

// All clients offer their results at the same time, two of them and the service are killed several times. In the middle
// of the season the service also loses ten minutes or more. All clients must end with the same table and enter the next
// season.
TEST_F(KilledServiceTest, FourPlayASeasonTogetherAndEndWithTheSameTable) {
    for (const char* name : Names) clients.push_back(BeginClient(name));
    ASSERT_TRUE(WaitUntilEnrolled());
    for (int moment = 1; !HaveAll(EnrolledAgain) && moment < Moments; ++moment) {
        Wait();
        SetTime(now + 60);
        if (moment == 35 || moment == 70) RestartService();
        if (moment == 50) RestartService("service", "copy");
        if (moment == 62) RestartService("copy", "service");
        KillInTurn(moment, [this](const char* name) { return BeginClient(name); });
    }
    EXPECT_TRUE(HaveAll(EnrolledAgain));
    CheckTables();
}

} // namespace
