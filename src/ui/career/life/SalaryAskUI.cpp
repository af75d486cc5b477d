#include "ui/career/life/SalaryAskUI.h"

#include "career/results/ScreenProperties.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/PlayModel.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "ui/common/AudioManager.h"
#include "ui/common/CurrentClubs.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<SalaryAskUI> entry{ScreenIds::SalaryAskUI};

bool IsCoach() { return PlayModel::Type == PlayModelType::Coach; }

// Ratings of a footballer, wins of a coach.
std::pair<LangID, std::string_view> Performance() {
    constexpr std::pair<LangID, std::string_view> common{LangID::Commonly, "#20e825"}, good{LangID::Good, "#20e825"},
        excellent{LangID::Excellent, "#20d3e8"};
    if (IsCoach()) {
        int wins = CoachUser::Instance().ClubManager->ApplySalaryAdjustmentPerformance();
        return wins >= 5 ? excellent : wins == 4 ? good : common;
    }
    double rating = User::Instance().ClubManager->ApplySalaryAdjustmentPerformance();
    return rating >= 9 ? excellent : rating > 8 ? good : common;
}

} // namespace

SalaryAskUI::SalaryAskUI() : Panel(ScreenIds::SalaryAskUI) {
    confirmBtn.OnClick([this] { OnConfirm(); });
    laterBtn.OnClick([this] { Hide(); });
}

void SalaryAskUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    int percentage = CurrentClubs().ApplySalaryAdjustmentSuccessPercentage();
    auto [word, color] = Performance();
    salaryText.SetText(Amount(Person::Current()->GetSalary()) + Lang::Get(LangID::EveryWeek));
    performanceText.SetText(ColorString::GetColorString(color, Lang::Get(word)));
    successRatioText.SetText(Lang::Get(percentage >= 100  ? LangID::ExtremelyHigh
                                       : percentage >= 80 ? LangID::High
                                       : percentage <= 0  ? LangID::Low
                                                          : LangID::Secondary));
}

void SalaryAskUI::OnConfirm() {
    int salary = CurrentClubs().ApplySalaryAdjustment();
    Hide();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::UserSalaryResultUI, UserSalaryResultProperties{salary});
}

} // namespace Kickvale
