/*
 * Looks up the row of the help table whose id the properties carry, and shows its title and
 * content.
 */
#include "ui/common/HelpTipsUI.h"

#include "data/constants/HelpTipsId.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LangConfig.h"

namespace Kickvale {

namespace {

const ScreenEntry<HelpTipsUI> entry{ScreenIds::HelpTipsUI,
                                    [] { return HelpTipProperties{HelpTipsId::BATTLE_DETAIL_PERFOMANCE}; }};

} // namespace

void HelpTipsUI::OnPropertiesSet() {
    const HelpTipsConfig* help = FindConfig<HelpTipsConfigTable>(Properties().id);
    // An id without a row leaves both texts as they are.
    if (!help) return;
    titleText.SetText(help->Title());
    contentText.SetText(help->Content());
}

} // namespace Kickvale
