#include "engine/Application.h"

#include <csignal>
#include <cstdlib>
#include <fcntl.h>
#include <filesystem>
#include <sys/file.h>
#include <unistd.h>

#include <gmock/gmock.h>

namespace {

namespace fs = std::filesystem;

// Holds everything that the tests write, also what other programs write for them, and is deleted at the end. When this
// program is killed, the next one deletes it.
class TestFolder {
public:
    TestFolder() {
        for (const fs::directory_entry& old : fs::directory_iterator(Place()))
            if (old.path().filename().string().starts_with(Name) && Claim(old)) Delete(old);
        do {
            path = (Place() / Name).string() + "XXXXXX";
            if (!::mkdtemp(path.data())) throw fs::filesystem_error("mkdtemp", path, {errno, std::generic_category()});
        } while (!Claim(path)); // another program has just deleted it
        ::setenv("TMPDIR", path.c_str(), 1);
    }
    ~TestFolder() { Delete(path); }

    std::string path;

private:
    static constexpr const char* Name = "kickvale-tests-";

    // In memory, if there is room. Tests save thousands of times, and each save would wait for the disk.
    static fs::path Place() {
        constexpr std::uintmax_t Enough = 1 << 30;
        constexpr const char* Memory = "/dev/shm";
        std::error_code error;
        fs::space_info space = fs::space(Memory, error);
        bool hasRoom = !error && space.available > Enough && ::access(Memory, W_OK) == 0;
        return hasRoom && !std::getenv("TMPDIR") ? Memory : fs::temp_directory_path();
    }

    // Locks a folder until this program ends, however it ends. False when it belongs to another one, or is gone.
    static bool Claim(const fs::path& folder) {
        int file = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
        return file >= 0 && ::flock(file, LOCK_EX | LOCK_NB) == 0 && fs::exists(folder);
    }
    static void Delete(const fs::path& folder) {
        std::error_code ignored;
        fs::remove_all(folder, ignored);
    }
};

// Ends this program when a single test takes longer than ctest allows (cmake/House.cmake), and says which one.
class TimeLimit : public testing::EmptyTestEventListener {
public:
    explicit TimeLimit(const char* seconds) : _seconds(static_cast<unsigned>(std::atoi(seconds))) {
        std::signal(SIGALRM, [](int) {
            [[maybe_unused]] ssize_t written = ::write(STDERR_FILENO, _failure.data(), _failure.size());
            std::abort();
        });
    }

private:
    void OnTestStart(const testing::TestInfo& test) override {
        _failure = std::string(test.test_suite_name()) + "." + test.name() + " does not end\n";
        ::alarm(_seconds);
    }

    static inline std::string _failure;
    const unsigned _seconds;
};

} // namespace

// Tests use a data folder of their own, so that the developer's own careers are safe. They need no display.
int main(int argc, char** argv) {
    testing::InitGoogleMock(&argc, argv);
    setenv("QT_QPA_PLATFORM", "offscreen", 0);
    static const TestFolder folder; // deleted last, because some values are written when the program ends
    if (!std::getenv("KICKVALE_DATA")) engine::Application::SetDataDirectory(folder.path + "/data");
    if (const char* seconds = std::getenv("KICKVALE_TEST_SECONDS"))
        testing::UnitTest::GetInstance()->listeners().Append(new TimeLimit(seconds)); // which deletes it
    return RUN_ALL_TESTS();
}
