/*
 * Holds the rules for the footballer's saved state, fans, attributes, cards and injuries. Loading
 * and saving walk the same list of fields, while attributes are worked out on demand from
 * abilities and age. CanPlay says whether he is available for a match; BattleSummary then lifts
 * the old ban and may set a new injury or ban. SetHurt, GiveUPTreatment and InjuredRecovery share
 * the injury fields that CanPlay reads.
 */
#include "player/person/UserModel.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/common/XShake.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "data/tables/WorldCupConfig.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "framework/CopyRecord.h"
#include "framework/EventManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "world/BattleMiniData.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Kickvale {

using engine::ToInt;

namespace {

const UserAbilityManager& Abilitys() { return *User::Instance().AbilityManager; }

// Null for a position without a row; the callers then fall back to 0 or an empty list.
const PositionConfig* PositionRow(int position) { return FindConfig<PositionConfigTable>(position); }

// The cards of one kind of competition.
struct Cards {
    // Pointers to members name a field without holding a value, so one static constant serves any
    // UserModel.
    int UserModel::*yellow;
    int UserModel::*ban;
};

// Null means that the competition keeps no cards: its ban count is 0, and clearing a ban or adding
// a card does nothing.
const Cards* CardsOf(int battleType) {
    static constexpr Cards league{&UserModel::YellowCard, &UserModel::RedCardBanCount};
    static constexpr Cards championsLeague{&UserModel::CLYellowCard, &UserModel::CLRedCardBanCount};
    static constexpr Cards worldCup{&UserModel::WCLYellowCard, &UserModel::WCLRedCardBanCount};
    switch (battleType) {
    case BattleType::LEAGUE: return &league;
    case BattleType::CHAMPIONS_LEAGUE: return &championsLeague;
    case BattleType::WORLD_CUP: return &worldCup;
    default: return nullptr;
    }
}

// Every saved field, beside its place in the record.
void ForEachField(auto& user, auto& data, const auto& copy) {
    // The same list serves both directions: copy is FromRecord on loading and ToRecord on saving,
    // with the model's field first in both. A new saved field needs one line here. Name and
    // country are private and are handled by LoadData and PackData themselves.
    copy(user.Id, data.id);
    copy(user.Icon, data.icon);
    copy(user.SourceName, data.sourceName);
    copy(user.Position, data.position);
    copy(user.Money, data.money);
    copy(user.NationNum, data.nationNum);
    copy(user.InjuredEndTime, data.injuredEndTime);
    copy(user.InjuredType, data.injuredType);
    copy(user.HP, data.hp);
    copy(user.Fans, data.fans);
    copy(user.Prestige, data.prestige);
    copy(user.Salary, data.salary);
    copy(user.IsCaptain, data.IsCaptain);
    copy(user.YellowCard, data.YellowCard);
    copy(user.RedCardBanCount, data.RedCardBanCount);
    copy(user.CLYellowCard, data.CLYellowCard);
    copy(user.CLRedCardBanCount, data.CLRedCardBanCount);
    copy(user.WCLYellowCard, data.WCLYellowCard);
    copy(user.WCLRedCardBanCount, data.WCLRedCardBanCount);
    copy(user.Birthday, data.Birthday);
    copy(user.CreateTime, data.CreateTime);
    copy(user.TreatedType, data.TreatedType);
    copy(user.IsTreatedEnd, data.IsTreatedEnd);
    copy(user.IsRetire, data.IsRetire);
    copy(user.CreateCd, data.CreateCd);
    copy(user.AssignedExp, data.AssignedExp);
    copy(user.AssignedExpCount, data.AssignedExpCount);
    copy(user.MedicineExp, data.MedicineExp);
    copy(user.LearntLast, data.LearntLast);
    copy(user.ExperienceBuff, data.ExperienceBuff);
    copy(user.ExperienceBuffCount, data.ExperienceBuffCount);
    copy(user.Reborn, data.Reborn);
    copy(user.CLRecord.GoalCount, data.CLGoalCount);
    copy(user.CLRecord.AssistCount, data.CLAssistCount);
    copy(user.CLRecord.ChampionCount, data.CLChampionCount);
    copy(user.CLRecord.Score, data.CLScore);
    copy(user.WCLRecord.GoalCount, data.WCLGoalCount);
    copy(user.WCLRecord.AssistCount, data.WCLAssistCount);
    copy(user.WCLRecord.ChampionCount, data.WCLChampionCount);
    // Breaks the pattern of CLScore: the world cup score is kept under InnerScore.
    copy(user.WCLRecord.Score, data.InnerScore);
    copy(user.WCLRecord.FirstAchievement, data.FirstAchievement);
    copy(user.WCLRecord.SecondAchievement, data.SecondAchievement);
    copy(user.IsUploadWorldCup, data.IsUploadWorldCup);
    copy(user.WCLPlayerName, data.WCLPlayerName);
    copy(user.ChinesePlayerName, data.ChinesePlayerName);
    copy(user.CLPlayerName, data.CLPlayerName);
}

} // namespace

