#pragma once

#include "engine/screen/Controls.h"

#include <string_view>

namespace Kickvale {

// One way out of something that has happened to him: a press takes it.
class OptionBtn {
public:
    explicit OptionBtn(engine::Button btn) : btn(std::move(btn)) {}

    // The option by the id of its row; `callback` runs after it has had its effect.
    void SetData(int configId, std::string_view desc, std::function<void()> callback = {});

private:
    engine::Button btn;
};

} // namespace Kickvale
