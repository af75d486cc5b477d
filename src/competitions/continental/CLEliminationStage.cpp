/*
 * Runs the knockout bracket: draws the pairs, makes the fixtures of a round and decides who goes
 * on. The order of AllList is the bracket, because neighbours among the clubs still in play each
 * other, and the winners of two neighbouring pairs meet next. Both a day's play and a match that
 * ends late lead to CheckUpgrade, which marks winners and losers before it asks for the next
 * round.
 */
#include "competitions/continental/CLEliminationStage.h"

#include "competitions/cups/CupSeason.h"
#include "data/common/XShake.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr int MAX_DRAWS = 20;

// Country 0 means that none is known, and such a club may meet anyone. Testing the first club is
// enough: if just the second has 0, the two values differ anyway.
bool MayMeet(const CLClub* a, const CLClub* b) {
    return a->Club->Country() == 0 || a->Club->Country() != b->Club->Country();
}

} // namespace

// Pairs group winners with runners-up, of another country if a few draws can do it.
void CLEliminationStage::GroupedClub() {
    std::vector<CLClub*> top, winners, seconds;
    for (CLClub* club : _season.GetGroupStage().GetTeams())
        if (club->GroupRank == 1 || club->GroupRank == 2) top.push_back(club);
    for (int draw = 0; draw < MAX_DRAWS; ++draw) {
        int last = static_cast<int>(top.size()) - 1;
        for (CLClub*& club : top) std::swap(club, top[static_cast<size_t>(XShake::GetPoint(last))]);
        winners.clear();
        seconds.clear();
        // The split keeps the shuffled order, so one shuffle draws both lists.
        for (CLClub* club : top) (club->GroupRank == 1 ? winners : seconds).push_back(club);
        // Compares the lists place by place and is false when their lengths differ. If no draw
        // passes, the last one stands, even with countrymen in a pair.
        if (std::ranges::equal(winners, seconds, MayMeet)) break;
    }
    // Adding the clubs in turn puts pair i at places 2i and 2i+1, which is how the other methods
    // find it.
    for (size_t i = 0; i < std::min(winners.size(), seconds.size()); ++i) {
        AddClub(*winners[i]);
        AddClub(*seconds[i]);
    }
}

std::vector<CLClub*> CLEliminationStage::GetPlayingClubs() const {
    std::vector<CLClub*> playing;
    std::ranges::copy_if(AllList, std::back_inserter(playing), &CLClub::IsUpgrade);
    return playing;
}

// On days with an odd number the first of a pair is the host.
void CLEliminationStage::MakeCourse(int roundType) {
    std::vector<CLClub*> clubs = GetPlayingClubs();
    for (const ChampionsLeagueRoundConfig& row : _season.Rules.GetRounds()) {
        if (row.Type != roundType) continue;
        ClCourseRound round(_season.Rules, _season.Id, row);
        // The battle id comes from the place of the pair's first club, so 16 clubs give 0, 2, 4 up
        // to 14. A club left over at the end gets no match.
        for (size_t i = 0; i + 1 < clubs.size(); i += 2) {
            int first = clubs[i]->Id(), second = clubs[i + 1]->Id();
            if (row.RoundName % 2 == 0) std::swap(first, second);
            round.AddBattle(round.GetBattleId(static_cast<int>(i)), first, second);
        }
        Courses.emplace(round.RoundID, std::move(round));
    }
}

bool CLEliminationStage::BattleByDate(int64_t date) {
    bool played = CupStage::BattleByDate(date);
    CheckUpgrade(); // a round without days ends by itself
    return played;
}

void CLEliminationStage::CheckUpgrade() {
    // A round can be asked about more than once, and the check for END keeps a finished season
    // from being decided again.
    if (_season.State == SeasonState::END || !CheckEnd()) return;
    DoUpgrade();
    MakeNextCourse();
}

// The last match of a pair never leaves it level. Without such a match the second club goes on.
void CLEliminationStage::DoUpgrade() {
    constexpr CLEliminationBattleResult NotPlayed;
    int roundType = GetRoundType();
    // The list is taken before the first Decide, so the pairs cannot shift while clubs drop out.
    std::vector<CLClub*> clubs = GetPlayingClubs();
    for (size_t i = 0; i + 1 < clubs.size(); i += 2) {
        CLClub &first = *clubs[i], &second = *clubs[i + 1];
        // A pair may have met at one ground alone. The missing match then counts as NotPlayed.
        auto home = GetClubResult(first.Id(), second.Id()), away = GetClubResult(second.Id(), first.Id());
        bool upgrade = home.value_or(NotPlayed).GetTieLead(away.value_or(NotPlayed)) > 0;
        Decide(first, roundType, upgrade);
        Decide(second, roundType, !upgrade);
    }
}

// Who was host matters: with the ids swapped this finds the other match of the pair.
std::optional<CLEliminationBattleResult> CLEliminationStage::GetClubResult(int homeId, int awayId) const {
    for (const auto& [id, round] : Courses)
        for (const auto& [battleId, battle] : round.BattleDic)
            if (battle.HomeId == homeId && battle.AwayId == awayId && battle.IsPlayed())
                return CLEliminationBattleResult{battle.HomeGoal, battle.AwayGoal,
                                                 _season.GetTeam(homeId)->EliminationIndex,
                                                 _season.GetTeam(awayId)->EliminationIndex};
    return std::nullopt;
}

} // namespace Kickvale
