#include "coach/world/CoachNPCPlayer.h"

#include "coach/inbox/CoachMessages.h"
#include "coach/market/MarketManager.h"
#include "coach/person/CoachUser.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/world/SeasonStatisticsPort.h"
#include "competitions/LeagueBase.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/tables/ConfigManger.h"
#include "data/world/CareerPort.h"
#include "engine/core/Number.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

using engine::ToInt;

namespace {

int PositionTypeOf(const CoachNPCPlayer& player) {
    const PositionConfig* row = FindConfig<PositionConfigTable>(player.GetPositionId());
    return row ? row->type : 0;
}

// --- How strong he is today ------------------------------------------------------------------------------------

float HPRatio(int hp) {
    if (hp <= PlayerHPStatus::EXHAUSTED) return 0.1f;
    return hp <= PlayerHPStatus::TIRED ? 0.6f : 1.0f;
}

float InjuryRatio(int type) { return type == InjuryType::NORMAL ? 1.0f : 0.1f; }

float StatusRatio(int status) {
    switch (status) {
    case PlayerStatus::VERY_DOWN: return 0.85f;
    case PlayerStatus::DOWN: return 0.93f;
    case PlayerStatus::GOOD: return 1.05f;
    case PlayerStatus::VERY_GOOD: return 1.1f;
    default: return 1.0f;
    }
}

// --- What a match does to his form -----------------------------------------------------------------------------

int IfLucky(int change, double share) { return XShake::PercentageResult(ToInt(share * 100)) ? change : 0; }

int ChangeByResult(int resultType, double rating) {
    if (resultType == BattleResultType::LOSE) return IfLucky(-2, (10 - rating) / 20);
    if (resultType == BattleResultType::WIN) return IfLucky(1, rating / 20);
    return 0;
}

// Forwards live by their goals, midfielders by their passes.
int ChangeByPosition(int positionType, const PlayerShow& show) {
    if (positionType == PlayerPositionType::FORWARD_FIELD)
        return show.score == 0 ? IfLucky(-1, 0.2) : IfLucky(1, show.goal / 5.0);
    if (positionType == PlayerPositionType::MID_FIELD)
        return show.assists == 0 ? IfLucky(-1, 0.1) : IfLucky(1, show.assists / 10.0);
    return 0;
}

} // namespace

bool CoachNPCPlayer::IsUsers() const { return Club && Club->UserIn; }

std::string CoachNPCPlayer::GetClubName() const { return Club ? Club->Name : std::string(); }

std::string CoachNPCPlayer::GetPositionName() const {
    const PositionConfig* row = FindConfig<PositionConfigTable>(GetPositionId());
    return row ? row->name() : std::string();
}

// --- How he is -------------------------------------------------------------------------------------------------

void CoachNPCPlayer::ClearStatus() {
    Status = PlayerStatus::NORMAL;
    _hp = CoachConst::NPC_FULL_HP;
    InjuredRecovery();
}

void CoachNPCPlayer::AddHP(double addon, bool canOverFlow) {
    double hp = _hp + addon;
    if (!canOverFlow) hp = std::min<double>(hp, CoachConst::NPC_FULL_HP);
    _hp = std::nearbyint(hp * 100) / 100;
}

void CoachNPCPlayer::DelHP(double delon) {
    if (delon > 0) _hp = std::max(_hp - delon, 0.0);
}

void CoachNPCPlayer::ChangeStatus(int change) {
    Status = std::clamp(Status + change, PlayerStatus::VERY_DOWN, PlayerStatus::VERY_GOOD);
}

void CoachNPCPlayer::SetHurt() {
    constexpr int slightPercent = 70;
    if (InjuredType != InjuryType::NORMAL) return;
    bool slight = XShake::PercentageResult(slightPercent);
    int days = slight ? XShake::GetPointBetween(14, 21) : XShake::GetPointBetween(28, 42);
    InjuredType = slight ? InjuryType::SLIGHT_INJURY : InjuryType::SERIOUS_INJURY;
    InjuredEndTime = GameTime::NowTime + int64_t{days} * GameConst::DAY;
    if (IsUsers()) {
        CareerPort& user = CareerPort::Current();
        user.AddMessage(CoachBattlePlayerInjuredMessage(user.Name(), Name(), days / 7));
    }
}

bool CoachNPCPlayer::CheckInjured() {
    if (InjuredType == InjuryType::NORMAL || GameTime::NowTime < InjuredEndTime) return false;
    InjuredRecovery();
    return true;
}

void CoachNPCPlayer::InjuredRecovery() {
    InjuredType = InjuryType::NORMAL;
    InjuredEndTime = 0;
}

// A day's rest does more under a good coach, with a trainer for it, and for an enduring man.
void CoachNPCPlayer::BackHP(int days) {
    if (!IsUsers()) return;
    float training = static_cast<float>(Club->Coach->GetAbilityEffect(CoachAbilityId::TRAINING_LEVEL)) / 70;
    float trainer = static_cast<float>(CoachUser::Instance().TrainManager->GetPowerPTBuff()) / 100;
    float endurance = static_cast<float>(GetAbilityLevel(AbilityId::ENDURANCE)) / 100;
    AddHP((double{training} + 2 + trainer + endurance - 0.5) * 0.5 * days, false);
}

