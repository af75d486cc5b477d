/*
 * Saves files through RecordLogic and checks which copies reach a local web server that plays the
 * storage service. The fixture points the service choice at this server, and its platform supplies
 * the account under whose name the copies go out. A test saves, starts the upload, and then
 * collects the new requests with WaitForRequests, which also steps the engine until they are done.
 * Requests are counted from the last collection, so a test must collect what one step sent before
 * it checks the next.
 */
#include "framework/Codecs.h"
#include "framework/EventManager.h"
#include "framework/Keys.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/Account.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveFolder.h"
#include "persistence/records/PlayerRecord.h"
#include "tests/Servers.h"
#include "tests/persistence/SaveTest.h"

using namespace Kickvale;
using testing::ElementsAre;

namespace {

// The platform of a device. It records logins and new accounts.
struct Platform : PlatformPort {
    std::string GetAccountId() override { return accountId; }
    std::optional<BoundAccount> GetBoundAccount() override { return {}; }
    void OnNewLogin(const std::string& id, bool first) override {
        heard.push_back((first ? "first login " : "login ") + id);
    }
    void OnNewRegister(const std::string& id) override { heard.push_back("register " + id); }
    void GetDiamond(std::function<void(int)> done) override { done(0); }

    std::string accountId = "a-b_c.9";
    std::vector<std::string> heard;
};

class CopiesTest : public SaveTest {
protected:
    // The members exist before this body runs, so the server can already give its address. The
    // first uploads are collected here, or they would be counted among the requests of each test.
    CopiesTest() {
        Tavo::ServiceChoice::SetOwnService(backend.Url(""));
        RecordManager::Instance().Init();
        engine::Step(0);
        RecordLogic::UploadFiles();
        WaitForRequests(2); // the new configuration and achievements
    }
    // The choice is static and outlives the fixture, so the address of this server must not stay
    // in it.
    ~CopiesTest() override { Tavo::ServiceChoice::SetOwnService(""); }

    // Waits for `count` requests. Returns all that have arrived since the last call.
    std::vector<httplib::Request> WaitForRequests(size_t count) {
        // After the constructor _seen is 2, so a count of 1 waits for the third request. The wait
        // has a time limit and more requests may follow, so callers must check the size of the
        // result.
        engine::StepUntil([&] { return backend.Requests().size() >= _seen + count; }, 5);
        engine::Step(0.01);
        // Also waits for requests that were not expected
        engine::StepUntil([] { return !Tavo::HttpService::IsBusy(); }, 5);
        for (int i = 0; i < 3; ++i) engine::Step(0.01);
        auto requests = backend.Requests();
        requests.erase(requests.begin(), requests.begin() + static_cast<ptrdiff_t>(_seen));
        _seen += requests.size();
        return requests;
    }

