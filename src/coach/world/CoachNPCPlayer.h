#pragma once

#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "data/world/NPCPlayer.h"
#include "persistence/records/CoachWorldSaveData.h"

#include <array>

namespace Kickvale {

class CoachClub;
struct PlayerDeal;

// A footballer of the coach career's world. Those of the user's club tire, get hurt and have their ups and downs; all
// others are always fit.
class CoachNPCPlayer : public NpcPlayerBase {
public:
    using NpcPlayerBase::NpcPlayerBase;

    CoachClub* Club = nullptr;
    std::string GetClubName() const;
    void ClearClub() override { Club = nullptr; }

    // How he is.
    int Status = PlayerStatus::NORMAL;
    int InjuredType = InjuryType::NORMAL;
    int64_t InjuredEndTime = 0;
    int HP() const { return static_cast<int>(_hp); } // whole points
    bool HpNotEnough() const { return HP() < PlayerHPStatus::EXHAUSTED; }
    void ClearStatus(); // rested, healthy, neither up nor down

    // What changes it: events, a half of a match, time.
    void AddHP(double addon, bool canOverFlow);
    void DelHP(double delon);
    void ChangeStatus(int change);
    void SetHurt(); // for a few weeks, unless he is hurt already
    void BackHP(int days);
    void BackStatues(int extraChance); // every week; percent on top of what his coach does for him
    bool CheckInjured();               // true when he has just recovered
    void InjuredRecovery();

    // Matches.
    int CanPlay(int battleType) const override;
    float GetPropertyRatio() const override;
    float GetMatchRatio() const; // the same over a whole match, which tires him
    bool TiresInMatch() const;   // he is still fresh, and will not be for the second half
    void HalfBattleSummary(int battleType, int resultType, const PlayerShow& show) override;
    void BattleSummary(int battleType, int resultType, const PlayerShow& show) override;

    // How good he is, from 1 to about 100: at a position (0: his own), and in everything.
    int GetPositionAbilityScore(int positionId = 0) const override;
    int GetTotalAbilityScore() const;

    // His average rating this season, over all league matches of his club; 0 before the first.
    float SeasonAvgScore() const;
    int GetSeasonShowType() const; // SeasonAvgShowType
    std::string GetSeasonShowText() const;
    std::string GetPositionName() const;

    // What he is worth. His club's name and a good season raise it.
    int64_t GetSystemSellPrice() const;
    int64_t GetSystemMarketPrice() const;           // what the market shows
    int64_t MakeMarketPrice() const;                // what his club asks, a little more or less
    int64_t GetCalculationTalkSuccessPrice() const; // what makes him come

    // The deal that he is part of, open or not; 0 for none.
    int MarkerDealId = 0;
    PlayerDeal* GetMarketDeal() const;
    bool IsSold() const; // he waits for the transfer window

    CoachNpcPlayerSaveData Pack() const;
    void UnPack(const CoachNpcPlayerSaveData& data);

private:
    double Value(double base) const;
    bool IsUsers() const;
    int GetHalfTimeHP() const; // when he plays today

    double _hp = CoachConst::NPC_FULL_HP;
    mutable std::array<int16_t, 14> _positionAbilityScores{}; // by position, once asked for
};

} // namespace Kickvale
