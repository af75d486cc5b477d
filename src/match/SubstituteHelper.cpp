/*
 * Decides which men of a side are changed and when. CalculateSubstitutePlayer is the only way in:
 * depending on the rule it first replaces the injured, then spends a random part of the remaining
 * changes on men drawn from the bench. Both steps end in PlayerSubstitute, which records the
 * change in the two footballers and in the club.
 */
#include "match/SubstituteHelper.h"

#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/constants/Vocabulary.h"

namespace Kickvale {

namespace {

constexpr int TOTAL_SUBSTITUTE_COUNT = 7;

} // namespace

void SubstituteHelper::CalculateSubstitutePlayer(BattleClubBase& club, int battleType, const SubstituteRule& rule) {
    SubstituteHelper helper(club, battleType, rule);
    int changes = rule.HurtFirst ? helper.ReplaceHurt() : 0;
    // The draw is only an upper limit, as ReplaceOthers may find fewer fitting pairs. With a limit
    // of three and one injured man replaced, GetPoint receives 2.
    if (changes < CoachConst::FORMATION_CHANCE)
        helper.ReplaceOthers(XShake::GetPoint(CoachConst::FORMATION_CHANCE - changes));
}

int SubstituteHelper::ReplaceHurt() {
    int changes = 0;
    // Loops over a copy, because PlayerSubstitute adds men to the playing side during the loop.
    for (BattlePlayer* out : std::vector(_club.PlayingList)) {
        if (changes == CoachConst::FORMATION_CHANCE) break;
        if (!out->hurt || !CanGoOff(*out)) continue;
        BattlePlayer* in = FindBestFor(out->GetPositionId());
        // Without a free man for the position the injured one stays on, and no change is used up.
        if (!in) continue;
        PlayerSubstitute(*out, *in);
        ++changes;
    }
    return changes;
}

void SubstituteHelper::ReplaceOthers(int changes) {
    XShakeBucket<BattlePlayer*> others;
    for (BattlePlayer& player : _club.Players)
        if (player.state == BattlePlayerState::NOT_PLAYING) others.AddItem(GetWeight(player), &player);
    for (BattlePlayer* in : others.GetN(TOTAL_SUBSTITUTE_COUNT)) {
        // Tested again here, because unless the rule goes by condition the bucket also takes men
        // who may not be able to play this match.
        if (changes == 0 || !IsFree(*in)) continue;
        BattlePlayer* out = FindFirstPlayingSubstitute(in->GetPositionId());
        if (!out) continue;
        PlayerSubstitute(*out, *in);
        --changes;
    }
}

bool SubstituteHelper::IsFree(BattlePlayer& player) const {
    return player.state == BattlePlayerState::NOT_PLAYING && player.CanPlay(_battleType);
}

int SubstituteHelper::GetWeight(BattlePlayer& player) const {
    if (!_rule.ByCondition) return player.GetBattleWeight(false, 0, -1);
    return IsFree(player) ? player.GetAtk() + player.GetDef() : 0;
}

// Only a starter who is still due to play to the end can go off. PlayerSubstitute leaves his state
// alone and shortens his end time, which keeps him from being replaced twice. With a KeeperScore
// of 6, a healthy goalkeeper rated 6 stays, while one rated 5.9 may go.
bool SubstituteHelper::CanGoOff(const BattlePlayer& player) const {
    if (player.state != BattlePlayerState::FIRST || player.EndBattleTime != BattleTime::TOTAL_TIME) return false;
    return player.GetPositionId() != PositionId::GK || player.hurt || _rule.KeeperScore == 0 ||
           player.score < _rule.KeeperScore;
}

// A man needs a score above 0 to be chosen; on a tie the earlier one in the club's list wins.
BattlePlayer* SubstituteHelper::FindBestFor(int positionId) const {
    BattlePlayer* best = nullptr;
    int bestScore = 0;
    for (BattlePlayer& player : _club.Players) {
        int score = IsFree(player) ? player.GetAtkAndDefByPosotion(positionId) : 0;
        if (score > bestScore) std::tie(best, bestScore) = std::pair(&player, score);
    }
    return best;
}

// Despite the name this is a draw with equal weights among the starters at exactly this position
// who can go off.
BattlePlayer* SubstituteHelper::FindFirstPlayingSubstitute(int positionId) const {
    XShakeBucket<BattlePlayer*> starters;
    for (BattlePlayer* player : _club.PlayingList)
        if (player->GetPositionId() == positionId && CanGoOff(*player)) starters.AddItem(1, player);
    return starters.GetOne();
}

void SubstituteHelper::PlayerSubstitute(BattlePlayer& out, BattlePlayer& in) {
    // One draw serves both men, so the newcomer begins in the minute the other ends.
    int time = XShake::GetPointBetween(_rule.From, _rule.To);
    int positionId = out.GetPositionId();
    out.EndBattleTime = time;
    in.state = BattlePlayerState::SUBSTITUTE_PLAYING;
    // He takes over the position of the man he replaces, which may differ from his own.
    in.SetFakePositionId(positionId);
    _club.AddToPlaying(in, time);
}

} // namespace Kickvale
