/*
 * Fills the footballer's own profile: the base page first, then his fame and his six attributes.
 * GetEarnings supplies the money figures of the profile, and everything is read from User and its
 * model.
 */
#include "ui/player/profile/UserUI.h"

#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserUI> entry{ScreenIds::UserUI};

User& Me() { return User::Instance(); }

} // namespace

void UserUI::OnPropertiesSet() {
    ProfilePage::OnPropertiesSet();
    ShowFame();
    ShowAttributes();
}

Earnings UserUI::GetEarnings() const {
    return {.salary = Me().Model->Salary,
            .money = Me().GetMoney(),
            .weeklyIncome = Me().GetWeekSalary(),
            .weeklyExpenses = Me().GetWeekMoneyCost()};
}

// A level begins with one fan more than its row says. At the highest level the bar is full.
void UserUI::ShowFame() {
    constexpr double Time = 0.3;
    int fans = Me().Model->Fans;
    const auto& levels = ConfigList<UserPrestigeConfgTable>();
    // Needs rows in ascending order of totalFans. With rows at 0, 100 and 300, 100 fans still fill
    // the first level (100/100), while 101 begin the second at 1/200.
    auto next = std::ranges::find_if(levels, [&](const UserPrestigeConfig& level) { return level.totalFans >= fans; });
    // No row lies below these fans, so there is no level to step back to; texts and bar stay as
    // they are.
    if (next == levels.begin()) return;
    const UserPrestigeConfig& level = *std::prev(next);
    bool isTop = next == levels.end();

    fansText.SetText(StringUtil::Grouped(fans));
    prestigeText.SetText(level.name());
    nextText.SetText(isTop ? std::string() : next->name());
    // A fill still running from an earlier opening would work against the new one.
    Tween::KillAll(prestigeProgress);
    prestigeProgress.SetFill(0);
    double part = isTop ? 1 : double(fans - level.totalFans) / (next->totalFans - level.totalFans);
    Fill(prestigeProgress, part, Time).Play();
}

void UserUI::ShowAttributes() {
    std::vector<std::pair<std::string, int>> sums;
    std::array<std::string, 6> names = PropertyNamesLogic::GetPlayerPropertyNames();
    // Names and ChartAttributes are matched by index, so both must keep the same order.
    for (size_t i = 0; i < names.size(); ++i)
        sums.emplace_back(names[i], Me().Model->GetAbilityAttribute(UserModel::ChartAttributes[i], false));
    attributes.SetData(sums);
}

} // namespace Kickvale
