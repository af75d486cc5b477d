/*
 * Runs the footballer's courses, from the choice that his position allows to the experience at the
 * end. Each entry of _skills moves from UNTRAINED to TRAINING and COMPLETE, and to DOUBLE if the
 * experience is given a second time. InitSkill must fill the map first, because BeginSkill looks
 * its course up there and does nothing for one it can't find. A course ends in CheckSkillComplete
 * as days pass, or in CompleteNow between turns; both go through Complete, which gives the
 * experience.
 */
#include "player/training/SkillTraining.h"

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

#include <algorithm>

namespace Kickvale {

using Tavo::EventManager;

namespace {

User& Me() { return User::Instance(); }
const SkillTrainConfig* Row(int skillId) { return FindConfig<SkillTrainConfigTable>(skillId); }

} // namespace

// Adds nothing while the position has no row. An entry that already exists keeps its state, as
// only its Id is written.
void SkillTraining::InitSkill() {
    const PositionConfig* position = FindConfig<PositionConfigTable>(Me().Model->Position);
    if (!position) return;
    const std::vector<int>& abilitys = position->GetInitAbilitys();
    for (const SkillTrainConfig& row : ConfigList<SkillTrainConfigTable>())
        if (std::ranges::find(abilitys, row.abilitys) != abilitys.end()) _skills[row.id].Id = row.id;
}

std::vector<const SkillTrain*> SkillTraining::GetSortedSkills() const {
    std::vector<const SkillTrain*> sorted;
    for (const auto& [id, skill] : _skills) sorted.push_back(&skill);
    std::ranges::sort(sorted, {}, &SkillTrain::Id);
    return sorted;
}

const SkillTrain* SkillTraining::GetTrainingSkill() const {
    for (const auto& [id, skill] : _skills)
        if (skill.State == UserSkillState::TRAINING) return &skill;
    return nullptr;
}

int SkillTraining::GetTrainedSkillCount() const {
    return static_cast<int>(std::ranges::count_if(_skills, [](const auto& skill) {
        // A doubled course was completed once as well; without DOUBLE here the count would drop
        // when the experience is doubled.
        return skill.second.State == UserSkillState::COMPLETE || skill.second.State == UserSkillState::DOUBLE;
    }));
}

bool SkillTraining::CheckSkillCanTrain(const SkillTrainConfig* config) const {
    // Each requirement is an ability id with the lowest level that will do. An ability that he
    // lacks fails it, and a course without requirements passes.
    return config && std::ranges::all_of(config->GetRequires(), [](const auto& required) {
               const UserAbility* ability = Me().AbilityManager->GetAbility(required.first);
               return ability && ability->Level() >= required.second;
           });
}

bool SkillTraining::CanBeginSkill() const {
    return !GetTrainingSkill() && std::ranges::any_of(_skills, [this](const auto& skill) {
        return skill.second.State == UserSkillState::UNTRAINED && CheckSkillCanTrain(Row(skill.first));
    });
}

void SkillTraining::BeginSkill(int id) {
    SkillTrain* skill = Tavo::Find(_skills, id);
    const SkillTrainConfig* config = Row(id);
    // UNTRAINED keeps a finished course from being taken again. CheckSkillCanTrain also refuses a
    // null config, which the lines below rely on.
    if (!skill || skill->State != UserSkillState::UNTRAINED || !CheckSkillCanTrain(config) || !Me().CheckNotRetired())
        return;
    skill->State = UserSkillState::TRAINING;
    skill->BeginTime = GameTime::NowTime;
    // The days are widened to 64 bits first, so the product is not computed in int.
    skill->EndTime = GameTime::NowTime + int64_t{config->trainTime} * GameConst::DAY;
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SkillTrainUI);
    EventManager::Dispatch(EventConfig::SkillTrain);
    Me().SaveData();
}

void SkillTraining::CheckSkillComplete(int days) {
    const SkillTrain* training = GetTrainingSkill();
    const SkillTrainConfig* config = training ? Row(training->Id) : nullptr;
    if (!config) return;
    // hpSpend is the cost of a week: 14 over 3 days takes 6. It is taken before the end is
    // checked, so the turn that finishes the course costs its full days too.
    Me().DelHP(static_cast<float>(days * config->hpSpend) / 7);
    if (GameTime::NowTime < training->EndTime) return;
    if (auto done = Complete(_skills[training->Id], *config))
        ResultReports::Instance().AddSkillCompleteUIItem(done->SkillId, done->OldLevel, done->NewLevel, done->TotalExp);
}

