#pragma once

#include <vector>

namespace Kickvale {

class CoachClub;
class CoachNPCPlayer;

// A club's best eleven in the formation that it plays, once all its deals are done and everybody is fit. Tells where a
// newcomer would help, and who would be missed.
class FirstTeam {
public:
    explicit FirstTeam(const CoachClub& club);

    struct Rival {
        const CoachNPCPlayer* player = nullptr; // null for nobody
        int score = 0;                          // of `player` in this position
        int lead = 0;                           // how much higher the other footballer's score is there
        bool isInOwnPosition = true;            // false when a man of this position is lacking
        int position = 0;                       // the one that both want
    };

    // GetRival: the weakest starter in the newcomer's position, or where he would help most when the formation has no
    // such place. GetStandIn: who plays once this starter has left; nobody when the footballer does not start.
    Rival GetRival(const CoachNPCPlayer& newcomer) const;
    Rival GetStandIn(const CoachNPCPlayer& player) const;

private:
    struct Place {
        int position = 0;
        const CoachNPCPlayer* player = nullptr;
    };
    const CoachNPCPlayer* GetNext(int positionId) const; // the best one on the bench
    bool HasOwn(int positionId) const;
    Rival GetRivalElsewhere(const CoachNPCPlayer& newcomer) const;

    std::vector<Place> _places;
    std::vector<const CoachNPCPlayer*> _bench;
};

} // namespace Kickvale
