#pragma once

#include "career/person/Person.h"
#include "coach/world/CoachClub.h"
#include "engine/Routine.h"
#include "framework/Singleton.h"
#include "persistence/IRecord.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

class CoachCreateModel;
class CoachPorts;
class CoachUserAbilityManager;
class CoachUserBattleManager;
class CoachUserClubManager;
class CoachUserFormationManager;
class CoachUserHonorManager;
class CoachUserMessageManager;
class CoachUserModel;
class CoachUserStatisticsManager;
class CoachUserTacticsManager;
class CoachUserTrainManager;
class Season;
class SeasonBase;

// A coach at the start of his career.
struct NewCoach {
    int id = 0;
    std::string name;
    std::string sourceName = {}; // of the first footballer or coach of his line
    std::string icon;
    int position = 0, country = 0;
    double money = 0;
    Tavo::OrderedMap<int, int> abilityData = {}, formationData = {}; // levels
    int reincarnationCount = 0;
};

// What belongs to the coach. All of it is there from Regist or Login until Logout, and nothing at other times. Each has a
// file of its own.
struct CoachRecords {
    CoachUserModel* UserModel = nullptr;
    CoachCreateModel* CreateModel = nullptr;
    CoachUserClubManager* ClubManager = nullptr;
    CoachUserBattleManager* BattleManager = nullptr;
    CoachUserAbilityManager* AbilityManager = nullptr;
    CoachUserFormationManager* FormationManager = nullptr;
    CoachUserTacticsManager* TacticsManager = nullptr;
    CoachUserMessageManager* MessageManager = nullptr;
    CoachUserStatisticsManager* StatisticsManager = nullptr;
    CoachUserTrainManager* TrainManager = nullptr;
};

// The coach of the coach's career, and the owner of everything that belongs to him. Clubs and matches treat him like
// any other coach.
class CoachUser : public Tavo::Singleton<CoachUser>, public CoachBase, public Person, public CoachRecords {
public:
    CoachUser();
    ~CoachUser();

    bool IsPlayed() const { return UserModel != nullptr; }

    // The way in and out. The world must be set up.
    void Regist(const NewCoach& coach);
    engine::Routine<bool> Login(int recordId); // false when the record cannot be read; then no career is open
    void Logout();

    // The coach's files.
    bool LoadData();
    void SaveAll();

    // From CoachBase.
    std::string GetName() const override;
    int GetAbilityLevel(int abilityId) const override;
    bool CanPlay() const override; // false when the coach is too tired
    int GetFormationLevel(int formationId) const override;
    int GetLastBattleFormation() const override;
    int GetTrainerRatio(int type) const override;
    bool GetLockerRoomRiotBuff() const override;
    CoachClub* GetClub() const override { return _club; }
    void SetClub(ClubBase* club) override { _club = static_cast<CoachClub*>(club); }
    void ClearClub() override { _club = nullptr; }
    int GetClubId() const { return _club ? _club->Id : 0; }
    void SetDevFlag(bool flag) { _devFlag = flag; } // for the developer: the user's matches are played without him

    // Honours follow from the statistics, so they have no file.
    std::unique_ptr<CoachUserHonorManager> HonorManager;

    // From Person.
    int Career() const override { return PlayModelType::Coach; }
    std::string Name() const override { return GetName(); }
    int GetAge() const override;
    void AddMessage(UserMessage message) override;
    void SaveData() override { SaveAll(); }
    const Calendar& Days() const override;
    std::vector<int> GetAbilitys() const override;
    void AddAbilityExp(int id, int addon, bool dispatch = false) override;

    // Money and stamina.
    int GetSalary() override;
    void SetSalary(int salary) override;
    int GetWeekSalary() const; // 0 without a club
    int GetWeekMoneyCost() const;
    void AddGoodFeeling(int addon) override;
    void DelGoodFeeling(int delon) override;
    int GetMaxHP() const override { return GameConst::INIT_MAX_HP; }
    int GetRestHP() const override { return GameConst::COACH_ADD_HP_BY_AD; }
    int GetRestPrice() const override;
    void DelHPByBattle();

    // The club that the coach leads.
    void AddPlayersHP(int addon) override;
    void DelPlayersHP(int delon) override;
    void DelPlayersHPRatio(int percent) override;
    void ChangePlayersStatus(int steps) override;
    void AddClubAsset(int addon) override;
    int CalateExp(float score) const override;

    // The calendar, after every turn and every week.
    void OnTimeChange(int days);
    void OnWeekChange();

    // Ends of seasons, and of the career.
    void SeasonEnd(const Season& nowSeason);
    void CLSeasonEnd(const SeasonBase& nowSeason);
    void Retire();

    SeasonRest& GetSeasonRest() override;

private:
    PersonState& State() override;
    const PersonState& State() const override;
    void StateChanged() override;
    void RestChanged() override { SaveAll(); }
    void CountPromotion() override;

    void InitData();
    template <class Record>
    void Add(Record*& record);
    void ForEachPlayer(const auto& change);
    void ReportSeasonEnd(int type, const SeasonBase& season);

    std::vector<std::unique_ptr<IRecord>> _records; // in the order of loading
    std::unique_ptr<CoachPorts> _ports;
    CoachClub* _club = nullptr;
    bool _devFlag = false;
};

} // namespace Kickvale
