/*
 * Buys, refunds, redeems and adds diamonds through the game's wallet, mostly against a real
 * service process, and checks that money and goods stay in step. WalletTest enters the game with a
 * known balance, Buy waits for the outcome of a purchase, and Goods and Diamonds read the two
 * sides of the bargain. Several tests put a web server between game and service to lose or alter
 * replies, or kill the service or the game itself at chosen moments. Others replace the wallet,
 * block the disk or hold back saving, to see when a purchase is delivered.
 */
#include "data/common/PlatformPorts.h"
#include "data/constants/IAPConst.h"
#include "framework/net/HttpService.h"
#include "persistence/SaveFolder.h"
#include "platform/LocalService.h"
#include "platform/Ports.h"
#include "platform/wallet/DiamondServiceManager.h"
#include "platform/wallet/IAPManager.h"
#include "platform/wallet/RedeemService.h"
#include "tests/platform/PlatformTest.h"

#include <atomic>
#include <csignal>
#include <fstream>

#include <sys/stat.h>
#include <sys/wait.h>

using namespace Kickvale;
using testing::ElementsAre;
using testing::IsEmpty;

namespace fs = std::filesystem;

namespace {

constexpr int Full = 100; // diamonds of a new account
constexpr auto Operation = IAPOperation::SKILL_EXP_DOUBLE;
constexpr int Price = 10;

// An account with its wallet at the real service. The tests buy slots for careers, since the number of slots is saved.
class WalletTest : public PlatformTest {
protected:
    WalletTest() {
        engine::WriteFile(run.directory / "data/service/settings.json", R"({"every_day": 0})"); // none at midnight
        Enter();
    }

    // The steps depend on each other: records are loaded after the start, and the balance reads as
    // 0 until the service has told it. The assertions leave only this function when they fail, and
    // they are possible here because it returns void, which a constructor cannot offer.
    void Enter() {
        Begin();
        ASSERT_EQ(StartUp(), true);
        LoadRecords();
        ASSERT_TRUE(Wait([] { return DiamondServiceManager::Instance().IsKnown(); }));
    }

    // Returns whether the purchase was delivered.
    bool Buy(int cost = Price) {
        // Empty means that no outcome has come yet, which differs from a purchase that failed. If
        // the wait runs out, the expectation fails and the caller gets false.
        std::optional<bool> bought;
        StartToBuy([&](bool delivered) { bought = delivered; }, cost);
        EXPECT_TRUE(Wait([&] { return bought.has_value(); }));
        return bought.value_or(false);
    }
    // Returns at once, and the outcome arrives in a later frame. The goods are handed over before
    // done(true), so whoever hears of a success already finds the slot in Goods.
    static void StartToBuy(std::function<void(bool)> done, int cost = Price, IAPOperation operation = Operation) {
        WalletPort::Spend(
            operation, cost,
            [=] {
                RecordManager::Instance().UnlockByVideo();
                done(true);
            },
            [=] { done(false); });
    }
    static int Goods() { return RecordManager::Instance().GetUnlockedCount(); }
    static int Diamonds() { return DiamondServiceManager::Instance().Diamond(); }

