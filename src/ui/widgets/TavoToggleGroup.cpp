/*
 * Makes one toggle for each child of a bar and keeps one index as the selection. Clicks go through
 * Switch, which asks for permission, stores the index, and then tells the group's listener, the
 * old toggle and the new one.
 */
#include "ui/widgets/TavoToggleGroup.h"

namespace Tavo {

bool TavoToggle::IsSelected() const { return Index() == _group->Index(); }

int TavoToggle::Index() const {
    for (size_t i = 0; i < _group->_toggles.size(); ++i)
        if (_group->_toggles[i].get() == this) return int(i);
    return -1;
}

TavoToggleGroup::TavoToggleGroup(const engine::View& bar) {
    for (const engine::View& child : bar.Children()) {
        auto& toggle = _toggles.emplace_back(std::make_unique<TavoToggle>());
        toggle->Btn = engine::Button(child.Item());
        // Toggles and click handlers keep this pointer, so the group must stay at its address.
        toggle->_group = this;
        toggle->Btn.OnClick([this, index = Count() - 1] { Switch(index); });
    }
}

// Calls a toggle's handler, unless the toggle is hidden.
void TavoToggleGroup::Tell(int index, std::function<void()> TavoToggle::*event) {
    if (index < 0 || !IndexOf(index).Btn.IsActive()) return;
    if (const auto& tell = IndexOf(index).*event) tell();
}

bool TavoToggleGroup::Switch(int index) {
    int old = _selected;
    // OnHandle replaces the comparison: if it agrees, even the selected toggle can be chosen
    // again.
    if (OnHandle ? !OnHandle(old, index) : old == index) return false;
    // Stored before the handlers run, so that IsSelected already gives them the new state.
    _selected = index;
    if (OnChanged) OnChanged(old, index);
    Tell(old, &TavoToggle::OnDeselect);
    Tell(index, &TavoToggle::OnSelect);
    return true;
}

} // namespace Tavo
