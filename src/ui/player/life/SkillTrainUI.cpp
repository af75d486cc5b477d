#include "ui/player/life/SkillTrainUI.h"

#include "data/common/AppEventManager.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "data/world/IPlayer.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"

#include <algorithm>

namespace Kickvale {

namespace {

const ScreenEntry<SkillTrainUI> entry{ScreenIds::SkillTrainUI};

UserTrainManager& Training() { return *User::Instance().TrainManager; }

// The first requirement that the footballer does not meet; a level of 0 when he meets all.
AbilityMin WhatIsMissing(const SkillTrainConfig& row) {
    for (const auto& [ability, level] : row.GetRequires())
        if (User::Instance().Model->GetAbilityLevel(ability) < level) return {ability, level};
    return {};
}

// The present course comes first, then the others by the levels that they still need. Finished ones come last.
int PlaceInList(const SkillTrain* skill) {
    if (skill->State == UserSkillState::TRAINING) return -1;
    const auto* row = FindConfig<SkillTrainConfigTable>(skill->Id);
    if (!row || skill->State != UserSkillState::UNTRAINED) return GameConst::ABILITY_MAX_LEVEL;
    AbilityMin missing = WhatIsMissing(*row);
    return missing.Level ? missing.Level - User::Instance().Model->GetAbilityLevel(missing.Id) : 0;
}

// How many levels the course brings, begun now or at the level that opens it.
int CountLevels(const SkillTrainConfig& row, int opensAt) {
    const UserAbility* own = User::Instance().AbilityManager->GetAbility(row.abilitys);
    if (!own) return 0;
    UserAbility learnt(own->Id, own->TotalExp);
    learnt.AddExp(learnt.GetUpToLevelExpTotal(opensAt));
    int before = learnt.Level();
    learnt.AddExp(row.expBase * row.trainTime);
    return learnt.Level() - before;
}

// If a course is under way already, only tells the player when it ends.
void Begin(int id) {
    const SkillTrain* present = Training().GetTrainingSkill();
    if (!present) return Training().BeginSkill(id);
    ErrorTips::Show(
        Lang::Get(LangID::ErrorSkillHave) + " " +
        Lang::Get(LangID::CourseEndsOn, {{"Date", GlobalizationResource::GetDateString(present->EndTime)}}));
}

} // namespace

void SkillTrainRow::Show(const SkillTrain* skill, int) {
    const auto* row = FindConfig<SkillTrainConfigTable>(skill->Id);
    if (!row) return;
    bool isNew = skill->State == UserSkillState::UNTRAINED;
    bool isOpen = isNew && Training().CheckSkillCanTrain(row);
    AbilityMin missing = isNew && !isOpen ? WhatIsMissing(*row) : AbilityMin();
    Set("phase", isOpen                                     ? "open"
                 : isNew                                    ? "closed"
                 : skill->State == UserSkillState::TRAINING ? "training"
                                                            : "complete");
    nameText.SetText(row->name());
    icon.SetPicture(ResPath::SKILL_ICON, row->icon);
    Set("needed", missing.Level);
    Set("reached", missing.Level ? User::Instance().Model->GetAbilityLevel(missing.Id) : 0);
    desText.SetText(missing.Level ? Lang::Get(LangID::AbilityOpenDescText, {{"AbilityName", missing.GetName()},
                                                                            {"Level", std::to_string(missing.Level)}})
                                  : row->desc());
    Set("ability", AbilityMin{row->abilitys}.GetName());
    Set("experience", StringUtil::Grouped(row->expBase * row->trainTime));
    Set("levels", CountLevels(*row, missing.Id == row->abilitys ? missing.Level : 0));
    Set("time", TimeStamp::GetWeekString(int64_t{row->trainTime} * GameConst::DAY));
    btn.SetText(Lang::Get(LangID::TextTrain));
    btn.OnClick([id = skill->Id] { Begin(id); });
}

void SkillTrainUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::SkillTrain);
    std::vector<const SkillTrain*> skills = Training().GetSortedSkills();
    std::ranges::stable_sort(skills, {}, PlaceInList);
    list.SetData(skills);
}

} // namespace Kickvale
