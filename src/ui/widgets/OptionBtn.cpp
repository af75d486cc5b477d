/*
 * A press answers the event in the career that is current at that moment, then runs the optional
 * callback.
 */
#include "ui/widgets/OptionBtn.h"

#include "ui/modes/CareerMode.h"

namespace Kickvale {

void OptionBtn::SetData(int configId, std::string_view desc, std::function<void()> callback) {
    btn.SetText(desc);
    btn.OnClick([configId, callback = std::move(callback)] {
        CareerMode::Current().Answer(configId);
        if (callback) callback();
    });
}

} // namespace Kickvale
