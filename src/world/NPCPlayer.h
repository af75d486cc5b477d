#pragma once

#include "world/IPlayer.h"

namespace Kickvale {

class Club;

// A footballer of the computer, made from his row of the table.
class NpcPlayerBase : public IPlayer {
public:
    explicit NpcPlayerBase(const PlayerConfig& config);

    const PlayerConfig& Config;
    int YellowCard = 0; // since the last ban

    int GetID() const override { return Config.id; }
    std::string Name() const override { return Config.name(); }
    int Num() const override { return Config.Num; }
    int GetPositionId() const override { return Config.position; }

    int GetAtk() const { return _atk; }
    int GetDef() const { return _def; }
    int GetBattleAtk() const override { return _atk; }
    int GetBattleDef() const override { return _def; }
    int GetAtkAndDef() const override { return _atk + _def; }
    int GetBattleAtkAndDef() const override { return _atk + _def; }

    const std::vector<AbilityMin>& Abilitys() const { return _abilitys; }
    int GetAbilityLevel(int abilityId) const override;
    std::vector<AbilityMin> GetAbilitysByPosition(int positionId) const override;
    int GetPositionAbilityScore(int positionId) const override {
        return PlayerConfig::GetAbilityScoreByPosition(positionId, Config.GetAllAbilitys());
    }

    // Two yellow cards in a match, or the third in all, cost the next match of his club.
    virtual void SetYellowCard(int battleType, int count);
    void ClearBanState();
    bool IsBanned() const { return _redCardBanCount > 0; }

    int CanPlay(int battleType) const override;
    void BattleSummary(int battleType, int resultType, const PlayerShow& show) override;

    virtual void Clear();

protected:
    int _redCardBanCount = 0;

private:
    std::vector<AbilityMin> _abilitys;
    int _atk = 0, _def = 0;
};

// A footballer of the player career's world.
class NPCPlayer : public NpcPlayerBase {
public:
    using NpcPlayerBase::NpcPlayerBase;

    Kickvale::Club* Club = nullptr;

    void SetClub(Kickvale::Club* club) { Club = club; }
    void ClearClub() override { Club = nullptr; }
    std::string GetClubName() const;
    int GetClubId() const;

    void Clear() override;
};

} // namespace Kickvale
