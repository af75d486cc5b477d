/*
 * Shows the money an endorsement has brought, with a text that suits the size of the deal. The
 * amount in the properties is all it gets, so the deal is found again by its money.
 */
#include "ui/player/life/AdvocateSucceedUI.h"

#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

const ScreenEntry<AdvocateSucceedUI> entry{ScreenIds::AdvocateSucceedUI,
                                           [] { return AdvoacteSucceedProperties{50'000'000}; }};

} // namespace

AdvocateSucceedUI::AdvocateSucceedUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

void AdvocateSucceedUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("himself", OwnBust());
    result.SetText("+" + Amount(Properties().Money));
    constexpr LangID words[] = {LangID::AdvocateSucceed1, LangID::AdvocateSucceed2, LangID::AdvocateSucceed3};
    const auto& deals = IAPConst::advocateDic;
    auto deal = std::ranges::find(deals, Properties().Money, &AdvocateData::money);
    // The place in advocateDic picks the text: the second deal has index 1 and gets
    // AdvocateSucceed2. An unlisted amount leaves the text alone.
    if (deal != deals.end()) contentText.SetText(Lang::Get(words[deal - deals.begin()]));
}

} // namespace Kickvale
