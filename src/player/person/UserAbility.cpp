/*
 * Derives an ability's level from its total experience, and its effect on attributes from that
 * level. TotalExp is the value that counts; CheckLevel looks up its row and sets the level and the
 * remainder, and runs after each change made here.
 */
#include "player/person/UserAbility.h"

#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"

#include <algorithm>
#include <limits>

namespace Kickvale {

UserAbility::UserAbility(int id, int totalExp) : Id(id), TotalExp(totalExp) { CheckLevel(); }

void UserAbility::AddExp(int addon) {
    int64_t exp = static_cast<int64_t>(TotalExp) + addon;
    // Summed in 64 bits and capped, so experience cannot wrap round to a negative number.
    TotalExp = static_cast<int>(std::min<int64_t>(exp, std::numeric_limits<int>::max()));
    CheckLevel();
}

// Keeps the level when no row covers TotalExp.
void UserAbility::CheckLevel() {
    if (_level >= GameConst::ABILITY_MAX_LEVEL) return;
    const auto& levels = ConfigList<AbilityLevelConfigTable>();
    auto row = std::ranges::find_if(levels, [&](const AbilityLevelConfig& level) {
        // A row with totalExp 100 and upExp 50 covers 100 to 149, so 120 gives its level with 20
        // in hand.
        return level.totalExp <= TotalExp && TotalExp - level.totalExp < level.upExp;
    });
    if (row != levels.end()) {
        _level = row->level;
        _curExp = TotalExp - row->totalExp;
    }
    if (_level >= GameConst::ABILITY_MAX_LEVEL) _curExp = 0;
}

int UserAbility::GetUpExp() const {
    const AbilityLevelConfig* level = FindConfig<AbilityLevelConfigTable>(_level);
    return level ? level->upExp : 0;
}

int UserAbility::GetUpToLevelExpTotal(int targetLevel) const {
    if (_level >= targetLevel) return 0;
    // With 20 in hand and rows of 50 and 60, two levels up cost -20 + 50 + 60 = 90.
    int total = -_curExp;
    for (int level = _level; level < targetLevel; ++level)
        if (const AbilityLevelConfig* row = FindConfig<AbilityLevelConfigTable>(level)) total += row->upExp;
    return total;
}

float UserAbility::GetAttribute(int type, bool inBattle) const {
    const AbilityConfig* ability = FindConfig<AbilityConfigTable>(Id);
    float level = static_cast<float>(_level);
    // Levels 21 and 105 count as 50 and 90 in a match.
    return ability ? ability->GetAttribute(type, inBattle ? level / 2.1f + 40 : level) : 0;
}

std::string UserAbility::GetName() const { return AbilityMin{Id, _level}.GetName(); }

} // namespace Kickvale
