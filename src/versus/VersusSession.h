#pragma once

#include "engine/RoutineSet.h"
#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "versus/season/VersusSeasonConfig.h"

#include <functional>
#include <string>

#include <nlohmann/json_fwd.hpp>

namespace Kickvale {

struct VersusSeason;
enum class IAPOperation : int;
enum class LangID : int;

// Enters and leaves the versus mode, and moves on from one season to the next. The mode's tables must be loaded first.
// Requests return a VersusErrorCode.
class VersusSession : public Tavo::Singleton<VersusSession> {
public:
    // Login enters the club that the service knows. CLUB_NOT_EXISTS: the player has to found one, with Regist.
    engine::Routine<int> Login();
    engine::Routine<int> Regist(std::string name, int icon, int country);
    void Stop(); // ends everything except that records are still sent
    void Logout();

    // Joins the next league that is formed, or one with all who type the same six digits. OnTimeChanged starts the
    // season as soon as there is a league, whatever screen is open. Both requests go on when the page that waits for
    // them closes; when the answer is lost, the session asks what has come of them.
    static constexpr int LeastCode = 100'000, MostCode = 999'999;
    engine::Routine<int> Enroll(int code = 0);
    engine::Routine<int> Withdraw();
    static int CodeToShare(); // of the league that the player waits for; 0 when it is open to all

    // Spends diamonds on the club, but not when it is played on another device by now: what is bought here would be lost.
    // `paid` runs once they are spent, unless the player has left the mode.
    void Spend(IAPOperation operation, int diamonds, std::function<void()> paid);

    // Costs coins. False when the player has too few of them, or when nothing would change.
    static constexpr int ChangeNamePrice = 200;
    bool ChangeName(std::string name, int icon);

    // Deletes the club and all its records in this mode. The caller has to leave the mode afterwards.
    engine::Routine<int> DeleteClub();

    // Called with each new time of the service: starts leagues and plays the rounds that are due. What fails is tried
    // again at the next call.
    engine::Routine<> OnTimeChanged(int64_t sysTime);
    bool IsProcessing() const { return _isProcessing; } // calls that come meanwhile are dropped

private:
    using Json = nlohmann::ordered_json;

    engine::Routine<int> Enter(Json answer);
    engine::Routine<bool> LoadSeasons(std::optional<VersusSeasonConfig> config); // and the club's history
    engine::Routine<bool> LoadCurrentSeason(VersusSeasonConfig config);
    static void NewSeasonStart(const VersusSeasonConfig& config);
    static void BookMissedRounds(VersusSeason& season);
    engine::Routine<int> ChangeStatus(engine::Routine<int> request);
    engine::Routine<> FinishChange(engine::Routine<int> request, engine::Later<int> state);
    static engine::Routine<int> SendEnrolment(int code);
    static engine::Routine<int> SendWithdrawal();
    engine::Routine<> RefreshUserDataForEnroll();
    engine::Routine<> ProcessGameProcedure(VersusSeason& season, int64_t sysTime);
    static void LeaveLostLeague();
    void LeaveClub(LangID reason);
    static void SaveAll(const VersusSeason& season);

    bool _isProcessing = false;
    bool _isStatusUnknown = false; // no answer has told whether the club is enrolled now
    int64_t _announcedRound = 0;   // league and round for which VersusNotices was updated last
    engine::RoutineSet _requests;  // that change something at the service
    Tavo::EventListeners _events;
};

} // namespace Kickvale
