/*
 * Lists the contracts of `ContractDic` and opens the one whose button is pressed.
 * `OnPropertiesSet` copies them into the list, and `UserTalksItem::Show` fills one item for each
 * and binds the contract to its button. `Open` closes this page before it opens the contract, and
 * passes this page's id along so that a refusal can lead back here.
 */
#include "ui/career/contracts/UserTalksUI.h"

#include "career/results/ScreenProperties.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/career/contracts/ContractUI.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserTalksUI> entry{ScreenIds::UserTalksUI};

// "Third division · now 9th"
std::string StandingOf(const ClubBase& club) {
    ContractUI::LeaguePlace place = ContractUI::PlaceOf(club);
    // Without a place only the division remains, and that is empty too for a club outside the
    // three named levels.
    if (place.rank <= 0) return place.Division();
    TextMap rank = {{"Rank", RankString(place.rank)}};
    return fmt::format("{} · {}", place.Division(),
                       Lang::Get(place.isLast ? LangID::RankLastSeason : LangID::RankNow, rank));
}

void Open(const Contract& offer) {
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::UserTalksUI);
    CareerMode::Current().OpenContract(offer, ScreenIds::UserTalksUI);
}

} // namespace

void UserTalksItem::Show(const Contract& offer, int) {
    // The club may not be found. Its name, badge, standing and target then stay empty, while the
    // dates and the salary are still shown.
    const ClubBase* club = CareerMode::Current().World().FindClub(offer.ClubId);
    const ClubTargetConfig* target = club ? CareerMode::Current().World().GetComingTarget(*club) : nullptr;
    // Only an offer in the state `INIT` still waits for an answer. This one flag decides whether
    // the last day, the mark for a higher salary and a working button appear.
    bool isOpen = offer.State == ContractState::INIT;
    clubIcon.SetPicture(club ? BadgePath(club->Icon) : std::string());
    nameText.SetText(club ? club->Name : std::string());
    Set("standing", club ? StandingOf(*club) : std::string());
    Standing strength = club ? CareerMode::Current().StrengthOf(*club) : Standing();
    Set("strength", strength.place > 0 ? RankString(strength.place) : "");
    Set("rivals", strength.of);
    // The wording of the target depends on the club's rank last season.
    Set("target", target ? target->GetTargetContent(club->LastSeasonRank) : std::string());
    dateTime.SetText(GlobalizationResource::GetDateString(offer.BeginTime));
    std::string lastDay = GlobalizationResource::GetDateString(offer.EndTime);
    Set("until", isOpen ? Lang::Get(LangID::OfferUntil, {{"Date", lastDay}}) : std::string());
    salaryText.SetText(Lang::Get(LangID::EveryWeek, {{"Money", Amount(offer.Salary)}}));
    Set("isMore", isOpen && offer.Salary > CareerPort::Current().GetWeekSalary());
    contentText.SetText(
        Lang::Get(static_cast<LangID>(offer.langID), {{"ClubName", club ? club->Name : std::string()}}));
    btn.SetInteractable(isOpen);
    btn.SetText(Lang::Get(isOpen ? LangID::NeedProcesse : LangID::Processed));
    // Captures a copy of the contract, because the button may be pressed long after the reference
    // `offer` has ended.
    btn.OnClick([offer] { Open(offer); });
}

void UserTalksUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    std::vector<Contract> offers;
    for (const auto& [id, offer] : CareerMode::Current().Clubs().ContractDic) offers.push_back(offer);
    // Passed without a move, because the next line still asks whether there are any offers.
    list.SetData(offers);
    emptyText.SetActive(offers.empty());
}

} // namespace Kickvale
