#pragma once

#include "screen/Layout.h"

namespace Kickvale {

// Opens a page about the user's season in a competition, with its sound: the title names the competition and its years,
// and the page takes the competition's colours.
void ShowSeasonHeading(const engine::Layout& page, int leagueType, int beginYear);

} // namespace Kickvale
