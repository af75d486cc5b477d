/*
 * Keeps a league's row, its clubs' seasons and its rounds in the database, and tells from the day
 * table how many rounds can have been played. The results of all rounds are stored as one text in
 * schedules, and the match records round by round in battles; SaveRounds splits them, LoadRounds
 * fetches them and Open joins them again. Saving the last round ends the league and rewards its
 * clubs. Constructing a League may already write to the database, as it corrects an impossible
 * date.
 */
#include "backend/versus/League.h"

#include "engine/Log.h"
#include "framework/StringUtils.h"
#include "versus/season/VersusFixtures.h"
#include "versus/storage/VersusBlob.h"

namespace backend {

using Kickvale::VersusBlob;
using Kickvale::VersusCourseRound;
using Kickvale::VersusFixtures;

namespace {

constexpr int64_t Haste = 5; // seconds that a game's clock may be ahead of ours, because games count on by themselves

// The most bytes that the match records of a round may have. Ordinary ones are much smaller, and VersusBattleClub allows
// no larger ones, but older services have stored some that no game could load.
constexpr int LongestRound = 100 << 10;

} // namespace

League::League(World& world, int64_t id) : _world(world), _id(id) {
    auto rows = world.versus.Read<int64_t, int64_t, int64_t, int64_t, std::string, std::string>(
        "SELECT created, grade, beginners, over, times, clubs FROM leagues WHERE id = ?", id);
    if (rows.empty()) throw BadInput("there is no such league", VersusErrorCode::NO_AVAILABLE_SEASON);
    std::tie(_created, _grade, _forBeginners, _isOver, _times, _clubs) = rows[0];
    if (!_isOver && !_world.isTest) CorrectDate();
}

League::League(const Request& request, const Club& club) : League(request.world, request.Number("leagueId", 1)) {
    // Form adds a season for each club that it puts into a league, so the row proves that the club
    // was there. LoadSeason relies on it and does not check again.
    if (!_world.versus.Find<int64_t>("SELECT 1 FROM seasons WHERE league = ? AND club = ?", _id, club.Id()))
        throw BadInput("the club has not played there", VersusErrorCode::NO_AVAILABLE_SEASON);
}

// Corrects the date of a league that was formed, or whose last rounds were played, while the clock was ahead. Otherwise
// its next round would wait until that time comes again.
void League::CorrectDate() {
    int64_t now = _world.clock.Now(), last = LastPlayed();
    bool isPossible = _created <= DayTable::LatestBegin(now + Haste) && CountPassed() >= last;
    // While the clock is uncertain the date stays, and the next League constructed with this id
    // tries again.
    if (isPossible || !_world.clock.IsCertain()) return;
    _created = DayTable(_times).Before(now, static_cast<int>(last));
    _world.versus.Run("UPDATE leagues SET created = ? WHERE id = ?", _created, _id);
}

void League::Describe(Json& answer) const {
    answer.update({{"seasonId", _id},
                   {"leagueId", _id},
                   {"leagueGroupId", _id},
                   {"leagueGrade", _grade},
                   {"leagueClubIds", _clubs},
                   {"leagueCreateTime", _created}});
}

std::string League::LoadSeason(const Club& club) const {
    return *_world.versus.Find<std::string>("SELECT text FROM seasons WHERE league = ? AND club = ?", _id, club.Id());
}

void League::SaveSeason(const Club& club, const std::string& blob) const {
    _world.versus.Run("UPDATE seasons SET text = ? WHERE league = ? AND club = ?", blob, _id, club.Id());
}

// A round due at 12:00:00 counts from 11:59:55 on.
int64_t League::CountPassed() const { return DayTable(_times).Count(_created, _world.clock.Now() + Haste, LastRound); }

// A club that leaves in time for the next league has played a season: it is no beginner any more, and its grade may
// change.
bool League::TryToRelease(const Club& club) const {
    // SaveRounds has already rewarded the clubs of a league that is over, so nothing is added
    // here. Otherwise each call adds a move, and the caller must let the club leave: SaveRounds
    // rewards whoever is still in the league.
    if (_isOver) return true;
    if (CountPassed() < LastRound) return false;
    _world.versus.Run("UPDATE clubs SET beginner = 0, moves = moves + 1 WHERE id = ?", club.Id());
    return true;
}

int64_t League::LastPlayed() const {
    return _world.versus.Find<int64_t>("SELECT round FROM schedules WHERE league = ?", _id).value_or(0);
}

int64_t League::LastWithBattles() const {
    // The count serves as the number of a round, which holds as long as the stored rounds start at
    // 1 and have no gaps.
    return *_world.versus.Find<int64_t>("SELECT count(*) FROM battles WHERE league = ?", _id);
}

League::Rounds League::LoadRounds(int64_t after) const {
    auto rows = _world.versus.Read<int64_t, std::string>("SELECT round, text FROM schedules WHERE league = ?", _id);
    if (rows.empty()) return {};
    auto& [last, results] = rows[0];
    return {last, after, std::move(results),
            _world.versus.Read<int64_t, std::string>("SELECT round, record FROM battles WHERE league = ? AND round > ? "
                                                     "AND length(record) <= ?",
                                                     _id, after, LongestRound)};
}

League::Schedule League::Open(const Rounds& rounds) const try {
    if (rounds.results.empty()) return {};
    auto schedule = VersusBlob::DecryVersusData<Schedule>(rounds.results);
    if (!Fits(schedule)) throw std::runtime_error("these are not its rounds");
    schedule.DropBattles(static_cast<int>(rounds.after));
    // Round 1 stands at index 0. A number outside the schedule makes at() throw, and the handler
    // below then returns no rounds.
    for (const auto& [round, record] : rounds.battles)
        schedule.RoundSchedule.at(static_cast<size_t>(round) - 1) = Tavo::UnpackRecord<VersusCourseRound>(record);
    return schedule;
} catch (const std::exception& fault) {
    engine::LogWarning("The rounds of league {} are damaged: {}", _id, fault.what());
    return {};
}

bool League::Fits(const Schedule& schedule) const {
    // The clubs must stay in the order in which they were drawn, as it decides the fixtures.
    std::vector<int64_t> ids = Tavo::StringUtils::ReadNumbers(_clubs);
    return VersusFixtures::IsPossible(schedule, VersusFixtures::Make({ids.begin(), ids.end()}, _world.fixtures));
}

void League::SaveRounds(const Schedule& schedule) const {
    Store& store = _world.versus;
    // Read before any round is added, so that it tells which ones are new. With 5 stored and 7
    // played, only rounds 6 and 7 are written.
    int64_t after = LastWithBattles();
    Schedule results = schedule;
    results.DropBattles(LastRound);
    store.Run("INSERT INTO schedules VALUES (?1, ?2, ?3, '', ?4) "
              "ON CONFLICT DO UPDATE SET round = ?2, saved = ?3, text = ?4",
              _id, schedule.CurrentRoundPlayed, _world.clock.Now(), VersusBlob::EncryVersusData(results));
    for (const VersusCourseRound& round : schedule.RoundSchedule)
        if (round.RoundId > after && round.IsPlayed())
            store.Run("REPLACE INTO battles VALUES (?, ?, ?)", _id, round.RoundId, Bytes{Tavo::PackRecord(round)});
    // Ends a league once: when its last round is saved again, the clubs get no second move.
    if (schedule.CurrentRoundPlayed < LastRound || _isOver) return;
    store.Run("UPDATE leagues SET over = 1 WHERE id = ?", _id);
    store.Run("UPDATE clubs SET beginner = 0, moves = moves + 1 WHERE league = ?", _id);
    // The bit is added to the titles that the game has reported: 5 becomes 1029.
    for (int club : VersusFixtures::FindLeaders(schedule.RoundSchedule))
        store.Run("UPDATE seasons SET titles = titles | ? WHERE league = ? AND club = ?", Won, _id, club);
}

void League::ForgetRounds() const { _world.versus.Run("DELETE FROM schedules WHERE league = ?", _id); }

void League::Forget() const {
    Store& store = _world.versus;
    ForgetRounds();
    // Deleted clubs are kept for their opponents' sake. Their seasons here must go first, because
    // the next statement removes those that have no season left in any league.
    store.Run("DELETE FROM seasons WHERE league = ? AND club IN (SELECT id FROM clubs WHERE device IS NULL)", _id);
    store.Run("DELETE FROM clubs WHERE device IS NULL AND NOT EXISTS (SELECT 1 FROM seasons WHERE club = clubs.id)");
}

} // namespace backend
