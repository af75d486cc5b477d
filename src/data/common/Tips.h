#pragma once

#include "data/common/Lang.h"

#include <string>

namespace Kickvale {

// Short notices on top of any screen.
class ErrorTips {
public:
    static void Show(std::string msg);
    static void Show(LangID id) { Show(Lang::Get(id)); }

    // Shows a notice whose only button ends the game, as it cannot go on without the service.
    static void RequireNetworkError();

    // Says how to get more diamonds: by playing, because nobody sells them.
    static void DiamondNotEnoughError();

    // The step that failed last at the start or on the network ("107", "110").
    static inline std::string NetwordErrorReason;
};

class HelpTips {
public:
    static void Show(int id);
};

} // namespace Kickvale
