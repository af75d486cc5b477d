#pragma once

#include "engine/screen/Controls.h"
#include "platform/ads/RewardVideoAdManager.h"

namespace Kickvale {

// A button for which somebody does him a favour, in either career.
class FavourButton : public engine::Button {
public:
    FavourButton(const engine::Layout& layout, std::string_view id) : Button(layout, id) {}

    // `place` is what statistics call it, `take` what the favour does; he has one then.
    void OnFavour(std::string_view place, std::function<void()> take) const;
    void ShowFavours() const; // how many he has
};

} // namespace Kickvale
