/*
 * Builds the starting data of a new coach from nothing, from a former coach or from a retired
 * footballer. InheritLogic turns the old records into abilities and formations. The last two ways
 * give an empty result if a record they need cannot be had.
 */
#include "coach/person/CoachOrigin.h"

#include "career/person/InheritLogic.h"
#include "engine/Log.h"
#include "persistence/RecordManager.h"
#include "persistence/records/CoachSaveData.h"
#include "persistence/records/PlayerRecord.h"

#include <algorithm>

namespace Kickvale {

namespace {

// The Save object is made only to ask for its file name. If nothing was read, the result stays
// empty and Coach gives up.
template <class Save>
std::optional<Save> Read(int recordId) {
    std::optional<Save> save;
    engine::Guarded("Reading a former coach",
                    [&] { save = RecordManager::GetCoachRecord<Save>(recordId, Save().GetFileName()); });
    return save;
}

} // namespace

NewCoach CoachOrigin::NewBeginner() {
    constexpr double Savings = 9999;
    NewCoach coach{.icon = "101", .position = PositionId::FW};
    coach.money = Savings;
    Draw(coach);
    return coach;
}

// Replaces only abilities and formations; all else in coach stays.
void CoachOrigin::Draw(NewCoach& coach) {
    coach.abilityData = InheritLogic::NewCoachAbility();
    coach.formationData = InheritLogic::NewCoachFormation();
}

std::optional<NewCoach> CoachOrigin::Coach(int recordId) {
    auto person = Read<CoachCreateSave>(recordId);
    auto state = Read<CoachUserSave>(recordId);
    auto abilities = Read<CoachAbilityManagerSave>(recordId);
    auto formations = Read<CoachFormationManagerSave>(recordId);
    if (!person || !state || !abilities || !formations) return std::nullopt;
    // The first coach's name is handed down through all his successors; his own name is used only
    // if none was stored.
    NewCoach coach{.sourceName = person->SourceName.empty() ? person->Name : person->SourceName,
                   .icon = person->Icon,
                   .position = person->PlayerPosition,
                   .country = person->Country,
                   .money = state->Money};
    coach.abilityData = InheritLogic::CoachToCoachAbility(*abilities);
    coach.formationData = InheritLogic::CoachToCoachFormation(*formations);
    // A stored 0 becomes 1, while a 4 stays 4.
    for (auto formation = coach.formationData.begin(); formation != coach.formationData.end(); ++formation)
        formation.value() = std::max(formation.value(), 1); // as every coach knows it
    coach.reincarnationCount = state->ReincarnationCount + 1;
    return coach;
}

// The coaches' portraits are those of the footballers, a few years older.
std::optional<NewCoach> CoachOrigin::Footballer(int recordId) {
    constexpr int Older = 100;
    const UserMiniSaveData* mini = RecordManager::Instance().GetPlayerMiniSaveData(recordId);
    std::optional<Record> record;
    // The full record is loaded only for a footballer who is known and has retired.
    if (mini && mini->IsRetire) record = RecordManager::ReloadRecord(recordId);
    if (!record || !record->User) return std::nullopt;
    // This supplies the money; the abilities and formations it drew are replaced below.
    NewCoach coach = NewBeginner();
    coach.name = mini->Name;
    coach.sourceName = record->User->sourceName;
    // Portrait "7" becomes "107". Text that is no number counts as 0 and gives "100".
    coach.icon = std::to_string(Older + std::atoi(mini->Icon.c_str()));
    coach.position = mini->Position;
    coach.country = mini->Country;
    coach.abilityData = InheritLogic::PlayerToCoachAbility(mini->Position, mini->Fans, record->User->StatisticsData);
    coach.formationData = InheritLogic::PlayerPositionToCoachFormation(mini->Position);
    coach.reincarnationCount = record->User->Reborn;
    return coach;
}

} // namespace Kickvale
