#pragma once

#include "competitions/cups/CupRound.h"
#include "competitions/cups/CupTeam.h"

#include <vector>

namespace Kickvale {

class CupSeason;

// One half of a cup season, groups or knockouts: its sides, and its match days, each played on its date.
class CupStage {
public:
    explicit CupStage(CupSeason& season) : _season(season) {}
    virtual ~CupStage() = default;
    CupStage(const CupStage&) = delete;
    CupStage& operator=(const CupStage&) = delete;

    int NowRoundId = 0; // played now or last; 0 before the first
    Tavo::OrderedMap<int, CupRound> Courses;

    virtual std::vector<CupTeam*> GetTeams() const = 0;

    // Draws the sides of this stage.
    virtual void GroupedClub() = 0;

    // Plays the first match day that is due, also one that was left out because the user had a league match. False when
    // there is none.
    virtual bool BattleByDate(int64_t date);
    void EndNowRound();

    // Match days that are not played yet: those of a day, and whether there are any.
    std::vector<const CupRound*> GetRoundsByDate(int64_t date) const;
    bool CheckEnd() const;

    // Ids are unique only within a stage.
    const CupRound* GetRoundById(int roundId) const { return Tavo::Find(Courses, roundId); }
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;
    std::vector<const BattleMiniData*> GetCourse(int clubId) const; // a side's fixtures

protected:
    virtual void RoundEnded(const CupRound&) {}

    CupSeason& _season;

private:
    void DoRound(CupRound& round);
};

} // namespace Kickvale
