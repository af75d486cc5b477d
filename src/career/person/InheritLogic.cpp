/*
 * Works out which ability and formation levels a new career starts with, from what the last one
 * left. The functions keep no state: they read their arguments and the config tables, and the two
 * for a fresh coach also draw at random. A coach who follows a footballer gets his levels from the
 * position's config row, and PlayerToCoachAbility then overwrites two of them with values earned
 * from fans and honours.
 */
#include "career/person/InheritLogic.h"

#include "career/honours/HonorCounter.h"
#include "data/common/XShake.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/tables/PlayerConfig.h"
#include "data/tables/TrainConfig.h"
#include "engine/Number.h"
#include "persistence/records/CoachSaveData.h"

#include <numeric>

namespace Kickvale {

using engine::ToInt;
using Levels = InheritLogic::Levels;

namespace {

// Ids run from 1 up to and including these counts.
constexpr int CoachAbilities = 6, CoachFormations = 10;

// The first of several pairs with the same id counts.
Levels FromPairs(const Tavo::PairList& pairs) {
    Levels levels;
    for (auto [id, level] : pairs) levels.try_emplace(id, level);
    return levels;
}

int Sum(const OrderedMap<int, int>& counts) {
    return std::accumulate(counts.begin(), counts.end(), 0,
                           [](int sum, const auto& count) { return sum + count.second; });
}

// LeagueChampion counts titles by league type, and a missing entry means none was won.
int CupTitles(const StatisticsSaveData& data) {
    const int* titles = Tavo::Find(data.LeagueChampion, LeagueType::CHAMPIONS_LEAGUE);
    return titles ? *titles : 0;
}

} // namespace

Levels InheritLogic::PlayerRebornAbility(const Levels& abilities, int reborn) {
    Levels inherited;
    for (auto [id, level] : abilities)
        inherited[id] = std::max(1, ToInt(static_cast<float>((reborn + 10) * level) / 100));
    return inherited;
}

// Six abilities at level 1 and nine random gifts: the levels add up to 15 whatever is drawn, and
// one ability can receive several gifts.
Levels InheritLogic::NewCoachAbility() {
    constexpr int Gifts = 9;
    Levels levels;
    for (int id = 1; id <= CoachAbilities; ++id) levels[id] = 1;
    for (int gift = 0; gift < Gifts; ++gift) ++levels[XShake::GetPointBetween(1, CoachAbilities)];
    return levels;
}

Levels InheritLogic::NewCoachFormation() {
    XShakeBucket<int> formations;
    for (int id = 1; id <= CoachFormations; ++id) formations.AddItem(1, id);
    Levels levels;
    // Formations that were not drawn are absent from the result, not present with level 0.
    for (int id : formations.GetN(2)) levels[id] = 2;
    return levels;
}

// Integer division drops the rest: level 37 leaves 3, and level 9 leaves 0, which is lifted to 1.
Levels InheritLogic::CoachToCoachAbility(const CoachAbilityManagerSave& save) {
    Levels levels;
    for (const auto& [id, ability] : save.Abilitys) levels[id] = std::max(1, ability.Level / 10);
    return levels;
}

Levels InheritLogic::CoachToCoachFormation(const CoachFormationManagerSave& save) {
    // Id 0 marks an empty place. Levels 20, 35 and 30 in this order end with 35 as best and 30 as
    // second, which leaves levels 7 and 6.
    std::pair<int, int> best, second; // id and level
    for (const auto& [id, formation] : save.FormationSave) {
        // The old best moves down to second place in the same step. The comparison is strict, so
        // of equal levels the earlier one stays ahead, and a formation at level 0 is not picked.
        if (formation.Level > best.second) second = std::exchange(best, {id, formation.Level});
        else if (formation.Level > second.second) second = {id, formation.Level};
    }
    Levels levels;
    for (auto [id, level] : {best, second})
        if (id != 0) levels[id] = level / 5;
    return levels;
}

Levels InheritLogic::PlayerToCoachAbility(int position, int fans, const StatisticsSaveData& statisticsData) {
    Levels levels = PlayerPositionToCoachAbility(position);
    // These two lines must follow the call above, because they replace whatever the position gave
    // for the same ids.
    levels[CoachAbilityId::PERSONAL_CHARISMA] = PlayerFansToCoachCharm(fans);
    levels[CoachAbilityId::LOCKER_ROOM_PRESTIGE] = PlayerHonorToCoachPrestige(statisticsData);
    return levels;
}

Levels InheritLogic::PlayerPositionToCoachAbility(int position) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(position);
    Levels levels = row ? FromPairs(row->coachAbility) : Levels();
    // Fills only the gaps: levels from the row stay, and with an unknown position every configured
    // ability gets 1.
    for (const CoachAbilityConfig& ability : ConfigList<CoachAbilityConfigTable>()) levels.try_emplace(ability.id, 1);
    return levels;
}

Levels InheritLogic::PlayerPositionToCoachFormation(int position) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(position);
    return row ? FromPairs(row->coachFormation) : Levels();
}

int InheritLogic::PlayerFansToCoachCharm(int fans) {
    const auto& rows = ConfigList<UserPrestigeConfgTable>();
    if (rows.empty()) return 0;
    // The rows must ascend by totalFans. With rows at 0, 100 and 500, 250 fans stop at 500 and
    // take the row of 100; exactly 100 fans take that row too. Fewer fans than the first row asks
    // for still give the first row, and more than the last one asks for give the last.
    auto beyond = std::ranges::find_if(rows, [fans](const auto& row) { return row.totalFans > fans; });
    return (beyond == rows.begin() ? beyond : beyond - 1)->coachCharm;
}

int InheritLogic::PlayerHonorToCoachPrestige(const StatisticsSaveData& data) {
    // Starting at 1 gives a footballer without honours a prestige of 1. An honour worth 5 that was
    // won three times makes 16, and the root is 4.
    float prestige = 1;
    for (const HonorConfig& honor : ConfigList<HonorConfigTable>())
        prestige += honor.coachPrestige * static_cast<float>(GetGainCount(honor, data));
    return ToInt(std::sqrt(prestige));
}

int InheritLogic::GetGainCount(const HonorConfig& config, const StatisticsSaveData& data) {
    switch (config.ConditionType) {
    case HonorConditionType::LEAGUE_MVP: return Sum(data.LeagueMvpDic);
    // The sum includes the Champions League, which has its own case below. Of five titles with two
    // from the cup, three count here.
    case HonorConditionType::LEAGUE_CHAMPION: return Sum(data.LeagueChampion) - CupTitles(data);
    case HonorConditionType::CHAMPIONS_LEAGUE_CHAMPION: return CupTitles(data);
    }
    // The other conditions each map to one counter in the statistics; a condition without a
    // counter adds nothing.
    auto counter = FindHonorCounter(config.ConditionType);
    return counter ? data.*counter : 0;
}

} // namespace Kickvale
