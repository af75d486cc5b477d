/*
 * Keeps a league's members and takes it from one season to the next. NewSeason builds and starts a
 * season, CheckSeasonEnd closes it once and spreads the news, and the queries read the current
 * season or return nothing when there is none. Clubs are not owned here, but the season is.
 */
#include "competitions/leagues/League.h"

#include "competitions/CompetitionPort.h"
#include "competitions/LeagueManagerBase.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "world/CareerPort.h"

namespace Kickvale {

void League::LoadConfig() {
    for (const ClubConfig& row : ConfigList<ClubConfigTable>()) {
        if (row.league != Lid) continue;
        if (ClubBase* club = World.FindClub(row.id)) AddClub(*club);
    }
}

void League::AddClub(ClubBase& club) {
    // LeagueId changes only if the club was really added, as in RemoveClub only if it was really
    // removed.
    if (Clubs.emplace(club.Id, &club).second) club.LeagueId = Lid;
}

void League::RemoveClub(ClubBase& club) {
    if (Clubs.erase(club.Id) > 0) club.LeagueId = 0;
}

bool League::UserIn() const { return Clubs.contains(CareerPort::Current().GetClubId()); }

std::vector<ClubBase*> League::GetRandClubList(int count) const {
    XShakeBucket<ClubBase*> bucket;
    for (const auto& [id, club] : Clubs) bucket.AddItem(1, club);
    return bucket.GetN(count);
}

void League::NewSeason() {
    std::unique_ptr<Season> season = World.MakeSeason(*this, ++_nowSeasonRound);
    // Until the last line NowSeason is still the old season, also while the new one and the clubs
    // begin.
    season->SeasonBegin();
    for (const auto& [id, club] : Clubs) club->SeasonBegin();
    NowSeason = std::move(season);
}

void League::MakeSeason(int seasonRound) {
    _nowSeasonRound = seasonRound;
    // Takes the number as given and, unlike NewSeason, calls no SeasonBegin.
    NowSeason = World.MakeSeason(*this, seasonRound);
}

void League::CheckSeasonEnd() {
    // The END test keeps later calls from closing the same season again.
    if (!NowSeason || NowSeason->State == SeasonState::END || !NowSeason->CheckSeasonEnd()) return;
    // Cleared before SeasonEnd, so last season's winners don't linger.
    MvpPlayerId = GoldenBootAwardPlayerId = 0;
    NowSeason->SeasonEnd();
    if (UserIn()) CompetitionPort::Current().LeagueSeasonEnd(*this);
    CompetitionPort::Current().AnySeasonFinished();
}

void League::UpdateRank() {
    if (NowSeason) NowSeason->UpdateRank();
}

const CourseRound* League::GetNextCourse() const {
    if (!NowSeason || NowSeason->Courses.empty()) return nullptr;
    int now = NowSeason->NowRoundId; // 0 before the first match day
    // Relies on ids that rise by one: after round 5 it asks for round 6.
    return now == 0 ? &NowSeason->Courses.front().second : NowSeason->GetRound(now + 1);
}

std::vector<ClubBase*> League::GetRankList(int count) const {
    std::vector<ClubBase*> table = NowSeason ? NowSeason->ClubList : std::vector<ClubBase*>();
    // Shortens a copy, not the season's table: 20 clubs with count 5 give the first five, and a
    // shorter table comes back whole. The count must not be negative.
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

} // namespace Kickvale
