#include "ui/shop/HotShopUI.h"

#include "career/person/Person.h"
#include "data/common/StringUtil.h"
#include "data/constants/IAPConst.h"

#include <cmath>

namespace Kickvale {

namespace {

const ScreenEntry<HotShopUI> entry{ScreenIds::HotShopUI};

} // namespace

HotShopUI::HotShopUI() {
    Button(*this, "btn").OnClick([this] { Finish(); });
    Button(*this, "shopBtn").OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ShopUI, ShopProperties{});
        Finish();
    });
}

// Shows prices only to players without a potion. For others they depend on what is left of it; the shop shows them.
void HotShopUI::OnPropertiesSet() {
    const Person* person = Person::Current();
    bool isFirst = !person || !person->HasExpBuff();
    for (const ExpMedicine& medicine : IAPConst::medicineDic) {
        View bottle(*this, fmt::format("bottle{}", medicine.id));
        bottle.Set("picture", medicine.icon);
        bottle.Set("name", Lang::Get(medicine.name));
        bottle.Set("gain", "+" + StringUtil::Percent(std::lround(medicine.expAddition * 100)));
        bottle.Set("price", isFirst ? medicine.cost : 0);
    }
}

} // namespace Kickvale
