#include "competitions/LeagueBase.h"

#include "competitions/CompetitionPort.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/core/Number.h"

namespace Kickvale {

const LeagueConfig* LeagueBase::GetConfig() const { return FindConfig<LeagueConfigTable>(Lid); }

std::string LeagueBase::GetName() const {
    const LeagueConfig* config = GetConfig();
    return config ? config->Name() : std::string();
}

ClubBase* LeagueBase::GetClub(int id) const {
    auto found = Clubs.find(id);
    return found == Clubs.end() ? nullptr : found->second;
}

const CourseBase* LeagueBase::GetNowRound() const {
    SeasonBase* season = GetNowSeason();
    return season ? season->GetNowRound() : nullptr;
}

int LeagueBase::GetNowSeasonId() const {
    const SeasonBase* season = GetNowSeason();
    return season ? season->Id : 0;
}

void LeagueBase::EndBattle(std::unique_ptr<PlayerBattle> battle, BattleMiniData& fixture) {
    StatisticsAllPlayer(battle->GetAllPlayingPlayers());
    SeasonBase::RecordResult(fixture, battle->HomeClub.Club, battle->AwayClub.Club, battle->HomeGoalTotal(),
                             battle->AwayGoalTotal(), battle->InShootoutTime);
    if (fixture.CheckUserIn()) CompetitionPort::Current().EndBattle(std::move(battle));
}

const BattleStatisticsHelper* LeagueBase::GetStatisticsHelper() const {
    const SeasonBase* season = GetNowSeason();
    return season ? &season->StatisticsHelper : nullptr;
}

std::vector<PlayerStatisticsMin> LeagueBase::GetPlayerRankList(int rankType, int maxCount) const {
    const BattleStatisticsHelper* statistics = GetStatisticsHelper();
    return statistics ? statistics->GetRank(rankType, maxCount) : std::vector<PlayerStatisticsMin>();
}

void LeagueBase::StatisticsAllPlayer(const std::vector<BattlePlayer*>& players) {
    int seasonId = GetNowSeasonId();
    for (const BattlePlayer* player : players) {
        auto add = [&](int type, double count) {
            if (count > 0) AddStatistics(type, seasonId, player->Club->Id(), player->GetID(), count);
        };
        add(StatisticsType::YellowCard, player->yellowCard);
        add(StatisticsType::Goal, player->goal);
        add(StatisticsType::Assists, player->assists);
        add(StatisticsType::StealsStls, player->stealsStls);
        add(StatisticsType::ZeroKeeper, player->zeroKeeper);
        add(StatisticsType::Mvp, player->mvp);
        if (player->IsUser() && player->IsPlaying()) add(StatisticsType::Score, player->score);
    }
}

// A rating is summed up and counts as a match.
void LeagueBase::AddStatistics(int type, int seasonId, int clubId, int playerId, double count) {
    SeasonBase* season = GetNowSeason();
    if (!season || season->Id != seasonId) return;
    if (type == StatisticsType::Score) {
        season->StatisticsHelper.AddUserPlayerScore(clubId, count);
        season->StatisticsHelper.Add(StatisticsType::PlayingCount, clubId, playerId, 1);
    } else season->StatisticsHelper.Add(type, clubId, playerId, engine::ToInt(count));
}

} // namespace Kickvale
