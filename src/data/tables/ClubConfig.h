#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

struct ClubConfig : BaseConfig {
    std::string name_cn, name_en, name_kr;
    int icon = 0;   // the number of its badge
    int league = 0; // where it starts
    int country = 0;
    int type = 0; // selects the routine trainings
    int captain = 0;
    int coach = 0;
    int SalaryBase = 0, CoachSalaryBase = 0;
    float prestige = 0;
    int Grade = 0;
    std::vector<uint8_t> Formations; // the favourite first
    int TacticsId = 0;

    const std::string& name() const;
    const std::vector<uint8_t>& GetFormations() const { return Formations; }
    int GetCoachFormation() const; // the favourite as coaches know it, an id of cfg_coachFormation; 1 without one

    void Describe(auto& row) {
        row("id", id)("name_cn", name_cn)("name_en", name_en)("name_kr", name_kr)("icon", icon);
        row("league", Int16(league))("country", country)("type", Byte(type))("captain", captain);
        row("coach", UInt16(coach))("SalaryBase", SalaryBase)("CoachSalaryBase", CoachSalaryBase);
        row("prestige", prestige)("Grade", Byte(Grade))("Formations", Formations);
        row("TacticsId", Byte(TacticsId));
    }
};
class ClubConfigTable : public IdentityConfigTable<ClubConfig> {};

struct ClubGrade : BaseConfig {
    int BattleAdd = 0; // percent on attack and defence

    void Describe(auto& row) { row("id", id)("BattleAdd", BattleAdd); }
};
class ClubGradeTable : public IdentityConfigTable<ClubGrade> {};

struct ClubAssetConfig : BaseConfig {
    double Asset = 0; // times prestige: a year's budget

    void Describe(auto& row) { row("id", id)("Asset", Asset); }
};
class ClubAssetConfigTable : public IdentityConfigTable<ClubAssetConfig> {};

// The grade of the clubs that approach a person whose ability levels add up to MinLevel..MaxLevel. The first row that
// fits counts.
struct MatchClubGradeConfig : BaseConfig {
    int MinLevel = 0, MaxLevel = 0, Grade = 0;

    void Describe(auto& row) { row("id", id)("MinLevel", MinLevel)("MaxLevel", MaxLevel)("Grade", Grade); }
};
using CoachMatchClubGradeConfig = MatchClubGradeConfig;
class MatchClubGradeConfigTable : public IdentityConfigTable<MatchClubGradeConfig> {};
class CoachMatchClubGradeConfigTable : public IdentityConfigTable<CoachMatchClubGradeConfig> {};

// What the board wants of a season: the first row that fits club, league and last season.
struct ClubTargetConfig : BaseConfig {
    int ClubGrade = 0, LeagueLevel = 0;
    int IsUpgrade = 0; // ClubTargetIsUpgrade
    int LastRankMin = 0, LastRankMax = 0;
    TextKey TargetContent; // with {rank} when the target depends on the last season
    int TargetType = 0;    // ClubTargetTargetType
    int TargetMinRank = 0, Param = 0;
    TextKey Dialogue1, Dialogue2;

    int GetTargetRank(int lastSeasonRank) const;
    std::string GetTargetContent(int lastSeasonRank) const;

    void Describe(auto& row) {
        row("id", id)("ClubGrade", ClubGrade)("LeagueLevel", LeagueLevel)("IsUpgrade", IsUpgrade);
        row("LastRankMin", LastRankMin)("LastRankMax", LastRankMax)("TargetContent", TargetContent);
        row("TargetType", TargetType)("TargetMinRank", TargetMinRank)("Param", Param)("Dialogue1", Dialogue1);
        row("Dialogue2", Dialogue2);
    }
};
using CoachClubTargetConfig = ClubTargetConfig;
class ClubTargetConfigTable : public IdentityConfigTable<ClubTargetConfig> {};
class CoachClubTargetConfigTable : public IdentityConfigTable<CoachClubTargetConfig> {};

// How many footballers play at each position.
struct FormationConfig : BaseConfig {
    TextKey name;
    int backField = 0, midField = 0, forwardField = 0, goalKeeper = 0, weight = 0;
    PairList Formation;       // position and number of footballers, in the order of filling
    int CoachFormationId = 0; // its counterpart in the coach career

    PairList GetFormation() const; // without empty positions
    int GetPositionCount(int positionId) const;

    void Describe(auto& row) {
        row("id", id)("name", name)("backField", backField)("midField", midField);
        row("forwardField", forwardField)("goalKeeper", goalKeeper)("weight", weight)("Formation", Formation);
        row("CoachFormationId", CoachFormationId);
    }
};
class FormationConfigTable : public IdentityConfigTable<FormationConfig> {};

} // namespace Kickvale
