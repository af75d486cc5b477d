#pragma once

#include "match/BattleBase.h"
#include "match/PlayerBattleClub.h"

#include <string>

namespace Kickvale {

// A match of the player career. BeginBattle computes the whole match; its result can be read afterwards.
class PlayerBattle : public BattleBase {
public:
    PlayerBattle(int type, int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId);

    PlayerBattleClub HomeClub, AwayClub; // on neutral ground HomeClub is only the side that is named first

    void BeginBattle();

    // The user's part in it.
    PlayerBattleClub* GetUserClub() const { return static_cast<PlayerBattleClub*>(GetUserSide()); }
    BattlePlayer* GetUserPlayer() const;
    double GetUserSidePrestige() const; // of his club or national team in this match; 0 when he is in neither squad
    int GetAssignedExp();               // experience for the user's abilities

    std::string ToString() const; // for developers

protected:
    virtual bool NeedExtraTime() const = 0;
    virtual void SendWorldMessage() {}

private:
    void CalculateClubGoal();
    void CalculatePlayingGoal();
    void CalculateExtraTime();
    void ApplyDeveloperBuffs();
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

// A match of the continental cup.
class PlayerCLBattle : public PlayerBattle {
public:
    PlayerCLBattle(int id, ClubBase& home, ClubBase& away, int leagueId, int seasonId, int roundId);

    int RoundType = 1;                                   // ChampionsLeagueRoundType
    std::optional<CLEliminationBattleResult> LastResult; // of the first leg, with the other side at home

protected:
    bool NeedExtraTime() const override { return IsTieLevel(RoundType, LastResult); }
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
