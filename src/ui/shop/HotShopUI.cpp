#include "ui/shop/HotShopUI.h"

namespace Kickvale {

namespace {

const ScreenEntry<HotShopUI> entry{ScreenIds::HotShopUI};

} // namespace

HotShopUI::HotShopUI() : QueuePanel(ScreenIds::HotShopUI) {
    Button(*this, "btn").OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ShopUI, ShopProperties{});
        Finish();
    });
}

} // namespace Kickvale
