#pragma once

namespace Kickvale {

// Asks the player whether to leave this career or club, and then opens the screen from which he can choose another.
void AskToReturnToSaves();

// The same without asking.
void ReturnToSaves();

} // namespace Kickvale
