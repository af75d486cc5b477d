/*
 * Runs the game's own code for accounts, saves, rankings and logs against a live service, and
 * checks both the answers and what the service keeps. RequestsTest sends requests and mostly
 * compares the State in the answers. DevicesTest plays one account on several devices: a device is
 * a data folder, GoTo() ends the run and begins another one in that folder, Copy() merges and
 * uploads, and Copies() shows what a new device would get. Devices exchange careers only through
 * the service, so a test has to call Copy() before it goes to the next one. TracesOf() looks into
 * the databases themselves.
 */
#include "engine/Clock.h"
#include "persistence/AccountCareers.h"
#include "persistence/AccountCopies.h"
#include "persistence/CareerCopies.h"
#include "persistence/Ports.h"
#include "persistence/RecordManager.h"
#include "persistence/UnsentFiles.h"
#include "persistence/records/PlayerRecord.h"
#include "tests/Servers.h"
#include "tests/backend/ServiceTest.h"

#include <deque>
#include <set>

using namespace Kickvale;
using testing::ElementsAre;
using testing::SizeIs;

namespace {

class RequestsTest : public ServiceTest {
protected:
    // A clock set by hand would otherwise stand still for the tests that follow in the same
    // process.
    ~RequestsTest() override { engine::Clock::UseDevice(); }
    static int State(const Json& answer) { return TavoHttpService::State(answer); }
};

TEST_F(RequestsTest, TheRequestsOfTheGamesStartAreAnswered) {
    // The time is fixed because the first answer is compared letter by letter. It lies in October
    // 2025, which also decides who counts as an adult below.
    engine::Clock::SetByHand(1'760'000'000'123);
    EXPECT_EQ(Get("/time.php"), R"({"now":1760000000123})");
    EXPECT_EQ(Json::parse(Get("/is_chinese_ip.php")), Json({{"ip", "127.0.0.1"}, {"is_chinese_ip", false}}));
    EXPECT_TRUE(Json::parse(Get("/anti_addiction.php")).at("pass"));
    EXPECT_EQ(Ask("/api/config/recruit", {{"country", "DE"}}).at("text"), "");
    EXPECT_EQ(State(Ask("/api/appevent", {{"event_name", "login"}})), 0);
    // The digits 7 to 14 are the date of birth, and the last character is a check digit that may
    // be X or x. The third row has a wrong check digit and the fourth no name. The fifth person
    // was born in 2020 and is valid, but a child. The last row has a matching check digit, 6, but
    // claims the 31st of February.
    struct {
        const char *name, *id;
        bool valid, isAdult;
    } people[] = {{"Li", "11010519491231002X", true, true},   {"Li", "11010519491231002x", true, true},
                  {"Li", "110105194912310021", false, false}, {"", "11010519491231002X", false, false},
                  {"Li", "110105202001010015", true, false},  {"Li", "110105194902310026", false, false}};
    for (const auto& person : people) {
        std::string answer = Get(Url::WithQuery("/realname_verify.php", {{"name", person.name}, {"id", person.id}}));
        EXPECT_EQ(Json::parse(answer), Json({{"valid", person.valid}, {"is_adult", person.isAdult}})) << person.id;
    }
}
TEST_F(RequestsTest, AnOutsideAccountLeadsToTheAccountBoundToIt) {
    // The default user contains a dot, a slash and a letter outside ASCII, so each request also
    // shows that such an id survives the way to the service and back to the same binding.
    auto ask = [](const char* what, const char* account, const char* user = "u.1/é") {
        return AskAccounts(std::string("/Account/Google/") + what, {{"UserId", user},
                                                                    {"Name", "Ada"},
                                                                    {"AccountId", account},
                                                                    {"DeviceId", "phone"},
                                                                    {"Session", "123"},
                                                                    {"PublishId", "tavo"}});
    };
    // The states as this test meets them: 10002 when there is no binding to the account, 10001
    // when the user is bound to another account, 10003 when a login does not name the bound
    // account, and 100 for a request without a user. Binding the same pair twice is no error.
    EXPECT_EQ(State(ask("Login", "")), 10002);
    EXPECT_EQ(State(ask("CheckBind", "")), 10002);
    EXPECT_EQ(State(ask("Bind", Account)), 0);
    EXPECT_EQ(State(ask("Bind", Account)), 0);
    EXPECT_EQ(State(ask("Bind", Other)), 10001);
    EXPECT_EQ(State(ask("Bind", Other, "")), 100);
    EXPECT_EQ(State(ask("CheckBind", Other)), 10001);
    EXPECT_EQ(State(ask("Login", Other)), 10003);
    EXPECT_EQ(State(ask("Login", "")), 10003); // a name alone proves nothing

    Json login = ask("Login", Account);
    EXPECT_EQ(login.at("AccountId"), Account);
    EXPECT_EQ(login.at("DeviceId"), "phone");
    auto check = [&](const Json& session) {
        return State(AskAccounts("/Account/Session/Check", {{"AccountId", Account}, {"Session", session}}));
    };
    EXPECT_EQ(check(login.at("Session")), 0);
    // A reset gives out a new session and ends the old one, so the session of the login fails from
    // here on.
    Json fresh = AskAccounts("/Account/Session/Reset", {{"AccountId", Account}}).at("Session");
    EXPECT_EQ(check(login.at("Session")), 1002);
    EXPECT_EQ(check(fresh), 0);

    // A refused unbinding must leave the binding alone: the next line can still remove it, and
    // only then does a login find nothing.
    EXPECT_EQ(State(ask("Unbind", Other)), 10002);
    EXPECT_EQ(State(ask("Unbind", Account)), 0);
    EXPECT_EQ(State(ask("Login", "")), 10002);

    // The old service has to be gone before another one opens the same folder. The new one has its
    // own address, so the game must be told again.
    service.reset();
    backend::ServiceOptions trusting = options;
    trusting.trustsLogins = true;
    service = std::make_unique<backend::Service>(trusting);
    ServiceChoice::SetOwnService(service->Address());
    EXPECT_EQ(State(ask("Bind", Account)), 0);
    // The same request got 10003 above. With trustsLogins the user's name is enough, and the
    // answer supplies the account.
    EXPECT_EQ(ask("Login", "").at("AccountId"), Account);
}

// The account whose saves are copied.
struct Player : PlatformPort {
    std::string GetAccountId() override { return accountId; }
    std::optional<BoundAccount> GetBoundAccount() override { return {}; }
    void OnNewLogin(const std::string&, bool) override {}
    void OnNewRegister(const std::string&) override {}
    void GetDiamond(std::function<void(int)> done) override { done(0); }

