/*
 * Holds the rows of honours for the player career, the coach career and the versus mode, of yearly
 * world honours and of achievements. Describe ties the members to column names, and the tables
 * inherit loading and the search by id from IdentityConfigTable. The three honour tables can also
 * be asked for the rows of one Type. A world honour draws footballers from Candidates through
 * GetRander, while an achievement keeps a text with a placeholder that Des() fills.
 */
#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// An honour of the player career.
struct HonorConfig : BaseConfig {
    TextKey Name;
    std::string title; // names the diamonds that come with it
    TextKey Desc;
    std::string GainIcon, TitleIcon;
    int Type = 0; // HonorType
    int Position = 0;
    int ConditionType = 0, ConditionCount = 0, Param = 0; // HonorConditionType; the league of a champion
    int Diamond = 0, DiamondDailyMax = 0, DiamondTotalMax = 0;
    TextKey CongratulationsMsg;
    float coachPrestige = 0; // taken into the coach career, for each time it was won

    void Describe(auto& row) {
        row("id", id)("Name", Name)("title", title)("Desc", Desc)("GainIcon", GainIcon);
        row("TitleIcon", TitleIcon)("Type", Type)("Position", Position)("ConditionType", ConditionType);
        row("ConditionCount", ConditionCount)("Param", Param)("Diamond", Diamond);
        row("DiamondDailyMax", DiamondDailyMax)("DiamondTotalMax", DiamondTotalMax);
        row("CongratulationsMsg", CongratulationsMsg)("coachPrestige", coachPrestige);
    }
};
class HonorConfigTable : public IdentityConfigTable<HonorConfig> {
public:
    // Compares Type alone and gives the rows whatever their Position or condition.
    auto GetHonorListByType(int type) const { return Where(&HonorConfig::Type, type); }
};

// The same shape as HonorConfig, but without Position, diamonds, congratulations and prestige.
struct CoachHonorConfig : BaseConfig {
    TextKey Name;
    std::string title;
    TextKey Desc;
    std::string GainIcon, TitleIcon;
    int Type = 0;
    int ConditionType = 0, ConditionCount = 0, Param = 0;

    void Describe(auto& row) {
        row("id", id)("Name", Name)("title", title)("Desc", Desc)("GainIcon", GainIcon);
        row("TitleIcon", TitleIcon)("Type", Type)("ConditionType", ConditionType);
        row("ConditionCount", ConditionCount)("Param", Param);
    }
};
class CoachHonorConfigTable : public IdentityConfigTable<CoachHonorConfig> {
public:
    auto GetHonorListByType(int type) const { return Where(&CoachHonorConfig::Type, type); }
};

// Has no title, unlike the honours of the two careers.
struct VersusHonorConfig : BaseConfig {
    TextKey Name, Desc;
    std::string GainIcon, TitleIcon;
    int Type = 0;
    int ConditionType = 0, ConditionCount = 0, Param = 0;

    void Describe(auto& row) {
        row("id", id)("Name", Name)("Desc", Desc)("GainIcon", GainIcon)("TitleIcon", TitleIcon)("Type", Type);
        row("ConditionType", ConditionType)("ConditionCount", ConditionCount)("Param", Param);
    }
};
class VersusHonorConfigTable : public IdentityConfigTable<VersusHonorConfig> {
public:
    auto GetHonorListByType(int type) const { return Where(&VersusHonorConfig::Type, type); }
};

// A yearly honour of the whole world: announced with its candidates, then awarded.
struct WorldHonorConfig : BaseConfig {
    int YearTitle = 0;
    int HonorId = 0;
    int64_t NoticeTime = 0, RewardTime = 0;
    PairList Candidates; // footballer and weight
    int Type = 0;        // 1 player career, 2 coach career

    // Made anew from Candidates at each call, so drawing from one bucket changes neither the row
    // nor a later bucket.
    XShakeBucket<int> GetRander() const;
    std::vector<int> GetCandidatesX(int count) const { return GetRander().GetN(count); } // all different
    // May give a footballer that GetCandidatesX gave before, as the two draw from separate
    // buckets.
    int GetCandidateOne() const { return GetRander().GetOne(); }                         // 0 without candidates

    void Describe(auto& row) {
        // id, YearTitle, HonorId and Type are declared narrower than the int members that hold
        // them, so their values must fit the smaller width.
        row("id", Byte(id))("YearTitle", Int16(YearTitle))("HonorId", Int16(HonorId));
        row("NoticeTime", NoticeTime)("RewardTime", RewardTime)("Candidates", Candidates)("Type", Byte(Type));
    }
};
class WorldHonorConfigTable : public IdentityConfigTable<WorldHonorConfig> {};

struct AchievementConfig : BaseConfig {
    // des is the raw text with {target} still in it; Des() gives the one to show.
    TextKey Name, des;
    std::string icon;
    int model = 0, type = 0; // the group and the page it is listed under
    std::string script;      // the rule that watches it
    int target = 0;
    int level = 0, point = 0;
    std::string googleplay, appstore;

    std::string Des() const;

    void Describe(auto& row) {
        // The column is called "name" while the member is Name; the two need not match.
        row("id", id)("name", Name)("icon", icon)("des", des)("model", model)("type", type);
        row("script", script)("target", target)("level", level)("point", point);
        row("googleplay", googleplay)("appstore", appstore);
    }
};
class AchievementConfigTable : public IdentityConfigTable<AchievementConfig> {};

} // namespace Kickvale
