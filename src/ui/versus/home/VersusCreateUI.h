#pragma once

#include "ui/start/CreationForm.h"
#include "ui/versus/ServiceNote.h"
#include "ui/versus/ServicePlace.h"
#include "ui/versus/club/VersusClubToggle.h"

namespace Kickvale {

// The first values of a new club.
struct VersusClubData {
    int countryId = 0;
    int clubID = 1; // its badge
    std::string name;
};
struct VersusProperties {
    std::optional<VersusClubData> data;
};

// Founds a club of the versus mode: a badge, a name, a country. This works only while the service answers.
class VersusCreateUI : public Panel<VersusProperties> {
public:
    VersusCreateUI();

private:
    void OnPropertiesSet() override;
    engine::Routine<> Found(std::string name);

    CreationForm _form;
    ClubBadges _badges{*this};
    ServicePlace place{*this, "place"};
    ServiceNote serviceNote{*this, "serviceNote"};
    engine::RoutineId _waiting = 0;
    bool _isBegun = false; // keeps what was typed while the player was on another screen
};

} // namespace Kickvale
