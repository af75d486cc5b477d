#pragma once

#include "engine/Frame.h"
#include "engine/Routine.h"
#include "framework/Singleton.h"

#include <condition_variable>
#include <filesystem>
#include <functional>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

namespace Kickvale {

// The folder that holds every save. Files are named by their path in it. Writing and removing return at once: a thread
// brings the changes to the disk, and reading already sees them.
//
// All changes of one frame belong together: whatever happens to the program or the disk, the next run finds all of them
// or none. Changes that the disk refuses are kept and tried again with the next save. The player is told every time, as
// he would lose more with every turn.
class SaveFolder : public Tavo::Singleton<SaveFolder> {
public:
    static constexpr size_t LargestFile = 16 << 20; // as much as thirty careers of twenty years

    SaveFolder();
    ~SaveFolder();

    // The path of the record `file` in the folder `dir`; "" is the save folder itself.
    static std::string PathOf(const std::string& dir, const std::string& file);

    // Main thread only, like everything here. Once the file is on the disk, the setting `tag` becomes 1.
    void Write(const std::string& file, std::string content, std::string tag = {});
    void Remove(const std::string& path); // a file, or a folder with all that is in it; "" is the save folder

    // None when there is no such file. These three throw std::system_error when the disk refuses, and so does the first
    // use of this class: a file that cannot be read now may be sound, so it must not be overwritten.
    std::optional<std::string> Read(const std::string& file) const;
    bool Exists(const std::string& file) const;
    std::set<std::string> List(const std::string& dir) const; // all files in a folder and below it

    // Waits until the disk has everything; false when it refuses.
    bool Flush();
    bool IsFlushed() const; // the same, without waiting

    // Asks the player to make room on the disk. A yes calls `saveAgain`. After a no he is only reminded at each refusal,
    // until the disk takes something or somebody calls Flush.
    static void AskForRoom(std::function<void()> saveAgain, std::string_view topic);

    // Lets frames pass until the disk has everything that was written before this call; false when it refuses. To be
    // awaited before a service is told what was saved: a game that is killed must not know less than the service.
    static engine::Routine<bool> IsOnDisk();

    // For code that looks at the files itself, after a Flush.
    const std::filesystem::path& Root() const { return _root; }

private:
    struct Change {
        std::optional<std::string> content; // none removes
        std::string tag;
    };
    using Batch = std::map<std::string, Change, std::less<>>;

    static const Change* Find(const Batch& batch, std::string_view path);
    static void Merge(Batch& newer, Batch& older);
    std::optional<Change> FindPending(std::string_view path) const;

    std::optional<bool> IsStored(int frame) const; // none while the disk is at work on it

    void Work();
    void Commit(const Batch& batch) const;
    void ReadJournal();
    void CloseFrame();
    void Report();

    std::filesystem::path _root, _journal;
    Batch _frame;           // of the running frame, unknown to the thread
    bool _isPutOff = false; // the player does not want to make room now

    mutable std::mutex _lock; // for all that follows
    mutable std::condition_variable _changed;
    Batch _waiting, _writing;
    bool _due = false, _stop = false;

    // How many frames were given to the thread, and the last of them that the disk has taken and refused.
    int _frames = 0, _stored = 0, _refused = 0;

    std::vector<std::string> _tags; // of files that have arrived
    std::string _failure;           // not yet told
    std::thread _thread;
    engine::FrameHook _endOfFrame{engine::Phase::LateUpdates, [this] { CloseFrame(); }};
};

} // namespace Kickvale
