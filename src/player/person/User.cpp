/*
 * Runs one footballer's career from registration or login to logout, and passes questions about
 * him on to the managers that hold the answers. InitData builds the Model and the managers anew on
 * each way in; registration then fills them with a newcomer's values, or LoadData fills them from
 * a record, and Logout takes them apart. The managers also reach one another through this
 * singleton. Call methods that read these members only while a career is open; OnDiamondsSpent
 * checks for itself. Turns arrive through OnTimeChange and weeks through OnWeekChange.
 */
#include "player/person/User.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/person/InheritLogic.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/AppEventManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/EventConfig.h"
#include "data/constants/GameConst.h"
#include "data/constants/IAPConst.h"
#include "data/constants/LangID.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/TrainConfig.h"
#include "engine/Log.h"
#include "engine/Number.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "persistence/records/PlayerRebornData.h"
#include "player/achievements/PlayerRules.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserPorts.h"
#include "player/person/UserStatisticsManager.h"
#include "player/training/UserTrainManager.h"
#include "player/turn/TimeManager.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

// Defaulted here and not in the header, because the unique_ptr members need the complete manager
// types, which the header only declares.
User::User() = default;
User::~User() = default;

void User::InitData() {
    // Clears a career that is still open, so nothing of the former footballer reaches the next
    // one.
    Logout();
    Model = std::make_unique<UserModel>();
    BattleManager = std::make_unique<UserBattleManager>();
    AbilityManager = std::make_unique<UserAbilityManager>();
    TrainManager = std::make_unique<UserTrainManager>();
    ClubManager = std::make_unique<UserClubManager>();
    MessageManager = std::make_unique<UserMessageManager>();
    HonorManager = std::make_unique<UserHonorManager>();
    StatisticsManager = std::make_unique<UserStatisticsManager>();
    _ports = std::make_unique<UserPorts>();
    BeginCareer();
    AchievementLogic::Use(PlayerRules::All());
}

void User::RegistByGM(int id, const std::string& name, const std::string& icon, int position, int country) {
    InitData();
    Model->Id = id;
    Model->SetName(name);
    Model->Icon = icon;
    Model->Position = position;
    Model->SetCountry(country);
    // The birthday is reckoned back from the game's present time, so he starts at USER_BEGIN_AGE
    // whatever the game's date is.
    Model->Birthday = TimeStamp::MakeBirthday(GameConst::USER_BEGIN_AGE, GameTime::NowTime);
    Model->CreateTime = TimeStamp::GetNowUnixTime();
    Model->HP = GameConst::INIT_MAX_HP;
    AbilityManager->Init(position);
    StatisticsManager->YearLog();
}

void User::Regist(int id, const std::string& name, const std::string& icon, int position, int country,
                  int generationsBefore) {
    RegistByGM(id, name, icon, position, country);
    // A newcomer is the source of his own line. For an heir, Inherit later replaces this with the
    // name handed down.
    Model->SourceName = name;
    Model->Reborn = generationsBefore;
    // With generationsBefore 0 he gets the ordinary welcome; with 1 or more, the one for heirs.
    LangID welcome = generationsBefore > 0 ? LangID::HeirRegistWorldMessage : LangID::UserRegistWorldMessage;
    MessageManager->AddMessage(ConfigWorldMessage(Lang::Get(welcome)));
    MessageManager->OnTimeChange();
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::CreateUI);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::MainUI);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::NavigationUI);
}

bool User::Login(int recordId) {
    // The members must exist before a record is read, since LoadData writes straight through them.
    // When reading fails, Logout removes them again and IsPlayed is false.
    InitData();
    if (RecordManager::Instance().LoadRecord(recordId, true)) return true;
    Logout();
    return false;
}

void User::OnLogin() {
    int portrait = 0;
    // from_chars leaves portrait at 0 when Icon does not begin with a number, and ignores what
    // follows the digits: "12" and "12a" both give 12.
    std::from_chars(Model->Icon.data(), Model->Icon.data() + Model->Icon.size(), portrait);
    AppEventManager::EnterGame(std::to_string(Model->Id), Model->Name(), Model->Position, 0,
                               {{"country", Model->Country()}, {"portrait", portrait}});
}

void User::Retire() {
    TrainManager->CancelLosAngeles4amTrain();
    ClubManager->RefuseAllContract();
    // Set before the checks, so that an achievement rule that reads it finds the career over.
    Model->IsRetire = true;
    AchievementManager::Instance().Check(AchievementId::PlayerRetire);
    AchievementManager::Instance().Check(AchievementId::OneClubInLife);
}

PlayerRebornData User::PackHeir() const {
    PlayerRebornData heir{.countryId = Model->Country(),
                          .portrait = Model->Icon,
                          .position = Model->Position,
                          .name = Model->Name(),
                          .sourceName = Model->SourceName,
                          .money = Model->Money,
                          .abilities = {},
                          .reborn = Model->Reborn};
    // Hands on levels, not experience; RebornInit turns each level back into the experience at
    // which it begins.
    for (const auto& [id, ability] : AbilityManager->AbilityDic) heir.abilities[id] = ability.Level();
    return heir;
}

