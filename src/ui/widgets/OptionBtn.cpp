#include "ui/widgets/OptionBtn.h"

#include "player/events/GameEventManager.h"

namespace Kickvale {

void OptionBtn::SetData(int configId, std::string_view desc, std::function<void()> callback) {
    btn.SetText(desc);
    btn.OnClick([configId, callback = std::move(callback)] {
        GameEventManager::Instance().ChooseUserGameEvent(configId);
        if (callback) callback();
    });
}

} // namespace Kickvale
