/*
 * Spoils a service's database of clubs, or the folder around it, and checks what the next start
 * makes of it. The fixture stops the service it inherits, fills the database and closes it again.
 * A test then damages the file, calls Start() and asks Count() and IsRepaired() for the outcome.
 * What passes from one step to the next is the folder on disk, so the order of closing, damaging
 * and starting decides what a test shows.
 */
#include "backend/FolderLock.h"
#include "backend/Store.h"
#include "engine/Clock.h"
#include "tests/backend/Program.h"
#include "tests/backend/ServiceTest.h"
#include "tests/persistence/FullDisk.h"

#include <functional>
#include <future>

#include <linux/capability.h>
#include <sys/syscall.h>

namespace fs = std::filesystem;

namespace {

// A service whose database of clubs has a damaged page.
class RepairTest : public ServiceTest {
protected:
    static constexpr int64_t Clubs = 2'000;
    // Damage() finds and overwrites a whole page by this size, so it has to be the page size of
    // the database.
    static constexpr size_t Page = 4096;

    RepairTest() {
        service.reset();
        backend::Store store(file, "");
        store.InTransaction([&] {
            for (int64_t club = 0; club < Clubs; ++club) {
                store.Run("INSERT INTO clubs (device, account, created) VALUES (?, '', ?)", std::to_string(club),
                          engine::Clock::UnixMilliseconds() / 1000);
                // A text of two pages does not fit beside its row, so SQLite moves most of it to
                // overflow pages. Damage() hits one of those, and the clubs themselves stay
                // readable. last_insert_rowid() is the club of the statement before, so no other
                // insert may come between the two.
                store.Run("INSERT INTO records VALUES (last_insert_rowid(), 0, ?)", std::string(2 * Page, 'a'));
            }
        });
        engine::SetTerminalLog({});
    }
    ~RepairTest() override { engine::SetTerminalLog(engine::LogType::Warning); }

    // Writes into the file itself, as a bad disk does.
    void Damage() const {
        // The division rounds down to the page in which the run of letters begins: a run found at
        // byte 10,000 gives page 2, and the write starts at byte 8,192.
        size_t page = engine::ReadFile(file).find(std::string(Page / 2, 'a')) / Page;
        std::fstream(file).seekp(static_cast<std::streamoff>(page * Page)).write(std::string(Page, '?').data(), Page);
    }
    // The new service is built before the old one is destroyed. A test has to reset the old one
    // first, or both use the folder at once.
    void Start() { service = std::make_unique<backend::Service>(options); }
    int64_t Count() const { return *backend::Store(file, "").Find<int64_t>("SELECT count(*) FROM clubs"); }
    // The file stays after a repair, so a test with several starts has to remove it to tell which
    // of them repaired.
    bool IsRepaired() const { return fs::exists(file.string() + ".damaged"); }

