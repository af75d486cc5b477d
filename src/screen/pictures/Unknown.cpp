/*
 * Reports each unknown thing once until a new listener is set, which empties the memory of what
 * was told. One mutex guards all of this state.
 */
#include "screen/pictures/Unknown.h"

#include "engine/Log.h"

#include <mutex>
#include <set>

namespace engine::pictures {

namespace {

std::mutex mutex;
std::function<void(const QString&)> listener = [](const QString& what) {
    LogWarning("No picture {}", what.toStdString());
};
std::set<QString> told;
bool visible = false;

} // namespace

void OnUnknown(std::function<void(const QString&)> tell) {
    std::lock_guard lock(mutex);
    listener = std::move(tell);
    told.clear();
}

void ShowUnknown(bool show) {
    std::lock_guard lock(mutex);
    visible = show;
}

bool ReportUnknown(const QString& what) {
    std::unique_lock lock(mutex);
    bool show = visible;
    if (!told.insert(what).second) return show;
    // The copy is called after the unlock, so a listener may call these functions without locking
    // the mutex twice.
    auto tell = listener;
    lock.unlock();
    if (tell) tell(what);
    return show;
}

} // namespace engine::pictures
