/*
 * Fills the creation form for a new footballer or an heir and starts the career from it.
 * Properties().data chooses between them: if it is set, it supplies the name, picture, country and
 * position, and the position is locked. The form calls back with a checked name, and the other
 * choices are read from the screen at that moment.
 */
#include "ui/start/CreateUI.h"

#include "data/common/Names.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "shell/GameManager.h"

namespace Kickvale {

namespace {

CreateProperties Heir() {
    return {PlayerRebornData{.countryId = 105,
                             .portrait = "4",
                             .position = PositionId::GK,
                             .name = "Sam Calloway II",
                             .sourceName = "Sam Calloway",
                             .money = 1'000'000,
                             .abilities = {},
                             .reborn = 1}};
}

const ScreenEntry<CreateUI> entry{ScreenIds::CreateUI, [] { return CreateProperties{}; }, Heir};

} // namespace

CreateUI::CreateUI()
    : _form(*this, [this](std::string name) {
          // Pictures and positions count from 0 on the screen but from 1 in the career, so picture
          // 3 is saved as "4". OnPropertiesSet subtracts the 1 again.
          return GameManager::Instance().Regist(std::move(name), std::to_string(_form.Picture() + 1),
                                                positions.Selected() + 1, _form.Country(), Properties().data);
      }) {
    positions.OnSelect([this](int index) { OnRoleSelect(index + 1); });
    int position = 0;
    // The buttons must stand in the order of the table's ids, which start at 1. A button without a
    // row keeps its label.
    for (const View& place : positions.Children())
        if (const auto* row = FindConfig<PositionConfigTable>(++position)) place.Set("label", row->name());
}

void CreateUI::OnPropertiesSet() {
    const std::optional<PlayerRebornData>& heir = Properties().data;
    positions.Set("enabled", !heir);
    positions.Select(heir ? heir->position - 1 : 0);
    if (heir)
        _form.Show(CreationForm::NameOfHeir(heir->sourceName, heir->reborn), std::atoi(heir->portrait.c_str()) - 1,
                   heir->countryId);
    else _form.ShowRandom();
}

void CreateUI::OnRoleSelect(int position) {
    const auto* row = FindConfig<PositionConfigTable>(position);
    if (!row) return;
    roleText.SetText(row->name());
    roleDescription.SetText(row->des());
}

} // namespace Kickvale
