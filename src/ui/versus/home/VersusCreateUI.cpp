/*
 * Fills the form for a new club, sends the entries to the service and hides once the club is
 * registered. OnPropertiesSet prepares the form, and Found runs when the form hands over a name.
 * They share _isBegun: an opening sets it and only a successful registration clears it, so input
 * survives failures and visits to other screens.
 */
#include "ui/versus/home/VersusCreateUI.h"

#include "framework/Waiting.h"
#include "shell/GameManager.h"
#include "ui/versus/VersusLines.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusCreateUI> entry{ScreenIds::VersusCreateUI, [] { return VersusProperties(); },
                                        [] {
                                            return VersusProperties{VersusClubData{105, 200, "Sporting Nap"}};
                                        }};

} // namespace

VersusCreateUI::VersusCreateUI()
    : _form(
          *this, [this](std::string name) { return Found(std::move(name)); }, RandomNameLogic::GetOneClubName) {}

void VersusCreateUI::OnPropertiesSet() {
    place.Show();
    const std::optional<VersusClubData>& data = Properties().data;
    // Given values refill the form even when it was begun before; without them a second opening
    // only makes it usable again.
    if (std::exchange(_isBegun, true) && !data) return _form.SetBusy(false);
    _form.Show(data ? data->name : RandomNameLogic::GetOneClubName(), 0, data ? data->countryId : 0);
    if (data) _badges.ShowAt(data->clubID);
    else _badges.ShowAnyOne();
}

engine::Routine<> VersusCreateUI::Found(std::string name) {
    std::optional<Tavo::Waiting> waiting(std::in_place);
    int state = co_await GameManager::Instance().RegistVersus(std::move(name), _badges.Icon(), _form.Country());
    waiting.reset();
    if (state == VersusErrorCode::OK) {
        _isBegun = false;
        co_return Hide();
    }
    _form.SetBusy(false);
    ShowVersusError(state);
    if (state != VersusErrorCode::UNKNOWN) co_return;
    // Stops the routine of an earlier failure first, so that repeated attempts leave a single one
    // waiting.
    Stop(_waiting);
    _waiting = Start(VersusService::WaitForAnswer()); // without a club nothing else notices that the service is back
}

} // namespace Kickvale
