#include "ui/coach/contracts/CoachUserClubContractUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ClubConfig.h"
#include "data/world/Club.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachUserClubContractUI> entry{ScreenIds::CoachUserClubContractUI, ContractUI::Offer,
                                                 ContractUI::Renewal};

} // namespace

CoachUserClubContractUI::CoachUserClubContractUI() : ContractUI(ScreenIds::CoachUserClubContractUI) {}

ContractUI::Demand CoachUserClubContractUI::DemandOf(const ClubBase& club) const {
    // Between two seasons the next target depends on the division, which may change.
    const ClubTargetConfig* target = club.JudgedTargetId == 0 ? club.GetSeasonTarget() : nullptr;
    return {target ? target->GetTargetContent(club.LastSeasonRank) : Lang::Get(LangID::NotYet)};
}

} // namespace Kickvale
