#pragma once

#include "backend/Request.h"

#include <string>

namespace backend {

// The results that only the versus mode has.
struct VersusState : State {
    static constexpr int TryLater = 101, ClubExists = 104, NoClub = 105, NoSuchLeague = 108, IsPlaying = 109,
                         PlayedElsewhere = 110, SavedBefore = 111, GameIsTooOld = 1102;
};

struct ClubStatus {
    static constexpr int Idle = 0, Enrolled = 1, Playing = 2, Finished = 3;
};

// The club of whoever asks. Nobody but its owner knows the device that it belongs to, so nobody speaks for another club.
class Club {
public:
    enum Record { ClubData, UserData, LegendData };

    // Throws when there is none, when the request names a foreign one, and when its owner has sat down at another device
    // since. Devices that do not say which they are share a seat.
    explicit Club(const Request& request);
    static Club Enter(const Request& request); // he sits down at this one
    bool IsBehind() const;                     // another one has saved something since this one did

    int64_t Id() const { return _id; }
    int64_t Created() const { return _created; }
    int64_t FirstLeague() const {
        return _firstLeague ? _firstLeague : _created;
    } // when it began; until then when the club was founded
    int64_t Grade() const { return _grade; }
    int64_t LeagueId() const { return _league; } // 0 when it is in none
    int64_t Status() const { return _status; }
    int64_t Due() const { return _due; }            // when the league is formed for which it has enrolled
    bool IsBeginner() const { return _isBeginner; } // until its first league is over

    // What its owner has saved, as it came; empty when there is nothing.
    std::string Load(Record record) const;
    void Save(Record record, const std::string& blob) const;
    int64_t Saves() const; // so far: a game that knows of more has them all, and we were set back

    // Every season's end may move it by one. Who claims more keeps what he had.
    void MoveTo(int64_t grade) const;

    void Enroll(int64_t moment, int64_t code) const; // for a league that is formed then; leaves the last one
    void Withdraw() const;
    void Finish() const; // says that it has seen its league's end
    void Delete() const; // whoever still plays against it keeps what it last saved
    static void DeleteOf(World& world, const std::string& account);

    // Clubs that have never played, and whose owners have not come for a month. Whoever has changed anything may have paid
    // for it, and has a year.
    static void ClearUnused(World& world);

private:
    Club(World& world, const std::string& device);
    void LeaveLeague() const;

    World& _world;
    std::string _seat;
    int64_t _id = 0, _created = 0, _firstLeague = 0, _grade = 0, _league = 0, _status = 0, _isBeginner = 0, _due = 0;
};

} // namespace backend
