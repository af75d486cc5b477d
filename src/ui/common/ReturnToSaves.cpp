#include "ui/common/ReturnToSaves.h"

#include "data/common/Lang.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/core/RoutineSet.h"
#include "framework/EventManager.h"
#include "shell/GameManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

using Tavo::EventManager;

// The screen that asked ends on the way, so this belongs to nobody.
engine::Routine<> ReturnToSaves() {
    std::string_view exit = PlayMode::Current().ways.exit;
    co_await GameManager::Instance().Logout();
    EventManager::Dispatch(EventConfig::UIOpenPanel, exit);
}

void AskToReturnToSaves() {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(PlayMode::Current().ways.leaving),
                                                           .confirmAction = [] { engine::Start(ReturnToSaves()); }});
}

} // namespace Kickvale
