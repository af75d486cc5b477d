#pragma once

#include "screen/Controls.h"

namespace Tavo {

class TavoToggleGroup;

// One button of a TavoToggleGroup.
class TavoToggle {
public:
    engine::Button Btn;
    std::function<void()> OnSelect, OnDeselect;

    bool IsSelected() const;
    int Index() const;

private:
    friend class TavoToggleGroup;
    TavoToggleGroup* _group = nullptr;
};

// A bar of buttons of which one is selected. The screen draws the selected look itself. The buttons are the direct
// children of the view, in their order.
class TavoToggleGroup {
public:
    explicit TavoToggleGroup(const engine::View& bar);
    TavoToggleGroup(const TavoToggleGroup&) = delete;
    TavoToggleGroup& operator=(const TavoToggleGroup&) = delete;

    // Selects without calling anybody, for a screen that opens.
    void Init(int index) { _selected = index; }

    // Selects like a touch. Returns whether the selection was accepted.
    bool Switch(int index);

    int Index() const { return _selected; } // -1 until one is selected
    TavoToggle* EnableToggle() { return _selected < 0 ? nullptr : &IndexOf(_selected); }
    int Count() const { return int(_toggles.size()); }
    TavoToggle& IndexOf(int index) { return *_toggles[size_t(index)]; }

    std::function<void(int oldToggle, int newToggle)> OnChanged;

    // Returns whether `newToggle` may be selected. Without it, only selecting the same one again is refused.
    std::function<bool(int oldToggle, int newToggle)> OnHandle;

private:
    friend class TavoToggle;
    void Tell(int index, std::function<void()> TavoToggle::*event);

    std::vector<std::unique_ptr<TavoToggle>> _toggles;
    int _selected = -1;
};

} // namespace Tavo
