#pragma once

#include "match/BattleClub.h"
#include "world/Coach.h"

#include <string>

namespace Kickvale {

// The coach of a side during a match.
class BattleCoach {
public:
    BattleCoach(CoachBase& coach, BattleClubBase& club) : Club(club), _coach(coach) {}

    BattleClubBase& Club;
    double Score = 0; // the coach's rating
    bool Playing = false;

    int Id() const { return _coach.Id; }
    int ClubId() const { return Club.Id(); }
    std::string Name() const { return _coach.GetName(); }
    bool IsUser() const { return _coach.IsUser(); }

    int GetAbilityEffect(int abilityId) const { return _coach.GetAbilityEffect(abilityId); }
    int GetFormationLevel(int formationId) const { return _coach.GetFormationLevel(formationId); }
    int GetTrainerRatio(int type) const { return _coach.GetTrainerRatio(type); }
    bool GetLockerRoomRiotBuff() const { return _coach.GetLockerRoomRiotBuff(); }
    bool CanPlay() const { return _coach.CanPlay(); }

    // Does nothing for a coach whom the computer plays.
    void SetPlaying() { Playing |= IsUser(); }

private:
    CoachBase& _coach;
};

} // namespace Kickvale
