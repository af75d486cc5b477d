#pragma once

#include "career/training/PersonalTrainers.h"
#include "data/constants/GameConst.h"
#include "player/training/LosAngeles4am.h"

#include <optional>
#include <vector>

namespace Kickvale {

struct SkillCompleteProperties;
struct SkillTrainConfig;

struct RoutineTrain : RoutineTrainSaveData {
    int GetLevel() const { return UserAddLevel + ClubAddLevel; }
    int GetClubAddLeve() const { return ClubAddLevel; }
};

// What the footballer does between his matches.
class UserTrainManager : public PersonalTrainers {
public:
    UserTrainManager();
    void InitSkill(); // once the position is known
    void OnTimeChange(int days, int nextType);

    // Routine trainings go on by themselves. The user spreads his points over them, and his club adds levels of its
    // own.
    int RoutineTrainPoint = GameConst::ROUTINE_TRAIN_POINT_MAX; // not placed
    const RoutineTrain* GetRoutineTrain(int id) const { return Tavo::Find(_routines, id); }
    bool AddRoutineTrainLevel(int id);
    bool DelRoutineTrainLevel(int id);
    void UpdateRoutineTrainClubLevel(); // for a new club; also takes back all points
    void ClearRoutineTrainLevel();

    // Skill trainings take months and raise one ability. One goes on at a time.
    std::vector<const SkillTrain*> GetSortedSkills() const;
    const SkillTrain* GetSkill(int id) const { return Tavo::Find(_skills, id); }
    const SkillTrain* GetTrainingSkill() const; // null when none goes on
    int GetTrainedSkillCount() const;
    bool CheckSkillCanTrain(const SkillTrainConfig* config) const; // the footballer's abilities suffice
    void BeginSkill(int id);
    void SpeedUpSkill();                                            // for diamonds
    void DoDoubleSkillExp(int skillId, int oldLevel, int totalExp); // after the diamonds were paid
    void DevFinishSkill();                                          // for the developer

    // The training at four in the morning.
    LosAngeles4am LosAngelesTrain;
    void TriggerLosAngeles4am();
    void DoLosAngeles4amTrain();
    void CancelLosAngeles4amTrain();

    bool RedPointNotice = false; // there is something to do on the training screen
    void ChangeRedPointNotice(bool flag);

    void StopPT(int type) override;

    void LoadData(const std::optional<TrainSaveData>& data);
    TrainSaveData PackData() const;

private:
    void GiveRoutineTrainExp(int days);
    void CheckSkillComplete(int days);
    std::optional<SkillCompleteProperties> Complete(SkillTrain& skill, const SkillTrainConfig& config);
    void SpeedUp(int skillId);
    void CompleteNow(SkillTrain& skill); // between two turns
    void CheckRedPoint();

    std::optional<Terms> FindTrainer(int ptId) const override;
    std::string GetTitle(int type) const override;

    Tavo::OrderedMap<int, RoutineTrain> _routines;
    std::vector<int> _trained;                 // the abilities that the last turn has trained
    Tavo::OrderedMap<int, SkillTrain> _skills; // those for the footballer's position
};

} // namespace Kickvale
