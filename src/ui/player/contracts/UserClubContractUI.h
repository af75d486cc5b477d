#pragma once

#include "ui/career/contracts/ContractUI.h"

namespace Kickvale {

// A club wants the footballer; he asks who plays there where he does.
class UserClubContractUI : public ContractUI {
public:
    UserClubContractUI();

private:
    Demand DemandOf(const ClubBase& club) const override;
};

} // namespace Kickvale
