#include "ui/player/life/SeasonCdListUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

const ScreenEntry<SeasonCdListUI> entry{ScreenIds::SeasonCdListUI};

} // namespace

void SeasonCdRow::Show(const SeasonRests& rests, int) {
    const SeasonCDConfig& first = *rests.first;
    seasonText.SetText(rests.last == rests.first
                           ? first.SeasonName()
                           : fmt::format("{} – {}", first.SeasonName(), rests.last->SeasonName()));
    lengthText.SetText(first.CDName());
    canClearText.SetText(Lang::Get(first.CanClear == 1 ? LangID::Yes : LangID::No));
}

SeasonCdListUI::SeasonCdListUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

void SeasonCdListUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("himself", OwnBust());
    std::vector<SeasonRests> rests;
    for (const SeasonCDConfig& row : ConfigList<SeasonCDConfigTable>()) {
        bool isSame =
            !rests.empty() && rests.back().first->CD == row.CD && rests.back().first->CanClear == row.CanClear;
        if (isSame) rests.back().last = &row;
        else rests.push_back({&row, &row});
    }
    list.SetData(rests);
}

} // namespace Kickvale
