/*
 * Writes both clubs into the bar; an away side with an empty name counts as no opponent.
 */
#include "ui/widgets/lineup/LineUpBar.h"

namespace Kickvale {

void LineUpBar::Show(const LineUpSide& home, const LineUpSide& away, std::string_view own) {
    homeName.SetText(home.name);
    awayName.SetText(away.name);
    homeIcon.SetPicture(home.icon);
    awayIcon.SetPicture(away.icon);
    Set("own", own);
    Set("isAlone", away.name.empty());
}

} // namespace Kickvale
