#include "ui/career/contracts/UserTalksUI.h"

#include "career/results/ScreenProperties.h"
#include "data/common/GlobalizationResource.h"
#include "data/tables/ClubConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/world/CareerPort.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

const ScreenEntry<UserTalksUI> entry{ScreenIds::UserTalksUI};

void Open(const Contract& offer) {
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::UserTalksUI);
    CareerMode::Current().OpenContract(offer, ScreenIds::UserTalksUI);
}

} // namespace

void UserTalksItem::Show(const Contract& offer, int) {
    const auto* club = FindConfig<ClubConfigTable>(offer.ClubId);
    bool isOpen = offer.State == ContractState::INIT;
    clubIcon.SetPicture(club ? fmt::format("{}{}", ResPath::CLUB_ICON, club->icon) : std::string());
    dateTime.SetText(GlobalizationResource::GetDayString(offer.BeginTime));
    salaryText.SetText(Amount(offer.Salary) + Lang::Get(LangID::EveryWeek));
    Set("isMore", isOpen && offer.Salary > CareerPort::Current().GetWeekSalary());
    contentText.SetText(
        Lang::Get(static_cast<LangID>(offer.langID), {{"ClubName", club ? club->name() : std::string()}}));
    btn.SetInteractable(isOpen);
    btn.SetText(Lang::Get(isOpen ? LangID::NeedProcesse : LangID::Processed));
    btn.OnClick([offer] { Open(offer); });
}

void UserTalksUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    std::vector<Contract> offers;
    for (const auto& [id, offer] : CareerMode::Current().Clubs().ContractDic) offers.push_back(offer);
    list.SetData(offers);
    emptyText.SetActive(offers.empty());
}

} // namespace Kickvale
