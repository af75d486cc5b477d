#include "backend/Service.h"
#include "data/constants/EventConfig.h"
#include "data/constants/VersusConst.h"
#include "framework/EventManager.h"
#include "tests/versus/VersusClients.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusSponsors.h"

using namespace Kickvale;

namespace {

constexpr const char* WrongSum = ".wrong";

// Compares the user's money, including what he has exchanged for coins, with what his matches have paid. Returns the
// difference as a text, which is empty when there is none.
std::string FindWrongSum() {
    VersusUser& user = VersusUser::Instance();
    VersusSeason* season = user.GetCurrentSeason();
    if (!season || season->IsEnd() || VersusSession::Instance().IsProcessing()) return "";
    int id = user.ClubId(), earned = VersusConst::INIT_MONEY, rounds = season->CurrentRoundPlayed;
    // The other device has played on; its season arrives with the next round
    if (user.UserSaveData.Progress.Round > rounds) return "";
    for (const VersusBattleMiniData* battle : VersusRounds::GetLastBattle(season->RoundSchedule, id, rounds))
        earned += battle->GetReward(id);
    int exchanged = user.VersusCoin() - VersusConst::INIT_COIN;
    int has = user.VersusMoney() + exchanged * VersusSponsors::ExchangeMoneyPricePerCoin;
    return has == earned ? "" : fmt::format("round {}: {} earned, {} left\n", rounds, earned, has);
}

// Plays until the season is over, or until the owner goes on at another device.
TEST(VersusClient, DISABLED_PlaysASeason) {
    VersusClient client;
    bool isElsewhere = false;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::VersusPlayedElsewhere, [&] { isElsewhere = true; });
    client.Begin();
    while (!VersusUser::Instance().IsInGameOverStatus()) {
        client.device.Pass(1);
        if (isElsewhere) return;
        if (std::string wrong = FindWrongSum(); !wrong.empty()) client.Write(WrongSum, wrong);
        if (VersusUser::Instance().IsInGameStatus()) VersusSponsors::Exchange(1);
    }
    client.WriteTable();
}

class VersusClientsTest : public VersusClients {
protected:
    VersusClientsTest() { engine::Clock::SetByHand(VersusClient::Start * 1000); }
    ~VersusClientsTest() override { engine::Clock::UseDevice(); }

    pid_t BeginClient(const char* name, const char* device = "laptop") const {
        return VersusClients::BeginClient("VersusClient.*", name, service.Address(), device);
    }
    bool IsOver() const { return HaveAll(VersusClient::Table); }
    static void PassAMinute() {
        Wait();
        engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + 60'000);
    }
    void CheckSumsAndTables() const {
        CheckTables();
        for (const char* name : Names) EXPECT_EQ(Read(name, WrongSum), "") << name;
    }

    backend::Service service{backend::ServiceOptions{run.directory / "service"}};
};

// All clients offer their results at the same time, and two of them are killed several times.
TEST_F(VersusClientsTest, FourPlayASeasonTogetherAndEndWithTheSameTable) {
    for (const char* name : Names) clients.push_back(BeginClient(name));
    ASSERT_TRUE(WaitUntilEnrolled());
    for (int moment = 1; !IsOver() && moment < Moments; ++moment) {
        PassAMinute();
        KillInTurn(moment, [this](const char* name) { return BeginClient(name); });
    }
    CheckSumsAndTables();
}

// Two owners change between two devices. The device that they leave is killed, at once or later.
TEST_F(VersusClientsTest, WhoeverPlaysOnTwoDevicesHasWhatHeHasEarned) {
    for (const char* name : Names) clients.push_back(BeginClient(name));
    ASSERT_TRUE(WaitUntilEnrolled());
    constexpr int Changes = 12;
    int changes = 0;
    pid_t leftOn[2] = {};
    for (int moment = 1; !IsOver() && moment < Moments; ++moment) {
        PassAMinute();
        size_t owner = static_cast<size_t>(moment / 30) % 2;
        if (moment % 30 != 0 || changes == Changes || !IsPlaying(owner)) continue;
        const char* device = ++changes % 4 < 2 ? "phone" : "laptop";
        if (leftOn[owner] != 0) Kill(std::exchange(leftOn[owner], 0));
        if (changes % 3 == 0) leftOn[owner] = clients[owner];
        else Kill(clients[owner]);
        clients[owner] = BeginClient(Names[owner], device);
    }
    for (pid_t client : leftOn)
        if (client != 0) Kill(client);
    CheckSumsAndTables();
}

} // namespace
