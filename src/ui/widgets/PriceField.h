#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"

namespace Kickvale {

// A field for a price: the player types it, or changes it in steps.
class PriceField : public engine::Layout {
public:
    static constexpr int64_t Most = 9'999'999'999; // ten digits

    PriceField(const Layout& owner, std::string_view id);

    void Show(int64_t price, int64_t step, int64_t payable = Most);      // steps stop at `payable`
    std::optional<int64_t> Price() const { return priceField.Number(); } // empty while no number is typed

    std::function<void()> onChange;

private:
    void Move(int steps);

    engine::Button downBtn{*this, "downBtn"}, upBtn{*this, "upBtn"};
    engine::InputField priceField{*this, "priceField"};
    int64_t _step = 1, _payable = Most;
};

} // namespace Kickvale
