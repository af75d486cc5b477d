#include "News.h"

#include "Calendar.h"
#include "Chance.h"
#include "Sheet.h"
#include "engine/Date.h"

namespace Kickvale::world {

namespace {

constexpr int64_t day = 24 * 60 * 60, fortnight = 14 * day, fiveYears = 5 * 366 * day;

struct Story {
    std::string when, text;
    int64_t told = -fiveYears; // the time of the last use

    void Describe(auto& row) { row("when", when)("text", text); }
};

constexpr std::string_view worldCup = "world cup";

bool EveryYear(int) { return true; }
bool HasWorldCup(int year) { return year % 4 == 2; }
bool HasNoWorldCup(int year) { return !HasWorldCup(year); }
bool HasKnockout(int year) { return year != footballersFirstYear + 1 && year != coachesFirstYear + 1; }

// The days on which the stories of a kind are true, and the years. A career's first cup is drawn after its first season.
struct Kind {
    std::string_view name, first, last;
    bool (*isIn)(int year) = EveryYear;

    bool Holds(int64_t time) const {
        engine::Date date = engine::Date::FromSeconds(time);
        std::string day = date.Format("MMdd");
        bool isAfter = first <= day, isBefore = day <= last;
        return isIn(date.year) && (first <= last ? isAfter && isBefore : isAfter || isBefore);
    }
};
constexpr Kind kinds[] = {
    {"any", "0101", "1231"},
    {"season", "0811", "0519"}, // speaks of matches
    {"kick-off", "0801", "0930"},
    {"first matches", "0811", "0930"},
    {"autumn", "1001", "1130"},
    {"winter", "1201", "0131"},
    {"thaw", "0201", "0331"},
    {"cup draw", "0121", "0304", HasKnockout},
    {"cup", "0306", "0616", HasKnockout},
    {"finale", "0401", "0519"},
    {"farewell", "0517", "0630"},
    {"summer", "0601", "0809"},
    {"no football", "0617", "0809", HasNoWorldCup},
    {worldCup, "0617", "0718", HasWorldCup},
};

const Kind& KindOf(const Story& story) {
    auto kind = std::ranges::find(kinds, story.when, &Kind::name);
    if (kind == std::end(kinds)) throw Tavo::TableError(fmt::format("news.csv: there is no time \"{}\"", story.when));
    return *kind;
}

// The story that was used longest ago, of those that are true for the whole fortnight. During a World Cup, stories about
// it come first.
Story& NextStory(std::vector<Story>& stories, int64_t time) {
    Story* next = nullptr;
    auto rank = [](const Story& story) { return std::pair(story.when != worldCup, story.told); };
    for (Story& story : stories) {
        const Kind& kind = KindOf(story);
        bool fits = kind.Holds(time) && kind.Holds(time + fortnight) && story.told + fiveYears + fortnight <= time;
        if (fits && (!next || rank(story) < rank(*next))) next = &story;
    }
    if (!next)
        throw Tavo::TableError("news.csv has too few stories for " +
                               engine::Date::FromSeconds(time).Format("yyyy/MM/dd"));
    return *next;
}

} // namespace

std::vector<WorldMessageConfig> MakeNews(const std::filesystem::path& texts) {
    std::vector<Story> stories = ReadSheet<Story>(texts);
    SeedFor(203);
    ArrayUtil::Shuffle(stories);
    auto firstOfAugust = [](int year) {
        return engine::Date{.year = year, .month = 8, .day = 1, .hour = 4}.ToSeconds(); // noon in the game's time zone
    };
    std::vector<WorldMessageConfig> rows;
    int64_t end = firstOfAugust(coachesFirstYear + coachesSeasons);
    for (int64_t time = firstOfAugust(footballersFirstYear); time < end; time += fortnight) {
        Story& story = NextStory(stories, time);
        story.told = time;
        WorldMessageConfig& row = rows.emplace_back();
        row.id = static_cast<int>(rows.size());
        row.Content.key = story.text;
        row.Time = time + fortnight; // the news shows it until then
    }
    return rows;
}

} // namespace Kickvale::world
