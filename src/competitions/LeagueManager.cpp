#include "competitions/LeagueManager.h"

#include "competitions/CompetitionPort.h"
#include "data/common/Lang.h"
#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr int FewestClubs = 4; // a smaller league sends nobody up or down

} // namespace

void LeagueManager::LoadConfig() {
    for (const LeagueConfig& row : ConfigList<LeagueConfigTable>()) {
        if (row.Type == LeagueType::CHAMPIONS_LEAGUE) {
            _championsLeague = std::make_unique<ChampionsLeague>(row.id);
            continue;
        }
        if (row.Type == LeagueType::WORLD_CUP) {
            _worldCupLeague = std::make_unique<WorldCupLeague>(row.id);
            continue;
        }
        auto league = std::make_unique<League>(row.id, row.Type);
        league->LoadConfig();
        if (row.Type == LeagueType::NORMAL) _normalList.push_back(league.get());
        if (row.Type == LeagueType::NORMAL_RESERVE) _reserveList.push_back(league.get());
        _dic.emplace(row.id, std::move(league));
    }
}

void LeagueManager::InitLeaguesSeason() {
    for (League* league : _normalList) league->NewSeason();
}

void LeagueManager::Logout() {
    _normalList.clear();
    _reserveList.clear();
    _dic.clear();
    _championsLeague.reset();
    _worldCupLeague.reset();
}

League* LeagueManager::GetDomesticLeague(int id) const {
    auto found = _dic.find(id);
    bool reserve = found != _dic.end() && found->second->Type == LeagueType::NORMAL_RESERVE;
    return found == _dic.end() || reserve ? nullptr : found->second.get();
}

LeagueBase* LeagueManager::GetLeague(int id) const {
    if (_championsLeague && _championsLeague->Lid == id) return _championsLeague.get();
    if (_worldCupLeague && _worldCupLeague->Lid == id) return _worldCupLeague.get();
    return GetDomesticLeague(id);
}

std::vector<League*> LeagueManager::GetAllLeague() const {
    std::vector<League*> leagues = _normalList;
    leagues.insert(leagues.end(), _reserveList.begin(), _reserveList.end());
    return leagues;
}

int LeagueManager::GetLeagueIndex(int id) const {
    auto found =
        std::find_if(_normalList.begin(), _normalList.end(), [&](const League* league) { return league->Lid == id; });
    return found == _normalList.end() ? -1 : static_cast<int>(found - _normalList.begin());
}

int LeagueManager::GetPreLeagueIndex(int index) const {
    return index <= 0 ? static_cast<int>(_normalList.size()) - 1 : index - 1;
}

int LeagueManager::GetNextLeagueIndex(int index) const { return (index + 1) % static_cast<int>(_normalList.size()); }

std::vector<const BattleMiniData*> LeagueManager::GetSeasonCourse(const Club& club) const {
    const League* league = GetDomesticLeague(club.LeagueId);
    if (!league) return {};
    std::vector<const BattleMiniData*> battles = league->GetClubSeasonCourse(club.Id);
    if (_championsLeague)
        for (const BattleMiniData* battle : _championsLeague->GetClubSeasonCourse(club.Id)) battles.push_back(battle);
    std::ranges::stable_sort(battles, {}, &BattleMiniData::Time);
    return battles;
}

std::string LeagueManager::MakeChampionsLeagueRank(const Club& club) const {
    const SeasonBase* season = _championsLeague ? _championsLeague->GetNowSeason() : nullptr;
    return season ? club.MakeChampionsLeagueRankImpl(season->State) : Lang::Get(LangID::None);
}

engine::Routine<> LeagueManager::BattleByDate(int64_t nowTime) {
    for (League* league : _normalList)
        if (league->NowSeason) co_await league->NowSeason->BattleByDate(nowTime);
    // The user plays once a day: after a league match of his club the cups leave the day out.
    if (CompetitionPort::Current().HasBattleToday()) co_return;
    for (CupSeason* season : GetCupSeasons()) season->BattleByDate(nowTime);
}

