#pragma once

#include "competitions/LeagueBase.h"
#include "competitions/cups/CupRules.h"

#include <string>

namespace Kickvale {

// A match day of a cup.
class CupRound : public CourseBase {
public:
    CupRound(const CupRules& rules, int seasonId, const ChampionsLeagueRoundConfig& row);
    explicit CupRound(const CupRules& rules) : _rules(&rules) {}

    std::string RoundTitle; // in the language in which the day was made

    std::string GetRoundTitle() const override { return _rules->GetRoundTitle(*this); }

    // Its name in the calendar, in the player's language. Days that the calendar no longer has keep their title.
    std::string GetStageName() const;

    // Fixtures. Those of a knockout round are numbered by their place in the bracket.
    void AddBattle(int battleId, int homeId, int awayId) {
        AddBattleData(_rules->BattleType, battleId, homeId, awayId, Time);
    }
    int GetBattleId(int index) const { return static_cast<int>(int64_t{RoundID} * 10 + index); }

private:
    const CupRules* _rules;
};

// Each cup has its own name for this class.
using ClCourseRound = CupRound;
using WCLCourseRound = CupRound;

} // namespace Kickvale
