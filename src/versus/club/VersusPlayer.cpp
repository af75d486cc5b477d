/*
 * Turns a squad record into a footballer who plays a season, rates him, and books what matches do
 * to him. Init has to come before the first rating, because levels and the abilities of his
 * position are computed once and then kept. Both are kept without the effect of age; scores,
 * attack and defence apply AgeRatio when they are asked for. Injury is held as remaining seconds
 * plus a type derived from them through Condition::Versus, so the two have to be changed together.
 */
#include "versus/club/VersusPlayer.h"

#include "data/constants/GameConst.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "match/BattlePlayer.h"
#include "match/Condition.h"
#include "versus/club/VersusBattlePlayer.h"
#include "versus/club/VersusClub.h"
#include "versus/club/VersusFunctionHelper.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr int64_t NearlyHealed = 21'600; // from then on a serious injury counts as a slight one

} // namespace

// Takes over identity, age and levels only. Condition, cards and club stay as they are, and
// effects bought for the coming round are not applied here.
void VersusPlayer::Init(const VersusDefaultPlayer& player) {
    id = player.id;
    CurAge = player.Age;
    _num = player.Num;
    Position = player.position;
    name_cn = player.name_cn;
    name_en = player.name_en;
    InitAge = player.InitAge;
    GrowType = player.GrowType;
    _allAbilitydic = player.ability;
}

void VersusPlayer::SetClub(const VersusClub& club) { ClubId = club.ClubId; }

int VersusPlayer::GetPositionType() const {
    const PositionConfig* row = FindConfig<PositionConfigTable>(Position);
    return row ? row->type : 0;
}

const AbilityLevels& VersusPlayer::Levels() const {
    // An empty list means not computed yet. Later changes to _allAbilitydic are not seen once it
    // is filled.
    if (!_levels.empty()) return _levels;
    for (const auto& [ability, level] : _allAbilitydic) {
        // Id 0 has no place in the list, and subtracting 1 from it would give an index far out of
        // range.
        if (ability == 0) continue;
        // The list grows to the highest id, and gaps stay 0: ids 1 and 3 give three places, the
        // middle one 0.
        if (_levels.size() < ability) _levels.resize(ability);
        _levels[ability - 1u] = level;
    }
    // A record that came without abilities falls back to the player table.
    const PlayerConfig* row = _levels.empty() ? FindConfig<PlayerConfigTable>(id) : nullptr;
    if (row) _levels = row->GetAllAbilitys();
    return _levels;
}

const std::vector<AbilityMin>& VersusPlayer::GetAbilitys() const {
    if (_abilitys.empty()) _abilitys = PlayerConfig::GetAbilitysByPosition(Position, Levels());
    return _abilitys;
}

std::vector<AbilityMin> VersusPlayer::GetAbilitysByPosition(int position) const {
    std::vector<AbilityMin> abilitys = PlayerConfig::GetAbilitysByPosition(position, Levels());
    // Age is applied to a fresh list here, while GetAbilitys returns levels without it. Feeding
    // these levels into a sum that applies AgeRatio would count age twice.
    for (AbilityMin& ability : abilitys) ability.Level = engine::ToInt(static_cast<float>(ability.Level) * AgeRatio());
    return abilitys;
}

int VersusPlayer::GetAbilityLevel(int abilityId) const {
    auto found = std::ranges::find(GetAbilitys(), abilityId, &AbilityMin::Id);
    return found == GetAbilitys().end() ? 0 : found->Level;
}

int VersusPlayer::GetAbilityLevelFromTotal(int abilityId) const {
    // Id 0 wraps round to the largest size_t, fails the range check below and so yields 0, as does
    // an id beyond the list.
    auto place = static_cast<size_t>(abilityId) - 1;
    return place < Levels().size() ? Levels()[place] : 0;
}

float VersusPlayer::AgeRatio() const {
    // If either growth value is missing, both are taken from the table row, so that start age and
    // growth type belong together. Without a growth row the ratio is 1.
    const PlayerConfig* row = InitAge == 0 || GrowType == 0 ? FindConfig<PlayerConfigTable>(id) : nullptr;
    const auto* grow = FindConfig<PlayerGrowConfigTable>(row ? row->GrowType : GrowType);
    return grow ? grow->GetGrowRatio(CurAge, row ? row->InitAge : InitAge) : 1;
}

int VersusPlayer::GetPositionAbilityScore(int positionId) const {
    int score = PlayerConfig::GetAbilityScoreByPosition(positionId == 0 ? Position : positionId, Levels());
    return engine::ToInt(static_cast<float>(score) * AgeRatio());
}

int VersusPlayer::GetTotalAbilityScore() const {
    return engine::ToInt(static_cast<float>(PlayerConfig::GetTotalAbilityScore(Levels())) * AgeRatio());
}

int VersusPlayer::GetAtk() const {
    int sum = 0;
    for (const AbilityMin& ability : GetAbilitys()) sum += ability.GetAtk();
    // The ratio is applied to the sum, so conversion to a whole number happens once and not for
    // each ability.
    return engine::ToInt(static_cast<float>(sum) * AgeRatio());
}

int VersusPlayer::GetDef() const {
    int sum = 0;
    for (const AbilityMin& ability : GetAbilitys()) sum += ability.GetDef();
    return engine::ToInt(static_cast<float>(sum) * AgeRatio());
}

float VersusPlayer::GetPropertyRatio() const { return Condition::Versus.GetRatio(_hp, InjuredType, Status); }

