#pragma once

#include "backend/versus/Club.h"
#include "versus/season/VersusCourseRound.h"

namespace backend {

// Twenty clubs and what they have played. Games find the results; the service keeps them for each other, and knows when
// a round can have been played.
class League {
public:
    using Schedule = Kickvale::VersusSeasonRoundSchedule;

    static constexpr int Clubs = 20, LastRound = 38;

    League(World& world, int64_t id); // throws when there is none

    // The one that a request names. Throws when the club has not played there.
    League(const Request& request, const Club& club);

    // Leagues whose moment has come are formed whenever somebody might ask for his. `now` also forms those of later.
    static void FormDue(World& world, bool now = false);

    int64_t Id() const { return _id; }
    bool IsForBeginners() const { return _forBeginners; }
    bool IsOver() const { return _isOver; }
    const std::string& Times() const { return _times; } // its day table
    void Describe(Json& answer) const;

    // As a club's game sees it.
    std::string LoadSeason(const Club& club) const;
    void SaveSeason(const Club& club, const std::string& blob) const;

    // Whether a club may enter the next league: this one is over, or should be. It need not wait for whoever plays the last
    // rounds.
    bool LetsGo(const Club& club) const;

    // Whether a round can have been played by now. Makers play ahead.
    bool IsDue(int64_t round) const { return _world.isTest || HasTimeFor(round); }
    bool HasTimeFor(int64_t round) const;

    // What games have played, as it is kept: all results in one piece, and the records of matches for each round by
    // itself, as they are nine tenths of it.
    struct Rounds {
        int64_t last = 0, after = 0;
        std::string results;
        std::vector<std::tuple<int64_t, std::string>> battles;
    };
    int64_t LastPlayed() const;
    int64_t LastWithBattles() const;        // older services kept all in one piece
    Rounds LoadRounds(int64_t after) const; // with the matches that were played after that one
    void SaveRounds(const Schedule& schedule) const;
    void ForgetRounds() const;

    // These take a while, for which nobody has to wait: they need no database. Without any round when an older service has
    // kept what no game can read.
    Schedule Open(const Rounds& rounds) const;
    bool Fits(const Schedule& schedule) const;

    void Forget() const; // nobody plays here any more

private:
    void SetDateRight();

    World& _world;
    int64_t _id, _created = 0, _grade = 0, _forBeginners = 0, _isOver = 0;
    std::string _times, _clubs;
};

} // namespace backend
