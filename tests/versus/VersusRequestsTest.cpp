#include "tests/FullWallet.h"
#include "tests/versus/VersusServiceTest.h"
#include "versus/user/VersusSponsors.h"

#include <atomic>

using namespace Kickvale;

namespace {

// A new owner asks the service for something, and does not wait for the answer.
class VersusRequestsTest : public VersusServiceTest {
protected:
    VersusRequestsTest() {
        connection.onRequest = [this](const std::string& path) {
            if (path != held.load()) return;
            hasArrived = true;
            while (hasArrived) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        };
        EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::CLUB_NOT_EXISTS);
        EXPECT_EQ(ada.Run(Session().Regist("ada", 101101, 1)), VersusErrorCode::OK);
        ada.Pass(2); // the game asks for the time, and not again for half a minute
    }

    // Runs `ask`, and `leave` before the answer comes.
    void Leave(const char* path, const std::function<void()>& ask, const std::function<void()>& leave) {
        held = path;
        ask();
        while (!hasArrived) engine::Step(0.001);
        held = "";
        leave();
        hasArrived = false;
    }

    std::atomic<const char*> held = "";
    std::atomic<bool> hasArrived = false;
    VersusDevice ada = StartDevice("ada");
};

TEST_F(VersusRequestsTest, TheGameKnowsWhatHasComeOfAnEnrolmentAndAWithdrawal) {
    for (bool isLost : {true, false}) {
        SCOPED_TRACE(isLost ? "the answer is lost" : "the page is closed");
        auto ask = [&](const char* path, engine::Routine<int> request) {
            if (isLost) {
                connection.CauseFault(path, FaultyConnection::Fault::LosesAnswer);
                EXPECT_EQ(ada.Run(std::move(request)), VersusErrorCode::UNKNOWN);
                return;
            }
            engine::RoutineSet page;
            auto wait = [](engine::Routine<int> request) -> engine::Routine<> { co_await request; };
            Leave(
                path, [&] { page.Start(wait(std::move(request))); }, [&] { page.End(); });
        };
        ask("/versus/Enroll/enroll", Session().Enroll(Code));
        EXPECT_TRUE(ada.Wait([] { return User().IsInEnrollStatus(); }));
        EXPECT_EQ(Session().CodeToShare(), Code);
        ask("/versus/Enroll/withdraw", Session().Withdraw());
        EXPECT_TRUE(ada.Wait([] { return !User().IsInEnrollStatus(); }));
        EXPECT_EQ(User().UserGameStatus(), VersusUserStatus::IDLE);
    }
}

// The first attempt has arrived, and the second one changes her mind about the friends.
TEST_F(VersusRequestsTest, WhoeverEnrolsAgainAfterALostAnswerIsEnrolledAsHeAskedLast) {
    connection.CauseFault("/versus/Enroll/enroll", FaultyConnection::Fault::LosesAnswer);
    EXPECT_EQ(ada.Run(Session().Enroll(Code - 1)), VersusErrorCode::UNKNOWN);
    EXPECT_EQ(ada.Run(Session().Enroll(Code)), VersusErrorCode::OK);
    EXPECT_TRUE(User().IsInEnrollStatus());
    EXPECT_EQ(Session().CodeToShare(), Code);
}

// Meanwhile all rounds were due. The service would let her enrol again, and nobody would play them.
TEST_F(VersusRequestsTest, ALeagueThatTheGameDidNotHearOfIsPlayedToItsEnd) {
    for (const char* path : {"/versus/Enroll/enroll", "/versus/UserData/get"})
        connection.CauseFault(path, FaultyConnection::Fault::LosesAnswer);
    EXPECT_EQ(ada.Run(Session().Enroll(Code)), VersusErrorCode::UNKNOWN);
    ada.Pass(1);
    EXPECT_EQ(User().UserGameStatus(), VersusUserStatus::IDLE);
    Skip(Month);
    connection.CauseFault("/versus/UserData/get", FaultyConnection::Fault::LosesAnswer);
    EXPECT_EQ(ada.Run(Session().Enroll(Code)), VersusErrorCode::UNKNOWN);
    EXPECT_EQ(ada.Run(Session().Enroll(Code)), VersusErrorCode::OK);
    DoWhatIsDue();
    EXPECT_EQ(User().UserSaveData.VersusSeasonPlayed, 1);
    EXPECT_GT(User().VersusMoney(), VersusConst::INIT_MONEY);
}

// The page that has asked is deleted by then.
TEST_F(VersusRequestsTest, WhoeverLeavesTheModeBuysNothingAfterwards) {
    FullWallet wallet;
    Leave(
        "/versus/UserData/get", [] { VersusSponsors::BuyHigh({}); },
        [&] {
            Session().Logout();
            EXPECT_EQ(ada.Run(Session().Login()), VersusErrorCode::OK);
        });
    ada.Pass(2);
    EXPECT_EQ(wallet.spent, 0);
}

} // namespace
