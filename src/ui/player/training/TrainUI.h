#pragma once

#include "ui/career/training/TrainItem.h"
#include "ui/widgets/TrainAnimationController.h"
#include "ui/widgets/TrainerSlot.h"

namespace Kickvale {

// The training page: routine trainings to spread points over, one course, and two personal trainers.
class TrainUI : public Panel<> {
public:
    TrainUI();

private:
    void OnPropertiesSet() override;

    void ShowRoutines();
    TrainItem* FindRoutine(int id);
    void RoutineChanged(int id);
    void Remove(int id); // a level of a routine training
    void ShowSkill();
    void RollBackEnd(int64_t oldEnd, int64_t newEnd);

    Text userPointText{*this, "userPointText"};
    Several<TrainItem> container{*this, "container"};
    Text tipsUI{*this, "tipsUI"};

    Button skillBtn{*this, "skillBtn"}, speedupBtn{*this, "speedupBtn"};
    Image skillIcon{*this, "skillIcon"};
    Group trainingGo{*this, "trainingGo"}, idleGo{*this, "idleGo"};
    Text skillNameText{*this, "skillNameText"}, skillLeftTimeText{*this, "skillLeftTimeText"};

    TrainerSlot powerTrainer{*this, "powerTrainer", PTType::POWER}, techTrainer{*this, "techTrainer", PTType::SKILL};

    Tween _tip, _end;
    TrainAnimationController _training{skillIcon};
};

} // namespace Kickvale
