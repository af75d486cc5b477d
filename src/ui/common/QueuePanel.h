#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// A screen of the queue that follows a turn. Each must ask for the next one exactly once: the buttons nextBtn, btn,
// confirmBtn and closeBtn do that, unless the class gives them other handlers.
template <class P = engine::NoProperties>
class QueuePanel : public Panel<P> {
protected:
    explicit QueuePanel(std::string_view id = {}, std::string_view file = {}) : Panel<P>(id, file) {
        for (const char* button : {"nextBtn", "btn", "confirmBtn", "closeBtn"})
            if (this->Has(button)) Button(*this, button).OnClick([this] { Finish(); });
    }

    // Closes the screen and opens the next one. Does nothing while the screen is closing.
    void Finish() {
        if (!this->IsVisible() || this->IsLeaving()) return;
        this->Hide();
        EventManager::Dispatch(EventConfig::ShowNextBattleEndUI);
    }
};

} // namespace Kickvale
