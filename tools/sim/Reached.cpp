/*
 * Tallies achievements over many lives and prints those that are rare by habit. Take extracts the
 * achievements of one career as Json, Reached::Add sums such extracts, and AchievementTable sets
 * the tally of ordinary lives against those of lives with an aim.
 */
#include "Reached.h"
#include "Terminal.h"
#include "career/achievements/AchievementManager.h"
#include "data/tables/ConfigManger.h"
#include "persistence/RecordManager.h"

#include <algorithm>

namespace Kickvale::sim {

Json Reached::Take(int model) {
    Json life = Json::array();
    for (const auto& [id, achievement] : AchievementManager::Instance().AchievementDic) {
        if (achievement.Cfg->model != model) continue;
        // Add reads these three values by position, so their order must be the same in both.
        life.push_back({id, achievement.IsComplete(), achievement.GetProgress()});
        RecordManager::Instance().GetAchievementSave().erase(id);
    }
    return life;
}

void Reached::Add(const Json& life) {
    ++_lives;
    for (const Json& one : life) {
        // The first mention creates an entry of zeros. So even an achievement that no life
        // completes is in All(), and Print can count it as reached by nobody.
        Achievement& sum = _achievements[one[0].get<int>()];
        sum.lives += one[1].get<bool>();
        sum.best = std::max(sum.best, one[2].get<int>());
    }
}

Reached::Achievement Reached::Get(int id) const {
    auto found = _achievements.find(id);
    return found == _achievements.end() ? Achievement() : found->second;
}

// Multiplies instead of dividing, so nothing is rounded: 1 of 20 lives is rare, 2 of 20 are not.
bool AchievementTable::IsRare(int id) const { return 10 * _habit.Get(id).lives < _habit.Lives(); }

// Only the first aim for an id is kept, as insert does not overwrite. `how` is a view, so its text
// must outlive the table.
void AchievementTable::Add(int id, std::string_view how, Reached aim) { _aims.insert({id, {how, std::move(aim)}}); }

void AchievementTable::Print() const {
    Grid grid("achievements",
              {"Achievement", "What few reach", ">By habit", ">By aim", ">Best", ">Target", "Who aims"});
    auto part = [](int lives, const Reached& reached) {
        return Cell(lives, fmt::format("{} of {}", lives, reached.Lives()));
    };
    int byHabit = 0, byAim = 0, byNobody = 0;
    for (const auto& [id, habit] : _habit.All()) {
        auto aim = _aims.find(id);
        Reached::Achievement aimed = aim == _aims.end() ? Reached::Achievement() : aim->second.reached.Get(id);
        // Counts each achievement once, with habit before aim, and before the common ones are
        // skipped, so the totals cover them all.
        ++(habit.lives > 0 ? byHabit : aimed.lives > 0 ? byAim : byNobody);
        if (!IsRare(id)) continue;
        const auto& row = *FindConfig<AchievementConfigTable>(id);
        grid.Add({id, row.Name(), part(habit.lives, _habit),
                  aim == _aims.end() ? Cell("–") : part(aimed.lives, aim->second.reached),
                  std::max(habit.best, aimed.best), row.target,
                  aim == _aims.end() ? std::string() : std::string(aim->second.how)});
    }
    grid.Print();
    Say("\n  {} achievements are reached by habit, {} more by somebody who aims at them, {} by nobody.\n\n", byHabit,
        byAim, byNobody);
    Answer::document["reached"] = {{"byHabit", byHabit}, {"byAim", byAim}, {"byNobody", byNobody}};
}

} // namespace Kickvale::sim
