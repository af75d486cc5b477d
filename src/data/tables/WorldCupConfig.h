/*
 * Describes the rows of the world cup: the tournaments, the continents with their places, and the
 * national teams with their footballers and coaches. Each row type lists its columns in Describe,
 * and an otherwise empty table class makes it a table of its own. Footballers reuse the ability
 * types and the position rule of PlayerConfig, so both kinds are rated alike.
 */
#pragma once

#include "data/tables/PlayerConfig.h"

#include <array>

namespace Kickvale {

// One world cup; its id is the season round.
struct WorldCupConfig : BaseConfig {
    int year = 0;
    std::string name;
    int hostTeam = 0; // need not qualify

    void Describe(auto& row) { row("id", Byte(id))("year", Int16(year))("name", name)("hostTeam", Int16(hostTeam)); }
};
class WorldCupConfigTable : public IdentityConfigTable<WorldCupConfig> {};

struct WorldCupContinentConfig : BaseConfig {
    std::string name;
    int number = 0; // places
    int ran = 0;    // not 0: takes part in the draw of the two extra places

    void Describe(auto& row) { row("id", Byte(id))("name", name)("number", Byte(number))("ran", Byte(ran)); }
};
class WorldCupContinentConfigTable : public IdentityConfigTable<WorldCupContinentConfig> {};

struct WorldCupNationalTeamConfig : BaseConfig {
    TextKey Name; // its country's
    int continent = 0;
    int coach = 0;
    int country = 0;                                                          // the nationality that plays for it
    // Each entry is a single byte, so a formation id above 255 does not fit.
    std::vector<uint8_t> formations;                                          // the favourite first
    // Another season round needs a field here, a column in Describe and a case in GetWeight, which
    // otherwise returns 1.
    int weight22 = 0, weight23 = 0, weight24 = 0, weight25 = 0, weight26 = 0; // by season round
    float prestige = 0;
    int grade = 0;

    const std::vector<uint8_t>& GetFormations() const { return formations; }
    int GetWeight(int seasonRound) const;

    // ColumnOf finds a column's name by comparing member addresses with those listed here, so a
    // member left out would show up in faults without a column name.
    void Describe(auto& row) {
        row("id", UInt16(id))("name", Name)("continent", Byte(continent));
        row("coach", UInt16(coach))("country", country)("formations", formations);
        row("weight22", UInt16(weight22))("weight23", UInt16(weight23))("weight24", UInt16(weight24));
        row("weight25", UInt16(weight25))("weight26", UInt16(weight26))("prestige", prestige);
        row("grade", Byte(grade));
    }
};
class WorldCupNationalTeamConfigTable : public IdentityConfigTable<WorldCupNationalTeamConfig> {
public:
    int GetTeamIdByCountry(int country) const; // -1 when it has no team
};

struct WorldCupPlayerConfig : BaseConfig {
    std::string name_cn, name_en;
    // This is the team and not the nationality, which the team's row keeps in country.
    int national = 0; // his team
    int num = 0;
    int position = 0;
    int price = 0;
    // Index 0 holds ability 1. The type is that of PlayerConfig, so its static score functions
    // take these levels too.
    AbilityLevels abilities;

    const std::string& Name() const { return LocalName(name_cn, name_en); }
    const AbilityLevels& GetAllAbilities() const { return abilities; }
    // The result follows the position's initAbility: with 3 and 1 listed there and levels 60, 70,
    // 80, it is ability 3 at 80, then ability 1 at 60. A position without a row gives an empty
    // list.
    std::vector<AbilityMin> GetAbilitiesByPos() const {
        return PlayerConfig::GetAbilitysByPosition(position, abilities);
    }

    void Describe(auto& row) {
        row("id", id)("name_cn", name_cn)("name_en", name_en)("national", UInt16(national))("num", Byte(num));
        row("position", Byte(position))("price", price)("abilities", abilities);
    }
};
class WorldCupPlayerConfigTable : public IdentityConfigTable<WorldCupPlayerConfig> {};

struct WorldCupCoachConfig : BaseConfig {
    std::string name_cn, name_en;

    const std::string& Name() const { return LocalName(name_cn, name_en); }

    void Describe(auto& row) { row("id", Int16(id))("name_cn", name_cn)("name_en", name_en); }
};
class WorldCupCoachConfigTable : public IdentityConfigTable<WorldCupCoachConfig> {};

} // namespace Kickvale
