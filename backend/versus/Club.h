#pragma once

#include "backend/Request.h"
#include "data/constants/VersusConst.h"

#include <string>

namespace backend {

using Kickvale::VersusErrorCode;
using Kickvale::VersusUserStatus;

// The club of the device that sent a request. Only the owner's games know the device's id, so no request can speak for
// another club.
class Club {
public:
    enum Record { ClubData, UserData, LegendData };

    // The service sends twenty clubs to each game of their league. A club has six kilobytes, one of eighty men has twenty.
    static constexpr size_t LongestClub = 64 << 10;

    // Throws when there is no club, when the request names another one, and when the club is now played on another
    // device. Devices that do not name themselves count as one.
    explicit Club(const Request& request);
    static Club Enter(const Request& request); // from now on it is played on this device
    bool IsBehind() const;                     // another device has saved something since this one did

    int64_t Id() const { return _id; }
    int64_t Created() const { return _created; }
    int64_t FirstLeague() const {
        return _firstLeague ? _firstLeague : _created;
    } // when its first league began; before that, when the club was founded
    int64_t Grade() const { return _grade; }
    int64_t LeagueId() const { return _league; } // 0 when it is in none
    int64_t Status() const { return _status; }
    // When its next league is formed, and the code with which it has enrolled.
    Json Enrolment() const { return {{"groupTime", _due}, {"pswd", _code}}; }
    bool IsBeginner() const { return _isBeginner; } // until its first league is over

    // What its owner has saved, as it came; empty when there is nothing.
    std::string Load(Record record) const;
    void Save(Record record, const std::string& blob) const;

    // Whether this record was saved after the save with this number. A request to save it that names the number was
    // held up on the way, and a newer one has arrived before it.
    bool IsSavedAfter(Record record, int64_t number) const;

    // The number of the last save: its time in seconds, or one more than the number before. When a game remembers a
    // larger one, the database was set back, and nobody has saved the club since.
    int64_t LastSave() const;

    // Changes the grade by one at most for each season that has ended. A larger change is ignored.
    void MoveTo(int64_t grade) const;

    void Enroll(int64_t moment, int64_t code) const; // for a league that is formed then; leaves the last one
    void Withdraw() const;
    void Finish() const; // its game has seen the end of its league
    void Delete() const; // its opponents keep the club as it was last saved
    static void DeleteOf(World& world, const std::string& account);

    // Deletes clubs that have never played: after a month without their owner or, when he has saved anything since
    // founding the club, after a year, as he may have paid for it. Looks only at some that follow the club `after`, so
    // that no request has to wait for long, and returns the last of these; 0 when there were none.
    static int64_t ClearUnused(World& world, int64_t after);

private:
    Club(World& world, const std::string& device);
    void LeaveLeague() const;

    World& _world;
    std::string _seat;
    int64_t _id = 0, _created = 0, _firstLeague = 0, _grade = 0, _league = 0, _status = 0, _isBeginner = 0, _due = 0,
            _code = 0;
};

} // namespace backend