// Returns nothing when the footballer lacks the ability.
std::optional<SkillCompleteProperties> SkillTraining::Complete(SkillTrain& skill, const SkillTrainConfig& config) {
    // Set before the achievement below counts the trained courses, so this one is included. It
    // stays set when the ability is missing, and the course then ends without experience.
    skill.State = UserSkillState::COMPLETE;
    const UserAbility* ability = Me().AbilityManager->GetAbility(config.abilitys);
    if (!ability) return {};
    // The old level has to be read before the experience is added, as the same ability shows the
    // new one afterwards. An expBase of 20 over a trainTime of 90 gives 1800.
    int oldLevel = ability->Level(), exp = config.expBase * config.trainTime;
    Me().AddAbilityExp(ability->Id, exp, false);
    AchievementManager::Instance().Check(AchievementId::SkillTrainCountInLife, Tavo::EventArgs(GetTrainedSkillCount()));
    return SkillCompleteProperties{skill.Id, oldLevel, ability->Level(), exp};
}

void SkillTraining::SpeedUpSkill() {
    const SkillTrain* skill = GetTrainingSkill();
    if (!skill || skill->Speedup || !Row(skill->Id)) return;
    // Carries the id and not the pointer, so SpeedUp looks the course up again and sees the state
    // it has once the purchase is through.
    Me().Buy(IAPOperation::SKILL_SPEED_UP, IAPConst::SKILL_TIME_REDUCE, [this, id = skill->Id] { SpeedUp(id); });
}

void SkillTraining::SpeedUp(int skillId) {
    SkillTrain& skill = _skills[skillId];
    if (skill.State != UserSkillState::TRAINING) // it was finished meanwhile
        return Person::GiveBack(IAPOperation::SKILL_SPEED_UP, IAPConst::SKILL_TIME_REDUCE);
    int64_t oldEnd = skill.EndTime;
    // Makes SpeedUpSkill refuse a second purchase for the same course.
    skill.Speedup = true;
    // Were the cut 7 days, a course with 10 days left would keep 3, while one with 7 or fewer
    // would be completed now.
    if (oldEnd - GameTime::NowTime > GameConst::SKILL_SPEED_UP_TICK) {
        skill.EndTime -= GameConst::SKILL_SPEED_UP_TICK;
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::TipsUI, TipProperties(LangID::SPEEDUP));
        EventManager::Dispatch(EventConfig::SkillSpeedUp, oldEnd, skill.EndTime);
    } else {
        CompleteNow(skill);
    }
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::SkillSpeedUpUI);
    Me().SaveData();
}

// The row must exist, since it is dereferenced unchecked; SpeedUpSkill and DevFinishSkill test it
// beforehand. When Complete finds no ability, the course is over but no screen opens.
void SkillTraining::CompleteNow(SkillTrain& skill) {
    auto done = Complete(skill, *Row(skill.Id));
    if (!done) return;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SkillCompleteUI, *done);
    EventManager::Dispatch(EventConfig::SkillSpeedUpComplete);
}

void SkillTraining::DevFinishSkill() {
    const SkillTrain* skill = GetTrainingSkill();
    if (skill && Row(skill->Id)) CompleteNow(_skills[skill->Id]);
}

void SkillTraining::DoDoubleSkillExp(int skillId, int oldLevel, int totalExp) {
    SkillTrain* skill = Tavo::Find(_skills, skillId);
    const SkillTrainConfig* config = Row(skillId);
    const UserAbility* ability = config ? Me().AbilityManager->GetAbility(config->abilitys) : nullptr;
    // Only a COMPLETE course passes, and it becomes DOUBLE below, so its experience can be doubled
    // once at most.
    if (!skill || skill->State != UserSkillState::COMPLETE || !ability) return;
    Me().AddAbilityExp(ability->Id, totalExp, false);
    skill->State = UserSkillState::DOUBLE;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SkillCompleteDoubleUI,
                           SkillCompleteProperties{skillId, oldLevel, ability->Level(), totalExp});
    Me().SaveData();
}

} // namespace Kickvale
