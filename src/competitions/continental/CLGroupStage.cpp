/*
 * Draws the clubs into groups and supplies the key by which a group is ranked. GroupedClub repeats
 * a random draw until Draw reports that the clubs are placed, and gives up the rule about
 * countries when the tries run out. For the ranking, GetRankKey adds up what GetResultWithClub
 * finds for each rival with equal points.
 */
#include "competitions/continental/CLGroupStage.h"

#include "competitions/cups/CupSeason.h"
#include "data/common/XShake.h"
#include "engine/Log.h"

#include <algorithm>

namespace Kickvale {

namespace {

// Most draws succeed within a few tries; a few sets of clubs can never be kept apart.
constexpr int MAX_DRAWS = 1000;

// With country 0, because the rule is off or the club has none, nobody counts as a countryman and
// just the room in the group matters.
bool CheckClubCanInGroup(const CLGroup& group, const CLClub& club, bool countriesApart) {
    int country = countriesApart ? club.Club->Country() : 0;
    auto isCountryman = [&](const CLClub* other) { return country != 0 && other->Club->Country() == country; };
    return std::ssize(group.TeamList) < CLGroup::GROUP_CLUB_MAX && std::ranges::none_of(group.TeamList, isCountryman);
}

} // namespace

void CLGroupStage::GroupedClub() {
    std::vector<CLClub*> clubs;
    for (CLClub& club : _season.Teams.Values()) clubs.push_back(&club);
    for (int draw = 0; draw < MAX_DRAWS; ++draw)
        if (Draw(clubs, true)) return;
    engine::LogError("The clubs of {} cannot be kept apart by country", _season.Id);
    Draw(clubs, false);
}

// True when every club has a group, as far as there is room.
bool CLGroupStage::Draw(std::vector<CLClub*>& clubs, bool countriesApart) {
    // A failed draw leaves clubs in the groups, so each try starts by emptying them.
    for (CLGroup& group : Groups) group.TeamList.clear();
    int last = static_cast<int>(clubs.size()) - 1;
    for (CLClub*& club : clubs) std::swap(club, clubs[static_cast<size_t>(XShake::GetPoint(last))]);
    size_t placed = 0;
    for (CLClub* club : clubs) {
        club->GroupId = 0;
        // Takes the first group that fits, so chance comes from the shuffle alone. A club whose
        // countrymen sit in all groups with room stays out, and the draw fails.
        auto group = std::ranges::find_if(
            Groups, [&](const CLGroup& free) { return CheckClubCanInGroup(free, *club, countriesApart); });
        if (group == Groups.end()) continue;
        group->AddTeam(*club);
        ++placed;
    }
    // When there are more clubs than places, full groups are a success, although some clubs are
    // left with GroupId 0.
    return placed == std::min<size_t>(clubs.size(), GROUP_MAX * CLGroup::GROUP_CLUB_MAX);
}

// Ranks by points, then by the matches among clubs with equal points, then by all matches.
std::vector<int> CLGroupStage::GetRankKey(const CLClub& team, const CLGroup& group) const {
    CLGroupResultBetweenClubs level;
    for (const CLClub* rival : group.TeamList) {
        if (rival == &team || rival->GetScore() != team.GetScore()) continue;
        CLGroupResultBetweenClubs with = GetResultWithClub(team.Id(), rival->Id());
        level.result += with.result;
        level.goalDiff += with.goalDiff;
        level.goalTotal += with.goalTotal;
    }
    // The smaller key ranks higher, so values where more is better are negated. The id comes last
    // and settles a complete tie the same way each time.
    return {-team.GetScore(),          -level.result, -level.goalDiff, -level.goalTotal, -team.GroupGoalDiff(),
            -team.TotalGroupGetGoal(), team.Id()};
}

CLGroupResultBetweenClubs CLGroupStage::GetResultWithClub(int aClubId, int bClubId) const {
    CLGroupResultBetweenClubs sum;
    for (const auto& [id, round] : Courses) {
        // Relies on the rounds being in order of play: nothing after the first unplayed round is
        // counted.
        if (!round.IsPlayed()) break;
        for (const auto& [battleId, battle] : round.BattleDic) {
            if (!battle.Has(aClubId) || !battle.Has(bClubId)) continue;
            bool home = battle.HomeId == aClubId;
            int scored = home ? battle.HomeGoal : battle.AwayGoal, conceded = home ? battle.AwayGoal : battle.HomeGoal;
            // A 2:1 gives 3 points, a 1:1 gives 1 because the comparison is true, and a 0:1 gives
            // 0.
            sum.result += scored > conceded ? 3 : scored == conceded;
            sum.goalDiff += scored - conceded;
            sum.goalTotal += scored;
        }
    }
    return sum;
}

} // namespace Kickvale
