#pragma once

#include <functional>
#include <string_view>

namespace Kickvale {

// The topic of all questions and notices before the game closes.
constexpr std::string_view ClosingTopic = "closing";

// For a player who closes the window. Asks him first while the disk refuses his progress or his team waits for him, and
// closes the game at once when he closes the window again instead of answering.
void CloseGame();

// Calls `close` at once, or after the player has made room for what could not be saved, and has agreed that his waiting
// team plays without him.
void AskBeforeClosing(std::function<void()> close);

} // namespace Kickvale
