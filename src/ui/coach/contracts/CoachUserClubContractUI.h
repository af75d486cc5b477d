#pragma once

#include "ui/career/contracts/ContractUI.h"

namespace Kickvale {

// A club wants the coach; he asks what its board expects.
class CoachUserClubContractUI : public ContractUI {
public:
    CoachUserClubContractUI();

private:
    Demand DemandOf(const ClubBase& club) const override;
};

} // namespace Kickvale
