#pragma once

#include "screen/Controls.h"

#include <string_view>

namespace Kickvale {

// One answer to an event: a press chooses it.
class OptionBtn {
public:
    explicit OptionBtn(engine::Button btn) : btn(std::move(btn)) {}

    // `configId` is the id of the answer's row. `callback` runs after the answer has had its effect.
    void SetData(int configId, std::string_view desc, std::function<void()> callback = {});

private:
    engine::Button btn;
};

} // namespace Kickvale
