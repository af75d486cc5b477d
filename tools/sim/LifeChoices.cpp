#include "LifeChoices.h"
#include "Life.h"
#include "Terminal.h"
#include "Decisions.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"

#include <cmath>
#include <cstdio>

namespace Kickvale::sim {

namespace {

enum Figure { Titles, Honours, Ability, Millions, FigureCount };
using End = std::array<double, FigureCount>;

End Live(uint64_t seed, const Character& character) {
    Life life(seed, character, 0, 0);
    while (life.Next()) continue;
    const User& me = User::Instance();
    End end{};
    for (const HonorConfig& honor : me.HonorManager->GetAllHonor()) {
        int count = me.HonorManager->GetGainCount(honor);
        end[Honours] += count;
        if (honor.id == HonorId::LEAGUE_CHAMPION) end[Titles] = count;
    }
    end[Ability] = me.AbilityManager->GetTotalAbilityLevel();
    end[Millions] = me.GetMoney() / 1e6;
    return end;
}

std::vector<End> LiveAll(uint64_t seed, int lives, const Character& character) {
    std::vector<End> ends;
    for (int life = 0; life < lives; ++life) ends.push_back(Live(seed + static_cast<uint64_t>(life), character));
    return ends;
}

// What the first lives had more than the others on average, with the error of that mean.
Cell Compare(const std::vector<End>& with, const std::vector<End>& without, int figure) {
    double sum = 0, squares = 0, count = static_cast<double>(with.size());
    for (size_t life = 0; life < with.size(); ++life) {
        double more = with[life][static_cast<size_t>(figure)] - without[life][static_cast<size_t>(figure)];
        sum += more;
        squares += more * more;
    }
    double mean = sum / count;
    double error = count > 1 ? std::sqrt(std::max(squares / count - mean * mean, 0.0) / (count - 1)) : 0;
    return Cell(mean, fmt::format("{:+.1f} ± {:.1f}", mean, error));
}

} // namespace

void PrintLifeChoices(uint64_t seed, int lives) {
    struct Row {
        const char* choice;
        Character without;
    };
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
    std::vector<End> careful = LiveAll(seed, lives, *Character::Careful);
    Grid grid("choices", {"What it is worth in a life", ">Titles", ">Honours", ">Ability", ">Millions"});
    for (const Row& row : rows) {
        std::vector<End> others = LiveAll(seed, lives, row.without);
        std::vector<Cell> cells = {row.choice};
        for (int figure = 0; figure < FigureCount; ++figure) cells.push_back(Compare(careful, others, figure));
        grid.Add(std::move(cells));
    }
    grid.Print();
    std::fflush(stdout);
}

} // namespace Kickvale::sim
