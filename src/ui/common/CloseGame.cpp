/*
 * Puts the steps before closing in order: the progress is saved, then the player is asked about a
 * waiting team, and the given action runs once nothing stands in its way. A failed save leads to a
 * question about room, whose callback starts again from the top. Both questions carry
 * ClosingTopic, by which a second request to close is recognised while one of them is open.
 */
#include "ui/common/CloseGame.h"

#include "data/constants/LangID.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "persistence/RecordManager.h"
#include "persistence/SaveFolder.h"
#include "shell/GameManager.h"
#include "ui/common/SecondaryConfirmationUI.h"
#include "ui/common/UIController.h"
#include "ui/modes/PlayMode.h"

namespace Kickvale {

namespace {

bool IsAsked() {
    engine::ScreenBase* dialog = UIController::Instance().GetScreenById(ScreenIds::SecondaryConfirmationUI);
    return dialog && static_cast<SecondaryConfirmationUI*>(dialog)->IsAsking(ClosingTopic);
}

bool IsSaved() {
    bool isSaved = true; // when the saves could not even be read, there is nothing to lose
    // If Flush throws, the assignment does not happen and isSaved keeps its true.
    engine::Guarded("Saving before the end", [&] { isSaved = RecordManager::Instance().Flush(); });
    return isSaved;
}

} // namespace

void CloseGame() {
    if (IsAsked()) engine::Application::Quit();
    else AskBeforeClosing(engine::Application::Quit);
}

void AskBeforeClosing(std::function<void()> close) {
    // The callback keeps a copy of close and begins anew, so the save is tried again and the team
    // is still asked about afterwards.
    if (!IsSaved()) return SaveFolder::AskForRoom([close] { AskBeforeClosing(close); }, ClosingTopic);
    // PlayMode::Current() is read only while a game is being played, so keep IsPlaying() first.
    if (!GameManager::Instance().IsPlaying() || !PlayMode::Current().IsTeamWaiting()) return close();
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::SecondaryConfirmationUI,
                           SecondaryConfirmationProperties{.description = Lang::Get(LangID::CloseWaitingTeam),
                                                           .confirmAction = std::move(close),
                                                           .topic = ClosingTopic,
                                                           .goesFirst = true});
}

} // namespace Kickvale
