/*
 * Links the clubs of the player career with their footballers, results and saves, and finds those
 * that may sign the user. His ability level selects a grade, and CouldSignUser then checks each
 * club against it.
 */
#include "competitions/ClubManager.h"

#include "data/tables/ConfigManger.h"
#include "match/GoalHelp.h"
#include "world/CareerPort.h"
#include "world/NPCPlayer.h"

namespace Kickvale {

ClubManager::ClubManager() = default;
ClubManager::~ClubManager() = default;

void ClubManager::AddClubNpcPlayer(int clubId, NPCPlayer& player) {
    Club* club = GetClub(clubId);
    if (!club) return;
    // Sets both directions of the link: the footballer knows his club, and the club lists him.
    player.SetClub(club);
    club->LoadNpcPlayer(player);
}

void ClubManager::LoadResult(const BattleMiniData& data) {
    Club* home = GetClub(data.HomeId);
    Club* away = GetClub(data.AwayId);
    // Counts for both clubs or for neither, so that one match cannot appear on one side only.
    if (!home || !away) return;
    int result = GoalHelp::GetResult(data.HomeGoal, data.AwayGoal);
    home->AddResult(data.HomeGoal, data.AwayGoal, result);
    // The result is seen from the home side, so the away club gets swapped goals and the opposite
    // sign.
    away->AddResult(data.AwayGoal, data.HomeGoal, -result);
}

int ClubManager::GetClubGradeListByLevel() const {
    int level = CareerPort::Current().GetTotalAbilityLevel();
    // Both limits belong to the range, and the first matching row wins. A level outside all rows
    // gives 0.
    for (const MatchClubGradeConfig& row : ConfigList<MatchClubGradeConfigTable>())
        if (row.MinLevel <= level && level <= row.MaxLevel) return row.Grade;
    return 0;
}

std::vector<Club*> ClubManager::GetPlayerContractClubList(int userClubId) const {
    int grade = GetClubGradeListByLevel();
    std::vector<Club*> clubs;
    for (const auto& [id, club] : _dic)
        if (CouldSignUser(*club, userClubId, grade)) clubs.push_back(club.get());
    return clubs;
}

ClubManagerSaveData ClubManager::PackData() const {
    ClubManagerSaveData data;
    for (const auto& [id, club] : _dic) data.ClubList.push_back(club->PackData());
    return data;
}

void ClubManager::LoadData(const ClubManagerSaveData& data) {
    for (const ClubSaveData& entry : data.ClubList)
        if (Club* club = GetClub(entry.Id)) club->LoadData(entry);
}

} // namespace Kickvale
