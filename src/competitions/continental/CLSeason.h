#pragma once

#include "competitions/cups/CupSeason.h"

namespace Kickvale {

class ChampionsLeague;

// A season of the continental cup. Each career plays its own matches.
class CLSeason : public CupSeason {
public:
    static const CupRules Rules;

    CLSeason(ChampionsLeague& league, int seasonRound);

    void SeasonEnd() override;
    ClubBase* FindClub(int id) const override;

    std::optional<CLEliminationBattleResult> GetLastResult(int homeId, int awayId) const override;

protected:
    ChampionsLeague& _league;
};

} // namespace Kickvale
