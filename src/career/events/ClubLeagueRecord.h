#pragma once

#include "framework/OrderedMap.h"

namespace Kickvale {

// The clubs of a career that play in another league than in their table row. The world is built from the table, so a
// career that is loaded has to move them again.
class ClubLeagueRecord {
public:
    void Add(int clubId, int leagueId); // a club has moved there
    void Clear() { _leagues.clear(); }

    const Tavo::OrderedMap<int, int>& GetLeagues() const { return _leagues; } // by club

private:
    Tavo::OrderedMap<int, int> _leagues;
};

} // namespace Kickvale
