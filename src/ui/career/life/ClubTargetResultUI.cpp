/*
 * Tells the player whether the club met its season target, and shows the bonus. The career mode
 * supplies the words for the scene, so the same page serves each career, and success chooses
 * between two texts.
 */
#include "ui/career/life/ClubTargetResultUI.h"

#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Amount.h"
#include "ui/widgets/Faces.h"

namespace Kickvale {

namespace {

const ScreenEntry<ClubTargetResultUI> entry{
    ScreenIds::ClubTargetResultUI,
    [] {
        return ClubTargetResultProperties{true, "Finish in the top four, for the Continental Cup", 260'000};
    },
    [] {
        return ClubTargetResultProperties{false, "Finish 8th or higher", 0};
    }};

} // namespace

void ClubTargetResultUI::OnPropertiesSet() {
    const ClubTargetResultProperties& result = Properties();
    const CareerMode::Words& words = CareerMode::Current().words;
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    Set("side", OwnClubBadge());
    Set("success", result.Success);
    Set("scene", result.Success ? words.targetReached : words.targetMissed);
    Set("target",
        Lang::Get(result.Success ? LangID::TargetSuccess : LangID::TargetMissed, {{"Target", result.TargetContent}}));
    bonusText.SetText("+" + Amount(result.Bonus));
}

// Success adds this sound to the one for the panel, which plays either way. A missed target gets
// no second sound.
void ClubTargetResultUI::OnShown() {
    if (Properties().Success) AudioManager::Instance().PlaySound(SoundId::TAKE_AWARD);
}

} // namespace Kickvale
