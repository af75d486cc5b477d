#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"

#include <string>

namespace Kickvale {

// The way into the versus mode and out of it, and from one season into the next. The mode's tables must be loaded.
// Whatever the service refuses is answered with its VersusErrorCode.
class VersusSession : public Tavo::Singleton<VersusSession> {
public:
    // With the club that the service knows, or with a new one. CLUB_NOT_EXISTS: he has to found one.
    engine::Routine<int> Login();
    engine::Routine<int> Regist(std::string name, int icon, int country);
    void Logout();
    bool IsPlaying() const;

    // Into the next league that is formed, or only with others who type the same six digits. "VersusEnrollResult" tells
    // how it went. The season begins by itself as soon as there is a league.
    static constexpr int LeastCode = 100'000, MostCode = 999'999;
    engine::Routine<int> Enroll(int code = 0);
    engine::Routine<int> Withdraw();

    // Costs coins. The club is called so at once; false when the service does not know yet.
    static constexpr int ChangeNamePrice = 200;
    engine::Routine<bool> ChangeName(std::string name, int icon);

    // The club and all that he has in this mode.
    engine::Routine<int> DeleteClub();

    // A time of the service has come: what is due happens. False when a round could not be played; it is tried again.
    engine::Routine<bool> OnTimeChanged(int64_t sysTime);
};

} // namespace Kickvale
