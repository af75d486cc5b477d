/*
 * Shares out one side's match by weighted draws. The constructor marks the strongest attacker and
 * fills a bucket of footballers for goals, assists, steals, cards and injuries; the later calls
 * draw from these and write the outcome straight into the BattlePlayer objects. The helper holds
 * plain pointers and frees nothing, so the footballers must outlive it.
 */
#include "match/PlayerShowHelper.h"

#include "data/constants/Vocabulary.h"
#include "world/CareerPort.h"

#include <algorithm>
#include <utility>

namespace Kickvale {

namespace {

// After CheckedDraws draws a man who was not on the pitch may score; after Draws the other goals have no scorer.
constexpr int CheckedDraws = 44, Draws = 49;

// Two spans overlap when each begins no later than the other ends. Both ends count: a man who
// comes on at 60 fits a period that ends at 60. A null player, from a draw without a result, never
// fits.
bool OnPitch(const BattlePlayer* player, int beginTime, int endTime) {
    return player && player->BeginBattleTime <= endTime && player->EndBattleTime >= beginTime;
}

} // namespace

PlayerShowHelper::PlayerShowHelper(std::vector<BattlePlayer*> playingList) : _playingList(std::move(playingList)) {
    auto top = std::max_element(_playingList.begin(), _playingList.end(),
                                [](const BattlePlayer* a, const BattlePlayer* b) { return a->GetAtk() < b->GetAtk(); });
    // Among equals the first in the list gets the mark; an empty list has no top man. The mark is
    // set before the weights below are read.
    if (top != _playingList.end()) (*top)->TopAtkPlayer = true;
    bool spared = CareerPort::Current().MustPlaying();
    for (BattlePlayer* player : _playingList) {
        _goalRander.AddItem(player->GetGoalWeight(), player);
        _assistsRander.AddItem(player->GetAssistsWeight(), player);
        _stealsStlsRander.AddItem(player->GetStealsStlsWeight(), player);
        // A spared user stays in the buckets for goals, assists and steals, but can be drawn
        // neither for a card nor for an injury.
        if (player->IsUser() && spared) continue;
        _yellowCardRander.AddItem(player->GetYellowCardWeight(), player);
        _hurtRander.AddItem(player->GetHurtWeight(), player);
    }
}

// Draws a scorer and an assister together and accepts the pair only if both fit the period. `draw`
// counts the rejected pairs too, which bounds the loop: if draws 0 to 43 all miss, draws 44 to 49
// are taken unchecked and credit at most six goals.
void PlayerShowHelper::CalculatePlayerGoal(int goal, int beginTime, int endTime) {
    for (int draw = 0; goal > 0; ++draw) {
        BattlePlayer* scorer = _goalRander.GetOne();
        BattlePlayer* assister = _assistsRander.GetOne();
        bool fits =
            OnPitch(scorer, beginTime, endTime) && (assister == scorer || OnPitch(assister, beginTime, endTime));
        if (draw < CheckedDraws && !fits) continue;
        --goal;
        // The minutes are narrowed to those the scorer shares with the period: on from 60 to 90 in
        // a period from 46 to 90, he scores between 60 and 90.
        if (scorer)
            scorer->GetOneGoal(std::max(scorer->BeginBattleTime, beginTime), std::min(scorer->EndBattleTime, endTime));
        // Drawing the same man twice stands for a goal without an assist.
        if (assister && assister != scorer) ++assister->assists;
        if (draw >= Draws) return;
    }
}

// A footballer's cards stop at two, while the returned count is the number of draws.
int PlayerShowHelper::CalculateYellowCard(int low, int hight) {
    int count = XShake::GetPointBetween(low, hight);
    for (int i = 0; i < count; ++i)
        if (BattlePlayer* player = _yellowCardRander.GetOne()) player->yellowCard = std::min(player->yellowCard + 1, 2);
    return count;
}

void PlayerShowHelper::CalculatePlayerStealsStls(int low, int hight) {
    for (int count = XShake::GetPointBetween(low, hight); count > 0; --count)
        if (BattlePlayer* player = _stealsStlsRander.GetOne()) ++player->stealsStls;
}

// Cuts one draw into three bands as wide as the chances. With 70, 20 and 10, a point of 69 gives
// none, 70 to 89 one, and 90 or more two.
int PlayerShowHelper::GetHurtNum(int p0, int p1, int p2) {
    int point = XShake::GetPoint(p0 + p1 + p2);
    return point < p0 ? 0 : point < p0 + p1 ? 1 : 2;
}

void PlayerShowHelper::CalculatePlayerHurt(int p0, int p1, int p2) {
    for (int count = GetHurtNum(p0, p1, p2); count > 0; --count)
        if (BattlePlayer* player = _hurtRander.GetOne()) player->hurt = true;
}

void PlayerShowHelper::CalculateGoalkeeperBlock(int opponentGoal) {
    for (BattlePlayer* player : _playingList) {
        if (player->GetPositionType() != PlayerPositionType::GOAL_KEEPER) continue;
        // The bound for saves grows with the goals conceded: two goals give GetPoint 6, while a
        // match without any gives it 5.
        player->block = XShake::GetPoint(opponentGoal > 0 ? 3 * opponentGoal : 5);
        player->zeroKeeper = opponentGoal <= 0;
    }
}

// Every rating must be there before the lowest is looked for, hence the separate pass. On a tie
// the first in the list is marked.
void PlayerShowHelper::CalculatePlayerScore(int resultType) {
    for (BattlePlayer* player : _playingList) player->CalculateSocre(resultType, GetPlayerRankInClub(*player));
    auto worst = std::min_element(_playingList.begin(), _playingList.end(),
                                  [](const BattlePlayer* a, const BattlePlayer* b) { return a->score < b->score; });
    if (worst != _playingList.end()) (*worst)->rouji = true;
}

// Counts the weaker men of the same line, plus equals that stand earlier in the list, so no two
// share a rank. Strengths 80, 80, 75 in list order give ranks 2, 3, 1. The player must be the
// listed object itself, since he is recognised by his address.
int PlayerShowHelper::GetPlayerRankInClub(const BattlePlayer& player) const {
    int line = player.GetPositionType(), strength = player.GetAtkAndDef(), rank = 1;
    bool isBefore = true; // equals keep their order
    for (const BattlePlayer* other : _playingList) {
        if (other == &player) isBefore = false;
        else if (other->GetPositionType() == line) rank += other->GetAtkAndDef() < strength + isBefore;
    }
    return rank;
}

} // namespace Kickvale
