#pragma once

#include "coach/competitions/CoachBattleFile.h"
#include "coach/competitions/CoachBattlePort.h"
#include "competitions/LeagueBase.h"

namespace Kickvale {

// What the seasons of the coach's leagues and of his cup have in common: matches have two halves and may wait for the
// user, every match is kept with its line-ups, and coaches have ratings too.
class CoachSeasonBase {
public:
    virtual ~CoachSeasonBase() = default;

    BattleCoachStatisticsHelper CoachStatisticsHelper; // counted from the matches, like the footballers'

    // Counts a finished match of the present round.
    void EndBattle(const CoachBattleMiniSaveData& battle);

    // The fixture of a match; nothing when it is over, or not in the present round.
    std::optional<CoachFixture> GetFixture(int battleId) const;

    virtual void LoadBattle() = 0; // reads the matches of a saved season

protected:
    explicit CoachSeasonBase(SeasonBase& season) : _season(season) {}

    virtual CoachBattleFile& GetFile() = 0; // of the stage that is played

    // Plays a fixture. Returns false when the user still has to play it.
    bool Play(const BattleMiniData& battle, const CourseBase& round, ClubBase& home, ClubBase& away);

    // Gives the rounds of a saved season their results back, up to the one that was played last. That round stays open
    // until the user's match in it is over.
    void Load(CoachBattleFile& file, auto& rounds, int nowRoundId);

private:
    void LoadRound(CourseBase& round, const CoachBattleFile::Battles& battles);
    void Count(const CoachBattleMiniSaveData& battle);
    void CountPlayers(int clubId, const std::vector<CoachBattlePlayerSaveData>& players);
    CoachFixture MakeFixture(const BattleMiniData& battle, const CourseBase& round, ClubBase& home,
                             ClubBase& away) const;

    SeasonBase& _season;
};

void CoachSeasonBase::Load(CoachBattleFile& file, auto& rounds, int nowRoundId) {
    std::vector<int> played;
    for (const auto& [id, round] : rounds)
        if (id <= nowRoundId) played.push_back(id);
    file.Load(played);
    for (int id : played) LoadRound(*Tavo::Find(rounds, id), file.GetRound(id));
}

} // namespace Kickvale