    WebServer backend;
    Platform platform;

private:
    size_t _seen = 0;
};

TEST_F(CopiesTest, SavedFilesGoOutOnceSignedAndUnderTheNameOfTheAccount) {
    RecordLogic::SaveData("Player", "Save3", TimeSaveData{1, 2}, true);
    RecordLogic::SaveData("Versus9", "market_data", TimeSaveData{1, 2}, false);
    // Two files are saved and the upload is started twice, yet one request is expected: the file
    // saved with false stays at home, and the second upload finds nothing left.
    RecordLogic::UploadFiles();
    RecordLogic::UploadFiles();
    auto requests = WaitForRequests(1);
    ASSERT_EQ(requests.size(), 1u);
    EXPECT_EQ(requests[0].path, "/storage/save");
    EXPECT_EQ(requests[0].body, "\x92\x01\x02");
    // The name is a hash of account, folder and file run together. The account a-b_c.9 loses its
    // punctuation and becomes abc9.
    std::string name = Tavo::CodecUtils::Hex(Tavo::CodecUtils::Md5("abc9PlayerSave3"));
    EXPECT_EQ(requests[0].get_param_value("file_name"), name);
    // The signature covers the name and the hash of the body, so it fits this one file with this
    // content.
    EXPECT_EQ(requests[0].get_param_value("sign"),
              Tavo::TavoHttpService::Sign(name + Tavo::CodecUtils::Hex(Tavo::CodecUtils::Md5("\x92\x01\x02"))));

    // Without an account there is no name to store a copy under, so nothing may go out.
    platform.accountId.clear();
    RecordLogic::SaveData("Player", "Save3", TimeSaveData{3, 4}, true);
    RecordLogic::UploadFiles();
    EXPECT_TRUE(WaitForRequests(0).empty());
}

TEST_F(CopiesTest, FilesThatTheServiceRefusedAreSentAgain) {
    backend.Answer([](const auto&) { return "HTTP 500"; });
    RecordLogic::SaveData("Player", "Save1", TimeSaveData{1, 2}, true);
    RecordLogic::SaveData("200000001", "UserData", TimeSaveData{1, 2}, true);
    RecordLogic::UploadFiles();
    EXPECT_EQ(WaitForRequests(2).size(), 2u);
    // The wait above has seen both requests end, so the refusals are known before the next upload
    // starts. That one must send both files again, and the third none.
    backend.Answer([](const auto&) { return ""; });
    RecordLogic::UploadFiles();
    EXPECT_EQ(WaitForRequests(2).size(), 2u);
    RecordLogic::UploadFiles();
    EXPECT_TRUE(WaitForRequests(0).empty());
}

// The game was killed before it could send them.
TEST_F(CopiesTest, ADamagedSaveDoesNotReplaceItsLastGoodCopy) {
    for (const char* file : {"Save1", "Save2"}) RecordLogic::SaveData("Player", file, TimeSaveData{1, 2}, true);
    // Finishes the writes of the good saves first, so that none of them can replace the damaged
    // bytes below.
    EXPECT_TRUE(SaveFolder::Instance().Flush());
    engine::WriteFile(saves / "Player/Save1.json", std::string(3, '\0'));
    RecordLogic::UploadFiles();
    auto requests = WaitForRequests(1);
    ASSERT_EQ(requests.size(), 1u);
    EXPECT_EQ(requests[0].body, "\x92\x01\x02");
}

TEST_F(CopiesTest, SavesOfTheFirstVersionsAreCopiedToo) {
    const std::string text = R"({"Time": 1})";
    for (const std::string& bytes : {text, Tavo::DesEncryptor::Encrypt(text, Tavo::Keys::Data)}) {
        engine::WriteFile(saves / "Player/Save1.json", bytes);
        // The file was written past RecordLogic, which therefore has to be told about it. It must
        // arrive byte for byte, whether plain or encrypted.
        RecordLogic::AddUploadFiles("Player", "Save1");
        RecordLogic::UploadFiles();
        auto requests = WaitForRequests(1);
        ASSERT_EQ(requests.size(), 1u);
        EXPECT_EQ(requests[0].body, bytes);
    }
}

TEST_F(CopiesTest, ManyFilesGoTogetherAndLargeOnesArePacked) {
    MessageSaveData large;
    large.Message.assign(200'000, 'x');
    for (const char* file : {"a", "b", "c", "d"}) RecordLogic::SaveData("200000001", file, large, true);
    RecordLogic::SaveData("Player", "Save1", large, true);
    RecordLogic::UploadFiles();
    auto requests = WaitForRequests(3); // three files, one file, the footballer's career
    ASSERT_EQ(requests.size(), 3u);
    // The checks are the same for all three, so the order of arrival does not matter. A ZIP
    // archive begins with "PK".
    for (const auto& request : requests) {
        EXPECT_EQ(request.path, "/storage/saveZip");
        EXPECT_TRUE(request.body.starts_with("PK"));
    }
}

TEST_F(CopiesTest, AFolderGoesOutAgainOnlyWhenItHasChanged) {
    auto copy = [] { return engine::RunToEnd(RecordLogic::AsyncSaveDir("200000001")); };
    EXPECT_TRUE(copy()); // the folder does not exist
    RecordLogic::SaveData("200000001/LeagueBattle/1001", "Round_5", TimeSaveData{1, 2});
    EXPECT_TRUE(copy());
    EXPECT_TRUE(copy());
    // Three copies were made by now, but the missing folder and the unchanged one must have sent
    // nothing.
    EXPECT_EQ(WaitForRequests(1).size(), 1u);
    RecordLogic::SaveData("200000001", "UserData", TimeSaveData{3, 4});
    EXPECT_TRUE(copy());
    EXPECT_EQ(WaitForRequests(1).size(), 1u);
    // The folder is the same as before, but the new account has no copy of it yet.
    platform.accountId = "another";
    EXPECT_TRUE(copy());
    EXPECT_EQ(WaitForRequests(1).size(), 1u);

    EXPECT_TRUE(SaveFolder::Instance().Flush());
    engine::WriteFile(saves / "200000001/UserData.json", std::string(3, '\0')); // its last good copy stays
    EXPECT_TRUE(copy());
    auto requests = WaitForRequests(1);
    ASSERT_EQ(requests.size(), 1u);
    // The damaged file would appear under this name, so its absence shows that it was left out
    // while the rest of the folder was sent.
    EXPECT_EQ(requests[0].body.find(RecordLogic::Md5FilePath("another", "200000001", "UserData")), std::string::npos);
}

TEST_F(CopiesTest, EveryCareerIsCopiedAndTheProgressTold) {
    RecordManager& records = RecordManager::Instance();
    std::vector<int> ids;
    for (const char* dir : {"", "Player"}) {
        records.CreateNewChar();
        ids.push_back(records.RecordId);
        RecordLogic::SaveData(dir, "Save" + std::to_string(records.RecordId), Record());
    }
    RecordLogic::SaveData(std::to_string(records.CreateNewCoach()), "UserData", TimeSaveData());
    std::vector<std::string> progress;
    // Declared after progress, so the listener that writes to it is gone before the list is.
    Tavo::EventListeners listeners;
    listeners.On(RecordManager::ProgressEvent,
                 [&](const Tavo::EventArgs& args) { progress.push_back(args.Get<std::string>(0)); });
    EXPECT_TRUE(engine::RunToEnd(records.UploadLocalRecords("Player")));
    engine::Step(0);
    // Three careers take six steps, and the percentages are rounded down: 1 of 6 is 16%, 4 of 6
    // are 66%. The last step is not told as 100%.
    EXPECT_THAT(progress, ElementsAre("16%", "33%", "50%", "66%", "83%"));
    EXPECT_EQ(WaitForRequests(12).size(), 12u); // six of them ask for the copies of other devices
    EXPECT_TRUE(std::ranges::all_of(ids, [&](int id) { return records.HasMiniRecords(id); }));
    engine::WriteFile(saves / "Player" / fmt::format("Save{}.json", ids[0]),
                      "damaged"); // cannot be copied, but must not stop the others
    EXPECT_TRUE(engine::RunToEnd(records.UploadLocalRecords("Player")));
}

TEST_F(CopiesTest, AMissingCopyIsNoFailure) {
    auto load = [] { return engine::RunToEnd(RecordLogic::GetDataFromServerAsync("Player", "Save1")); };
    backend.Answer([](const auto&) { return "\x92\x01\x02"; });
    EXPECT_EQ(load().bytes, "\x92\x01\x02");
    // Neither status brings any bytes, so only ok tells them apart: 499 means that there is no
    // copy, 500 that the question failed.
    for (auto [status, ok] : {std::pair("499 None", true), {"500 Error", false}}) {
        RawServer raw(std::string("HTTP/1.1 ") + status + "\r\nContent-Length: 0\r\nConnection: close\r\n\r\n");
        // Each server lives for one round and has a port of its own, so the address must be set
        // anew.
        Tavo::ServiceChoice::SetOwnService("http://127.0.0.1:" + std::to_string(raw.port));
        auto copy = load();
        EXPECT_EQ(copy.ok, ok) << status;
        EXPECT_FALSE(copy.bytes);
    }
}

TEST_F(CopiesTest, ADeviceWithoutAnAccountFileIsNew) {
    Account::Instance().Load();
    Account::Instance().Load();
    // Loading alone leaves no account file behind, so the second load finds a new device again.
    EXPECT_THAT(platform.heard,
                ElementsAre("register a-b_c.9", "first login a-b_c.9", "register a-b_c.9", "first login a-b_c.9"));
    platform.heard.clear();
    RecordLogic::SaveText("", "Account", AccountSaveData{"", 120});
    Account::Instance().Load();
    // The saved 120 can be spent to the last diamond, but not one more.
    EXPECT_TRUE(Account::Instance().CanCostDiamond(120));
    EXPECT_FALSE(Account::Instance().CanCostDiamond(121));
    RecordManager::Instance().SaveDiamondHasSynced();
    Account::Instance().Load();
    RecordManager::Instance().SetAccountId(""); // as when the game was killed while it deleted an account
    Account::Instance().Load();
    // An account file with an empty ID still marks a known device, so none of the three loads
    // registers it again.
    EXPECT_THAT(platform.heard, ElementsAre("login a-b_c.9", "login a-b_c.9", "login a-b_c.9"));
}

} // namespace
