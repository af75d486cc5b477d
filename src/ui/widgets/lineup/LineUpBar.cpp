#include "ui/widgets/lineup/LineUpBar.h"

namespace Kickvale {

void LineUpBar::Show(const LineUpSide& home, const LineUpSide& away, std::string_view own) {
    homeName.SetText(home.name);
    awayName.SetText(away.name);
    homeIcon.SetPicture(home.icon);
    awayIcon.SetPicture(away.icon);
    Set("own", own);
    Set("isAlone", away.name.empty());
    ShowStrength(home.strength, away.strength);
}

void LineUpBar::ShowStrength(int home, int away) {
    Set("homeStrength", home);
    Set("awayStrength", away);
}

} // namespace Kickvale
