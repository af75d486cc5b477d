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

// The part of the year that a story has to fit.
std::string_view SeasonAt(int64_t time) {
    constexpr std::array<std::string_view, 6> byTwoMonths{"winter", "thaw", "finale", "summer", "kick-off", "autumn"};
    engine::Date date = engine::Date::FromSeconds(time);
    bool isCup = date.year % 4 == 2 && (date.month == 6 ? date.day > 10 : date.month == 7 && date.day < 18);
    return isCup ? worldCup : At(byTwoMonths, date.month % 12 / 2);
}

// The story that was used longest ago. During a World Cup, stories about it come first.
Story& NextStory(std::vector<Story>& stories, int64_t time) {
    std::string_view season = SeasonAt(time);
    Story* next = nullptr;
    auto rank = [&](const Story& story) { return std::pair(season == worldCup && story.when != season, story.told); };
    for (Story& story : stories) {
        bool fits = (story.when == season || story.when == "any") && story.told + fiveYears + fortnight <= time;
        if (fits && (!next || rank(story) < rank(*next))) next = &story;
    }
    if (!next) throw Tavo::TableError(fmt::format("news.csv has too few stories for \"{}\"", season));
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
        Story& story = NextStory(stories, time + fortnight / 2);
        story.told = time + fortnight / 2;
        WorldMessageConfig& row = rows.emplace_back();
        row.id = static_cast<int>(rows.size());
        row.Content.key = story.text;
        row.Time = time + fortnight; // the news shows it until then
    }
    return rows;
}

} // namespace Kickvale::world
