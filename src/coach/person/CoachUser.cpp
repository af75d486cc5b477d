/*
 * Opens, runs and closes the coach's career, and hands the calls of clubs, matches and the
 * calendar to the records that hold his data. Regist and Login both begin with InitData, which
 * closes an earlier career and makes fresh records; Regist then fills them from a NewCoach, Login
 * from a saved record. The pointers in CoachRecords only refer to objects that _records owns, so
 * they and the methods that use them work only until Logout. The club is not owned here and may be
 * missing, which the club methods check first.
 */
#include "coach/person/CoachUser.h"

#include "career/achievements/AchievementManager.h"
#include "coach/achievements/CoachRules.h"
#include "coach/club/ClassOverLogic.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/honours/CoachUserHonorManager.h"
#include "coach/inbox/CoachUserMessageManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachCreateModel.h"
#include "coach/person/CoachPorts.h"
#include "coach/person/CoachUserAbilityManager.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/person/CoachUserTacticsManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/training/CoachUserTrainManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "competitions/leagues/Season.h"
#include "data/common/TimeStamp.h"
#include "data/constants/EventConfig.h"
#include "data/constants/IAPConst.h"
#include "data/constants/ScreenIds.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Number.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"

#include <algorithm>

namespace Kickvale {

using Tavo::EventManager;

CoachUser::CoachUser() = default;
CoachUser::~CoachUser() = default;

// Makes one record, hands its ownership to _records and stores a plain pointer to it in the given
// member. The pointer stays good when the vector grows, because only the unique_ptr moves and not
// the record.
template <class Record>
void CoachUser::Add(Record*& record) {
    std::unique_ptr<Record> made;
    // Records that work on a person get this coach in their constructor. The choice must be made
    // at compile time, since the branch not taken would not compile for the other kind of record.
    if constexpr (std::is_constructible_v<Record, Person&>) made = std::make_unique<Record>(*this);
    else made = std::make_unique<Record>();
    record = made.get();
    _records.push_back(std::move(made));
}

// They are loaded in this order: later ones ask earlier ones.
void CoachUser::InitData() {
    // Closes whatever career is open, so that the new records never mix with old ones.
    Logout();
    Add(UserModel);
    Add(CreateModel);
    Add(ClubManager);
    Add(AbilityManager);
    Add(FormationManager);
    Add(TacticsManager);
    Add(MessageManager);
    Add(StatisticsManager);
    Add(TrainManager);
    Add(BattleManager);
    // Kept outside _records, so LoadData and SaveAll pass it by.
    HonorManager = std::make_unique<CoachUserHonorManager>();
    _ports = std::make_unique<CoachPorts>();
    BeginCareer();
    AchievementLogic::Use(CoachRules::All());
}

// The age counts from the first day of the career.
void CoachUser::Regist(const NewCoach& coach) {
    // Must come first: it ends in empty records and an Id of 0, and would wipe anything set before
    // it.
    InitData();
    Id = coach.id;
    CreateModel->Id = coach.id;
    CreateModel->Name = coach.name;
    // A coach without a predecessor starts a line of his own, so his own name becomes its source.
    // An heir brings the source name along.
    CreateModel->SourceName = coach.sourceName.empty() ? coach.name : coach.sourceName;
    CreateModel->PlayerPosition = coach.position;
    CreateModel->Icon = coach.icon;
    CreateModel->Country = coach.country;
    CreateModel->Birthday =
        TimeStamp::MakeBirthday(CoachConst::USER_BEGIN_AGE, CoachConst::FIRST_DAY_TICK(GameTables::Csv_Version));
    CreateModel->CreateTime = TimeStamp::GetNowUnixTime();
    CreateModel->Version = GameTables::Csv_Version;
    AbilityManager->Regist(coach.abilityData);
    FormationManager->Regist(coach.formationData);
    UserModel->Money = coach.money;
    UserModel->ReincarnationCount = coach.reincarnationCount;
    UserModel->HP = GetMaxHP();
    // Comes after the abilities are set, because the log copies their levels.
    StatisticsManager->YearLog();
    CoachManager::Instance().AddUserCoach(this);
    EventManager::Dispatch(EventConfig::UIClosePanel, ScreenIds::CoachCreateUI);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachMainUI);
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::CoachNavigationUI);
}

