/*
 * Works out what stamina, injury and form leave of a footballer's strength, and what a match does
 * to his form and health. Two constant sets of numbers, Coach and Versus, feed the same methods,
 * so a mode differs by its data and not by its code. GetRatio multiplies three independent shares,
 * while DrawInjury and CalculateChange draw lots and return a result that the caller has to store.
 */
#include "match/Condition.h"

#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "engine/Number.h"
#include "world/BattleMiniData.h"

#include <algorithm>

namespace Kickvale {

namespace {

// Gives the change with a chance of share, otherwise 0: a share of 0.4 becomes a 40 percent draw.
int IfLucky(int change, double share) { return XShake::PercentageResult(engine::ToInt(share * 100)) ? change : 0; }

} // namespace

const Condition Condition::Coach = {
    .BattleHPSpend = CoachConst::BATTLE_PLAYER_HP_CONSUME,
    .KeeperHPSpend = CoachConst::BATTLE_GK_PLAYER_HP_CONSUME,
    .InjuryUnit = GameConst::DAY,
    .Slight = {14, 21, 0.1f},
    .Serious = {28, 42, 0.1f},
    .SeriousFrom = 28,
    .LoseChange = -2,
};

const Condition Condition::Versus = {
    .BattleHPSpend = VersusConst::BATTLE_PLAYER_HP_CONSUME,
    .KeeperHPSpend = VersusConst::BATTLE_GK_PLAYER_HP_CONSUME,
    .InjuryUnit = GameConst::HOUR,
    .Slight = {3, 6, 0.3f},
    .Serious = {15, 30, 0.1f},
    .SeriousFrom = 10,
    .LoseChange = -1,
    .ForwardsNeedGoals = true,
};

int Condition::GetBattleHPSpend(int positionType) const {
    return positionType == PlayerPositionType::GOAL_KEEPER ? KeeperHPSpend : BattleHPSpend;
}

int64_t Condition::DrawInjury(int willPower) const {
    // Integer division: ten points of willpower add one percent. A willpower of 100 makes a slight
    // injury 80 percent likely.
    const Injury& injury = XShake::PercentageResult(70 + willPower / 10) ? Slight : Serious;
    return InjuryUnit * XShake::GetPointBetween(injury.Shortest, injury.Longest);
}

int Condition::GetInjuredType(int64_t seconds) const {
    if (seconds <= 0) return InjuryType::NORMAL;
    // The type follows from the length alone, so SeriousFrom must lie between the two ranges:
    // Versus draws 3 to 6 or 15 to 30 hours and divides them at 10.
    return seconds < InjuryUnit * SeriousFrom ? InjuryType::SLIGHT_INJURY : InjuryType::SERIOUS_INJURY;
}

int Condition::CalculateChange(int resultType, int positionType, const PlayerShow& show) const {
    if (!show.IsPlaying()) return 0;
    // The better the rating, the likelier a win lifts form and the less likely a defeat lowers it.
    int change = resultType == BattleResultType::LOSE  ? IfLucky(LoseChange, (10 - show.score) / 20)
                 : resultType == BattleResultType::WIN ? IfLucky(1, show.score / 20)
                                                       : 0;
    if (positionType == PlayerPositionType::FORWARD_FIELD) {
        bool failed = ForwardsNeedGoals ? show.goal == 0 : show.score == 0;
        // Adds to the change from the result, so a winning forward can gain 2. Two goals give him
        // a 40 percent chance here, and a rated coach's forward without a goal has a chance of 0.
        change += failed ? IfLucky(-1, 0.2) : IfLucky(1, show.goal / 5.0);
    }
    if (positionType == PlayerPositionType::MID_FIELD)
        change += show.assists == 0 ? IfLucky(-1, 0.1) : IfLucky(1, show.assists / 10.0);
    return change;
}

int Condition::ChangeStatus(int status, int change) {
    return std::clamp(status + change, PlayerStatus::VERY_DOWN, PlayerStatus::VERY_GOOD);
}

float Condition::GetRatio(double hp, int injuredType, int status) const {
    // In Versus a tired man with a slight injury and very good form keeps 0.6 x 0.3 x 1.1, about
    // 0.2 of his strength.
    return HPRatio(hp) * InjuryRatio(injuredType) * StatusRatio(status);
}

float Condition::HPRatio(double hp) {
    if (hp <= PlayerHPStatus::EXHAUSTED) return 0.1f;
    return hp <= PlayerHPStatus::TIRED ? 0.6f : 1.0f;
}

float Condition::InjuryRatio(int injuredType) const {
    return injuredType == InjuryType::SLIGHT_INJURY    ? Slight.Ratio
           : injuredType == InjuryType::SERIOUS_INJURY ? Serious.Ratio
                                                       : 1.0f;
}

float Condition::StatusRatio(int status) {
    switch (status) {
    case PlayerStatus::VERY_DOWN: return 0.85f;
    case PlayerStatus::DOWN: return 0.93f;
    case PlayerStatus::GOOD: return 1.05f;
    case PlayerStatus::VERY_GOOD: return 1.1f;
    default: return 1.0f;
    }
}

} // namespace Kickvale
