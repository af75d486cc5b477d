/*
 * Sends wallet requests to a running service and compares the result code and diamond count that
 * come back. The requests go through Do, directly or by way of Cost and Add, except where a test
 * needs a list of purchases or a page of the service. Expected counts run on from one operation to
 * the next, so moving or removing one changes the numbers after it. After a restart, the address
 * of the new service has to be passed on before the next request.
 */
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "tests/backend/ServiceTest.h"

namespace {

class WalletTest : public ServiceTest {
protected:
    // A clock set by hand would stay set for later tests; the destructor gives it back even after
    // a fatal assertion.
    ~WalletTest() override { engine::Clock::UseDevice(); }

    // The state and the number of diamonds after an operation. `members` are added to those that every operation has.
    static std::pair<int, int> Do(const std::string& operation, Json members = Json::object(),
                                  const char* account = Account) {
        // The time is the same in each request, so the daily diamonds cannot depend on it; they
        // follow the clock that a test sets.
        Json request = {{"package_name", "game"}, {"account_id", account}, {"time", 4'000'000'000}};
        request.update(members);
        Json answer = AskWallet(operation, request);
        EXPECT_EQ(answer.value("account_id", account), account);
        // A missing key becomes -1, which is how a refusal without a count shows up as Result(100,
        // -1).
        return {answer.value(operation == "redeem" ? "status" : "state", -1), answer.value("count", -1)};
    }
    static std::pair<int, int> Cost(int cost, const char* id) {
        return Do("cost", {{"cost", cost}, {"reason", 12}, {"operate_id", id}, {"ext", id}});
    }
    static std::pair<int, int> Add(int count, const char* id) {
        return Do("add", {{"count", count}, {"scene", 1}, {"operate_id", id}});
    }
};

using Result = std::pair<int, int>;

TEST_F(WalletTest, EveryOperationCountsOnce) {
    EXPECT_EQ(Do("get"), Result(0, 300));
    EXPECT_EQ(Cost(100, "TREATMENT_1"), Result(0, 200));
    EXPECT_EQ(Cost(100, "TREATMENT_1"), Result(0, 200)); // as when the answer was lost
    // Only the difference to what this id has already paid is taken: 150 - 100 = 50, so 200
    // becomes 150. A lower price, as in the next line, gives nothing back.
    EXPECT_EQ(Cost(150, "TREATMENT_1"), Result(0, 150)); // a day later the price has changed
    EXPECT_EQ(Cost(1, "TREATMENT_1"), Result(0, 150));
    EXPECT_EQ(Cost(151, "COACH_POWER_1"), Result(103, 150));
    EXPECT_EQ(Add(300, "gift"), Result(0, 450));
    EXPECT_EQ(Add(300, "gift"), Result(107, 450));
    EXPECT_EQ(Add(201, "more"), Result(101, 450)); // more than games may give in a day
    // An id that has served for an addition cannot be used for a purchase.
    EXPECT_EQ(Cost(1, "gift"), Result(100, -1));
    EXPECT_EQ(Do("sync", {{"count", 120}}), Result(0, 570));
    EXPECT_EQ(Do("sync", {{"count", 120}}), Result(0, 570));
    EXPECT_EQ(Do("get", Json::object(), Other), Result(0, 300));

    // The old service must be gone before the new one is built, as the assignment alone would have
    // both alive on one folder for a moment. The purchase is still known afterwards, so 570 stays
    // untouched.
    service.reset();
    service = std::make_unique<backend::Service>(options);
    ServiceChoice::SetOwnService(service->Address());
    EXPECT_EQ(Cost(150, "TREATMENT_1"), Result(0, 570));
}

TEST_F(WalletTest, APurchaseIsPaidBackOnceAndInFull) {
    backend::Service::AddCode(options.folder, "RICH", 2'000, 1);
    EXPECT_EQ(Do("redeem", {{"redeem", "RICH"}}), Result(0, 2300));
    EXPECT_EQ(Cost(1800, "SEASON_CD_1"), Result(0, 500));
    // The refusal also closes the id: when the purchase itself arrives late, in the loop below, it
    // gets 107 and costs nothing.
    EXPECT_EQ(Add(30, "SEASON_CD_2_BACK"), Result(107, 500)); // no such purchase was made
    // What was paid comes back, not what is asked for: 500 + 1800 = 2300. The daily limit on gifts
    // does not apply to it.
    EXPECT_EQ(Add(1801, "SEASON_CD_1_BACK"), Result(0, 2300));
    EXPECT_EQ(Add(1800, "SEASON_CD_1_BACK"), Result(107, 2300));
    for (const char* late : {"SEASON_CD_1", "SEASON_CD_2"}) EXPECT_EQ(Cost(30, late), Result(107, 2300));
}

// One device has paid and does not know it. Another one delivers the goods, or the first one asks for its diamonds.
TEST_F(WalletTest, APurchaseForAClubIsEitherDeliveredOrPaidBack) {
    auto buy = [](const char* id) {
        return Do("cost", {{"cost", 10}, {"reason", 16}, {"operate_id", id}, {"club", 7}});
    };
    auto deliveries = [](int club) {
        Json answer = AskWallet("deliveries", {{"account_id", Account}, {"club", club}});
        return answer.at("purchases");
    };
    EXPECT_EQ(buy("first"), Result(0, 290));
    EXPECT_EQ(buy("first"), Result(0, 290));
    EXPECT_EQ(buy("second"), Result(0, 280));
    EXPECT_EQ(Cost(10, "potion"), Result(0, 270));
    EXPECT_EQ(Add(10, "second_BACK"), Result(0, 280));
    EXPECT_EQ(deliveries(8), Json::array());
    for (int time = 0; time < 2; ++time) // the device that has asked may be killed
        EXPECT_EQ(deliveries(7).dump(), R"([{"operate_id":"first","reason":16,"cost":10}])");
    // Once a purchase has been listed for delivery its refund is refused, before and after the
    // delivery is confirmed, so nobody gets both goods and diamonds. "second" was paid back before
    // the listing and so is not in it.
    EXPECT_EQ(Add(10, "first_BACK"), Result(107, 280));
    EXPECT_EQ(buy("first"), Result(107, 280)) << "a purchase that was paid back must not be repeated under its id";
    EXPECT_EQ(Do("delivered", {{"operate_id", "first"}}), Result(0, 280));
    EXPECT_EQ(deliveries(7), Json::array());
    EXPECT_EQ(Add(10, "first_BACK"), Result(107, 280));
}

TEST_F(WalletTest, EachNewDayBringsDiamondsUpToALimit) {
    // The division rounds down to midnight UTC, and twelve hours are added. Taking off the zone's
    // offset below makes it local noon, where a clock change of an hour cannot alter the date.
    constexpr int64_t Noon = 1'760'000'000'000 / 86'400'000 * 86'400'000 + 43'200'000;
    auto onDay = [&](int day) {
        int64_t zone = engine::Clock::ZoneOffset(Noon / 1000) * 1000;
        engine::Clock::SetByHand(Noon - zone + day * 86'400'000LL);
        return Do("get").second;
    };
    EXPECT_EQ(onDay(0), 300);
    EXPECT_EQ(onDay(1), 400);
    EXPECT_EQ(onDay(1), 400);
    EXPECT_EQ(onDay(900), 500); // only days on which the player plays count
    // Going back brings nothing, but days are counted from the earlier date again, so day 3 adds
    // 100.
    EXPECT_EQ(onDay(2), 500);   // the clock was wrong before, and need not reach that date again
    EXPECT_EQ(onDay(3), 600);
    for (int day = 4; day < 9; ++day) onDay(day);
    EXPECT_EQ(onDay(9), 1000);
    EXPECT_EQ(Add(77, "gift"), Result(0, 1077));
    // The limit of 1000 stops only the daily diamonds: 1077 is not cut down, and 977 later gets
    // just the missing 23.
    EXPECT_EQ(onDay(10), 1077);
    EXPECT_EQ(Cost(100, "a"), Result(0, 977));
    EXPECT_EQ(onDay(11), 1000);
}

TEST_F(WalletTest, ACodeIsGoodOnceForEachAccount) {
    EXPECT_EQ(Get("/online/football/environment.php"), "{}");
    backend::Service::AddCode(options.folder, "KICKOFF", 250, 100);
    backend::Service::AddCode(options.folder, "FIRST'; DROP TABLE codes", 5, 1);
    EXPECT_EQ(Get("/online/football/environment.php"), fmt::format(R"({{"enable_redeem":"{}"}})", engine::Application::Version));
    EXPECT_EQ(Do("redeem", {{"redeem", "KICKOF"}}), Result(100, 300));
    EXPECT_EQ(Do("redeem", {{"redeem", "KICKOFF"}}), Result(0, 550));
    EXPECT_EQ(Do("redeem", {{"redeem", "KICKOFF"}}), Result(122, 550));
    // The quote would end a string if the code were pasted into an SQL statement. This code has a
    // single use, so the other account leaves none for the next line.
    EXPECT_EQ(Do("redeem", {{"redeem", "FIRST'; DROP TABLE codes"}}, Other), Result(0, 305));
    EXPECT_EQ(Do("redeem", {{"redeem", "FIRST'; DROP TABLE codes"}}), Result(122, 550));
}

TEST_F(WalletTest, PurchasesGoOnAfterAPageOfTheDatabaseIsDamaged) {
    constexpr size_t Page = 4096;
    EXPECT_EQ(Cost(10, "a"), Result(0, 290));
    int kept = 0;
    service.reset();
    std::string sound = engine::ReadFile(options.folder / "service.db");
    ASSERT_GT(sound.size(), 5 * Page);
    engine::SetTerminalLog({});
    for (size_t page = 0; page < sound.size(); page += Page) {
        // Each round starts from the sound copy, so neither the damage nor the purchase "b"
        // carries over.
        std::string damaged = sound;
        damaged.replace(page, Page, std::string(Page, '\xa5'));
        engine::WriteFile(options.folder / "service.db", damaged);
        service = std::make_unique<backend::Service>(options);
        ServiceChoice::SetOwnService(service->Address());
        auto [state, diamonds] = Cost(10, "b");
        EXPECT_EQ(state, 0) << page / Page;
        // A wallet that survived goes from 290 to 280, while a new one would end at 300 - 10 =
        // 290.
        kept += diamonds == 280;
        service.reset();
    }
    engine::SetTerminalLog(engine::LogType::Warning);
    EXPECT_TRUE(std::filesystem::exists(options.folder / "service.db.damaged"));
    EXPECT_EQ(kept, std::ssize(sound) / Page - 2); // all but the pages with the list of tables and with the wallet
}

TEST_F(WalletTest, SettingsDecideWhatANewWalletHolds) {
    int count = 0;
    // Each start asks for another account, because a wallet that exists already would not show the
    // new setting.
    auto start = [&](const char* settings) { // starts the service, and returns the diamonds of a new account
        engine::WriteFile(options.folder / "settings.json", settings);
        service = std::make_unique<backend::Service>(options);
        ServiceChoice::SetOwnService(service->Address());
        return Do("get", Json::object(), fmt::format("{:032}", ++count).c_str()).second;
    };
    EXPECT_EQ(start(R"({"new_wallet": 7, "environment": {"enable_banner": true}})"), 7);
    EXPECT_EQ(Get("/online/football/environment.php"), R"({"enable_banner":true})");
    EXPECT_EQ(start(R"({"new_wallet": 7, "new_walet": 8})"), 7);
    // The missing brace makes the whole text invalid, so even the readable 7 is dropped for the
    // default.
    EXPECT_EQ(start(R"({"new_wallet": 7)"), backend::Settings().new_wallet);
    EXPECT_EQ(run.problems.size(), 2u);

    service.reset();
    engine::WriteFile(options.folder / "service.db", std::string(10'000, '?'));
    EXPECT_EQ(start("{}"), backend::Settings().new_wallet);
    EXPECT_TRUE(std::filesystem::exists(options.folder / "service.db.damaged"));
}

} // namespace