int VersusPlayer::CanPlay(int) const {
    // The ban is checked first: a footballer who is both banned and injured is reported as banned.
    if (BeBan()) return Reason::NotPlayBan;
    return InjuredType == InjuryType::NORMAL ? 0 : Reason::NotPlayHurt;
}

void VersusPlayer::ChangeStatus(int change) { Status = Condition::ChangeStatus(Status, change); }

// A negative loss counts as 0, so this cannot heal him, and strength stops at 0: 30 less 50 leaves
// 0.
void VersusPlayer::DelHP(float delon) { _hp = std::max(_hp - std::max(delon, 0.0f), 0.0f); }

void VersusPlayer::DelHPByBattle(int positionType) {
    // This depends on ClubId, so the club has to be set before a match is booked.
    if (!VersusFunctionHelper::IsNpcClub(ClubId))
        DelHP(static_cast<float>(Condition::Versus.GetBattleHPSpend(positionType)));
}

bool VersusPlayer::AddHp(float hp) {
    // Returning false at full strength lets the caller tell that nothing was used.
    if (_hp >= VersusConst::INIT_HP || hp <= 0) return false;
    _hp = std::min<float>(_hp + hp, VersusConst::INIT_HP);
    return true;
}

void VersusPlayer::SetHurt(int64_t injuredDuration) {
    // A second injury changes neither the type nor the time left of the first.
    if (InjuredType != InjuryType::NORMAL) return;
    const Condition& rules = Condition::Versus;
    // Despite its name, InjuredEndTime holds a duration, not a moment. Zero or less draws a random
    // length within the range of slight injuries.
    InjuredEndTime = injuredDuration > 0
                         ? injuredDuration
                         : rules.InjuryUnit * XShake::GetPointBetween(rules.Slight.Shortest, rules.Slight.Longest);
    InjuredType = rules.GetInjuredType(InjuredEndTime);
}

bool VersusPlayer::RecoverInjury(int64_t seconds) {
    if (InjuredEndTime < 1 || seconds < 1) return false;
    // Time beyond what is left is dropped, so the rest never falls below 0. From 30,000 seconds,
    // 10,000 leave 20,000 and the type is worked out anew; 5,000 leave 25,000, above NearlyHealed,
    // and the type stays.
    InjuredEndTime = std::max<int64_t>(InjuredEndTime - seconds, 0);
    UpdateInjuredType(InjuredEndTime);
    return true;
}

void VersusPlayer::SetState(const VersusSquadState::Man& state) {
    const Condition& rules = Condition::Versus;
    _hp = static_cast<float>(std::clamp(state.Hp, 0, VersusConst::INIT_HP));
    Status = std::clamp<int>(state.Status, PlayerStatus::VERY_DOWN, PlayerStatus::VERY_GOOD);
    InjuredEndTime = std::clamp<int64_t>(state.InjuredTime, 0, rules.InjuryUnit * rules.Serious.Longest);
    // The record carries no type, so it is derived from the time, after that has been limited.
    InjuredType = rules.GetInjuredType(InjuredEndTime);
}

void VersusPlayer::UpdateInjuredType(int64_t left) {
    // Above the threshold the type is left alone; only the last six hours can change it.
    if (left <= NearlyHealed) InjuredType = Condition::Versus.GetInjuredType(left);
}

void VersusPlayer::SetYellowCard(int count) {
    YellowCard += count;
    // The ban is set to 1 and not added up, so further cards before the missed match do not
    // lengthen it.
    if (GameConst::BringBan(count, YellowCard)) _redCardBanCount = 1;
}

void VersusPlayer::ClearBanState() {
    // Cards are wiped only together with a ban. Without one they stay and count towards the next.
    if (BeBan()) YellowCard = _redCardBanCount = 0;
}

void VersusPlayer::HalfBattleSummary(int, int, const PlayerShow& show) {
    // Will power is read from all levels, because GetAbilityLevel would give 0 if his position
    // does not use it.
    if (show.hurt) SetHurt(Condition::Versus.DrawInjury(GetAbilityLevelFromTotal(AbilityId::WILL_POWER)));
    // The cast is unchecked: callers must pass a show that really is a BattlePlayer.
    DelHPByBattle(static_cast<const BattlePlayer&>(show).GetPositionType()); // of the position that he plays
}

// Limits cards, injury and form to what one match can do, as another player's game may have written the record.
void VersusPlayer::BattleSummary(const VersusBattlePlayer& player) {
    constexpr int MostCards = 2, MostSteps = 2;
    const Condition& rules = Condition::Versus;
    SetYellowCard(std::clamp(player.yellowCard, 0, MostCards));
    if (!VersusFunctionHelper::IsNpcClub(ClubId))
        ChangeStatus(std::clamp(player.versChangeStatus, -MostSteps, MostSteps));
    // Cards and form are booked by now, but a footballer sent off gets neither injury nor loss of
    // strength from this match.
    if (player.HaveRedCard() && !player.IsPlayingToEnd()) return; // he was sent off
    // Only the upper end is limited here; a duration of 0 or less makes SetHurt draw a slight
    // injury.
    if (player.versHurt) SetHurt(std::min(int64_t{player.versHurtDuration}, rules.InjuryUnit * rules.Serious.Longest));
    // Only a starter who stays to the end pays for two halves; in all other cases that get this
    // far, one half is charged.
    bool bothHalves = player.State == BattlePlayerState::FIRST && player.IsPlayingToEnd();
    for (int half = bothHalves ? 2 : 1; half > 0; --half) DelHPByBattle(player.GetPositionType());
}

} // namespace Kickvale
