/*
 * Keeps the level and experience of each of the coach's abilities and raises levels by the steps
 * of a table. The constructor makes an entry for each ability in the table; after that either
 * Regist sets the starting levels or LoadData replaces the entries with saved ones. Experience
 * that is added and experience that is loaded both pass through CheckLevel. AddAbilityExp saves at
 * once, while the methods that set a level leave saving to a later call.
 */
#include "coach/person/CoachUserAbilityManager.h"

#include "data/common/StringUtil.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "persistence/records/CoachSaveData.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// Turns gathered experience into levels and tells whether the level rose.
bool CheckLevel(CoachUserAbility& ability) {
    constexpr int Highest = CoachConst::COACH_ABILITY_MAX_LEVEL;
    bool rose = ability.Climb(ConfigList<CoachAbilityLevelConfigTable>(), &CoachAbilityLevelConfig::UpExp, Highest);
    // Experience left over on reaching the highest level has nothing more to pay for, so it is
    // dropped.
    if (rose && ability.Level >= Highest) ability.Cur = 0;
    return rose;
}

} // namespace

int CoachUserAbility::GetUpExp() const {
    const CoachAbilityLevelConfig* row = FindConfig<CoachAbilityLevelConfigTable>(Level);
    return row ? row->UpExp : 0;
}

float CoachUserAbility::GetPercent() const {
    int upExp = GetUpExp();
    // The check for 0 also covers a level without a row in the table and prevents a division by
    // zero. Otherwise 30 of 120 gives 0.25.
    if (Level >= CoachConst::COACH_ABILITY_MAX_LEVEL || upExp == 0) return 1;
    return static_cast<float>(Cur) / static_cast<float>(upExp);
}

std::string CoachUserAbility::GetName() const { return PropertyNamesLogic::GetCoachAbilityName(Id); }

std::string CoachUserAbility::GetKingName() const {
    const CoachAbilityConfig* row = FindConfig<CoachAbilityConfigTable>(Id);
    return row ? row->KingName() : std::string();
}

CoachUserAbilityManager::CoachUserAbilityManager() {
    // Indexing creates the entry, which must then be told its own id.
    for (const CoachAbilityConfig& row : ConfigList<CoachAbilityConfigTable>()) AbilityDic[row.id].Id = row.id;
}

// Negative amounts are logged and refused, and an unknown ability is refused silently; neither
// changes or saves anything. A valid amount is saved even when the level stays the same.
bool CoachUserAbilityManager::AddAbilityExp(int id, int addon, bool dispatch) {
    if (addon < 0) {
        engine::LogError("add ability exp addon < 0 ,addon = {}", addon);
        return false;
    }
    CoachUserAbility* ability = Tavo::Find(AbilityDic, id);
    if (!ability) return false;
    ability->Add(addon);
    bool rose = CheckLevel(*ability);
    // Checked only on a rise, with the level after all steps that this experience paid for.
    if (rose)
        CareerPort::Current().CheckAchievement(AchievementId::CoachAbilityLevel,
                                               Tavo::EventArgs(AbilityMin{id, ability->Level}));
    if (dispatch) Tavo::EventManager::Dispatch(EventConfig::AddAbility, id, ability->Level, ability->Cur);
    SaveData();
    return rose;
}

int CoachUserAbilityManager::GetAbilityLevel(int id) const {
    const CoachUserAbility* ability = GetAbility(id);
    return ability ? ability->Level : 0;
}

int CoachUserAbilityManager::GetTotalAbilityLevel() const {
    int total = 0;
    for (const auto& [id, ability] : AbilityDic) total += ability.Level;
    return total;
}

float CoachUserAbilityManager::GetAveLevel() const {
    if (AbilityDic.empty()) return 0;
    return static_cast<float>(GetTotalAbilityLevel()) / static_cast<float>(AbilityDic.size());
}

void CoachUserAbilityManager::SetAbilityLevel(int abilityId, int level) {
    // Levels below 1 become 1 and unknown abilities are ignored. The experience gathered so far
    // stays, and nothing is saved here.
    if (CoachUserAbility* ability = Tavo::Find(AbilityDic, abilityId)) ability->Level = std::max(level, 1);
}

void CoachUserAbilityManager::Regist(const Tavo::OrderedMap<int, int>& abilityData) {
    for (const auto& [id, level] : abilityData) SetAbilityLevel(id, level);
}

void CoachUserAbilityManager::DevUpAbilityToLevel(int id, int targetLevel) {
    for (const auto& [abilityId, ability] : AbilityDic)
        if (id < 1 || id == abilityId) SetAbilityLevel(abilityId, targetLevel);
}

// Keeps abilities that the table no longer has. In older versions a level took more experience: what a coach had gathered
// may be enough for the next levels now.
bool CoachUserAbilityManager::LoadData() {
    std::optional<CoachAbilityManagerSave> save = ILoadExtension::LoadData<CoachAbilityManagerSave>();
    // Without a save the entries stay as they were, and the false ends CoachUser::LoadData.
    if (!save) return false;
    for (const auto& [id, saved] : save->Abilitys) {
        CoachUserAbility ability{{std::max(saved.Level, 1), saved.CurExp}, id};
        CheckLevel(ability);
        // Replaces the entry from the constructor. An ability that is in the table but not in the
        // save keeps its starting entry.
        AbilityDic[id] = ability;
    }
    return true;
}

void CoachUserAbilityManager::Save() {
    CoachAbilityManagerSave save;
    for (const auto& [id, ability] : AbilityDic) save.Abilitys[id] = {ability.Level, ability.Cur};
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
