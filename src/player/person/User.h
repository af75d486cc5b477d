#pragma once

#include "career/person/Person.h"
#include "framework/Singleton.h"
#include "persistence/records/MiniRecords.h"
#include "persistence/records/UserSaveData.h"

#include <memory>
#include <string>

namespace Kickvale {

class Season;
class UserAbilityManager;
class UserBattleManager;
class UserClubManager;
class UserHonorManager;
class UserMessageManager;
class UserModel;
class UserPorts;
class UserStatisticsManager;
class UserTrainManager;
struct PlayerRebornData;

// The footballer of the player career, and the owner of everything that belongs to him.
class User : public Tavo::Singleton<User>, public Person {
public:
    User();
    ~User();

    // All of these are there from Regist or Login until Logout, and none at other times.
    std::unique_ptr<UserModel> Model;
    std::unique_ptr<UserBattleManager> BattleManager;
    std::unique_ptr<UserAbilityManager> AbilityManager;
    std::unique_ptr<UserTrainManager> TrainManager;
    std::unique_ptr<UserClubManager> ClubManager;
    std::unique_ptr<UserMessageManager> MessageManager;
    std::unique_ptr<UserHonorManager> HonorManager;
    std::unique_ptr<UserStatisticsManager> StatisticsManager;
    bool IsPlayed() const { return Model != nullptr; }

    // The way in and out. The world must be set up.
    void Regist(int id, const std::string& name, const std::string& icon, int position, int country,
                int generationsBefore = 0);
    void RegistByGM(int id, const std::string& name, const std::string& icon, int position, int country);
    bool Login(int recordId); // false when the record cannot be read; then no career is open
    void OnLogin();
    void Logout();
    void Retire(); // ends the career; all offers lapse

    // What the footballer leaves to his heir, who gets it with Inherit after Regist.
    PlayerRebornData PackHeir() const;
    void Inherit(const PlayerRebornData& former);

    // The save record. To save the career, call RecordManager::SaveRecord.
    void LoadData(const UserSaveData& data);
    UserSaveData PackData() const;
    UserMiniSaveData PackMiniData() const;

    // From Person.
    int Career() const override { return PlayModelType::Player; }
    std::string Name() const override;
    int GetAge() const override;
    void AddMessage(UserMessage message) override;
    void SaveData() override;
    const Calendar& Days() const override;
    bool NeedsTutorial(TutorialEnums::TutorialId id) const override;
    std::vector<int> GetAbilitys() const override;
    int GetAbilityLevel(int id) const override;
    void AddAbilityExp(int id, int addon, bool dispatch) override;
    void AddGoodFeeling(int addon) override;
    void DelGoodFeeling(int delon) override;
    void AddFans(int addon) override;
    void DelFans(int delon) override;
    void OnDiamondsSpent(int cost);

    // Money.
    int GetSalary() override;
    void SetSalary(int salary) override;
    int GetExpectedSalary() override;
    int64_t GetWeekSalary() const;
    int GetWeekMoneyCost() const;
    void AddSalaryWeek() { AddMoney(static_cast<double>(GetWeekSalary())); }

    // Stamina.
    int GetMaxHP() const override;
    double GetDayHPBack() const;
    int GetRestHP() const override;
    int GetRestPrice() const override;
    void DelHPByBattle();

    // The calendar, after every turn and every week.
    void OnTimeChange(int days, int nextType);
    void OnWeekChange();

    // An injury heals with time, by a TreatmentType, or for diamonds.
    bool Treatment(int type);
    void TreatmentWithDiamond();
    bool TreatmentGiveUp();
    int GetOperationCost();
    int GetDiamondCost() const;
    void InjuredRecovery(int reason);

    // Ends of seasons.
    void SeasonEnd(const Season* nowSeason);
    void ClearChampionsLeagueCard();
    void ClearWCL();

    SeasonRest& GetSeasonRest() override;

private:
    PersonState& State() override;
    const PersonState& State() const override;
    void RestChanged() override;
    void CountPromotion() override;

    void InitData();
    void CheckInjured();
    void AddFansWeek();
    int GetInjuredDays() const;
    void CheckSeasonInjury();
    void TrySendSeasonCdEndNotice();
    void TryRemoveSeasonCdEndNotice();

    std::unique_ptr<UserPorts> _ports;
    int _operationCost = 0; // of the present injury; 0 until GetOperationCost draws it
};

} // namespace Kickvale
