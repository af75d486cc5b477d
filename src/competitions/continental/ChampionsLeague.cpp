#include "competitions/continental/ChampionsLeague.h"

#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "competitions/continental/CLSeason.h"
#include "competitions/cups/CupSave.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/HonorId.h"
#include "data/world/CareerPort.h"

namespace Kickvale {

void ChampionsLeague::NewSeason() {
    ++_nowSeasonRound;
    MakeClubs();
    auto season = std::make_unique<CLSeason>(*this, _nowSeasonRound);
    season->SeasonBegin();
    for (const auto& [id, club] : Clubs) {
        club->CLSeasonBegin();
        season->AddTeam(*club);
    }
    season->BeginGroupStage();
    NowSeason = std::move(season);
}

void ChampionsLeague::MakeClubs() {
    LeagueManager& leagues = LeagueManager::Instance();
    Clubs.clear();
    for (const League* league : leagues.GetAllLeague())
        if (const LeagueConfig* row = league->GetConfig(); row && row->Level == LeagueLevel::S)
            PickUpLeagueClubs(*league, row->ChampionsLeaguePlaces);
    if (ChampClub) Clubs.emplace(ChampClub->Id, ChampClub);
    if (const League* guests = leagues.GetDomesticLeague(LeagueType::CHAMPIONS_LEAGUE_RESERVE))
        PickUpLeagueClubs(*guests, MAX_CLUB_COUNT - static_cast<int>(Clubs.size()));
    if (Clubs.contains(GetUserTeamId())) CareerPort::Current().CheckAchievement(AchievementId::BringFirstClubToCL);
}

// Where no table is played, chance decides among those who are not in yet.
void ChampionsLeague::PickUpLeagueClubs(const League& league, int count) {
    int everybody = static_cast<int>(league.Clubs.size());
    bool ranked = league.Type == LeagueType::NORMAL;
    for (Club* club : ranked ? league.GetRankList(count) : league.GetRandClubList(everybody))
        if (count > 0 && Clubs.emplace(club->Id, club).second) --count;
}

void ChampionsLeague::BeginEliminationStage() {
    if (!NowSeason) return;
    NowSeason->GroupUpdateRank(false);
    NowSeason->BeginEliminationStage();
}

const CupBase::Title& ChampionsLeague::GetTitle() const {
    static constexpr Title title = {HonorId::CHAMPIONS_LEAGUE_CHAMPION, AchievementId::ContinuousChampionInCL,
                                    &ChampionsLeagueChampionMessage};
    return title;
}

int ChampionsLeague::GetUserTeamId() const { return CareerPort::Current().GetClubId(); }

void ChampionsLeague::Settle(const CLClub* champion) {
    for (const auto& [id, club] : Clubs) club->CLSeasonEnd();
    ChampClub = champion ? GetClub(champion->Id()) : nullptr;
    CompetitionPort::Current().ChampionsLeagueEnd(champion && champion->Club->UserIn);
}

ChampionsLeagueSaveData ChampionsLeague::PackData() const {
    ChampionsLeagueSaveData data{Lid, ChampClub ? ChampClub->Id : 0, MvpPlayerId, {}};
    if (NowSeason) data.NowSeason = CupSave::Pack<CLSeasonSaveData>(*NowSeason);
    return data;
}

void ChampionsLeague::LoadData(const ChampionsLeagueSaveData& data) {
    if (data.Lid == 0) return;
    Lid = data.Lid;
    if (!data.NowSeason) return;
    _nowSeasonRound = data.NowSeason->SeasonRound;
    NowSeason = std::make_unique<CLSeason>(*this, _nowSeasonRound);
    CupSave::Load(*NowSeason, *data.NowSeason);
    Clubs.clear();
    for (const auto& [id, team] : NowSeason->Teams) Clubs.emplace(id, ClubManager::Instance().GetClub(id));
    ChampClub = ClubManager::Instance().GetClub(data.ChampClubId);
    MvpPlayerId = data.MvpPlayerId;
}

} // namespace Kickvale
