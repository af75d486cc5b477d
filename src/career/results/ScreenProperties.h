#pragma once

#include "data/common/ScreenProperties.h"
#include "data/constants/Vocabulary.h"
#include "persistence/records/CareerSaveData.h"
#include "persistence/records/Contract.h"
#include "persistence/records/PlayerRebornData.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace Kickvale {

class BattleBase;
class PlayerBattle;

// What the screens of a career are told when they open.

// After a turn.
struct BattleDetailProperties {
    PlayerBattle* battleData = nullptr;
};

struct LeagueResultProperties {
    BattleBase* battleData = nullptr;
};

struct LeagueRankProperties {
    int LeagueId = 0;
};

struct SeasonEndProperties {
    int Type = 0; // LeagueType
    int BeginYear = 0;
    int SeasonId = 0; // the coach's
};

struct ClubSeasonEndProperties {
    int LeagueId = 0, ClubId = 0;
};

struct LeagueSeasonEndProperties {
    int LeagueId = 0;
};

struct ClubLevelChangeProperties {
    bool IsUpGrade = false;
    int TargetLid = 0, Bonus = 0;
};

struct ClubTargetProperties {
    int CfgId = 0;
    std::string TargetContent;
};

struct ClubTargetResultProperties {
    bool Success = false;
    std::string TargetContent;
    int Bonus = 0;
};

struct SalaryAdjustmentProperties {
    int playingCount = 0, mvpCount = 0, clubRank = 0, oldSalary = 0, newSalary = 0;
};

struct WorldHonorNoticeProperties {
    int ConfigId = 0;
    bool UserIn = false;
    std::vector<std::string> NameList;
    std::vector<int> IdList = {}; // of the same people
};

struct WorldHonorRewardProperties {
    int ConfigId = 0;
    bool UserIn = false;
    int PlayerId = 0;
};

struct SkillCompleteProperties {
    int SkillId = 0, OldLevel = 0, NewLevel = 0, TotalExp = 0;
};

enum class GroupStageType : int { ChampionLeague, WorldCup };
enum class EliminationStageBeginType : int { ChampionLeague, WorldCup };

struct GroupStageBeginProperties {
    GroupStageType type = GroupStageType::ChampionLeague;
};

struct EliminationStageBeginProperties {
    EliminationStageBeginType type = EliminationStageBeginType::ChampionLeague;
};

struct WorldCupCallUpProperties {
    LangID des = {}, callUp = {}; // what has happened, and what it means for the footballer
};

struct EvaluateProperties {
    int season = 0;
};

// At other times.
struct SeasonCdUIProperties {
    int64_t NowTime = 0; // by the server's clock
};

struct UserSalaryResultProperties {
    int salary = 0; // the new one; 0 when the rise was refused
};

struct UserClubSignProperties {
    int clubId = 0;
};

// An offer, and the screen on which it was picked, to return there. Empty when it came from the inbox.
struct UserClubContractProperties {
    Contract data;
    std::string entry;
};
using CoachUserClubContractProperties = UserClubContractProperties;

struct TutorialProperties {
    TutorialEnums::TutorialId tutorialId = TutorialEnums::TutorialId::GameStart;
};

// The settings: in a career they also lead out of it.
struct UserSetProperties {
    bool inGame = false;
};

struct AchievementProperties {
    int Model = PlayModelType::Player;
};

struct CreateProperties {
    std::optional<PlayerRebornData> data;
};

struct AdvoacteSucceedProperties {
    int Money = 0;
};

} // namespace Kickvale
