/*
 * Answers the questions a page asks about one footballer's match record, taking his name from
 * VersusDefaultPlayer and the type of his position from the config table.
 */
#include "versus/club/VersusBattlePlayer.h"

#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "versus/club/VersusDefaultPlayer.h"
#include "world/IPlayer.h"

#include <fmt/format.h>

namespace Kickvale {

std::string VersusBattlePlayer::GetName() const { return VersusDefaultPlayer::NameOf(Id, name_cn, name_en); }

std::string VersusBattlePlayer::GetScoreString() const {
    // Just an exact 0 or 10 is printed without decimals.
    return score == 0 || score == 10 ? fmt::format("{:.0f}", score) : StringUtil::Decimal(score);
}

int VersusBattlePlayer::GetPositionType() const {
    const PositionConfig* row = FindConfig<PositionConfigTable>(FakePosition);
    // A FakePosition that has no row gives type 0.
    return row ? row->type : 0;
}

bool VersusBattlePlayer::IsPlaying() const {
    return State == BattlePlayerState::FIRST || State == BattlePlayerState::SUBSTITUTE_PLAYING;
}

} // namespace Kickvale
