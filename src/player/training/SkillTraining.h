#pragma once

#include "framework/OrderedMap.h"
#include "persistence/records/TrainSaveData.h"

#include <optional>
#include <vector>

namespace Kickvale {

struct SkillCompleteProperties;
struct SkillTrainConfig;

// The footballer's courses: long trainings that take months and raise one ability. One goes on at a time.
class SkillTraining {
public:
    void InitSkill(); // once the position is known

    std::vector<const SkillTrain*> GetSortedSkills() const;
    const SkillTrain* GetSkill(int id) const { return Tavo::Find(_skills, id); }
    const SkillTrain* GetTrainingSkill() const; // null when none goes on
    int GetTrainedSkillCount() const;
    bool CheckSkillCanTrain(const SkillTrainConfig* config) const; // the footballer's abilities suffice
    bool CanBeginSkill() const;                                    // none goes on, and another one can begin

    void BeginSkill(int id);
    void SpeedUpSkill();                                            // for diamonds
    void DoDoubleSkillExp(int skillId, int oldLevel, int totalExp); // after the diamonds were paid
    void DevFinishSkill();                                          // for the developer

protected:
    void CheckSkillComplete(int days);

    Tavo::OrderedMap<int, SkillTrain> _skills; // those for the footballer's position

private:
    std::optional<SkillCompleteProperties> Complete(SkillTrain& skill, const SkillTrainConfig& config);
    void SpeedUp(int skillId);
    void CompleteNow(SkillTrain& skill); // between two turns
};

} // namespace Kickvale
