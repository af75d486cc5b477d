#pragma once

#include "ui/career/contracts/ContractUI.h"

namespace Kickvale {

// A club's offer to the footballer, with the number of his rivals there.
class UserClubContractUI : public ContractUI {
public:
    UserClubContractUI();

private:
    Demand DemandOf(const ClubBase& club) const override;
};

} // namespace Kickvale
