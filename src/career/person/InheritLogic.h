#pragma once

#include "framework/OrderedMap.h"

namespace Kickvale {

using Tavo::OrderedMap;

struct CoachAbilityManagerSave;
struct CoachFormationManagerSave;
struct HonorConfig;
struct StatisticsSaveData;

// What a finished career leaves to the next one. Abilities and formations are levels by id.
class InheritLogic {
public:
    using Levels = OrderedMap<int, int>;

    // A footballer after a footballer: 10 percent of each level, and one percent more with every generation.
    static Levels PlayerRebornAbility(const Levels& abilities, int reborn);

    // A coach who inherits nothing.
    static Levels NewCoachAbility();
    static Levels NewCoachFormation();

    // A coach after a coach: the abilities, and the two best formations.
    static Levels CoachToCoachAbility(const CoachAbilityManagerSave& save);
    static Levels CoachToCoachFormation(const CoachFormationManagerSave& save);

    // A coach after a footballer.
    static Levels PlayerToCoachAbility(int position, int fans, const StatisticsSaveData& statisticsData);
    static Levels PlayerPositionToCoachAbility(int position);
    static Levels PlayerPositionToCoachFormation(int position);
    static int PlayerFansToCoachCharm(int fans);
    static int PlayerHonorToCoachPrestige(const StatisticsSaveData& data);
    static int GetGainCount(const HonorConfig& config, const StatisticsSaveData& data);
};

} // namespace Kickvale
