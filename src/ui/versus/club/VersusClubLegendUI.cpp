/*
 * Lists the footballers who lead the club's history in one kind of statistic, chosen by a tab.
 * Opening the panel selects the first tab, and both a selection and a change of matches lead to
 * ShowPlayerRank, which rebuilds the whole list from VersusUser. The leader is wrapped in a type
 * of his own, by which the list picks the larger row.
 */
#include "ui/versus/club/VersusClubLegendUI.h"

#include "persistence/records/GameData.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/Faces.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

constexpr int Legends = 20;
constexpr int kinds[] = {StatisticsType::Goal, StatisticsType::Assists, StatisticsType::StealsStls,
                         StatisticsType::ZeroKeeper, StatisticsType::PlayingCount}; // in the order of the tabs

const ScreenEntry<VersusClubLegendUI> entry{ScreenIds::VersusClubLegendUI};

} // namespace

void VersusLegendPlayerOSA::Show(const VersusLegendLine& legend, int) {
    rankText.SetText(legend.rank);
    face.SetPicture(FaceOf(legend.playerId, OwnBadge()));
    nameText.SetText(legend.name);
    playCountText.SetText(legend.played);
    // Zero leaves the field empty, which is how the tab for matches played avoids showing the same
    // number twice.
    countText.SetText(legend.count > 0 ? std::to_string(legend.count) : std::string());
}

void VersusLegendLeaderOSA::Show(const VersusLegendLeader& legend, int index) {
    Set("side", OwnBadge());
    // The class name is needed: a plain call to Show would pick this same method again and never
    // end.
    VersusLegendPlayerOSA::Show(legend, index);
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
    // No tab is selected between SetAllOff and Select, and a negative index must not reach the
    // array of kinds.
    if (tabs.Selected() < 0) return;
    int kind = kinds[tabs.Selected()];
    const VersusClubLegendStat& history = VersusUser::Instance().ClubLegendStat;
    std::vector<std::variant<VersusLegendLeader, VersusLegendLine>> lines;
    for (auto [id, count] : history.GetTopStatisticRank(kind, Legends)) {
        VersusLegendLine legend{.rank = int(lines.size()) + 1,
                                .playerId = id,
                                .name = history.GetLegendPlayerName(id),
                                .played = history.GetLegendPlayCount(id),
                                .count = kind == StatisticsType::PlayingCount ? 0 : count};
        // The rank was taken from the size before this line is added, so the leader has rank 1 and
        // the next one rank 2.
        if (lines.empty()) lines.emplace_back(VersusLegendLeader{std::move(legend)});
        else lines.emplace_back(std::move(legend));
    }
    // Must come before the list is moved away below, as its content cannot be relied on
    // afterwards.
    emptyText.SetActive(lines.empty());
    legends.SetData(std::move(lines));
}

} // namespace Kickvale
