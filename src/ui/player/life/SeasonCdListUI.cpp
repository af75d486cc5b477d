/*
 * Lists the rest after each season, one row per entry of the config table and in its order.
 */
#include "ui/player/life/SeasonCdListUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

const ScreenEntry<SeasonCdListUI> entry{ScreenIds::SeasonCdListUI};

} // namespace

void SeasonCdRow::Show(const SeasonCDConfig* rest, int) {
    seasonText.SetText(rest->SeasonName());
    lengthText.SetText(rest->CDName());
    // Only the value 1 counts as yes; any other number shows no.
    canClearText.SetText(Lang::Get(rest->CanClear == 1 ? LangID::Yes : LangID::No));
}

SeasonCdListUI::SeasonCdListUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

void SeasonCdListUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("himself", OwnBust());
    std::vector<const SeasonCDConfig*> rests;
    // The rows are pointers into the table, which must therefore outlive their use by the list.
    for (const SeasonCDConfig& row : ConfigList<SeasonCDConfigTable>()) rests.push_back(&row);
    list.SetData(rests);
}

} // namespace Kickvale
