#include "competitions/leagues/League.h"

#include "competitions/ClubManager.h"
#include "competitions/CompetitionPort.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "data/world/CareerPort.h"

namespace Kickvale {

void League::LoadConfig() {
    for (const ClubConfig& row : ConfigList<ClubConfigTable>()) {
        if (row.league != Lid) continue;
        if (Club* club = ClubManager::Instance().GetClub(row.id)) AddClub(*club);
    }
}

void League::AddClub(Club& club) {
    if (Clubs.emplace(club.Id, &club).second) club.LeagueId = Lid;
}

void League::RemoveClub(Club& club) {
    if (Clubs.erase(club.Id) > 0) club.LeagueId = 0;
}

bool League::UserIn() const { return Clubs.contains(CareerPort::Current().GetClubId()); }

std::vector<Club*> League::GetRandClubList(int count) const {
    XShakeBucket<Club*> bucket;
    for (const auto& [id, club] : Clubs) bucket.AddItem(1, club);
    return bucket.GetN(count);
}

void League::NewSeason() {
    auto season = std::make_unique<Season>(*this, ++_nowSeasonRound);
    season->SeasonBegin();
    for (const auto& [id, club] : Clubs) club->SeasonBegin();
    NowSeason = std::move(season);
}

void League::CheckSeasonEnd() {
    if (!NowSeason || NowSeason->State == SeasonState::END || !NowSeason->CheckSeasonEnd()) return;
    MvpPlayerId = GoldenBootAwardPlayerId = 0;
    NowSeason->SeasonEnd();
    if (UserIn()) CompetitionPort::Current().LeagueSeasonEnd(*this);
    CompetitionPort::Current().AnySeasonFinished();
}

void League::UpdateRank() {
    if (NowSeason) NowSeason->UpdateRank();
}

const CourseBase* League::GetNowRound() const {
    return NowSeason ? NowSeason->GetRound(NowSeason->NowRoundId) : nullptr;
}

const CourseRound* League::GetNextCourse() const {
    if (!NowSeason || NowSeason->Courses.empty()) return nullptr;
    int now = NowSeason->NowRoundId; // 0 before the first match day
    return now == 0 ? &NowSeason->Courses.front().second : NowSeason->GetRound(now + 1);
}

std::vector<Club*> League::GetRankList(int count) const {
    std::vector<Club*> table = NowSeason ? NowSeason->ClubList : std::vector<Club*>();
    if (std::ssize(table) > count) table.resize(static_cast<size_t>(count));
    return table;
}

std::vector<const BattleMiniData*> League::GetClubSeasonCourse(int clubId) const {
    std::vector<const BattleMiniData*> battles;
    if (!NowSeason) return battles;
    for (const auto& [id, round] : NowSeason->Courses)
        if (const BattleMiniData* battle = round.GetClubBattleMinData(clubId)) battles.push_back(battle);
    return battles;
}

LeagueSaveData League::PackData() const {
    LeagueSaveData data{Lid, _nowSeasonRound, MvpPlayerId, GoldenBootAwardPlayerId, {}};
    if (NowSeason) data.NowSeason = NowSeason->PackData();
    return data;
}

void League::LoadData(const LeagueSaveData& data) {
    _nowSeasonRound = data.NowSeasonRound;
    MvpPlayerId = data.MvpPlayerId;
    GoldenBootAwardPlayerId = data.GoldenBootAwardPlayerId;
    if (!data.NowSeason) return;
    NowSeason = std::make_unique<Season>(*this, data.NowSeasonRound);
    NowSeason->LoadData(*data.NowSeason);
}

} // namespace Kickvale
