/*
 * Runs the world cup from the choice of its teams to the honours at its end. NewSeason finds the
 * round of the current year, and MakeTeams fills the season with the host, the holder and teams
 * drawn by continent, as many as GetPlaces allows. Settle records the champion, who is the holder
 * when the next NewSeason runs. _nowSeasonRound ties the steps together: the host and the weights
 * of the draw are looked up by it, so it is set before teams are made. PackData and LoadData carry
 * the state through a save.
 */
#include "competitions/worldcup/WorldCupLeague.h"

#include "competitions/cups/CupSave.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "competitions/worldcup/WCLConst.h"
#include "competitions/worldcup/WCLNpcPlayerManager.h"
#include "competitions/worldcup/WCLSeason.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "world/CareerPort.h"

namespace Kickvale {

void WorldCupLeague::NewSeason() {
    CompetitionPort::Current().WorldCupBegin();
    // The first row of the year counts. If none matches, the round keeps the value it had.
    for (const WorldCupConfig& row : ConfigList<WorldCupConfigTable>())
        if (row.year == GameTime::GetYearInt()) {
            _nowSeasonRound = row.id;
            break;
        }
    // While no champion is recorded, the holder comes from the constants. MakeTeams and GetPlaces
    // both need one.
    if (LastChampionTeamId == 0) LastChampionTeamId = WCLConst::lastChampionId;
    GoldBootPlayerId = 0;
    auto season = std::make_unique<WCLSeason>(*this, _nowSeasonRound);
    season->SeasonBegin();
    MakeTeams(*season);
    // This and the next step walk season->Teams, so they must follow MakeTeams.
    for (const auto& [id, team] : season->Teams) team.Club->WCLSeasonBegin();
    WCLNpcPlayerManager::Instance().AddNPCPlayers(season->Teams);
    NowSeason = std::move(season);
    engine::Log("New WCL: nowSeasonRound {}, last champion {}, host {}", _nowSeasonRound, LastChampionTeamId,
                GetHostTeam());
}

int WorldCupLeague::GetHostTeam() const {
    const WorldCupConfig* row = FindConfig<WorldCupConfigTable>(_nowSeasonRound);
    return row ? row->hostTeam : 0;
}

// The host and the holder need not qualify. The others are drawn within their continents, by their weights.
void WorldCupLeague::MakeTeams(CupSeason& season) const {
    // Tells whether the club was found; an unknown id adds nothing, and the caller can log it.
    auto add = [&](int id) {
        ClubBase* team = season.FindClub(id);
        if (team) season.AddTeam(*team);
        return team != nullptr;
    };
    if (!add(GetHostTeam())) engine::LogError("invalid host team id: {}", GetHostTeam());
    if (!add(LastChampionTeamId)) engine::LogError("Invalid Champion Id");
    Tavo::OrderedMap<int, int> places = GetPlaces();
    Tavo::OrderedMap<int, XShakeBucket<int>> candidates;
    // Teams that are already in, the host and the holder, stay out of the buckets so that they are
    // not drawn a second time.
    for (const WorldCupNationalTeamConfig& row : ConfigList<WorldCupNationalTeamConfigTable>()) {
        if (!places.contains(row.continent)) engine::LogError("Invalid Continent Id: {}", row.continent);
        else if (!season.GetTeam(row.id)) candidates[row.continent].AddItem(row.GetWeight(_nowSeasonRound), row.id);
    }
    for (auto [continent, count] : places)
        for (int id : candidates[continent].GetN(count)) add(id);
}

// The holder takes one of its continent's places. Two more are drawn among the continents.
Tavo::OrderedMap<int, int> WorldCupLeague::GetPlaces() const {
    const auto* holder = FindConfig<WorldCupNationalTeamConfigTable>(LastChampionTeamId);
    bool holderIsHost = LastChampionTeamId == GetHostTeam();
    Tavo::OrderedMap<int, int> places;
    XShakeBucket<int> extra;
    for (const WorldCupContinentConfig& row : ConfigList<WorldCupContinentConfigTable>()) {
        // The bracket counts as 1 or 0. A continent with 5 places keeps 4 if the holder comes from
        // it, but all 5 if the holder is also the host.
        places[row.id] = row.number - (holder && !holderIsHost && holder->continent == row.id);
        // Every nonzero ran gives the same weight of 1, whatever its size.
        extra.AddItem(row.ran != 0, row.id);
    }
    for (int continent : extra.GetN(2)) ++places[continent];
    return places;
}

bool WorldCupLeague::CallUpUser() {
    CareerPort& user = CareerPort::Current();
    // Without the user's country in this cup the team stays null, and the next line ends the call.
    NationalTeam* team = IsUserCountryIn() ? NationalTeamManager::Instance().GetNationalTeam(GetUserTeamId()) : nullptr;
    if (!team || !user.Model() || user.GetTotalAbilityLevel() < WCLConst::PlayerCallUpLevel) return false;
    // The achievements wait until the squad has taken the user; a refusal here earns none.
    if (!team->AddUser(*user.Model())) return false;
    user.CheckAchievement(AchievementId::CallUpByNationalTeam);
    user.CheckAchievement(AchievementId::BattleInWorldCupInOneLife);
    return true;
}

CupBase::Title WorldCupLeague::GetTitle() const {
    return {HonorId::WORLD_CUP_CHAMPION, AchievementId::WorldCupInLife, &WorldCupChampionMessage};
}

int WorldCupLeague::GetUserTeamId() const { return CareerPort::Current().NationTeamId(); }

void WorldCupLeague::Settle(const WCLTeam* champion) {
    // Without a champion the former holder stays, while the golden boot below is set anew in
    // either case.
    if (champion) LastChampionTeamId = champion->Id();
    auto scorer = NowSeason->StatisticsHelper.GetRankTop(StatisticsType::Goal);
    GoldBootPlayerId = scorer ? scorer->Id : 0;
    int user = CareerPort::Current().GetID();
    // An id of 0 also means that there is no scorer. Without this return, 0 would match 0 below
    // and honours would go to nobody's career.
    if (user == 0) return;
    CompetitionPort& career = CompetitionPort::Current();
    if (MvpPlayerId == user) {
        career.AddHonor(HonorId::THE_WORLD_CUP_MVP);
        career.AddWorldCupMvp();
    }
    if (GoldBootPlayerId == user) {
        career.AddHonor(HonorId::THE_WORLD_CUP_GOLDEN_BOOT);
        career.AddWorldCupGoldenBoot();
    }
}

void WorldCupLeague::UpdateRecord(const UserCupRecord& career) const {
    CupBase::UpdateRecord(career);
    // The ranking by nation needs a team id above 0. A user without one still gets the general
    // record.
    if (GetUserTeamId() > 0) CupRanking::UpdateNativeRecord(GetUserTeamId(), career);
}

void WorldCupLeague::SyncRankingData(const UserCupRecord& season) const {
    // The user's id is captured now and compared when the upload reports back, so that an answer
    // arriving after a change of career does not mark the wrong one.
    CupRanking::Upload("global", season, GetUserTeamId(), [user = CareerPort::Current().GetID()] {
        if (CareerPort::Current().GetID() == user) CompetitionPort::Current().WorldCupRankUploaded();
    });
    CupRanking::UploadNative(season, GetUserTeamId());
}

WorldCupLeagueSaveData WorldCupLeague::PackData() const {
    WorldCupLeagueSaveData data{.Lid = Lid,
                                .ChampTeamId = LastChampionTeamId,
                                .MvpPlayerId = MvpPlayerId,
                                .GoldBootPlayerId = GoldBootPlayerId,
                                .NowSeason = {}};
    // Without a season the field stays empty, which LoadData checks for.
    if (NowSeason) data.NowSeason = CupSave::Pack<WCLSeasonSaveData>(*NowSeason);
    return data;
}

void WorldCupLeague::LoadData(const WorldCupLeagueSaveData& data) {
    if (data.Lid == 0) return;
    Lid = data.Lid;
    if (!data.NowSeason) return;
    // The round comes first, because the season is constructed with it and GetHostTeam looks it
    // up.
    _nowSeasonRound = data.NowSeason->SeasonRound;
    NowSeason = std::make_unique<WCLSeason>(*this, _nowSeasonRound);
    CupSave::Load(*NowSeason, *data.NowSeason);
    // Works on the season's teams, so it has to follow CupSave::Load.
    WCLNpcPlayerManager::Instance().AddNPCPlayers(NowSeason->Teams);
    LastChampionTeamId = data.ChampTeamId;
    MvpPlayerId = data.MvpPlayerId;
    GoldBootPlayerId = data.GoldBootPlayerId;
}

} // namespace Kickvale
