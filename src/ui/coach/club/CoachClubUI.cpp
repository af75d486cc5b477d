#include "ui/coach/club/CoachClubUI.h"

#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"

namespace Kickvale {

namespace {

const ScreenEntry<CoachClubUI> entry{ScreenIds::CoachClubUI};

} // namespace

void CoachClubPlayerItem::Show(const Line& line, int) {
    Set("isMissing", line.count == 0);
    Set("position", line.name);
    icon.SetPicture(ResPath::POSITION_ICON, line.position);
    countText.SetText(line.count);
}

CoachClubUI::CoachClubUI()
    : ClubPage(ScreenIds::CoachClubUI,
               {ScreenIds::CoachLeagueRankUI, ScreenIds::CoachClubPlayerUI, ScreenIds::CoachNextMatchUI}) {}

void CoachClubUI::ShowSquad(const ClubBase& club) {
    assetText.SetText(BigMoneyLogic::Show(CoachUser::Instance().ClubManager->GetClubAsset()));
    std::vector<CoachClubPlayerItem::Line> lines;
    for (const PositionConfig& position : ConfigList<PositionConfigTable>())
        lines.push_back({position.id, int(club.GetPlayerByPositionId(position.id).size()), position.name()});
    positions.SetData(lines);
}

} // namespace Kickvale
