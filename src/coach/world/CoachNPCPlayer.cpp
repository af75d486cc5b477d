/*
 * Keeps a footballer's stamina, form and injury, and works out his scores and prices. A match
 * wears him down through EndHalf and BattleSummary; BackHP, BackStatues and CheckInjured bring him
 * back as time passes. The prices rest on SeasonAvgScore, which CountAvgScore derives from the
 * league's statistics and the club's number of matches. Pack and UnPack carry the state through a
 * save.
 */
#include "coach/world/CoachNPCPlayer.h"

#include "coach/inbox/CoachMessages.h"
#include "coach/market/MarketManager.h"
#include "coach/world/CoachClub.h"
#include "coach/world/SeasonStatisticsPort.h"
#include "competitions/LeagueBase.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "data/constants/LangID.h"
#include "data/tables/ConfigManger.h"
#include "engine/Number.h"
#include "framework/CopyRecord.h"
#include "match/Condition.h"
#include "world/CareerPort.h"

#include <algorithm>
#include <cmath>

namespace Kickvale {

using engine::ToInt;

bool CoachNPCPlayer::IsUsers() const { return Club && Club->UserIn; }

std::string CoachNPCPlayer::GetClubName() const { return Club ? Club->Name : std::string(); }

int CoachNPCPlayer::GetPositionType() const {
    const PositionConfig* row = FindConfig<PositionConfigTable>(GetPositionId());
    return row ? row->type : 0;
}

std::string CoachNPCPlayer::GetPositionName() const {
    const PositionConfig* row = FindConfig<PositionConfigTable>(GetPositionId());
    return row ? row->name() : std::string();
}

void CoachNPCPlayer::ClearStatus() {
    Status = PlayerStatus::NORMAL;
    _hp = CoachConst::NPC_FULL_HP;
    InjuredRecovery();
}

// The cap applies to the sum, not to the addition. A surplus gained with canOverFlow is therefore
// lost at the next capped call, such as the daily rest in BackHP.
void CoachNPCPlayer::AddHP(double addon, bool canOverFlow) {
    double hp = _hp + addon;
    if (!canOverFlow) hp = std::min<double>(hp, CoachConst::NPC_FULL_HP);
    // Keeps two decimals, so 70.456 becomes 70.46. HP() still shows 70.
    _hp = std::nearbyint(hp * 100) / 100;
}

// A negative loss is ignored, so it cannot raise stamina past the cap in AddHP.
void CoachNPCPlayer::DelHP(double delon) {
    if (delon > 0) _hp = std::max(_hp - delon, 0.0);
}

void CoachNPCPlayer::ChangeStatus(int change) { Status = Condition::ChangeStatus(Status, change); }

void CoachNPCPlayer::SetHurt() {
    // A second injury neither prolongs nor replaces the present one.
    if (InjuredType != InjuryType::NORMAL) return;
    // The length is drawn first and the type follows from it. The end is stored as a moment of
    // game time, so nothing has to count down; CheckInjured compares it with the clock.
    int64_t seconds = Condition::Coach.DrawInjury(0);
    InjuredType = Condition::Coach.GetInjuredType(seconds);
    InjuredEndTime = GameTime::NowTime + seconds;
    if (IsUsers()) {
        CareerPort& user = CareerPort::Current();
        user.AddMessage(CoachBattlePlayerInjuredMessage(user.Name(), Name(), InjuredEndTime));
    }
}

bool CoachNPCPlayer::CheckInjured() {
    // At the very second of InjuredEndTime he counts as healed. A healthy man gives false, so true
    // comes once for each injury.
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
    float trainer = static_cast<float>(Club->Coach->GetTrainerRatio(PTType::COACH_POWER)) / 100;
    float endurance = static_cast<float>(GetAbilityLevel(AbilityId::ENDURANCE)) / 100;
    // With a training effect of 70, a trainer ratio of 50 and endurance 80, a day gives (1 + 2 +
    // 0.5 + 0.8 - 0.5) * 0.5 = 1.9 points. With all three at zero it still gives 0.75.
    AddHP((double{training} + 2 + trainer + endurance - 0.5) * 0.5 * days, false);
}

void CoachNPCPlayer::BackStatues(int extraChance) {
    if (!Club || !Club->Coach) return;
    // Half of the coach's effect counts as percent: an effect of 70 gives 35, and an extraChance
    // of 10 makes it 45. Success moves the form by one step.
    int chance = Club->Coach->GetAbilityEffect(CoachAbilityId::STATUS_TRAIN) * 100 / 200;
    if (XShake::PercentageResult(chance + extraChance)) ChangeStatus(1);
}

int CoachNPCPlayer::CanPlay(int battleType) const {
    // A reason from the base class goes before the injury; 0 means that he can play.
    if (int reason = NpcPlayerBase::CanPlay(battleType)) return reason;
    return InjuredType == InjuryType::NORMAL ? 0 : Reason::NotPlayHurt;
}

float CoachNPCPlayer::GetPropertyRatio() const { return Condition::Coach.GetRatio(HP(), InjuredType, Status); }

void CoachNPCPlayer::EndHalf(const PlayerShow& show, int positionType) {
    if (!IsUsers()) return;
    if (show.hurt) SetHurt();
    // The cost depends on the place he filled in this half, whereas BattleSummary judges his form
    // by his own position.
    DelHP(Condition::Coach.GetBattleHPSpend(positionType));
}

void CoachNPCPlayer::BattleSummary(int battleType, int resultType, const PlayerShow& show) {
    NpcPlayerBase::BattleSummary(battleType, resultType, show);
    if (IsUsers()) ChangeStatus(Condition::Coach.CalculateChange(resultType, GetPositionType(), show));
}

int CoachNPCPlayer::GetPositionAbilityScore(int positionId) const {
    // Index 0 of the cache holds the total over all abilities, so a request for 0 has to become
    // his own position first.
    if (positionId == 0) positionId = GetPositionId();
    // The cast turns a negative id into a huge one, so a single comparison rejects both ends of
    // the range.
    auto place = static_cast<size_t>(positionId);
    if (place >= _positionAbilityScores.size()) return 0;
    int16_t& score = _positionAbilityScores[place];
    // Zero marks a score that has not been worked out yet. Nothing here resets the cache, so it
    // relies on abilities that stay the same.
    if (score == 0)
        score = static_cast<int16_t>(PlayerConfig::GetAbilityScoreByPosition(positionId, Config.GetAllAbilitys()));
    return score;
}

int CoachNPCPlayer::GetTotalAbilityScore() const {
    if (_positionAbilityScores[0] == 0)
        _positionAbilityScores[0] = static_cast<int16_t>(PlayerConfig::GetTotalAbilityScore(Config.GetAllAbilitys()));
    return _positionAbilityScores[0];
}

std::optional<float> CoachNPCPlayer::CountAvgScore() const {
    const SeasonStatisticsPort* leagues = SeasonStatisticsPort::Find();
    const BattleStatisticsHelper* season = Club && leagues ? leagues->GetSeasonStatistics(Club->LeagueId) : nullptr;
    if (!season || Club->GetTotalBattleCount() == 0) return {};
    // The statistics hold ratings times 100: a sum of 2100 over 3 matches gives 7.0. Dividing by
    // the club's matches, not his own, means that each one he missed lowers the average.
    return static_cast<float>(season->GetPlayerCount(StatisticsType::Score, GetID())) /
           static_cast<float>(Club->GetTotalBattleCount() * 100);
}

int CoachNPCPlayer::GetSeasonShowType() const {
    // The limits belong to the higher class: exactly 6 is Good and exactly 8 is Excellent.
    return SeasonAvgScore < 6   ? SeasonAvgShowType::Mediocre
           : SeasonAvgScore < 8 ? SeasonAvgShowType::Good
                                : SeasonAvgShowType::Excellent;
}

std::string CoachNPCPlayer::GetSeasonShowText() const {
    // Works only while the texts have consecutive ids in the order of SeasonAvgShowType, starting
    // with Mediocre.
    return Lang::Get(static_cast<int>(LangID::SeasonAvgScoreMediocreText) + GetSeasonShowType() -
                     SeasonAvgShowType::Mediocre);
}

double CoachNPCPlayer::Value(double base) const {
    // With fame 1.0, base 0.3 and an average of 7, the factor is 1.0 + 0.3 + 0.35 = 1.65, so a
    // table price of 1,000,000 becomes 1,650,000. Without a club the fame part is 0.
    return ((Club ? Club->GetPrestige() : 0) + base + double{SeasonAvgScore / 20}) * Config.Price;
}

int64_t CoachNPCPlayer::GetSystemSellPrice() const { return ToInt<int64_t>(Value(0.3)); }
int64_t CoachNPCPlayer::GetSystemMarketPrice() const { return ToInt<int64_t>(Value(0.3) * 90 / 100); }
int64_t CoachNPCPlayer::MakeMarketPrice() const {
    // Drawn anew on each call, so a caller that needs a steady price must keep the result.
    return ToInt<int64_t>(Value(0.3) * XShake::GetPointBetween(90, 110) / 100);
}
int64_t CoachNPCPlayer::GetCalculationTalkSuccessPrice() const { return ToInt<int64_t>(Value(0.5)); }

PlayerDeal* CoachNPCPlayer::GetMarketDeal() const { return MarketManager::Instance().GetDeal(MarkerDealId); }

bool CoachNPCPlayer::IsSold() const {
    const PlayerDeal* deal = GetMarketDeal();
    return deal && deal->State == PlayerDealState::IN_DEAL;
}

// One list serves both directions: Pack passes ToRecord and UnPack passes FromRecord. A field
// added here is both saved and loaded. The id is not in it, because the caller needs it to find
// the footballer before UnPack.
void CoachNPCPlayer::ForEachField(auto& own, auto& saved, const auto& copy) {
    copy(own.Status, saved.Status);
    copy(own._hp, saved.Hp);
    copy(own.InjuredEndTime, saved.InjuredEndTime);
    copy(own.InjuredType, saved.InjuredType);
    copy(own.YellowCard, saved.YellowCard);
    copy(own._redCardBanCount, saved.RedCardBanCount);
}

CoachNpcPlayerSaveData CoachNPCPlayer::Pack() const {
    CoachNpcPlayerSaveData data;
    data.Id = GetID();
    ForEachField(*this, data, Tavo::ToRecord);
    return data;
}

void CoachNPCPlayer::UnPack(const CoachNpcPlayerSaveData& data) { ForEachField(*this, data, Tavo::FromRecord); }

} // namespace Kickvale
