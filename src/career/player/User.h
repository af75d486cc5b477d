#pragma once

#include "data/constants/IAPConst.h"
#include "framework/Singleton.h"
#include "persistence/records/MiniRecords.h"
#include "persistence/records/UserSaveData.h"

#include <functional>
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

// The footballer of the player career, and the root of all that is his.
class User : public Tavo::Singleton<User> {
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
    void Regist(int id, const std::string& name, const std::string& icon, int position, int country);
    void RegistByGM(int id, const std::string& name, const std::string& icon, int position, int country);
    bool Login(int recordId); // false when the record cannot be read; then nobody is played
    void OnLogin();
    void Logout();

    // The save record. Everybody else asks for a save with RecordManager::SaveRecord.
    void LoadData(const UserSaveData& data);
    UserSaveData PackData() const;
    UserMiniSaveData PackMiniData() const;

    // For an answer that arrives later: the call does nothing once this career was left.
    std::function<void()> WhilePlayed(std::function<void()> call) const;

    // Diamonds. The answer arrives later.
    void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed = {});
    void OnDiamondsSpent(int cost);

    // Money.
    void AddMoney(double addon);
    bool DelMoney(int64_t delon, bool needTips); // with the tip: false when he has less, and he keeps it
    int64_t GetWeekSalary() const;
    int GetWeekMoneyCost() const;
    void AddSalaryWeek() { AddMoney(static_cast<double>(GetWeekSalary())); }

    // Stamina. What overflows the maximum is kept, but only an overflowing addition raises it further.
    int GetMaxHP() const;
    double GetDayHPBack() const;
    void AddHP(double addon, bool canOverFlow);
    void AddHPByAD();
    void AddHPByDiamond(double addon);
    void DelHP(double delon);
    void DelHPByBattle();

    // The calendar, after every turn and every week.
    void OnTimeChange(int days, int nextType);
    void OnWeekChange();

    // A match's experience, handed out in a few equal shares to abilities of his choice.
    int MedicineExp = 0; // what the medicine adds to each share
    bool CheckCanAssignExpOnce() const;
    void AssignExpOnce(int id);

    // The medicine.
    bool HasExpBuff() const;
    int GetExpBuff() const;
    int GetExpBuffCount() const;
    void AddMedicineExp(int exp);
    void AddExpBuff(const ExpMedicine& medicineData);
    void AddExpBuffCount();
    int GetBuffCountAddCost() const;
    bool CanExpBuffUpgrade() const;
    void UpgradeBuff(int medicineType);
    int GetExpBuffUpgradeCost(int medicineType) const;

    // An injury heals with time, by a TreatmentType, or for diamonds.
    bool Treatment(int type);
    void TreatmentWithDiamond();
    bool TreatmentGiveUp();
    int GetOperationCost();
    int GetDiamondCost();
    void InjuredRecovery(int reason);

    // The ends of his competitions' seasons.
    void SeasonEnd(const Season* nowSeason);
    void ClearChampionsLeagueCard();
    void ClearWCL();

    // After a league season the next turn waits for some real time.
    bool AddSeasonCd(int seasonRoundId); // false while the server's time is unknown
    bool CanClearSeasonCd() const;
    void ClearSeasonCd();
    void ForceClearSeasonCd();

private:
    void InitData();
    void CheckInjured();
    void AddFansWeek();
    void SetHP(double hp);
    bool AddPendingMedicineExp();
    int GetInjuredDays() const;
    void CheckSeasonEndUpAndDown();
    void CheckSeasonInjury();
    void TrySendSeasonCdEndNotice();
    void TryRemoveSeasonCdEndNotice();

    std::unique_ptr<UserPorts> _ports;
    int _careerNumber = 0;
    int _operationCost = 0, _diamondCost = 0; // of the present injury; 0 until somebody asked
};

} // namespace Kickvale
