#pragma once

#include "engine/screen/Layout.h"
#include "framework/net/Url.h"

namespace Kickvale {

// Tells where a club plays, on this computer or among others: `ServicePlace place{*this, "place"};`
class ServicePlace : public engine::Layout {
public:
    using Layout::Layout;

    // To be called each time the screen opens, as the player may have changed the service.
    void Show() {
        Set("host", Tavo::Url::SharedService());
        Set("hasNext", Tavo::Url::CanChangeService());
        Set("next", Tavo::Url::NextService());
    }
};

} // namespace Kickvale
