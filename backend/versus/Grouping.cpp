#include "backend/versus/League.h"

#include "data/constants/VersusConst.h"
#include "framework/StringUtils.h"

#include <algorithm>
#include <random>

namespace backend {

namespace {

constexpr int KeptSeasons = 10;                // of a club, as many as its game knows
constexpr int64_t KeptSchedules = 90 * 86'400; // seconds without a round
constexpr int ClearedSchedules = 2;            // at each request of an enrolled club, so that nobody waits for it

struct Entry {
    int64_t club, grade, isBeginner;
};

// An enrolled club, and whom it meets: clubs with the same code or, without one, of the same grade.
struct Enrolment : Entry {
    int64_t due, code;
};

std::vector<Entry> Read(Store& store, std::string_view statement, const auto&... values) {
    std::vector<Entry> entries;
    for (auto [club, grade, isBeginner] : store.Read<int64_t, int64_t, int64_t>(statement, values...))
        entries.push_back({club, grade, isBeginner});
    return entries;
}

// Of the clubs with a code, who enrols first plays in the first league: late strangers cannot part friends.
std::vector<Entry> FindFriends(Store& store, const Enrolment& own) {
    std::vector<Entry> all = Read(store,
                                  "SELECT id, grade, beginner FROM clubs LEFT JOIN enrolments ON club = id "
                                  "WHERE status = ? AND due = ? AND code = ? ORDER BY number",
                                  VersusUserStatus::ENEROLL, own.due, own.code);
    auto place = std::ranges::find(all, own.club, &Entry::club) - all.begin();
    auto first = all.begin() + place / League::Clubs * League::Clubs;
    return {first, first + std::min<ptrdiff_t>(League::Clubs, all.end() - first)};
}

// All others are mixed, in leagues of about the same size. Looks at some hundred clubs only, as others wait meanwhile.
std::vector<Entry> FindStrangers(Store& store, const Enrolment& own) {
    constexpr int Mixed = 1'000;
    std::vector<Entry> all = Read(store,
                                  "SELECT id, grade, beginner FROM clubs WHERE status = ? AND due = ? AND code = 0 "
                                  "AND grade = ? AND beginner = ? AND id <> ? LIMIT ?",
                                  VersusUserStatus::ENEROLL, own.due, own.grade, own.isBeginner, own.club, Mixed);
    std::random_device chance;
    std::ranges::shuffle(all, chance);
    all.insert(all.begin(), own);
    size_t leagues = (all.size() + League::Clubs - 1) / League::Clubs;
    all.resize((all.size() + leagues - 1) / leagues);
    return all;
}

// The clubs of a new league, with computer clubs in the free places. Their order decides the fixtures.
std::vector<int64_t> Draw(const std::vector<Entry>& entries, int64_t grade) {
    std::random_device chance;
    std::vector<int> robots = Kickvale::VersusConst::GetNpcClubs(static_cast<int>(grade));
    std::ranges::shuffle(robots, chance);
    std::vector<int64_t> clubs(robots.begin(), robots.begin() + League::Clubs);
    std::ranges::transform(entries, clubs.begin(), &Entry::club);
    std::ranges::shuffle(clubs, chance);
    return clubs;
}

void Form(World& world, const std::vector<Entry>& entries, int64_t moment) {
    // Computer clubs are as strong as the strongest club. Otherwise it would win easily whenever a weak friend joins.
    int64_t grade = std::ranges::max(entries, {}, &Entry::grade).grade;
    bool forBeginners = std::ranges::all_of(entries, [](const Entry& entry) { return entry.isBeginner != 0; });
    Store& store = world.versus;
    int64_t running = *store.Find<int64_t>("SELECT count(DISTINCT league) FROM clubs WHERE league > 0");
    DayTable rounds = (forBeginners ? world.beginnerRounds : world.rounds).ForLeague(running, moment);
    store.Run("INSERT INTO leagues (created, grade, beginners, times, clubs) VALUES (?, ?, ?, ?, ?)",
              rounds.BeginOf(moment), grade, forBeginners, rounds.Text(),
              Tavo::StringUtils::CollectionToString(Draw(entries, grade), "|"));
    int64_t league = *store.Find<int64_t>("SELECT last_insert_rowid()");
    for (const Entry& entry : entries) {
        store.Run("UPDATE clubs SET status = ?1, league = ?2, first_league = iif(first_league = 0, ?3, first_league) "
                  "WHERE id = ?4",
                  VersusUserStatus::GAME, league, moment, entry.club);
        store.Run("INSERT INTO seasons (league, club) VALUES (?, ?)", league, entry.club);
        store.Run("DELETE FROM seasons WHERE club = ?1 AND league NOT IN "
                  "(SELECT league FROM seasons WHERE club = ?1 ORDER BY league DESC LIMIT ?2)",
                  entry.club, KeptSeasons);
    }
}

} // namespace

void League::FormDue(const Request& request) {
    World& world = request.world;
    Store& store = world.versus;
    auto isEnrolled = [&] {
        return store.Find<int64_t>("SELECT 1 FROM clubs WHERE device = ? AND status = ?", request.Device(),
                                   VersusUserStatus::ENEROLL);
    };
    if (!request.Has("device_id") || !isEnrolled()) return;
    store.InTransaction([&] {
        int64_t now = world.clock.Now(), latest = std::max(world.rounds.Next(now), world.beginnerRounds.Next(now));
        if (world.clock.IsCertain()) // brings moments forward that a wrong clock has set too late
            store.Run("UPDATE clubs SET due = ?1 WHERE status = ?2 AND due > ?1", latest, VersusUserStatus::ENEROLL);
        for (auto [club, grade, isBeginner, due, code] : store.Read<int64_t, int64_t, int64_t, int64_t, int64_t>(
                 "SELECT id, grade, beginner, due, code FROM clubs WHERE device = ? AND status = ? AND due <= ?",
                 request.Device(), VersusUserStatus::ENEROLL, now)) {
            Enrolment own{{club, grade, isBeginner}, due, code};
            Form(world, code ? FindFriends(store, own) : FindStrangers(store, own), due);
        }
        store.Run("DELETE FROM schedules WHERE league IN "
                  "(SELECT league FROM schedules WHERE saved < ? ORDER BY saved LIMIT ?)",
                  now - KeptSchedules, ClearedSchedules);
    });
}

} // namespace backend