engine::Routine<bool> CoachUser::Login(int recordId) {
    // The records must exist before the load can fill them.
    InitData();
    bool loaded = co_await RecordManager::Instance().LoadCoachRecord(recordId, true);
    if (!loaded) {
        // Takes back what InitData made, so that IsPlayed is false again after a failed load.
        Logout();
        co_return false;
    }
    // The coach joins the others only once his data is complete, and a battle is replayed only
    // after that.
    CoachManager::Instance().AddUserCoach(this);
    BattleManager->RePlayBattle();
    co_return true;
}

// Takes the coach out of his club first: the club is deleted later than he is.
void CoachUser::Logout() {
    EndCareer();
    if (_club) _club->CoachLeave();
    _ports.reset();
    // Sets the record pointers to null before the records themselves are destroyed on the next
    // line, so none is left dangling. IsPlayed is false from here on.
    static_cast<CoachRecords&>(*this) = {};
    _records.clear();
    HonorManager.reset();
    _devFlag = false;
    Id = 0;
}

bool CoachUser::LoadData() {
    for (const auto& record : _records) {
        // The first record that fails ends the load; those after it are not read.
        if (!record->LoadData()) return false;
        // Set inside the loop so that records loaded after CreateModel already find the right Id.
        // CreateModel is the second in the list, so after the first round this is still the Id of
        // an unloaded model.
        Id = CreateModel->Id;
    }
    return true;
}

void CoachUser::SaveAll() {
    for (const auto& record : _records) record->SaveData();
}

std::string CoachUser::GetName() const { return CreateModel->Name; }
int CoachUser::GetAge() const { return CreateModel->GetAge(); }
int CoachUser::GetAbilityLevel(int abilityId) const { return AbilityManager->GetAbilityLevel(abilityId); }
int CoachUser::GetFormationLevel(int formationId) const { return FormationManager->GetLevel(formationId); }
int CoachUser::GetTrainerRatio(int type) const {
    // Every type other than COACH_POWER gets the skill bonus.
    return type == PTType::COACH_POWER ? TrainManager->GetPowerPTBuff() : TrainManager->GetSkillPTBuff();
}

bool CoachUser::GetLockerRoomRiotBuff() const { return BattleManager->GetLockerRoomRiotBuff(); }

int CoachUser::GetLastBattleFormation() const {
    int last = BattleManager->LastFormationId;
    // A last formation of 0 means that none is remembered; then the one he knows best is used,
    // which is 0 if he knows none.
    return last != 0 ? last : FormationManager->GetMaxLevelFormation();
}
bool CoachUser::CanPlay() const { return !_devFlag && UserModel->CanPlay(); }

PersonState& CoachUser::State() { return *UserModel; }
const PersonState& CoachUser::State() const { return *UserModel; }
void CoachUser::StateChanged() { UserModel->SaveData(); }

void CoachUser::CountPromotion() { StatisticsManager->Count(&CoachUserStatisticsSaveData::Promotions); }

void CoachUser::AddMessage(UserMessage message) { MessageManager->AddMessage(std::move(message)); }
const Calendar& CoachUser::Days() const { return CoachTimeManager::Instance(); }

std::vector<int> CoachUser::GetAbilitys() const {
    std::vector<int> ids;
    for (const auto& [id, ability] : AbilityManager->AbilityDic) ids.push_back(id);
    return ids;
}
void CoachUser::AddAbilityExp(int id, int addon, bool dispatch) { AbilityManager->AddAbilityExp(id, addon, dispatch); }

int CoachUser::GetSalary() { return UserModel->Salary; }

void CoachUser::SetSalary(int salary) {
    UserModel->Salary = salary;
    // The base keeps the last salary that wasn't 0. After 5000 and then 0, Salary is 0 and
    // SalaryBase is still 5000.
    if (salary != 0) UserModel->SalaryBase = salary;
    UserModel->SaveData();
}

// The salary may still be set while he has no club, but it isn't paid then.
int CoachUser::GetWeekSalary() const { return _club ? UserModel->Salary : 0; }
int CoachUser::GetWeekMoneyCost() const { return TrainManager->GetWeekCost(); }
int CoachUser::GetRestPrice() const { return IAPConst::COACH_POWER; }
void CoachUser::AddGoodFeeling(int addon) {
    ClubManager->AddGoodFeeling(addon);
    ClubManager->SaveData();
}
void CoachUser::DelGoodFeeling(int delon) {
    ClubManager->DelGoodFeeling(delon);
    ClubManager->SaveData();
}
SeasonRest& CoachUser::GetSeasonRest() { return *BattleManager; }
void CoachUser::DelHPByBattle() { DelHP(CoachUserModel::GetBattleHPSpend()); }

