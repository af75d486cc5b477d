#include "versus/season/VersusCourseRound.h"

#include "data/constants/Vocabulary.h"
#include "engine/Log.h"
#include "framework/TimeUtils.h"
#include "versus/club/VersusUserPort.h"
#include "versus/match/VersusMatchClub.h"

#include <set>

namespace Kickvale {

namespace {

constexpr int LargestFigure = 99'999;

// The men who would start for the club now.
std::vector<VersusBattlePlayer> LineUpOf(const VersusClub& club, int against) {
    constexpr double usualRating = 6;
    std::vector<VersusBattlePlayer> men;
    for (const auto& [slot, id] : club.GetLineUpForKickOff()) {
        const VersusPlayer& man = *club.GetVersusPlayer(id);
        men.push_back({.Id = id,
                       .score = usualRating,
                       .IsCaptain = men.empty(),
                       .State = BattlePlayerState::FIRST,
                       .FakePosition = man.Position,
                       .EndBattleTime = BattleTime::TOTAL_TIME,
                       .zeroKeeper = man.Position == PositionId::GK && against == 0,
                       .name_en = man.name_en,
                       .name_cn = man.name_cn});
    }
    return men;
}

// Removes goals above the result. Those that nobody has scored go to the foremost men in turn.
void ShareGoals(std::vector<VersusBattlePlayer>& men, int goals) {
    auto left = static_cast<size_t>(goals);
    std::vector<VersusBattlePlayer*> scorers;
    for (VersusBattlePlayer& man : men) {
        man.GetGoalTime.resize(std::min(man.GetGoalTime.size(), left));
        left -= man.GetGoalTime.size();
        for (int& minute : man.GetGoalTime) minute = std::clamp(minute, 1, BattleTime::TOTAL_TIME);
        scorers.push_back(&man);
    }
    std::ranges::sort(scorers, {}, [](const VersusBattlePlayer* man) { return std::pair(man->FakePosition, man->Id); });
    for (size_t i = 0; i < left && !scorers.empty(); ++i) {
        int minute = BattleTime::TOTAL_TIME * static_cast<int>(i + 1) / (goals + 1);
        scorers[i % scorers.size()]->GetGoalTime.push_back(minute);
    }
}

// Another game has written the record. It may have put invented men into the player's side, or men who have left, so that
// his own would have played no match; then his line-up counts. In other matches men are not checked, because they may
// have left since.
void KeepSide(VersusBattleClub& side, const VersusClub& club, int goals, int against, bool isNew) {
    std::set<int> played;
    std::erase_if(side.PlayingList, [&](const auto& man) { return !played.insert(man.Id).second; });
    auto known = std::ranges::count_if(played, [&](int man) { return club.GetVersusPlayer(man) != nullptr; });
    if (isNew && club.ClubId == VersusUserPort::Current().ClubId() && known < VersusBattleClub::LeastMen)
        side.PlayingList = LineUpOf(club, against);
    ShareGoals(side.PlayingList, goals);
    for (int* figure :
         {&side.BallControl, &side.ShootCount, &side.ShootRightCount, &side.CornerKickCount, &side.YellowCardCount})
        *figure = std::clamp(*figure, 0, LargestFigure);
}

} // namespace

void VersusBattleMiniData::BattleEnd(int homeGoal, int awayGoal, VersusBattle battle) {
    HomeGoal = homeGoal;
    AwayGoal = awayGoal;
    HomeReward = battle.HomeClub.BattleAward;
    AwayReward = battle.AwayClub.BattleAward;
    BattleData = std::move(battle);
    State = VersusRoundStatus::Played;
}

// Computes the rewards anew from the result, and corrects what each side has written about its men.
void VersusBattleMiniData::KeepToResult(const VersusClub& home, const VersusClub& away, bool isNew) {
    if (!BattleData) return;
    HomeReward = BattleData->HomeClub.BattleAward = VersusMatchClub::GetBattleAward(home, HomeGoal - AwayGoal);
    AwayReward = BattleData->AwayClub.BattleAward = VersusMatchClub::GetBattleAward(away, AwayGoal - HomeGoal);
    KeepSide(BattleData->HomeClub, home, HomeGoal, AwayGoal, isNew);
    KeepSide(BattleData->AwayClub, away, AwayGoal, HomeGoal, isNew);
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
