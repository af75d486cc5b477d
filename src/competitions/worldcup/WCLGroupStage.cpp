/*
 * Draws the teams into groups and gives the key that ranks them there. GroupedClub moves teams
 * from the waiting list into pots, shuffles each pot and deals it out from the first group on. The
 * host is placed before the first pot, which the room check of the deal then takes into account.
 */
#include "competitions/worldcup/WCLGroupStage.h"

#include "competitions/cups/CupSeason.h"
#include "competitions/worldcup/WCLConst.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/WorldCupConfig.h"
#include "engine/Log.h"

#include <algorithm>
#include <limits>

namespace Kickvale {

namespace {

// How many teams a pot takes from a continent, in the order in which they qualified.
struct Share {
    int continent, count;
};
// Seven teams in the first pot and the host make eight, as many as the other two pots ask for. An
// empty share has count 0 and takes nobody.
constexpr Share pots[][2] = {
    {{WCLContinent::SouthAmerica, 2}, {WCLContinent::Europe, 5}},
    {{WCLContinent::Europe, 8}, {}},
    {{WCLContinent::Asia, 4}, {WCLContinent::Africa, 4}},
};

int GetContinent(const WCLTeam* team) {
    const auto* row = FindConfig<WorldCupNationalTeamConfigTable>(team->Id());
    return row ? row->continent : 0;
}

} // namespace

// The host leads the first group. Then every pot gives each group one team; the last pot holds all teams that are left.
void WCLGroupStage::GroupedClub() {
    std::vector<WCLTeam*> waiting;
    for (auto entry = _season.Teams.begin(); entry != _season.Teams.end(); ++entry)
        if (entry.key() == _hostTeam) Groups.front().AddTeam(entry.value());
        else waiting.push_back(&entry.value());

    std::ptrdiff_t dealt = 0;
    auto deal = [&](std::vector<WCLTeam*> pot) {
        ++dealt;
        ArrayUtil::Shuffle(pot);
        for (WCLTeam* team : pot) {
            // In the first deal a group may hold no team yet, so the host's group is passed over.
            // If a pot runs short, the groups left behind have room for more than one team in the
            // next deal. A team that finds no room is left out.
            auto hasRoom = [&](const WCLGroup& group) { return std::ssize(group.TeamList) < dealt; };
            auto group = std::ranges::find_if(Groups, hasRoom);
            if (group != Groups.end()) group->AddTeam(*team);
        }
    };
    for (const auto& shares : pots) {
        std::vector<WCLTeam*> pot;
        for (const Share& share : shares)
            for (int i = 0; i < share.count; ++i) {
                // Takes the first match in the waiting list, so earlier teams of a continent go
                // into earlier pots.
                auto next = std::ranges::find(waiting, share.continent, GetContinent);
                if (next == waiting.end()) break;
                pot.push_back(*next);
                // Removed at once, so that no team is dealt twice and the last pot gets just the
                // rest.
                waiting.erase(next);
            }
        deal(std::move(pot));
    }
    deal(std::move(waiting));
    PrintWCLGroups();
}

void WCLGroupStage::PrintWCLGroups() const {
    std::string text;
    for (const WCLGroup& group : Groups) text += group.ToString();
    engine::Log("------WCG Group------{}\n------WCG Group------", text);
}

std::vector<int> WCLGroupStage::GetRankKey(const WCLTeam& team, const WCLGroup&) const {
    // Each call draws a new lot, so a sort has to keep one key per team; asking again midway could
    // reverse two level teams.
    int lot = XShake::GetPoint(std::numeric_limits<int>::max() - 1);
    return {-team.GetScore(), -team.GroupGoalDiff(), -team.TotalGroupGetGoal(), lot};
}

} // namespace Kickvale
