/*
 * Asks whether to shorten the present course for diamonds. The question, the price and the button
 * use the same constant, so they agree. The purchase itself is left to the train manager.
 */
#include "ui/player/life/SkillSpeedUpUI.h"

#include "data/common/GameTime.h"
#include "data/constants/GameConst.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "player/person/User.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<SkillSpeedUpUI> entry{ScreenIds::SkillSpeedUpUI};

} // namespace

SkillSpeedUpUI::SkillSpeedUpUI() {
    cancelBtn.OnClick([this] { Hide(); });
    diamondBtn.OnClick([] { User::Instance().TrainManager->SpeedUpSkill(); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { diamondBtn.SetPrice(IAPConst::SKILL_TIME_REDUCE); });
}

void SkillSpeedUpUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    const SkillTrain* course = User::Instance().TrainManager->GetTrainingSkill();
    // True when the remaining time is no longer than one speed-up, so that a single purchase
    // covers it; an equal remainder counts too. Without a course it is false.
    Set("endsToday", course && course->EndTime - GameTime::NowTime <= GameConst::SKILL_SPEED_UP_TICK);
    Set("price", IAPConst::SKILL_TIME_REDUCE);
    Set("question", Lang::Get(LangID::SPEEDUPCOST, {{"Diamond", std::to_string(IAPConst::SKILL_TIME_REDUCE)}}));
    diamondBtn.SetPrice(IAPConst::SKILL_TIME_REDUCE);
}

} // namespace Kickvale
