/*
 * Moves the user's balances between their stored and their working members, and keeps the points
 * and goals by league from which the ranking score is worked out.
 */
#include "persistence/records/VersusUserSave.h"

namespace Kickvale {

namespace {

constexpr size_t SeasonsKept = 10, SeasonsThatCount = 5;
constexpr int RoundsOfASeason = 38, LeastRounds = 4 * RoundsOfASeason;

int ValueAt(const OrderedMap<int, int>& map, int key) {
    const int* value = Tavo::Find(map, key);
    return value ? *value : 0;
}

} // namespace

void VersusUserSave::CopyToProtectMemory() {
    // The stored balances are left at 0, so a second call in a row would wipe the working ones
    // too.
    VersusProtectMoney = std::exchange(VersusMoney, 0);
    VersusProtectCoin = std::exchange(VersusCoin, 0);
}

void VersusUserSave::CopyFromProtectMemory() {
    VersusMoney = VersusProtectMoney;
    VersusCoin = VersusProtectCoin;
}

int VersusUserSave::GetSeasonId(int leagueId) const { return ValueAt(SeasonIdDic, leagueId); }

void VersusUserSave::AddTotalRankScoreAndDiffGoal(int leagueId, int grade, int diffGoal) {
    if (SeasonScoreDic.size() > SeasonsKept && !SeasonIdList.empty()) {
        SeasonScoreDic.erase(SeasonIdList.front());
        SeasonDiffGoalDic.erase(SeasonIdList.front());
    }
    int points = diffGoal > 0 ? 3 : diffGoal == 0 ? 1 : 0;
    // A win in a league of grade 3 adds 9, a draw 3 and a defeat nothing.
    SeasonScoreDic[leagueId] += grade * points;
    SeasonDiffGoalDic[leagueId] += diffGoal;
}

int VersusUserSave::GetTotalRankScore(std::optional<int> currentRoundPlayed) const {
    std::vector<int> leagues;
    for (const auto& [leagueId, score] : SeasonScoreDic) leagues.push_back(leagueId);
    // The highest ids count as the latest leagues.
    std::ranges::sort(leagues, std::greater());
    if (leagues.size() > SeasonsThatCount) leagues.resize(SeasonsThatCount);

    int score = 0, goals = 0, rounds = 0;
    for (int leagueId : leagues) {
        score += ValueAt(SeasonScoreDic, leagueId);
        goals += ValueAt(SeasonDiffGoalDic, leagueId);
        rounds += leagueId == CurLeagueId && currentRoundPlayed ? *currentRoundPlayed : RoundsOfASeason;
    }
    // The divisor is at least 152 rounds, so a short career cannot rank high on a few good
    // matches: 100 points from one full season give 100000 / 152 = 657, not 2631. Goals are added
    // undivided.
    return rounds < 1 ? 0 : goals + score * 1000 / std::max(rounds, LeastRounds);
}

} // namespace Kickvale
