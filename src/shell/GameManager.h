#pragma once

#include "engine/RoutineSet.h"
#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "persistence/records/PlayerRebornData.h"
#include "platform/Ports.h"

#include <string>

namespace Kickvale {

struct NewCoach;

// The game around the careers: it loads the tables and the saves, enters and leaves the modes, and counts how long they
// are played.
class GameManager : public Tavo::SceneSingleton<GameManager>, public GamePort {
public:
    // The build sets these for developers: whether their buttons are shown, and the code that the review panel asks
    // for. Without a code that panel stays closed.
    static bool DebugModel;
    static std::string AccessCode;

    // Loads the tables and the saves after the start-up chain. Ends with "GameManagerInitOK" or, while this device has
    // no account, with "GameManagerInitOkWithoutAccountId".
    void StartLoad();
    bool isLoadCompleted = false;  // the loading screen has offered the modes: it need not wait again
    bool isShowRealNameUI = false; // the loading screen opens "RealnameVerifyUI" when everything is loaded
    void LoadRecords() override;

    // Enters a footballer's career: a new one, or that of a slot. `former` is the footballer whose heir the new one is.
    // The tables of the career's data version are loaded first, which takes a few frames. Login then opens the hub; it
    // returns false when the save cannot be read, and has told the player.
    engine::Routine<> Regist(std::string name, std::string portrait, int position, int country,
                             std::optional<PlayerRebornData> former = {});
    engine::Routine<bool> Login(int recordId);

    // The same for the coach's career. A match that is not over yet opens again at login.
    engine::Routine<> RegistCoach(NewCoach coach);
    engine::Routine<bool> LoginCoach(int recordId);

    // Enters the versus mode, with a new club or with the one that the service knows. Returns the service's
    // VersusErrorCode: the home screen opens only with OK, and CLUB_NOT_EXISTS asks for a new club.
    engine::Routine<int> RegistVersus(std::string name, int icon, int country);
    engine::Routine<int> LoginVersus();

    // Leaves the mode that is played. Its screens close first, as they show its data; then everything is saved.
    engine::Routine<> Logout();
    bool IsPlaying() const { return _leave != nullptr; }

    // The mode that was played last on this device, also in an earlier run; the footballer's before any was.
    static int LastMode();
    static void ForgetLastMode(); // the account is gone, and all that was played with it

    // Leaves the mode and opens `screen`. A screen can call this although it closes on the way.
    void LeaveTo(std::string_view screen) { Start(LogoutTo(screen)); }

    // For reviewers of the game: saves a footballer who has retired already, which opens the coach's career.
    static engine::Routine<> RegistByGM();

    void OnDiamondsSpent(int cost) override;
    void CheckAchievement(int id) override;
    void ReportAchievements() override;
    void ClearAchievements() override;

protected:
    void OnCreate() override;

private:
    engine::Routine<> Load();
    engine::Routine<> CountOnlineTime();
    int EnterVersus(int state);
    engine::Routine<> LogoutTo(std::string_view screen);
    void Enter(void (*leave)());
    static bool ReportFailedLogin();

    void (*_leave)() = nullptr; // leaves the mode that is played; null in the menus
    Tavo::EventListeners _events, _platform;
    engine::RoutineId _counting = 0;
};

} // namespace Kickvale
