#pragma once

#include "data/common/AppEventDispatcher.h"

namespace Kickvale {

// Sends some of the events to the backend, in the backend's own form. Nothing is sent while the game uses its own
// service, nor before the player has agreed.
class AppEventDispatcherTavo : public AppEventDispatcher {
public:
    std::string_view getDispatcherName() const override { return "AppEventDispatcherTavo"; }
    void Dispatch(const AppEventRecord& record) override;
};

} // namespace Kickvale
