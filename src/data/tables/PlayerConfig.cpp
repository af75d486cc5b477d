/*
 * Derives scores, attributes and growth ratios from the rows of the ability, position and growth
 * tables. An AbilityMin holds just an id and a level, so its getters look up the ability's row on
 * each call and fall back to 0 or an empty string without one. Position scores begin with the
 * position row's ability list, which picks levels out of the footballer's vector, where ability n
 * lies at index n - 1.
 */
#include "data/tables/PlayerConfig.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"

#include <numeric>

namespace Kickvale {

namespace {

constexpr int FirstAge = 16, LastAge = 60;

} // namespace

int AbilityMin::GetAtk() const {
    const AbilityConfig* row = FindConfig<AbilityConfigTable>(Id);
    return row ? row->atk * Level : 0;
}

int AbilityMin::GetDef() const {
    const AbilityConfig* row = FindConfig<AbilityConfigTable>(Id);
    return row ? row->def * Level : 0;
}

std::string AbilityMin::GetName() const {
    const AbilityConfig* row = FindConfig<AbilityConfigTable>(Id);
    return row ? row->name() : std::string();
}

std::string AbilityMin::GetKingName() const {
    const AbilityConfig* row = FindConfig<AbilityConfigTable>(Id);
    return row ? row->KingName() : std::string();
}

std::vector<AbilityMin> PlayerConfig::GetAbilitysByPosition(int pos, const AbilityLevels& all) {
    std::vector<AbilityMin> found;
    const PositionConfig* row = FindConfig<PositionConfigTable>(pos);
    if (!row) return found;
    found.reserve(row->initAbility.size());
    // Ids beyond the vector are skipped, so the average in GetAbilityScoreByPosition divides by
    // the levels found, not by the length of initAbility.
    for (int id : row->initAbility)
        if (id >= 1 && static_cast<size_t>(id) <= all.size()) found.push_back({id, all[static_cast<size_t>(id) - 1]});
    return found;
}

int PlayerConfig::GetAbilityScoreByPosition(int pos, const AbilityLevels& all) {
    std::vector<AbilityMin> counted = GetAbilitysByPosition(pos, all);
    if (counted.empty()) return 0;
    int sum = 0;
    for (const AbilityMin& ability : counted) sum += ability.Level;
    // Levels 70, 80 and 90 average 80 and come to about 84 before ToInt.
    return engine::ToInt(static_cast<float>(sum) / static_cast<float>(counted.size()) * 1.05f);
}

int PlayerConfig::GetTotalAbilityScore(const AbilityLevels& all) {
    // The divisor stays 37 however many levels there are, so a shorter vector scores lower.
    return engine::ToInt(static_cast<float>(std::accumulate(all.begin(), all.end(), 0)) / 37 * 1.2f);
}

float AbilityConfig::GetAttribute(int type, float level) const {
    switch (type) {
    case AttributeType::Atk: return static_cast<float>(atk) * level;
    case AttributeType::Def: return static_cast<float>(def) * level;
    case AttributeType::Speed: return static_cast<float>(speed) * level;
    case AttributeType::Power: return static_cast<float>(power) * level;
    case AttributeType::Strength: return static_cast<float>(strength) * level;
    case AttributeType::Technique: return static_cast<float>(technique) * level;
    case AttributeType::Atk_And_Def: return static_cast<float>(atk + def) * level;
    default: return 0;
    }
}

int PlayerGrowConfig::GetRatioByAge(int curAge) const {
    // An age below FirstAge wraps to a huge index here; the age test in the next line rejects it
    // before GrowPath is read. Age 20 reads index 4.
    auto place = static_cast<size_t>(curAge - FirstAge);
    return curAge >= FirstAge && curAge <= LastAge && place < GrowPath.size() ? GrowPath[place] : 0;
}

float PlayerGrowConfig::GetGrowRatio(int curAge, int initAge) const {
    int now = GetRatioByAge(curAge), then = GetRatioByAge(initAge);
    // The test of then also prevents a division by zero. With 90 now and 60 then the ratio is 1.5.
    if (curAge < FirstAge || curAge > LastAge || then == 0) return 1;
    return static_cast<float>(now) / static_cast<float>(then);
}

int PlayerGrowConfig::GetBestAge() const {
    // Of equal peaks the youngest age wins, and an empty path gives FirstAge.
    return FirstAge + static_cast<int>(std::max_element(GrowPath.begin(), GrowPath.end()) - GrowPath.begin());
}

} // namespace Kickvale
