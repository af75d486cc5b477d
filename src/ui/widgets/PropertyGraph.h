#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"
#include "ui/widgets/HiddenTouches.h"

#include <span>

namespace Kickvale {

// A radar of six abilities. Enough touches in a row open the diagnostics.
class PropertyGraph : public engine::Layout {
public:
    PropertyGraph(const engine::Layout& owner, std::string_view id);

    // Values go from 0 to 1, the first one points up; more than six are ignored.
    void DrawPolygon(std::span<const float> propertys);
    void SetPropertyNames(std::span<const std::string> propertyNames);

    void OnDebug();

private:
    View polygon{*this, "polygon"};
    engine::Button debugBtn{*this, "debugBtn"};
    std::vector<engine::Text> PropertyNameTexts;
    HiddenTouches _debugTouches;
};

} // namespace Kickvale
