/*
 * Repairs the start of a loaded league season and replays its saved results into the fixtures.
 */
#include "competitions/leagues/LeagueSave.h"

#include "competitions/ClubManager.h"
#include "data/common/GameTime.h"
#include "engine/Date.h"
#include "engine/Log.h"

namespace Kickvale {

// Mends a save whose season begins after the career's date: moves the season back by whole years.
void LeagueSave::CheckBeginTime(Season& season) {
    // If the season begins in August 2027 and it is March 2026, two passes lead to August 2025 and
    // SeasonRound drops by 2.
    for (engine::Date begin = engine::Date::FromSeconds(season.BeginTime); GameTime::NowTime < season.BeginTime;) {
        --begin.year;
        season.BeginTime = begin.ToSeconds();
        --season.SeasonRound;
        engine::Log("load season time substract {} vs {}", season.BeginTime, GameTime::NowTime);
    }
}

void LeagueSave::LoadRound(CourseRound& round, const CourseRoundSaveData& saved) {
    round.State = saved.State;
    for (const CourseRoundBattleMiniSaveData& result : saved.BattleList) {
        BattleMiniData* battle = Tavo::Find(round.BattleDic, result.BattleId);
        if (!battle) continue;
        battle->BattleEnd(result.HomeGoal, result.AwayGoal, false);
        // Needs the score set just above, which it counts for the clubs.
        ClubManager::Instance().LoadResult(*battle);
    }
}

} // namespace Kickvale
