#include "ui/versus/club/VersusClubLegendUI.h"

#include "persistence/records/GameData.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/Faces.h"
#include "versus/season/VersusUser.h"

namespace Kickvale {

namespace {

constexpr int Legends = 20;
constexpr int kinds[] = {StatisticsType::Goal, StatisticsType::Assists, StatisticsType::StealsStls,
                         StatisticsType::ZeroKeeper, StatisticsType::PlayingCount}; // as the tabs

const ScreenEntry<VersusClubLegendUI> entry{ScreenIds::VersusClubLegendUI};

} // namespace

void VersusLegendPlayerOSA::Show(const VersusLegendLine& legend, int) {
    Set("leads", legend.rank == 1);
    Set("side", OwnBadge());
    rankText.SetText(legend.rank);
    face.SetPicture(FaceOf(legend.playerId, OwnBadge()));
    nameText.SetText(legend.name);
    playCountText.SetText(legend.played);
    countText.SetText(legend.count > 0 ? std::to_string(legend.count) : std::string());
}

VersusClubLegendUI::VersusClubLegendUI() {
    tabs.OnSelect([this](int) { ShowPlayerRank(); });
    Listen(EventConfig::VersusMatchChange, [this] { ShowPlayerRank(); });
}

void VersusClubLegendUI::OnPropertiesSet() {
    tabs.SetAllOff();
    tabs.Select(0);
}

void VersusClubLegendUI::ShowPlayerRank() {
    if (tabs.Selected() < 0) return;
    int kind = kinds[tabs.Selected()];
    const VersusClubLegendStat& history = VersusUser::Instance().ClubLegendStat;
    std::vector<VersusLegendLine> lines;
    for (auto [id, count] : history.GetTopStatisticRank(kind, Legends))
        lines.push_back({.rank = int(lines.size()) + 1,
                         .playerId = id,
                         .name = history.GetLegendPlayerName(id),
                         .played = history.GetLegendPlayCount(id),
                         .count = kind == StatisticsType::PlayingCount ? 0 : count});
    emptyText.SetActive(lines.empty());
    legends.SetData(std::move(lines));
}

} // namespace Kickvale
