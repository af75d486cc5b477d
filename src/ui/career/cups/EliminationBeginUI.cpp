/*
 * Registers the panel under its screen id and plays the season-start sound when its properties are
 * set.
 */
#include "ui/career/cups/EliminationBeginUI.h"

#include "ui/common/AudioManager.h"

namespace Kickvale {

namespace {

const ScreenEntry<EliminationBeginUI> entry{ScreenIds::EliminationBeginUI};

} // namespace

void EliminationBeginUI::OnPropertiesSet() { AudioManager::Instance().PlaySound(SoundId::SEASON_START); }

} // namespace Kickvale
