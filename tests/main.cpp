#include "tests/Desktop.h"

#include <csignal>
#include <cstdlib>
#include <unistd.h>

#include <gmock/gmock.h>

namespace {

// In memory, if there is room. Tests save thousands of times, and each save would wait for the disk.
std::filesystem::path FastPlace() {
    constexpr std::uintmax_t Enough = 1 << 30;
    constexpr const char* Memory = "/dev/shm";
    std::error_code error;
    std::filesystem::space_info space = std::filesystem::space(Memory, error);
    bool hasRoom = !error && space.available > Enough && ::access(Memory, W_OK) == 0;
    return hasRoom && !std::getenv("TMPDIR") ? Memory : std::filesystem::temp_directory_path();
}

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

int main(int argc, char** argv) {
    LeaveDesktop(FastPlace());
    testing::InitGoogleMock(&argc, argv);
    if (const char* seconds = std::getenv("KICKVALE_TEST_SECONDS"))
        testing::UnitTest::GetInstance()->listeners().Append(new TimeLimit(seconds)); // which deletes it
    return RUN_ALL_TESTS();
}
