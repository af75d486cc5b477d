/*
 * Passes up to six values and names to a radar, and opens the diagnostics panel after enough
 * touches.
 */
#include "ui/widgets/PropertyGraph.h"

#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"

namespace Kickvale {

namespace {

constexpr size_t Axes = 6;

} // namespace

PropertyGraph::PropertyGraph(const Layout& owner, std::string_view id) : Layout(owner, id) {
    // Axes count from 0 but the layout's ids from 1: "name1" to "name6".
    for (size_t axis = 0; axis < Axes; ++axis) PropertyNameTexts.emplace_back(*this, fmt::format("name{}", axis + 1));
    debugBtn.OnClick([this] { OnDebug(); });
}

void PropertyGraph::DrawPolygon(std::span<const float> propertys) {
    // Eight values are cut to the first six, while three are passed on as three, without filling
    // up.
    auto end = propertys.begin() + std::ptrdiff_t(std::min(propertys.size(), Axes));
    polygon.Set("values", std::vector<double>(propertys.begin(), end));
}

void PropertyGraph::SetPropertyNames(std::span<const std::string> propertyNames) {
    for (size_t i = 0; i < std::min(propertyNames.size(), Axes); ++i) PropertyNameTexts[i].SetText(propertyNames[i]);
}

void PropertyGraph::OnDebug() {
    if (_debugTouches.Count() < HiddenTouches::Needed) return;
    // Starts the count again before the panel opens, so opening it once more takes the full number
    // of touches.
    _debugTouches.Reset();
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::DebugUI);
}

} // namespace Kickvale
