/*
 * Lists the formations and tactics that the club has used in a season, with their counts and
 * shares. UsageOf turns each table of counts into lines, with Formation or Tactic supplying the
 * name, and the panel joins both into one list. It is rebuilt when a match changes.
 */
#include "ui/versus/club/VersusTipList.h"

#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "versus/user/VersusUser.h"

#include <numeric>

namespace Kickvale {

namespace {

// A sample with several formations and tactics.
VersusTipListProperties UsageSample() {
    // Writes its counts into the club's own statistics for the current league. The properties it
    // returns have league 0, which leads the panel to that same league.
    VersusUser& user = VersusUser::Instance();
    int league = user.UserSaveData.CurLeagueId;
    if (user.MyClubBase && league != 0) {
        user.MyClubBase->FormationStatistics[league] = {11, 5, 3};
        user.MyClubBase->TaticsStatistics[league] = {12, 7};
    }
    return {};
}

const ScreenEntry<VersusTipList> entry{ScreenIds::VersusTipList, UsageSample};

// Counts are kept by id - 1.
std::vector<VersusUsageLine> UsageOf(const auto* counts, const auto& describe) {
    std::vector<VersusUsageLine> lines;
    if (!counts) return lines;
    // At least 1, so that counts that are all 0 do not divide by zero. For 11, 5 and 3 the sum is
    // 19, and the first part is 11 / 19, about 0.58.
    int all = std::max(std::accumulate(counts->begin(), counts->end(), 0), 1);
    // The id advances for a count of 0 too, as it follows from the position alone.
    for (int id = 1; int count : *counts) {
        lines.push_back(describe(id++, count));
        lines.back().part = double(count) / all;
    }
    return lines;
}

VersusUsageLine Formation(int id, int count) {
    const auto* row = FindConfig<CoachFormationConfigTable>(id);
    return {row ? row->Name() : std::string(), id, count};
}

VersusUsageLine Tactic(int id, int count) {
    const auto* row = FindConfig<CoachTacticsConfigTable>(id);
    return {row ? row->name() : std::string(), 0, count};
}

} // namespace

void VersusTipUIOSA::Show(const VersusUsageLine& usage, int) {
    imageIcon.SetPicture(usage.formation > 0 ? fmt::format("{}{}", ResPath::FORMATION_ICON, usage.formation) : "");
    nameText.SetText(usage.name);
    countText.SetText(usage.count);
    Set("part", usage.part);
}

VersusTipList::VersusTipList() {
    Listen(EventConfig::VersusMatchChange, [this] { OnPropertiesSet(); });
}

void VersusTipList::OnPropertiesSet() {
    const VersusUser& user = VersusUser::Instance();
    int league = Properties().leagueId != 0 ? Properties().leagueId : user.UserSaveData.CurLeagueId;
    std::vector<VersusUsageLine> lines;
    if (const VersusClubBase* club = user.MyClubBase) {
        lines = UsageOf(Tavo::Find(club->FormationStatistics, league), Formation);
        // Tactics follow the formations. Each group was divided by its own sum, so the parts add
        // up to 1 per group, not over the whole list.
        std::ranges::copy(UsageOf(Tavo::Find(club->TaticsStatistics, league), Tactic), std::back_inserter(lines));
    }
    emptyText.SetActive(lines.empty());
    rows.SetData(std::move(lines));
}

} // namespace Kickvale
