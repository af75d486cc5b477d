/*
 * Chooses the personal awards of a season and books the ones that the user wins. Give stops at
 * once without user statistics. Otherwise the MVP has to come first, because a user who is MVP is
 * certain of his place in the best team. The user's average score sets his chance for both, while
 * the golden boot and the other honours go by who leads the statistics.
 */
#include "competitions/leagues/SeasonAwards.h"

#include "competitions/ClubManager.h"
#include "competitions/CompetitionPort.h"
#include "data/common/XShake.h"
#include "data/constants/HonorId.h"
#include "engine/Number.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

constexpr int LowestRank = 6, FewestMatches = 20;

} // namespace

SeasonAwards::SeasonAwards(League& league, Season& season)
    : _league(league), _season(season), _statistics(season.StatisticsHelper), _userId(CareerPort::Current().GetID()),
      _userClub(ClubManager::Instance().GetClub(CareerPort::Current().GetClubId())) {}

void SeasonAwards::Give() {
    if (!_statistics.HaveUserPlayerData) return;
    SelectLeagueMvp();
    SelectLeagueBestTeam();
    SelectGoldenBootAward();
    CheckUserStatisticsBest();
}

double SeasonAwards::UserAverage() const {
    int matches = _statistics.GetPlayerCount(StatisticsType::PlayingCount, _userId);
    // This also catches a user without any match, so the division below never has a zero divisor.
    if (!_userClub || _userClub->Rank > LowestRank || matches < FewestMatches) return 0;
    return _statistics.UserPlayerTotalScore / matches;
}

bool SeasonAwards::CheckUserPlayerLeagueMvp() const {
    // The chance grows with the square: an average of 9 gives 1 * 1 * 0.25, or 25 percent, and 10
    // gives 100. At 8 or less there is none.
    double above = UserAverage() - 8;
    return above > 0 && XShake::PercentageResult(engine::ToInt(above * above * 0.25 * 100));
}

void SeasonAwards::SelectLeagueMvp() {
    _league.MvpPlayerId = CheckUserPlayerLeagueMvp() ? _userId : _season.SelectMvp(_league.GetRankList(3));
    // Compares ids and not the outcome of the chance, so the user is also honoured when SelectMvp
    // returns him.
    if (_league.MvpPlayerId != _userId) return;
    CompetitionPort::Current().AddHonor(HonorId::LEAGUE_MVP);
    CompetitionPort::Current().AddLeagueMvp(_league.Lid);
}

void SeasonAwards::SelectLeagueBestTeam() {
    if (!_league.UserIn()) return;
    double above = UserAverage() - 7;
    // An average of 8.5 gives 1.5 * 1.5 / 9, or 25 percent, and 10 gives 100.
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
