#pragma once

#include "framework/net/ServiceChoice.h"
#include "screen/Layout.h"
#include "versus/storage/VersusClubFolder.h"

namespace Kickvale {

// Tells where a club plays, on this computer or among others: `ServicePlace place{*this, "place"};`
class ServicePlace : public engine::Layout {
public:
    using Layout::Layout;

    // To be called each time the screen opens, as the player may have changed the service.
    void Show() {
        Set("host", Tavo::ServiceChoice::SharedService());
        Set("hasNext", Tavo::ServiceChoice::CanChangeService());
        Set("next", Tavo::ServiceChoice::NextService());
        Set("known", Tavo::ServiceChoice::AsTyped(VersusClubFolder::FindOtherService()));
    }
};

} // namespace Kickvale
