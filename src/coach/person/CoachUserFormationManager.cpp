/*
 * Keeps how well the coach knows each formation, and raises a level once the formation has been
 * played often enough. The constructor makes an entry for each formation in the table, which
 * Regist or LoadData then overwrites. AddTimes is the way up during play: it adds, climbs,
 * announces and saves. Setting a level directly does none of the last two.
 */
#include "coach/person/CoachUserFormationManager.h"

#include "career/inbox/InboxMessages.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "persistence/records/CoachSaveData.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

// Climbs by numbers of uses, not by experience. Unlike the abilities, nothing is reset here at the
// highest level.
bool CheckLevel(LevelSteps& formation) {
    return formation.Climb(ConfigList<CoachFormationUpgradeConfigTable>(), &CoachFormationUpgradeConfig::UpTimes,
                           CoachConst::COACH_FORMATION_MAX_LEVEL);
}

} // namespace

CoachUserFormationManager::CoachUserFormationManager() {
    // Indexing alone creates the entry with its default level.
    for (const CoachFormationConfig& row : ConfigList<CoachFormationConfigTable>()) FormationDic[row.id];
}

int CoachUserFormationManager::GetLevel(int formationId) const {
    if (const LevelSteps* formation = Tavo::Find(FormationDic, formationId)) return formation->Level;
    // Asking for an unknown formation is logged as an error, but the caller still gets 0.
    engine::LogError("Getting an unexist formation: {}", formationId);
    return 0;
}

int CoachUserFormationManager::GetMaxLevelFormation() const {
    // Among formations of equal level, the one that comes first in FormationDic wins.
    auto best = std::ranges::max_element(FormationDic, {}, [](const auto& known) { return known.second.Level; });
    return best == FormationDic.end() ? 0 : best->first;
}

void CoachUserFormationManager::AddTimes(int formationId, int times) {
    LevelSteps* formation = Tavo::Find(FormationDic, formationId);
    if (!formation) return engine::LogError("Add times for an unexist formation: {}", formationId);
    formation->Add(times);
    // The message is sent only when the level rose; the refresh event and the save follow each
    // time, since the progress changed.
    if (CheckLevel(*formation)) CareerPort::Current().AddMessage(FormationUpgrade(formationId, formation->Level));
    Tavo::EventManager::Dispatch(EventConfig::CoachFormationLevelRefresh);
    SaveData();
}

void CoachUserFormationManager::SetFormationExpByLevel(int formationId, int level) {
    // Ignores unknown formations and keeps the uses counted towards the next level.
    if (LevelSteps* formation = Tavo::Find(FormationDic, formationId)) formation->Level = level;
}

void CoachUserFormationManager::Regist(const Tavo::OrderedMap<int, int>& formationData) {
    for (const auto& [id, level] : formationData) SetFormationExpByLevel(id, level);
}

// Keeps formations that the table no longer has. Raises levels below 1, with which some heirs began in older versions.
bool CoachUserFormationManager::LoadData() {
    std::optional<CoachFormationManagerSave> save = ILoadExtension::LoadData<CoachFormationManagerSave>();
    if (!save) return false;
    for (const auto& [id, saved] : save->FormationSave) {
        LevelSteps formation{std::max(saved.Level, 1), saved.CurTimes};
        CheckLevel(formation);
        // Formations missing from the save keep the entry that the constructor made.
        FormationDic[id] = formation;
    }
    return true;
}

void CoachUserFormationManager::Save() {
    CoachFormationManagerSave save;
    for (const auto& [id, formation] : FormationDic) save.FormationSave[id] = {formation.Level, formation.Cur};
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
