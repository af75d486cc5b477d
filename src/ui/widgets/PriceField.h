#pragma once

#include "engine/screen/Controls.h"
#include "engine/screen/Layout.h"

namespace Kickvale {

// A price that the player names: typed, or in steps up and down.
class PriceField : public engine::Layout {
public:
    static constexpr int64_t Most = 9'999'999'999; // ten digits

    PriceField(const Layout& owner, std::string_view id);

    void Show(int64_t price, int64_t step, int64_t payable = Most);      // steps end at what can be paid
    std::optional<int64_t> Price() const { return priceField.Number(); } // absent while there is none

    std::function<void()> onChange;

private:
    void Move(int steps);

    engine::Button downBtn{*this, "downBtn"}, upBtn{*this, "upBtn"};
    engine::InputField priceField{*this, "priceField"};
    int64_t _step = 1, _payable = Most;
};

} // namespace Kickvale
