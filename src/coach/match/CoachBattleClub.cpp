#include "coach/match/CoachBattleClub.h"

#include "data/common/XShake.h"
#include "engine/Number.h"
#include "world/BattleMiniData.h"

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

float CoachBattleClub::GetTacticsAddRatio(Property property) const {
    if (LockerRoomRiot) return 0;
    float assistant = static_cast<float>(Coach.GetTrainerRatio(PTType::COACH_TACTICS)) / 100;
    return CoachBattlePropertyLogic::GetTacticsAddition(GetTacticsId(), FormationId, Opponent().GetTacticsId(),
                                                        Coach.GetAbilityEffect(CoachAbilityId::TACTICS), assistant,
                                                        property);
}

float CoachBattleClub::GetFormationAddRatio(Property property) const {
    return CoachBattlePropertyLogic::GetFormationAddition(FormationId, Coach.GetFormationLevel(FormationId),
                                                          Coach.GetAbilityEffect(CoachAbilityId::FORMATION), property);
}

// The further the stars' skill lies above the respect that the coach has, the likelier is unrest.
void CoachBattleClub::CheckLockerRoomRiot() {
    if (!UserIn() || !Coach.Playing || Coach.GetLockerRoomRiotBuff()) return;
    int respect = Coach.GetAbilityEffect(CoachAbilityId::LOCKER_ROOM_PRESTIGE) / 3 + 50;
    int stars = 0, sum = 0;
    XShakeBucket<BattlePlayer*> rander;
    for (BattlePlayer* player : PlayingList) {
        int above = GetNpcPlayer(*player).GetTotalAbilityScore() - respect;
        if (above <= 0) continue;
        ++stars;
        sum += above;
        rander.AddItem(above, player);
    }
    int chance = stars == 0 ? 0 : ToInt(static_cast<double>(sum) / (respect * stars) * 100);
    LockerRoomRiot = XShake::PercentageResult(chance);
    if (LockerRoomRiot) LockerRoomRiotPlayerIdList.push_back(rander.GetOne());
}

void CoachBattleClub::BattleResult(int battleState) {
    HalvesBattleClub::BattleResult(battleState);
    RateCoach();
}

namespace {

void EndHalfOf(const BattlePlayer& player) {
    static_cast<CoachNPCPlayer&>(player.GetPlayer()).EndHalf(player, player.GetPositionType());
}

} // namespace

void CoachBattleClub::HalfBattleSummary(int) {
    for (const BattlePlayer* player : GetPlayingToEndList()) EndHalfOf(*player);
}

// Men who are sent off have played this half, too.
void CoachBattleClub::CalculateRedCardInFirstHalf() {
    for (const BattlePlayer* player : PlayingList)
        if (player->HaveRedCard()) EndHalfOf(*player);
    HalvesBattleClub::CalculateRedCardInFirstHalf();
}

int CoachBattleClub::GetCoachScoreBase() const { return 20 * ResultType + 60; }

bool CoachBattleClub::Shoots(const BattlePlayer& player) const {
    return !player.IsFakePosition() || HalvesBattleClub::Shoots(player);
}

// A win against a club that stands higher in the table is worth more. One against a much lower club is still worth a
// goalless draw.
void CoachBattleClub::RateCoach() {
    constexpr int FarBelow = -10;
    bool isWin = ResultType == BattleResultType::WIN;
    int places = isWin ? std::max(Club.LastRank - Opponent().Club.LastRank, FarBelow) : 0;
    double rating = GetCoachScoreBase() + 2.5 * places + 5 * (Goal.GetTotal() - GetOpponentGoal() - 1);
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

CoachHalfTimeSideSaveData CoachBattleClub::PackHalfTime() const {
    CoachHalfTimeSideSaveData data;
    static_cast<SideFigures&>(data) = *this;
    data.FormationId = FormationId;
    data.TacticsId = TacticsId;
    for (const BattlePlayer* player : LockerRoomRiotPlayerIdList)
        data.LockerRoomRiotPlayerIdList.push_back(player->GetID());
    for (const BattlePlayer* player : PlayingList)
        data.PlayingList.push_back({.PlayerId = player->GetID(),
                                    .PositionId = player->GetPositionId(),
                                    .GoalTime = player->GetGoalTime,
                                    .Hurt = player->hurt,
                                    .TopAtkPlayer = player->TopAtkPlayer});
    return data;
}

void CoachBattleClub::UnPackHalfTime(const CoachHalfTimeSideSaveData& data) {
    static_cast<SideFigures&>(*this) = data;
    FormationId = data.FormationId;
    TacticsId = data.TacticsId;
    for (int id : data.LockerRoomRiotPlayerIdList)
        if (BattlePlayer* player = GetPlayer(id)) LockerRoomRiotPlayerIdList.push_back(player);
    for (const CoachHalfTimePlayerSaveData& saved : data.PlayingList) {
        BattlePlayer* player = GetPlayer(saved.PlayerId);
        if (!player) continue;
        player->SetFakePositionId(saved.PositionId);
        player->GetGoalTime = saved.GoalTime;
        player->hurt = saved.Hurt;
        player->TopAtkPlayer = saved.TopAtkPlayer;
    }
}

} // namespace Kickvale
