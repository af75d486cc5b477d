/*
 * Finds the club of a device in the database and carries out what its owner does with it, from
 * saving and enrolling to deletion. A Club reads its row once, when it is constructed. Later
 * methods write to the database without refreshing those values, so they still see the earlier
 * status, grade and league. Enter marks one seat as taken; the public constructor then turns away
 * requests from other seats, and Save marks the other seats as behind. When the last club leaves a
 * league, League clears what is left of it.
 */
#include "backend/versus/Club.h"

#include "backend/versus/League.h"

namespace backend {

namespace {

constexpr int KeptSeats = 16;
constexpr int64_t Day = 86'400, KeptAsFounded = 30 * Day, KeptUnused = 365 * Day; // seconds

} // namespace

Club::Club(World& world, const std::string& device) : _world(world) {
    auto rows = _world.versus.Read<int64_t, int64_t, int64_t, int64_t, int64_t, int64_t, int64_t, int64_t, int64_t>(
        "SELECT id, created, first_league, grade, league, status, beginner, due, code FROM clubs WHERE device = ?",
        device);
    if (rows.empty()) throw BadInput("there is no club", VersusErrorCode::CLUB_NOT_EXISTS);
    // The order must match the SELECT. All nine columns are integers, so a swapped pair would
    // still compile.
    std::tie(_id, _created, _firstLeague, _grade, _league, _status, _isBeginner, _due, _code) = rows[0];
}

Club::Club(const Request& request) : Club(request.world, request.Device()) {
    for (const char* name : {"clubId", "ClubId"})
        if (request.Has(name) && request.Number(name) != _id) throw BadInput("this is somebody else's club");
    if (request.Has("seat")) _seat = request.Id("seat");
    auto taken = _world.versus.Find<std::string>("SELECT name FROM seats WHERE club = ? AND taken", _id);
    if (taken && *taken != _seat) throw BadInput("it is played on another device", VersusErrorCode::PLAYED_ELSEWHERE);
}

// A new device may have an old copy of another device's folder, so it counts as behind unless it is the club's first.
Club Club::Enter(const Request& request) {
    // Uses the private constructor, as the public one would throw while another seat is still
    // taken, which is what Enter changes.
    Club club(request.world, request.Device());
    if (request.Has("seat")) club._seat = request.Id("seat");
    Store& store = club._world.versus;
    // The count yields a row even for a club without seats: the first seat gets 0, a second one 1.
    // A known seat keeps its flag.
    store.Run("INSERT INTO seats (club, name, behind) SELECT ?1, ?2, count(*) > 0 FROM seats WHERE club = ?1 "
              "ON CONFLICT DO NOTHING",
              club._id, club._seat);
    store.Run("UPDATE seats SET taken = name = ? WHERE club = ?", club._seat, club._id);
    // Drops at most one seat, as with 17 when 16 are kept. It must be behind and not taken, so
    // nothing is lost: should that device return, it is inserted as behind again. If no seat
    // qualifies, the name is NULL and nothing is deleted.
    store.Run("DELETE FROM seats WHERE club = ?1 AND (SELECT count(*) FROM seats WHERE club = ?1) > ?2 AND name = "
              "(SELECT name FROM seats WHERE club = ?1 AND behind AND NOT taken LIMIT 1)",
              club._id, KeptSeats);
    if (club._status == VersusUserStatus::IDLE) // `due` then tells when its owner was last here
        store.Run("UPDATE clubs SET due = ? WHERE id = ?", club._world.clock.Now(), club._id);
    return club;
}

bool Club::IsBehind() const {
    return *_world.versus.Find<int64_t>("SELECT behind FROM seats WHERE club = ? AND name = ?", _id, _seat) != 0;
}

std::string Club::Load(Record record) const {
    auto blob = _world.versus.Find<std::string>("SELECT text FROM records WHERE club = ? AND kind = ?", _id, record);
    return blob.value_or("");
}

void Club::Save(Record record, const std::string& blob) const {
    _world.versus.Run("REPLACE INTO records VALUES (?, ?, ?)", _id, record, blob);
    _world.versus.Run("UPDATE seats SET behind = name <> ? WHERE club = ?", _seat, _id);
    // The number grows even if the clock stands still or goes back: after 1000, a save at time 900
    // or 1000 gets 1001, one at 1500 gets 1500. This must precede the next statement, which stores
    // the new number for the record.
    _world.versus.Run("INSERT INTO saves VALUES (?1, ?2) ON CONFLICT DO UPDATE SET count = max(count + 1, ?2)", _id,
                      _world.clock.Now());
    _world.versus.Run("REPLACE INTO numbers VALUES (?, ?, ?)", _id, record, LastSave());
}

bool Club::IsSavedAfter(Record record, int64_t number) const {
    auto last = _world.versus.Find<int64_t>("SELECT number FROM numbers WHERE club = ? AND kind = ?", _id, record);
    return last.value_or(0) > number;
}

int64_t Club::LastSave() const {
    return _world.versus.Find<int64_t>("SELECT count FROM saves WHERE club = ?", _id).value_or(0);
}

void Club::MoveTo(int64_t grade) const {
    // Each step costs one of the moves that League grants when a season ends. From grade 3 to 5
    // costs 2, so with 1 move left no row matches and nothing changes.
    int64_t moves = _world.isTest ? 0 : std::abs(grade - _grade);
    _world.versus.Run("UPDATE clubs SET grade = ?1, moves = moves - ?2 WHERE id = ?3 AND moves >= ?2", grade, moves,
                      _id);
}

// Whoever enrols again with the same code keeps his place.
void Club::Enroll(int64_t moment, int64_t code) const {
    LeaveLeague();
    // Must run before the status and code are overwritten, as it compares the old ones.
    // FindFriends sorts by the enrolment's number, which a replaced row would lose.
    _world.versus.Run("REPLACE INTO enrolments (club) SELECT id FROM clubs WHERE id = ? AND (status <> ? OR code <> ?)",
                      _id, VersusUserStatus::ENEROLL, code);
    _world.versus.Run("UPDATE clubs SET status = ?, league = 0, due = ?, code = ? WHERE id = ?",
                      VersusUserStatus::ENEROLL, moment, code, _id);
}

void Club::Withdraw() const {
    // The status is checked in the database, not in the member, so a club whose league has been
    // formed meanwhile stays in it.
    _world.versus.Run("UPDATE clubs SET status = ? WHERE id = ? AND status = ?", VersusUserStatus::IDLE, _id,
                      VersusUserStatus::ENEROLL);
}

void Club::Finish() const {
    if (_status == VersusUserStatus::GAME && League(_world, _league).IsOver())
        _world.versus.Run("UPDATE clubs SET status = ? WHERE id = ?", VersusUserStatus::GAMEOVER, _id);
}

// Clears the league when its last club leaves.
void Club::LeaveLeague() const {
    if (_league == 0) return;
    Store& store = _world.versus;
    // Comes before the search below, which would otherwise find this club itself.
    store.Run("UPDATE clubs SET league = 0 WHERE id = ?", _id);
    if (!store.Find<int64_t>("SELECT 1 FROM clubs WHERE league = ?", _league)) League(_world, _league).Forget();
}

void Club::Delete() const {
    LeaveLeague();
    Store& store = _world.versus;
    // The club's own league is 0 by now, so a season stays only while other clubs are still in
    // that league.
    store.Run("DELETE FROM seasons WHERE club = ? AND league NOT IN (SELECT league FROM clubs)", _id);
    store.Run("UPDATE seasons SET text = '' WHERE club = ?", _id);
    store.Run("DELETE FROM records WHERE club = ? AND kind <> ?", _id, ClubData);
    store.Run("DELETE FROM titles WHERE club = ?", _id);
    // League::Forget recognises deleted clubs by the missing device. The status keeps ClearUnused
    // away, which takes only idle and enrolled clubs.
    store.Run("UPDATE clubs SET device = NULL, account = '', status = ? WHERE id = ?", VersusUserStatus::GAME, _id);
    store.Run("DELETE FROM clubs WHERE id = ? AND id NOT IN (SELECT club FROM seasons)", _id);
}

int64_t Club::ClearUnused(World& world, int64_t after) {
    constexpr int LookedAt = 20; // large ones take a while
    int64_t now = world.clock.Now();
    return world.versus.InTransaction([&] {
        int64_t last = *world.versus.Find<int64_t>(
            "SELECT max(id) FROM (SELECT id FROM clubs WHERE id > ? ORDER BY id LIMIT ?)", after, LookedAt);
        // After 40 days a club goes only if it has no UserData, after 400 days in either case. An
        // enrolled club whose league is still to be formed has a later `due` and stays.
        world.versus.Run("DELETE FROM clubs WHERE id > ?1 AND id <= ?2 AND status IN (?3, ?4) AND first_league = 0 AND "
                         "max(due, created) < ?5 AND (max(due, created) < ?6 OR "
                         "NOT EXISTS (SELECT 1 FROM records WHERE club = clubs.id AND kind = ?7))",
                         after, last, VersusUserStatus::IDLE, VersusUserStatus::ENEROLL, now - KeptAsFounded,
                         now - KeptUnused, Club::UserData);
        return last;
    });
}

void Club::DeleteOf(World& world, const std::string& account) {
    // The private constructor does not look at seats, so it does not matter on which device a club
    // is being played.
    for (const auto& [device] : world.versus.Read<std::string>("SELECT device FROM clubs WHERE account = ?", account))
        Club(world, device).Delete();
}

} // namespace backend
