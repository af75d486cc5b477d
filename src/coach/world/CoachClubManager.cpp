/*
 * Passes calls for the whole world on to the clubs one by one: placing footballers, finding clubs
 * for the user, updating fame, packing and loading. The clubs have to exist first, since each
 * lookup goes through GetClub.
 */
#include "coach/world/CoachClubManager.h"

namespace Kickvale {

CoachClubManager::CoachClubManager() = default;
CoachClubManager::~CoachClubManager() = default;

void CoachClubManager::LoadClubNpcPlayer(int clubId, CoachNPCPlayer& player) {
    if (CoachClub* club = GetClub(clubId)) club->LoadNpcPlayer(player);
}

std::vector<CoachClub*> CoachClubManager::GetPlayerContractClubList(int userClubId, int grade,
                                                                    const Tavo::OrderedMap<int, int>& blacklist) const {
    std::vector<CoachClub*> clubs;
    for (const auto& [id, club] : _dic)
        if (CouldSignUser(*club, userClubId, grade) && !blacklist.contains(id)) clubs.push_back(club.get());
    return clubs;
}

void CoachClubManager::OnUpdateClubPrestige() {
    for (const auto& [id, club] : _dic) club->UpdatePrestige();
}

// False means that there was no record, and the clubs stay as they were.
bool CoachClubManager::LoadData() {
    std::optional<CoachClubManagerSaveData> save = ILoadExtension::LoadData<CoachClubManagerSaveData>();
    if (!save) return false;
    // The record only fills in clubs that exist already. An entry with an unknown id is skipped,
    // and a club without an entry keeps its state.
    for (const CoachClubSaveData& saved : save->ClubList)
        if (CoachClub* club = GetClub(saved.Id)) club->LoadData(saved);
    return true;
}

void CoachClubManager::Save() {
    CoachClubManagerSaveData save;
    for (const auto& [id, club] : _dic) save.ClubList.push_back(club->PackData());
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
