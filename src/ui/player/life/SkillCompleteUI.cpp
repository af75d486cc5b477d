/*
 * Shows what a course has brought and sells a doubling of its experience. The first page locks its
 * buttons during the purchase, then hides and lets the train manager apply the doubling; a failed
 * purchase unlocks them again. Both pages write their common lines through ShowResult, which takes
 * the experience separately because the second page shows twice the amount.
 */
#include "ui/player/life/SkillCompleteUI.h"

#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "player/person/User.h"
#include "player/training/UserTrainManager.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Faces.h"
#include "world/IPlayer.h"

namespace Kickvale {

namespace {

// Sample: one of the footballer's courses, as if it had just ended.
template <int NewLevel>
std::optional<SkillCompleteProperties> Sample() {
    const auto skills = User::Instance().TrainManager->GetSortedSkills();
    // A footballer without courses gives no sample.
    if (skills.empty()) return {};
    return SkillCompleteProperties{skills.front()->Id, 42, NewLevel, 13'500};
}

const ScreenEntry<SkillCompleteUI> entry{ScreenIds::SkillCompleteUI, Sample<47>};
const ScreenEntry<SkillCompleteDoubleUI> doubled{ScreenIds::SkillCompleteDoubleUI, Sample<52>};

void ShowResult(const SkillTrainConfig& row, const SkillCompleteProperties& skill, int exp, const Text& title,
                const View& result) {
    title.SetText(row.name());
    result.Set("ability", AbilityMin{row.abilitys}.GetName());
    result.Set("exp", Lang::Get(LangID::EXP, {{"Gain", "+" + StringUtil::Grouped(exp)}}));
    result.Set("before", LevelString(skill.OldLevel));
    result.Set("after", LevelString(skill.NewLevel));
}

} // namespace

SkillCompleteUI::SkillCompleteUI() {
    diamondBtn.OnClick([this] { OnDouble(); });
    Listen(DiamondServiceManager::DiamondChanged, [this] { diamondBtn.SetPrice(IAPConst::SKILL_EXP_DOUBLE); });
}

void SkillCompleteUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    diamondBtn.SetPrice(IAPConst::SKILL_EXP_DOUBLE);
    // Comes before the row is looked up, so that the page can be closed even if the skill is
    // unknown, and undoes a lock left by an earlier purchase.
    SetAnswered(true);
    const auto* row = FindConfig<SkillTrainConfigTable>(Properties().SkillId);
    if (!row) return;
    ShowResult(*row, Properties(), Properties().TotalExp, titleText, result);
    Set("himself", OwnBust());
    Set("skill", row->id);
    skillIconImage.SetPicture(ResPath::SKILL_ICON, row->icon);
}

// Blocks the buttons until the purchase has been answered, because the doubled result takes the place of this page in
// the queue.
void SkillCompleteUI::OnDouble() {
    SetAnswered(false);
    User::Instance().Buy(
        IAPOperation::SKILL_EXP_DOUBLE, IAPConst::SKILL_EXP_DOUBLE,
        [this, skill = Properties()] {
            Hide();
            User::Instance().TrainManager->DoDoubleSkillExp(skill.SkillId, skill.OldLevel, skill.TotalExp);
        },
        [this] { SetAnswered(true); });
}

void SkillCompleteUI::SetAnswered(bool isAnswered) const {
    for (const Button* button : std::initializer_list<const Button*>{&diamondBtn, &btn, &closeBtn})
        button->SetInteractable(isAnswered && !button->Is("lacking"));
}

void SkillCompleteDoubleUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("himself", OwnBust());
    // The properties hold the single amount: 13,500 is shown as a gain of 27,000.
    if (const auto* row = FindConfig<SkillTrainConfigTable>(Properties().SkillId))
        ShowResult(*row, Properties(), 2 * Properties().TotalExp, titleText, result);
}

} // namespace Kickvale
