#pragma once

#include "career/training/PersonalTrainers.h"
#include "persistence/IRecord.h"

namespace Kickvale {

// The coach's personal trainers: one for the stamina of his men, one for tactics.
class CoachUserTrainManager : public PersonalTrainers, public IRecord {
public:
    using PersonalTrainers::PersonalTrainers;

    void OnTimeChange(); // after every turn

    bool RedPointNotice = false; // only saved: no button of a coach is marked

    bool LoadData() override;
    void Save() override;

private:
    std::optional<Terms> FindTrainer(int ptId) const override;
    std::string GetTitle(int type) const override;
};

} // namespace Kickvale
