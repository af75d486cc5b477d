#include "ui/widgets/PriceField.h"

#include "data/common/Tips.h"
#include "data/constants/LangID.h"

#include <algorithm>

namespace Kickvale {

PriceField::PriceField(const Layout& owner, std::string_view id) : Layout(owner, id) {
    downBtn.OnClick([this] { Move(-1); });
    upBtn.OnClick([this] { Move(1); });
    priceField.OnEdit([this](const std::string&) {
        if (onChange) onChange();
    });
}

void PriceField::Show(int64_t price, int64_t step, int64_t payable) {
    _step = step;
    _payable = std::min(payable, Most);
    priceField.SetText(std::to_string(price));
}

// Changes the price by some steps, but not below one step and not above what can be paid. A price that is already too
// high stays as it is.
void PriceField::Move(int steps) {
    std::optional<int64_t> price = Price();
    if (!price) return;
    int64_t next = *price + steps * _step;
    if (steps < 0 && next <= _step) {
        ErrorTips::Show(LangID::ErrorPriceTooLow);
        next = _step;
    }
    if (steps > 0 && next > _payable) {
        if (_payable == Most) ErrorTips::Show(LangID::ErrorPriceError); // else the limit is shown above
        next = std::max(*price, _payable);
    }
    priceField.SetText(std::to_string(std::clamp<int64_t>(next, 0, Most)));
}

} // namespace Kickvale
