/*
 * Plays batches of whole careers and prints, for each of several habits of a footballer, how much
 * more a careful life brings than one with another habit. The careful batch is played once and
 * serves as the baseline of every row. Live reduces a career to four figures, LiveAll plays a
 * batch, and Compare turns two batches into one cell. Life number i has the seed `seed + i` in
 * every batch, so the batches differ in the character alone.
 */
#include "LifeChoices.h"
#include "Figures.h"
#include "Life.h"
#include "SideBySide.h"
#include "Decisions.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"

#include <array>

namespace Kickvale::sim {

namespace {

constexpr std::array Measured = {"titles", "honours", "ability", "millions"};

Json Live(uint64_t seed, const Character& character) {
    Life life(seed, character, 0, 0);
    while (life.Next()) continue;
    // User is one instance for the whole process, so lives that overlap need a process each, as
    // LiveAll gives them.
    const User& me = User::Instance();
    int honours = 0, titles = 0;
    for (const HonorConfig& honor : me.HonorManager->GetAllHonor()) {
        int count = me.HonorManager->GetGainCount(honor);
        honours += count;
        // A league title counts twice: here, and as one of the honours.
        if (honor.id == HonorId::LEAGUE_CHAMPION) titles = count;
    }
    return {{"titles", titles},
            {"honours", honours},
            {"ability", me.AbilityManager->GetTotalAbilityLevel()},
            {"millions", me.GetMoney() / 1e6}};
}

std::vector<Json> LiveAll(uint64_t seed, int lives, const Character& character) {
    return PlaySideBySide(lives, [&](int life) { return Live(seed + static_cast<uint64_t>(life), character); });
}

// What the first lives had more than the others on average, with the error of that mean.
Cell Compare(const std::vector<Json>& with, const std::vector<Json>& without, const char* figure) {
    auto all = [&](const std::vector<Json>& lives) {
        std::vector<double> values;
        for (const Json& life : lives) values.push_back(life[figure].get<double>());
        return values;
    };
    Choice choice = Choice::Compare(figure, all(without), all(with));
    // Positive when the first batch did better: a mean of 3.0 against 2.5 is shown as "+0.5".
    double worth = choice.with - choice.without;
    return Cell({{"worth", worth}, {"error", choice.error}}, fmt::format("{:+.1f} ± {:.1f}", worth, choice.error));
}

} // namespace

void CompareLifeChoices(uint64_t seed, int lives) {
    struct Row {
        const char* choice;
        Character without;
    };
    // Each row names just the field that differs, and the other fields keep the defaults of
    // Character.
    const Row rows[] = {
        {"Long courses, not none", {.takesCourses = false}},
        {"Trainers, not none", {.hiresTrainers = false}},
        {"The best answer, not any", {.answers = Answers::Any}},
        {"The best answer, not the first", {.answers = Answers::First}},
        {"The best answer, not the last", {.answers = Answers::Last}},
        {"The best answer, not the dearest", {.answers = Answers::Dearest}},
        {"Diamonds for potions, not endorsements", {.endorses = true}},
        {"A rise when it is likely, not at any odds", {.riseChance = AnyOdds}},
    };
    std::vector<Json> careful = LiveAll(seed, lives, *Character::Careful);
    Grid grid("choices", {"What it is worth in a life", ">Titles", ">Honours", ">Ability", ">Millions"});
    for (const Row& row : rows) {
        std::vector<Json> others = LiveAll(seed, lives, row.without);
        std::vector<Cell> cells = {row.choice};
        // The order of Measured must be that of the headings after the first, since the cells are
        // matched by position.
        for (const char* figure : Measured) cells.push_back(Compare(careful, others, figure));
        grid.Add(std::move(cells));
    }
    Say("\n");
    grid.Print();
}

} // namespace Kickvale::sim
