#include "match/SubstituteHelper.h"

#include "data/common/PlayModel.h"
#include "data/common/XShake.h"

namespace Kickvale {

namespace {

constexpr int TOTAL_SUBSTITUTE_COUNT = 7;
constexpr int MostChanges = 3;

} // namespace

void SubstituteHelper::CalculateSubstitutePlayer(BattleClubBase& club, int battleType) {
    int changes = XShake::GetPoint(MostChanges);
    XShakeBucket<BattlePlayer*> others;
    for (BattlePlayer& player : club.Players)
        if (player.state == BattlePlayerState::NOT_PLAYING)
            others.AddItem(player.GetBattleWeight(false, 0, -1), &player);
    for (BattlePlayer* in : others.GetN(TOTAL_SUBSTITUTE_COUNT)) {
        if (!in->CanPlay(battleType) || changes == 0) continue;
        BattlePlayer* out = FindFirstPlayingSubstitute(club, in->GetPositionId());
        if (!out) continue;
        int time = GetSubstitueTime();
        out->EndBattleTime = time;
        in->state = BattlePlayerState::SUBSTITUTE_PLAYING;
        club.AddToPlaying(*in, time);
        --changes;
    }
}

BattlePlayer* SubstituteHelper::FindFirstPlayingSubstitute(const BattleClubBase& club, int positionId) {
    XShakeBucket<BattlePlayer*> starters;
    for (BattlePlayer* player : club.PlayingList)
        if (player->GetPositionId() == positionId && player->state == BattlePlayerState::FIRST &&
            player->EndBattleTime == BattleTime::TOTAL_TIME)
            starters.AddItem(1, player);
    return starters.GetOne();
}

int SubstituteHelper::GetSubstitueTime() {
    if (PlayModel::Type != PlayModelType::Player) return BattleTime::FIRST_HALF_TIME;
    return XShake::GetPointBetween(20, 92);
}

} // namespace Kickvale
