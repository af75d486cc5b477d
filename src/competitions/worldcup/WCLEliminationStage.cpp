/*
 * Builds the knockout bracket from the group tables and fills it round by round. GroupedClub adds
 * the qualified teams in bracket order and creates the rounds with empty matches. MakeCourse then
 * picks teams by their rank and pairs neighbours, and RoundEnded has both sides decided before it
 * asks for the next round. A team's rank is therefore what carries it onward, and the order of
 * AllList is what fixes its opponents.
 */
#include "competitions/worldcup/WCLEliminationStage.h"

#include "competitions/cups/CupSeason.h"
#include "competitions/worldcup/WCLConst.h"
#include "engine/Log.h"

#include <algorithm>

namespace Kickvale {

namespace {

// Stands for both sides of a match until FillRound writes the real ids.
constexpr int NoTeam = -1;

// Who plays in a round: the teams of this rank, in this many matches.
struct Entry {
    int roundType, rank, matches;
};
// The last two ranks are provisional: a semi-final leaves its winners with SilverMedal and its
// losers with BronzeMedal, and the final matches settle them.
constexpr Entry entries[] = {{WCLRoundType::TOP_16, WCLRankType::TOP_16, 8},
                             {WCLRoundType::TOP_8, WCLRankType::TOP_8, 4},
                             {WCLRoundType::SEMIFINALS, WCLRankType::TOP_4, 2},
                             {WCLRoundType::BRONZE_FINAL, WCLRankType::BronzeMedal, 1},
                             {WCLRoundType::FINALS, WCLRankType::SilverMedal, 1}};

const Entry* FindEntry(int roundType) {
    auto entry = std::ranges::find(entries, roundType, &Entry::roundType);
    return entry == std::end(entries) ? nullptr : &*entry;
}

} // namespace

// Winners of odd groups meet the second of the next, then the other way round: W1 R2 W3 R4 ... R1 W2 R3 ...
void WCLEliminationStage::GroupedClub() {
    for (int half : {0, 1})
        for (const WCLGroup& group : _season.GetGroupStage().Groups) {
            // Group 3 gives its winner in the first pass, as 1 differs from 0, and its second in
            // the other pass. TeamList must already be in final order.
            bool winner = group.GroupId % 2 != half;
            if (size_t place = winner ? 0 : 1; place < group.TeamList.size()) AddClub(*group.TeamList[place]);
        }
    PreMakeCourses();
}

void WCLEliminationStage::PreMakeCourses() {
    for (const WorldCupRoundConfig& row : _season.Rules.GetRounds()) {
        if (row.Type == WCLRoundType::GROUP_STAGE) continue;
        WCLCourseRound round(_season.Rules, _season.Id, row);
        const Entry* entry = FindEntry(row.Type);
        // Numbered through GetBattleId just as FillRound does, which looks the matches up again by
        // these ids.
        for (int i = 0; entry && i < entry->matches; ++i) round.AddBattle(round.GetBattleId(i), NoTeam, NoTeam);
        Courses.emplace(round.RoundID, std::move(round));
    }
}

std::vector<WCLTeam*> WCLEliminationStage::GetPlayingTeams(int roundType) const {
    std::vector<WCLTeam*> teams = AllList;
    const Entry* entry = FindEntry(roundType);
    // Erasing keeps the order of AllList, so the winners of the first two matches become
    // neighbours and meet in the next round. A type without an entry yields no teams.
    std::erase_if(teams, [&](const WCLTeam* team) { return !entry || team->GetRank() != entry->rank; });
    return teams;
}

// The final and the match for the third place belong to one state of the season.
void WCLEliminationStage::MakeCourse(int roundType) {
    FillRound(roundType);
    if (roundType == WCLRoundType::BRONZE_FINAL) FillRound(WCLRoundType::FINALS);
}

void WCLEliminationStage::FillRound(int roundType) {
    engine::Log("Make Elimination Course: {}", roundType);
    auto found = std::ranges::find_if(Courses, [&](const auto& entry) { return entry.second.RoundType == roundType; });
    if (found == Courses.end()) return;
    WCLCourseRound& round = found.value();
    std::vector<WCLTeam*> teams = GetPlayingTeams(roundType);
    // Teams 4 and 5 go to match 2. A last team without a partner gets no match, and an empty list
    // ends the loop at once.
    for (size_t i = 0; i + 1 < teams.size(); i += 2) {
        int id = round.GetBattleId(static_cast<int>(i / 2));
        BattleMiniData* battle = Tavo::Find(round.BattleDic, id);
        if (!battle) {
            engine::LogError("Not Initialied: {}", id);
            continue;
        }
        battle->HomeId = teams[i]->Id();
        battle->AwayId = teams[i + 1]->Id();
    }
}

void WCLEliminationStage::RoundEnded(const WCLCourseRound& round) {
    for (const auto& [id, battle] : round.BattleDic) {
        WCLTeam *home = _season.GetTeam(battle.HomeId), *away = _season.GetTeam(battle.AwayId);
        if (!home || !away) continue;
        bool homeWins = battle.HomeGoal > battle.AwayGoal;
        Decide(*home, round.RoundType, homeWins);
        Decide(*away, round.RoundType, !homeWins);
    }
    // The final was filled together with the match for the third place, so the end of that match
    // must not move the season on.
    if (round.RoundType != WCLRoundType::BRONZE_FINAL) MakeNextCourse();
}

} // namespace Kickvale
