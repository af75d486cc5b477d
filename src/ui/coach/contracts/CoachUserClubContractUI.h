#pragma once

#include "ui/career/contracts/ContractUI.h"

namespace Kickvale {

// A club's offer to the coach, with the season target of its board.
class CoachUserClubContractUI : public ContractUI {
public:
    CoachUserClubContractUI();

private:
    Demand DemandOf(const ClubBase& club) const override;
};

} // namespace Kickvale
