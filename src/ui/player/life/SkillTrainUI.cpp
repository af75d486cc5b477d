/*
 * Lists the skill courses with their state and starts one on a click. Each row works out whether
 * its course is open, closed, under way or complete, and a closed one names the first ability that
 * is too low. Begin allows one course at a time.
 */
#include "ui/player/life/SkillTrainUI.h"

#include "data/common/AppEventManager.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"
#include "world/IPlayer.h"

namespace Kickvale {

namespace {

const ScreenEntry<SkillTrainUI> entry{ScreenIds::SkillTrainUI};

UserTrainManager& Training() { return *User::Instance().TrainManager; }

// The first requirement that the footballer does not meet; a level of 0 when he meets all.
AbilityMin WhatIsMissing(const SkillTrainConfig& row) {
    // A level equal to the requirement is enough: 40 meets 40, while 39 is reported as missing.
    for (const auto& [ability, level] : row.GetRequires())
        if (User::Instance().Model->GetAbilityLevel(ability) < level) return {ability, level};
    return {};
}

void Begin(int id) {
    // Tested at the click, not when the row is drawn, since a course may have begun in the
    // meantime.
    if (Training().GetTrainingSkill()) ErrorTips::Show(LangID::ErrorSkillHave);
    else Training().BeginSkill(id);
}

} // namespace

void SkillTrainRow::Show(const SkillTrain* skill, int) {
    const auto* row = FindConfig<SkillTrainConfigTable>(skill->Id);
    if (!row) return;
    bool isNew = skill->State == UserSkillState::UNTRAINED;
    bool isOpen = isNew && Training().CheckSkillCanTrain(row);
    // A course can be closed though no ability is missing. The level is then 0, and the row shows
    // its usual description.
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
    // Widened before the multiplication, so that a long course cannot overflow an int.
    Set("time", TimeStamp::GetWeekString(int64_t{row->trainTime} * GameConst::DAY));
    btn.SetText(Lang::Get(LangID::TextTrain));
    // Set on each Show, so the button begins the course now in the row; the id is copied and the
    // handler does not rely on the pointer.
    btn.OnClick([id = skill->Id] { Begin(id); });
}

void SkillTrainUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    AppEventManager::RewardVideoAdButtonShowed(VideoId::SkillTrain);
    list.SetData(Training().GetSortedSkills());
}

} // namespace Kickvale
