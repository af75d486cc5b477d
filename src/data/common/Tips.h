#pragma once

#include "data/common/Lang.h"

#include <string>

namespace Kickvale {

// Short notices on top of any screen.
class ErrorTips {
public:
    static void Show(std::string msg);
    static void Show(LangID id) { Show(Lang::Get(id)); }

    // Only a way out: the game cannot go on without an answer from the backend.
    static void RequireNetworkError();

    // With a way to the shop where there is one.
    static void DiamondNotEnoughError();

    // The step that failed last at the start or on the network ("107", "110").
    static inline std::string NetwordErrorReason;
};

class HelpTips {
public:
    static void Show(int id);
};

} // namespace Kickvale
