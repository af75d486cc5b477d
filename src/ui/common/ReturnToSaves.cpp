/*
 * Leaves the current mode for the exit screen that its PlayMode names, either at once or as the
 * action of a confirmation dialog.
 */
#include "ui/common/ReturnToSaves.h"

#include "data/common/Lang.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"
#include "shell/GameManager.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

using Tavo::EventManager;

void ReturnToSaves() { GameManager::Instance().LeaveTo(PlayMode::Current().screens.exit); }

void AskToReturnToSaves() {
    // ReturnToSaves itself is the action, so the exit screen is looked up when the player agrees
    // and not when he is asked.
    EventManager::Dispatch(
        EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
        SecondaryConfirmationProperties{.description = Lang::Get(PlayMode::Current().Leaving()),
                                        .confirmAction = ReturnToSaves});
}

} // namespace Kickvale
