/*
 * Plays the season's opening sound when the page is filled, and sets no text or picture itself.
 */
#include "ui/career/cups/ChampionsBeginUI.h"

#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<ChampionsBeginUI> entry{ScreenIds::ChampionsBeginUI};

} // namespace

void ChampionsBeginUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::SEASON_START); }

} // namespace Kickvale
