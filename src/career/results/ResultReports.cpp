/*
 * Collects what a turn brings as ready-made screens, each with its properties and a mark that says
 * whether a held button may pass it. Most Add methods fill one fixed slot through Put, so the
 * order of the calls does not matter for the order of showing. Honours and world honours go into
 * lists instead, because a turn can bring several. ResultQueue reads all this after the turn and
 * empties it through Clear.
 */
#include "career/results/ResultReports.h"

#include "data/constants/ScreenIds.h"
#include "data/tables/ClubConfig.h"

namespace Kickvale {

namespace {

// True for screens that come every year and ask for nothing. A held button stops at all others, because the user has to
// decide something, because they come only once, or because they sum up his season.
constexpr bool OnlyReports(ResultSlot slot) {
    // A slot missing from this list stops the held button, so a new kind of screen cannot be
    // passed by mistake.
    switch (slot) {
    case ResultSlot::WorldCupElimination:
    case ResultSlot::LeagueSeasonEnd:
    case ResultSlot::ClubTargetResult:
    case ResultSlot::SalaryAdjustment:
    case ResultSlot::SeasonBegin:
    case ResultSlot::ChampionsBegin:
    case ResultSlot::EliminationBegin:
    case ResultSlot::ClubTarget:
    case ResultSlot::GroupStageBegin:
    case ResultSlot::CLEliminationStage:
    case ResultSlot::WCLEliminationStage: return true;
    default: return false;
    }
}

} // namespace

void ResultReports::Clear() {
    _slots = {};
    _honors.clear();
    _hasNewHonor = false;
    _worldHonors.clear();
}

void ResultReports::Put(ResultSlot slot, std::string_view screenId, std::any properties) {
    // Replaces the whole item, properties included. The slot must be a real one: Count lies just
    // past the end of the array.
    _slots[static_cast<size_t>(slot)] = {screenId, std::move(properties), OnlyReports(slot)};
}

void ResultReports::AddHonorUI(int honorId, bool isNew) {
    _honors.push_back(honorId);
    // Once set it stays until Clear, even if later honours are not new.
    _hasNewHonor |= isNew;
}

void ResultReports::AddWorldHonorNotice(int configID, bool userIn, std::vector<std::string> names,
                                        std::vector<int> ids) {
    // World honours have no slot, so the mark is set here: the held button stops only if the user
    // is among them.
    _worldHonors.push_back({ScreenIds::WorldHonorNoticeUI,
                            WorldHonorNoticeProperties{configID, userIn, std::move(names), std::move(ids)}, !userIn});
}

void ResultReports::AddWorldHonorReward(int configID, bool userIn, int playerId) {
    _worldHonors.push_back(
        {ScreenIds::WorldHonorRewardUI, WorldHonorRewardProperties{configID, userIn, playerId}, !userIn});
}

void ResultReports::AddUserSeasonEnd(int type, int beginYear) {
    Put(ResultSlot::UserSeasonEnd, ScreenIds::SeasonEndUI, SeasonEndProperties{type, beginYear});
}

void ResultReports::AddSeasonEnd(int leagueId, int clubId) {
    // Although it is put first, this screen is shown after the club's, because ClubSeasonEnd
    // stands earlier in the enum.
    Put(ResultSlot::LeagueSeasonEnd, ScreenIds::LeagueSeasonEndUI, LeagueSeasonEndProperties{leagueId});
    if (clubId != 0)
        Put(ResultSlot::ClubSeasonEnd, ScreenIds::ClubSeasonEndUI, ClubSeasonEndProperties{leagueId, clubId});
}

void ResultReports::AddClubLevelChange(bool isUpGrade, int targetLid, int bonus) {
    Put(ResultSlot::ClubLevelChange, ScreenIds::ClubLevelChangeUI,
        ClubLevelChangeProperties{isUpGrade, targetLid, bonus});
}

void ResultReports::AddClubTargetResult(bool success, std::string targetContent, int bonus) {
    Put(ResultSlot::ClubTargetResult, ScreenIds::ClubTargetResultUI,
        ClubTargetResultProperties{success, std::move(targetContent), bonus});
}

void ResultReports::AddSalaryAdjustment(const SalaryAdjustmentProperties& properties) {
    Put(ResultSlot::SalaryAdjustment, ScreenIds::SalaryAdjustmentUI, properties);
}

void ResultReports::AddWCLEliminationResult() {
    Put(ResultSlot::WorldCupElimination, ScreenIds::WorldCupEliminationUI);
}

void ResultReports::AddSeasonBegin(SeasonBeginType type) {
    Put(ResultSlot::SeasonBegin, ScreenIds::SeasonBeginUI, SeasonBeginProperties{type});
}

void ResultReports::AddChampionsBeginUI() { Put(ResultSlot::ChampionsBegin, ScreenIds::ChampionsBeginUI); }

void ResultReports::AddEliminationBeginUI() { Put(ResultSlot::EliminationBegin, ScreenIds::EliminationBeginUI); }

void ResultReports::AddClubTarget(const ClubTargetConfig& cfg, std::string targetContent) {
    // Keeps only the id, so cfg need not outlive the call.
    Put(ResultSlot::ClubTarget, ScreenIds::ClubTargetUI, ClubTargetProperties{cfg.id, std::move(targetContent)});
}

void ResultReports::AddGroupStageUI(GroupStageType type) {
    Put(ResultSlot::GroupStageBegin, ScreenIds::GroupStageBeginUI, GroupStageBeginProperties{type});
}

void ResultReports::AddEliminationStageUI(EliminationStageBeginType type) {
    // Both competitions use the same screen but have a slot each, so one does not replace the
    // other in the same turn. Any type other than WorldCup takes the CL slot.
    bool worldCup = type == EliminationStageBeginType::WorldCup;
    Put(worldCup ? ResultSlot::WCLEliminationStage : ResultSlot::CLEliminationStage, ScreenIds::EliminationStageBeginUI,
        EliminationStageBeginProperties{type});
}

void ResultReports::AddWCLCallUp(LangID des, LangID callup) {
    Put(ResultSlot::WorldCupCallUp, ScreenIds::WorldCupCallUpUI, WorldCupCallUpProperties{des, callup});
}

// Only removes what has been reported so far; a report made after this call fills its slot again.
// The call-up and the World Cup stages stay, as they do not hang on the club.
void ResultReports::DropWhatBeginsAtClub() {
    // An empty item has no ScreenId, so CheckUIItem fails and the queue passes it over.
    auto drop = [&](ResultSlot slot) { _slots[static_cast<size_t>(slot)] = {}; };
    for (ResultSlot slot : {ResultSlot::ChampionsBegin, ResultSlot::EliminationBegin, ResultSlot::ClubTarget,
                            ResultSlot::CLEliminationStage})
        drop(slot);
    // All group stages share one slot, so its contents decide. The pointer form of any_cast gives
    // null for an empty slot instead of throwing, and a draw of another type is kept.
    const auto* draw = std::any_cast<GroupStageBeginProperties>(&Get(ResultSlot::GroupStageBegin).Data);
    if (draw && draw->type == GroupStageType::ChampionLeague) drop(ResultSlot::GroupStageBegin);
}

void ResultReports::AddSkillCompleteUIItem(int skill, int oldLevel, int newLevel, int totalExp) {
    Put(ResultSlot::SkillComplete, ScreenIds::SkillCompleteUI,
        SkillCompleteProperties{skill, oldLevel, newLevel, totalExp});
}

// Needs no properties: the screen id alone marks the slot as filled. ShowUnanswered reads this
// slot too, when a career is entered.
void ResultReports::AddGameEventUI() { Put(ResultSlot::RandomEvent, ScreenIds::UserRandomEventUI); }

void ResultReports::AddHotShopUIItem() { Put(ResultSlot::HotShop, ScreenIds::HotShopUI); }

} // namespace Kickvale
