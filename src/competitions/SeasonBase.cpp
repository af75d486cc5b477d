/*
 * Runs the parts of a season that leagues and cups share: its id and dates, the playing of
 * fixtures, the statistics and the choice of the best footballer. DoBattle checks a fixture and
 * leaves the match itself to the derived class's PlayBattle. RecordResult then carries a score to
 * both clubs and the fixture, and CountDeeds fills the tables that SelectMvp reads.
 */
#include "competitions/SeasonBase.h"

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "engine/Log.h"
#include "match/GoalHelp.h"

namespace Kickvale {

// Competition 12 in its round 3 gets season id 1203, so ids stay distinct as long as rounds are
// below 100.
SeasonBase::SeasonBase(int lid, int seasonRound)
    : SeasonProgress{.Id = lid * 100 + seasonRound, .SeasonRound = seasonRound, .State = SeasonState::PLAYING},
      Lid(lid) {}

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
    // Returning true counts the fixture as dealt with, so a missing club does not keep the match
    // day open.
    engine::LogError("Round {}: club {} or {} does not exist, so the match is skipped", round.RoundID, fixture.HomeId,
                     fixture.AwayId);
    return true;
}

bool SeasonBase::CheckClub(const BattleMiniData& fixture) const {
    return FindClub(fixture.HomeId) && FindClub(fixture.AwayId);
}

const BattleMiniData* SeasonBase::GetUserBattle(const CourseBase& round) const {
    for (const auto& [id, battle] : round.BattleDic)
        if (battle.CheckUserIn() && CheckClub(battle)) return &battle;
    return nullptr;
}

void SeasonBase::CountDeeds(int clubId, int playerId, const PlayerShow& deeds) {
    auto add = [&](int type, int count) {
        // Zero counts are left out, so a footballer without a deed adds nothing to that table.
        if (count > 0) StatisticsHelper.Add(type, clubId, playerId, count);
    };
    add(StatisticsType::YellowCard, deeds.yellowCard);
    add(StatisticsType::Goal, deeds.goal);
    add(StatisticsType::Assists, deeds.assists);
    add(StatisticsType::StealsStls, deeds.stealsStls);
    add(StatisticsType::ZeroKeeper, deeds.zeroKeeper);
    add(StatisticsType::Mvp, deeds.mvp);
}

void SeasonBase::RecordResult(BattleMiniData& fixture, ClubBase& home, ClubBase& away, const BattleGoal& homeGoal,
                              const BattleGoal& awayGoal) {
    int result = GoalHelp::GetResult(homeGoal, awayGoal);
    home.EndBattle(fixture.LeagueType, homeGoal.GetTotal(), awayGoal.GetTotal(), result);
    // The result is seen from the home side, hence the swapped goals and the opposite sign for the
    // guests.
    away.EndBattle(fixture.LeagueType, awayGoal.GetTotal(), homeGoal.GetTotal(), -result);
    fixture.BattleEnd(homeGoal, awayGoal);
}

int SeasonBase::GetBeginYear() const { return TimeStamp::GetDateTime(BeginTime).year; }

int SeasonBase::SelectMvp(const std::vector<ClubBase*>& clubs) const {
    // Starting at -1 lets a footballer with value 0 be chosen, so 0 is returned only when the
    // clubs have no players. On a tie the one found first stays.
    int best = 0, bestValue = -1;
    for (const ClubBase* club : clubs)
        for (const IPlayer* player : club->Players) {
            auto count = [&](int type) { return StatisticsHelper.GetPlayerCount(type, player->GetID()); };
            // Five steals weigh as much as one goal, rounded down: 5 goals, 3 assists and 14
            // steals make 5 + 3 + 2 = 10.
            int value =
                count(StatisticsType::Goal) + count(StatisticsType::Assists) + count(StatisticsType::StealsStls) / 5;
            if (value > bestValue) std::tie(best, bestValue) = std::pair(player->GetID(), value);
        }
    return best;
}

} // namespace Kickvale
