/*
 * Takes a match of the coach's career from fixture to counted result. Play offers the fixture to
 * CoachBattlePort: a match that is finished at once goes on to EndBattle, and one that waits for
 * the user arrives there later. EndBattle updates the statistics, the result, the players'
 * averages and the match file. For a saved season, LoadRound sends the stored matches through the
 * same Count and so rebuilds the statistics.
 */
#include "coach/competitions/CoachSeasonBase.h"

#include "engine/Number.h"

#include <algorithm>

namespace Kickvale {

// The casts are not checked, so both clubs must really be of type CoachClub.
CoachFixture CoachSeasonBase::MakeFixture(const BattleMiniData& battle, const CourseBase& round, ClubBase& home,
                                          ClubBase& away) const {
    return {battle.LeagueType,
            battle.BattleID,
            _season.Lid,
            _season.Id,
            round.RoundID,
            static_cast<CoachClub*>(&home),
            static_cast<CoachClub*>(&away),
            round.RoundType,
            _season.GetLastResult(home.Id, away.Id)};
}

std::optional<CoachFixture> CoachSeasonBase::GetFixture(int battleId) const {
    const CourseBase* round = _season.GetNowRound();
    const BattleMiniData* battle = round ? round->GetBattleMinData(battleId) : nullptr;
    if (!battle || battle->IsPlayed()) return {};
    return MakeFixture(*battle, *round, *_season.FindClub(battle->HomeId), *_season.FindClub(battle->AwayId));
}

bool CoachSeasonBase::Play(const BattleMiniData& battle, const CourseBase& round, ClubBase& home, ClubBase& away) {
    std::optional<CoachBattleMiniSaveData> played =
        CoachBattlePort::Find()->PlayBattle(MakeFixture(battle, round, home, away));
    // Without a value nothing is counted yet, and the fixture stays open until EndBattle is called
    // with the finished match.
    if (played) EndBattle(*played);
    return played.has_value();
}

void CoachSeasonBase::EndBattle(const CoachBattleMiniSaveData& battle) {
    CourseBase* round = _season.GetNowRound();
    BattleMiniData* fixture = round ? Tavo::Find(round->BattleDic, battle.BattleId) : nullptr;
    // This has to come before Count, or a match that is reported twice would enter the statistics
    // twice.
    if (!fixture || fixture->IsPlayed()) return;
    Count(battle);
    ClubBase &home = *_season.FindClub(fixture->HomeId), &away = *_season.FindClub(fixture->AwayId);
    SeasonBase::RecordResult(*fixture, home, away, battle.HomeGoal, battle.AwayGoal);
    for (ClubBase* club : {&home, &away})
        for (CoachNPCPlayer* player : static_cast<CoachClub*>(club)->CoachNpcPlayers) player->UpdateAvgScore();
    // CoachSeason::RoundEnded and Load ask for the matches by this round id, so a match must be
    // filed before its round ends.
    GetFile().Add(round->RoundID, battle);
    if (fixture->CheckUserIn()) CoachBattlePort::Find()->EndBattle(battle);
}

void CoachSeasonBase::Count(const CoachBattleMiniSaveData& battle) {
    // A match from another season must not add to the statistics of this one.
    if (battle.SeasonId != _season.Id) return;
    CountPlayers(battle.HomeClubId, battle.HomePlayerList);
    CountPlayers(battle.AwayClubId, battle.AwayPlayerList);
    // Ratings are kept as whole hundredths, so 6.5 is added as 650. The players' scores below use
    // the same scale.
    auto rate = [&](int clubId, const CoachBattleCoachSaveData& coach) {
        CoachStatisticsHelper.Add(StatisticsType::Score, clubId, coach.Id, engine::ToInt(coach.Score * 100));
    };
    rate(battle.HomeClubId, battle.HomeCoach);
    rate(battle.AwayClubId, battle.AwayCoach);
}

// Everybody who is saved with a match has played in it.
void CoachSeasonBase::CountPlayers(int clubId, const std::vector<CoachBattlePlayerSaveData>& players) {
    for (const CoachBattlePlayerSaveData& player : players) {
        _season.CountDeeds(clubId, player.PlayerId, BattlePlayer::GetDeeds(player));
        _season.StatisticsHelper.Add(StatisticsType::PlayingCount, clubId, player.PlayerId, 1);
        _season.StatisticsHelper.Add(StatisticsType::Score, clubId, player.PlayerId, engine::ToInt(player.Score * 100));
    }
}

// EndBattle would not do here: it accepts matches of the present round only, and it would add them
// to the file again.
void CoachSeasonBase::LoadRound(CourseBase& round, const CoachBattleFile::Battles& battles) {
    for (const CoachBattleMiniSaveData& battle : battles) {
        Count(battle);
        BattleMiniData* fixture = Tavo::Find(round.BattleDic, battle.BattleId);
        if (fixture) fixture->BattleEnd(battle.HomeGoal, battle.AwayGoal);
    }
    auto isPlayed = [](const auto& entry) { return entry.second.IsPlayed(); };
    // A round with ten fixtures and nine results stays open. The test for stored matches is needed
    // because all_of is also true for a round without fixtures.
    if (!battles.empty() && std::ranges::all_of(round.BattleDic, isPlayed)) round.State = CourseRoundState::BATTLE_END;
}

} // namespace Kickvale
