/*
 * Works out a club's next league, numbers the matches of a round and turns the day of a round into
 * a time. Pairings and dates are reused, so the ids and the year put in front of them tell one use
 * from another.
 */
#include "data/tables/LeagueConfig.h"

#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"

namespace Kickvale {

namespace {

std::vector<BattleStruct> Numbered(const PairList& battles, unsigned prefix) {
    std::vector<BattleStruct> numbered;
    // Leaves room for 99 matches: round 12 gives 1201, 1202 and so on.
    unsigned id = prefix * 100;
    for (auto [home, away] : battles) numbered.push_back({static_cast<int>(++id), home, away});
    return numbered;
}

} // namespace

// Neighbouring divisions have neighbouring ids.
int GetLeagueOfNextSeason(int league, int place, int clubs) {
    // Of 20 clubs, place 18 goes down, as 18 > 17. In a division so small that both hold, going up
    // wins.
    bool isUp = place >= 1 && place <= GameConst::UP_GRADE_COUNT, isDown = place > clubs - GameConst::DOWN_GRADE_COUNT;
    int next = isUp ? league - 1 : isDown ? league + 1 : league;
    const LeagueConfig* row = FindConfig<LeagueConfigTable>(next);
    return row && row->Type == LeagueType::NORMAL ? next : league;
}

std::vector<BattleStruct> RoundBattleRuleConfig::GetBattles(int roundId) const {
    return Numbered(battles, static_cast<unsigned>(roundId));
}

std::vector<BattleStruct> RoundBattleRuleConfig::GetCLGroupBattles(int seasonId, int groupId, int roundId) const {
    // Season 3, round 2 and group 4 give 324, so the first match is 32401. Groups must stay below
    // 10 to keep rounds apart.
    return Numbered(battles, static_cast<unsigned>(seasonId) * 100 + static_cast<unsigned>(roundId * 10 + groupId));
}

int64_t ChampionsLeagueRoundConfig::GetTime() const {
    return TimeStamp::GetUnixTime(std::to_string(GameTime::GetYearInt()) + Date);
}

int64_t CoachRoundConfig::GetTime(int64_t btime) const {
    // For a season begun in 2024, "0315" with NextYear 1 becomes "20250315".
    return TimeStamp::GetUnixTime(std::to_string(TimeStamp::GetDateTime(btime).year + (NextYear == 1)) + Date);
}

} // namespace Kickvale
