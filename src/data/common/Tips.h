#pragma once

#include "data/common/Lang.h"

#include <functional>
#include <string>

namespace Kickvale {

// Short notices on top of any screen.
class ErrorTips {
public:
    static void Show(std::string msg);
    static void Show(LangID id) { Show(Lang::Get(id)); }

    // Shows a notice with the reason below, as the game cannot go on without the service. Its only button ends the game,
    // or does what `confirmAction` says.
    static void RequireNetworkError(std::function<void()> confirmAction = {});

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
