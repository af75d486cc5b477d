#pragma once

#include "versus/club/VersusDefaultPlayer.h"

namespace Kickvale {

struct VersusBattlePlayer;
struct VersusClub;

// A footballer in one season of a versus league: his condition, his cards, and what he is worth in a match.
struct VersusPlayer {
    int id = 0, CurAge = 0, PropertyValue = 0, Position = 0, ClubId = 0, Num = 0;
    bool IsCaptain = false;
    int Status = 3;  // his form, 1 to 5
    float _hp = 200; // 0 to 200
    int YellowCard = 0, _redCardBanCount = 0;
    int InjuredType = 1;
    int64_t InjuredEndTime = 0; // seconds that remain
    std::string name_cn, name_en;
    VersusAbilities _allAbilitydic;
    uint8_t InitAge = 0, GrowType = 0;

    // Who he is.
    void Init(const VersusDefaultPlayer& player);
    void SetClub(const VersusClub& club);
    void InitDataFromSav(); // after the season was read
    std::string GetName() const;
    int GetPositionType() const; // 0 without a row

    // His abilities. Those of his own position decide about attack and defence.
    const std::vector<AbilityMin>& GetAbilitys() const;
    std::vector<AbilityMin> GetAbilitysByPosition(int position) const;
    int GetAbilityLevel(int abilityId) const;          // 0 when his position has no use for it
    int GetAbilityLevelFromTotal(int abilityId) const; // of all

    // His strength at his age. Position 0 is his own.
    float AgeRatio() const;
    int GetPositionAbilityScore(int positionId) const;
    int GetTotalAbilityScore() const;
    int GetAtk() const;
    int GetDef() const;
    int GetAtkAndDef() const { return GetAtk() + GetDef(); }

    // What is left of it in a match.
    float HPRatio() const;
    float InjuryRatio() const;
    float StatusRatio() const;
    float GetBattleRatio() const { return HPRatio() * InjuryRatio() * StatusRatio(); }

    // 0, or the Reason why he cannot play.
    int CanPlay(int leagueType, bool ignoreInjured) const;
    bool BeBan() const { return _redCardBanCount > 0; }

    // What happens to him.
    void ChangeStatus(int change);
    void DelHP(float delon);
    void DelHPByBattle(int positionType) { DelHP(static_cast<float>(GetBattleHPSpend(positionType))); }
    static int GetBattleHPSpend(int positionType);
    void SetHurt(int injuredDuration); // 0 for some hours
    void SetYellowCard(int battleType, int count);
    void ClearBanState(int battleType); // he has missed a match
    bool RecoverHP(float hp);           // false when nothing was missing
    bool RecoverInjury(int64_t seconds);

    // A match, after each half and after its end; and one that another device has computed.
    void HalfBattleSummary(int battleType, int resultType, const VersusBattlePlayer& player);
    void BattleSummary(int battleType, int resultType, VersusBattlePlayer& player);
    void FakeCheckHPAndInjured(const VersusBattlePlayer& player);

    void Clear(); // forgets what was reckoned from the abilities
    void ClearAbilityScores();

    void Describe(auto& record) {
        record(0, id)(1, CurAge)(2, PropertyValue)(3, Position)(4, IsCaptain)(5, YellowCard)(6, Status)(7, _hp);
        record(8, InjuredType)(9, ClubId)(10, _redCardBanCount)(11, InjuredEndTime)(12, Num)(13, name_cn);
        record(14, name_en)(15, _allAbilitydic)(16, InitAge)(17, GrowType);
    }

private:
    const AbilityLevels& Levels() const;

    // Reckoned when they are first asked for.
    mutable AbilityLevels _levels;
    mutable std::vector<AbilityMin> _abilitys;
    mutable OrderedMap<int, int> _positionAbilityScores;
    mutable int _totalAbilityScore = 0;
};

} // namespace Kickvale
