#include "ui/coach/profile/CoachUserUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserModel.h"
#include "data/constants/LangID.h"
#include "ui/modes/CareerMode.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachUserUI> entry{ScreenIds::CoachUserUI};

CoachUser& Me() { return CoachUser::Instance(); }

} // namespace

CoachUserUI::CoachUserUI() {
    for (std::string_view change : {EventConfig::MainUIRedPoint, EventConfig::Money, EventConfig::Club})
        Listen(change, [this] { ShowDesk(); });
    Listen(EventConfig::PTTrain, [this](const EventArgs& args) {
        (args.Get<int>(0) == PTType::COACH_POWER ? powerTrainer : tacticsTrainer).Refresh();
        ShowDesk();
    });
}

void CoachUserUI::OnPropertiesSet() {
    ShowDesk();
    powerTrainer.Refresh();
    tacticsTrainer.Refresh();
    content.SetData(CareerMode::Current().Abilities());
}

void CoachUserUI::ShowDesk() {
    desk.Show(*Me().ClubManager, LangID::FreeCoach,
              {.salary = Me().UserModel->Salary,
               .money = Me().GetMoney(),
               .weeklyIncome = Me().GetWeekSalary(),
               .weeklyExpenses = Me().GetWeekMoneyCost()});
}

} // namespace Kickvale
