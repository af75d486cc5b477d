#include "ui/player/life/AdvocateSucceedUI.h"

#include "data/common/StringUtil.h"
#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

struct Words {
    int money; // in units of ten thousand
    LangID text;
};
constexpr Words words[] = {
    {50, LangID::AdvocateSucceed1}, {500, LangID::AdvocateSucceed2}, {5000, LangID::AdvocateSucceed3}};

const ScreenEntry<AdvocateSucceedUI> entry{ScreenIds::AdvocateSucceedUI,
                                           [] { return AdvoacteSucceedProperties{50'000'000}; }};

} // namespace

AdvocateSucceedUI::AdvocateSucceedUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

void AdvocateSucceedUI::OnPropertiesSet() {
    int money = Properties().Money;
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    result.SetText(StringUtil::MoneyToString(money));
    for (const Words& deal : words)
        if (deal.money == money / 10'000) contentText.SetText(Lang::Get(deal.text));
}

} // namespace Kickvale
