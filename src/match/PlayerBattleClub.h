#pragma once

#include "match/BattleClub.h"
#include "world/Club.h"

namespace Kickvale {

class PlayerBattle;
class PlayerShowHelper;

// A side of the player career's world.
class PlayerBattleClub : public BattleClubBase {
public:
    PlayerBattleClub(ClubBase& club, PlayerBattle& battle);

    ClubBase& Club;
    BattlePlayer* UserPlayer = nullptr;
    bool UserIn() const override { return UserPlayer != nullptr; }

    void ChoosePlayers(); // who starts, and who comes on

    // The starters' sums, raised by the club's grade and, if `needUserBuff` is set, by the user's footballer.
    int GetPlayingAtk(int needUserBuff, int clubGradeAdd);
    int GetPlayingDef(int needUserBuff, int clubGradeAdd);
    int GetUserPlayerAdd();

    // What the side's grade adds to attack and defence, in percent, and the side's prestige.
    int GetClubGradeAdd() const;
    int GetNationalTeamGradeAdd() const;
    double GetClubPrestige() const;
    double GetNationalTeamPrestige() const;

    // Spreads the match over the footballers once the goals are known.
    void BattleResult();
    void SendUserMessage(const std::string& opponentClubName);

    std::string GetCoachName() const override;
    int GetOpponentGoal() const;
    std::string ToString() override { return BattleClubBase::ToString(GetPlayingAtk(1, 0), GetPlayingDef(1, 0)); }

private:
    int Raise(int sum, int needUserBuff, int clubGradeAdd);
    void CalculatePlayerGoal(PlayerShowHelper& show);
    int GiveUserGoals(int goal);
    void CalculateUserPlayerBonus();

    PlayerBattle& _battle;
    int _userPlayerAdd = 0;
};

} // namespace Kickvale
