#pragma once

#include "versus/club/VersusDefaultPlayer.h"
#include "versus/club/VersusSquadState.h"
#include "world/IPlayer.h"

namespace Kickvale {

struct VersusBattlePlayer;
struct VersusClub;

// A footballer in one season of a versus league: his condition, his cards, and what he is worth in a match.
struct VersusPlayer : IPlayer {
    int id = 0, CurAge = 0, PropertyValue = 0, Position = 0, ClubId = 0;
    int _num = 0;    // on his shirt
    int Status = 3;  // his form, 1 to 5
    float _hp = 200; // 0 to 200
    int YellowCard = 0, _redCardBanCount = 0;
    int InjuredType = 1;
    int64_t InjuredEndTime = 0; // seconds that remain
    std::string name_cn, name_en;
    VersusAbilities _allAbilitydic;
    uint8_t InitAge = 0, GrowType = 0;

    void Init(const VersusDefaultPlayer& player);
    void SetClub(const VersusClub& club);
    void UpdateInjuredType(int64_t left); // seconds until he is fit; near the end a serious injury counts as slight

    int GetID() const override { return id; }
    std::string Name() const override { return VersusDefaultPlayer::NameOf(id, name_cn, name_en); }
    int Num() const override { return _num; }
    int GetPositionId() const override { return Position; }
    int GetPositionType() const; // 0 without a row

    // GetAbilitys has those of his own position, which make up attack and defence. GetAbilitysByPosition has those of
    // any position, at his age. GetAbilityLevelFromTotal knows all.
    const std::vector<AbilityMin>& GetAbilitys() const;
    std::vector<AbilityMin> GetAbilitysByPosition(int position) const override;
    int GetAbilityLevel(int abilityId) const override; // 0 when his position has no use for it
    int GetAbilityLevelFromTotal(int abilityId) const;

    // His strength at his age. Position 0 is his own.
    float AgeRatio() const;
    int GetPositionAbilityScore(int positionId) const override;
    int GetTotalAbilityScore() const;
    int GetAtk() const;
    int GetDef() const;
    int GetAtkAndDef() const override { return GetAtk() + GetDef(); }

    // The same in a match. GetPropertyRatio says how much of it his condition leaves.
    int GetBattleAtk() const override { return GetAtk(); }
    int GetBattleDef() const override { return GetDef(); }
    int GetBattleAtkAndDef() const override { return GetAtkAndDef(); }
    float GetPropertyRatio() const override;
    bool CountsAtOwnPosition() const override { return true; }

    // 0, or the Reason why he cannot play.
    int CanPlay(int battleType) const override;
    bool BeBan() const { return _redCardBanCount > 0; }

    // What happens to him. An injured footballer gets no second injury.
    void ChangeStatus(int change);
    void DelHP(float delon);
    void DelHPByBattle(int positionType);
    void SetHurt(int64_t injuredDuration); // seconds; 0 draws a slight injury
    void SetYellowCard(int count);         // two at once, or the third in all, cost him a match
    void ClearBanState();                  // he has missed the match

    // Recovery, with time or for money. False when he did not need it.
    bool AddHp(float hp);
    bool RecoverInjury(int64_t seconds);

    // Takes over his condition from his owner's record. Another player's game may have written it, so impossible values
    // are limited.
    void SetState(const VersusSquadState::Man& state);

    // What a half does to him while the match is played, and the whole match once it is booked.
    void HalfBattleSummary(int battleType, int resultType, const PlayerShow& show) override;
    void BattleSummary(int, int, const PlayerShow&) override {}
    void BattleSummary(const VersusBattlePlayer& player);
    void ClearClub() override { ClubId = 0; }

    void Describe(auto& record) {
        record(0, id)(1, CurAge)(2, PropertyValue)(3, Position)(4, IsCaptain)(5, YellowCard)(6, Status)(7, _hp);
        record(8, InjuredType)(9, ClubId)(10, _redCardBanCount)(11, InjuredEndTime)(12, _num)(13, name_cn);
        record(14, name_en)(15, _allAbilitydic)(16, InitAge)(17, GrowType);
    }

private:
    const AbilityLevels& Levels() const;

    // Computed at the first call.
    mutable AbilityLevels _levels;
    mutable std::vector<AbilityMin> _abilitys;
};

} // namespace Kickvale
