#include "CoachAims.h"
#include "CoachGame.h"
#include "Commands.h"
#include "Reached.h"
#include "Terminal.h"
#include "career/achievements/AchievementManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/common/GameTime.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/GameConst.h"
#include "data/constants/ScreenIds.h"

#include <algorithm>
#include <array>
#include <span>

namespace Kickvale::sim {

namespace {

// What several coaches of one character had won after so many years, and what they earned then.
struct Careers {
    static constexpr std::array Years = {5, 10, 20, 30};

    std::string character;
    std::array<std::vector<int>, Years.size()> titles, wages;
    int dismissals = 0;

    void Count(int years) {
        for (size_t i = 0; i < Years.size(); ++i) {
            if (Years[i] != years) continue;
            titles[i].push_back(CoachUser::Instance().StatisticsManager->GetTotalChampionCount());
            wages[i].push_back(CoachUser::Instance().GetWeekSalary());
        }
    }
};

int Middle(std::vector<int> values) {
    if (values.empty()) return 0;
    std::ranges::sort(values);
    return values[values.size() / 2];
}

void PrintCareers(const std::vector<Careers>& all) {
    Grid grid("careers", {"Coach", ">Titles 5", ">10", ">20", ">30", ">Wage 5", ">10", ">20", ">30", ">Dismissals"});
    for (const Careers& careers : all) {
        std::vector<Cell> cells = {careers.character};
        for (const std::vector<int>& titles : careers.titles) cells.push_back(Middle(titles));
        for (const std::vector<int>& wages : careers.wages) cells.push_back(Cell(Middle(wages), Money(Middle(wages))));
        cells.push_back(careers.dismissals);
        grid.Add(std::move(cells));
    }
    Say("\n  Medians after so many years\n\n");
    grid.Print();
    Say("\n");
}

// Plays until the coach has reached the wanted achievement, or has to retire. Without one (0) until he retires.
void Live(uint64_t seed, const CoachCharacter* character, int wanted, Reached& reached, Careers* careers = nullptr) {
    CoachGame game(seed);
    CoachAgent agent([](const std::string&) {}, character);
    agent.TakeFirstClub();
    const AchievementData* aim = Tavo::Find(AchievementManager::Instance().AchievementDic, wanted);
    const int64_t begin = GameTime::NowTime;
    int years = 0;
    while (!(aim && aim->IsComplete()) && !CoachTimeManager::Instance().IsTimeToRetire()) {
        for (const BattleResultUIItem& screen : game.Next(agent)) {
            if (screen.ScreenId == ScreenIds::CoachPropertyUI) agent.AssignExperience();
            if (screen.ScreenId == ScreenIds::UserRandomEventUI) agent.AnswerEvent();
            if (careers && screen.ScreenId == ScreenIds::ClubFireUI) ++careers->dismissals;
        }
        if (careers && GameTime::NowTime >= begin + (years + 1) * GameConst::YEAR) careers->Count(++years);
        agent.Decide();
    }
    if (CoachTimeManager::Instance().IsTimeToRetire()) CoachUser::Instance().Retire();
    reached.Count();
}

} // namespace

int CompareCoaches(const Options& options) {
    int lives = 4;
    if (!options.arguments.empty() && (!ReadNumber(options.Name(), lives) || lives < 1))
        return Refuse("How many coaches? For example: coaches 4");
    auto liveAll = [&](const CoachCharacter* character, int wanted) {
        Reached reached(AchievementModel::Coach);
        for (int life = 0; life < lives; ++life)
            Live(options.seed + static_cast<uint64_t>(life), character, wanted, reached);
        return reached;
    };
    Answer::document["seed"] = options.seed;
    Reached habit(AchievementModel::Coach);
    std::vector<Careers> all;
    for (const CoachCharacter& character : CoachCharacter::Habits()) {
        Careers& careers = all.emplace_back();
        careers.character = character.name;
        for (int life = 0; life < lives; ++life)
            Live(options.seed + static_cast<uint64_t>(life), &character, 0, habit, &careers);
    }
    PrintCareers(all);
    AchievementTable table(std::move(habit));
    for (const CoachAim& aim : CoachAim::All())
        if (table.IsRare(aim.achievement))
            table.Add(aim.achievement, aim.character.name, liveAll(&aim.character, aim.achievement));
    table.Print();
    return 0;
}

} // namespace Kickvale::sim
