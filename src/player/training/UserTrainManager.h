#pragma once

#include "career/training/PersonalTrainers.h"
#include "data/constants/GameConst.h"
#include "player/training/LosAngeles4am.h"
#include "player/training/SkillTraining.h"

#include <optional>
#include <vector>

namespace Kickvale {

struct RoutineTrain : RoutineTrainSaveData {
    int GetLevel() const { return UserAddLevel + ClubAddLevel; }
    int GetClubAddLeve() const { return ClubAddLevel; }
};

// What the footballer does between his matches.
class UserTrainManager : public PersonalTrainers, public SkillTraining {
public:
    UserTrainManager();
    void OnTimeChange(int days, int nextType);

    // Routine trainings go on by themselves. The user spreads his points over them, and his club adds levels of its
    // own.
    int RoutineTrainPoint = GameConst::ROUTINE_TRAIN_POINT_MAX; // points that the user can still place
    int GetUsefulPoints() const; // those that the hub reminds him of: none without a club or a match to come
    const RoutineTrain* GetRoutineTrain(int id) const { return Tavo::Find(_routines, id); }
    bool AddRoutineTrainLevel(int id);
    bool DelRoutineTrainLevel(int id);
    void UpdateRoutineTrainClubLevel(); // for a new club; gives all points back
    void ClearRoutineTrainLevel();

    // The training at four in the morning.
    LosAngeles4am LosAngelesTrain;
    void TriggerLosAngeles4am();
    void DoLosAngeles4amTrain();
    void CancelLosAngeles4amTrain();

    // The footballer has had a choice since he last opened the training screen: points to place, a course that is open, or
    // a trainer whom he can pay.
    bool RedPointNotice = false;
    void ChangeRedPointNotice(bool flag);

    void StopPT(int type) override;

    void LoadData(const std::optional<TrainSaveData>& data);
    TrainSaveData PackData() const;

private:
    void GiveRoutineTrainExp(int days);
    void CheckRedPoint();
    bool HasChoice() const;

    std::optional<Terms> FindTrainer(int ptId) const override;
    std::string GetTitle(int type) const override;

    Tavo::OrderedMap<int, RoutineTrain> _routines;
};

} // namespace Kickvale
