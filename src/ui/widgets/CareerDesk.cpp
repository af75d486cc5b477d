/*
 * Connects the buttons once, in the constructor, and writes the state of the running career into
 * texts, pictures and layout values whenever Show is called. The two requests to the club are
 * checked when their button is touched, not in Show, so they go by the career of that moment. A
 * request that passes opens its panel through an event; the talk and summary buttons open theirs
 * without a check.
 */
#include "ui/widgets/CareerDesk.h"

#include "career/turn/Calendar.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "ui/common/ReturnToSaves.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

void Open(std::string_view screen) { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); }

const CareerMode& Career() { return CareerMode::Current(); }
const ClubRelation& Clubs() { return Career().Clubs(); }

void AskForMore() {
    if (!Clubs().GetClub() || Career().Days().IsTimeToRetire())
        return ErrorTips::Show(Career().NoClubNotice(Career().words.noRise));
    if (Clubs().CheckCanSalaryAdjustment()) Open(ScreenIds::SalaryAskUI);
}

void AskToLeave() {
    // 0 means that the move is allowed. A code without a case of its own gets the last tip, so a
    // new reason needs a case here.
    switch (Clubs().CheckCanJobHopping()) {
    case 0: return Open(ScreenIds::UserTransferUI);
    case Reason::JOBHOPPING_ERROR_TODAY: return ErrorTips::Show(LangID::ErrorJobHoppingToday);
    case Reason::JOBHOPPING_ERROR_RETIRED:
    case Reason::JOBHOPPING_ERROR_CLUB_NULL: return ErrorTips::Show(Career().NoClubNotice(Career().words.noMove));
    default: return ErrorTips::Show(LangID::ErrorJobHopping12Week);
    }
}

} // namespace

CareerDesk::CareerDesk(const Layout& owner, std::string_view id) : Layout(owner, id) {
    payRiseBtn.OnClick(AskForMore);
    transferBtn.OnClick(AskToLeave);
    talkBtn.OnClick([] { Open(ScreenIds::UserTalksUI); });
    summaryBtn.OnClick([] { Open(Career().words.summary); });
    returnBtn.OnClick(AskToReturnToSaves);
}

void CareerDesk::Show(Earnings earnings) {
    const ClubBase* club = Clubs().GetClub();
    bool isOver = Career().Days().IsTimeToRetire();
    // The earnings are a copy, so the zeros do not reach the caller. Salary and money are still
    // shown.
    if (isOver) earnings.weeklyIncome = earnings.weeklyExpenses = 0;
    Set("free", !club);
    Set("isOver", isOver);
    portrait.SetPicture(ResPath::PORTRAIT, CareerPort::Current().Icon());
    nameText.SetText(Person::Current()->Name());
    clubIcon.SetActive(club);
    clubIcon.SetPicture(OwnClubBadge());
    clubNameText.SetText(club ? club->Name : Lang::Get(Career().words.noClub));
    // On a match day the pay of this week is still to come.
    int64_t payDay = std::max(Career().Days().GetPayDay(), GameTime::NowTime);
    Set("payDay", GlobalizationResource::GetDateString(payDay));
    weeklySalaryText.SetText(Lang::Get(LangID::EveryWeek, {{"Money", Amount(earnings.salary)}}));
    // The cast drops the fraction: 1250.9 is passed on as 1250.
    coinText.SetText(Amount(int64_t(earnings.money)));
    weeklyIncomeText.SetText(Amount(earnings.weeklyIncome));
    weeklyExpensesText.SetText(Amount(earnings.weeklyExpenses));
    Set("isWanted", Clubs().RedPointNotice);
    // Hidden in a career that names no summary screen, so that a touch cannot open an empty id.
    summaryBtn.SetActive(!Career().words.summary.empty());
}

} // namespace Kickvale
