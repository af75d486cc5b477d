#pragma once

#include "competitions/cups/CupRules.h"

namespace Kickvale {

// A side on its way through one season of a cup.
class CupTeam {
public:
    CupTeam(ClubBase& club, const CupRules& rules) : Club(&club), _rules(&rules) {}

    ClubBase* Club;
    int Id() const { return Club->Id; }

    int GroupId = 0;                      // from 1; 0 before the draw
    int GroupIndex = 0;                   // from 1, in the order of the draw: the fixtures name it
    int GroupRank = 0, GroupLastRank = 0; // from 1; 0 before there is a table
    bool IsUpgrade = false;               // it won its last knockout round
    int EliminationIndex = 0;             // its place in the bracket

    // What it did in this cup, the knockouts included.
    int GroupWinCount() const { return Club->*_rules->WinCount; }
    int GroupDrawCount() const { return Club->*_rules->DrawCount; }
    int GroupLoseCount() const { return Club->*_rules->LoseCount; }
    int TotalGroupGetGoal() const { return Club->*_rules->TotalGetGoal; }
    int TotalGroupLoseGoal() const { return Club->*_rules->TotalLoseGoal; }
    int GroupGoalDiff() const { return TotalGroupGetGoal() - TotalGroupLoseGoal(); }
    int GetScore() const { return 3 * GroupWinCount() + GroupDrawCount(); }

    // How far it has come: 1 is the champion.
    int GetRank() const { return Club->*_rules->Rank; }
    void SetRank(int rank) { Club->*_rules->Rank = rank; }
    void Upgrade(int roundType, bool upgrade);

private:
    const CupRules* _rules;
};

// Each cup has its own name for this class.
using CLClub = CupTeam;
using WCLTeam = CupTeam;

} // namespace Kickvale
