#pragma once

#include "engine/core/Routine.h"
#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "versus/season/VersusSeasonConfig.h"

#include <string>

#include <nlohmann/json_fwd.hpp>

namespace Kickvale {

struct VersusSeason;

// The way into the versus mode and out of it, and from one season into the next. The mode's tables must be loaded. What
// the service refuses is answered with its VersusErrorCode.
class VersusSession : public Tavo::Singleton<VersusSession> {
public:
    // With the club that the service knows, or with a new one. CLUB_NOT_EXISTS: he has to found one.
    engine::Routine<int> Login();
    engine::Routine<int> Regist(std::string name, int icon, int country);
    void Logout();

    // Into the next league that is formed, or into one with others who type the same six digits. The season begins by
    // itself as soon as there is a league, whatever screen is open.
    static constexpr int LeastCode = 100'000, MostCode = 999'999;
    engine::Routine<int> Enroll(int code = 0);
    engine::Routine<int> Withdraw();
    static int CodeToShare(); // of the league that he waits for; 0 when it is open to all

    // Costs coins. False when he has too few of them, or when nothing would change.
    static constexpr int ChangeNamePrice = 200;
    bool ChangeName(std::string name, int icon);

    // The club and all that he has in this mode. Afterwards the mode has to be left.
    engine::Routine<int> DeleteClub();

    // The service's clock has gone on: leagues begin, and rounds that are due are played. What does not work is tried again
    // at the next time.
    engine::Routine<> OnTimeChanged(int64_t sysTime);
    bool IsProcessing() const { return _isProcessing; } // a second time that comes meanwhile is dropped

private:
    using Json = nlohmann::ordered_json;

    engine::Routine<int> Enter(Json answer);
    engine::Routine<bool> LoadCurrentSeason(VersusSeasonConfig config);
    static void NewSeasonStart(const VersusSeasonConfig& config);
    static void MakeUpForWhatWasNotSent(VersusSeason& season);
    engine::Routine<> RefreshUserDataForEnroll();
    engine::Routine<> ProcessGameProcedure(VersusSeason& season, int64_t sysTime);
    static void LeaveLostLeague();
    static void SaveAll(const VersusSeason& season);

    void LeaveToOtherDevice();

    bool _isProcessing = false;
    int64_t _announcedRound = 0; // after which he has heard of the next ones
    Tavo::EventListeners _events;
};

} // namespace Kickvale