void UserModel::LoadData(const UserSaveData& data) {
    ForEachField(*this, data, Tavo::FromRecord);
    SetName(data.name);
    // Runs after the fields are copied, so that only a record without a source name takes the
    // footballer's own.
    if (SourceName.empty()) SourceName = data.name;
    // Replaces one country value with its counterpart in CountryCodeConst, which PackData will
    // then write. Going through SetCountry also works out NationTeamId, which is not saved.
    SetCountry(data.country == CountryType::Holand ? CountryCodeConst::Holand : data.country);
}

void UserModel::PackData(UserSaveData& data) const {
    ForEachField(*this, data, Tavo::ToRecord);
    data.name = _name;
    data.country = _country;
}

void UserModel::SetCountry(int country) {
    _country = country;
    const auto* teams = ConfigManger::Instance().GetTable<WorldCupNationalTeamConfigTable>();
    NationTeamId = teams ? teams->GetTeamIdByCountry(country) : -1;
}

void UserModel::AddFans(int addon) {
    // Added in 64 bits and capped, so 2147483000 fans plus 1000 gives 2147483647 and does not wrap
    // to a negative number.
    int64_t fans = static_cast<int64_t>(Fans) + addon;
    Fans = static_cast<int>(std::min<int64_t>(fans, std::numeric_limits<int>::max()));
    CheckPrestige();
}

void UserModel::DelFans(int delon) {
    Fans = std::max(Fans - delon, 0);
    CheckPrestige();
}

// A number of fans that no row holds leaves the prestige as it was.
void UserModel::CheckPrestige() {
    int before = Prestige;
    for (const UserPrestigeConfig& row : ConfigList<UserPrestigeConfgTable>()) {
        int64_t above = static_cast<int64_t>(Fans) - row.totalFans;
        // Both ends are exclusive. A row with totalFans 1000 and upFans 500 holds 1001 to 1499
        // fans; 1000 and 1500 are outside it. If several rows match, the last one wins.
        if (above > 0 && above < row.upFans) Prestige = row.id;
    }
    // Prestige can also fall with the fans, but only a rise is announced.
    if (Prestige > before) Tavo::EventManager::Dispatch(EventConfig::PrestigeUp);
}

int UserModel::GetAge() const {
    return std::max(TimeStamp::GetAge(Birthday, GameTime::NowTime), GameConst::USER_BEGIN_AGE);
}

double UserModel::GetAgeDiscount() const {
    const AgeConfig* age = FindConfig<AgeConfigTable>(GetAge());
    // A Discount of 85 gives 0.85. An age without a row gives 0, and with it every attribute from
    // GetAbilityAttribute becomes 0.
    return age ? static_cast<float>(age->Discount) / 100 : 0;
}

int UserModel::GetAgeMaxAttribute(int type) const {
    const AgeConfig* age = FindConfig<AgeConfigTable>(GetAge());
    if (!age) return 0;
    // Adds up the abilities he has as if each stood at the level in the age's row. This is the
    // yardstick for GetAttributePercent, and the age discount is not applied to it.
    float sum = 0;
    for (const auto& [id, ability] : Abilitys().AbilityDic)
        if (const AbilityConfig* row = FindConfig<AbilityConfigTable>(id))
            sum += row->GetAttribute(type, static_cast<float>(age->Level));
    return ToInt(sum);
}

int UserModel::GetAbilityAttribute(int type, bool inBattle) const {
    double sum = 0;
    for (const auto& [id, ability] : Abilitys().AbilityDic) sum += ability.GetAttribute(type, inBattle);
    return ToInt(GetAgeDiscount() * sum);
}

float UserModel::GetAttributePercent(int type) const {
    int attribute = GetAbilityAttribute(type, false), best = GetAgeMaxAttribute(type);
    if (best == 0) return 0;
    // The share is lifted by 0.3 and capped: 50 of 100 shows as 0.8, and from about 70 of 100 the
    // bar is full. The check for a best of 0 above avoids a division by zero.
    return std::min(static_cast<float>(attribute) / static_cast<float>(best) + 0.3f, 1.0f);
}

int UserModel::GetAbilityLevel(int abilityId) const { return Abilitys().GetAbilityLevel(abilityId); }

std::vector<AbilityMin> UserModel::GetAbilitysByPosition(int positionId) const {
    std::vector<AbilityMin> list;
    // Abilities of the position that he does not have are left out, so the list can be shorter
    // than the row's.
    if (const PositionConfig* row = PositionRow(positionId))
        for (int id : row->GetInitAbilitys())
            if (const UserAbility* ability = Abilitys().GetAbility(id)) list.push_back({id, ability->Level()});
    return list;
}

