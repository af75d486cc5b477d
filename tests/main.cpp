#include "engine/core/Application.h"

#include <cstdlib>
#include <filesystem>
#include <unistd.h>

#include <gmock/gmock.h>

// Tests play in a folder of their own and need no display: whoever runs them keeps his careers.
int main(int argc, char** argv) {
    testing::InitGoogleMock(&argc, argv);
    setenv("QT_QPA_PLATFORM", "offscreen", 0);
    auto folder = std::filesystem::temp_directory_path() / ("kickvale-test-" + std::to_string(getpid()));
    if (!std::getenv("KICKVALE_DATA")) engine::Application::SetDataDirectory(folder);
    int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
    return result;
}
