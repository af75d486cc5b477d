/*
 * Holds all achievements of the config table, checks their rules and announces the ones that get
 * completed. Check and CheckAll find a rule by the row's script name and run it; the rule changes
 * the AchievementData, which calls back Complete when its target is reached. Complete adds to the
 * totals, queues the pop-up and reports the points. LoadData must run first, since the checks find
 * nothing in an empty dictionary.
 */
#include "career/achievements/AchievementManager.h"

#include "career/achievements/AchievementService.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr const char* PointsLeaderboard = "kickvale_points";

} // namespace

AchievementManager::AchievementManager() = default;
AchievementManager::~AchievementManager() = default;

void AchievementManager::Init() {
    AchieveCountDicByType.clear();
    // Gives every named type an entry, so that types without a complete achievement show 0.
    for (auto [type, name] : AchievementConst::AchievementTypeName) AchieveCountDicByType[type] = 0;
}

void AchievementManager::LoadData() {
    AchievementListByModel.clear();
    AchievementDic.clear();
    const auto& rows = ConfigList<AchievementConfigTable>();
    // Room for all rows is made at once, because the lists below keep pointers to the entries.
    AchievementDic.reserve(rows.size());
    for (const AchievementConfig& row : rows) AchievementDic.try_emplace(row.id, row);
    // A second pass, so that the pointers are taken only after the last insertion. Adding to
    // AchievementDic later could leave them dangling.
    for (auto entry = AchievementDic.begin(); entry != AchievementDic.end(); ++entry) {
        AchievementData& achievement = entry.value();
        AchievementListByModel[achievement.Cfg->model][achievement.Cfg->type].push_back(&achievement);
    }
    CountComplete();
}

// Starts from zero and announces nothing, so it can be repeated without counting an achievement
// twice or showing its pop-up again.
void AchievementManager::CountComplete() {
    Init();
    Point = 0;
    for (const auto& [id, achievement] : AchievementDic) {
        if (!achievement.IsComplete()) continue;
        Point += achievement.Cfg->point;
        ++AchieveCountDicByType[achievement.Cfg->type];
    }
}

void AchievementManager::Clear() {
    AchieveCountDicByType.clear();
    // These lists point into AchievementDic and have to go together with it.
    AchievementListByModel.clear();
    AchievementDic.clear();
    PopList.clear();
    isPoping = false;
    Point = 0;
}

void AchievementManager::Check(int id, const Tavo::EventArgs& args) {
    AchievementData* achievement = Tavo::Find(AchievementDic, id);
    // An unknown id is ignored without a message, unlike a rule that is missing for a known one.
    if (!achievement || achievement->IsComplete()) return;
    const AchievementRule* rule = AchievementLogic::Find(achievement->Cfg->script);
    if (!rule) return engine::LogError("Achievement {}: there is no rule \"{}\"", id, achievement->Cfg->script);
    Run(*achievement, *rule, args);
}

void AchievementManager::CheckAll(AchievementMoment moment, const Tavo::EventArgs& args) {
    for (auto entry = AchievementDic.begin(); entry != AchievementDic.end(); ++entry) {
        AchievementData& achievement = entry.value();
        // Complete achievements are sorted out before the search for their rule, which compares
        // names one by one.
        const AchievementRule* rule =
            achievement.IsComplete() ? nullptr : AchievementLogic::Find(achievement.Cfg->script);
        if (rule && rule->moment == moment) Run(achievement, *rule, args);
    }
}

void AchievementManager::Run(AchievementData& achievement, const AchievementRule& rule, const Tavo::EventArgs& args) {
    // Catching here keeps one failing rule from ending the loop in CheckAll or reaching the code
    // that reported the event.
    try {
        rule.Run(achievement, args);
    } catch (const std::exception& error) { // the caller passed other arguments than the rule reads
        engine::LogError("Achievement {}, {}: {}", achievement.Id, rule.name, error.what());
    }
}

int AchievementManager::GetCountByType(int model, int type) const {
    // Looks up both levels without creating entries; an unknown model or type counts as 0.
    const auto* types = Tavo::Find(AchievementListByModel, model);
    const auto* list = types ? Tavo::Find(*types, type) : nullptr;
    return list ? static_cast<int>(list->size()) : 0;
}

bool AchievementManager::HasNew() const {
    return std::ranges::any_of(AchievementDic, [](const auto& entry) { return entry.second.IsNew(); });
}

void AchievementManager::RemoveAllNew() {
    // RemoveNew does not save, so one save after the loop covers all of them.
    for (auto entry = AchievementDic.begin(); entry != AchievementDic.end(); ++entry) entry.value().RemoveNew();
    RecordManager::Instance().SaveAchievement();
}

void AchievementManager::Complete(const AchievementData& achievement) {
    // The points must be added before the leaderboard report at the end, which sends this sum. The
    // totals grow by this one achievement here instead of being counted anew.
    Point += achievement.Cfg->point;
    AddIntoPopList(achievement.Id);
    ++AchieveCountDicByType[achievement.Cfg->type];
    AccountLeaderBoardReport();
}

void AchievementManager::AddIntoPopList(int achievementId) {
    PopList.push_back(achievementId);
    Announce();
}

void AchievementManager::Announce() {
    // The exchange stands last, so the flag is set only when a pop-up really opens. If it was
    // already set, a pop-up is showing and the new entry just waits in the list. Testing it first
    // would mark a pop-up as open during a pause, and ResumeAnnouncements would then show nothing.
    if (_isPaused || PopList.empty() || std::exchange(isPoping, true)) return;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::AchievementPopUI);
    EventManager::Dispatch(EventConfig::AchievementComplete);
}

void AchievementManager::ResumeAnnouncements() {
    _isPaused = false;
    Announce();
}

void AchievementManager::ReportAll() {
    // Report itself skips achievements without a save entry and those already accepted.
    for (auto entry = AchievementDic.begin(); entry != AchievementDic.end(); ++entry) entry.value().Report();
}

void AchievementManager::AccountLeaderBoardReport() const {
    // The answer is only logged. A refused score is not marked for sending again, but each later
    // report carries the whole sum.
    AchievementServiceManager::ReportLeaderboardScore(
        PointsLeaderboard, Point, [](bool accepted) { engine::Log("Report Leader Board: {}", accepted); });
}

void AchievementManager::AddPlayerByCountry(int countryId) {
    AddSpecial(AchievementId::CharWithDifferentNation, countryId);
}

void AchievementManager::AddMVPByPlayerPosition(int position) {
    AddSpecial(AchievementId::Player3MVPPerPosition, position);
}

void AchievementManager::AddSpecial(int achievementId, int key) {
    // Counts even when the achievement is already complete, since only Check looks at that.
    ++RecordManager::Instance().GetSpecialAchievementSave()[achievementId][key];
    RecordManager::Instance().SaveAchievement();
    // The count is stored before the check, and the rule gets no arguments, so it has to take its
    // number from elsewhere.
    Check(achievementId);
}

} // namespace Kickvale
