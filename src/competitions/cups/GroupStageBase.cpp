/*
 * Runs the groups of a cup: it makes their fixtures from the calendar, sorts their tables and
 * reports who goes on. The draw must have filled the groups before InitBattleCourse, which turns
 * pairings of drawn places into club ids. After each match day RoundEnded sorts the tables, and
 * after the last one it passes each side's fate to the season.
 */
#include "competitions/cups/GroupStageBase.h"

#include "competitions/cups/CupSeason.h"
#include "data/common/StringUtil.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

void GroupBase::AddTeam(CupTeam& team) {
    TeamList.push_back(&team);
    team.GroupId = GroupId;
    // Counted after the push, so it starts at 1. It stays the same when the table is sorted, which
    // is why GetTeam searches for it instead of using the position.
    team.GroupIndex = static_cast<int>(TeamList.size());
}

const CupTeam* GroupBase::GetTeam(int groupIndex) const {
    auto found = std::ranges::find(TeamList, groupIndex, &CupTeam::GroupIndex);
    return found == TeamList.end() ? nullptr : *found;
}

std::string GroupBase::GetNames() const {
    const CareerPort& user = CareerPort::Current();
    std::vector<std::string> names;
    for (const CupTeam* team : TeamList)
        if (team->Id() != user.GetClubId() && team->Id() != user.NationTeamId()) names.push_back(team->Club->Name);
    return StringUtil::List(names);
}

std::string GroupBase::ToString() const {
    std::string text = fmt::format("\n{}: ", GroupId);
    for (const CupTeam* team : TeamList) text += fmt::format("{} {}, ", team->Club->Name, team->Id());
    return text;
}

GroupStageBase::GroupStageBase(CupSeason& season) : CupStage(season) {
    int id = 0;
    for (GroupBase& group : Groups) group.GroupId = ++id;
}

GroupBase* GroupStageBase::GetGroup(int groupId) {
    return groupId >= 1 && groupId <= GROUP_MAX ? &Groups[static_cast<size_t>(groupId) - 1] : nullptr;
}

std::vector<CupTeam*> GroupStageBase::GetTeams() const {
    std::vector<CupTeam*> teams;
    for (const GroupBase& group : Groups) teams.insert(teams.end(), group.TeamList.begin(), group.TeamList.end());
    return teams;
}

void GroupStageBase::InitBattleCourse() {
    const CupRules& rules = _season.Rules;
    for (const ChampionsLeagueRoundConfig& row : rules.GetRounds()) {
        if (row.Type != ChampionsLeagueRoundType::GROUP_STAGE) continue;
        CupRound round(rules, _season.Id, row);
        for (const GroupBase& group : Groups)
            for (const BattleStruct& battle : rules.GetGroupBattles(_season.Id, group.GroupId, row.RoundName)) {
                const CupTeam* home = group.GetTeam(battle.home);
                const CupTeam* away = group.GetTeam(battle.away);
                // A pairing that names a place nobody holds makes no fixture.
                if (home && away) round.AddBattle(battle.battleID, home->Id(), away->Id());
            }
        Courses.emplace(round.RoundID, std::move(round));
    }
}

void GroupStageBase::RoundEnded(const CupRound&) {
    // Must run before the sides are decided below: places 1 and 2 of the fresh table go on, 3 and
    // 4 are out.
    UpdateRank(true);
    if (!CheckEnd()) return;
    for (const CupTeam* team : GetTeams())
        _season.SideDecided(*team, ChampionsLeagueRoundType::GROUP_STAGE, team->GroupRank <= 2);
}

std::vector<CupTeam*> GroupStageBase::GetTable(const GroupBase& group) const {
    std::vector<std::pair<std::vector<int>, CupTeam*>> table;
    for (CupTeam* team : group.TeamList) table.emplace_back(GetRankKey(*team, group), team);
    // Keys compare number by number: {-6, -3} comes before {-6, -1}, and both before {-4, -9}.
    // Sides with equal keys keep their present order.
    std::ranges::stable_sort(table, {}, &std::pair<std::vector<int>, CupTeam*>::first);
    std::vector<CupTeam*> teams;
    for (auto& [key, team] : table) teams.push_back(team);
    return teams;
}

void GroupStageBase::UpdateRank(bool isUpdateLastRank) {
    for (GroupBase& group : Groups) {
        // The keys are worked out from the old list, which is replaced only when the new one is
        // complete.
        group.TeamList = GetTable(group);
        for (int rank = 0; CupTeam * team : group.TeamList) {
            // Saved before the new place overwrites it: a side that rises from 3 to 1 keeps 3
            // here. After the first match day it is 0.
            if (isUpdateLastRank) team->GroupLastRank = team->GroupRank;
            team->GroupRank = ++rank;
        }
    }
}

} // namespace Kickvale
