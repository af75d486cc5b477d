#include "ui/player/life/AdvocateSucceedUI.h"

#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

constexpr LangID words[] = {LangID::AdvocateSucceed1, LangID::AdvocateSucceed2, LangID::AdvocateSucceed3};

const ScreenEntry<AdvocateSucceedUI> entry{ScreenIds::AdvocateSucceedUI, [] {
                                               return AdvoacteSucceedProperties{20'000'000, AdvocateType::High};
                                           }};

} // namespace

AdvocateSucceedUI::AdvocateSucceedUI() {
    confirmBtn.OnClick([this] { Hide(); });
}

void AdvocateSucceedUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("himself", OwnBust());
    result.SetText("+" + Amount(Properties().Money));
    contentText.SetText(Lang::Get(words[Properties().Type - AdvocateType::Low]));
}

} // namespace Kickvale
