/*
 * Shows how a pay request ended: the salary in the properties picks title and look, and the
 * confirm button hides the panel.
 */
#include "ui/career/life/UserSalaryResultUI.h"

#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserSalaryResultUI> entry{ScreenIds::UserSalaryResultUI,
                                            [] { return UserSalaryResultProperties{182'500}; },
                                            [] { return UserSalaryResultProperties{}; }};

} // namespace

UserSalaryResultUI::UserSalaryResultUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

void UserSalaryResultUI::OnPropertiesSet() {
    // No separate flag says how it went: 182,500 counts as success, 0 or less as failure, and the
    // weekly amount is written either way.
    bool success = Properties().salary > 0;
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("success", success);
    titleText.SetText(Lang::Get(success ? LangID::SalaryAdjustmentSucceeded : LangID::SalaryAdjustmentFailed));
    salaryText.SetText(Lang::Get(LangID::EveryWeek, {{"Money", Amount(Properties().salary)}}));
}

} // namespace Kickvale
