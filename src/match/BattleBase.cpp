/*
 * Joins two sides into one match and settles its result. The sides are set apart from
 * construction, and the pointers to them start as null, so SetSides must run before any method
 * that reads a side. A shoot-out adds its goals to the same Goal objects from which
 * CalculateResult takes the result, so it has to come first.
 */
#include "match/BattleBase.h"

#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Number.h"
#include "match/GoalHelp.h"

namespace Kickvale {

BattleBase::BattleBase(int type, int id, int leagueId, int seasonId, int roundId)
    : Type(type), BattleID(id), LeagueId(leagueId), SeasonId(seasonId), RoundId(roundId),
      _league(FindConfig<LeagueConfigTable>(leagueId)) {
    if (_league)
        _spectators = _league->SpectatorBase + engine::ToInt(_league->Prestige * _league->GetSpectatorRound());
}

void BattleBase::SetSides(BattleClubBase& home, BattleClubBase& away) {
    _home = &home;
    _away = &away;
}

BattleClubBase* BattleBase::GetOpponentSide(int clubId) const {
    return clubId == _home->Id() ? _away : clubId == _away->Id() ? _home : nullptr;
}

BattleClubBase* BattleBase::GetUserSide() const { return _home->UserIn() ? _home : _away->UserIn() ? _away : nullptr; }

int BattleBase::GetUserBattleResult() const {
    const BattleClubBase* own = GetUserSide();
    return own ? own->ResultType : 0;
}

std::vector<BattlePlayer*> BattleBase::GetAllPlayingPlayers() const {
    std::vector<BattlePlayer*> players = _home->PlayingList;
    players.insert(players.end(), _away->PlayingList.begin(), _away->PlayingList.end());
    return players;
}

double BattleBase::GetBattleTypeRatio() const {
    return _league ? static_cast<float>(_league->HomeTeamAddRatio + 100) / 100.0f : 1;
}

double BattleBase::GetPrestige() const { return _league ? _league->Prestige : 0; }

// A final looks only at this match's totals. Any other round needs the earlier leg: without
// `lastResult` the answer is false, so a first leg never counts as level, whatever its score.
bool BattleBase::IsTieLevel(int roundType, const std::optional<CLEliminationBattleResult>& lastResult) const {
    if (roundType == ChampionsLeagueRoundType::FINALS) return HomeGoalTotal() == AwayGoalTotal();
    return lastResult && lastResult->GetTieLead({_home->Goal.GetBattleGoal(), _away->Goal.GetBattleGoal()}) == 0;
}

void BattleBase::CalculateShootout() {
    InShootoutTime = true;
    // Both lists of takers must exist before the loop, which writes each result into them. They
    // are appended to, not replaced, so run this once a match.
    _home->GetShootoutPlayingList();
    _away->GetShootoutPlayingList();
    for (size_t kick = 0; int result : GoalHelp::ShootoutResult()) {
        // The results alternate between the sides, home first: kick 6 belongs to the home side's
        // taker 3, kick 7 to the away side's taker 3.
        BattleClubBase& side = kick % 2 == 0 ? *_home : *_away;
        if (result == 1) ++side.Goal.ShootoutGoal;
        // A side with fewer than five men also has five kicks, but the last ones have no taker.
        if (size_t taker = kick / 2; taker < side.ShootoutResult.size()) side.ShootoutResult[taker].Result = result;
        ++kick;
    }
}

void BattleBase::CalculateResult() {
    _home->ResultType = GoalHelp::GetResult(_home->Goal, _away->Goal);
    // Turning the sign works because the result values lie symmetrically about 0.
    _away->ResultType = -_home->ResultType;
}

BattlePlayer* BattleBase::GetBestPlayer() const {
    BattlePlayer* best = nullptr;
    // Home players come first and only a higher rating replaces the best, so on equal ratings the
    // one listed earlier stays. A rating of 0 is never chosen.
    for (BattlePlayer* player : GetAllPlayingPlayers())
        if (player->score > (best ? best->score : 0)) best = player;
    return best;
}

} // namespace Kickvale
