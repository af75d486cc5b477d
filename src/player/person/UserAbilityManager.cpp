/*
 * Holds the footballer's abilities by id and lets them grow. Init must run first, because it
 * decides which abilities exist; experience for others is refused. Gains, inheritance and loading
 * all pass through AddAbilityExp, so a rise in level runs the achievement checks in each case.
 */
#include "player/person/UserAbilityManager.h"

#include "career/achievements/AchievementManager.h"
#include "data/constants/EventConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "framework/EventManager.h"

namespace Kickvale {

void UserAbilityManager::Init(int position) {
    if (const PositionConfig* row = FindConfig<PositionConfigTable>(position))
        for (int id : row->GetInitAbilitys()) AddAbility(id);
}

bool UserAbilityManager::AddAbilityExp(int id, int addon, bool dispatch) {
    if (addon < 0) {
        engine::LogError("add ability exp addon < 0 ,addon = {}", addon);
        return false;
    }
    UserAbility* ability = GetAbility(id);
    if (!ability) return false;
    int before = ability->Level();
    ability->AddExp(addon);
    // A gain that crosses several levels at once still counts as one rise, and the checks get the
    // final level.
    bool rose = ability->Level() > before;
    if (rose) {
        AchievementManager& achievements = AchievementManager::Instance();
        achievements.Check(AchievementId::AbilityBeyond70, Tavo::EventArgs(ability->Level()));
        achievements.Check(AchievementId::AbilityBeyond145, Tavo::EventArgs(ability->Level()));
        achievements.Check(AchievementId::AllAbilitiesBeyond);
    }
    // Sent even when the level stayed the same, because the experience within it may have changed.
    if (dispatch) Tavo::EventManager::Dispatch(EventConfig::AddAbility, id, ability->Level(), ability->CurExp());
    return rose;
}

int UserAbilityManager::GetAbilityLevel(int id) const {
    const UserAbility* ability = GetAbility(id);
    return ability ? ability->Level() : 0;
}

int UserAbilityManager::GetTotalAbilityLevel() const {
    int total = 0;
    for (const auto& [id, ability] : AbilityDic) total += ability.Level();
    return total;
}

double UserAbilityManager::GetAveLevel() const {
    // Keeps the division below from dividing by zero.
    if (AbilityDic.empty()) return 0;
    return static_cast<float>(GetTotalAbilityLevel()) / static_cast<float>(AbilityDic.size());
}

std::vector<AbilityMin> UserAbilityManager::GetAbilityList() const {
    std::vector<AbilityMin> list;
    for (const auto& [id, ability] : AbilityDic) list.push_back({id, ability.Level()});
    return list;
}

void UserAbilityManager::RebornInit(const Tavo::OrderedMap<int, int>& levels) {
    for (const auto& [id, level] : levels) {
        const AbilityLevelConfig* row = FindConfig<AbilityLevelConfigTable>(level);
        if (!row) continue;
        engine::Log("RebornInit: {} {} {}", id, level, row->totalExp);
        // Adds the experience at which the level begins, so a new ability with none lands exactly
        // on that level.
        AddAbilityExp(id, row->totalExp, false);
    }
}

void UserAbilityManager::DevUpAbilityToLevel(int id, int targetLevel) {
    const AbilityLevelConfig* row = FindConfig<AbilityLevelConfigTable>(targetLevel);
    if (!row) return;
    for (auto ability = AbilityDic.begin(); ability != AbilityDic.end(); ++ability) {
        // An id below 1 matches every ability.
        if (id >= 1 && id != ability->first) continue;
        ability.value().TotalExp = row->totalExp;
        ability.value().CheckLevel();
    }
}

void UserAbilityManager::LoadData(const AbilitySaveData& data) {
    // Adds to what is there and does not replace it, so load only into abilities fresh from Init.
    for (const auto& [id, exp] : data.Abilitys) AddAbilityExp(id, exp, false);
}

AbilitySaveData UserAbilityManager::PackData() const {
    AbilitySaveData data;
    for (const auto& [id, ability] : AbilityDic) data.Abilitys[id] = ability.TotalExp;
    return data;
}

} // namespace Kickvale
