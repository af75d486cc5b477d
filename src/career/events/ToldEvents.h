#pragma once

#include "data/tables/GameEventConfig.h"

#include <vector>

namespace Kickvale {

// The events that the user has had. Draw prefers new ones, and after them those that were longest ago.
class ToldEvents {
public:
    const GameEventUserConfig* Draw(std::vector<const GameEventUserConfig*> rows) const; // null when there are none
    void Add(int id);

    const std::vector<int>& GetIds() const { return _ids; }
    void SetIds(std::vector<int> ids) { _ids = std::move(ids); }

private:
    std::vector<int> _ids; // their rows, each once, the last one at the end
};

} // namespace Kickvale
