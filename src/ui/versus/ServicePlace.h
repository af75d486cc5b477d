#pragma once

#include "engine/screen/Layout.h"
#include "framework/net/Url.h"

namespace Kickvale {

// Tells where a club plays, on this computer or among others: `ServicePlace place{*this, "place"};`
class ServicePlace : public engine::Layout {
public:
    ServicePlace(const Layout& owner, std::string_view id) : Layout(owner, id) {
        Set("host", Tavo::Url::SharedService());
    }
};

} // namespace Kickvale
