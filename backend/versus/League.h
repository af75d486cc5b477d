#pragma once

#include "backend/versus/Club.h"
#include "versus/season/VersusCourseRound.h"

namespace backend {

// Twenty clubs and the rounds that they have played. Games compute the results; the service keeps them for the other
// games, and knows when a round can have been played.
class League {
public:
    using Schedule = Kickvale::VersusSeasonRoundSchedule;

    static constexpr int Clubs = Kickvale::VersusConst::LEAGUE_TEAM_NUMBER,
                         LastRound = Kickvale::VersusConst::LEAGUE_ROUNDS;

    // Stands among the titles of a season when the club has won its league. The lower bits are titles that its game has
    // reported.
    static constexpr int Won = 1 << 10;

    // Throws when there is none. Corrects the date of a league that a wrong clock has set.
    League(World& world, int64_t id);

    // The one that a request names. Throws when the club has not played there.
    League(const Request& request, const Club& club);

    // Forms the asker's league when its moment has come. Others wait until one of their own clubs asks, so that no
    // request has to wait for the leagues of thousands.
    static void FormDue(const Request& request);

    int64_t Id() const { return _id; }
    bool IsForBeginners() const { return _forBeginners; }
    bool IsOver() const { return _isOver; }
    const std::string& Times() const { return _times; } // its day table
    void Describe(Json& answer) const;

    // The club's season, as its game has saved it.
    std::string LoadSeason(const Club& club) const;
    void SaveSeason(const Club& club, const std::string& blob) const;

    // Whether a club may enrol for its next league: this one is over, or its last round is due. The club need not wait
    // until somebody plays that round. It then counts as a club that has played a season.
    bool TryToRelease(const Club& club) const;

    // How many rounds can have been played by now. On a test service all can.
    int64_t CountDue() const { return _world.isTest ? LastRound : CountPassed(); }

    // The rounds as the database keeps them: all results in one text, and the match records of each round by
    // themselves, as they are nine tenths of the size.
    struct Rounds {
        int64_t last = 0, after = 0;
        std::string results;
        std::vector<std::tuple<int64_t, std::string>> battles;
    };
    int64_t LastPlayed() const;
    int64_t LastWithBattles() const;        // 0 when an older service has kept all in one text
    Rounds LoadRounds(int64_t after) const; // with the match records of later rounds
    void SaveRounds(const Schedule& schedule) const;
    void ForgetRounds() const;

    // These two take a while but need no database, so no other request has to wait. Open returns no rounds when an
    // older service has kept something that no game can read.
    Schedule Open(const Rounds& rounds) const;
    bool Fits(const Schedule& schedule) const;

    void Forget() const; // deletes what is not needed once the last club has left

private:
    void CorrectDate();
    int64_t CountPassed() const;

    World& _world;
    int64_t _id, _created = 0, _grade = 0, _forBeginners = 0, _isOver = 0;
    std::string _times, _clubs;
};

} // namespace backend
