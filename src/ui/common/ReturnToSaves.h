#pragma once

namespace Kickvale {

// Asks whether he wants to leave what he plays, and leads him back to his careers.
void AskToReturnToSaves();

} // namespace Kickvale