    // Kills every service that this test has started.
    static void KillService() {
        // Linux lists here the children that the main thread has started, whose thread id equals
        // the process id. SIGKILL cannot be caught, so a service gets no chance to save or tidy
        // up.
        std::ifstream children(fmt::format("/proc/self/task/{}/children", getpid()));
        for (int child; children >> child;) ::kill(child, SIGKILL);
    }
};

TEST_F(WalletTest, WhatCannotBeBoughtCostsNothing) {
    EXPECT_EQ(Diamonds(), Full);
    opened.clear();
    // Prices of zero or less are refused without a dialog, while a price one above the balance
    // tells the player, in the next frame.
    EXPECT_FALSE(Buy(0));
    EXPECT_FALSE(Buy(-5));
    EXPECT_THAT(opened, IsEmpty());
    EXPECT_FALSE(Buy(Full + 1));
    engine::Step(0);
    EXPECT_THAT(opened, ElementsAre("TipsUI"));

    // Two presses of one button and one of another.
    std::vector<bool> results;
    auto note = [&](bool bought) { results.push_back(bought); };
    StartToBuy(note);
    StartToBuy(note);
    StartToBuy(note, Price, IAPOperation::TREATMENT);
    EXPECT_TRUE(Wait([&] { return results.size() == 3; }));
    // The second press of the same button is refused while the first purchase runs, but another
    // operation may run beside it. Two of three succeed, so 100 - 2 * 10 = 80 diamonds remain.
    EXPECT_EQ(std::ranges::count(results, true), 2);
    EXPECT_EQ(Diamonds(), Full - 2 * Price);
}

// A wallet of another maker, which is slow and not always there.
struct OtherWallet final : DiamondService {
    engine::Routine<int> Get() override { co_return 0; }
    engine::Routine<int> Add(int, std::string, int) override { co_return 0; }
    engine::Routine<int> Sync(int) override { co_return 0; }
    // Notes the id before the wait, so a purchase that ends in an error is listed too. The balance
    // falls only when error is 0.
    engine::Routine<int> Cost(std::string id, int cost, int, int) override {
        ids.push_back(id);
        co_await engine::Seconds(5);
        if (error == 0) SetDiamond(Diamond() - cost);
        co_return error;
    }
    int error = DiamondServiceManager::Error::Timeout;
    std::vector<std::string> ids;
};

TEST_F(WalletTest, AnotherWalletCanTakeThePlaceOfTheBackends) {
    OtherWallet other;
    other.SetDiamond(30);
    EXPECT_FALSE(Buy());
    EXPECT_EQ(Diamonds(), 30);
    other.error = 0;
    EXPECT_TRUE(Buy());
    EXPECT_EQ(Diamonds(), 30 - Price);
    // Comparing both entries with the last one demands exactly two calls with one id: the attempt
    // after the timeout repeats the id of the first. The balance went 30, 30, 20.
    EXPECT_THAT(other.ids, ElementsAre(other.ids.back(), other.ids.back())); // so that it can charge only once
    EXPECT_EQ(Goods(), 1);
}

TEST_F(WalletTest, ANewServiceStartsAfterOneWasKilled) {
    for (int purchase = 1; purchase <= 3; ++purchase) {
        // The service dies before each purchase, so the purchase itself has to get by with a new
        // one. The balances 90, 80 and 70 show that earlier payments outlive the kill.
        KillService();
        EXPECT_TRUE(Buy());
        EXPECT_EQ(Diamonds(), Full - purchase * Price);
    }
}

// The disk takes nothing until somebody reads this pipe.
TEST_F(WalletTest, APurchaseWaitsForASlowDiskAndShowsIt) {
    const fs::path journal = run.directory / "data/GameSave.journal.new";
    SaveFolder::Instance().Flush(); // a save that still runs would remove the pipe at its end
    // Opening a named pipe for writing blocks until somebody opens it for reading, so the save
    // stays stuck at this file for as long as the test likes.
    ASSERT_EQ(::mkfifo(journal.c_str(), 0600), 0);
    engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
    opened.clear();
    std::optional<bool> bought;
    StartToBuy([&](bool delivered) { bought = delivered; });
    for (int frame = 0; frame < 100; ++frame) {
        SaveFolder::Instance().Write("other.json", ""); // only several files are written through the journal
        engine::Step(0.1);
    }
    // A hundred frames of 0.1 make ten seconds of game time without an outcome: the purchase is
    // neither delivered nor given up, and the player sees one delay dialog.
    EXPECT_EQ(bought, std::nullopt);
    EXPECT_THAT(opened, ElementsAre("NetworkDelayUI"));
    std::ifstream pipe(journal);
    // Reads until the writer closes the pipe. Stopping earlier could leave the save stuck again
    // once the pipe's buffer was full.
    std::string content(std::istreambuf_iterator<char>(pipe), {});
    EXPECT_TRUE(Wait([&] { return bought.has_value(); }));
    EXPECT_EQ(bought, true);
    EXPECT_EQ(Diamonds(), Full - Price);
}

// A server between the game and its service breaks the connection.
TEST_F(WalletTest, ALostReplyAndARetryChargeOnce) {
    // The real address is fetched before SetOwnService puts the server in between, which needs it
    // to pass requests on.
    std::string service = Tavo::ServiceChoice::Backend("");
    // Cut loses the request before the service sees it, CutAfterwards loses only the reply, Forged
    // changes a letter in the reply, and Open passes everything on unchanged.
    enum Line { Cut, CutAfterwards, Forged, Open };
    // Atomic because the test changes it while the server's handler reads it.
    std::atomic<Line> line = Cut;
    WebServer between;
    between.Answer([&](const httplib::Request& request) -> std::string {
        if (line == Cut) return "HTTP 500";
        std::string reply = PassOn(request, service);
        if (line == CutAfterwards) return "HTTP 500";
        if (line == Forged) reply.replace(reply.find("count"), 5, "Count");
        return reply;
    });
    Tavo::ServiceChoice::SetOwnService(between.Url(""));
    // Every round has to fail for the player, even where the service has handled the request and
    // only the reply was lost or altered.
    for (auto state : {Cut, CutAfterwards, Forged, CutAfterwards}) {
        opened.clear();
        line = state;
        EXPECT_FALSE(Buy());
        engine::Step(0);
        EXPECT_THAT(opened, ElementsAre("TipsUI"));
    }
    line = Open;
    EXPECT_TRUE(Buy());
    // Five attempts cost one price, 100 - 10 = 90, because the retries count as the same purchase.
    // The next Buy is a new one and leaves 80, with two slots in all.
    EXPECT_EQ(Diamonds(), Full - Price);
    EXPECT_TRUE(Buy());
    EXPECT_EQ(Diamonds(), Full - 2 * Price);
    EXPECT_EQ(Goods(), 2);
}

// Two sponsors of the versus mode are purchases of the same kind.
TEST_F(WalletTest, ACheaperPurchaseAfterALostReplyCostsItsOwnPrice) {
    std::string service = Tavo::ServiceChoice::Backend("");
    WebServer between;
    between.Answer([&](const httplib::Request& request) -> std::string {
        // The reply is dropped on purpose: the service has handled the request, but the game
        // learns only of an error.
        PassOn(request, service);
        return "HTTP 500";
    });
    Tavo::ServiceChoice::SetOwnService(between.Url(""));
    EXPECT_FALSE(Buy(200));
    Tavo::ServiceChoice::SetOwnService(service);
    EXPECT_TRUE(Buy(100));
    EXPECT_EQ(Diamonds(), Full - 100);
    EXPECT_EQ(Goods(), 1);
}

// In another process the game is killed some frames after a purchase began, later each time. Afterwards the player
// buys again if nothing was delivered.
TEST_F(WalletTest, AGameThatIsKilledWhileItBuysPaysOnceAndGetsOne) {
    int delivered = 0;
    // The steps grow with the number of frames: 0, 2, 5, 9, 15, 24 and so on, close together at
    // first and wider later. The loop ends after three rounds in which the killed game's purchase
    // was delivered.
    for (int frames = 0; delivered < 3 && frames < 1000; frames += 2 + frames / 2) {
        int diamonds = Diamonds(), goods = Goods();
        // The game ends before the fork, so the child does not inherit a running one; a fork
        // copies only the calling thread. Both processes then start from the files on disk, and
        // the parent waits for the child, so they never play at the same time.
        End();
        if (pid_t game = ::fork()) {
            ::waitpid(game, nullptr, 0);
        } else {
            Enter();
            StartToBuy([](bool) {});
            for (int frame = 0; frame < frames; ++frame) {
                engine::Step(0.01);
                // The service is a separate process that works in real time, so frames without a
                // pause would be over before it could answer.
                std::this_thread::sleep_for(std::chrono::microseconds(300));
            }
            ::raise(SIGKILL);
        }
        Enter();
        bool isDelivered = Goods() > goods;
        // Buy runs only if the purchase was not delivered, either before the kill or on entering
        // again. Both ways must end with one more slot and one price less.
        EXPECT_TRUE(isDelivered || Buy()) << frames;
        delivered += isDelivered;
        EXPECT_EQ(Goods(), goods + 1) << frames;
        EXPECT_EQ(Diamonds(), diamonds - Price) << frames;
    }
    EXPECT_EQ(delivered, 3);
}

TEST_F(WalletTest, WhatIsBoughtDuringATurnIsDeliveredAfterIt) {
    // The optional lets the test end the hold at a chosen moment with reset.
    std::optional<SaveHold> turn(std::in_place);
    StartToBuy([](bool) {});
    ASSERT_TRUE(Wait([] { return Diamonds() == Full - Price; }));
    for (int frame = 0; frame < 10; ++frame) engine::Step(0.1);
    EXPECT_EQ(Goods(), 0) << "what is delivered during a turn would be lost if the player quit";
    EXPECT_FALSE(Buy()) << "a second purchase must wait until the first is delivered";
    turn.reset();
    EXPECT_TRUE(Wait([] { return Goods() == 1; }));
    // More frames after the delivery would reveal a second one.
    for (int frame = 0; frame < 10; ++frame) engine::Step(0.1);
    EXPECT_EQ(Goods(), 1);
}

// The player presses the button, leaves the mode at once and enters one again.
TEST_F(WalletTest, APurchaseThatStillRunsIsNotPaidBack) {
    std::optional<bool> bought;
    StartToBuy([&](bool delivered) { bought = delivered; });
    for (int frame = 0; frame < 3; ++frame) engine::Step(0.01);
    // Three frames in, the purchase has no outcome yet. Entering a career must not mistake it for
    // one left behind and refund it, or the player would keep both slot and diamonds.
    IAPManager::Instance().EnterCareer();
    EXPECT_TRUE(Wait([&] { return bought.has_value(); }));
    for (int frame = 0; frame < 30; ++frame) engine::Step(0.1);
    EXPECT_EQ(Goods(), 1);
    EXPECT_EQ(Diamonds(), Full - Price);
}

TEST_F(WalletTest, APurchaseForACareerWithANewIdFailsAndIsPaidBack) {
    std::optional<bool> bought;
    StartToBuy([&](bool delivered) { bought = delivered; });
    // The career now has another id than the one the purchase was begun for, so the goods have no
    // rightful receiver. The failure is reported first, and the refund is awaited separately.
    ++RecordManager::Instance().RecordId;
    EXPECT_TRUE(Wait([&] { return bought.has_value(); }));
    EXPECT_EQ(bought, false);
    EXPECT_TRUE(Wait([] { return Diamonds() == Full; }));
}

TEST_F(WalletTest, APurchaseThatCannotBeDeliveredIsGivenBack) {
    bool isLate = false;
    WalletPort::Spend(Operation, Price,
                      [&] {
                          // Called from within the delivery, in place of handing over goods. The
                          // refund takes effect later: the balance still reads 90 right afterwards
                          // and then returns to 100.
                          WalletPort::Find()->GiveBack(Operation, Price);
                          isLate = true;
                      },
                      {});
    EXPECT_TRUE(Wait([&] { return isLate; }));
    EXPECT_EQ(Diamonds(), Full - Price);
    EXPECT_TRUE(Wait([] { return Diamonds() == Full; }));
    // A refunded purchase must not block the next one of the same operation.
    EXPECT_TRUE(Buy());
    EXPECT_EQ(Diamonds(), Full - Price);
}

// Kills the game some frames after it has begun to give a purchase back, later each time.
TEST_F(WalletTest, AGameThatIsKilledWhileItGivesBackLosesNothing) {
    for (int frames = 1; frames < 200; frames += 2 + frames / 3) {
        End();
        if (pid_t game = ::fork()) {
            ::waitpid(game, nullptr, 0);
        } else {
            Enter();
            WalletPort::Spend(Operation, Price, [] { WalletPort::Find()->GiveBack(Operation, Price); }, {});
            // Frames count from the call of Spend, at 1, 3, 6, 10, 15 and so on, so early kills
            // can hit the payment and later ones the refund.
            for (int frame = 0; frame < frames; ++frame) {
                engine::Step(0.01);
                std::this_thread::sleep_for(std::chrono::microseconds(300));
            }
            ::raise(SIGKILL);
        }
        Enter();
        // Entering a career comes before the wait, so that a payment left without goods can be
        // settled. Whatever the moment of the kill, the full balance must return.
        IAPManager::Instance().EnterCareer();
        EXPECT_TRUE(Wait([] { return Diamonds() == Full; })) << frames << ": " << Diamonds();
    }
    EXPECT_TRUE(Buy());
    EXPECT_EQ(Diamonds(), Full - Price);
}

// At the start the service could not tell the balance, as on a full disk.
TEST_F(WalletTest, AnUnknownBalanceIsAskedForAgain) {
    engine::Clock::SetByHand(engine::Clock::UnixMilliseconds());
    DiamondServiceManager::Instance().ResetLocalDiamond();
    EXPECT_EQ(Diamonds(), 0);
    // The test only waits and asks for nothing, so the wallet has to fetch the balance by itself.
    EXPECT_TRUE(Wait([] { return Diamonds() == Full; }));
}

TEST_F(WalletTest, CodesAreWorthDiamondsOnce) {
    std::string program = fs::read_symlink("/proc/self/exe").parent_path() / "kickvale-service";
    std::string data = run.directory / "data/service";
    // A second run of the service program enters the code into the data folder of the running
    // service, and 0 means that the command succeeded. The inner quotes keep paths with spaces
    // whole.
    ASSERT_EQ(std::system(fmt::format(R"("{}" --data "{}" --code KICKOFF=250)", program, data).c_str()), 0);
    std::vector<int> answers;
    for (const char* code : {"KICKOFF", "KICKOFF", "kick-off"}) {
        size_t count = answers.size();
        auto note = [&](int status) { answers.push_back(status); };
        EXPECT_TRUE(RedeemService::Instance().Redeem(code, note));
        // A second call is refused while the first still waits for its answer, so each round adds
        // one entry to answers.
        EXPECT_FALSE(RedeemService::Instance().Redeem(code, note));
        Wait([&] { return answers.size() > count; });
    }
    // The first use succeeds with 0, the repeated code gets 122, and the spelling that was never
    // entered gets 100. Only the first adds diamonds: 100 + 250 = 350.
    EXPECT_THAT(answers, ElementsAre(0, 122, 100));
    EXPECT_TRUE(Wait([] { return Diamonds() == Full + 250; }));
}

TEST_F(WalletTest, AddedDiamondsArriveOnceAndTheLogTellsSupportWhatIsMissing) {
    DiamondServiceManager& wallet = DiamondServiceManager::Instance();
    std::vector<int> answers;
    auto add = [&](const std::string& id) {
        size_t before = answers.size();
        wallet.Add(1, id, 20, [&](int error) { answers.push_back(error); });
        EXPECT_TRUE(Wait([&] { return answers.size() > before; }));
    };
    add("title");
    add("title");
    EXPECT_THAT(answers, ElementsAre(DiamondServiceManager::Error::Succ, DiamondServiceManager::Error::AlreadyAdded));
    // The id decides whether diamonds are new: the second "title" is reported as already added, so
    // the balance is 120 and not 140.
    EXPECT_EQ(Diamonds(), Full + 20);

    WebServer host; // takes only logs
    host.Answer([](const httplib::Request& request) { return request.path == "/api/upload.php" ? "{}" : "HTTP 500"; });
    Tavo::ServiceChoice::SetOwnService(host.Url(""));
    std::vector<std::string> logs;
    for (int failure = 1; failure <= 11; ++failure) {
        add("title_" + std::to_string(failure));
        engine::RunToEnd(wallet.CheckDiamondReplace());
        // The host keeps its earlier requests, so the list is rebuilt in each round and holds all
        // logs sent so far.
        logs.clear();
        for (const httplib::Request& request : host.Requests())
            if (request.path == "/api/upload.php") logs.push_back(request.body);
        // Nine failed additions stay silent, the tenth sends a log, and the eleventh sends no
        // second one.
        EXPECT_EQ(logs.size(), failure < 10 ? 0u : 1u) << failure;
    }
    ASSERT_FALSE(logs.empty());
    // Each entry joins the three values given to Add, as in 1:title_1:20, with a bar between
    // entries.
    EXPECT_THAT(logs[0], testing::HasSubstr("1:title_1:20|1:title_2:20|1:title_3:20"));
}

} // namespace
