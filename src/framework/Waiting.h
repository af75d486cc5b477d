#pragma once

#include "framework/EventManager.h"

namespace Tavo {

// Shows the waiting screen over all others for as long as any of these lives. The arguments are the
// properties of that screen.
class Waiting {
public:
    template <class... Properties>
    explicit Waiting(const Properties&... properties) {
        ++_count;
        EventManager::Dispatch("UIOpenPanel", Screen, properties...);
    }
    ~Waiting() {
        if (--_count == 0) EventManager::Dispatch("UIClosePanel", Screen);
    }
    Waiting(const Waiting&) = delete;
    Waiting& operator=(const Waiting&) = delete;

private:
    static constexpr std::string_view Screen = "NetworkDelayUI";
    static inline int _count = 0;
};

} // namespace Tavo
