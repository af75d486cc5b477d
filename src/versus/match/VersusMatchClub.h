#pragma once

#include "match/HalvesBattleClub.h"
#include "match/ManualFormationHelper.h"
#include "versus/club/VersusClub.h"
#include "versus/match/VersusBattleClub.h"

namespace Kickvale {

// One side while a match is computed. It plays with copies of the footballers: what the match does to them is booked
// from its record, in the same way on every device.
class VersusMatchClub : public HalvesBattleClub {
public:
    explicit VersusMatchClub(const VersusClub& club);

    void ChooseFirstPlayers();

    float GetTacticsAddRatio(CoachBattleProperty property) const override;
    float GetFormationAddRatio(CoachBattleProperty property) const override;
    void BattleResult(int battleState) override;

    VersusBattleClub PackData();

    // The money that a match brings to the owner; 0 or less after a heavy defeat.
    static int GetBattleAward(const VersusClub& club, int goalDifference);
    static int CalcBattleAward(int winLostBase, int goalDifference);

private:
    bool IsUsers() const;
    VersusBattlePlayer Pack(const BattlePlayer& player) const;

    const VersusClub& _season;
    std::vector<VersusPlayer> _men;
};

} // namespace Kickvale
