#include "CoachAims.h"
#include "CoachGame.h"
#include "Commands.h"
#include "Reached.h"
#include "Terminal.h"
#include "career/achievements/AchievementManager.h"
#include "coach/person/CoachUser.h"
#include "coach/turn/CoachTimeManager.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/ScreenIds.h"

namespace Kickvale::sim {

namespace {

// Until he has what he wants, or has to retire; 0: he wants nothing in particular.
void Live(uint64_t seed, const CoachCharacter* character, int wanted, Reached& reached) {
    CoachGame game(seed);
    CoachAgent agent([](const std::string&) {}, character);
    agent.TakeFirstClub();
    const AchievementData* aim = Tavo::Find(AchievementManager::Instance().AchievementDic, wanted);
    while (!(aim && aim->IsComplete()) && !CoachTimeManager::Instance().IsTimeToRetire()) {
        for (const BattleResultUIItem& screen : game.Next(agent)) {
            if (screen.ScreenId == ScreenIds::CoachPropertyUI) agent.AssignExperience();
            if (screen.ScreenId == ScreenIds::UserRandomEventUI) agent.AnswerEvent();
        }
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
    AchievementTable table(liveAll(nullptr, 0));
    for (const CoachAim& aim : CoachAim::All())
        if (table.IsRare(aim.achievement))
            table.Add(aim.achievement, aim.character.name, liveAll(&aim.character, aim.achievement));
    table.Print();
    return 0;
}

} // namespace Kickvale::sim
