#include "backend/versus/League.h"

#include "data/constants/VersusConst.h"
#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"

#include <algorithm>
#include <map>
#include <random>

namespace backend {

namespace {

constexpr int KeptSeasons = 10;                // of a club, as many as its game knows
constexpr int64_t KeptSchedules = 90 * 86'400; // seconds without a round

// Clubs that play together: those of one grade, or those with the same code.
struct LeagueKey {
    int64_t moment, code, grade, forBeginners;
    auto operator<=>(const LeagueKey&) const = default;
};

struct Entry {
    int64_t club, grade, isBeginner;
};

// The clubs of a new league, with computer clubs in the free places. Their order decides the fixtures.
std::vector<int64_t> Draw(std::span<const Entry> entries, int64_t grade) {
    std::random_device chance;
    std::vector<int> robots = Kickvale::VersusConst::GetNpcClubs(static_cast<int>(grade));
    std::ranges::shuffle(robots, chance);
    std::vector<int64_t> clubs(robots.begin(), robots.begin() + League::Clubs);
    std::ranges::transform(entries, clubs.begin(), &Entry::club);
    std::ranges::shuffle(clubs, chance);
    return clubs;
}

// The moment after which a new league plays. It leaves out rounds that would come before its owners have looked around.
int64_t BeginOf(const DayTable& rounds, int64_t formed) {
    int64_t begin = formed;
    for (int64_t next = rounds.Next(begin); next < formed + DayTable::FirstPause; next = rounds.Next(begin))
        begin = next;
    return begin;
}

void Form(World& world, const LeagueKey& key, std::span<const Entry> entries, int64_t number) {
    // Computer clubs are as strong as the strongest club. Otherwise it would win easily whenever a weak friend joins.
    int64_t grade = std::ranges::max(entries, {}, &Entry::grade).grade;
    bool forBeginners = std::ranges::all_of(entries, [](const Entry& entry) { return entry.isBeginner != 0; });
    DayTable rounds = (forBeginners ? world.beginnerRounds : world.rounds).ForLeague(number, key.moment);
    Store& store = world.versus;
    store.Run("INSERT INTO leagues (created, grade, beginners, times, clubs) VALUES (?, ?, ?, ?, ?)",
              BeginOf(rounds, key.moment), grade, forBeginners, rounds.Text(),
              Tavo::StringUtils::CollectionToString(Draw(entries, grade), "|"));
    int64_t league = *store.Find<int64_t>("SELECT last_insert_rowid()");
    for (const Entry& entry : entries) {
        store.Run("UPDATE clubs SET status = ?1, league = ?2, first_league = iif(first_league = 0, ?3, first_league) "
                  "WHERE id = ?4",
                  ClubStatus::Playing, league, key.moment, entry.club);
        store.Run("INSERT INTO seasons (league, club) VALUES (?, ?)", league, entry.club);
        store.Run("DELETE FROM seasons WHERE club = ?1 AND league NOT IN "
                  "(SELECT league FROM seasons WHERE club = ?1 ORDER BY league DESC LIMIT ?2)",
                  entry.club, KeptSeasons);
    }
}

} // namespace

void League::FormDue(World& world, bool now) {
    std::map<LeagueKey, std::vector<Entry>> entriesByKey;
    int64_t time = Tavo::TimeUtils::Now(), latest = std::max(world.rounds.Next(time), world.beginnerRounds.Next(time));
    if (world.IsClockSteady()) // brings moments forward that a wrong clock has set too late
        world.versus.Run("UPDATE clubs SET due = ?1 WHERE status = ?2 AND due > ?1", latest, ClubStatus::Enrolled);
    for (auto [club, due, code, grade, isBeginner] : world.versus.Read<int64_t, int64_t, int64_t, int64_t, int64_t>(
             "SELECT id, due, code, grade, beginner FROM clubs LEFT JOIN enrolments ON club = id "
             "WHERE status = ? AND due <= ? ORDER BY number",
             ClubStatus::Enrolled, now ? INT64_MAX : time)) {
        LeagueKey key = code ? LeagueKey{due, code, 0, 0} : LeagueKey{due, 0, grade, isBeginner};
        key.moment = std::min(due, time);
        entriesByKey[key].push_back({club, grade, isBeginner});
    }
    if (entriesByKey.empty()) return;
    int64_t running = *world.versus.Find<int64_t>("SELECT count(DISTINCT league) FROM clubs WHERE league > 0");
    for (auto& [key, entries] : entriesByKey) {
        // With a code, who enrols first plays in the first league: late strangers cannot part friends. All others are
        // mixed, in leagues of about the same size.
        if (key.code == 0) std::ranges::shuffle(entries, std::random_device());
        size_t leagues = (entries.size() + Clubs - 1) / Clubs;
        for (size_t i = 0, begin = 0; i < leagues; ++i) {
            size_t end = key.code == 0 ? entries.size() * (i + 1) / leagues : std::min(begin + Clubs, entries.size());
            Form(world, key, std::span(entries).subspan(begin, end - begin), running++);
            begin = end;
        }
    }
    world.versus.Run("DELETE FROM schedules WHERE saved < ?", time - KeptSchedules);
}

} // namespace backend
