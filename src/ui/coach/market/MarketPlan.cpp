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
    deal.DealTime = GameTime::NowTime;
    arrivalText.SetText(GlobalizationResource::GetDateString(deal.ExpectComeTime()));
    Set("waits", deal.ExpectComeTime() > deal.GetEarliestComeTime());

    const CoachClub* club = CoachUser::Instance().GetClub();
    if (!club) return;
    FirstTeam::Rival rival = FirstTeam(*club).GetRival(newcomer);
    const auto* formation = FindConfig<CoachFormationConfigTable>(club->GetLastBattleFormation());
    Set("isNeeded", rival.player && !rival.isAtHome);
    Set("formation", !rival.player && formation ? formation->Name() : std::string());
    Set("isBetter", rival.lead > 0);
    rivalText.SetText(rival.player && rival.isAtHome
                          ? fmt::format("{}, {}", Shirt::NameOn(rival.player->Name()), rival.score)
                          : newcomer.GetPositionName());
}

} // namespace Kickvale
