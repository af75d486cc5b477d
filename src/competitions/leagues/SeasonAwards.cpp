#include "competitions/leagues/SeasonAwards.h"

#include "competitions/ClubManager.h"
#include "competitions/CompetitionPort.h"
#include "data/common/XShake.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "data/world/CareerPort.h"
#include "engine/core/Number.h"

namespace Kickvale {

namespace {

constexpr int LowestRank = 6, FewestMatches = 20;

} // namespace

SeasonAwards::SeasonAwards(League& league, Season& season)
    : _league(league), _season(season), _statistics(season.StatisticsHelper), _userId(CareerPort::Current().GetID()),
      _userClub(ClubManager::Instance().GetClub(CareerPort::Current().GetClubId())) {}

void SeasonAwards::Give() {
    SelectChampion();
    if (!_statistics.HaveUserPlayerData) return;
    SelectLeagueMvp();
    SelectLeagueBestTeam();
    SelectGoldenBootAward();
    CheckUserStatisticsBest();
}

void SeasonAwards::SelectChampion() {
    if (_season.ClubList.empty()) return;
    Club& champion = *_season.ClubList.front();
    _season.Champion = &champion;
    champion.AddChampion(_league.Lid, 1);
    CareerPort& user = CareerPort::Current();
    user.AddMessage(ChampionMessage(champion.Id, _league.Lid));
    if (!champion.UserIn) return;
    CompetitionPort::Current().AddHonor(HonorOfTitle());
    CompetitionPort::Current().AddChampion(_league.Lid);
    user.CheckAchievement(AchievementId::NormalLeagueChampion);
    user.CheckAchievement(AchievementId::ChampionInAllSNormalLeague);
}

// Some leagues' titles are honours of their own.
int SeasonAwards::HonorOfTitle() const {
    for (int id = HonorId::S_LEAGUE_CHAMPION_BEGIN; id <= HonorId::S_LEAGUE_CHAMPION_END; ++id) {
        const HonorConfig* honor = FindConfig<HonorConfigTable>(id);
        if (!honor) break;
        if (honor->Param == _league.Lid) return id;
    }
    return HonorId::LEAGUE_CHAMPION;
}

double SeasonAwards::UserAverage() const {
    int matches = _statistics.GetPlayerCount(StatisticsType::PlayingCount, _userId);
    if (!_userClub || _userClub->Rank > LowestRank || matches < FewestMatches) return 0;
    return _statistics.UserPlayerTotalScore / matches;
}

bool SeasonAwards::CheckUserPlayerLeagueMvp() const {
    double above = UserAverage() - 8;
    return above > 0 && XShake::PercentageResult(engine::ToInt(above * above * 0.25 * 100));
}

void SeasonAwards::SelectLeagueMvp() {
    std::vector<Club*> best = _league.GetRankList(3);
    _league.MvpPlayerId = CheckUserPlayerLeagueMvp() ? _userId : _season.SelectMvp({best.begin(), best.end()});
    if (_league.MvpPlayerId != _userId) return;
    CompetitionPort::Current().AddHonor(HonorId::LEAGUE_MVP);
    CompetitionPort::Current().AddLeagueMvp(_league.Lid);
}

void SeasonAwards::SelectLeagueBestTeam() {
    if (!_league.UserIn()) return;
    double above = UserAverage() - 7;
    int chance = _league.MvpPlayerId == _userId ? 100 : above > 0 ? engine::ToInt(above * above / 9 * 100) : 0;
    if (!XShake::PercentageResult(chance)) return;
    CompetitionPort::Current().AddHonor(HonorId::BEST_TEAM);
    CompetitionPort::Current().AddBestTeam();
}

void SeasonAwards::SelectGoldenBootAward() {
    if (_statistics.GetMaxGoalPlayerId() != _userId) return;
    _league.GoldenBootAwardPlayerId = _userId;
    CompetitionPort::Current().AddHonor(HonorId::GOLDEN_BOOT_AWARD);
    CompetitionPort::Current().AddGoldenBootAward();
}

void SeasonAwards::CheckUserStatisticsBest() {
    for (int type :
         {StatisticsType::Goal, StatisticsType::Assists, StatisticsType::StealsStls, StatisticsType::ZeroKeeper})
        if (auto top = _statistics.GetRankTop(type); top && top->Id == _userId)
            CompetitionPort::Current().AddStatisticsBest(type, _league.Lid);
}

} // namespace Kickvale
