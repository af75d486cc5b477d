#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// One of the screens that come one after another when a turn is over. Each owes the queue exactly one "next": the
// buttons nextBtn, btn, confirmBtn and closeBtn of its layout pay it, unless the class gives them other handlers.
template <class P = engine::NoProperties>
class QueuePanel : public Panel<P> {
protected:
    explicit QueuePanel(std::string_view id = {}, std::string_view file = {}) : Panel<P>(id, file) {
        for (const char* button : {"nextBtn", "btn", "confirmBtn", "closeBtn"})
            if (this->Has(button)) Button(*this, button).OnClick([this] { Finish(); });
    }

    // Closes the screen and lets the next one come. On its way out it does nothing.
    void Finish() {
        if (!this->IsVisible() || this->IsLeaving()) return;
        this->Hide();
        EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
    }
};

} // namespace Kickvale
