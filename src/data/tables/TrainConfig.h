#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// A training that goes on by itself and raises several abilities.
struct RoutineTrainConfig : BaseConfig {
    TextKey name;
    std::string desc;
    int expBase = 0;
    std::vector<int> abilitys;

    const std::vector<int>& GetAbilitys() const { return abilitys; }

    void Describe(auto& row) { row("id", id)("name", name)("desc", desc)("expBase", expBase)("abilitys", abilitys); }
};
class RoutineTrainConfigTable : public IdentityConfigTable<RoutineTrainConfig> {};

// The levels that a type of club adds to the routine trainings of a position.
struct ClubRoutineTrainConfig : BaseConfig {
    std::string des; // for whoever edits the table
    int clubType = 0, positionId = 0;
    PairList routineTrainIds; // training and level

    const PairList& GetRoutineTrainIdList() const { return routineTrainIds; }

    void Describe(auto& row) {
        row("id", id)("des", des)("clubType", clubType)("positionId", positionId);
        row("routineTrainIds", routineTrainIds);
    }
};
class ClubRoutineTrainConfigTable : public IdentityConfigTable<ClubRoutineTrainConfig> {
public:
    const ClubRoutineTrainConfig* GetConfigByTypeAndPosition(int type, int position) const {
        return First([=](const auto& row) { return row.clubType == type && row.positionId == position; });
    }
};

// A training that lasts for weeks and raises one ability when it ends.
struct SkillTrainConfig : BaseConfig {
    TextKey name;
    std::string icon;
    TextKey desc;
    int expBase = 0;       // a day
    int abilitys = 0;      // the one ability
    int trainTime = 0;     // days
    PairList requirements; // ability and least level
    int needAD = 0;
    std::string needDiamond;
    int hpSpend = 0; // a week

    int GetTrainDays() const { return trainTime; }
    const PairList& GetRequires() const { return requirements; }
    int GetDiamond() const { return 0; } // trainings are paid in stamina, whatever needDiamond says

    void Describe(auto& row) {
        row("id", id)("name", name)("icon", icon)("desc", desc)("expBase", expBase)("abilitys", abilitys);
        row("trainTime", trainTime)("requires", requirements)("needAD", needAD)("needDiamond", needDiamond);
        row("hpSpend", hpSpend);
    }
};
class SkillTrainConfigTable : public IdentityConfigTable<SkillTrainConfig> {};

struct PersonalTrainerConfig : BaseConfig {
    TextKey name;
    std::string icon, iconBack;
    TextKey desc;
    int type = 0;  // PTType
    int ratio = 0; // percent on his kind of training
    int weekCost = 0;

    void Describe(auto& row) {
        row("id", id)("name", name)("icon", icon)("iconBack", iconBack)("desc", desc)("type", type);
        row("ratio", ratio)("weekCost", weekCost);
    }
};
class PersonalTrainerConfigTable : public IdentityConfigTable<PersonalTrainerConfig> {
public:
    auto GetTrainerListByType(int pttype) const { return Where(&PersonalTrainerConfig::type, pttype); }
};

struct CoachPersonalTrainerConfig : BaseConfig {
    TextKey Name;
    std::string Icon, IconBack;
    TextKey Desc;
    int Type = 0;  // PTType
    int Ratio = 0; // percent
    int WeekCost = 0;

    void Describe(auto& row) {
        row("id", id)("Name", Name)("Icon", Icon)("IconBack", IconBack)("Desc", Desc)("Type", Type);
        row("Ratio", Ratio)("WeekCost", WeekCost);
    }
};
class CoachPersonalTrainerConfigTable : public IdentityConfigTable<CoachPersonalTrainerConfig> {
public:
    auto GetTrainerListByType(int pttype) const { return Where(&CoachPersonalTrainerConfig::Type, pttype); }
};

// How famous the user's footballer is; the id is the level.
struct UserPrestigeConfig : BaseConfig {
    TextKey name;
    int totalFans = 0, upFans = 0;    // where the level starts, and how far the next one is
    std::vector<int> weekAddFansRand; // "low|high"
    int coachCharm = 0;               // taken into the coach career

    int GetWeekAddFansRand() const { return DrawBetween(weekAddFansRand); }

    void Describe(auto& row) {
        row("id", id)("name", name)("totalFans", totalFans)("upFans", upFans);
        row("weekAddFansRand", weekAddFansRand)("coachCharm", coachCharm);
    }
};
class UserPrestigeConfgTable : public IdentityConfigTable<UserPrestigeConfig> {};

} // namespace Kickvale
