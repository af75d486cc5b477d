#include "ui/career/life/SalaryAskUI.h"

#include "career/results/ScreenProperties.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<SalaryAskUI> entry{ScreenIds::SalaryAskUI};

ClubRelation& Clubs() { return CareerMode::Current().Clubs(); }

} // namespace

SalaryAskUI::SalaryAskUI() {
    confirmBtn.OnClick([this] { OnConfirm(); });
    laterBtn.OnClick([this] { Hide(); });
}

void SalaryAskUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    using Trust = GoodFeelingConst;
    ClubRelation& clubs = Clubs();
    int percentage = clubs.ApplySalaryAdjustmentSuccessPercentage();
    salaryText.SetText(Lang::Get(LangID::EveryWeek, {{"Money", Amount(Person::Current()->GetSalary())}}));
    Set("form", int(CareerMode::Current().GetForm()));
    Set("isJudged", CareerMode::Current().words.isJudged);
    Set("chances", percentage);
    Set("hadRise", clubs.HadRiseThisYear());
    successRatioText.SetText(percentage > 0 ? StringUtil::Percent(std::min(percentage, 100)) : Lang::Get(LangID::None));
    Set("trust", clubs.ClubGoodFeeling);
    Set("trustOfYes", Trust::APPLY_SALARY_ADJUSTMENT_SUCCESS);
    Set("trustOfNo", Trust::APPLY_SALARY_ADJUSTMENT_FAIL);
    helpText.SetText(clubs.GetRiseAdvice());
    confirmBtn.SetInteractable(percentage > 0); // a certain refusal would only cost trust
}

void SalaryAskUI::OnConfirm() {
    int salary = Clubs().ApplySalaryAdjustment();
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSalaryResultUI, UserSalaryResultProperties{salary});
}

} // namespace Kickvale