// Applies a change to each player of the club and saves them once at the end, not once per player.
// Without a club nothing is changed or saved.
void CoachUser::ForEachPlayer(const auto& change) {
    if (!_club) return;
    for (CoachNPCPlayer* player : _club->CoachNpcPlayers) change(*player);
    CoachPlayerManager::Instance().SaveData();
}

void CoachUser::AddPlayersHP(int addon) {
    ForEachPlayer([=](CoachNPCPlayer& player) { player.AddHP(addon, true); });
}
void CoachUser::DelPlayersHP(int delon) {
    ForEachPlayer([=](CoachNPCPlayer& player) { player.DelHP(delon); });
}
void CoachUser::DelPlayersHPRatio(int percent) {
    // The loss is a share of the stamina a player has now, not of the maximum: 80 at 25 percent
    // loses 20. Multiplying first matters, since percent / 100 alone would be 0 for anything below
    // 100.
    ForEachPlayer([=](CoachNPCPlayer& player) { player.DelHP(player.HP() * percent / 100); });
}
void CoachUser::ChangePlayersStatus(int steps) {
    ForEachPlayer([=](CoachNPCPlayer& player) { player.ChangeStatus(steps); });
}
void CoachUser::AddClubAsset(int addon) {
    if (_club) _club->AddClubAsset(addon);
}

// Experience for a match score, scaled by the prestige of the league and of the club. The cube
// rewards high scores: a score of 6 gives (216 + 200) * 0.75 = 312 before scaling, and a score of
// 0 still gives 150. Without a club, or with a league that the table lacks, it is 0.
int CoachUser::CalateExp(float score) const {
    const LeagueConfig* league = _club ? FindConfig<LeagueConfigTable>(_club->LeagueId) : nullptr;
    if (!league) return 0;
    return engine::ToInt((score * score * score + 200) * 0.75 * league->Prestige * _club->GetPrestige());
}

void CoachUser::OnTimeChange(int days) {
    TrainManager->OnTimeChange();
    ClubManager->OnTimeChange(days);
    MessageManager->OnTimeChange();
    // Sent last, when training, club and messages have already moved on to the new day.
    EventManager::Dispatch(EventConfig::TimeChange);
}

void CoachUser::OnWeekChange() {
    // Adds nothing while he has no club, because GetWeekSalary is 0 then.
    AddMoney(GetWeekSalary());
    ClubManager->OnWeekChange();
    ClassOverLogic::SendMessage();
}

void CoachUser::SeasonEnd(const Season& nowSeason) {
    // Only the rest cooldown and the season report depend on this check; the salary adjustment and
    // the club's promotion or relegation are handled either way.
    if (StatisticsManager->CheckClearSeason()) {
        AddSeasonCd(nowSeason.SeasonRound);
        ReportSeasonEnd(LeagueType::NORMAL, nowSeason);
    }
    if (auto adjustment = ClubManager->GetSalaryAdjustmentInfo(nowSeason.Id))
        CoachBattleResultUIManager::Instance().AddSalaryAdjustment(*adjustment);
    if (_club) CheckSeasonEndUpAndDown(*_club, nowSeason);
}

// Only queues the report; unlike SeasonEnd it touches neither cooldown nor salary.
void CoachUser::CLSeasonEnd(const SeasonBase& nowSeason) { ReportSeasonEnd(LeagueType::CHAMPIONS_LEAGUE, nowSeason); }

void CoachUser::ReportSeasonEnd(int type, const SeasonBase& season) {
    CoachBattleResultUIManager::Instance().AddUserSeasonEnd(type, season.Id, season.GetBeginYear());
}

// Open contract offers are refused before the coach is marked as retired. Both records are saved
// before the achievements are checked, so the checks meet the final state. The career stays open:
// Logout is a separate step.
void CoachUser::Retire() {
    ClubManager->RefuseAllContract();
    ClubManager->SaveData();
    UserModel->IsRetire = true;
    UserModel->SaveData();
    AchievementManager::Instance().Check(AchievementId::CoachPerfectRetire);
    AchievementManager::Instance().Check(AchievementId::CoachNeverLoseJobInLife);
}

} // namespace Kickvale
