#pragma once

namespace Kickvale {

// Asks whether he wants to leave what he plays, and leads him back to his careers.
void AskToReturnToSaves();

// The same without a question.
void ReturnToSaves();

} // namespace Kickvale
