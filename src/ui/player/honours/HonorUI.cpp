/*
 * Lists the honours of one type at a time, with what has been won of each. Opening the page clears
 * the red point, shows the totals and selects the first tab; each selection rebuilds the rows.
 */
#include "ui/player/honours/HonorUI.h"

#include "data/constants/HonorId.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"

namespace Kickvale {

namespace {

const ScreenEntry<HonorUI> entry{ScreenIds::HonorUI};

UserHonorManager& Honours() { return *User::Instance().HonorManager; }

// How it is won.
void Explain(const HonorText& honour) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{
                               honour.name, honour.desc, {}, {}, SecondaryConfirmationProperties::Type::NoCancel});
}

} // namespace

HonorUI::HonorUI() : Panel(ScreenIds::HonorUI) {
    tabs.OnSelect([this](int index) {
        // The index is added to the first type, so the tabs must stand in the order of HonorType;
        // a negative index changes nothing.
        if (index >= 0) UpdateHonors(HonorType::Personal + index);
    });
}

void HonorUI::OnPropertiesSet() {
    Honours().ChangeRedPointNotice(false);
    gainText.SetText(Honours().GetGainCount());
    // The total counts honours of all types, not just those of the open tab.
    gainText.Set("total", int(Honours().GetAllHonor().size()));
    tabs.SetAllOff();
    tabs.Select(0);
}

void HonorUI::UpdateHonors(int type) {
    std::vector<HonorLine> lines;
    for (const HonorConfig& honour : Honours().GetAllHonor()) {
        if (honour.Type != type) continue;
        // The mode being played must know each honour of the list, since the result is
        // dereferenced at once.
        HonorText text = *PlayMode::Current().FindHonor(honour.id);
        // The click handler holds its own copy of the text, because it outlives this pass of the
        // loop.
        lines.push_back({text, Honours().GetGainCount(honour), Honours().CheckGain(honour), [text] { Explain(text); }});
    }
    std::vector<HonorRowItem::Row> shelves = HonorRowItem::RowsOf(lines);
    size_t wall = size_t(newHonorScroll.RowsThatFit());
    // Fills up with empty shelves: 2 rows where 5 fit become 5, while longer lists stay as they
    // are.
    if (shelves.size() < wall) shelves.resize(wall); // he may still need them
    newHonorScroll.SetData(shelves);
}

} // namespace Kickvale
