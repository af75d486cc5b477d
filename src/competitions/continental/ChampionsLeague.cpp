/*
 * Carries the continental cup from year to year: it picks the clubs, starts the season and its
 * knockouts, settles the end, and saves and loads the state. Clubs holds this season's entrants
 * and is filled before the season begins. ChampClub outlives the season, as the holder gets a
 * place in the next one.
 */
#include "competitions/continental/ChampionsLeague.h"

#include "competitions/LeagueManagerBase.h"
#include "competitions/cups/CupSave.h"
#include "data/constants/HonorId.h"
#include "persistence/records/CoachLeagueSaveData.h"
#include "world/CareerPort.h"

namespace Kickvale {

void ChampionsLeague::NewSeason() {
    ++_nowSeasonRound;
    MakeClubs();
    // The new season stays local until its groups are made, so NowSeason still gives the former
    // one during these steps.
    std::unique_ptr<CupSeason> season = World.MakeSeason(*this, _nowSeasonRound);
    season->SeasonBegin();
    for (const auto& [id, club] : Clubs) {
        club->CLSeasonBegin();
        season->AddTeam(*club);
    }
    // The clubs must have been added by now, because the draw takes them from the season's teams.
    season->BeginGroupStage();
    NowSeason = std::move(season);
}

void ChampionsLeague::MakeClubs() {
    Clubs.clear();
    for (const League* league : World.GetAllLeague())
        if (const LeagueConfig* row = league->GetConfig(); row && row->Level == LeagueLevel::S)
            PickUpLeagueClubs(*league, row->ChampionsLeaguePlaces);
    // Does nothing if the holder has already qualified, so he takes up one place at most.
    if (ChampClub) Clubs.emplace(ChampClub->Id, ChampClub);
    if (const League* guests = World.GetDomesticLeague(LeagueType::CHAMPIONS_LEAGUE_RESERVE))
        PickUpLeagueClubs(*guests, MAX_CLUB_COUNT - static_cast<int>(Clubs.size()));
}

// A league without a table sends random clubs that are not in the cup yet.
void ChampionsLeague::PickUpLeagueClubs(const League& league, int count) {
    // Random clubs may be in the cup already, so the whole league is requested and the loop goes
    // on until enough new ones are found. A club that is already in does not use up a place.
    int everybody = static_cast<int>(league.Clubs.size());
    bool ranked = league.Type == LeagueType::NORMAL;
    for (ClubBase* club : ranked ? league.GetRankList(count) : league.GetRandClubList(everybody))
        if (count > 0 && Clubs.emplace(club->Id, club).second) --count;
}

void ChampionsLeague::BeginEliminationStage() {
    if (!NowSeason) return;
    // The knockout draw picks clubs by GroupRank, so the groups are ranked first.
    NowSeason->GroupUpdateRank(false);
    NowSeason->BeginEliminationStage();
}

CupBase::Title ChampionsLeague::GetTitle() const {
    return {HonorId::CHAMPIONS_LEAGUE_CHAMPION, World.GetTerms().cupAchievement, &ChampionsLeagueChampionMessage};
}

int ChampionsLeague::GetUserTeamId() const { return CareerPort::Current().GetClubId(); }

void ChampionsLeague::Settle(const CLClub* champion) {
    for (const auto& [id, club] : Clubs) club->CLSeasonEnd();
    // Without a champion there is no holder, and the next season gives no extra place.
    ChampClub = champion ? GetClub(champion->Id()) : nullptr;
    CompetitionPort::Current().ChampionsLeagueEnd(champion && champion->Club->UserIn);
}

template <class Saved>
Saved ChampionsLeague::PackData() const {
    Saved data{Lid, ChampClub ? ChampClub->Id : 0, MvpPlayerId, {}};
    using SavedSeason = typename decltype(data.NowSeason)::value_type;
    if (NowSeason) data.NowSeason = CupSave::Pack<SavedSeason>(*NowSeason);
    return data;
}

template <class Saved>
void ChampionsLeague::LoadData(const Saved& data) {
    // A Lid of 0 marks an empty record, which leaves the cup as it is.
    if (data.Lid == 0) return;
    Lid = data.Lid;
    if (!data.NowSeason) return;
    _nowSeasonRound = data.NowSeason->SeasonRound;
    NowSeason = World.MakeSeason(*this, _nowSeasonRound);
    CupSave::Load(*NowSeason, *data.NowSeason);
    Clubs.clear();
    // The list of entrants is rebuilt from the loaded teams, so this must follow CupSave::Load.
    for (const auto& [id, team] : NowSeason->Teams) Clubs.emplace(id, team.Club);
    ChampClub = World.FindClub(data.ChampClubId);
    MvpPlayerId = data.MvpPlayerId;
}

// The template bodies are in this .cpp, so the other units can link just to the kinds of record
// instantiated here. A new kind needs its own two lines.
template ChampionsLeagueSaveData ChampionsLeague::PackData() const;
template CoachChampionsLeagueSaveData ChampionsLeague::PackData() const;
template void ChampionsLeague::LoadData(const ChampionsLeagueSaveData&);
template void ChampionsLeague::LoadData(const CoachChampionsLeagueSaveData&);

} // namespace Kickvale
