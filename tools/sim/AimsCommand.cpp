/*
 * Plays several lives for each footballer or coach with an aim, and counts how many of them get
 * there. The tables of characters become a list of Aimers, whose `live` function turns a seed into
 * a result. Those without an aim play first and set the standard, against which the table decides
 * which achievements are rare enough to be worth a try. Given one achievement, the command skips
 * that comparison and plays only those who aim at it.
 */
#include "Aims.h"
#include "CoachAims.h"
#include "CoachLife.h"
#include "Commands.h"
#include "Life.h"
#include "Reached.h"
#include "SideBySide.h"
#include "career/achievements/AchievementManager.h"
#include "data/constants/AchievementConst.h"
#include "player/person/User.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

// A footballer or coach who aims at an achievement; 0: at none. `live` plays his life and returns what he has reached.
struct Aimer {
    int achievement;
    // A view of the character's name, which must outlast the list.
    std::string_view who;
    std::function<Json(uint64_t seed)> live;
};

// Plays until the aim is reached, or the career is over. Returns all that was reached.
Json LiveFor(int achievement, int model, auto&& life) {
    // Looked up once, after the life has been set up, so the entry must stay in place while it is
    // played. Achievement 0 is expected to find none, and the career then runs to its end.
    const AchievementData* aim = Tavo::Find(AchievementManager::Instance().AchievementDic, achievement);
    while (!(aim && aim->IsComplete()) && life.Next()) continue;
    // Taken while `life` still exists, as the caller's temporary lasts until this call returns.
    return Reached::Take(model);
}

// Plays a good career, and returns what the footballer's heir begins with.
PlayerRebornData FindFather(const Aim& aim, uint64_t seed) {
    // The father is careful whatever the heir is like, but has the position and country of the
    // aim.
    Life life(seed, *Character::Careful, aim.position, aim.country);
    while (life.Next()) continue;
    Reached::Take(AchievementModel::Player);
    return User::Instance().PackHeir();
}

Json LiveFor(const Aim& aim, uint64_t seed) {
    constexpr int Model = AchievementModel::Player;
    // The father's career is an argument, so it is over before the heir's begins; both use the
    // same global User. Position and country aren't passed again, since they went into the
    // father's life.
    if (aim.isHeir) return LiveFor(aim.achievement, Model, Life(seed, aim.character, FindFather(aim, seed)));
    return LiveFor(aim.achievement, Model, Life(seed, aim.character, aim.position, aim.country));
}

std::vector<Aimer> FindFootballers() {
    std::vector<Aimer> aimers;
    auto add = [&](const Aim& aim) {
        // Keeps a reference to the aim, not a copy, so the aim has to outlive this function.
        aimers.push_back({aim.achievement, aim.character.name, [&aim](uint64_t seed) { return LiveFor(aim, seed); }});
    };
    // Static for that reason: ordinary locals would be gone by the time `live` is called.
    static const Aim habits[] = {{0, *Character::Careful}, {0, *Character::Careless}};
    for (const Aim& habit : habits) add(habit);
    for (const Aim& aim : Aim::OfFootballers()) add(aim);
    return aimers;
}

std::vector<Aimer> FindCoaches() {
    std::vector<Aimer> aimers;
    auto add = [&](int achievement, const CoachCharacter& character) {
        // The number is copied, being a parameter, while the character is only referred to and
        // must last.
        aimers.push_back({achievement, character.name, [achievement, &character](uint64_t seed) {
                              return LiveFor(achievement, AchievementModel::Coach, CoachLife(seed, character));
                          }});
    };
    for (const CoachCharacter& habit : CoachCharacter::Habits()) add(0, habit);
    for (const CoachAim& aim : CoachAim::All()) add(aim.achievement, aim.character);
    return aimers;
}

} // namespace

int CountAims(const Options& options) {
    int lives = 4, wanted = 0;
    const std::vector<std::string>& asked = options.arguments;
    bool areCoaches = !asked.empty() && asked[0] == "coach";
    // The test for an empty list comes first and protects the look at asked[0]. ReadNumber fills
    // in `lives` and `wanted` along the way; a third argument of 0 means the same as none.
    if (asked.empty() || asked.size() > 3 || (!areCoaches && asked[0] != "footballer") ||
        (asked.size() > 1 && (!ReadNumber(asked[1], lives) || lives < 1)) ||
        (asked.size() > 2 && !ReadNumber(asked[2], wanted)))
        return Refuse("Whose aims, how many lives, and for which achievement? For example: aims coach, aims footballer "
                      "8, or aims footballer 8 102012");
    const std::vector<Aimer> aimers = areCoaches ? FindCoaches() : FindFootballers();
    // Refuses before a single life is played.
    if (wanted && std::ranges::find(aimers, wanted, &Aimer::achievement) == aimers.end())
        return Refuse("Nobody aims at that achievement. Its number stands in cfg_achievement.csv.");
    Answer::document["seed"] = options.seed;
    // Seed 100 and 4 lives give the seeds 100 to 103. Each aimer gets the same ones, which makes
    // their results easier to compare.
    auto liveAll = [&](const Aimer& aimer, Reached& reached) {
        for (const Json& life :
             PlaySideBySide(lives, [&](int life) { return aimer.live(options.seed + static_cast<uint64_t>(life)); }))
            reached.Add(life);
    };
    // The lives of those without an aim are pooled in one result. It stays empty when one
    // achievement is wanted, as the table isn't consulted then.
    Reached habit;
    for (const Aimer& aimer : aimers)
        if (aimer.achievement == 0 && !wanted) liveAll(aimer, habit);
    AchievementTable table(std::move(habit));
    for (const Aimer& aimer : aimers) {
        // IsRare relies on the pooled lives, so this loop can't be merged with the one above.
        if (aimer.achievement == 0 || (wanted ? aimer.achievement != wanted : !table.IsRare(aimer.achievement)))
            continue;
        Reached reached;
        liveAll(aimer, reached);
        if (!wanted) {
            table.Add(aimer.achievement, aimer.who, std::move(reached));
            continue;
        }
        Reached::Achievement aim = reached.Get(wanted);
        Say("{} of {} reached it, who were {}. The best came to {}.\n", aim.lives, lives, aimer.who, aim.best);
        Answer::document["aim"] = {{"achievement", wanted}, {"reached", aim.lives}, {"best", aim.best}};
    }
    if (!wanted) table.Print();
    return 0;
}

} // namespace Kickvale::sim
