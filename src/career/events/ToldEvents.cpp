/*
 * Remembers the order in which events were told and draws the next one by it. The position in
 * `_ids` serves as the age of an event, so Add must keep the latest at the end.
 */
#include "career/events/ToldEvents.h"

#include "data/common/XShake.h"

#include <algorithm>

namespace Kickvale {

const GameEventUserConfig* ToldEvents::Draw(std::vector<const GameEventUserConfig*> rows) const {
    if (rows.empty()) return nullptr;
    auto lastTime = [&](const GameEventUserConfig* row) { // 0: never
        auto found = std::ranges::find(_ids, row->id);
        return found == _ids.end() ? 0 : found - _ids.begin() + 1;
    };
    // New rows have the key 0 and move to the front, followed by the told ones from the oldest to
    // the latest.
    std::ranges::stable_sort(rows, {}, lastTime);
    ptrdiff_t unknown = std::ranges::count(rows, 0, lastTime);
    // When nothing is new, the oldest tenth is drawn from, rounded up: 25 rows give (25 + 9) / 10
    // = 3, and a single row still gives 1.
    ptrdiff_t count = unknown > 0 ? unknown : (std::ssize(rows) + 9) / 10;
    return rows[static_cast<size_t>(XShake::GetPoint(static_cast<int>(count) - 1))];
}

void ToldEvents::Add(int id) {
    // Removes the former place first, so that a repeated event moves to the end instead of
    // standing there twice.
    std::erase(_ids, id);
    _ids.push_back(id);
}

} // namespace Kickvale
