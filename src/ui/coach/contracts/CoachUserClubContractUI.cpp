/*
 * Adds the coach's side to the contract page: what the club demands of him is its coming season
 * target.
 */
#include "ui/coach/contracts/CoachUserClubContractUI.h"

#include "data/constants/LangID.h"
#include "data/tables/ClubConfig.h"
#include "ui/modes/CareerMode.h"
#include "world/Club.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachUserClubContractUI> entry{ScreenIds::CoachUserClubContractUI, ContractUI::Offer,
                                                 ContractUI::Renewal};

} // namespace

CoachUserClubContractUI::CoachUserClubContractUI() : ContractUI(ScreenIds::CoachUserClubContractUI) {}

ContractUI::Demand CoachUserClubContractUI::DemandOf(const ClubBase& club) const {
    const ClubTargetConfig* target = CareerMode::Current().World().GetComingTarget(club);
    // The wording depends on the club's rank last season. Without a coming target the text is
    // NotYet.
    return {target ? target->GetTargetContent(club.LastSeasonRank) : Lang::Get(LangID::NotYet)};
}

} // namespace Kickvale
