#include "competitions/LeagueBase.h"

#include "competitions/CompetitionPort.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/core/Log.h"
#include "engine/core/Number.h"
#include "match/GoalHelp.h"

namespace Kickvale {

void CourseBase::AddBattleData(int battleType, int battleId, int homeId, int awayId, int64_t time) {
    BattleMiniData battle;
    battle.LeagueType = battleType;
    battle.BattleID = battleId;
    battle.HomeId = homeId;
    battle.AwayId = awayId;
    battle.Time = time;
    BattleDic.emplace(battleId, battle);
}

const BattleMiniData* CourseBase::GetBattleMinData(int battleID) const { return Tavo::Find(BattleDic, battleID); }

const BattleMiniData* CourseBase::GetClubBattleMinData(int clubid) const {
    for (const auto& [id, battle] : BattleDic)
        if (battle.Has(clubid)) return &battle;
    return nullptr;
}

int CourseBase::GetClubInMap(int index, const Tavo::OrderedMap<int, int>& clubMap) {
    const int* club = Tavo::Find(clubMap, index);
    return club ? *club : 0;
}

CourseRoundSaveData CourseBase::PackData() const {
    CourseRoundSaveData data;
    data.State = State;
    for (const auto& [id, battle] : BattleDic) data.BattleList.push_back({id, battle.HomeGoal, battle.AwayGoal});
    return data;
}

SeasonBase::SeasonBase(int lid, int seasonRound) : Id(lid * 100 + seasonRound), SeasonRound(seasonRound), Lid(lid) {}

void SeasonBase::SeasonBegin() {
    State = SeasonState::PLAYING;
    BeginTime = GameTime::NowTime;
}

void SeasonBase::SeasonEnd() {
    State = SeasonState::END;
    EndTime = GameTime::NowTime;
}

bool SeasonBase::DoBattle(BattleMiniData& fixture, const CourseBase& round) {
    if (fixture.IsPlayed()) return true;
    ClubBase *home = FindClub(fixture.HomeId), *away = FindClub(fixture.AwayId);
    if (home && away) return PlayBattle(fixture, round, *home, *away);
    engine::LogError("DoRound battle round error roundid = {} home = {} away = {}", round.RoundID, fixture.HomeId,
                     fixture.AwayId);
    return true;
}

void SeasonBase::RecordResult(BattleMiniData& fixture, ClubBase& home, ClubBase& away, int homeGoal, int awayGoal,
                              bool inShootoutTime) {
    int result = GoalHelp::GetResult(homeGoal, awayGoal);
    home.EndBattle(fixture.LeagueType, homeGoal, awayGoal, result);
    away.EndBattle(fixture.LeagueType, awayGoal, homeGoal, -result);
    fixture.BattleEnd(homeGoal, awayGoal, inShootoutTime);
}

int SeasonBase::GetBeginYear() const { return TimeStamp::GetDateTime(BeginTime).year; }

int SeasonBase::SelectMvp(const std::vector<ClubBase*>& clubs) const {
    int best = 0, bestValue = -1;
    for (const ClubBase* club : clubs)
        for (const IPlayer* player : club->Players) {
            auto count = [&](int type) { return StatisticsHelper.GetPlayerCount(type, player->GetID()); };
            int value =
                count(StatisticsType::Goal) + count(StatisticsType::Assists) + count(StatisticsType::StealsStls) / 5;
            if (value > bestValue) std::tie(best, bestValue) = std::pair(player->GetID(), value);
        }
    return best;
}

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
