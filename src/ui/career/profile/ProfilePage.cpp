/*
 * Draws the desk and the abilities when the properties are set; the events listened to redraw the
 * desk alone.
 */
#include "ui/career/profile/ProfilePage.h"

#include "ui/modes/CareerMode.h"

namespace Kickvale {

ProfilePage::ProfilePage() {
    for (std::string_view change : {EventConfig::MainUIRedPoint, EventConfig::Money, EventConfig::Club})
        Listen(change, [this] { ShowDesk(); });
}

void ProfilePage::OnPropertiesSet() {
    ShowDesk();
    content.SetData(CareerMode::Current().Abilities());
}

} // namespace Kickvale
