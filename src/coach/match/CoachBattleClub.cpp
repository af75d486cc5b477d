#include "coach/match/CoachBattleClub.h"

#include "data/common/XShake.h"
#include "data/world/BattleMiniData.h"
#include "engine/core/Number.h"
#include "match/LineUp.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

using engine::ToInt;
using Property = CoachBattleProperty;

CoachBattleClub::CoachBattleClub(CoachClub& club)
    : HalvesBattleClub(club.Id, club.Name, club.Icon, club.GetPlayers()), Club(club), Coach(*club.Coach, *this) {}

const CoachNPCPlayer& CoachBattleClub::GetNpcPlayer(const BattlePlayer& player) {
    return static_cast<const CoachNPCPlayer&>(player.GetPlayer());
}

int CoachBattleClub::GetTacticsId() const {
    const ClubConfig* row = TacticsId == 0 ? Club.GetConfig() : nullptr;
    return row ? row->TacticsId : TacticsId;
}

float CoachBattleClub::GetTacticsAddition(int formationId, int tacticsId, int opponentTacticsId,
                                          Property property) const {
    float assistant = static_cast<float>(Coach.GetTrainerRatio(PTType::COACH_TACTICS)) / 100;
    return CoachBattlePropertyLogic::GetTacticsAddition(tacticsId, formationId, opponentTacticsId,
                                                        Coach.GetAbilityEffect(CoachAbilityId::TACTICS), assistant,
                                                        property);
}

float CoachBattleClub::GetFormationAddition(int formationId, Property property) const {
    return CoachBattlePropertyLogic::GetFormationAddition(formationId, Coach.GetFormationLevel(formationId),
                                                          Coach.GetAbilityEffect(CoachAbilityId::FORMATION), property);
}

float CoachBattleClub::GetTacticsAddRatio(Property property) const {
    return LockerRoomRiot ? 0 : GetTacticsAddition(FormationId, GetTacticsId(), Opponent().GetTacticsId(), property);
}

float CoachBattleClub::GetFormationAddRatio(Property property) const {
    return GetFormationAddition(FormationId, property);
}

int CoachBattleClub::GetCoachsPart(int strength, int formationId, int tacticsId, int opponentTacticsId) const {
    float ratio = 0;
    for (Property property : {Property::ATK, Property::DEF})
        ratio += (GetTacticsAddition(formationId, tacticsId, opponentTacticsId, property) +
                  GetFormationAddition(formationId, property)) /
                 2;
    return static_cast<int>(std::lround(ratio * static_cast<float>(strength)));
}

int CoachBattleClub::GetStrength() const {
    std::vector<ManInPlace> side;
    for (const BattlePlayer* player : GetPlayingToEndList())
        side.push_back({&GetNpcPlayer(*player), player->GetPositionId()});
    return StrengthOf(side);
}

// Men with more skill than this do not respect the coach.
int CoachBattleClub::GetRespect() const {
    return Coach.GetAbilityEffect(CoachAbilityId::LOCKER_ROOM_PRESTIGE) / 3 + 50;
}

int CoachBattleClub::GetDisrespect(const BattlePlayer& player) const {
    return std::max(GetNpcPlayer(player).GetTotalAbilityScore() - GetRespect(), 0);
}

// The further the stars' skill lies above the respect that the coach has, the likelier is unrest.
int CoachBattleClub::GetUnrestChance(const std::vector<BattlePlayer*>& men) const {
    if (!UserIn() || Coach.GetLockerRoomRiotBuff()) return 0;
    int stars = 0, sum = 0;
    for (const BattlePlayer* man : men) {
        int above = GetDisrespect(*man);
        stars += above > 0;
        sum += above;
    }
    return stars == 0 ? 0 : ToInt(static_cast<double>(sum) / (GetRespect() * stars) * 100);
}

void CoachBattleClub::CheckLockerRoomRiot() {
    if (!UserIn() || !Coach.Playing || Coach.GetLockerRoomRiotBuff()) return;
    LockerRoomRiot = XShake::PercentageResult(GetUnrestChance(PlayingList));
    if (!LockerRoomRiot) return;
    XShakeBucket<BattlePlayer*> rander;
    for (BattlePlayer* player : PlayingList)
        if (int above = GetDisrespect(*player)) rander.AddItem(above, player);
    LockerRoomRiotPlayerIdList.push_back(rander.GetOne());
}

void CoachBattleClub::PrepareHalf() {
    CheckLockerRoomRiot();
    int strength = GetStrength(), tacticsId = LockerRoomRiot ? 0 : GetTacticsId();
    StrengthInAll += strength + GetCoachsPart(strength, FormationId, tacticsId, Opponent().GetTacticsId());
}

