#include "ui/career/life/SalaryAskUI.h"

#include "career/results/ScreenProperties.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<SalaryAskUI> entry{ScreenIds::SalaryAskUI};

ClubRelation& Clubs() { return CareerMode::Current().Clubs(); }

LangID WordFor(Form form) {
    return form == Form::Excellent ? LangID::Excellent : form == Form::Good ? LangID::Good : LangID::Commonly;
}

LangID WordForChance(int percentage) {
    return percentage >= 100 ? LangID::ExtremelyHigh : percentage >= 80 ? LangID::High : LangID::Secondary;
}

} // namespace

SalaryAskUI::SalaryAskUI() {
    confirmBtn.OnClick([this] { OnConfirm(); });
    laterBtn.OnClick([this] { Hide(); });
}

void SalaryAskUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    using Trust = GoodFeelingConst;
    ClubRelation& clubs = Clubs();
    salaryText.SetText(Lang::Get(LangID::EveryWeek, {{"Money", Amount(Person::Current()->GetSalary())}}));
    Set("isJudged", CareerMode::Current().words.isJudged);
    performanceText.SetText(Lang::Get(WordFor(CareerMode::Current().GetForm())));
    successRatioText.SetText(Lang::Get(WordForChance(clubs.ApplySalaryAdjustmentSuccessPercentage())));
    Set("trust", clubs.ClubGoodFeeling);
    Set("trustOfYes", Trust::APPLY_SALARY_ADJUSTMENT_SUCCESS);
    Set("trustOfNo", Trust::APPLY_SALARY_ADJUSTMENT_FAIL);
}

void SalaryAskUI::OnConfirm() {
    int salary = Clubs().ApplySalaryAdjustment();
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSalaryResultUI, UserSalaryResultProperties{salary});
}

} // namespace Kickvale
