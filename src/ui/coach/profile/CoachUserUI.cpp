/*
 * Supplies the profile page with the coach's own figures and keeps two trainer slots current. Both
 * slots are refreshed whenever the properties are set; a training event refreshes just one of them
 * and then draws the desk again.
 */
#include "ui/coach/profile/CoachUserUI.h"

#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachUserUI> entry{ScreenIds::CoachUserUI};

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

CoachUserUI::CoachUserUI() {
    Listen(EventConfig::PTTrain, [this](const EventArgs& args) {
        (args.Get<int>(0) == PTType::COACH_POWER ? powerTrainer : tacticsTrainer).Refresh();
        ShowDesk();
    });
}

void CoachUserUI::OnPropertiesSet() {
    ProfilePage::OnPropertiesSet();
    powerTrainer.Refresh();
    tacticsTrainer.Refresh();
}

Earnings CoachUserUI::GetEarnings() const {
    return {.salary = Me().UserModel->Salary,
            .money = Me().GetMoney(),
            .weeklyIncome = Me().GetWeekSalary(),
            .weeklyExpenses = Me().GetWeekMoneyCost()};
}

} // namespace Kickvale
