/*
 * Moves footballers between clubs and remembers only those who are away from the club in their
 * table row. LoadConfig first puts everybody into that club; LoadData then repeats the saved moves
 * and restores condition and ratings on top, so it has to come later.
 */
#include "coach/world/CoachPlayerManager.h"

#include "coach/world/CoachClubManager.h"

namespace Kickvale {

void CoachPlayerManager::LoadConfig() {
    for (CoachNPCPlayer& player : _players) CoachClubManager::Instance().LoadClubNpcPlayer(player.Config.club, player);
}

void CoachPlayerManager::Logout() {
    Clear();
    _playerClubDic.clear();
}

void CoachPlayerManager::PlayerChangeClub(CoachNPCPlayer& player, CoachClub& newClub) {
    Move(player, newClub);
    // With table club 5, a move to 9 stores 9, and a return to 5 removes the entry.
    if (newClub.Id == player.Config.club) _playerClubDic.erase(player.GetID());
    else _playerClubDic[player.GetID()] = newClub.Id;
}

// Leaves _playerClubDic alone, because LoadData calls it while looping over that map. Captains are
// chosen only after both squads have changed. A footballer without a club has no old one to leave.
void CoachPlayerManager::Move(CoachNPCPlayer& player, CoachClub& newClub) {
    CoachClub* oldClub = player.Club;
    if (oldClub) oldClub->PlayerLeave(player);
    newClub.AddNpcPlayer(player);
    for (CoachClub* club : {oldClub, &newClub})
        if (club) club->ChooseCaptain();
}

bool CoachPlayerManager::LoadData() {
    std::optional<CoachPlayerManagerSaveData> save = ILoadExtension::LoadData<CoachPlayerManagerSaveData>();
    if (!save) return true; // nothing has happened yet
    _playerClubDic = std::move(save->PlayerClubDic);
    for (const auto& [playerId, clubId] : _playerClubDic) {
        CoachNPCPlayer* player = GetNpcPlayer(playerId);
        CoachClub* club = CoachClubManager::Instance().GetClub(clubId);
        if (player && club) Move(*player, *club);
    }
    for (const CoachNpcPlayerSaveData& saved : save->Players)
        if (CoachNPCPlayer* player = GetNpcPlayer(saved.Id)) player->UnPack(saved);
    // Needs the moves above, since the average depends on the present club. The saved scores come
    // afterwards because they replace the calculated ones.
    for (CoachNPCPlayer& player : _players) player.UpdateAvgScore();
    for (const auto& [playerId, score] : save->SeasonAvgScores)
        if (CoachNPCPlayer* player = GetNpcPlayer(playerId)) player->SeasonAvgScore = score;
    return true;
}

// Saves cards and injuries of the user's footballers only. Those of other clubs begin without cards after a restart.
void CoachPlayerManager::Save() {
    CoachPlayerManagerSaveData save;
    for (const CoachNPCPlayer& player : _players) {
        if (!player.Club) continue;
        if (player.Club->UserIn) save.Players.push_back(player.Pack());
        // Stores only a score that loading could not calculate again, such as last season's before
        // the first match, or that of a man who has just changed clubs.
        if (player.SeasonAvgScore != player.CountAvgScore().value_or(0))
            save.SeasonAvgScores[player.GetID()] = player.SeasonAvgScore;
    }
    save.PlayerClubDic = _playerClubDic;
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
