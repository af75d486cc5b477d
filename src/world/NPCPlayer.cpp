/*
 * Turns a table row into a computer footballer with fixed strength and keeps his cards and ban
 * from match to match. Each match's summary ends an old ban and then books the new cards, and
 * CanPlay reads the result before the next one.
 */
#include "world/NPCPlayer.h"

#include "data/common/Lang.h"
#include "data/constants/GameConst.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "world/Club.h"

namespace Kickvale {

NpcPlayerBase::NpcPlayerBase(const PlayerConfig& config) : Config(config), _abilitys(config.GetAbilitys()) {
    for (const AbilityMin& ability : _abilitys) {
        _atk += ability.GetAtk();
        _def += ability.GetDef();
    }
}

int NpcPlayerBase::GetAbilityLevel(int abilityId) const {
    for (const AbilityMin& ability : _abilitys)
        if (ability.Id == abilityId) return ability.Level;
    return 0;
}

std::vector<AbilityMin> NpcPlayerBase::GetAbilitysByPosition(int positionId) const {
    return PlayerConfig::GetAbilitysByPosition(positionId, Config.GetAllAbilitys());
}

void NpcPlayerBase::SetYellowCard(int, int count) {
    YellowCard += count;
    // The total already includes this match's cards: one card before and two now pass as count 2
    // and total 3.
    if (GameConst::BringBan(count, YellowCard)) _redCardBanCount = 1;
}

void NpcPlayerBase::ClearBanState() {
    // Without a ban the cards must stay, since they add up over matches.
    if (!IsBanned()) return;
    YellowCard = 0;
    _redCardBanCount = 0;
}

int NpcPlayerBase::CanPlay(int) const { return IsBanned() ? Reason::NotPlayBan : 0; }

// Ends a ban first, as the match that he had to miss is over now.
void NpcPlayerBase::BattleSummary(int battleType, int, const PlayerShow& show) {
    // Clearing after the booking would wipe out a ban earned in this very match.
    ClearBanState();
    if (show.yellowCard > 0) SetYellowCard(battleType, show.yellowCard);
}

void NpcPlayerBase::Clear() {
    YellowCard = 0;
    _redCardBanCount = 0;
    IsCaptain = false;
}

std::string NPCPlayer::GetClubName() const { return Club ? Club->Name : Lang::Get(LangID::None); }

int NPCPlayer::GetClubId() const { return Club ? Club->Id : 0; }

void NPCPlayer::Clear() {
    NpcPlayerBase::Clear();
    ClearClub();
}

} // namespace Kickvale
