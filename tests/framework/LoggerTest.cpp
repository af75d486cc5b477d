/*
 * Checks that log entries reach the file at once, that uploads carry the right end of it with the
 * right parameters, and that the waiting screen closes after a failure. The fixture directs the
 * services to a web server on this machine before it starts the run, so each upload can be
 * inspected as a request. The clock is moved by hand where a test has to get past the pause
 * between uploads.
 */
#include "framework/Logger.h"

#include "engine/Clock.h"
#include "engine/Frame.h"
#include "framework/EventManager.h"
#include "framework/Ports.h"
#include "framework/net/ServiceChoice.h"
#include "tests/Servers.h"
#include "tests/framework/TestRun.h"

using namespace Tavo;
using engine::LogType;
using testing::HasSubstr;

namespace {

struct Records : RecordPort {
    // Empty unless a test sets it; the upload then carries the temporary id instead.
    std::string GetAccountId() override { return account; }
    std::string GetTmpAccountId() override { return "temporary & odd"; }
    // The co_return is never reached, but it makes this function a coroutine. The exception
    // therefore arises inside the routine, as a failed transfer would, and not in a plain call.
    engine::Routine<bool> UploadLocalRecords(std::string directory) override {
        uploaded += directory;
        throw std::runtime_error("the line is dead");
        co_return true;
    }
    bool Flush() override { return true; }
    std::string account, uploaded;
};

class LoggerTest : public testing::Test {
protected:
    LoggerTest() {
        ServiceChoice::SetOwnService(server.Url(""));
        run.Start();
    }
    ~LoggerTest() { ServiceChoice::SetOwnService(""); }

    std::string File() const { return engine::ReadFile(Logger::GetLogPath()); }
    // Steps frames for up to five seconds until that many requests have come, then gives the
    // latest.
    httplib::Request WaitForUpload(size_t count) {
        EXPECT_TRUE(engine::StepUntil([&] { return server.Requests().size() >= count; }, 5));
        return server.Requests().back();
    }

    // Declared before the run and so destroyed after it: the server is still there while the run
    // ends.
    WebServer server;
    TestRun run;
};

TEST_F(LoggerTest, KeepsEveryEntryAtOnceAndAcrossRuns) {
    engine::Log("a goal");
    // Read straight from the disk with no flush in between, so the entry must already be written.
    EXPECT_THAT(File(), testing::EndsWith(" Log a goal\n"));
    engine::LogWarning("a card");
    // A warning has a further line naming the source file and line of the call; a plain entry ends
    // with its text.
    EXPECT_THAT(File(), testing::ContainsRegex(" Warning a card\n.*LoggerTest.cpp:[0-9]+\\)\n$"));
    Logger::DisableLogType(LogType::Log);
    engine::Log("a secret");
    engine::LogError("a fall");
    // The second run has to continue the file, as the entries of the first are looked for below.
    run.End();
    run.Start();
    EXPECT_THAT(File(), testing::AllOf(HasSubstr("a goal"), HasSubstr("a fall"), testing::Not(HasSubstr("a secret"))));
    EXPECT_EQ(Logger::GetLogSize(), File().size());
}

TEST_F(LoggerTest, UploadsTheEndOfTheFileAtMostEveryFiveSeconds) {
    // Three MiB of filler exceed the two MiB that are sent, so the beginning is cut and "the end"
    // survives.
    engine::Log("{}", std::string(3 << 20, 'x'));
    engine::Log("the end");
    // The & would split the parameter in two if it were not encoded.
    Environment::SetValue("channel_id", "google_play&more");
    Records records;
    // Of these two only one may reach the server; the final count of two requests confirms it.
    engine::Start(Logger::UploadLog(false, false));
    engine::Start(Logger::UploadLog(false, false));
    httplib::Request upload = WaitForUpload(1);
    EXPECT_EQ(upload.body.size(), 2u << 20);
    EXPECT_THAT(upload.body, testing::EndsWith("the end\n"));
    EXPECT_EQ(upload.get_param_value("game"), "Kickvale");
    EXPECT_EQ(upload.get_param_value("channel_id"), "google_play&more");
    EXPECT_EQ(upload.get_param_value("account_id"), "temporary & odd");

    EXPECT_FALSE(engine::RunToEnd(Logger::SendLog(false, false)));
    // Six seconds ahead is just past the limit that refused the call above.
    engine::Clock::SetByHand(engine::Clock::UnixMilliseconds() + 6000);
    EXPECT_TRUE(engine::RunToEnd(Logger::SendLog(true, false)));
    engine::Clock::UseDevice();
    EXPECT_EQ(WaitForUpload(2).get_param_value("account_id"), "999_9999_99999");
    EXPECT_EQ(server.Requests().size(), 2u);
}

TEST_F(LoggerTest, TheWaitingScreenClosesAlsoWhenTheSavesCannotBeSent) {
    std::vector<std::string> screens;
    EventListeners listeners;
    for (std::string event : {"UIOpenPanel", "UIClosePanel"})
        listeners.On(event, [&, event](const EventArgs& args) { screens.push_back(event + args.Get<std::string>(0)); });
    Records records;
    records.account = "0b0f4a52-7c1d-4c8e-9d3c-5a1f7a7d2f10";
    // The upload of the saves throws. SendLog must turn that into false and still close the screen
    // it opened.
    EXPECT_FALSE(engine::RunToEnd(Logger::SendLog(false, true)));
    engine::Step(0.01);
    // Directories are appended, so a second attempt would show as "PlayerPlayer".
    EXPECT_EQ(records.uploaded, "Player");
    EXPECT_THAT(screens, testing::ElementsAre("UIOpenPanelNetworkDelayUI", "UIClosePanelNetworkDelayUI"));
    EXPECT_THAT(File(), testing::Not(HasSubstr(records.account)));
}

} // namespace
