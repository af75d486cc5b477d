#pragma once

#include <vector>

namespace Kickvale {

class CoachClub;
class CoachNPCPlayer;

// The best eleven of a club once all its deals are done and everybody is fit, in the formation that it plays. It tells where a newcomer would help, and who would be missed.
class FirstTeam {
public:
    explicit FirstTeam(const CoachClub& club);

    struct Rival {
        const CoachNPCPlayer* player = nullptr; // nobody
        int score = 0;                          // in the place that both want
        int lead = 0;                           // of the other one over him; below 0 he is better
        bool isAtHome = true;                   // else he only helps out there, for want of others
        int position = 0;                       // that place
    };

    // The weakest in his position, or where he helps most when the formation has no such place; and who plays once he has
    // left, if he is one of them.
    Rival GetRival(const CoachNPCPlayer& newcomer) const;
    Rival GetStandIn(const CoachNPCPlayer& player) const;

private:
    struct Place {
        int position = 0;
        const CoachNPCPlayer* player = nullptr;
    };
    const CoachNPCPlayer* GetNext(int positionId) const; // of those who sit
    bool HasOwn(int positionId) const;
    Rival GetRivalAbroad(const CoachNPCPlayer& newcomer) const;

    std::vector<Place> _places;
    std::vector<const CoachNPCPlayer*> _bench;
};

} // namespace Kickvale
