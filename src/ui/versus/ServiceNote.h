#pragma once

#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"
#include "framework/net/ServiceChoice.h"
#include "screen/Layout.h"
#include "versus/storage/VersusService.h"

namespace Kickvale {

// Tells in the versus mode that the service does not answer: `ServiceNote service{*this, "serviceNote"};`
class ServiceNote : public engine::Layout {
public:
    ServiceNote(const Layout& owner, std::string_view id) : Layout(owner, id) {
        _events.On(EventConfig::VersusServiceChange, [this] { Update(); });
        Update();
    }

private:
    void Update() {
        Set("host", Tavo::ServiceChoice::SharedService());
        Set("silent", !VersusService::IsAnswering());
        Set("fails", VersusService::HasFailed());
    }

    Tavo::EventListeners _events;
};

} // namespace Kickvale
