/*
 * Checks the folder that keeps saves in memory, writes them behind the game's back and must leave
 * whole files whatever happens. Reads and lists show pending changes before the disk has them. A
 * flush goes through a journal, which the next start finishes if the program stopped in between.
 * The tests provoke refused reads, a full disk, a slow disk, damaged journals and finally the
 * killing of a real second process, which reports through a pipe what it has flushed.
 */
#include "persistence/SaveFolder.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "engine/Clock.h"
#include "engine/RoutineSet.h"
#include "engine/Settings.h"
#include "framework/EventManager.h"
#include "framework/Record.h"
#include "framework/Codecs.h"
#include "tests/persistence/BrokenDisk.h"
#include "tests/persistence/FullDisk.h"
#include "tests/persistence/SaveTest.h"

#include <csignal>
#include <random>

#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace Kickvale;
using testing::ElementsAre;

namespace {

class SaveFolderTest : public SaveTest {
protected:
    // Asked for at each use, because the first call after a restart opens the folder and may
    // throw.
    SaveFolder& folder() { return SaveFolder::Instance(); }
};

TEST_F(SaveFolderTest, WhatWasWrittenIsReadBeforeAndAfterItIsOnTheDisk) {
    folder().Write("a.json", "one", "_M__a_");
    EXPECT_EQ(folder().Read("a.json"), "one");
    EXPECT_TRUE(folder().Exists("a.json"));
    // The note must not claim a file that is still only in memory.
    EXPECT_EQ(engine::Settings::GetInt("_M__a_"), 0);
    engine::Step(0);
    // The first text may be on its way to the disk at this moment; the later one must win in
    // memory and in the file.
    folder().Write("a.json", "two");
    EXPECT_EQ(folder().Read("a.json"), "two");
    EXPECT_TRUE(folder().Flush());
    EXPECT_EQ(engine::ReadFile(saves / "a.json"), "two");
    StartAgain();
    EXPECT_EQ(folder().Read("a.json"), "two");
    EXPECT_EQ(folder().Read("b.json"), std::nullopt);
}

TEST_F(SaveFolderTest, RemovingAFolderDropsItsPendingWrites) {
    folder().Write("7/a.json", "old");
    // Shares its first letter with folder 7 but must survive the removal of it.
    folder().Write("70.json", "neighbour");
    folder().Write("8/a.json", "old");
    EXPECT_TRUE(folder().Flush());
    BrokenDisk::flushed.clear();
    folder().Remove("8/a.json");
    EXPECT_TRUE(folder().Flush());
    EXPECT_TRUE(BrokenDisk::flushed.contains(saves / "8")); // otherwise a power cut could bring it back
    folder().Write("7/b/c.json", "old");
    engine::Step(0);
    // The frame before may have sent the write of 7/b/c.json on its way, so the removal must also
    // overtake that one.
    folder().Remove("7");
    EXPECT_EQ(folder().Read("7/a.json"), std::nullopt);
    EXPECT_FALSE(folder().Exists("7/b/c.json"));
    // Changes keep their order: what is written after the removal stays.
    folder().Write("7/new.json", "new");
    EXPECT_TRUE(folder().Flush());
    StartAgain();
    EXPECT_FALSE(folder().Exists("7/a.json"));
    EXPECT_FALSE(folder().Exists("7/b/c.json"));
    EXPECT_EQ(folder().Read("7/new.json"), "new");
    EXPECT_EQ(folder().Read("70.json"), "neighbour");

    folder().Write("late.json", "on its way");
    folder().Remove(""); // everything
    EXPECT_FALSE(folder().Exists("late.json"));
    EXPECT_FALSE(folder().Exists("7/new.json"));
    // Also holds after removing everything: only the file written later exists at the end.
    folder().Write("first.json", "new");
    EXPECT_TRUE(folder().Flush());
    EXPECT_FALSE(std::filesystem::exists(saves / "70.json"));
    EXPECT_EQ(engine::ReadFile(saves / "first.json"), "new");
}

TEST_F(SaveFolderTest, AListContainsChangesThatAreNotOnTheDiskYet) {
    for (const char* file : {"a.json", "7/a.json", "7/b/c.json", "70.json"}) folder().Write(file, "old");
    EXPECT_TRUE(folder().Flush());
    folder().Remove("7/b");
    folder().Write("7/new.json", "new");
    EXPECT_THAT(folder().List("7"), ElementsAre("7/a.json", "7/new.json"));
    // Paths are relative to the save folder and sorted as text, so "7/" comes before "70" and
    // digits before letters.
    EXPECT_THAT(folder().List(""), ElementsAre("7/a.json", "7/new.json", "70.json", "a.json"));
    EXPECT_THAT(folder().List("8"), ElementsAre());
}

TEST_F(SaveFolderTest, FilesThatAreTooLargeAreNeitherWrittenNorRead) {
    std::string large(SaveFolder::LargestFile + 1, 'x');
    EXPECT_THROW(folder().Write("a.json", large), Tavo::RecordError);
    // Written past the folder, since Write refuses this length itself.
    engine::WriteFile(saves / "a.json", large);
    EXPECT_THROW(folder().Read("a.json"), Tavo::RecordError);
    // Now exactly LargestFile long, which is still allowed.
    large.pop_back();
    folder().Write("a.json", large);
    EXPECT_EQ(folder().Read("a.json"), large);
}

class InterruptedSaveTest : public SaveFolderTest {
protected:
    // The disk can write the journal, but not all of the files.
    InterruptedSaveTest() {
        folder().Write("200000001/UserData.json", "career");
        folder().Write("b.json", "old");
        EXPECT_TRUE(folder().Flush());
        // A folder that is not empty blocks the name b.json.new, so b.json cannot be replaced and
        // the flush fails after the journal was written.
        std::filesystem::create_directories(saves / "b.json.new/in the way");
        folder().Write("a.json", "new");
        folder().Write("b.json", "new");
        EXPECT_FALSE(folder().Flush());
        run.End();
        // The obstacle goes away, so that the next start can finish the work. The journal is kept
        // in memory for tests that damage it.
        std::filesystem::remove_all(saves / "b.json.new");
        interrupted = engine::ReadFile(journal);
    }

