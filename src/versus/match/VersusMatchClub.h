#pragma once

#include "match/HalvesBattleClub.h"
#include "match/ManualFormationHelper.h"
#include "versus/club/VersusClub.h"
#include "versus/match/VersusBattleClub.h"

namespace Kickvale {

// One side while a match is computed. Copies of its footballers play: what the match has done to them is booked from its
// record, on this device as on all others.
class VersusMatchClub : public HalvesBattleClub {
public:
    explicit VersusMatchClub(const VersusClub& club);

    // Those whom its owner sees on his board.
    void ChooseFirstPlayers();

    float GetTacticsAddRatio(CoachBattleProperty property) override;
    float GetFormationAddRatio(CoachBattleProperty property) const override;
    void BattleResult(int battleState) override;

    VersusBattleClub PackData();

    // What a match is worth to its owner. A heavy defeat is worth nothing, or less.
    static int GetBattleAward(const VersusClub& club, int goalDifference);
    static int CalcBattleAward(int winLostBase, int goalDifference);

private:
    bool IsUsers() const;
    VersusBattlePlayer Pack(const BattlePlayer& player) const;

    const VersusClub& _season;
    std::vector<VersusPlayer> _men;
};

} // namespace Kickvale
