#pragma once

#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "persistence/records/CoachWorldSaveData.h"
#include "world/NPCPlayer.h"

#include <array>

namespace Kickvale {

class CoachClub;
struct PlayerDeal;

// A footballer of the coach career's world. All get cards and bans, but only those of the user's club tire, get injured
// and change their form.
class CoachNPCPlayer : public NpcPlayerBase {
public:
    using NpcPlayerBase::NpcPlayerBase;

    CoachClub* Club = nullptr;
    std::string GetClubName() const;
    void ClearClub() override { Club = nullptr; }

    // Stamina, form and injury.
    int Status = PlayerStatus::NORMAL;
    int InjuredType = InjuryType::NORMAL;
    int64_t InjuredEndTime = 0;
    int HP() const { return static_cast<int>(_hp); } // whole points
    bool HpNotEnough() const { return HP() < PlayerHPStatus::EXHAUSTED; }
    void ClearStatus(); // rested, healthy, in normal form

    // What changes it: events, a half of a match, time.
    void AddHP(double addon, bool canOverFlow);
    void DelHP(double delon);
    void ChangeStatus(int change);
    void SetHurt(); // for a few weeks; does nothing during an injury
    void BackHP(int days);
    void BackStatues(int extraChance); // every week; percent on top of the coach's own effect
    bool CheckInjured();               // true when the injury has just healed
    void InjuredRecovery();

    // Matches.
    int CanPlay(int battleType) const override;
    float GetPropertyRatio() const override;
    void EndHalf(const PlayerShow& show, int positionType); // of the position that he has played
    void BattleSummary(int battleType, int resultType, const PlayerShow& show) override;

    // Scores from 1 to about 100: in a position (0: the footballer's own), and over all abilities.
    int GetPositionAbilityScore(int positionId = 0) const override;
    int GetTotalAbilityScore() const;

    // The average rating this season, over all league matches of the club; before the first, that of last season. A
    // footballer who changes his club keeps his until its next match.
    float SeasonAvgScore = 0;
    std::optional<float> CountAvgScore() const; // from the matches; none before the first
    void UpdateAvgScore() { SeasonAvgScore = CountAvgScore().value_or(SeasonAvgScore); }
    int GetSeasonShowType() const; // SeasonAvgShowType
    std::string GetSeasonShowText() const;

    // His own position.
    int GetPositionType() const; // PlayerPositionType
    std::string GetPositionName() const;

    // Prices. The club's fame and a good season raise them.
    int64_t GetSystemSellPrice() const;
    int64_t GetSystemMarketPrice() const;           // what the market shows
    int64_t MakeMarketPrice() const;                // what the club asks, a little more or less
    int64_t GetCalculationTalkSuccessPrice() const; // the price by which the footballer judges an offer

    // The deal that this footballer is part of, open or not; 0 for none.
    int MarkerDealId = 0;
    PlayerDeal* GetMarketDeal() const;
    bool IsSold() const; // sold, and waiting for the transfer window

    CoachNpcPlayerSaveData Pack() const;
    void UnPack(const CoachNpcPlayerSaveData& data);

private:
    static void ForEachField(auto& own, auto& saved, const auto& copy); // that is saved
    double Value(double base) const;
    bool IsUsers() const;

    double _hp = CoachConst::NPC_FULL_HP;
    mutable std::array<int16_t, PositionId::GK + 1> _positionAbilityScores{}; // by position, once asked for
};

} // namespace Kickvale
