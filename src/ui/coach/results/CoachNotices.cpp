/*
 * Registers two queued notices and fills the one about the coach's pay; the other adds no
 * behaviour to its base. The constructor prepares the views once, and each new set of properties
 * then writes the four texts.
 */
#include "ui/coach/results/CoachNotices.h"

#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "ui/common/AudioManager.h"
#include "ui/widgets/Amount.h"

#include <cmath>

namespace Kickvale {

namespace {

const ScreenEntry<CoachSalaryAdjustmentUI> rise{
    ScreenIds::CoachSalaryAdjustmentUI, [] {
        return CoachSalaryAdjustmentProperties{.winCount = 19, .clubRank = 3, .oldSalary = 9'500, .newSalary = 12'350};
    }};
const ScreenEntry<LostJobUI> lostJob{ScreenIds::LostJobUI};

} // namespace

CoachSalaryAdjustmentUI::CoachSalaryAdjustmentUI()
    : QueuePanel(ScreenIds::CoachSalaryAdjustmentUI, "SalaryAdjustmentUI") {
    // The win ratio takes the place of two views that this notice does not fill.
    for (const char* id : {"playingCount", "mvpCount"}) View(*this, id).SetActive(false);
    View(*this, "winRatio").SetActive(true);
}

// Shows the coach's wins as a part of all matches of a season, even if he joined the club later.
void CoachSalaryAdjustmentUI::OnPropertiesSet() {
    constexpr double Rounds = 38;
    const CoachSalaryAdjustmentProperties& told = Properties();
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    auto show = [this](const char* id, const std::string& text) { View(*this, id).Set("text", text); };
    // 19 wins of 38 give 50 percent; 20 wins give 52.63, rounded to 53.
    show("winRatio", StringUtil::Percent(std::lround(100 * told.winCount / Rounds)));
    show("clubRank", RankString(told.clubRank));
    show("oldSalary", Amount(told.oldSalary));
    show("newSalary", Amount(told.newSalary));
}

} // namespace Kickvale
