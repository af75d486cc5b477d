/*
 * Keeps the player's latest leagues with their totals and makes his ranking score from them.
 * AddSeason appends a league and, beyond ten, removes the oldest from the list and from the three
 * maps together, so that these stay in step. It does not touch SeasonDic, but returns the dropped
 * id to the caller. Each match adds to the totals of its league, which GetTotalRankScore later
 * reads.
 */
#include "versus/user/VersusUserSave.h"

#include "engine/Log.h"
#include "framework/TimeUtils.h"
#include "versus/club/VersusFunctionHelper.h"

namespace Kickvale {

namespace {

constexpr size_t SeasonsKept = 10, SeasonsThatCount = 5;
// The score is divided by at least this many rounds, so a few good matches at the start do not
// give a huge average.
constexpr int LeastRounds = 4 * VersusConst::LEAGUE_ROUNDS;

// Reads without adding an entry for a missing key, which counts as 0.
int ValueAt(const OrderedMap<int, int>& map, int key) {
    const int* value = Tavo::Find(map, key);
    return value ? *value : 0;
}

} // namespace

int VersusUserSave::GetSeasonId(int leagueId) const { return ValueAt(SeasonIdDic, leagueId); }

VersusSeason* VersusUserSave::GetSeasonByLeagueId(int leagueId) {
    auto found = SeasonDic.find(leagueId);
    return found == SeasonDic.end() ? nullptr : &found->second;
}

// A league that has been dropped from the list lies before all others.
int VersusUserSave::Neighbour(int leagueId, int step) const {
    auto found = std::ranges::find(SeasonIdList, leagueId);
    // An unknown league gets place -1: a step of 1 leads to place 0, the oldest league kept, and a
    // step of -1 to -2, which is outside and gives 0.
    auto place = (found == SeasonIdList.end() ? -1 : found - SeasonIdList.begin()) + step;
    return place >= 0 && place < std::ssize(SeasonIdList) ? SeasonIdList[static_cast<size_t>(place)] : 0;
}

int VersusUserSave::AddSeason(int leagueId, int seasonId) {
    CurLeagueId = leagueId;
    // A league that is already listed only becomes the current one; its season id and totals stay.
    if (std::ranges::count(SeasonIdList, leagueId) > 0) return 0;
    SeasonIdList.push_back(leagueId);
    SeasonIdDic[leagueId] = seasonId;
    if (SeasonIdList.size() <= SeasonsKept) return 0;
    int oldest = SeasonIdList.front();
    SeasonIdList.erase(SeasonIdList.begin());
    SeasonIdDic.erase(oldest);
    SeasonScoreDic.erase(oldest);
    SeasonDiffGoalDic.erase(oldest);
    return oldest;
}

void VersusUserSave::AddTotalRankScoreAndDiffGoal(int leagueId, int grade, int diffGoal) {
    SeasonScoreDic[leagueId] += grade * VersusFunctionHelper::GetLeagueScore(diffGoal);
    SeasonDiffGoalDic[leagueId] += diffGoal;
}

int VersusUserSave::GetTotalRankScore() const {
    std::vector<int> leagues;
    for (const auto& [leagueId, score] : SeasonScoreDic) leagues.push_back(leagueId);
    // The highest league ids are taken as the latest.
    std::ranges::sort(leagues, std::greater());
    if (leagues.size() > SeasonsThatCount) leagues.resize(SeasonsThatCount);

    int score = 0, goals = 0, rounds = 0;
    for (int leagueId : leagues) {
        score += ValueAt(SeasonScoreDic, leagueId);
        goals += ValueAt(SeasonDiffGoalDic, leagueId);
        auto season = SeasonDic.find(leagueId);
        // The current league counts its played rounds only while its season is loaded; otherwise
        // it counts as a full league.
        bool isRunning = leagueId == CurLeagueId && season != SeasonDic.end();
        rounds += isRunning ? season->second.CurrentRoundPlayed : VersusConst::LEAGUE_ROUNDS;
    }
    // Multiplying by 1000 before the integer division keeps three decimals: 7 * 1000 / 40 is 175,
    // while 7 / 40 would be 0. The goal difference is added without being averaged.
    return rounds < 1 ? 0 : goals + score * 1000 / std::max(rounds, LeastRounds);
}

void VersusUserSave::PrintInfo() const {
    engine::Log("Last time {}, league {}, coins used {}, diamonds for coins {}, status {}, seasons {}",
                Tavo::TimeUtils::ToTimeStr(LastSysTime, "yyyy-MM-dd HH:mm"), CurLeagueId, CoinUsed, DiamondUsedForCoin,
                GameStatus, GetUserSeasonCount());
    for (int leagueId : SeasonIdList)
        engine::Log("League {}: score {}, goal difference {}", leagueId, ValueAt(SeasonScoreDic, leagueId),
                    ValueAt(SeasonDiffGoalDic, leagueId));
    engine::Log("Money {}, coins {}", VersusMoney, VersusCoin);
}

} // namespace Kickvale
