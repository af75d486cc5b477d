/*
 * Lists a career's honours on shelves, one kind per tab, with a count of those won. One class
 * serves two screen ids with the same layout. The honours are taken once when the panel opens, and
 * each tab then filters that stored list, so it has to be filled before the first tab is selected.
 */
#include "ui/career/honours/HonorUI.h"

#include "data/constants/HonorId.h"
#include "ui/widgets/Faces.h"

#include <algorithm>

namespace Kickvale {

namespace {

const ScreenEntry<HonorUI> footballer{ScreenIds::HonorUI}, coach{ScreenIds::CoachHonorUI};

// Tells how the honour is won.
void Explain(const HonorText& honour) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.title = honour.name,
                                                           .description = honour.desc,
                                                           .type = SecondaryConfirmationProperties::Type::NoCancel,
                                                           .speaker = honour.icon});
}

} // namespace

HonorUI::HonorUI(std::string_view id) : Panel(id, "HonorUI") {
    tabs.OnSelect([this](int index) {
        // Tab 0 stands for `HonorType::Personal` and the next tabs for the values after it, so
        // their order must match. A negative index leaves the list as it is.
        if (index >= 0) UpdateHonors(HonorType::Personal + index);
    });
}

void HonorUI::OnPropertiesSet() {
    _honours = CareerMode::Current().TakeHonours();
    Set("club", OwnClubBadge());
    gainText.SetText(int(std::ranges::count(_honours, true, &HonorGain::isWon)));
    gainText.Set("total", int(_honours.size()));
    Set("hasCountry", std::ranges::count(_honours, HonorType::Country, &HonorGain::type) > 0);
    tabs.SetAllOff();
    tabs.Select(0);
}

void HonorUI::UpdateHonors(int type) {
    std::vector<HonorLine> lines;
    // The row keeps its own copy of the text, so its click does not depend on `_honours`.
    for (const HonorGain& honour : _honours)
        if (honour.type == type)
            lines.push_back({honour.text, honour.count, honour.isWon, [text = honour.text] { Explain(text); }});
    std::vector<HonorRowItem::Row> shelves = HonorRowItem::RowsOf(lines);
    constexpr double High = 390;
    // Counts whole shelves only, and at least two: a height of 1200 gives 3, and 700 gives 2.
    size_t room = std::max<size_t>(2, size_t(newHonorScroll.Size().y / High));
    if (shelves.size() < room) shelves.resize(room); // empty shelves fill the page
    newHonorScroll.SetData(shelves);
}

} // namespace Kickvale
