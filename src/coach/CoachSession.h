#pragma once

#include "coach/person/CoachUser.h"
#include "persistence/Ports.h"

namespace Kickvale {

// The way in and out of a coach's career: makes its world and everything that belongs to it, in the order in which they
// need each other, and ends them. The tables of the career's data version must be loaded.
class CoachSession : public Tavo::Singleton<CoachSession>, public CoachCareerPort {
public:
    void Regist(NewCoach coach);               // gives the coach his id
    engine::Routine<bool> Login(int recordId); // false when the record cannot be read; then no career is open
    void Logout();

    // The files of the career that is open.
    engine::Routine<bool> LoadData() override;
    void SaveAll() override;
    void SaveOnTimeChange() override;

    // The world of a career's first day, without a coach.
    void InitManager();
};

} // namespace Kickvale
