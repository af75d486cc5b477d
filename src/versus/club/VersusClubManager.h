#pragma once

#include "framework/Singleton.h"
#include "versus/club/VersusClubBase.h"

namespace Kickvale {

// The records of the player's club and of all others in his league. A club's record must be here before it plays.
class VersusClubManager : public Tavo::Singleton<VersusClubManager> {
public:
    VersusClubBase& CreateVersusSave(VersusClubBase v); // in place of one with the same id
    VersusClubBase* GetVersusClubBase(int clubId);
    void Init() { _clubs.clear(); }

private:
    OrderedMap<int, VersusClubBase> _clubs;
};

} // namespace Kickvale
