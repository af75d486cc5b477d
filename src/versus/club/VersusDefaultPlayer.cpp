/*
 * Copies a footballer's table row into his squad record, then works out his values and name from
 * that copy. Age is the one input that moves his value afterwards.
 */
#include "versus/club/VersusDefaultPlayer.h"

#include "data/common/StringUtil.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"

namespace Kickvale {

void VersusDefaultPlayer::AddPlayerExtraData(const PlayerConfig* cfg) {
    if (!cfg) return;
    Version = 1;
    name_cn = cfg->name_cn;
    name_en = cfg->name_en;
    position = static_cast<uint8_t>(cfg->position);
    ability.clear();
    ability.reserve(cfg->abilities.size());
    // Ability ids start at 1 in the order of the row, so levels 50 and 62 become ability 1 at 50
    // and ability 2 at 62. VersusPlayer::Levels subtracts the 1 again.
    for (uint8_t id = 1; uint8_t level : cfg->abilities) ability[id++] = level;
    GrowType = static_cast<uint8_t>(cfg->GrowType);
    InitAge = static_cast<uint8_t>(cfg->InitAge);
    AuctionValue = cfg->AuctionValue;
    NormalValue = cfg->NormalValue;
}

int VersusDefaultPlayer::GetValue() const { return GetValueAt(Age, InitAge, GrowType, NormalValue); }

int VersusDefaultPlayer::GetAuctionValue() const { return GetValueAt(Age, InitAge, GrowType, AuctionValue); }

int VersusDefaultPlayer::GetValueAt(int age, int initAge, int growType, int normalValue) {
    const PlayerGrowConfig* grow = FindConfig<PlayerGrowConfigTable>(growType);
    // Without a growth row the value is returned unscaled.
    return grow ? engine::ToInt(grow->GetGrowRatio(age, initAge) * static_cast<float>(normalValue)) : normalValue;
}

std::string VersusDefaultPlayer::NameOf(int id, const std::string& name_cn, const std::string& name_en) {
    // Both names must be filled for the copy to be used; otherwise the table is asked, and the
    // last resort is the id as text.
    if (!name_cn.empty() && !name_en.empty()) return StringUtil::NameOfOther(LocalName(name_cn, name_en));
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(id);
    return row && !row->name().empty() ? row->name() : std::to_string(id);
}

} // namespace Kickvale
