#pragma once

#include "engine/screen/Controls.h"
#include "platform/ads/RewardVideoAdManager.h"

namespace Kickvale {

// A button that uses one of the player's favours, in either career.
class FavourButton : public engine::Button {
public:
    FavourButton(const engine::Layout& layout, std::string_view id) : Button(layout, id) {}

    // Runs `take` when the player uses a favour here. `place` is the name for statistics. Nothing happens without a
    // favour left.
    void OnFavour(std::string_view place, std::function<void()> take) const;
    void ShowFavours() const; // shows how many are left
};

} // namespace Kickvale