    // Starts the program with the given journal and ends it again. List opens the folder, and with
    // it the journal is dealt with.
    std::set<std::string> FilesAfterStart(const std::string& content) {
        engine::WriteFile(journal, content);
        run.Start();
        auto files = folder().List("");
        run.End();
        return files;
    }

    const std::filesystem::path journal = run.directory / "data/GameSave.journal";
    std::string interrupted;
};

TEST_F(InterruptedSaveTest, IsFinishedAtTheNextStart) {
    // Lets the next read fail. The start must then throw and leave the journal as it was, since it
    // is the only record of the unfinished save.
    BrokenDisk::readsLeft = 1;
    EXPECT_THROW(folder(), std::system_error);
    EXPECT_EQ(engine::ReadFile(journal), interrupted);
    EXPECT_EQ(folder().Read("b.json"), "new");
    EXPECT_TRUE(folder().Flush());
    EXPECT_EQ(engine::ReadFile(saves / "b.json"), "new");
    // Once the files are complete the journal must go, or a later start would repeat an old save.
    EXPECT_FALSE(std::filesystem::exists(journal));
}

TEST_F(InterruptedSaveTest, IsIgnoredWhenItsJournalIsDamaged) {
    std::mt19937 chance(7);
    for (int i = 0; i < 50; ++i) {
        std::string damaged = interrupted;
        // Either a shorter journal, or one byte combined with 1 to 255. Zero is left out because
        // it would change nothing.
        if (i < 10) damaged.resize(chance() % damaged.size());
        else damaged[chance() % damaged.size()] ^= static_cast<char>(1 + chance() % 255);
        // a.json had reached the disk before the interruption, while b.json keeps its old content.
        EXPECT_THAT(FilesAfterStart(damaged), ElementsAre("200000001/UserData.json", "a.json", "b.json"));
        EXPECT_EQ(engine::ReadFile(saves / "b.json"), "old");
    }
    // Each damaged journal is kept under a number of its own, so the fiftieth has this name.
    EXPECT_TRUE(std::filesystem::exists(journal.string() + ".damaged50"));
}

// A valid journal that was made to remove a folder outside the save folder.
TEST_F(InterruptedSaveTest, NeverLeadsOutOfTheSaveFolder) {
    std::filesystem::path other = run.directory / "data/other";
    engine::WriteFile(other / "diary", "dear diary");
    // A relative path, an absolute one, and one that enters the save folder before it climbs out.
    for (const std::string& path : {std::string("../other"), other.string(), std::string("7/../../other")}) {
        std::string record = "\x91\x81" + Tavo::PackRecord(path) + "\xc0";
        // The checksum fits the record, so the journal is not turned away as damaged and the path
        // itself has to be refused.
        FilesAfterStart(Tavo::CodecUtils::Md5(record) + record);
        EXPECT_TRUE(std::filesystem::exists(other / "diary")) << path;
    }
}

TEST_F(SaveFolderTest, AFullDiskKeepsTheLastStateAndThePlayerIsTold) {
    int told = 0;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::UIOpenPanel, [&] { ++told; });
    folder().Write("career.json", "the last good state");
    EXPECT_TRUE(folder().Flush());
    {
        // Files may have at most 16 bytes here, and the new text has 29.
        FullDisk full;
        folder().Write("career.json", "a new state that does not fit");
        EXPECT_FALSE(folder().Flush());
        EXPECT_EQ(engine::ReadFile(saves / "career.json"), "the last good state");
        // The state in memory goes on from the new text, although the disk still has the old one.
        EXPECT_EQ(folder().Read("career.json"), "a new state that does not fit");
        folder().Write("other.json", "another file that does not fit");
        EXPECT_FALSE(folder().Flush());
    }
    // The messages arrive with a frame. Two failed flushes make two of them.
    engine::Step(0);
    EXPECT_EQ(told, 2) << "the player must be told once for each failed save";
    folder().Write("small.json", "");
    // Everything still pending is tried again together with the small file, so nothing from the
    // failed saves is lost.
    EXPECT_TRUE(folder().Flush());
    EXPECT_EQ(engine::ReadFile(saves / "career.json"), "a new state that does not fit");
    EXPECT_EQ(engine::ReadFile(saves / "other.json"), "another file that does not fit");
}

