#pragma once

#include "framework/Singleton.h"
#include "versus/club/VersusClubBase.h"

namespace Kickvale {

// The records of the user's club and of all others in his league. Matches and line-ups ask here: a club is known before
// it plays.
class VersusClubManager : public Tavo::Singleton<VersusClubManager> {
public:
    VersusClubBase& CreateVersusSave(VersusClubBase v); // in place of one with the same id
    VersusClubBase* GetVersusClubBase(int clubId);
    void Init() { _clubs.clear(); }

private:
    OrderedMap<int, VersusClubBase> _clubs;
};

} // namespace Kickvale
