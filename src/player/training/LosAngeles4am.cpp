#include "player/training/LosAngeles4am.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "data/common/GameTime.h"
#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "engine/core/Number.h"
#include "framework/EventManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"

#include <algorithm>
#include <cmath>
#include <tuple>

namespace Kickvale {

using engine::ToInt;

namespace {

constexpr size_t AbilityCount = 3;

// What one level of an ability is worth in the footballer's line, and how much the training should add there.
struct Leap {
    int use, goal;
};

Leap GetLeap(const AbilityConfig& ability, int positionType) {
    switch (positionType) {
    case PlayerPositionType::FORWARD_FIELD: return {ability.atk, 30};
    case PlayerPositionType::MID_FIELD: return {ability.atk + ability.def, 50};
    default: return {ability.def, 30};
    }
}

// The abilities that count in the footballer's line.
std::vector<AbilityLosAngelesStruct> GetAbilitys(const User& user) {
    std::vector<AbilityLosAngelesStruct> abilitys;
    for (const auto& [id, ability] : user.AbilityManager->AbilityDic) {
        const AbilityConfig* row = FindConfig<AbilityConfigTable>(id);
        auto [use, goal] = row ? GetLeap(*row, user.Model->GetPositionType()) : Leap{};
        if (use <= 0) continue;
        int levels = ToInt(std::ceil(static_cast<float>(goal) / static_cast<float>(use)));
        abilitys.push_back({id, ability.GetUpToLevelExpTotal(ability.Level() + levels)});
    }
    return abilitys;
}

} // namespace

// --- The offer -------------------------------------------------------------------------------------------------

bool LosAngeles4am::IsEnd() const { return GameTime::NowTime >= EndTime; }

bool LosAngeles4am::IsBuffEffect() const { return BuffEndTime >= GameTime::NowTime; }

void LosAngeles4am::SetTrainInfo(std::vector<AbilityLosAngelesStruct> abilitys, int exp) {
    std::ranges::sort(abilitys, {}, [](const auto& ability) { return std::tuple(ability.TotalExp, ability.Id); });
    if (abilitys.size() > AbilityCount) abilitys.resize(AbilityCount);
    List.clear();
    for (const AbilityLosAngelesStruct& ability : abilitys) List.push_back(ability.Id);
    IsHandle = false;
    BeginTime = GameTime::NowTime;
    EndTime = BeginTime + 4 * GameConst::WEEK;
    GetExp = exp;
}

void LosAngeles4am::BeginTrain() {
    IsHandle = true;
    BuffBeginTime = GameTime::NowTime;
    BuffEndTime = BuffBeginTime + 3 * GameConst::WEEK;
}

void LosAngeles4am::CancelTrain() {
    IsHandle = true;
    BuffBeginTime = BuffEndTime = 0;
    EndTime = GameTime::NowTime;
}

int LosAngeles4am::GetRandAbility() const {
    return List.empty() ? 0 : List[static_cast<size_t>(XShake::GetPoint(static_cast<int>(List.size()) - 1))];
}

std::string LosAngeles4am::GetAbilitysName() const {
    std::vector<std::string> names;
    for (int id : List) names.push_back(AbilityMin{id}.GetName());
    return StringUtil::List(names);
}

// --- How the footballer comes to it ----------------------------------------------------------------------------

void UserTrainManager::TriggerLosAngeles4am() {
    const User& user = User::Instance();
    const Club* club = user.ClubManager->Club;
    if (!LosAngelesTrain.IsEnd() || !club) return;
    std::vector<AbilityLosAngelesStruct> abilitys = GetAbilitys(user);
    if (abilitys.empty()) return;
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club->LeagueId);
    int ofAbilitys = user.AbilityManager->GetTotalAbilityLevel() * 10;
    int exp = league ? ToInt(league->Prestige * ofAbilitys * club->GetPrestige()) : LosAngelesTrain.GetExp;
    LosAngelesTrain.SetTrainInfo(std::move(abilitys), exp);
    _user.AddMessage(LosAngeles4amMessage(LosAngelesTrain.GetAbilitysName()));
}

void UserTrainManager::DoLosAngeles4amTrain() {
    if (!LosAngelesTrain.IsOpen()) return;
    LosAngelesTrain.BeginTrain();
    int ability = LosAngelesTrain.GetRandAbility();
    _user.AddAbilityExp(ability, LosAngelesTrain.GetExp);
    _user.AddMessage(LosAngeles4amTrainResultMessage(ability, LosAngelesTrain.GetExp));
    AchievementManager::Instance().Check(AchievementId::LosAngeles4amTrain);
    _user.SaveData();
    Tavo::EventManager::Dispatch(EventConfig::RefreshMessage);
}

void UserTrainManager::CancelLosAngeles4amTrain() {
    if (!LosAngelesTrain.IsOpen()) return;
    LosAngelesTrain.CancelTrain();
    _user.SaveData();
    Tavo::EventManager::Dispatch(EventConfig::RefreshMessage);
}

} // namespace Kickvale
