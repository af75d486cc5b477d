/*
 * Lists what the places and the titles of a league bring, read from the config row of the club's
 * grade. Opening the screen or touching a tab leads to ShowAwards, which looks the row up anew,
 * turns it into lines for the chosen tab and hands them to the list. Each line is then drawn by a
 * VersusLeagueAwardItem.
 */
#include "ui/versus/league/VersusLeagueAwardUI.h"

#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/VersusConfig.h"
#include "ui/widgets/Amount.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusLeagueAwardUI> entry{ScreenIds::VersusLeagueAwardUI};

std::vector<VersusAwardLine> OfPlaces(const VersusLeagueAwardConfig& row) {
    std::vector<VersusAwardLine> lines;
    // Coins and money come from two parallel lists, so the shorter one sets the count: with 8 coin
    // entries and 6 money entries, places 1 to 6 are listed.
    for (size_t i = 0; i < std::min(row.leagueRankCoinAward.size(), row.leagueRankMoneyAward.size()); ++i) {
        int rank = static_cast<int>(i) + 1;
        lines.push_back({.rank = rank,
                         .name = RankString(rank),
                         .coins = row.leagueRankCoinAward[i],
                         .money = row.leagueRankMoneyAward[i]});
    }
    return lines;
}

std::vector<VersusAwardLine> OfTitles(const VersusLeagueAwardConfig& row) {
    return {{.name = Lang::Get(LangID::VersusAwardGoal), .icon = "sports_soccer", .coins = row.topScorer},
            {.name = Lang::Get(LangID::VersusAwardAssist), .icon = "switch_access_shortcut", .coins = row.topAssist},
            {.name = Lang::Get(LangID::VersusAwardSteal), .icon = "shield", .coins = row.topStealer},
            {.name = Lang::Get(LangID::VersusAwardZeroKeeper), .icon = "front_hand", .coins = row.topZeroKeeper}};
}

} // namespace

void VersusLeagueAwardItem::Show(const VersusAwardLine& award, int) {
    // Titles carry rank 0, and places from 4 on are turned into 0, so a medal number goes only to
    // places 1 to 3.
    Set("medal", award.rank <= 3 ? award.rank : 0);
    Set("icon", award.icon);
    awardName.SetText(award.name);
    coinText.SetText(award.coins);
    moneyText.SetText(Amount(award.money));
}

VersusLeagueAwardUI::VersusLeagueAwardUI() {
    tabs.OnSelect([this](int) { ShowAwards(); });
}

void VersusLeagueAwardUI::OnPropertiesSet() {
    tabs.Select(0);
    ShowAwards();
}

void VersusLeagueAwardUI::ShowAwards() {
    const auto* row = FindConfig<VersusLeagueAwardConfigTable>(VersusUser::Instance().ClubGrade());
    // Without a row for the grade, the list keeps what it showed before.
    if (!row) return;
    // An index below 0 counts as the first tab, so the places are also shown while no tab is
    // selected.
    awards.SetData(tabs.Selected() <= 0 ? OfPlaces(*row) : OfTitles(*row));
    awards.ScrollTo(0);
}

} // namespace Kickvale
