#pragma once

#include "coach/world/CoachClub.h"
#include "match/BattleCoach.h"
#include "match/HalvesBattleClub.h"
#include "persistence/records/CoachClubSaveData.h"

namespace Kickvale {

// One side of a match of the coach's career: eleven men and the coach who leads them.
class CoachBattleClub : public HalvesBattleClub {
public:
    explicit CoachBattleClub(CoachClub& club);

    CoachClub& Club;
    BattleCoach Coach;
    bool UserIn() const override { return Coach.IsUser(); }

    // How they play.
    int GetTacticsId() const override; // the club's own until the coach chose one
    float GetTacticsAddRatio(CoachBattleProperty property) const override;
    float GetFormationAddRatio(CoachBattleProperty property) const override;

    // Stars who do not respect the coach may start unrest in the dressing room. Then his tactic has no effect for a
    // half.
    bool LockerRoomRiot = false;
    std::vector<BattlePlayer*> LockerRoomRiotPlayerIdList; // who began it
    void CheckLockerRoomRiot();

    void PrepareHalf() override { CheckLockerRoomRiot(); }
    void BattleResult(int battleState) override;
    void HalfBattleSummary(int battleType) override;

    // For the screens, and for the board.
    std::string GetCoachName() const override { return Coach.Name(); }
    static const CoachNPCPlayer& GetNpcPlayer(const BattlePlayer& player);
    double GetPlayingPlayerAveScore() const;
    bool HavePlayedBadly() const;                    // by their average rating: a talk may help
    int GetPlayerScoreRankType(double rating) const; // 1 the best rating of the side, 2 the worst, 3 any other

    // For the files: what of the match counts for ever, and what only its second half needs.
    std::vector<CoachBattlePlayerSaveData> PackPlayingList() const;
    void UnPackPlayingList(const std::vector<CoachBattlePlayerSaveData>& list);
    CoachHalfTimeSideSaveData PackHalfTime() const;
    void UnPackHalfTime(const CoachHalfTimeSideSaveData& data);

    CoachBattleClub& Opponent() const { return static_cast<CoachBattleClub&>(HalvesBattleClub::Opponent()); }

private:
    bool Shoots(const BattlePlayer& player) const override; // forwards, and all who play in their own position
    void CalculateRedCardInFirstHalf() override;
    int GetCoachScoreBase() const;
    void RateCoach();
};

} // namespace Kickvale
