#pragma once

namespace Kickvale {

// Asks the player whether to leave this career or club, and then opens the list of them.
void AskToReturnToSaves();

// The same without asking.
void ReturnToSaves();

} // namespace Kickvale