    // The same id as ServiceTest::Account, which is protected there and cannot be named here.
    // Tests assign another id to switch accounts in the middle of a run.
    std::string accountId = "0f8fad5b-d9cb-469f-a165-70867728950e";
};

TEST_F(RequestsTest, SaveFilesComeBackAsTheyWentOut) {
    Player player;
    auto load = [](const char* dir, const char* file) {
        return engine::RunToEnd(RecordLogic::GetDataFromServerAsync(dir, file));
    };
    // Small files are sent as they are, large ones compressed, and a coach's files in one archive.
    std::string large = Tavo::PackRecord(Tavo::CodecUtils::RandomBytes(200'000)),
                zeros = Tavo::PackRecord(std::string(1'000, '\0'));
    struct {
        const char *dir, *file;
        std::string bytes;
    } files[] = {{"Player", "Save1", zeros},
                 {"Player", "Save2", large},
                 {"200000001", "User", large},
                 {"200000001/LeagueBattle/1001", "Round_5", zeros}};
    for (const auto& [dir, file, bytes] : files) {
        engine::WriteFile(saves / dir / (std::string(file) + ".json"), bytes);
        RecordLogic::AddUploadFiles(dir, file);
        // Before the upload the request succeeds but brings no bytes. A missing copy is thus told
        // apart from a service that cannot be reached.
        EXPECT_TRUE(load(dir, file).ok);
        EXPECT_FALSE(load(dir, file).bytes);
    }
    // Called once, after all files are listed, so that the two files of the coach can travel
    // together.
    RecordLogic::UploadFiles();
    for (const auto& [dir, file, bytes] : files)
        EXPECT_TRUE(engine::StepUntil([&] { return load(dir, file).bytes == bytes; }, 5)) << dir << file;

    // The copies belong to the account, so the same file name finds nothing under another one.
    player.accountId = Other;
    EXPECT_FALSE(load("Player", "Save1").bytes);
}

// An account on several devices. No device replaces the copies of another one.
class DevicesTest : public RequestsTest {
protected:
    // Ends the run, moves to the folder of the device and starts anew, as if the game were opened
    // there. A name used before leads back to that device's files, and the current name restarts
    // the game on it. What prepare writes is there before Init() reads the saves. The pointer to
    // the records is fetched anew for each run, so none from an earlier run should be kept.
    void GoTo(const char* device, const std::function<void()>& prepare = {}) {
        run.End();
        engine::Application::SetDataDirectory(run.directory / device);
        run.Start();
        if (prepare) prepare();
        records = &RecordManager::Instance();
        records->Init();
        EXPECT_TRUE(engine::RunToEnd(AccountCareers::MergeCopies()));
    }
    // Merges before it uploads, so that what is sent already takes account of the other devices.
    // It returns only when the uploads are over, and the next GoTo() cannot cut them off.
    static void Copy() {
        engine::Step(0);
        EXPECT_TRUE(engine::RunToEnd(AccountCareers::MergeCopies()));
        RecordLogic::UploadFiles();
        engine::RunToEnd(AccountCopies::WaitForAll());
    }
    // What changed is sent, but the service never gets it.
    void LoseCopy() {
        // Takes every request and answers with nothing. It lives only in this method, so the
        // uploads have to be over and the real address set again before it goes.
        WebServer elsewhere;
        elsewhere.Answer([](const auto&) { return ""; });
        ServiceChoice::SetOwnService(elsewhere.Url(""));
        RecordLogic::UploadFiles();
        engine::RunToEnd(AccountCopies::WaitForAll());
        ServiceChoice::SetOwnService(service->Address());
    }
    // The time of creation tells who the footballer is, and the age how far his career has come.
    // Copies() prints just these two, so "10: 19" is the footballer created at 10, now aged 19.
    static void SaveFootballer(int id, int64_t created, int age) {
        Kickvale::Record career;
        career.UserMini.CreateTime = created;
        career.UserMini.Age = age;
        RecordLogic::SaveData("Player", "Save" + std::to_string(id), career, true);
    }

    // What a device without careers can restore: when each footballer was created, and his age; each coach's file.
    std::multiset<std::string> Copies() {
        // Each call goes to a device that has never been used. The test stays on it afterwards and
        // needs a GoTo() before it continues elsewhere.
        GoTo(fmt::format("tablet{}", ++tablets).c_str());
        // A multiset keeps equal entries apart, so a career that was copied twice shows up.
        std::multiset<std::string> copies;
        for (const auto& [file, bytes] : engine::RunToEnd(CareerCopies::FetchAll())) {
            if (!file.starts_with("Player")) {
                copies.insert(bytes);
                continue;
            }
            auto career = Tavo::UnpackRecord<Kickvale::Record>(bytes);
            copies.insert(fmt::format("{}: {}", career.UserMini.CreateTime, career.UserMini.Age));
        }
        return copies;
    }

    Player player;
    RecordManager* records = nullptr;
    int tablets = 0;
};

TEST_F(DevicesTest, KeepAllCareersOfTheirAccountTogether) {
    // CreateNewChar() gives out an id but saves no career. Without the save there would be nothing
    // to copy.
    auto begin = [&] {
        records->CreateNewChar();
        SaveFootballer(records->RecordId, 0, 0);
        return records->RecordId;
    };
    GoTo("laptop");
    EXPECT_THAT(AccountCareers::IdsOnOtherDevices(), ElementsAre());
    int first = begin(), second = begin();
    records->UnlockByVideo();
    records->AddAchievementSave({.id = 7, .progress = 3});
    records->SaveAchievement();
    Copy();

    GoTo("phone");
    EXPECT_THAT(AccountCareers::IdsOnOtherDevices(), ElementsAre(first, second));
    EXPECT_EQ(records->GetUnlockedCount(), 1);
    int third = begin();
    // The phone has to know the ids of the laptop before it gives out its own, or two careers
    // would share one.
    EXPECT_THAT((std::set{first, second, third}), SizeIs(3));
    records->AddAchievementSave({.id = 8, .progress = 1});
    records->SaveAchievement();
    Copy();

    GoTo("laptop");
    EXPECT_THAT(AccountCareers::IdsOnOtherDevices(), ElementsAre(third));
    // The achievement saved here, 7, and the one from the phone, 8, are now together; neither list
    // has replaced the other.
    EXPECT_THAT(records->GetAchievementSave(), SizeIs(2));
    records->DeleteRecord(first);
    Copy();

    GoTo("tablet");
    // The deletion on the laptop has to reach a device that never had the career, in the list of
    // ids as well as in the copies.
    EXPECT_THAT(AccountCareers::IdsOnOtherDevices(), ElementsAre(second, third));
    EXPECT_THAT(engine::RunToEnd(CareerCopies::FetchAll()), SizeIs(2));
}

// Its copy has the targets of its own version.
TEST_F(DevicesTest, KeepWhatAnOlderGameHasCompleted) {
    static constexpr int WinToNil = 104012; // 6-0 was enough, 9-0 is needed now
    // Saved before Init(), so the laptop finds the file as an older game would have left it:
    // progress 6 of a target that was 6. The phone has to show 9, or the completed achievement
    // would be open again.
    GoTo("laptop", [] {
        AchievementSaveConfig old{.achievementSave = {{WinToNil, {.id = WinToNil, .progress = 6}}}};
        RecordLogic::SaveData("", "Achievement", old, true);
    });
    Copy();
    GoTo("phone");
    EXPECT_EQ(records->GetAchievementSave()[WinToNil].progress, 9);
}

// Earlier versions began to count at 1 on every device.
TEST_F(DevicesTest, KeepTwoCareersThatHaveTheSameId) {
    // Both devices save a footballer with id 1 and the same coach's id before they know of each
    // other. Only the times of creation, 10 and 20, tell the careers apart.
    for (auto [device, created] : {std::pair("laptop", 10), {"phone", 20}}) {
        GoTo(device, [created = created] {
            SaveFootballer(1, created, 18);
            RecordLogic::SaveData("200000001", "UserCreateData", TimeSaveData{created, 0}, true);
        });
        Copy();
    }
    for (auto [device, created] : {std::pair("laptop", 10), {"phone", 20}}) {
        GoTo(device);
        ASSERT_THAT(records->GetRecords(), SizeIs(1));
        ASSERT_THAT(records->GetCoachRecords(), SizeIs(1));
        // Asks for the id instead of using 1, because a merge may have given the career another
        // one. All four careers must then be there, the footballers with their new age of 19.
        SaveFootballer(records->GetRecords().front(), created, 19);
        Copy();
    }
    std::string first = Tavo::PackRecord(TimeSaveData{10, 0}), second = Tavo::PackRecord(TimeSaveData{20, 0});
    EXPECT_EQ(Copies(), (std::multiset<std::string>{"10: 19", "20: 19", first, second}));

    GoTo("phone");
    // Fills the slots before the restore, so that a slot which goes on showing its former
    // footballer is noticed after it.
    records->InitMiniRecords();
    EXPECT_TRUE(CareerCopies::Restore(engine::RunToEnd(CareerCopies::FetchAll())));
    records->Init();
    records->InitMiniRecords();
    std::set<int64_t> shown;
    for (int id : records->GetRecords())
        if (const UserMiniSaveData* slot = records->GetPlayerMiniSaveData(id)) shown.insert(slot->CreateTime);
    EXPECT_THAT(shown, ElementsAre(10, 20)) << "each slot shows its own footballer";
}

TEST_F(DevicesTest, KeepBothWhenACareerGoesOnOnTwoOfThem) {
    GoTo("laptop");
    records->CreateNewChar();
    int id = records->RecordId;
    SaveFootballer(id, 10, 18);
    Copy();
    GoTo("phone");
    EXPECT_TRUE(CareerCopies::Restore(engine::RunToEnd(CareerCopies::FetchAll())));
    GoTo("phone");
    // The restored career is on the phone, but whatever the phone tells the service about it gets
    // lost. After another start the phone must still take the career for the same one and keep its
    // id.
    LoseCopy();
    GoTo("phone");
    EXPECT_THAT(records->GetRecords(), ElementsAre(id));
    SaveFootballer(id, 10, 19);
    Copy();
    // One entry and not two: the phone continues the career it has restored, so its copy replaces
    // the one of age 18.
    EXPECT_EQ(Copies(), (std::multiset<std::string>{"10: 19"})) << "a restored career must keep its id";
    GoTo("laptop");
    // The laptop still has the career at age 18 and knows nothing of the phone's year. Its version
    // becomes a career of its own instead of replacing the phone's.
    SaveFootballer(records->GetRecords().front(), 10, 25);
    Copy();
    EXPECT_EQ(Copies(), (std::multiset<std::string>{"10: 19", "10: 25"}));
}

// Careers are played in short sittings: no run lasts until the next copy is due.
TEST_F(DevicesTest, SendInTheNextRunWhatTheLastOneCouldNot) {
    auto sendRest = [] {
        RecordLogic::UploadFiles();
        engine::RunToEnd(AccountCopies::WaitForAll());
    };
    std::vector<int> ids;
    GoTo("laptop");
    for (int64_t created : {10, 20}) {
        records->CreateNewChar();
        ids.push_back(records->RecordId);
        SaveFootballer(ids.back(), created, 18);
    }
    RecordLogic::SaveData("200000001", "UserCreateData", TimeSaveData{30, 0}, true);
    Copy();
    EXPECT_TRUE(UnsentFiles::Instance().IsEmpty());

    // Three changes without a Copy(): a footballer grown older, a coach's file and a deletion.
    // GoTo() ends the run at once, so the next one can know of them only from what was written to
    // disk.
    SaveFootballer(ids[0], 10, 19);
    RecordLogic::SaveData("200000001", "UserCreateData", TimeSaveData{31, 0}, true);
    records->DeleteRecord(ids[1]);
    GoTo("laptop");
    sendRest();
    std::string coach = Tavo::PackRecord(TimeSaveData{31, 0});
    EXPECT_EQ(Copies(), (std::multiset<std::string>{"10: 19", coach}));

    // A service that has lost everything gets everything again.
    service.reset();
    std::filesystem::remove_all(options.folder);
    service = std::make_unique<backend::Service>(options);
    ServiceChoice::SetOwnService(service->Address());
    EXPECT_EQ(Copies(), std::multiset<std::string>());
    // Nothing has changed on the laptop since its last upload. It has to notice that the service
    // no longer has what was sent.
    GoTo("laptop");
    sendRest();
    EXPECT_EQ(Copies(), (std::multiset<std::string>{"10: 19", coach}));
}

// A device that finds no copy forgets the career. It goes on where it is, and its copy comes later.
TEST_F(DevicesTest, KeepACareerWhoseCopyAnotherOneHasMissed) {
    GoTo("laptop");
    records->CreateNewChar();
    int id = records->RecordId;
    Copy(); // the career itself is not saved yet
    GoTo("phone");
    std::vector<int> lost;
    // The service lists the career but has no file for it, so the id comes back in lost and not
    // among the copies.
    EXPECT_TRUE(engine::RunToEnd(CareerCopies::FetchAll(&lost)).empty());
    EXPECT_THAT(lost, ElementsAre(id));
    AccountCareers::Delete(id);
    Copy();
    EXPECT_THAT(AccountCareers::IdsOnOtherDevices(), ElementsAre());
    // The career is saved before the merge of this start. Although the phone has deleted the id,
    // the laptop must keep the career and send it.
    GoTo("laptop", [&] { SaveFootballer(id, 10, 18); });
    Copy();
    EXPECT_EQ(Copies(), (std::multiset<std::string>{"10: 18"}));
}

// How many values in the service's databases contain this id.
int TracesOf(const std::filesystem::path& folder, const std::string& id) {
    // A deque does not move its elements when it grows, as a vector would, and being static it
    // outlives each store.
    static std::deque<std::string> statements; // the store keeps pointers to them
    int traces = 0;
    for (const char* file : {"service.db", "copies.db", "versus.db"}) {
        EXPECT_TRUE(std::filesystem::exists(folder / file)) << file;
        backend::Store store(folder / file, "");
        // Lists each column of each table, so tables added later are searched without a change
        // here. Names of tables and columns cannot be bound as parameters and are put into the
        // text, while the id is bound. A row counts once for each column that contains the id.
        for (const auto& [table, column] : store.Read<std::string, std::string>(
                 "SELECT t.name, c.name FROM sqlite_master t, pragma_table_info(t.name) c WHERE t.type = 'table'"))
            traces +=
                *store.Find<int>(statements.emplace_back(fmt::format(
                                     "SELECT count(*) FROM {} WHERE instr(CAST({} AS TEXT), ?) > 0", table, column)),
                                 id);
    }
    return traces;
}

TEST_F(RequestsTest, DeletingAnAccountRemovesAllItsDataAndNoOther) {
    Player player;
    std::map<std::string, std::string> owners;
    for (std::string account : {Account, Other}) {
        player.accountId = account;
        // Copies of saves are kept under this owner and not under the account's id. That is why
        // the deletion has to name both, and why the owner's traces are counted separately.
        owners[account] = AccountCopies::GetOwner();
        AskWallet("get", {{"account_id", account}, {"time", 0}});
        AskWallet("add", {{"account_id", account}, {"time", 0}, {"count", 1}, {"operate_id", "1"}, {"scene", 1}});
        Ask("/football/rank/global/Sync",
            {{"AccountId", account}, {"RoleId", 1}, {"Name", "Ada"}, {"Icon", "1"}, {"ShootInCount", 1}});
        AskAccounts("/Account/Google/Bind",
                    {{"UserId", "of " + account}, {"Name", "Ada"}, {"AccountId", account}, {"DeviceId", "phone"}});
        Ask("/api/appevent", {{"event_name", "login"}, {"account_id", account}});
        Ask("/versus/Club/create",
            {{"device_id", account}, {"accountId", account}, {"clubName", "Rovers"}, {"clubData", "QUJD"}});
        backend::Service::WantLog(options.folder, account);
        std::string answer;
        Tavo::HttpService::Post(ServiceChoice::Backend("/api/upload.php?account_id=") + account, "a log", answer, 5);
        // One file is sent alone, the other one in an archive.
        for (const char* dir : {"Player", "200000001"}) {
            engine::WriteFile(saves / dir / "Save1.json", Tavo::PackRecord("a career of " + account));
            RecordLogic::AddUploadFiles(dir, "Save1");
        }
        RecordLogic::UploadFiles();
        engine::RunToEnd(AccountCopies::WaitForAll());
    }
    int ofAccount = TracesOf(options.folder, Account), ofOther = TracesOf(options.folder, Other);
    EXPECT_GE(ofAccount, 12);
    // Both accounts did the same, so equal counts show that the search misses neither. The minimum
    // before it keeps the later zero from passing merely because nothing was stored.
    EXPECT_EQ(ofAccount, ofOther);
    // A footballer's career, a coach's career, and the list of its files
    EXPECT_EQ(TracesOf(options.folder, owners[Account]), 3);

    auto erase = [](const std::string& account, const std::string& owner) {
        return State(AskAccounts("/Account/Delete", {{"AccountId", account}, {"Copies", owner}}));
    };
    // Without the owner the copies could not be found, so the request is refused as a whole and
    // removes nothing.
    EXPECT_EQ(erase(Account, ""), 100);
    EXPECT_EQ(TracesOf(options.folder, Account), ofAccount);
    EXPECT_EQ(erase(Account, owners[Account]), 0);
    EXPECT_EQ(TracesOf(options.folder, Account), 0);
    EXPECT_EQ(TracesOf(options.folder, owners[Account]), 0);
    EXPECT_EQ(TracesOf(options.folder, Other), ofOther);
}

TEST_F(RequestsTest, RankingsAddUpTheSeasonsOfACareer) {
    auto sync = [](const char* board, const char* account, Json season) {
        Json entry = {{"AccountId", account}, {"RoleId", 1}, {"Name", account}, {"Icon", "12"}, {"Ver", 1}};
        // The fields of the season replace those of the same name, which lets the loop at the end
        // send other roles.
        entry.update(season);
        return State(Ask(std::string("/football/rank/") + board + "/Sync", entry));
    };
    auto get = [](const char* board, int nation, int role = 1) {
        return Ask(std::string("/football/rank/") + board + "/Get",
                   {{"Nation", nation}, {"AccountId", Account}, {"RoleId", role}});
    };
    auto names = [](const Json& answer) {
        std::vector<std::string> names;
        for (const Json& row : answer.at("RankList")) names.push_back(row.at("Name"));
        return names;
    };
    Json poor = {{"Nation", 4001}, {"ShootInCount", 5}, {"AssistantCount", 2}, {"ChampionCount", 0}};
    Json rich = {{"Nation", 4002}, {"ShootInCount", 1}, {"AssistantCount", 0}, {"ChampionCount", 1}};
    // Sent twice on purpose: two seasons of 5 and 2 add up to the 10 and 4 expected below.
    EXPECT_EQ(sync("global", Account, poor), 0);
    EXPECT_EQ(sync("global", Account, poor), 0);
    EXPECT_EQ(sync("global", Other, rich), 0);
    // A season with a million goals and a board that does not exist are both refused, and neither
    // may show in the ranking.
    EXPECT_EQ(sync("global", Other, {{"ShootInCount", 1'000'000}}), 100);
    EXPECT_EQ(sync("gobal", Other, rich), 100);

    Json board = get("global", 0);
    EXPECT_EQ(board.at("State"), 0);
    // One championship puts the second account first, although the other one has 10 goals against
    // 1.
    EXPECT_THAT(names(board), ElementsAre(Other, Account));
    EXPECT_THAT(names(get("global", 4001)), ElementsAre(Account));
    EXPECT_EQ(board.at("MyRankInfo").at("ShootInCount"), 10);
    EXPECT_EQ(board.at("MyRankInfo").at("AssistantCount"), 4);
    EXPECT_EQ(board.at("RankList").at(1).at("AccountId"), Account);
    EXPECT_EQ(board.at("RankList").at(0).at("AccountId"), ""); // an account id would give access to its diamonds
    EXPECT_TRUE(get("global", 0, 2).at("MyRankInfo").is_null());
    EXPECT_THAT(names(get("cl", 0)), ElementsAre());

    // Four scores of 80 add up to 320, while of the places 8, 16, 2 and 4 the best one, 2, is kept
    // as the first achievement.
    for (int place : {8, 16, 2, 4})
        EXPECT_EQ(sync("china", Account, {{"InnerScore", 80}, {"FirstAchievement", place}, {"SecondAchievement", 0}}),
                  0);
    // The entry was sent with role 1 and no nation, yet is found with role 77 and nation 4009:
    // this board has one entry for an account.
    Json own = get("china", 4009, 77).at("MyRankInfo");
    EXPECT_EQ(own.at("InnerScore"), 320);
    EXPECT_EQ(own.at("FirstAchievement"), 2);
    EXPECT_EQ(own.at("SecondAchievement"), 8);

    int last = 0;
    // Stops at the first refusal, which has to come within these 50 further roles because they all
    // arrive from one address.
    for (int role = 2; role <= 51 && last == 0; ++role) last = sync("global", Other, {{"RoleId", role}});
    EXPECT_EQ(last, 103) << "one address must not fill a board";
}

TEST_F(RequestsTest, ALogIsSentWhenItIsWanted) {
    auto wanted = [] { return Ask("/api/config/upload_log", {{"account_id", Account}}).at("index").get<int>(); };
    EXPECT_EQ(wanted(), 0);
    backend::Service::WantLog(options.folder, Account);
    EXPECT_EQ(wanted(), 1);
    std::string answer, log(2 * 1024 * 1024, 'x');
    // %ff stands for a byte that is not valid UTF-8. The service has to take the log in spite of
    // it, and in full length.
    EXPECT_TRUE(Tavo::HttpService::Post(ServiceChoice::Backend("/api/upload.php?game=%ff&account_id=").append(Account),
                                        log, answer, 5));
    Ask("/api/config/upload_log/complete", {{"account_id", Account}});
    EXPECT_EQ(wanted(), 0);
    backend::Store copies(options.folder / "copies.db", "");
    EXPECT_EQ(copies.Find<std::string>("SELECT text FROM logs WHERE account = ?", Account), log);
}

} // namespace
