/*
 * Adds to the shared club page what a footballer sees: his squad counted by four position types, a
 * button for the World Cup, and which cups have a table to show.
 */
#pragma once

#include "ui/career/club/ClubPage.h"

namespace Kickvale {

// The page of the footballer's club.
class ClubUI : public ClubPage {
public:
    ClubUI();

private:
    void OnPropertiesSet() override;
    void ShowSquad(const ClubBase& club) override;
    bool HasTable(const CupBase& cup) const override;

    Text forwardText{*this, "forwardText"}, midfieldText{*this, "midfieldText"}, backText{*this, "backText"},
        goalkeeperText{*this, "goalkeeperText"};
    Button wclRankBtn{*this, "wclRankBtn"};
};

} // namespace Kickvale
