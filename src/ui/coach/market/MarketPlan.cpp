/*
 * Shows what signing a footballer today would mean for the team: his arrival date, and whether he
 * fills a gap or competes with a rival. The arrival is shown even without a club; the comparison
 * needs one.
 */
#include "ui/coach/market/MarketPlan.h"

#include "coach/person/CoachUser.h"
#include "coach/world/FirstTeam.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "ui/widgets/Shirt.h"

namespace Kickvale {

void MarketPlan::Show(const CoachNPCPlayer& newcomer, PlayerDeal deal) {
    // Changes only the copy passed in, so the caller's deal keeps its date.
    deal.DealTime = GameTime::NowTime;
    arrivalText.SetText(GlobalizationResource::GetDateString(deal.ExpectComeTime()));
    Set("waits", deal.ExpectComeTime() > deal.GetEarliestComeTime());

    const CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return;
    FirstTeam::Rival rival = FirstTeam(*club).GetRival(newcomer);
    // A rival who plays out of his own position does not count as filling the place.
    bool isNeeded = !rival.player || !rival.isInOwnPosition;
    const auto* place = FindConfig<PositionConfigTable>(rival.position);
    Set("isNeeded", isNeeded);
    Set("place", place ? place->abbreviation() : std::string());
    Set("isBetter", rival.lead > 0);
    if (isNeeded) return rivalText.SetText(newcomer.GetPositionName());
    int strength = newcomer.GetPositionAbilityScore(rival.position);
    // A newcomer with 74 against a rival with 70 gives "74 (name: 70)", both for the rival's
    // position.
    rivalText.SetText(fmt::format("{} ({}: {})", strength, Shirt::NameOn(rival.player->Name()), rival.score));
}

} // namespace Kickvale