    const fs::path file = options.folder / "versus.db";
};

TEST_F(RepairTest, ARepairThatIsCutShortLosesNothing) {
    Damage();
    const std::string damaged = engine::ReadFile(file);
    auto program = fs::read_symlink("/proc/self/exe").parent_path() / "kickvale-service";
    for (int milliseconds = 50; milliseconds <= 400; milliseconds += 50) {
        engine::WriteFile(file, damaged);
        // SIGKILL leaves the program no chance to tidy up. The eight rounds end it after 0.05 to
        // 0.4 seconds, so the cut falls at different moments.
        std::string start = fmt::format(R"(timeout -s KILL {} "{}" --port 0 --data "{}" >&- 2>&-)",
                                        milliseconds / 1000.0, program.native(), options.folder.native());
        ASSERT_NE(std::system(start.c_str()), -1);
        Start();
        EXPECT_EQ(Count(), Clubs) << milliseconds;
        service.reset();
    }
    EXPECT_TRUE(IsRepaired());
}

TEST_F(RepairTest, AFullDiskChangesNothing) {
    Damage();
    const std::string damaged = engine::ReadFile(file);
    {
        // Ends with its block, so the second Start() has the whole disk again.
        FullDisk full(damaged.size() / 2);
        EXPECT_THROW(Start(), std::runtime_error);
    }
    // EXPECT_EQ would print both contents on a failure, more than 16 MB each.
    EXPECT_TRUE(engine::ReadFile(file) == damaged);
    EXPECT_FALSE(IsRepaired());
    Start();
    EXPECT_EQ(Count(), Clubs);
    EXPECT_TRUE(IsRepaired());
}

TEST_F(RepairTest, AServiceLeavesTheFilesOfAnotherAlone) {
    {
        Program first(options.folder);
        // Has to come after the first program's start, which would otherwise meet the damage
        // itself. The second one must still come up with an address.
        Damage();
        Program second(options.folder);
        EXPECT_NE(second.address, "");
        EXPECT_FALSE(IsRepaired());
    }
    Start();
    EXPECT_TRUE(IsRepaired());
}

// As after a copy that was cut short.
TEST_F(RepairTest, AFileWithoutItsEndLosesOnlyWhatStoodThere) {
    fs::resize_file(file, fs::file_size(file) - Page);
    Start();
    EXPECT_TRUE(IsRepaired());
    EXPECT_EQ(Count(), Clubs);
}

// After a crash the latest changes stand only in SQLite's write-ahead log.
TEST_F(RepairTest, AFileThatHasLostMostOfItKeepsItsLatestChanges) {
    const fs::path log = file.string() + "-wal", crashed = options.folder / "crashed";
    {
        backend::Store store(file, "");
        store.Run("INSERT INTO clubs (device, account, created) VALUES ('newest', '', 0)");
        // Closing the last connection moves the log into the database and deletes it. The copy is
        // therefore taken while the store is open, and gets the log's name only after the store is
        // closed.
        fs::copy(log, crashed);
    }
    fs::rename(crashed, log);
    fs::resize_file(file, fs::file_size(file) / 2);
    Start();
    EXPECT_TRUE(IsRepaired());
    EXPECT_EQ(backend::Store(file, "").Find<int>("SELECT 1 FROM clubs WHERE device = 'newest'"), 1);
}

// SQLite's own checks find hardly any of these.
TEST_F(RepairTest, AWrongLetterCostsNoClub) {
    const std::string sound = engine::ReadFile(file);
    for (std::string right :
         {"number INTEGER NOT NULL", "moves INTEGER", "account TEXT NOT NULL, created", "TABLE clubs"}) {
        std::string damaged = sound, wrong = right;
        // Turns "number" into "nvmber" and "TABLE" into "TBBLE". The length stays the same, so
        // nothing else in the file moves.
        ++wrong[1];
        damaged.replace(damaged.find(right), right.size(), wrong);
        engine::WriteFile(file, damaged);
        fs::remove(file.string() + ".damaged");
        Start();
        EXPECT_TRUE(IsRepaired()) << right;
        EXPECT_EQ(Count(), Clubs) << right;
        service.reset();
    }
    {
        backend::Store store(file, "");
        store.Run("PRAGMA foreign_keys = OFF");
        store.Run("INSERT INTO numbers VALUES ('no number', 0, 1)");
    }
    Start();
    EXPECT_EQ(Count(), Clubs);
}

// As after a start as root, which leaves a file that others cannot open.
TEST_F(RepairTest, AServiceThatCannotOpenItsLockMakesANewOne) {
    Damage();
    const fs::path lock = options.folder / "running";
    fs::remove(lock);
    fs::create_symlink(lock, lock); // not even root can open it
    Start();
    EXPECT_TRUE(IsRepaired());
}

TEST_F(RepairTest, AServiceTellsWhyItCannotUseAFolder) {
    try {
        backend::FolderLock lock("/sys"); // not even root can write there
        FAIL();
    } catch (const std::system_error& error) {
        EXPECT_NE(error.code(), std::errc::no_such_file_or_directory);
    }
}

// Does it with the rights of a usual user. Root may also write into files that are read-only.
void AsUsualUser(const std::function<void()>& work) {
    // Linux keeps capabilities per thread, and those given up do not come back. A thread of its
    // own loses them and ends, while the test keeps its rights. get() waits for it and passes on
    // what the work throws.
    std::async(std::launch::async, [&] {
        __user_cap_header_struct thisThread{_LINUX_CAPABILITY_VERSION_3, 0};
        __user_cap_data_struct none[_LINUX_CAPABILITY_U32S_3]{};
        ASSERT_EQ(::syscall(SYS_capset, &thisThread, none), 0);
        work();
    }).get();
}

// As after copying them back from a backup.
TEST_F(RepairTest, SoundDatabasesMayBeReadOnly) {
    for (const fs::directory_entry& each : fs::directory_iterator(options.folder))
        fs::permissions(each, fs::perms::owner_read);
    fs::permissions(options.folder, fs::perms::owner_read | fs::perms::owner_exec);
    AsUsualUser([this] {
        try {
            Start();
            FAIL();
        } catch (const std::runtime_error& error) {
            EXPECT_THAT(error.what(), testing::Not(testing::HasSubstr("damaged"))) << "only the folder is in the way";
        }
    });
    fs::permissions(options.folder, fs::perms::owner_all);
    AsUsualUser([this] { Start(); });
    EXPECT_FALSE(IsRepaired());
    EXPECT_EQ(Count(), Clubs);
    // The address set by ServiceTest belonged to the service that the constructor has stopped.
    ServiceChoice::SetOwnService(service->Address());
    Json wallet = {{"package_name", "game"}, {"account_id", Account}, {"time", 4'000'000'000}};
    EXPECT_EQ(AskWallet("get", wallet).value("count", 0), 300);
}

// It holds the keys to clubs.
TEST_F(RepairTest, OnlyTheOwnerMayReadANewDatabase) {
    fs::remove(file);
    Start();
    for (const char* end : {"", "-wal", "-shm"})
        EXPECT_EQ(fs::status(file.string() + end).permissions(), fs::perms::owner_read | fs::perms::owner_write) << end;
}

// As on a machine whose databases are to be on a larger disk.
TEST_F(RepairTest, ANewDatabaseMayBeALinkToAnotherFolder) {
    fs::remove(file);
    fs::create_directory(options.folder / "larger");
    // The target is relative to the link's folder and does not exist yet, so opening the store has
    // to create it there.
    fs::create_symlink("larger/versus.db", file);
    backend::Store store(file, "CREATE TABLE words (word);");
    store.Run("INSERT INTO words VALUES ('offside')");
    std::vector<std::string> problems;
    engine::LogListener log([&](const engine::LogEntry& entry) { problems.push_back(entry.text); });
    store.Sync();
    EXPECT_THAT(problems, testing::IsEmpty());
}

// A large file is not checked at each start.
TEST_F(RepairTest, ALargeDatabaseIsRepairedAfterARequestHasMetDamage) {
    Damage();
    fs::resize_file(file, 300 << 20); // takes no room
    Start();
    EXPECT_FALSE(IsRepaired());
    service.reset();
    // Reads every text and so meets the damaged page. Nothing else happens between the two starts,
    // so this is what makes the second one repair.
    EXPECT_ANY_THROW(backend::Store(file, "").Read<std::string>("SELECT text FROM records"));
    Start();
    EXPECT_TRUE(IsRepaired());
    EXPECT_EQ(Count(), Clubs);
    service.reset();
    fs::remove(file.string() + ".damaged");
    Start(); // the new file is sound
    EXPECT_FALSE(IsRepaired());
}

} // namespace
