#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"

#include <span>

namespace Kickvale {

// The radar of six abilities. A touch on it, 21 times in a row, opens the diagnostics.
class PropertyGraph : public engine::Layout {
public:
    PropertyGraph(const engine::Layout& owner, std::string_view id);

    // From 0 to 1, the first on top; a seventh that closes the shape is not needed. Small parts look
    // larger than they are: on the way to 1 a beginner would be a dot for years.
    void DrawPolygon(std::span<const float> propertys);
    void SetPropertyNames(std::span<const std::string> propertyNames);

    void OnDebug();

private:
    View polygon{*this, "polygon"};
    engine::Button debugBtn{*this, "debugBtn"};
    std::vector<engine::Text> PropertyNameTexts;
    int debugBtnClickCnt = 0;
    double debugBtnLastClickTime = 0;
};

} // namespace Kickvale
