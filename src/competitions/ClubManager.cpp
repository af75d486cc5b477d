#include "competitions/ClubManager.h"

#include "competitions/LeagueBase.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/CareerPort.h"
#include "data/world/NPCPlayer.h"
#include "match/GoalHelp.h"

namespace Kickvale {

void ClubManager::LoadConfig() {
    for (const ClubConfig& row : ConfigList<ClubConfigTable>())
        if (!_dic.contains(row.id)) _dic.emplace(row.id, std::make_unique<Club>(row.id));
}

Club* ClubManager::GetClub(int id) const {
    auto found = _dic.find(id);
    return found == _dic.end() ? nullptr : found->second.get();
}

std::vector<Club*> ClubManager::GetClubs() const {
    std::vector<Club*> clubs;
    for (const auto& [id, club] : _dic) clubs.push_back(club.get());
    return clubs;
}

void ClubManager::AddClubNpcPlayer(int clubId, NPCPlayer& player) {
    Club* club = GetClub(clubId);
    if (!club) return;
    player.SetClub(club);
    club->LoadNpcPlayer(player);
}

void ClubManager::LoadResult(const BattleMiniData& data) {
    Club* home = GetClub(data.HomeId);
    Club* away = GetClub(data.AwayId);
    if (!home || !away) return;
    int result = GoalHelp::GetResult(data.HomeGoal, data.AwayGoal);
    home->AddResult(data.HomeGoal, data.AwayGoal, result);
    away->AddResult(data.AwayGoal, data.HomeGoal, -result);
}

void ClubManager::ClearChampionsLeagueRank() {
    for (Club* club : GetClubs()) club->CLRank = ChampionsLeagueRankType::NOT_IN;
}

int ClubManager::GetClubGradeListByLevel() const {
    int level = CareerPort::Current().GetTotalAbilityLevel();
    for (const MatchClubGradeConfig& row : ConfigList<MatchClubGradeConfigTable>())
        if (row.MinLevel <= level && level <= row.MaxLevel) return row.Grade;
    return 0;
}

std::vector<Club*> ClubManager::GetPlayerContractClubList(int userClubId) const {
    int grade = GetClubGradeListByLevel();
    std::vector<Club*> clubs;
    for (Club* club : GetClubs()) {
        const LeagueConfig* league = FindConfig<LeagueConfigTable>(club->LeagueId);
        if (league && league->Type == LeagueType::NORMAL && club->Id != userClubId && club->GetConfig()->Grade == grade)
            clubs.push_back(club);
    }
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
