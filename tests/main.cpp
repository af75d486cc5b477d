#include "engine/core/Application.h"

#include <cstdlib>
#include <filesystem>
#include <unistd.h>

#include <gmock/gmock.h>

namespace {

// Puts the tests' files into memory. Tests save thousands of times, and each save would wait for the disk.
void UseMemoryForFiles() {
    constexpr std::uintmax_t Enough = 1 << 30;
    constexpr const char* Memory = "/dev/shm";
    std::error_code error;
    std::filesystem::space_info space = std::filesystem::space(Memory, error);
    if (!error && space.available > Enough && access(Memory, W_OK) == 0) setenv("TMPDIR", Memory, 0);
}

} // namespace

// Tests use a data folder of their own, so that the developer's own careers are safe. They need no display.
int main(int argc, char** argv) {
    testing::InitGoogleMock(&argc, argv);
    setenv("QT_QPA_PLATFORM", "offscreen", 0);
    UseMemoryForFiles();
    auto folder = std::filesystem::temp_directory_path() / ("kickvale-test-" + std::to_string(getpid()));
    if (!std::getenv("KICKVALE_DATA")) engine::Application::SetDataDirectory(folder);
    int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
    return result;
}
