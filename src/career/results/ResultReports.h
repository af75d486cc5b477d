#pragma once

#include "career/results/ScreenProperties.h"
#include "framework/Singleton.h"

#include <any>
#include <array>
#include <string>
#include <string_view>
#include <vector>

namespace Kickvale {

struct ClubTargetConfig;

// A screen that is shown after the turn, with its properties.
struct BattleResultUIItem {
    std::string_view ScreenId; // empty: nothing to show
    std::any Data;
    bool OnlyReports = false; // the game goes past it while the player holds the button down

    bool CheckUIItem() const { return !ScreenId.empty(); }
};

// One screen of each kind, in the order in which they are shown. The honours come before SkillComplete.
// clang-format off
enum class ResultSlot {
    WorldCupElimination, UserSeasonEnd, ClubSeasonEnd, LeagueSeasonEnd, ClubLevelChange, ClubTargetResult,
    SalaryAdjustment,
    SkillComplete, RandomEvent, SeasonBegin, ChampionsBegin, EliminationBegin, ClubTarget, GroupStageBegin,
    CLEliminationStage, WCLEliminationStage, WorldCupCallUp, ClubFire, LostJob, HotShop,
    Count
};
// clang-format on

// What a turn has brought. Rules report it here while the turn runs; afterwards the result screens are made from it. A
// later report of the same kind replaces the earlier one, but honours add up.
class ResultReports : public Tavo::Singleton<ResultReports> {
public:
    void Clear();
    const BattleResultUIItem& Get(ResultSlot slot) const { return _slots[static_cast<size_t>(slot)]; }
    const std::vector<int>& GetHonors() const { return _honors; }
    bool HasNewHonor() const { return _hasNewHonor; } // one that the user has won for the first time
    const std::vector<BattleResultUIItem>& GetWorldHonors() const { return _worldHonors; }

    // For what only one career knows.
    void Put(ResultSlot slot, std::string_view screenId, std::any properties = {});

    // Honours.
    void AddHonorUI(int honorId, bool isNew);
    void AddWorldHonorNotice(int configID, bool userIn, std::vector<std::string> names, std::vector<int> ids);
    void AddWorldHonorReward(int configID, bool userIn, int playerId);

    // Ends of seasons.
    void AddUserSeasonEnd(int type, int beginYear);
    void AddSeasonEnd(int leagueId, int clubId); // clubId 0: none of the user's
    void AddClubLevelChange(bool isUpGrade, int targetLid, int bonus);
    void AddClubTargetResult(bool success, std::string targetContent, int bonus);
    void AddSalaryAdjustment(const SalaryAdjustmentProperties& properties);
    void AddWCLEliminationResult();

    // What begins.
    void AddSeasonBegin(SeasonBeginType type);
    void AddChampionsBeginUI();
    void AddEliminationBeginUI();
    void AddClubTarget(const ClubTargetConfig& cfg, std::string targetContent);
    void AddGroupStageUI(GroupStageType type);
    void AddEliminationStageUI(EliminationStageBeginType type);
    void AddWCLCallUp(LangID des, LangID callup);
    void DropWhatBeginsAtClub(); // for a user who has left his club in this turn

    // The rest.
    void AddSkillCompleteUIItem(int skill, int oldLevel, int newLevel, int totalExp);
    void AddGameEventUI();
    void AddHotShopUIItem();

private:
    std::array<BattleResultUIItem, static_cast<size_t>(ResultSlot::Count)> _slots;
    std::vector<int> _honors;
    bool _hasNewHonor = false;
    std::vector<BattleResultUIItem> _worldHonors;
};

} // namespace Kickvale
