/*
 * Follows one footballer through a match, from whether he can play to his rating and his stored
 * record. Strength comes from the footballer behind him or, in a fake position, from the abilities
 * that count there. Strength, minutes and the position's ratios make the weights by which events
 * are drawn; the deeds that follow feed CalculateSocre. SetFakePositionId alone changes the
 * position, its row and the fake strength, which must agree.
 */
#include "match/BattlePlayer.h"

#include "data/common/StringUtil.h"
#include "data/common/XShake.h"
#include "data/constants/Vocabulary.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "framework/CopyRecord.h"
#include "match/BattleClub.h"
#include "world/CareerPort.h"

#include <algorithm>
#include <cmath>

#include <fmt/format.h>

namespace Kickvale {

namespace {

constexpr int USER_ADD_PLAYING_WEIGHT_RATIO = 30;
constexpr int USER_MVP_ADD_PLAYING_WEIGHT_RATIO = 10;
constexpr int RANK_ADD_PLAYING_WEIGHT_RATIO[] = {15, 5, 1, 1, 1};
constexpr int MAX_RANK_ADD_WEIGHT_PLAYER_COUNT = 5;

// `steps` is the number of parts in one: 7.26 with 10 steps becomes 7.3.
double Round(double value, double steps) { return std::nearbyint(value * steps) / steps; }

// Every further goal of a footballer counts more.
double Achievement(int count) { return Round(static_cast<float>(count) * 0.5f * static_cast<float>(count), 100); }

double SmallAchievement(int count) {
    // Grows with the square of the count, but slowly: 4 deeds give 0.5 and 8 give 2.
    double quarter = static_cast<float>(count) * 0.25f;
    return Round(quarter * 0.5 * quarter, 100);
}

} // namespace

std::string BattleTime::Text(int minute) {
    constexpr int Half = 45;
    // Minute 47 lies between 45 and 48 and becomes "45+2'", and 92 becomes "90+2'". Minute 49 is
    // past the first half's stoppage time and not yet past 90, so it stays "49'".
    for (auto [regular, end] : {std::pair(Half, FIRST_HALF_TIME), {2 * Half, TOTAL_TIME}})
        if (minute > regular && minute <= end) return fmt::format("{}+{}'", regular, minute - regular);
    return fmt::format("{}'", minute);
}

// The user is recognised by the address of his career's model, not by id, so another object with
// the same id is not the user.
BattlePlayer::BattlePlayer(IPlayer& player, BattleClubBase& club)
    : Club(&club), IsCaptain(player.IsCaptain), NotPlayReason(Reason::NotPlayCompete), _player(&player),
      _id(player.GetID()), _isUser(&player == CareerPort::Current().Model()),
      _position(FindConfig<PositionConfigTable>(player.GetPositionId())) {}

int BattlePlayer::ClubId() const { return Club->Id(); }

void BattlePlayer::GetOneGoal(int beginTime, int endTime) {
    // Count and minutes grow together here; the lists of scorers need both.
    ++goal;
    GetGoalTime.push_back(XShake::GetPointBetween(beginTime, endTime));
}

void BattlePlayer::SetFakePositionId(int positionId) {
    if (positionId == 0) return;
    // 0 stands for his own position. This must be set before the row is looked up, because
    // GetPositionId reads it.
    _fakePosition = positionId == _player->GetPositionId() ? 0 : positionId;
    _position = FindConfig<PositionConfigTable>(GetPositionId());
    // Cleared first, since the loop adds to them; otherwise a second change of position would pile
    // up strength.
    _fakeAtk = _fakeDef = 0;
    if (!IsFakePosition()) return;
    for (const AbilityMin& ability : _player->GetAbilitysByPosition(positionId)) {
        _fakeAtk += ability.GetAtk();
        _fakeDef += ability.GetDef();
    }
}

int BattlePlayer::GetConfigPositionType() const {
    // `_position` follows the position that is played, so his own has to be looked up.
    const PositionConfig* own = FindConfig<PositionConfigTable>(_player->GetPositionId());
    return own ? own->type : 0;
}

int BattlePlayer::GetAtk() const {
    int base = IsFakePosition() ? _fakeAtk : _player->GetBattleAtk();
    return engine::ToInt(static_cast<float>(base) * _player->GetPropertyRatio());
}

int BattlePlayer::GetDef() const {
    int base = IsFakePosition() ? _fakeDef : _player->GetBattleDef();
    return engine::ToInt(static_cast<float>(base) * _player->GetPropertyRatio());
}

int BattlePlayer::GetAtkAndDef() const {
    bool isOwn = !IsFakePosition() || _player->CountsAtOwnPosition();
    return isOwn ? _player->GetBattleAtkAndDef() : GetAtk() + GetDef();
}

int BattlePlayer::GetAtkAndDefByPosotion(int positionId) const {
    return engine::ToInt(static_cast<float>(_player->GetPositionAbilityScore(positionId)) *
                         _player->GetPropertyRatio());
}

int BattlePlayer::GetAbilityLevel(int abilityId) const {
    if (!IsFakePosition() || _player->CountsAtOwnPosition()) return _player->GetAbilityLevel(abilityId);
    for (const AbilityMin& ability : _player->GetAbilitysByPosition(_fakePosition))
        if (ability.Id == abilityId) return ability.Level;
    // An ability that does not count in the fake position has level 0, even if he has it in his
    // own.
    return 0;
}

bool BattlePlayer::CanPlay(int battleType) {
    // Only the first call asks the footballer; later ones repeat the stored reason, even for
    // another `battleType`. AddToPlaying and RemoveToPlaying overwrite that reason, so after
    // removal the answer is false.
    if (!std::exchange(_canPlayFlag, true)) NotPlayReason = _player->CanPlay(battleType);
    return NotPlayReason == 0;
}

int BattlePlayer::GetBattleWeight(bool isFirst, int needCount, int rank) const {
    int weight = 1;
    if (isFirst && IsUser()) {
        const CareerPort& user = CareerPort::Current();
        bool favoured = user.IsLastMvp(ClubId()) || user.IsBuffEffect();
        // Only the user has this advantage, and only for the first line-up: 30, or 300 when
        // favoured. As the strongest candidate, at rank 0, he gets 300 * 15 = 4500 times his
        // strength.
        weight = USER_ADD_PLAYING_WEIGHT_RATIO * (favoured ? USER_MVP_ADD_PLAYING_WEIGHT_RATIO : 1);
    }
    // From rank 5 on, others get 0 and can't be drawn by weight, while the user keeps his chance.
    // Testing this first also keeps the index below inside the array. A negative rank changes
    // nothing.
    if (rank >= MAX_RANK_ADD_WEIGHT_PLAYER_COUNT) weight = IsUser() ? weight : 0;
    else if (rank >= 0 && rank < needCount) weight *= RANK_ADD_PLAYING_WEIGHT_RATIO[rank];
    return weight * GetAtkAndDef();
}

int BattlePlayer::GetPostionRatio(int type) const {
    // Without a row every ratio is 0, and so are the event weights built on it.
    if (!_position) return 0;
    const PositionConfig& row = *_position;
    switch (type) {
    case BattleRatioType::StealsStls: return row.StealsStlsRatio + (IsUser() ? row.UserStealsStlsRatio : 0);
    case BattleRatioType::Hurt: return row.HurtRatio;
    case BattleRatioType::YellowCard: return row.YellowCardRatio;
    case BattleRatioType::Goal: return row.GoalRatio + (IsUser() ? row.UserGoalRatio : 0);
    case BattleRatioType::Assists: return row.AssistsRatio + (IsUser() ? row.UserAssistsRatio : 0);
    default: return 0;
    }
}

int BattlePlayer::GetGoalWeight() const {
    int top = TopAtkPlayer && !IsUser() ? 400 : 0;
    // The division comes before the minutes and drops the remainder. Attack 200 and ratio 50 give
    // 100, times 93 minutes 9300; for a top attacker other than the user the ratio becomes 450 and
    // the weight 83700.
    return GetBattleTime() * (GetAtk() * (top + GetPostionRatio(BattleRatioType::Goal)) / 100);
}

int BattlePlayer::GetAssistsWeight() const {
    return GetBattleTime() * (GetPostionRatio(BattleRatioType::Assists) * (GetAtkAndDef() / 2) / 100);
}

int BattlePlayer::GetYellowCardWeight() const {
    // The fixed 5000 makes strength matter little: strengths of 1000 and 3000 count as 5500 and
    // 6500. Position and minutes decide far more.
    return GetBattleTime() * (GetPostionRatio(BattleRatioType::YellowCard) * (GetAtkAndDef() / 2 + 5000) / 100);
}

int BattlePlayer::GetHurtWeight() const {
    return GetBattleTime() * (GetPostionRatio(BattleRatioType::Hurt) * (GetAtkAndDef() / 2 + 2000) / 100);
}

int BattlePlayer::GetStealsStlsWeight() const {
    return GetBattleTime() * (GetDef() * GetPostionRatio(BattleRatioType::StealsStls) / 100);
}

double BattlePlayer::GetGoalKeeperScore() const {
    return GetPositionType() == PlayerPositionType::GOAL_KEEPER ? SmallAchievement(block) : 0;
}

double BattlePlayer::CalculateSocre(int result, int rank) {
    // Ranks start at 1 here, unlike in GetBattleWeight; any rank other than 1 to 3 gets the lowest
    // range.
    int low = rank == 1 ? 95 : rank == 2 ? 90 : rank == 3 ? 85 : 80;
    int base = XShake::GetPointBetween(low, low + 15);
    // With result 1, a base of 100 gives 8.0. Three goals add 4.5, making 12.5.
    double rating = static_cast<float>(base * (result + 7)) / 100.0f;
    rating += Achievement(goal);
    rating += Achievement(assists);
    rating += SmallAchievement(stealsStls);
    rating += GetGoalKeeperScore();
    // Above 9.5 only a tenth of the surplus counts, so 12.5 becomes 9.8 and a 10 stays rare.
    if (rating > 9.5) rating = 9.5 + (rating - 9.5) / 10;
    return score = Round(std::min(rating, 10.0), 10);
}

std::string BattlePlayer::GetScoreString() const {
    if (score == 0) return "0";
    return score == 10 ? "10" : StringUtil::Decimal(score);
}

double BattlePlayer::GetParticipation() const {
    if (state == BattlePlayerState::FIRST) return 1;
    if (state != BattlePlayerState::SUBSTITUTE_PLAYING) return 0;
    // Coming on in minute 60 gives 33 minutes and so 0.33. A starter counts fully even if he goes
    // off early.
    return Round(static_cast<float>(GetBattleTime()) / 100.0f, 100);
}

std::string BattlePlayer::ToString() const {
    std::string text = fmt::format("{} {} atk = {} def = {} ", GetName(), _id, GetAtk(), GetDef());
    auto add = [&](const char* what, auto count) {
        if (count > 0) text += fmt::format("{}{} ", what, count);
    };
    add("goals ", goal);
    add("assists ", assists);
    add("yellow cards ", yellowCard);
    if (hurt) text += "injured ";
    add("balls won ", stealsStls);
    if (GetPositionId() == PositionId::GK) add("saves ", block);
    add("rating ", score);
    return text;
}

namespace {

// Every saved deed, beside its place in the record.
void ForEachField(auto& deeds, auto& saved, const auto& copy) {
    // Saving and loading both walk this list, so a deed added here is handled in both directions.
    // What is missing from it, such as the minutes of goals, is not stored.
    copy(deeds.score, saved.Score);
    copy(deeds.goal, saved.Goal);
    copy(deeds.assists, saved.Assists);
    copy(deeds.stealsStls, saved.StealsStls);
    copy(deeds.block, saved.Block);
    copy(deeds.zeroKeeper, saved.ZeroKeeper);
    copy(deeds.yellowCard, saved.YellowCard);
    copy(deeds.mvp, saved.Mvp);
    copy(deeds.state, saved.State);
}

} // namespace

CoachBattlePlayerSaveData BattlePlayer::PackCoachBattleData() const {
    CoachBattlePlayerSaveData data;
    data.PlayerId = _id;
    ForEachField(*this, data, Tavo::ToRecord);
    return data;
}

void BattlePlayer::UnPackCoachBattleData(const CoachBattlePlayerSaveData& data) {
    // Replaces all the inherited deeds: those not in the record, such as `hurt` and `bonus`,
    // return to the values of a new PlayerShow. The position and goal minutes belong to
    // BattlePlayer itself and stay.
    static_cast<PlayerShow&>(*this) = GetDeeds(data);
}

PlayerShow BattlePlayer::GetDeeds(const CoachBattlePlayerSaveData& data) {
    PlayerShow deeds;
    ForEachField(deeds, data, Tavo::FromRecord);
    return deeds;
}

} // namespace Kickvale
