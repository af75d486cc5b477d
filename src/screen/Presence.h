#pragma once

#include "screen/View.h"

namespace engine {

// Tells, for as long as it lives, when a view comes to the screen and when it leaves.
class Presence {
public:
    Presence(const View& view, std::function<void(bool isThere)> tell);
    ~Presence();
    Presence(const Presence&) = delete;
    Presence& operator=(const Presence&) = delete;

private:
    struct Watch;
    std::unique_ptr<Watch> _watch;
};

} // namespace engine
