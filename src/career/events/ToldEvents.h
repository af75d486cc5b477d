#pragma once

#include "data/tables/GameEventConfig.h"

#include <vector>

namespace Kickvale {

// The events that have happened to somebody: what he does not know comes first, and then what he hardly remembers.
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
