#pragma once

#include "data/world/BattleMiniData.h"
#include "match/BattleClub.h"

#include <optional>
#include <string>
#include <vector>

namespace Kickvale {

struct LeagueConfig;

// One match of the player career's world, computed whole in one call: made with both squads, played, read.
class PlayerBattle {
public:
    PlayerBattle(int type, int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId);
    virtual ~PlayerBattle() = default;
    PlayerBattle(const PlayerBattle&) = delete;
    PlayerBattle& operator=(const PlayerBattle&) = delete;

    const int Type; // BattleType
    const int BattleID, LeagueId, SeasonId, RoundId;
    PlayerBattleClub HomeClub, AwayClub;
    bool InShootoutTime = false;

    void BeginBattle();

    // The result, shoot-out goals included.
    int HomeGoalTotal() const { return HomeClub.Goal.GetTotal(); }
    int AwayGoalTotal() const { return AwayClub.Goal.GetTotal(); }
    std::vector<BattlePlayer*> GetAllPlayingPlayers() const;

    // The user's part in it.
    PlayerBattleClub* GetUserClub();
    BattlePlayer* GetUserPlayer();
    int GetUserBattleResult();
    PlayerBattleClub* GetOpponentClub(int clubId);
    int GetAssignedExp(); // experience for his abilities

    // Where it is played.
    double GetBattleTypeRatio() const; // the home side's advantage
    double GetPrestige() const;
    int GetSpectatorCount() const;

    std::string ToString() const; // for developers

protected:
    virtual bool NeedExtraTime() const = 0;
    virtual void SendWorldMessage() {}

    const LeagueConfig* _league;

private:
    void CalculateClubGoal();
    void CalculatePlayingGoal();
    void CalculateExtraTime();
    void ApplyDeveloperBuffs();
    void CalculateShootout();
    void CalculateMVP();
    int GradeAdd(const PlayerBattleClub& side) const;
};

class PlayerLeagueBattle : public PlayerBattle {
public:
    PlayerLeagueBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId);

    int RoundName = 0;

protected:
    bool NeedExtraTime() const override { return false; }
    void SendWorldMessage() override; // a big win in a top division is news
};

// A match of the continental cup. A final needs a winner, and so does a tie after its second leg.
class PlayerCLBattle : public PlayerBattle {
public:
    PlayerCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId);

    int RoundType = 1;                                   // ChampionsLeagueRoundType
    std::optional<CLEliminationBattleResult> LastResult; // of the first leg, with the other side at home

protected:
    bool NeedExtraTime() const override;
};

// A match of the world cup. After the groups each needs a winner.
class PlayerWCLBattle : public PlayerBattle {
public:
    PlayerWCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId);

    int RoundType = 1;                                       // 1 is the group stage
    int StageType() const { return RoundType == 1 ? 1 : 2; } // groups, knockouts

protected:
    bool NeedExtraTime() const override { return RoundType != 1 && HomeGoalTotal() == AwayGoalTotal(); }
};

} // namespace Kickvale