void User::Inherit(const PlayerRebornData& former) {
    Model->SourceName = former.sourceName;
    // Works only after Regist: RebornInit adds to the abilities that the heir's position gave him,
    // and a level for an ability he lacks is dropped.
    AbilityManager->RebornInit(InheritLogic::PlayerRebornAbility(former.abilities, former.reborn));
    StatisticsManager->LogAbilities();
    // Comes on top of the money the heir already has.
    AddMoney(former.money);
}

// Takes the footballer out of his club first: the club is deleted later than he is.
void User::Logout() {
    EndCareer();
    // Both checks are needed: InitData calls this when no manager exists yet, and a footballer may
    // be without a club. UserLeave reads the Model, so this must come before the resets.
    if (ClubManager && ClubManager->Club) ClubManager->Club->UserLeave(*Model);
    _ports.reset();
    BattleManager.reset();
    AbilityManager.reset();
    TrainManager.reset();
    ClubManager.reset();
    MessageManager.reset();
    HonorManager.reset();
    StatisticsManager.reset();
    Model.reset();
    // 0 means that no price was drawn, so the next career does not take over this one's operation
    // cost.
    _operationCost = 0;
}

void User::LoadData(const UserSaveData& data) {
    // The Model goes first because Init reads its Position. Init creates the abilities with no
    // experience, and AbilityManager->LoadData then adds the saved amounts; without Init it would
    // find no abilities to add to.
    Model->LoadData(data);
    AbilityManager->Init(Model->Position);
    // A record can come without club data; the new ClubManager then stays as InitData made it.
    if (data.ClubData) ClubManager->LoadData(*data.ClubData);
    BattleManager->LoadData(data.BattleData);
    AbilityManager->LoadData(data.AbilityData);
    TrainManager->LoadData(data.TrainData);
    MessageManager->LoadData(data.MessageData);
    StatisticsManager->LoadData(data.StatisticsData);
}

UserSaveData User::PackData() const {
    UserSaveData data;
    Model->PackData(data);
    data.BattleData = BattleManager->PackData();
    data.AbilityData = AbilityManager->PackData();
    data.TrainData = TrainManager->PackData();
    data.ClubData = ClubManager->PackData();
    data.MessageData = MessageManager->PackData();
    data.StatisticsData = StatisticsManager->PackData();
    return data;
}

UserMiniSaveData User::PackMiniData() const {
    UserMiniSaveData mini;
    mini.Icon = Model->Icon;
    mini.Name = Model->Name();
    // Without a club row the three club fields keep their defaults, and the rest of the summary is
    // still filled.
    if (const ClubConfig* club = FindConfig<ClubConfigTable>(ClubManager->GetClubId())) {
        mini.ClubId = club->id;
        mini.ClubIcon = std::to_string(club->icon);
        mini.ClubName = club->name();
    }
    mini.Country = Model->Country();
    mini.Fans = Model->Fans;
    mini.Money = ToInt(Model->Money);
    mini.Position = Model->Position;
    mini.Age = Model->GetAge();
    mini.CreateTime = Model->CreateTime;
    mini.AbilityTotalLevel = AbilityManager->GetTotalAbilityLevel();
    mini.TotalHonorCount = static_cast<int>(HonorManager->GetAllHonor().size());
    mini.GainHonorCount = HonorManager->GetGainCount();
    mini.SpeedP = Model->GetAttributePercent(AttributeType::Speed);
    mini.PowerP = Model->GetAttributePercent(AttributeType::Power);
    mini.TechP = Model->GetAttributePercent(AttributeType::Technique);
    mini.DefP = Model->GetAttributePercent(AttributeType::Def);
    mini.AtkP = Model->GetAttributePercent(AttributeType::Atk);
    mini.StrengthP = Model->GetAttributePercent(AttributeType::Strength);
    mini.IsRetire = Model->IsRetire;
    return mini;
}

// These references point into members that Logout destroys, so do not keep them beyond the career.
PersonState& User::State() { return *Model; }
const PersonState& User::State() const { return *Model; }
SeasonRest& User::GetSeasonRest() { return *BattleManager; }

int User::GetAge() const { return Model->GetAge(); }
std::string User::Name() const { return Model->Name(); }
void User::AddMessage(UserMessage message) { MessageManager->AddMessage(std::move(message)); }
void User::SaveData() { RecordManager::Instance().SaveRecord(); }
const Calendar& User::Days() const { return TimeManager::Instance(); }

