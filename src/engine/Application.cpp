/*
 * Finds the folders for data and assets, keeps two games from using the same data and carries the
 * wish to quit. Each folder is looked up on first use and then kept, unless one was set by hand.
 * The holder of the data directory keeps a locked file with its process id in it; a later start
 * reads the id and signals the holder. Signal handlers only set flags, which the program has to
 * poll.
 */
#include "engine/Application.h"

#include "engine/Files.h"
#include "engine/Log.h"

#include <atomic>
#include <cerrno>
#include <csignal>
#include <cstdlib>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace engine {

constinit const std::string_view Application::Version = KICKVALE_VERSION;

namespace fs = std::filesystem;

namespace {

fs::path dataDirectory;
fs::path assetDirectory;
std::atomic<bool> quitting = false, startedAgain = false;

// An unset variable and an empty one both give an empty path, so callers need to test only for
// that.
fs::path FromEnvironment(const char* name) {
    const char* value = std::getenv(name);
    return value ? fs::path(value) : fs::path();
}

fs::path FindDataDirectory() {
    if (fs::path own = FromEnvironment("KICKVALE_DATA"); !own.empty()) return own;
    if (fs::path desktop = FromEnvironment("XDG_DATA_HOME"); desktop.is_absolute()) return desktop / "kickvale";
    return FromEnvironment("HOME") / ".local/share/kickvale";
}

fs::path FindAssetDirectory() {
    if (fs::path own = FromEnvironment("KICKVALE_ASSETS"); !own.empty()) return own;
    std::error_code ignored;
    // The first parent_path takes off the program's name, the second its folder:
    // /opt/game/bin/kickvale leads to /opt/game/assets.
    return fs::read_symlink("/proc/self/exe", ignored).parent_path().parent_path() / "assets";
}

// Earlier versions let every user of the machine read the saves and the keys. The data directory itself may hold other
// things, as the player can choose any.
void CloseOldFolders() {
    std::error_code missing;
    for (const char* folder : {"Storage", "GameSave", "service"})
        fs::permissions(Application::DataDirectory() / folder, fs::perms::owner_all, missing);
}

} // namespace

fs::path Application::DataDirectory() {
    if (dataDirectory.empty()) dataDirectory = FindDataDirectory();
    return dataDirectory;
}

void Application::SetDataDirectory(fs::path directory) { dataDirectory = std::move(directory); }

// The system frees the lock when the program ends, also after a crash.
bool Application::ClaimDataDirectory() {
    ::umask(S_IRWXG | S_IRWXO);
    CloseOldFolders();
    Guarded("Making the data folder", [] { MakeFolder(DataDirectory()); });
    // The umask set above turns 0644 into 0600. O_CLOEXEC keeps started programs from inheriting
    // the descriptor, since they would hold the lock beyond the game's end.
    int file = ::open((DataDirectory() / "running").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file < 0) return true;
    pid_t game = 0;
    // Only EWOULDBLOCK means that another game holds the lock. After any other failure, as on a
    // file system without locks, the game starts all the same.
    if (::flock(file, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
        // The id must be positive, because kill takes zero and negative numbers for whole groups
        // of processes.
        if (::pread(file, &game, sizeof game, 0) == sizeof game && game > 0) ::kill(game, SIGUSR1);
        ::close(file);
        return false;
    }
    // The handler must be in place before the id is written: SIGUSR1 ends a process that does not
    // handle it.
    std::signal(SIGUSR1, [](int) { startedAgain = true; });
    game = ::getpid();
    if (::pwrite(file, &game, sizeof game, 0) != sizeof game) LogWarning("Another start will not find this window");
    // The file stays open on purpose, as closing it would release the lock.
    return true;
}

// Reading and clearing are one step, so a signal that arrives in between is not lost.
bool Application::WasStartedAgain() { return startedAgain.exchange(false); }

void Application::Quit() { quitting = true; }

bool Application::IsQuitting() { return quitting; }

void Application::TakeQuitBack() { quitting = false; }

void Application::QuitOnSignals() {
    struct sigaction quit {};
    quit.sa_handler = [](int) { quitting = true; };
    // SA_RESETHAND brings back the default action of a signal once it was handled, so the same
    // signal sent twice ends the program.
    quit.sa_flags = static_cast<int>(SA_RESETHAND) | SA_RESTART;
    for (int signal : {SIGINT, SIGTERM, SIGHUP}) ::sigaction(signal, &quit, nullptr);
    std::signal(SIGPIPE, SIG_IGN); // the terminal may be closed already
}

fs::path Resources::Directory() {
    if (assetDirectory.empty()) assetDirectory = FindAssetDirectory();
    return assetDirectory;
}

void Resources::SetDirectory(fs::path directory) { assetDirectory = std::move(directory); }

std::optional<fs::path> Resources::Find(std::string_view path, std::string_view ending) {
    fs::path file = Directory() / fs::path(path);
    // Appends without a separator: "config/cfg_lang" and ".json" give "config/cfg_lang.json".
    file += ending;
    std::error_code ignored;
    if (!fs::is_regular_file(file, ignored)) return {};
    return file;
}

// A missing resource gives an empty result silently, one that cannot be read also leaves an error
// in the log.
std::optional<std::string> Resources::Load(std::string_view path) {
    std::optional<fs::path> file = Find(path);
    if (!file) return {};
    try {
        return ReadFile(*file);
    } catch (const std::system_error& error) {
        LogError("Resource {} cannot be read: {}", path, error.what());
        return {};
    }
}

} // namespace engine