void CoachNPCPlayer::BackStatues(int extraChance) {
    if (!Club || !Club->Coach) return;
    int chance = Club->Coach->GetAbilityEffect(CoachAbilityId::STATUS_TRAIN) * 100 / 200;
    if (XShake::PercentageResult(chance + extraChance)) ChangeStatus(1);
}

// --- Matches ---------------------------------------------------------------------------------------------------

int CoachNPCPlayer::CanPlay(int battleType) const {
    if (int reason = NpcPlayerBase::CanPlay(battleType)) return reason;
    return InjuredType == InjuryType::NORMAL ? 0 : Reason::NotPlayHurt;
}

float CoachNPCPlayer::GetPropertyRatio() const {
    return HPRatio(HP()) * InjuryRatio(InjuredType) * StatusRatio(Status);
}

void CoachNPCPlayer::HalfBattleSummary(int, int, const PlayerShow& show) {
    if (!IsUsers()) return;
    if (show.hurt) SetHurt();
    DelHP(PositionTypeOf(*this) == PlayerPositionType::GOAL_KEEPER ? CoachConst::BATTLE_GK_PLAYER_HP_CONSUME
                                                                   : CoachConst::BATTLE_PLAYER_HP_CONSUME);
}

void CoachNPCPlayer::BattleSummary(int battleType, int resultType, const PlayerShow& show) {
    NpcPlayerBase::BattleSummary(battleType, resultType, show);
    if (IsUsers() && show.IsPlaying())
        ChangeStatus(ChangeByResult(resultType, show.score) + ChangeByPosition(PositionTypeOf(*this), show));
}

// --- How good he is --------------------------------------------------------------------------------------------

int CoachNPCPlayer::GetPositionAbilityScore(int positionId) const {
    if (positionId == 0) positionId = GetPositionId();
    auto place = static_cast<size_t>(positionId);
    if (place >= _positionAbilityScores.size()) return 0;
    int16_t& score = _positionAbilityScores[place];
    if (score == 0)
        score = static_cast<int16_t>(PlayerConfig::GetAbilityScoreByPosition(positionId, Config.GetAllAbilitys()));
    return score;
}

int CoachNPCPlayer::GetTotalAbilityScore() const {
    if (_positionAbilityScores[0] == 0)
        _positionAbilityScores[0] = static_cast<int16_t>(PlayerConfig::GetTotalAbilityScore(Config.GetAllAbilitys()));
    return _positionAbilityScores[0];
}

float CoachNPCPlayer::SeasonAvgScore() const {
    const SeasonStatisticsPort* leagues = SeasonStatisticsPort::Find();
    const BattleStatisticsHelper* season = Club && leagues ? leagues->GetSeasonStatistics(Club->LeagueId) : nullptr;
    if (!season || Club->GetTotalBattleCount() == 0) return 0;
    return static_cast<float>(season->GetPlayerCount(StatisticsType::Score, GetID())) /
           static_cast<float>(Club->GetTotalBattleCount() * 100);
}

int CoachNPCPlayer::GetSeasonShowType() const {
    float score = SeasonAvgScore();
    return score < 6 ? SeasonAvgShowType::Mediocre : score < 8 ? SeasonAvgShowType::Good : SeasonAvgShowType::Excellent;
}

std::string CoachNPCPlayer::GetSeasonShowText() const {
    return Lang::Get(static_cast<int>(LangID::SeasonAvgScoreMediocreText) + GetSeasonShowType() -
                     SeasonAvgShowType::Mediocre);
}

// --- What he is worth ------------------------------------------------------------------------------------------

double CoachNPCPlayer::Value(double base) const {
    return ((Club ? Club->GetPrestige() : 0) + base + double{SeasonAvgScore() / 20}) * Config.Price;
}

int64_t CoachNPCPlayer::GetSystemSellPrice() const { return ToInt<int64_t>(Value(0.3)); }
int64_t CoachNPCPlayer::GetSystemMarketPrice() const { return ToInt<int64_t>(Value(0.3) * 90 / 100); }
int64_t CoachNPCPlayer::MakeMarketPrice() const {
    return ToInt<int64_t>(Value(0.3) * XShake::GetPointBetween(90, 110) / 100);
}
int64_t CoachNPCPlayer::GetCalculationTalkSuccessPrice() const { return ToInt<int64_t>(Value(0.5)); }

PlayerDeal* CoachNPCPlayer::GetMarketDeal() const { return MarketManager::Instance().GetDeal(MarkerDealId); }

bool CoachNPCPlayer::IsSold() const {
    const PlayerDeal* deal = GetMarketDeal();
    return deal && deal->State == PlayerDealState::IN_DEAL;
}

// --- The save record -------------------------------------------------------------------------------------------

CoachNpcPlayerSaveData CoachNPCPlayer::Pack() const {
    return {GetID(), Status, _hp, InjuredEndTime, InjuredType, YellowCard, _redCardBanCount};
}

void CoachNPCPlayer::UnPack(const CoachNpcPlayerSaveData& data) {
    Status = data.Status;
    _hp = data.Hp;
    InjuredEndTime = data.InjuredEndTime;
    InjuredType = data.InjuredType;
    YellowCard = data.YellowCard;
    _redCardBanCount = data.RedCardBanCount;
}

} // namespace Kickvale
