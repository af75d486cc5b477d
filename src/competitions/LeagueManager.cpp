/*
 * Adds a world cup to the leagues and continental cup that the base class runs, and supplies the
 * clubs and season types of the player career. Overrides call the base first or fall back on it,
 * then deal with the world cup. That cup may be absent, or present without a season, so its users
 * check for both. The pack and load methods turn the competitions into save records and back.
 */
#include "competitions/LeagueManager.h"

#include "competitions/ClubManager.h"
#include "competitions/continental/PlayerCLSeason.h"
#include "competitions/leagues/LeagueSave.h"
#include "competitions/leagues/PlayerSeason.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/common/GameTime.h"
#include "data/constants/AchievementConst.h"
#include "data/tables/HonorConfig.h"

namespace Kickvale {

namespace {

// The base keeps a span over this array, not a copy, so it must live as long as the manager; a
// local array would not.
constexpr int titleAchievements[] = {AchievementId::NormalLeagueChampion, AchievementId::ChampionInAllSNormalLeague};

} // namespace

LeagueManager::~LeagueManager() = default;

LeagueManager::LeagueManager()
    : LeagueManagerBase({&HonorOfTitle<HonorConfigTable>, titleAchievements, AchievementId::ContinuousChampionInCL}) {}

void LeagueManager::LoadConfig() {
    LeagueManagerBase::LoadConfig();
    // The base skips world cup rows, so they are picked up here. If there were several, the last
    // would replace the others.
    for (const LeagueConfig& row : ConfigList<LeagueConfigTable>())
        if (row.Type == LeagueType::WORLD_CUP) _worldCupLeague = std::make_unique<WorldCupLeague>(row.id);
}

void LeagueManager::Logout() {
    LeagueManagerBase::Logout();
    _worldCupLeague.reset();
}

LeagueBase* LeagueManager::GetLeague(int id) const {
    if (_worldCupLeague && _worldCupLeague->Lid == id) return _worldCupLeague.get();
    return LeagueManagerBase::GetLeague(id);
}

// Either entry may be null, and GetCupSeasons filters those out. The order also decides which cup
// is searched first for the user's match.
std::vector<CupBase*> LeagueManager::GetCups() const { return {GetChampionsLeague(), _worldCupLeague.get()}; }

ClubBase* LeagueManager::FindClub(int id) const { return ClubManager::Instance().GetClub(id); }

std::unique_ptr<Season> LeagueManager::MakeSeason(League& league, int seasonRound) {
    return std::make_unique<PlayerSeason>(league, seasonRound);
}

std::unique_ptr<CupSeason> LeagueManager::MakeSeason(ChampionsLeague& cup, int seasonRound) {
    return std::make_unique<PlayerCLSeason>(cup, seasonRound);
}

void LeagueManager::BeginOn(std::string_view date) {
    LeagueManagerBase::BeginOn(date);
    if (!GameTime::IsWorldCupYear()) return;
    // StartWorldCup must come first, because the group stage is begun on the season that its
    // NewSeason call sets up.
    if (date == SpecialDate::MakeTeamDay) StartWorldCup().NowSeason->BeginGroupStage();
    // The later dates need a season that is already there; without one they pass without effect.
    if (!_worldCupLeague || !_worldCupLeague->NowSeason) return;
    if (date == SpecialDate::CallUp) WorldCupCallUpPlayer();
    if (date == SpecialDate::EliminationStageBegin) _worldCupLeague->NowSeason->BeginEliminationStage();
}

WorldCupLeague& LeagueManager::StartWorldCup() {
    // Without a world cup row in the table, the type's constant also serves as the competition's
    // id.
    if (!_worldCupLeague) _worldCupLeague = std::make_unique<WorldCupLeague>(LeagueType::WORLD_CUP);
    _worldCupLeague->NewSeason();
    return *_worldCupLeague;
}

bool LeagueManager::WorldCupCallUpPlayer() { return _worldCupLeague && _worldCupLeague->CallUpUser(); }

Tavo::OrderedMap<int, LeagueSaveData> LeagueManager::PackData() const {
    Tavo::OrderedMap<int, LeagueSaveData> data;
    for (const League* league : GetNormalLeagues())
        data.emplace(league->Lid, LeagueSave::Pack<LeagueSaveData>(*league));
    return data;
}

void LeagueManager::LoadData(const Tavo::OrderedMap<int, LeagueSaveData>& data) {
    // GetDomesticLeague gives null for unknown and reserve ids, so such entries in a save are
    // skipped.
    for (const auto& [id, saved] : data)
        if (League* league = GetDomesticLeague(id)) LeagueSave::Load(*league, saved);
}

LeagueManagerSaveData LeagueManager::PackChampionsLeagueData() const {
    ChampionsLeague* cup = GetChampionsLeague();
    return {cup ? cup->PackData<ChampionsLeagueSaveData>() : ChampionsLeagueSaveData()};
}

void LeagueManager::LoadChampionsLeagueData(const LeagueManagerSaveData& data) {
    if (ChampionsLeague* cup = GetChampionsLeague()) cup->LoadData(data.ChampionsLeague);
}

WCLSaveData LeagueManager::PackWorldCupData() const {
    return {_worldCupLeague ? _worldCupLeague->PackData() : WorldCupLeagueSaveData()};
}

void LeagueManager::LoadWorldCupLeagueData(const WCLSaveData& data) {
    if (_worldCupLeague) _worldCupLeague->LoadData(data.WorldCup);
}

} // namespace Kickvale
