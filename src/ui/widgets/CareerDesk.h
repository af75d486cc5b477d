#pragma once

#include "career/club/ClubRelation.h"
#include "ui/Screens.h"

namespace Kickvale {

// What the footballer or coach earns.
struct Earnings {
    int salary = 0; // by his contract, or by his last one without a club
    double money = 0;
    int64_t weeklyIncome = 0, weeklyExpenses = 0;
};

// The upper half of a profile in either career: who is played, his money, and buttons for all that he can ask for.
class CareerDesk : public Layout {
public:
    CareerDesk(const Layout& owner, std::string_view id);

    void Show(Earnings earnings);

private:
    Image portrait{*this, "portrait"}, clubIcon{*this, "clubIcon"};
    Text nameText{*this, "nameText"}, clubNameText{*this, "clubNameText"}, weeklySalaryText{*this, "weeklySalaryText"};
    Text coinText{*this, "coinText"}, weeklyIncomeText{*this, "weeklyIncomeText"},
        weeklyExpensesText{*this, "weeklyExpensesText"};
    Button payRiseBtn{*this, "payRiseBtn"}, transferBtn{*this, "transferBtn"}, talkBtn{*this, "talkBtn"},
        summaryBtn{*this, "summaryBtn"}, returnBtn{*this, "returnBtn"};
};

} // namespace Kickvale
