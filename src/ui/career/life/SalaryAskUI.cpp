/*
 * Lets the player ask for a higher salary after seeing the current one, his form and the chance in
 * words. Opening the page only reads these values; the request itself is made on confirming, and
 * another screen shows its result.
 */
#include "ui/career/life/SalaryAskUI.h"

#include "career/results/ScreenProperties.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<SalaryAskUI> entry{ScreenIds::SalaryAskUI};

ClubRelation& Clubs() { return CareerMode::Current().Clubs(); }

// Any form other than excellent or good gets the ordinary word.
LangID WordFor(Form form) {
    return form == Form::Excellent ? LangID::Excellent : form == Form::Good ? LangID::Good : LangID::Commonly;
}

// 100 is extremely high and 80 to 99 is high. Everything below shares one word, so 79 and 10 read
// the same.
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
    salaryText.SetText(Lang::Get(LangID::EveryWeek, {{"Money", Amount(Person::Current()->GetSalary())}}));
    performanceText.SetText(Lang::Get(WordFor(CareerMode::Current().GetForm())));
    successRatioText.SetText(Lang::Get(WordForChance(Clubs().ApplySalaryAdjustmentSuccessPercentage())));
}

void SalaryAskUI::OnConfirm() {
    int salary = Clubs().ApplySalaryAdjustment();
    // Closes before the result opens, so the two pages do not overlap.
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSalaryResultUI, UserSalaryResultProperties{salary});
}

} // namespace Kickvale
