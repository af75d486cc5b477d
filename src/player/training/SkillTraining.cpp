#include "career/achievements/AchievementManager.h"
#include "career/results/ResultReports.h"
#include "data/common/GameTime.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "framework/EventManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"

#include <algorithm>

// The long trainings of single abilities.
namespace Kickvale {

using Tavo::EventManager;

namespace {

const SkillTrainConfig* Row(int skillId) { return FindConfig<SkillTrainConfigTable>(skillId); }

} // namespace

void UserTrainManager::InitSkill() {
    const PositionConfig* position = FindConfig<PositionConfigTable>(User::Instance().Model->Position);
    if (!position) return;
    const std::vector<int>& abilitys = position->GetInitAbilitys();
    for (const SkillTrainConfig& row : ConfigList<SkillTrainConfigTable>())
        if (std::ranges::find(abilitys, row.abilitys) != abilitys.end()) _skills[row.id].Id = row.id;
}

std::vector<const SkillTrain*> UserTrainManager::GetSortedSkills() const {
    std::vector<const SkillTrain*> sorted;
    for (const auto& [id, skill] : _skills) sorted.push_back(&skill);
    std::ranges::sort(sorted, {}, &SkillTrain::Id);
    return sorted;
}

const SkillTrain* UserTrainManager::GetTrainingSkill() const {
    for (const auto& [id, skill] : _skills)
        if (skill.State == UserSkillState::TRAINING) return &skill;
    return nullptr;
}

int UserTrainManager::GetTrainedSkillCount() const {
    return static_cast<int>(std::ranges::count_if(_skills, [](const auto& skill) {
        return skill.second.State == UserSkillState::COMPLETE || skill.second.State == UserSkillState::DOUBLE;
    }));
}

bool UserTrainManager::CheckSkillCanTrain(const SkillTrainConfig* config) const {
    return config && std::ranges::all_of(config->GetRequires(), [](const auto& required) {
               const UserAbility* ability = User::Instance().AbilityManager->GetAbility(required.first);
               return ability && ability->Level() >= required.second;
           });
}

void UserTrainManager::BeginSkill(int id) {
    SkillTrain* skill = Tavo::Find(_skills, id);
    const SkillTrainConfig* config = Row(id);
    if (!skill || skill->State != UserSkillState::UNTRAINED || !CheckSkillCanTrain(config) || !_user.CheckNotRetired())
        return;
    skill->State = UserSkillState::TRAINING;
    skill->BeginTime = GameTime::NowTime;
    skill->EndTime = skill->BeginTime + int64_t{config->trainTime} * GameConst::DAY;
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SkillTrainUI);
    EventManager::Dispatch(EventConfig::SkillTrain);
    _user.SaveData();
}

void UserTrainManager::CheckSkillComplete(int days) {
    const SkillTrain* training = GetTrainingSkill();
    const SkillTrainConfig* config = training ? Row(training->Id) : nullptr;
    if (!config) return;
    User::Instance().DelHP(static_cast<float>(days * config->hpSpend) / 7);
    if (GameTime::NowTime < training->EndTime) return;
    if (auto done = Complete(_skills[training->Id], *config))
        ResultReports::Instance().AddSkillCompleteUIItem(done->SkillId, done->OldLevel, done->NewLevel, done->TotalExp);
}

// Returns nothing when the footballer lacks the ability.
std::optional<SkillCompleteProperties> UserTrainManager::Complete(SkillTrain& skill, const SkillTrainConfig& config) {
    skill.State = UserSkillState::COMPLETE;
    const UserAbility* ability = User::Instance().AbilityManager->GetAbility(config.abilitys);
    if (!ability) return {};
    int oldLevel = ability->Level(), exp = config.expBase * config.trainTime;
    _user.AddAbilityExp(ability->Id, exp);
    AchievementManager::Instance().Check(AchievementId::SkillTrainCountInLife, Tavo::EventArgs(GetTrainedSkillCount()));
    return SkillCompleteProperties{skill.Id, oldLevel, ability->Level(), exp};
}

void UserTrainManager::SpeedUpSkill() {
    const SkillTrain* skill = GetTrainingSkill();
    if (!skill || skill->Speedup || !Row(skill->Id)) return;
    User::Instance().Buy(IAPOperation::SKILL_SPEED_UP, IAPConst::SKILL_TIME_REDUCE,
                         [this, id = skill->Id] { SpeedUp(id); });
}

void UserTrainManager::SpeedUp(int skillId) {
    SkillTrain& skill = _skills[skillId];
    if (skill.State != UserSkillState::TRAINING) // it was finished meanwhile
        return Person::GiveBack(IAPOperation::SKILL_SPEED_UP, IAPConst::SKILL_TIME_REDUCE);
    int64_t oldEnd = skill.EndTime;
    skill.Speedup = true;
    if (oldEnd - GameTime::NowTime > GameConst::SKILL_SPEED_UP_TICK) {
        skill.EndTime -= GameConst::SKILL_SPEED_UP_TICK;
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(LangID::SPEEDUP));
        EventManager::Dispatch(EventConfig::SkillSpeedUp, oldEnd, skill.EndTime);
    } else {
        CompleteNow(skill);
    }
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SkillSpeedUpUI);
    _user.SaveData();
}

void UserTrainManager::CompleteNow(SkillTrain& skill) {
    auto done = Complete(skill, *Row(skill.Id));
    if (!done) return;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SkillCompleteUI, *done);
    EventManager::Dispatch(EventConfig::SkillSpeedUpComplete);
}

void UserTrainManager::DevFinishSkill() {
    const SkillTrain* skill = GetTrainingSkill();
    if (skill && Row(skill->Id)) CompleteNow(_skills[skill->Id]);
}

void UserTrainManager::DoDoubleSkillExp(int skillId, int oldLevel, int totalExp) {
    SkillTrain* skill = Tavo::Find(_skills, skillId);
    const SkillTrainConfig* config = Row(skillId);
    const UserAbility* ability = config ? User::Instance().AbilityManager->GetAbility(config->abilitys) : nullptr;
    if (!skill || skill->State != UserSkillState::COMPLETE || !ability) return;
    _user.AddAbilityExp(ability->Id, totalExp);
    skill->State = UserSkillState::DOUBLE;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SkillCompleteDoubleUI,
                           SkillCompleteProperties{skillId, oldLevel, ability->Level(), totalExp});
    _user.SaveData();
}

} // namespace Kickvale