// Routine training is explained when there are points for it, the other trainings when a young footballer did not play
// and lacks a course or a trainer.
bool User::NeedsTutorial(TutorialId id) const {
    // Depends on the points alone; only the other branch asks whether the tutorial was already
    // shown.
    if (id == TutorialId::RoutineTrain) return TrainManager->GetUsefulPoints() > 0;
    if (id != TutorialId::Train || TutorialManager::Instance().IsTutored(id)) return false;
    bool hasAll = TrainManager->GetTrainingSkill() && TrainManager->SkillPT != 0 && TrainManager->PowerPT != 0;
    // Lacking just one of the course and the two trainers is enough, but the age must be exactly
    // USER_BEGIN_AGE, so the offer ends with his next birthday.
    return BattleManager->IsNotPlayingInLastMatch() && Model->GetAge() == GameConst::USER_BEGIN_AGE && !hasAll;
}

std::vector<int> User::GetAbilitys() const {
    std::vector<int> ids;
    for (const auto& [id, ability] : AbilityManager->AbilityDic) ids.push_back(id);
    return ids;
}
int User::GetAbilityLevel(int id) const { return AbilityManager->GetAbilityLevel(id); }
void User::AddAbilityExp(int id, int addon, bool dispatch) { AbilityManager->AddAbilityExp(id, addon, dispatch); }

void User::AddGoodFeeling(int addon) { ClubManager->AddGoodFeeling(addon); }
void User::DelGoodFeeling(int delon) { ClubManager->DelGoodFeeling(delon); }
void User::AddFans(int addon) { Model->AddFans(addon); }
void User::DelFans(int delon) { Model->DelFans(delon); }

void User::OnDiamondsSpent(int cost) {
    // Diamonds can be spent while no footballer is being played; there is nothing to count then.
    if (!IsPlayed()) return;
    // Counted before the check, so that the achievement sees the new total.
    StatisticsManager->Count(&StatisticsSaveData::diamondCost, cost);
    AchievementManager::Instance().Check(AchievementId::DiamondConsume);
}

int User::GetSalary() { return Model->Salary; }
void User::SetSalary(int salary) { Model->Salary = salary; }
// A salary of 0 means he has none to go by, so the ClubManager's estimate takes its place.
int User::GetExpectedSalary() { return Model->Salary != 0 ? Model->Salary : ClubManager->GetExpectedSalary(); }

int64_t User::GetWeekSalary() const {
    const Club* club = ClubManager->Club;
    // Without a club there is no pay, even if Salary still holds an amount.
    if (!club) return 0;
    int squad = club->GetTotalAtkAndDef();
    int share = squad == 0 ? 0 : Model->GetAtkAndDef() / squad;
    // Widened before multiplying, so that a large salary does not overflow an int.
    return static_cast<int64_t>(Model->Salary) * (1 + share);
}

int User::GetWeekMoneyCost() const { return TrainManager->GetWeekCost(); }

int User::GetMaxHP() const {
    float endurance = static_cast<float>(AbilityManager->GetEnduranceLevel()) / 2.5f;
    float willpower = static_cast<float>(AbilityManager->GetWillpowerLevel()) / 10;
    // Floored once, after adding, so that fractions count together: endurance 4 and willpower 5
    // give 1.6 + 0.5 = 2.1, which is 2 points above INIT_MAX_HP, where rounding each alone would
    // give 1.
    return ToInt(std::floor(endurance + willpower + GameConst::INIT_MAX_HP));
}

double User::GetDayHPBack() const {
    // The buff is a percentage: 20 gives 1.2 times ADD_HP_ONE_DAY. The cast keeps the fraction
    // that integer division would cut off.
    return static_cast<float>(GameConst::ADD_HP_ONE_DAY * (100 + TrainManager->GetPowerPTBuff())) / 100;
}

int User::GetRestHP() const { return GameConst::ADD_HP_BY_AD; }

int User::GetRestPrice() const { return IAPConst::POWER; }

void User::DelHPByBattle() { DelHP(Model->GetBattleHPSpend()); }

void User::OnTimeChange(int days, int nextType) {
    AddHP(GetDayHPBack() * days, false);
    CheckInjured();
    TrainManager->OnTimeChange(days, nextType);
    // Counts as one day when added below: 3 days that lead to a match bring stamina for 3 days,
    // but 4 days at the club.
    bool hasPlayed = nextType == NextType::BATTLE;
    ClubManager->OnTimeChange(days + hasPlayed); // the day of a match brings no rest, but belongs to his time there
    MessageManager->OnTimeChange();
    // Dispatched last, so that listeners read stamina, injury, training, club and inbox as they
    // stand after the turn.
    EventManager::Dispatch(EventConfig::TimeChange);
}

void User::OnWeekChange() {
    // Paid before the ClubManager takes its weekly step, so the amount rests on the club and
    // salary as they were until then.
    AddSalaryWeek();
    AddFansWeek();
    ClubManager->OnWeekChange();
}

void User::AddFansWeek() {
    // The weekly gain is drawn at random from the row of his prestige; a prestige without a row
    // brings no fans.
    if (const UserPrestigeConfig* row = FindConfig<UserPrestigeConfgTable>(Model->Prestige))
        Model->AddFans(row->GetWeekAddFansRand());
}

} // namespace Kickvale
