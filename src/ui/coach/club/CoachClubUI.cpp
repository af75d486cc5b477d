/*
 * Fills the coach's club page, on top of what ClubPage does. ShowSquad writes the club's assets
 * and counts its footballers for each configured position.
 */
#include "ui/coach/club/CoachClubUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachClubUI> entry{ScreenIds::CoachClubUI};

} // namespace

void CoachClubPlayerItem::Show(const Line& line, int) {
    Set("isMissing", line.count == 0);
    positionNameText.SetText(line.name);
    countText.SetText(Lang::Count(LangID::CountName, line.count));
}

CoachClubUI::CoachClubUI()
    : ClubPage(ScreenIds::CoachClubUI,
               {ScreenIds::CoachLeagueRankUI, ScreenIds::CoachClubPlayerUI, ScreenIds::CoachNextMatchUI}) {}

void CoachClubUI::ShowSquad(const ClubBase& club) {
    assetText.SetText(BigMoneyLogic::Show(CoachUser::Instance().ClubManager->GetClubAsset()));
    std::vector<CoachClubPlayerItem::Line> lines;
    // A position without footballers gets a line as well: its count of 0 sets `isMissing`, so the
    // gap in the squad can be seen.
    for (const PositionConfig& position : ConfigList<PositionConfigTable>())
        lines.push_back({position.name(), int(club.GetPlayerByPositionId(position.id).size())});
    positions.SetData(lines);
}

} // namespace Kickvale
