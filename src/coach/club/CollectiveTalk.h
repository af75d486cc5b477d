#pragma once

#include "data/constants/Vocabulary.h"

#include <cstdint>

namespace Kickvale {

class CoachBattleClub;
class CoachUserClubManager;

// After a poor match the squad wants to talk to its coach. That helps its form for a week.
class CollectiveTalk {
public:
    explicit CollectiveTalk(CoachUserClubManager& clubs) : _clubs(clubs) {}

    void TriggerCollectiveTalk(const CoachBattleClub& userClub); // after a match
    void DoCollectiveTalk();
    void CancelCollectiveTalk();
    bool CollectiveTalkBuff() const; // it still helps

    // Saved with the coach's clubs.
    int State = CollectiveTalkState::INIT;
    int64_t BuffEndTime = 0; // 0: no talk has an effect

private:
    void Set(int state, int64_t buffEndTime);

    CoachUserClubManager& _clubs;
};

} // namespace Kickvale
