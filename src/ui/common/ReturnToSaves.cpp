#include "ui/common/ReturnToSaves.h"

#include "data/common/Lang.h"
#include "data/common/PlayModel.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "engine/core/RoutineSet.h"
#include "framework/EventManager.h"
#include "shell/GameManager.h"

namespace Kickvale {

using Tavo::EventManager;

namespace {

bool IsVersus() { return PlayModel::Type == PlayModelType::Versus; }

// The screen that asked ends on the way, so this belongs to nobody.
engine::Routine<> Return() {
    bool isVersus = IsVersus();
    co_await GameManager::Instance().Logout();
    EventManager::Dispatch(EventConfig::UIOpenPanel, isVersus ? ScreenIds::LoadingUI : ScreenIds::SaveUI);
}

} // namespace

void AskToReturnToSaves() {
    LangID question = IsVersus() ? LangID::VersusQuitGame : LangID::ReturnToSaveUI;
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(question),
                                                           .confirmAction = [] { engine::Start(Return()); }});
}

} // namespace Kickvale