std::vector<CupSeason*> LeagueManager::GetCupSeasons() const {
    std::vector<CupSeason*> seasons;
    for (const CupBase* cup : std::initializer_list<const CupBase*>{_championsLeague.get(), _worldCupLeague.get()})
        if (cup && cup->NowSeason) seasons.push_back(cup->NowSeason.get());
    return seasons;
}

void LeagueManager::OnTimeChange() {
    for (League* league : _normalList) {
        league->UpdateRank();
        league->CheckSeasonEnd();
    }
}

void LeagueManager::DoSeasonBegin() {
    for (League* league : _normalList) {
        league->NewSeason();
        if (league->UserIn()) CompetitionPort::Current().LeagueSeasonBegin(*league);
    }
}

const BattleMiniData* LeagueManager::GetUserBattleByDate(int64_t date) const {
    for (const League* league : _normalList)
        if (league->UserIn() && league->NowSeason)
            if (const BattleMiniData* battle = league->NowSeason->GetUserBattleByDate(date)) return battle;
    for (const CupSeason* season : GetCupSeasons())
        if (const BattleMiniData* battle = season->GetUserBattleByDate(date)) return battle;
    return nullptr;
}

WorldCupLeague& LeagueManager::StartWorldCup() {
    if (!_worldCupLeague) _worldCupLeague = std::make_unique<WorldCupLeague>(LeagueType::WORLD_CUP);
    _worldCupLeague->NewSeason();
    return *_worldCupLeague;
}

bool LeagueManager::WorldCupCallUpPlayer() { return _worldCupLeague && _worldCupLeague->CallUpUser(); }

void LeagueManager::DebugChampionsLeague() {
    _championsLeague->NewSeason();
    _championsLeague->BeginEliminationStage();
}

// The tables of the seasons that have ended decide; they do not change while clubs move.
void LeagueManager::DoUpgradeAndDowngrade() {
    for (League* league : _normalList) {
        std::vector<Club*> ranks = league->GetRankList(20);
        if (std::ssize(ranks) < FewestClubs) continue;
        if (League* up = GetUpLeague(*league))
            for (int i = 0; i < GameConst::UP_GRADE_COUNT; ++i)
                ChangeClubLeague(*ranks[static_cast<size_t>(i)], *league, *up);
        if (League* down = GetDownLeague(*league))
            for (int i = 1; i <= GameConst::DOWN_GRADE_COUNT; ++i)
                ChangeClubLeague(*ranks[ranks.size() - static_cast<size_t>(i)], *league, *down);
    }
}

void LeagueManager::ChangeClubLeague(Club& club, League& league, League& targetLeague) {
    league.RemoveClub(club);
    targetLeague.AddClub(club);
    CompetitionPort::Current().ClubChangedLeague(club.Id, club.LeagueId);
}

Tavo::OrderedMap<int, LeagueSaveData> LeagueManager::PackData() const {
    Tavo::OrderedMap<int, LeagueSaveData> data;
    for (const League* league : _normalList) data.emplace(league->Lid, league->PackData());
    return data;
}

void LeagueManager::LoadData(const Tavo::OrderedMap<int, LeagueSaveData>& data) {
    for (const auto& [id, saved] : data)
        if (League* league = GetDomesticLeague(id)) league->LoadData(saved);
}

LeagueManagerSaveData LeagueManager::PackChampionsLeagueData() const {
    return {_championsLeague ? _championsLeague->PackData() : ChampionsLeagueSaveData()};
}

void LeagueManager::LoadChampionsLeagueData(const LeagueManagerSaveData& data) {
    if (_championsLeague) _championsLeague->LoadData(data.ChampionsLeague);
}

WCLSaveData LeagueManager::PackWorldCupData() const {
    return {_worldCupLeague ? _worldCupLeague->PackData() : WorldCupLeagueSaveData()};
}

void LeagueManager::LoadWorldCupLeagueData(const WCLSaveData& data) {
    if (_worldCupLeague) _worldCupLeague->LoadData(data.WorldCup);
}

} // namespace Kickvale