TEST_F(SaveFolderTest, ThePlayerIsAskedToMakeRoomAndLosesNothingWhenHeDoes) {
    std::vector<SecondaryConfirmationProperties> questions;
    int reminders = 0;
    Tavo::EventListeners listeners;
    listeners.On(EventConfig::UIOpenPanel, [&](const Tavo::EventArgs& args) {
        // Questions carry confirmation properties as argument 1; other panels count as reminders.
        if (auto* question = args.Find<SecondaryConfirmationProperties>(1)) questions.push_back(*question);
        else ++reminders;
    });
    auto save = [&] {
        folder().Write("career.json", "a state that does not fit");
        engine::RunToEnd(SaveFolder::IsOnDisk());
        for (int frame = 0; frame < 2; ++frame) engine::Step(0);
        // Gives the reminders since the last call and the number of all questions so far.
        return std::pair(std::exchange(reminders, 0), questions.size());
    };
    std::optional<FullDisk> full(std::in_place);
    EXPECT_EQ(save(), std::pair(0, 1ul));
    questions.back().cancelAction();
    // After a refusal the player is only reminded and not asked again, so the number of questions
    // stays 1.
    EXPECT_EQ(save(), std::pair(1, 1ul));
    questions.back().confirmAction();
    engine::Step(0);
    EXPECT_EQ(questions.size(), 2u) << "there is still no room";
    full.reset();
    questions.back().confirmAction();
    // No frame runs in between: the confirmation itself must have written the file.
    EXPECT_EQ(engine::ReadFile(saves / "career.json"), "a state that does not fit");
    // This refusal belongs to a shortage that is over. After a save that works, the next full disk
    // must lead to a new question, the third.
    questions.back().cancelAction();
    save();
    full.emplace();
    EXPECT_EQ(save(), std::pair(0, 3ul)) << "this disk is full again, and not still";
}

// The game writes something in every frame, so that the disk is never done.
TEST_F(SaveFolderTest, WhoWaitsForASlowDiskWaitsForWhatHeHasWrittenHoweverLongItTakes) {
    // Game time moves only with Step, so the wait does not depend on the speed of the machine's
    // clock.
    engine::Clock::SetByHand(0);
    auto wait = [&](int delay) {
        std::optional<bool> isOnDisk;
        BrokenDisk::delay = delay;
        folder().Write("purchase.json", "new");
        engine::RoutineSet routines;
        // The result is a parameter and not a capture, because parameters live as long as the
        // routine, but the lambda is gone after this statement.
        routines.Start(
            [](std::optional<bool>& done) -> engine::Routine<> { done = co_await SaveFolder::IsOnDisk(); }(isOnDisk));
        // New writes in each frame must not put off the answer for the purchase. After 1000 frames
        // the result stays empty, which fails the comparison.
        for (int frame = 0; frame < 1000 && !isOnDisk; ++frame) {
            folder().Write("other.json", std::to_string(frame));
            engine::Step(1);
            usleep(1000);
        }
        BrokenDisk::delay = 0;
        return isOnDisk;
    };
    EXPECT_EQ(wait(20), true);
    EXPECT_EQ(engine::ReadFile(saves / "purchase.json"), "new");
    {
        FullDisk full;
        EXPECT_EQ(wait(0), false);
    }
    engine::Clock::UseDevice();
}

