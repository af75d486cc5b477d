#pragma once

#include "match/BattleClub.h"
#include "world/BattleMiniData.h"

#include <optional>
#include <vector>

namespace Kickvale {

struct LeagueConfig;

// What every match has: a place in a competition, two sides and a result.
class BattleBase {
public:
    virtual ~BattleBase() = default;
    BattleBase(const BattleBase&) = delete;
    BattleBase& operator=(const BattleBase&) = delete;

    const int Type; // BattleType
    const int BattleID, LeagueId, SeasonId, RoundId;
    bool InShootoutTime = false;

    BattleClubBase& Home() const { return *_home; }
    BattleClubBase& Away() const { return *_away; }
    BattleClubBase* GetOpponentSide(int clubId) const; // null when that club does not play

    // Null and 0 when the user plays on neither side.
    BattleClubBase* GetUserSide() const;
    int GetUserBattleResult() const; // BattleResultType

    // The result, shoot-out goals included.
    int HomeGoalTotal() const { return _home->Goal.GetTotal(); }
    int AwayGoalTotal() const { return _away->Goal.GetTotal(); }
    std::vector<BattlePlayer*> GetAllPlayingPlayers() const;

    // What the competition adds.
    virtual double GetBattleTypeRatio() const; // the home side's advantage
    double GetPrestige() const;
    int GetSpectatorCount() const { return _spectators; }

protected:
    BattleBase(int type, int id, int leagueId, int seasonId, int roundId);
    void SetSides(BattleClubBase& home, BattleClubBase& away);

    // In the continental cup a final needs a winner, and so does a tie after its second leg.
    bool IsTieLevel(int roundType, const std::optional<CLEliminationBattleResult>& lastResult) const;
    void CalculateShootout();
    void CalculateResult();

    // Who has the highest rating, also after a red card; null when nobody has one.
    BattlePlayer* GetBestPlayer() const;

    const LeagueConfig* const _league;
    int _spectators = 100; // without a league

private:
    BattleClubBase *_home = nullptr, *_away = nullptr;
};

} // namespace Kickvale
