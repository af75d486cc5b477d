/*
 * Checks the settings against real files in a temporary folder that belongs to the running
 * process. Values live in memory between saves, so a test that wants to know what is on the disk
 * first makes the settings forget them by moving the data directory away and back. A lookup whose
 * result is ignored follows such a move to make the settings notice it. Other tests put damaged,
 * unreadable or blocked files in the way and check both the values in memory and the bytes on the
 * disk.
 */
#include "engine/Application.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Frame.h"
#include "engine/Log.h"
#include "engine/Settings.h"

#include <filesystem>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace engine;
namespace fs = std::filesystem;

namespace {

class SettingsTest : public testing::Test {
protected:
    void SetUp() override { Application::SetDataDirectory(folder); }
    void TearDown() override {
        Application::SetDataDirectory(fs::temp_directory_path());
        // Lets the settings turn to the other directory before the folder is deleted, so that they
        // no longer work with files in it.
        Settings::Has("");
        fs::remove_all(folder);
    }

    // Forgets the settings and reads them from the disk, as at the next start.
    void Restart() {
        // Setting the same directory again would be no change, hence the detour through another
        // one.
        Application::SetDataDirectory(folder / "elsewhere");
        Settings::Has("");
        Application::SetDataDirectory(folder);
        Settings::Has("");
    }

    fs::path folder = fs::temp_directory_path() / ("kickvale-settings-" + std::to_string(getpid()));
    // Built from the folder, so it has to be declared after it.
    fs::path file = folder / "settings.json";
};

TEST_F(SettingsTest, ValuesAreOnDiskSoonAfterTheyWereSet) {
    Settings::SetInt("language", 4);
    // The byte 0xff occurs nowhere in valid UTF-8. The test asks only for the start of the name,
    // which leaves open what becomes of that byte.
    Settings::SetText("name", "Zoë \xff"); // a broken character must not damage other values
    Step(1);
    Settings::Save();
    Restart();
    EXPECT_EQ(Settings::GetInt("language"), 4);
    EXPECT_THAT(Settings::GetText("name"), testing::StartsWith("Zoë"));
    EXPECT_EQ(Settings::GetInt("name", 7), 7); // a text, not a number
    Settings::Delete("language");
    Settings::Save();
    Restart();
    EXPECT_FALSE(Settings::Has("language"));
}

TEST_F(SettingsTest, AFailedSaveIsRepeatedUntilItSucceeds) {
    Clock::SetByHand(0);
    Settings::Has("");
    // A plain file now occupies the path of the folder, so nothing can be created below it and
    // saving fails until the file is removed.
    WriteFile(folder, "a file where the folder should be");
    Settings::SetInt("language", 4);
    // Each round moves the hand-set clock by a second and sleeps a real millisecond, which serves
    // both delays by the clock and work that needs real time. The 3000 rounds cover 50 minutes of
    // clock time in a few real seconds.
    auto frames = [](auto done) {
        for (int i = 0; i < 3000 && !done(); ++i) {
            Step(1);
            usleep(1000);
        }
        return done();
    };
    bool failed = false;
    LogListener log([&](const LogEntry&) { failed = true; });
    EXPECT_TRUE(frames([&] { return failed; }));
    fs::remove(folder);
    EXPECT_TRUE(frames([&] { return fs::exists(file); }));
    // The fixture does not restore the clock, so the test does it.
    Clock::UseDevice();
}

TEST_F(SettingsTest, ADamagedFileIsSetAsideAndNotOverwritten) {
    // An empty file, an object that is cut off, valid JSON that is not an object, and bytes that
    // are no JSON at all.
    for (std::string_view damaged : {"", "{\"language\": 4", "[1, 2]", "\x01\x02"}) {
        // Without this, the copy set aside in the round before could be mistaken for the present
        // one.
        fs::remove_all(folder);
        WriteFile(file, damaged);
        Restart();
        EXPECT_EQ(Settings::GetInt("language"), 0);
        Settings::SetInt("language", 2);
        Settings::Save();
        EXPECT_EQ(ReadFile(folder / "settings.json.damaged"), damaged);
        Restart();
        EXPECT_EQ(Settings::GetInt("language"), 2);
    }
}

TEST_F(SettingsTest, TheGameStartsWithoutAFileThatCannotBeReadAndLeavesItAlone) {
    Settings::SetInt("language", 4);
    Settings::Save();
    fs::rename(file, folder / "elsewhere.json");
    fs::create_symlink(file, file); // a link to itself, which not even root can read
    Restart();
    EXPECT_FALSE(Settings::Has("language"));
    // This value stays in memory only: it can be read back at once, but saving must not replace
    // the link. After the original file returns, the answer is 4 and not 2.
    Settings::SetInt("language", 2);
    Settings::Save();
    EXPECT_EQ(Settings::GetInt("language"), 2);
    EXPECT_TRUE(fs::is_symlink(file));
    fs::rename(folder / "elsewhere.json", file);
    Restart();
    EXPECT_EQ(Settings::GetInt("language"), 4);
}

TEST_F(SettingsTest, ValuesOfUnsupportedTypesAreDropped) {
    // Nesting this deep would exhaust the stack of a parser that calls itself for each level.
    std::string deep = std::string(100'000, '[') + std::string(100'000, ']');
    WriteFile(file, R"({"language": 4, "deep": )" + deep + R"(, "name": "Zoë", "real": 1.5, "none": null})");
    Restart();
    EXPECT_EQ(Settings::GetInt("language"), 4);
    Settings::SetInt("more", 1);
    Settings::Save();
    // The nested list, the real number and the null are gone, while the text after the list
    // survives. The keys come out sorted, so "more" stands before "name" although it was added
    // last.
    EXPECT_EQ(ReadFile(file), "{\n\t\"language\": 4,\n\t\"more\": 1,\n\t\"name\": \"Zoë\"\n}");
}

TEST_F(SettingsTest, OnlyThePlayerCanReadWhatHisGameHasWritten) {
    // With this mask new files would usually be readable by everyone, so the strict permissions
    // below must come from the code under test. The mask belongs to the whole process and is put
    // back before the checks.
    const mode_t usual = umask(S_IWGRP | S_IWOTH);
    WriteFile(folder / "Storage/secret.txt", "of an earlier version");
    // The Storage folder exists already, so claiming has to tighten what it finds, not only what
    // is created later.
    EXPECT_TRUE(Application::ClaimDataDirectory());
    WriteFile(file, "{}");
    umask(usual);
    EXPECT_EQ(fs::status(folder / "Storage").permissions(), fs::perms::owner_all);
    EXPECT_EQ(fs::status(file).permissions(), fs::perms::owner_read | fs::perms::owner_write);
}

TEST_F(SettingsTest, AKillInTheMiddleOfAWriteLeavesAWholeFile) {
    // Equal lengths but different letters, so neither a short file nor a mixture of both contents
    // can pass.
    const std::string old(300'000, 'a'), fresh(300'000, 'b');
    WriteFile(file, old);
    for (int round = 0; round < 30; ++round) {
        pid_t child = fork();
        if (child == 0) {
            while (true) {
                WriteFile(file, fresh);
                WriteFile(file, old);
            }
        }
        // The delay grows from 500 to 6619 microseconds over the 30 rounds, so that the kill falls
        // at different points of a write.
        usleep(static_cast<useconds_t>(500 + round * 211));
        kill(child, SIGKILL);
        // Waits until the child is really gone; otherwise it might still change the file while it
        // is read.
        waitpid(child, nullptr, 0);
        std::string found = ReadFile(file);
        EXPECT_TRUE(found == old || found == fresh);
    }
}

} // namespace