void CoachBattleClub::BattleResult(int battleState) {
    HalvesBattleClub::BattleResult(battleState);
    RateCoach();
}

int CoachBattleClub::GetCoachScoreBase() const { return 20 * ResultType + 60; }

// Points against a club that stood higher are worth more, and a defeat by one that stood lower costs more. An expected
// result changes nothing.
void CoachBattleClub::RateCoach() {
    constexpr int Telling = 5; // matches after which the table tells who is better
    bool isTelling = std::min(Club.GetTotalBattleCount(), Opponent().Club.GetTotalBattleCount()) >= Telling;
    int higher = isTelling ? Club.LastRank - Opponent().Club.LastRank : 0;
    PlacesBelowOpponent = isTelling ? Club.Rank - Opponent().Club.Rank : 0; // the new table comes after the round
    int surprise = ResultType == BattleResultType::WIN    ? std::max(higher, 0)
                   : ResultType == BattleResultType::LOSE ? std::min(higher, 0)
                                                          : higher / 2;
    double rating = GetCoachScoreBase() + 2.5 * surprise + 5 * (Goal.GetTotal() - GetOpponentGoal() - 1);
    Coach.Score = std::sqrt(std::max(rating, 0.0));
}

double CoachBattleClub::GetPlayingPlayerAveScore() const {
    double sum = 0;
    for (const BattlePlayer* player : PlayingList) sum += player->score;
    return PlayingList.empty() ? 0 : sum / static_cast<double>(PlayingList.size());
}

bool CoachBattleClub::HavePlayedBadly() const {
    constexpr double Poor = 6;
    return GetPlayingPlayerAveScore() < Poor;
}

int CoachBattleClub::GetPlayerScoreRankType(double rating) const {
    if (PlayingList.empty()) return 3;
    auto [worst, best] = std::ranges::minmax(PlayingList, {}, &BattlePlayer::score);
    return rating == best->score ? 1 : rating == worst->score ? 2 : 3;
}

std::vector<CoachBattlePlayerSaveData> CoachBattleClub::PackPlayingList() const {
    std::vector<CoachBattlePlayerSaveData> list;
    for (const BattlePlayer* player : PlayingList) list.push_back(player->PackCoachBattleData());
    return list;
}

void CoachBattleClub::UnPackPlayingList(const std::vector<CoachBattlePlayerSaveData>& list) {
    for (const CoachBattlePlayerSaveData& saved : list) {
        BattlePlayer* player = GetPlayer(saved.PlayerId);
        if (!player) continue;
        player->UnPackCoachBattleData(saved);
        AddToPlaying(*player, 0);
        if (player->HaveRedCard()) player->EndBattleTime = BattleTime::FIRST_HALF_TIME;
    }
}

namespace {

// Copies every figure between the side and its record, in both directions.
void CopyFields(const auto& from, auto& to) {
    to.FormationId = from.FormationId;
    to.TacticsId = from.TacticsId;
    to.BallControl = from.BallControl;
    to.ShootCount = from.ShootCount;
    to.ShootRightCount = from.ShootRightCount;
    to.CornerKickCount = from.CornerKickCount;
    to.YellowCardCount = from.YellowCardCount;
    to.StrengthInAll = from.StrengthInAll;
}

} // namespace

CoachHalfTimeSideSaveData CoachBattleClub::PackHalfTime() const {
    CoachHalfTimeSideSaveData data;
    CopyFields(*this, data);
    for (const BattlePlayer* player : LockerRoomRiotPlayerIdList)
        data.LockerRoomRiotPlayerIdList.push_back(player->GetID());
    for (const BattlePlayer* player : PlayingList)
        data.PlayingList.push_back({player->GetID(), player->GetPositionId(), player->GetGoalTime, player->hurt});
    return data;
}

void CoachBattleClub::UnPackHalfTime(const CoachHalfTimeSideSaveData& data) {
    CopyFields(data, *this);
    for (int id : data.LockerRoomRiotPlayerIdList)
        if (BattlePlayer* player = GetPlayer(id)) LockerRoomRiotPlayerIdList.push_back(player);
    for (const CoachHalfTimePlayerSaveData& saved : data.PlayingList) {
        BattlePlayer* player = GetPlayer(saved.PlayerId);
        if (!player) continue;
        player->SetFakePositionId(saved.PositionId);
        player->GetGoalTime = saved.GoalTime;
        player->hurt = saved.Hurt;
    }
}

} // namespace Kickvale