int UserModel::GetPositionType() const {
    const PositionConfig* row = PositionRow(Position);
    return row ? row->type : 0;
}

int UserModel::GetBattleHPSpend() const {
    const PositionConfig* row = PositionRow(Position);
    return row ? row->hpConsume : 0;
}

int UserModel::Num() const {
    const PositionConfig* row = PositionRow(Position);
    return row ? row->Num : 0;
}

// Returns 0 when he can play, otherwise the first reason found, in the order of club feeling, ban,
// injury and stamina. The feeling check draws at random on each call, so two calls may give
// different answers.
int UserModel::CanPlay(int battleType) const {
    int goodFeeling = User::Instance().ClubManager->ClubGoodFeeling;
    if (battleType != BattleType::WORLD_CUP && goodFeeling <= GoodFeelingToPlay) {
        // The root makes the chance of being left out rise fast: a feeling of 84 gives about 40
        // percent, 64 about 60 and 0 the full 100. Above GoodFeelingToPlay there is no draw, nor
        // for the world cup.
        double ill = static_cast<float>(100 - goodFeeling) / 100;
        if (XShake::PercentageResult(ToInt(100 * std::sqrt(ill)))) {
            AchievementManager::Instance().Check(AchievementId::NotPlayGoodFeeling);
            return Reason::NotPlayGoodFeeling;
        }
    }
    if (BeBan(battleType)) {
        engine::Log("The footballer is banned for this match");
        return Reason::NotPlayBan;
    }
    // An injury whose end time has passed no longer stops him, even if CheckInjured has not reset
    // the type yet.
    if (InjuredType != InjuryType::NORMAL && InjuredEndTime >= GameTime::NowTime) return Reason::NotPlayHurt;
    return HP < GetBattleHPSpend() ? Reason::NotPlayHpNotEnough : 0;
}

// Every match ends the ban before it. A card in this match can bring the next one.
void UserModel::BattleSummary(int battleType, int, const PlayerShow& show) {
    // Must come before SetYellowCard; run afterwards, it would wipe out the ban that this match
    // has just brought.
    ClearBanState(battleType);
    if (show.hurt) SetHurt();
    if (show.yellowCard > 0) SetYellowCard(battleType, show.yellowCard);
}

int UserModel::GetBanCount(int battleType) const {
    const Cards* cards = CardsOf(battleType);
    return cards ? this->*cards->ban : 0;
}

void UserModel::ClearBanState(int battleType) {
    if (const Cards* cards = CardsOf(battleType)) this->*cards->ban = 0;
}

void UserModel::SetYellowCard(int battleType, int count) {
    const Cards* cards = CardsOf(battleType);
    if (!cards) return;
    int& yellow = this->*cards->yellow;
    yellow += count;
    // The rule sees both the cards of this match and the total with them included.
    if (!GameConst::BringBan(count, yellow)) return;
    // A ban uses up the cards, so the count towards the next one starts from zero. The ban is set
    // to one match, not added to.
    yellow = 0;
    this->*cards->ban = 1;
}

void UserModel::ClearClub() { User::Instance().ClubManager->ClearClub(); }

// Much willpower makes a slight injury likelier. With little stamina the injury is always slight.
void UserModel::SetHurt() {
    constexpr int TiredHP = 40;
    int will = Abilitys().GetWillpowerLevel() / 5;
    // The two weights always add up to 100. Willpower level 0 gives 40 to 60, level 100 gives 60
    // to 40, and from level 150 it stays at 70 to 30.
    int slight = std::min(will + 40, 70);
    bool isSlight = XShake::GetPoint(slight + std::max(60 - will, 30)) <= slight || HP < TiredHP;
    InjuredType = isSlight ? InjuryType::SLIGHT_INJURY : InjuryType::SERIOUS_INJURY;
    int weeks = isSlight ? XShake::GetPointBetween(2, 3) : XShake::GetPointBetween(4, 6);
    InjuredEndTime = GameTime::NowTime + static_cast<int64_t>(weeks) * GameConst::WEEK;
    // Clears what was recorded for an earlier injury. A refusal left standing would make Treatment
    // turn down this one too.
    TreatedType = 0;
    IsTreatedEnd = false;
    Tavo::EventManager::Dispatch(EventConfig::Injury);
}

// Leaves InjuredType and InjuredEndTime alone, so he stays hurt until the time runs out or another
// recovery comes.
void UserModel::GiveUPTreatment() {
    TreatedType = TreatmentType::GIVE_UP;
    IsTreatedEnd = true;
}

void UserModel::InjuredRecovery() {
    InjuredType = InjuryType::NORMAL;
    // With the end time at 0, GetInjuredDays gives 0 as well.
    InjuredEndTime = 0;
    TreatedType = 0;
    IsTreatedEnd = false;
}

} // namespace Kickvale
