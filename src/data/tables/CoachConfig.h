#pragma once

#include "data/tables/IdentityConfigTable.h"

#include <array>

namespace Kickvale {

// A coach of the computer.
struct CoachConfig : BaseConfig {
    std::string name_cn, name_en;
    std::array<int, 6> Ability{}; // levels of the coach abilities 1 to 6
    int FormationLevel = 0;

    const std::string& Name() const { return LocalName(name_cn, name_en); }
    int GetAbilityLevel(int abilityId) const { return abilityId >= 1 && abilityId <= 6 ? Ability[abilityId - 1] : 0; }

    void Describe(auto& row) {
        row("id", UInt16(id))("name_cn", name_cn)("name_en", name_en)("Ability1", Byte(Ability[0]));
        row("Ability2", Byte(Ability[1]))("Ability3", Byte(Ability[2]))("Ability4", Byte(Ability[3]));
        row("Ability5", Byte(Ability[4]))("Ability6", Byte(Ability[5]));
        row("FormationLevel", Byte(FormationLevel));
    }
};
class CoachConfigTable : public IdentityConfigTable<CoachConfig> {};

struct CoachAbilityConfig : BaseConfig {
    TextKey Name, KingName;

    void Describe(auto& row) { row("id", id)("Name", Name)("KingName", KingName); }
};
class CoachAbilityConfigTable : public IdentityConfigTable<CoachAbilityConfig> {};

struct CoachAbilityLevelConfig : BaseConfig {
    int Level = 0, TotalExp = 0, UpExp = 0;

    void Describe(auto& row) { row("id", id)("Level", Level)("TotalExp", TotalExp)("UpExp", UpExp); }
};
class CoachAbilityLevelConfigTable : public IdentityConfigTable<CoachAbilityLevelConfig> {};

// A formation as its slots: ids of CoachFormationPositionConfig, the goalkeeper first.
struct CoachFormationConfig : BaseConfig {
    TextKey Name;
    std::vector<int> PositionList;

    const std::vector<int>& GetPositionList() const { return PositionList; }
    int GetIndexPosition(int index) const; // the position that is played in a slot; returns 1 for an unknown slot

    void Describe(auto& row) { row("id", id)("Name", Name)("PositionList", PositionList); }
};
class CoachFormationConfigTable : public IdentityConfigTable<CoachFormationConfig> {};

struct CoachFormationPositionConfig : BaseConfig {
    int FormationPositionIndex = 0; // the slot
    int PlayerPositionId = 0;
    int X = 0, Y = 0; // on the pitch of the formation screen

    void Describe(auto& row) {
        row("id", id)("FormationPositionIndex", FormationPositionIndex)("PlayerPositionId", PlayerPositionId);
        row("X", X)("Y", Y);
    }
};
class CoachFormationPositionConfigTable : public IdentityConfigTable<CoachFormationPositionConfig> {};

// What the formations 1 to 10 add to attack and defence at one level.
struct CoachFormationUpgradeConfig : BaseConfig {
    int Level = 0;
    int UpTimes = 0; // matches with this formation that are needed for the next level
    std::array<float, 10> FAtk{}, FDef{};

    // An unknown formation counts as the first.
    float GetAtk(int formationId) const { return FAtk[Place(formationId)]; }
    float GetDef(int formationId) const { return FDef[Place(formationId)]; }

    void Describe(auto& row) {
        constexpr std::array<std::string_view, 20> names = {
            "FAtk1", "FDef1", "FAtk2", "FDef2", "FAtk3", "FDef3", "FAtk4", "FDef4", "FAtk5",  "FDef5",
            "FAtk6", "FDef6", "FAtk7", "FDef7", "FAtk8", "FDef8", "FAtk9", "FDef9", "FAtk10", "FDef10"};
        row("id", id)("Level", Level)("UpTimes", UpTimes);
        for (size_t i = 0; i < FAtk.size(); ++i) row(names[2 * i], FAtk[i])(names[2 * i + 1], FDef[i]);
    }

private:
    static size_t Place(int formationId) { return formationId >= 1 && formationId <= 10 ? size_t(formationId - 1) : 0; }
};
class CoachFormationUpgradeConfigTable : public IdentityConfigTable<CoachFormationUpgradeConfig> {};

struct CoachTacticsConfig : BaseConfig {
    TextKey name;
    float atk = 0, def = 0, ballControl = 0; // what it adds
    std::vector<int> beRestrictTactics;      // the tactics that beat it
    std::vector<int> conflictFormation;      // the formations it does not suit
    float ballControlRate = 0;

    const std::vector<int>& GetRestictTacticsDic() const { return beRestrictTactics; }
    const std::vector<int>& GetConflictFormationDic() const { return conflictFormation; }

    void Describe(auto& row) {
        row("id", id)("name", name)("atk", atk)("def", def)("ballControl", ballControl);
        row("beRestrictTactics", beRestrictTactics)("conflictFormation", conflictFormation);
        row("ballControlRate", ballControlRate);
    }
};
class CoachTacticsConfigTable : public IdentityConfigTable<CoachTacticsConfig> {};

} // namespace Kickvale
