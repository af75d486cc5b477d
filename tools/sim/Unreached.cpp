/*
 * Lists the achievements of one model that AchievementManager still holds as incomplete, with
 * their progress beside the target; if there are none, only the headings are printed.
 */
#include "Unreached.h"
#include "Terminal.h"
#include "career/achievements/AchievementManager.h"

namespace Kickvale::sim {

void PrintUnreached(int model) {
    Grid grid("unreached", {"Achievement", "Never reached", ">Best", ">Target"});
    for (const auto& [id, achievement] : AchievementManager::Instance().AchievementDic)
        if (achievement.Cfg->model == model && !achievement.IsComplete())
            grid.Add({id, achievement.Cfg->Name(), achievement.GetProgress(), achievement.Cfg->target});
    grid.Print();
    Say("\n");
}

} // namespace Kickvale::sim
