/*
 * Counts progress for a handful of achievements and lists them as rules. Each row in the table
 * pairs a name with a counting function, and may also give a moment and a step; rows without them
 * take the defaults of AchievementRule. Rows with Once contribute one per call, while the other
 * two recount from the special achievement save, which is why their step is SetToTarget.
 * SystemRules returns a view of the static table, not a copy.
 */
#include "career/achievements/AchievementLogic.h"
#include "data/constants/AchievementConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "persistence/RecordManager.h"

#include <limits>

// What is counted over all careers.
namespace Kickvale {

namespace {

using Args = Tavo::EventArgs;
using When = AchievementMoment;
using Step = AchievementStep;

int Once(const Args&) { return 1; }

// The fallback map is static because a reference to it is returned; a local one would be gone
// before the caller could read it.
const Tavo::OrderedMap<int, int>& Special(int achievementId) {
    static const Tavo::OrderedMap<int, int> none;
    const auto* counts = Tavo::Find(RecordManager::Instance().GetSpecialAchievementSave(), achievementId);
    return counts ? *counts : none;
}

int CharWithDifferentNation(const Args&) {
    return static_cast<int>(std::ranges::count_if(Special(AchievementId::CharWithDifferentNation),
                                                  [](const auto& country) { return country.second > 0; }));
}

int Player3MVPPerPosition(const Args&) {
    const auto& awards = Special(AchievementId::Player3MVPPerPosition);
    // The largest int lets the first position's count replace it. A position without an entry
    // counts as 0, so counts of 3 and 5 with a third position missing give 0.
    int least = awards.empty() ? 0 : std::numeric_limits<int>::max();
    for (const PositionConfig& position : ConfigList<PositionConfigTable>()) {
        const int* count = Tavo::Find(awards, position.id);
        least = std::min(least, count ? *count : 0);
    }
    return least;
}

constexpr AchievementRule rules[] = {
    {"OnAdReward", Once, When::Call, Step::Add},
    {"CharWithDifferentNation", CharWithDifferentNation, When::Call, Step::SetToTarget},
    {"Player3MVPPerPosition", Player3MVPPerPosition, When::Call, Step::SetToTarget},
    {"PlayerRetire", Once, When::Call, Step::Add},
    {"CoachReincarnation", Once},
    {"BuyExpMedicine", Once}, // the chemist serves footballers and coaches
};

} // namespace

std::span<const AchievementRule> AchievementLogic::SystemRules() { return rules; }

} // namespace Kickvale
