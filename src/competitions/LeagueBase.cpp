/*
 * Answers questions about a competition through its current season and records finished matches in
 * that season. EndBattle feeds the footballers' deeds into the season's statistics, then writes
 * the score into the fixture and both clubs. Before the first season the lookups give null, 0 or
 * an empty list, and statistics are dropped.
 */
#include "competitions/LeagueBase.h"

#include "competitions/CompetitionPort.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Number.h"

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
    // The battle is read here and in the next call, so handing it over must stay last: after the
    // move the pointer is empty.
    StatisticsAllPlayer(battle->GetAllPlayingPlayers());
    SeasonBase::RecordResult(fixture, battle->HomeClub.Club, battle->AwayClub.Club, battle->HomeClub.Goal,
                             battle->AwayClub.Goal);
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
    SeasonBase* season = GetNowSeason();
    if (!season) return;
    for (const BattlePlayer* player : players) {
        int clubId = player->ClubId(), id = player->GetID();
        season->CountDeeds(clubId, id, *player);
        // The rating is taken for the user's own footballer while he is playing. It goes through
        // the virtual AddStatistics, so a derived competition can handle it differently, whereas
        // CountDeeds writes straight to the season.
        if (player->IsUser() && player->IsPlaying())
            AddStatistics(StatisticsType::Score, season->Id, clubId, id, player->score);
    }
}

// A rating is summed up and counts as a match.
void LeagueBase::AddStatistics(int type, int seasonId, int clubId, int playerId, double count) {
    SeasonBase* season = GetNowSeason();
    // Figures meant for another season are ignored, so they cannot end up in the current tables.
    if (!season || season->Id != seasonId) return;
    if (type == StatisticsType::Score) {
        // A rating of 7.5 adds 7.5 to the user's sum for this club and 1 to his PlayingCount.
        season->StatisticsHelper.AddUserPlayerScore(clubId, count);
        season->StatisticsHelper.Add(StatisticsType::PlayingCount, clubId, playerId, 1);
    } else season->StatisticsHelper.Add(type, clubId, playerId, engine::ToInt(count));
}

} // namespace Kickvale
