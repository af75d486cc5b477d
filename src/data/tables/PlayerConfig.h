#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// One ability and its level.
struct AbilityMin {
    int Id = 0, Level = 0;

    // What it adds to attack and defence; 0 without a row.
    int GetAtk() const;
    int GetDef() const;
    std::string GetName() const;
    std::string GetKingName() const;

    void Describe(auto& record) { record(0, Id)(1, Level); }
    static constexpr std::string_view MemberNames = "(0, Id)(1, Level)"; // in old saves
};

// The levels of the abilities 1, 2, 3 ... of one footballer.
using AbilityLevels = std::vector<uint8_t>;

// A footballer of the computer.
struct PlayerConfig : MutipleTableConfig {
    std::string name_cn, name_en;
    int Num = 0;
    int club = 0;
    int position = 0;
    AbilityLevels abilities;
    int Price = 0;        // on the coach career's market
    int InitAge = 0;      // in the first season of the data
    int NormalValue = 0;  // on the versus market, in money
    int AuctionValue = 0; // and in coins
    int GrowType = 0;

    const std::string& name() const { return LocalName(name_cn, name_en); }
    const AbilityLevels& GetAllAbilitys() const { return abilities; }

    // Those that count at his own position, in its order.
    std::vector<AbilityMin> GetAbilitys() const { return GetAbilitysByPosition(position, abilities); }

    static std::vector<AbilityMin> GetAbilitysByPosition(int pos, const AbilityLevels& all);
    static int GetAbilityScoreByPosition(int pos, const AbilityLevels& all);
    static int GetTotalAbilityScore(const AbilityLevels& all);

    void Describe(auto& row) {
        row("id", id)("name_cn", name_cn)("name_en", name_en)("Num", Byte(Num))("club", club);
        row("position", Byte(position))("abilities", abilities)("Price", Price)("InitAge", Byte(InitAge));
        row("NormalValue", NormalValue)("AuctionValue", UInt16(AuctionValue))("GrowType", Byte(GrowType));
    }
};
class PlayerConfigTable : public IdentityConfigTable<PlayerConfig> {};

struct PositionConfig : BaseConfig {
    TextKey name, abbreviation, des;
    int type = 0; // PlayerPositionType
    int hpConsume = 0;
    std::vector<int> initAbility;          // in the order of display
    PairList coachAbility, coachFormation; // what such a footballer begins a coach's career with
    int StealsStlsRatio = 0, HurtRatio = 0, YellowCardRatio = 0, GoalRatio = 0, AssistsRatio = 0;
    int UserGoalRatio = 0, UserAssistsRatio = 0, UserStealsStlsRatio = 0;
    int Num = 0; // the user's shirt

    const std::vector<int>& GetInitAbilitys() const { return initAbility; }

    void Describe(auto& row) {
        row("id", id)("name", name)("abbreviation", abbreviation)("des", des)("type", type);
        row("hpConsume", hpConsume)("initAbility", initAbility)("coachAbility", coachAbility);
        row("coachFormation", coachFormation)("StealsStlsRatio", StealsStlsRatio)("HurtRatio", HurtRatio);
        row("YellowCardRatio", YellowCardRatio)("GoalRatio", GoalRatio)("AssistsRatio", AssistsRatio);
        row("UserGoalRatio", UserGoalRatio)("UserAssistsRatio", UserAssistsRatio);
        row("UserStealsStlsRatio", UserStealsStlsRatio)("Num", Num);
    }
};
class PositionConfigTable : public IdentityConfigTable<PositionConfig> {};

// What one level of an ability adds to each attribute.
struct AbilityConfig : BaseConfig {
    TextKey name;
    int atk = 0, def = 0, speed = 0, power = 0, strength = 0, technique = 0;
    TextKey KingName; // the title of the footballer who is best at this

    float GetAttribute(int type, float level) const;

    void Describe(auto& row) {
        row("id", id)("name", name)("atk", atk)("def", def)("speed", speed)("power", power);
        row("strength", strength)("technique", technique)("KingName", KingName);
    }
};
class AbilityConfigTable : public IdentityConfigTable<AbilityConfig> {};

struct AbilityLevelConfig : BaseConfig {
    int level = 0, totalExp = 0, upExp = 0; // where the level starts, and how far the next one is

    void Describe(auto& row) { row("id", id)("level", level)("totalExp", totalExp)("upExp", upExp); }
};
class AbilityLevelConfigTable : public IdentityConfigTable<AbilityLevelConfig> {};

// What a year of age does to the user's footballer.
struct AgeConfig : BaseConfig {
    int Level = 0;    // the ability level that counts as the best possible
    int Discount = 0; // percent of his attributes that are left

    void Describe(auto& row) { row("id", id)("Level", Level)("Discount", Discount); }
};
class AgeConfigTable : public IdentityConfigTable<AgeConfig> {};

// How strong a footballer is from 16 to 60.
struct PlayerGrowConfig : BaseConfig {
    std::vector<int> GrowPath;

    int GetRatioByAge(int curAge) const;               // 0 outside these ages
    float GetGrowRatio(int curAge, int initAge) const; // 1 outside these ages
    int GetBestAge() const;

    void Describe(auto& row) { row("id", id)("GrowPath", GrowPath); }
};
class PlayerGrowConfigTable : public IdentityConfigTable<PlayerGrowConfig> {};

} // namespace Kickvale
