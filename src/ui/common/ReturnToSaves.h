#pragma once

#include "engine/core/Routine.h"

namespace Kickvale {

// Asks whether he wants to leave what he plays, and leads him back to his careers.
void AskToReturnToSaves();

// The same without a question.
engine::Routine<> ReturnToSaves();

} // namespace Kickvale