constexpr const char* Files[] = {"SaveConfig.json", "Player/Save1.json", "200000001/UserData.json"};

// The length jumps with the number, so an old rest or a cut end would show: 100 gives 9'000
// letters and then "100".
std::string Content(int number) {
    return std::string(static_cast<size_t>(number % 97) * 3'000, 'x') + std::to_string(number);
}

// Gives -1 for content without a number, such as a missing file read as "".
int NumberIn(const std::string& content) {
    size_t digits = content.find_first_not_of('x');
    return digits == content.npos ? -1 : std::atoi(content.c_str() + digits);
}

// Runs in a process of its own until it is killed. Every frame writes the next number into all files. After each flush
// the number is reported, since it must then be on the disk.
TEST(SaveFolderVictim, DISABLED_Writes) {
    SaveFolder& folder = SaveFolder::Instance();
    // Goes on from the last number on the disk, so numbers keep rising over all kills.
    int number = NumberIn(folder.Read(Files[0]).value_or("0"));
    for (;;) {
        ++number;
        for (const char* file : Files) folder.Write(file, Content(number));
        // Four numbers are left to the writing in the background and each fifth is flushed, so a
        // kill can hit either way. A failed flush reports nothing.
        if (number % 5 != 0) engine::Step(0);
        else if (folder.Flush() && write(STDERR_FILENO, &number, sizeof number) < 0) return;
    }
}

// KICKVALE_KILL_SECONDS sets how long this goes on.
TEST_F(SaveFolderTest, AProgramKilledAtAnyMomentLeavesEverythingWhole) {
    const char* wish = std::getenv("KICKVALE_KILL_SECONDS");
    auto end = std::chrono::steady_clock::now() + std::chrono::seconds(wish ? std::atoi(wish) : 2);
    std::mt19937 chance(std::random_device{}());
    setenv("KICKVALE_DATA", (run.directory / "data").c_str(), 1);
    int last = 0, kills = 0;
    // Two processes must not have the save folder open at once.
    Tavo::Singletons::End();
    while (std::chrono::steady_clock::now() < end) {
        int told[2];
        ASSERT_EQ(pipe(told), 0);
        posix_spawn_file_actions_t actions;
        posix_spawn_file_actions_init(&actions);
        // The test framework prints to stdout, which would only disturb. The numbers come through
        // stderr.
        posix_spawn_file_actions_addopen(&actions, STDOUT_FILENO, "/dev/null", O_WRONLY, 0);
        posix_spawn_file_actions_adddup2(&actions, told[1], STDERR_FILENO);
        std::string program = "/proc/self/exe", filter = "--gtest_filter=SaveFolderVictim.*",
                    disabled = "--gtest_also_run_disabled_tests";
        char* arguments[] = {program.data(), filter.data(), disabled.data(), nullptr};
        pid_t victim = 0;
        ASSERT_EQ(posix_spawn(&victim, program.c_str(), &actions, nullptr, arguments, environ), 0);
        posix_spawn_file_actions_destroy(&actions);
        // The pipe ends only when no writer is left. With this copy open, the reading loop after
        // the kill would wait forever.
        close(told[1]);

        int flushed = 0;
        // Waits for the first flush, so that each round has made progress before the kill.
        ASSERT_EQ(read(told[0], &flushed, sizeof flushed), static_cast<ssize_t>(sizeof flushed));
        usleep(chance() % 30'000);
        kill(victim, SIGKILL);
        waitpid(victim, nullptr, 0);
        // Empties the pipe; the last number in it is the newest one promised to be on the disk.
        for (int number; read(told[0], &number, sizeof number) == sizeof number;) flushed = number;
        close(told[0]);

        int number = NumberIn(folder().Read(Files[0]).value_or(""));
        // All three files must hold the same number, whole. A mixture would mean that one save was
        // only partly carried out.
        for (const char* file : Files) ASSERT_EQ(folder().Read(file), Content(number)) << file;
        // More than was reported may have reached the disk, but never less.
        ASSERT_GE(number, flushed);
        ASSERT_GT(flushed, last);
        last = flushed;
        ++kills;
        Tavo::Singletons::End(); // closes the files before the next program opens them
    }
    unsetenv("KICKVALE_DATA");
    EXPECT_GT(kills, 0);
    RecordProperty("kills", kills);
}

} // namespace
