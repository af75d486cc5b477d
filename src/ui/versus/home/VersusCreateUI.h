#pragma once

#include "ui/start/CreationForm.h"
#include "ui/versus/ServiceNote.h"
#include "ui/versus/ServicePlace.h"
#include "ui/versus/club/VersusClubToggle.h"

namespace Kickvale {

// What a new club can be like from the start.
struct VersusClubData {
    int countryId = 0;
    int clubID = 1; // its badge
    std::string name;
};
struct VersusProperties {
    std::optional<VersusClubData> data;
};

// Founds a club of the versus mode: a badge, a name, a country. The service gives it a place, so without an answer there
// is none.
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
    bool _isBegun = false; // whoever turns back finds again what he has typed
};

} // namespace Kickvale
