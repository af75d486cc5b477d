#include "backend/Shares.h"

#include "backend/Request.h"
#include "framework/TimeUtils.h"

namespace backend {

void Shares::Add(const std::string& address, int64_t bytes) {
    constexpr int NotEnough = 103;
    if (bytes <= 0) return;
    std::lock_guard guard(_lock);
    if (int64_t today = Tavo::TimeUtils::TimeOfToday(); today != std::exchange(_day, today)) _added.clear();
    int64_t& added = _added[address];
    if (added + bytes > _largest) throw BadInput("this address has added too much today", NotEnough);
    added += bytes;
}

} // namespace backend
