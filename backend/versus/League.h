#pragma once

#include "backend/versus/Club.h"

namespace backend {

// Twenty clubs and what they have played. Games find the results; the service keeps them for each other, and knows when
// a round can have been played.
class League {
public:
    static constexpr int Clubs = 20, LastRound = 38;

    // What the games have played, up to a round.
    struct Rounds {
        int64_t last = 0;
        std::string results, blob;
    };

    League(World& world, int64_t id); // throws when there is none

    // The one that a request names. Throws when the club has not played there.
    League(const Request& request, const Club& club);

    // Leagues whose moment has come are formed whenever somebody might ask for his. `now` also forms those of later.
    static void FormDue(World& world, bool now = false);

    int64_t Id() const { return _id; }
    bool IsForBeginners() const { return _forBeginners; }
    bool IsOver() const { return _isOver; }
    std::vector<int64_t> ClubIds() const;               // in the order that decides who meets whom
    const std::string& Times() const { return _times; } // its day table
    void Describe(Json& answer) const;

    // As a club's game sees it.
    std::string LoadSeason(const Club& club) const;
    void SaveSeason(const Club& club, const std::string& blob) const;

    bool IsDue(int64_t round) const;
    Rounds LoadRounds() const;
    void SaveRounds(const Rounds& rounds) const;
    void Forget() const; // nobody plays here any more

private:
    World& _world;
    int64_t _id, _created = 0, _grade = 0, _forBeginners = 0, _isOver = 0;
    std::string _times, _clubs;
};

} // namespace backend
