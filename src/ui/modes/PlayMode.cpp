#include "ui/modes/CareerMode.h"

#include "data/common/PlayModel.h"
#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "framework/EventManager.h"

#include <fmt/format.h>

#include <array>
#include <stdexcept>

namespace Kickvale {

namespace {

constinit std::array<const PlayMode*, 4> modes{}; // by PlayModelType

} // namespace

PlayMode::PlayMode(int type, const Ways& ways) : ways(ways) { modes.at(size_t(type)) = this; }

const PlayMode& PlayMode::Current() {
    const PlayMode* mode = modes.at(size_t(PlayModel::Type));
    if (!mode) throw std::logic_error(fmt::format("Nobody has said how mode {} looks", PlayModel::Type));
    return *mode;
}

void PlayMode::OpenDiamondShop() const {
    Tavo::EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ShopUI,
                                 ShopProperties{ShopProperties::Page::Diamond});
}

const CareerMode& CareerMode::Current() {
    auto* career = dynamic_cast<const CareerMode*>(&PlayMode::Current());
    if (!career) throw std::logic_error("A screen of careers is open in a mode without one");
    return *career;
}

} // namespace Kickvale
