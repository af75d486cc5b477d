/*
 * Shows the figures of the season beside the old and the new salary. It only displays what its
 * properties bring and calculates no rise itself.
 */
#include "ui/player/life/SalaryAdjustmentUI.h"

#include "data/common/RankString.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

namespace Kickvale {

namespace {

// Sample: a rise of 30 percent, as 182,500 * 1.3 = 237,250.
const ScreenEntry<SalaryAdjustmentUI> entry{ScreenIds::SalaryAdjustmentUI, [] {
                                                return SalaryAdjustmentProperties{34, 12, 2, 182'500, 237'250};
                                            }};

} // namespace

void SalaryAdjustmentUI::OnPropertiesSet() {
    const SalaryAdjustmentProperties& rise = Properties();
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    playingCount.SetText(rise.playingCount);
    mvpCount.SetText(rise.mvpCount);
    clubRank.SetText(RankString(rise.clubRank));
    oldSalary.SetText(Amount(rise.oldSalary));
    newSalary.SetText(Amount(rise.newSalary));
}

} // namespace Kickvale
