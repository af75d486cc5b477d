#include "ui/widgets/OptionBtn.h"

#include "coach/events/CoachGameEventManager.h"
#include "data/common/PlayModel.h"
#include "player/events/GameEventManager.h"

namespace Kickvale {

void OptionBtn::SetData(int configId, std::string_view desc, std::function<void()> callback) {
    btn.SetText(desc);
    btn.OnClick([configId, callback = std::move(callback)] {
        if (PlayModel::Type == PlayModelType::Coach) CoachGameEventManager::Instance().ChooseUserGameEvent(configId);
        else GameEventManager::Instance().ChooseUserGameEvent(configId);
        if (callback) callback();
    });
}

} // namespace Kickvale
