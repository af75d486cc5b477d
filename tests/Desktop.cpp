#include "tests/Desktop.h"

#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <string>
#include <string_view>
#include <vector>

#include <fcntl.h>
#include <sys/file.h>
#include <sys/prctl.h>
#include <unistd.h>

namespace {

namespace fs = std::filesystem;

// When this program is killed, the next one deletes its home.
class Home {
public:
    explicit Home(const fs::path& place) {
        for (const fs::directory_entry& old : fs::directory_iterator(place))
            if (old.path().filename().string().starts_with(Name) && Claim(old)) Delete(old);
        do {
            path = (place / Name).string() + "XXXXXX";
            if (!::mkdtemp(path.data())) throw fs::filesystem_error("mkdtemp", path, {errno, std::generic_category()});
        } while (!Claim(path)); // another program has just deleted it
    }
    ~Home() { Delete(path); }

    std::string path;

private:
    static constexpr const char* Name = "kickvale-tests-";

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

// The game's own variables belong to the desktop, too.
bool IsForTests(std::string_view variable) {
    if (variable == "KICKVALE_DATA" || variable == "KICKVALE_ASSETS") return false;
    constexpr std::string_view Beginnings[] = {"KICKVALE_", "GTEST_", "BENCHMARK_", "TERM"};
    return std::ranges::any_of(Beginnings, [=](std::string_view beginning) { return variable.starts_with(beginning); });
}

} // namespace

void LeaveDesktop(const fs::path& place) {
    constexpr const char* HasLeft = "KICKVALE_HAS_LEFT_THE_DESKTOP";
    if (const char* test = std::getenv(HasLeft)) {
        ::prctl(PR_SET_PDEATHSIG, SIGKILL); // or it would play on for ever when its test is killed
        if (std::to_string(::getppid()) != test) std::_Exit(EXIT_FAILURE); // that has happened already
        return;
    }
    std::vector<std::string> names;
    for (char** variable = environ; *variable; ++variable)
        names.emplace_back(*variable, std::string_view(*variable).find('='));
    for (const std::string& name : names)
        if (!IsForTests(name)) ::unsetenv(name.c_str());

    static const Home home(place); // deleted last, because some values are written when the program ends
    const std::string test = std::to_string(::getpid());
    const char* const variables[][2] = {{HasLeft, test.c_str()},
                                        {"HOME", home.path.c_str()},
                                        {"TMPDIR", home.path.c_str()},
                                        {"PATH", "/usr/bin:/bin"},
                                        {"LC_ALL", "C.UTF-8"},
                                        {"TZ", "UTC"},
                                        {"QT_QPA_PLATFORM", "offscreen"},
                                        {"PULSE_SERVER", "unix:/dev/null"}}; // there is none
    for (const auto& [name, value] : variables) ::setenv(name, value, 1);
}
