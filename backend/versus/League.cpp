#include "backend/versus/League.h"

#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"

namespace backend {

using Tavo::TimeUtils;

namespace {

constexpr int64_t Haste = 30; // seconds that a device's clock may be ahead of ours, as it counts by itself

} // namespace

League::League(World& world, int64_t id) : _world(world), _id(id) {
    auto rows = world.versus.Read<int64_t, int64_t, int64_t, int64_t, std::string, std::string>(
        "SELECT created, grade, beginners, over, times, clubs FROM leagues WHERE id = ?", id);
    if (rows.empty()) throw BadInput("there is no such league", VersusState::NoSuchLeague);
    std::tie(_created, _grade, _forBeginners, _isOver, _times, _clubs) = rows[0];
}

League::League(const Request& request, const Club& club) : League(request.world, request.Number("leagueId", 1)) {
    if (!_world.versus.Find<int64_t>("SELECT 1 FROM seasons WHERE league = ? AND club = ?", _id, club.Id()))
        throw BadInput("the club has not played there", VersusState::NoSuchLeague);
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

bool League::IsDue(int64_t round) const {
    return _world.isTest || DayTable(_times).Count(_created, TimeUtils::Now() + Haste, LastRound) >= round;
}

std::vector<int64_t> League::ClubIds() const { return Tavo::StringUtils::ReadNumbers(_clubs); }

League::Rounds League::LoadRounds() const {
    auto rows = _world.versus.Read<int64_t, std::string, std::string>(
        "SELECT round, results, text FROM schedules WHERE league = ?", _id);
    if (rows.empty()) return {};
    auto& [last, results, blob] = rows[0];
    return {last, std::move(results), std::move(blob)};
}

void League::SaveRounds(const Rounds& rounds) const {
    Store& store = _world.versus;
    store.Run("REPLACE INTO schedules VALUES (?, ?, ?, ?, ?)", _id, rounds.last, TimeUtils::Now(), rounds.results,
              rounds.blob);
    if (rounds.last < LastRound || _isOver) return;
    store.Run("UPDATE leagues SET over = 1 WHERE id = ?", _id);
    store.Run("UPDATE clubs SET beginner = 0, moves = moves + 1 WHERE league = ?", _id);
}

void League::Forget() const {
    Store& store = _world.versus;
    store.Run("DELETE FROM schedules WHERE league = ?", _id);
    store.Run("DELETE FROM seasons WHERE league = ? AND club IN (SELECT id FROM clubs WHERE device IS NULL)", _id);
    store.Run("DELETE FROM clubs WHERE device IS NULL AND NOT EXISTS (SELECT 1 FROM seasons WHERE club = clubs.id)");
}

} // namespace backend
