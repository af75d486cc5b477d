#include "versus/season/VersusCourseRound.h"

#include "engine/core/Log.h"
#include "framework/TimeUtils.h"
#include "versus/match/VersusMatchClub.h"

#include <set>

namespace Kickvale {

namespace {

constexpr int LargestFigure = 99'999;

} // namespace

void VersusBattleMiniData::BattleEnd(int homeGoal, int awayGoal, VersusBattle battle) {
    HomeGoal = homeGoal;
    AwayGoal = awayGoal;
    HomeReward = battle.HomeClub.BattleAward;
    AwayReward = battle.AwayClub.BattleAward;
    BattleData = std::move(battle);
    State = VersusRoundStatus::Played;
}

// Computes the rewards anew from the result, removes footballers who are listed twice and goals above the result, and
// keeps all figures within what pages can show.
void VersusBattleMiniData::KeepToResult(const VersusClub& home, const VersusClub& away) {
    auto keep = [](int& reward, VersusBattleClub& side, const VersusClub& club, int goals, int against) {
        reward = side.BattleAward = VersusMatchClub::GetBattleAward(club, goals - against);
        std::set<int> played;
        std::erase_if(side.PlayingList, [&](const auto& player) { return !played.insert(player.Id).second; });
        for (int* figure : {&side.BallControl, &side.ShootCount, &side.ShootRightCount,
                            &side.CornerKickCount, &side.YellowCardCount})
            *figure = std::clamp(*figure, 0, LargestFigure);
        for (size_t left = static_cast<size_t>(goals); VersusBattlePlayer & player : side.PlayingList) {
            player.GetGoalTime.resize(std::min(player.GetGoalTime.size(), left));
            left -= player.GetGoalTime.size();
            for (int& minute : player.GetGoalTime) minute = std::clamp(minute, 1, BattleTime::TOTAL_TIME);
        }
    };
    if (!BattleData) return;
    keep(HomeReward, BattleData->HomeClub, home, HomeGoal, AwayGoal);
    keep(AwayReward, BattleData->AwayClub, away, AwayGoal, HomeGoal);
}

bool VersusCourseRound::HasBattles() const {
    return IsPlayed() &&
           std::ranges::all_of(BattleDic, [](const auto& battle) { return battle.second.BattleData.has_value(); });
}

void VersusCourseRound::Print() const {
    engine::Log("Round {} at {}: status {}", RoundId, Tavo::TimeUtils::ToTimeStr(RoundTime, "yyyy-MM-dd HH:mm"),
                RoundStatus);
    for (const auto& [id, battle] : BattleDic) {
        bool isPlayed = battle.State == VersusRoundStatus::Played;
        engine::Log("{}: {} against {} {}", id, battle.HomeId, battle.AwayId,
                    isPlayed ? fmt::format("{} : {}", battle.HomeGoal, battle.AwayGoal) : "");
    }
}

void VersusBattleMiniData::TakeResult(const VersusBattleMiniData& played) {
    int64_t time = std::exchange(Time, 0);
    *this = played;
    Time = time;
}

void VersusSeasonRoundSchedule::DropBattles(int lastRound) {
    for (VersusCourseRound& round : RoundSchedule)
        if (round.RoundId <= lastRound)
            for (VersusBattleMiniData& battle : round.BattleDic.Values()) battle.BattleData.reset();
}

} // namespace Kickvale
