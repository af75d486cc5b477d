#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "persistence/records/PlayerRebornData.h"
#include "platform/Ports.h"

#include <string>

namespace Kickvale {

struct NewCoach;

// The game around the careers: it loads the tables and the saves, leads into a mode and out of it again, and counts how
// long somebody plays.
class GameManager : public Tavo::SceneSingleton<GameManager>, public GamePort {
public:
    // Doors for the makers of the game, as the build sets them: the developer's buttons, and what the review panel asks
    // for. Without a code that one stays shut.
    static bool DebugModel;
    static std::string AccessCode;

    // After the start-up chain. Ends with "GameManagerInitOK", or, while this device has no account, with
    // "GameManagerInitOkWithoutAccountId".
    void StartLoad();
    bool isLoadCompleted = false; // the loading screen has offered the modes: it need not wait again
    void LoadRecords() override;

    // Into the footballer's career, a new one or that of a slot. A new one may follow a former footballer of his line.
    // The tables of its data version come first, which takes a few frames; then the hub opens. False when the save
    // cannot be read: the player has heard why, and nothing is open.
    engine::Routine<> Regist(std::string name, std::string portrait, int position, int country,
                             std::optional<PlayerRebornData> former = {});
    engine::Routine<bool> Login(int recordId);

    // The same for the coach's career. A match that he had left is over when he comes back, and he sees how it ended.
    engine::Routine<> RegistCoach(NewCoach coach);
    engine::Routine<bool> LoginCoach(int recordId);

    // Into the versus mode, with a new club or with the one that the service knows. Answers with the service's
    // VersusErrorCode: the home screen opens only with OK, and CLUB_NOT_EXISTS asks for a new club.
    engine::Routine<int> RegistVersus(std::string name, int icon, int country);
    engine::Routine<int> LoginVersus();

    // Out of whatever mode is played. Its screens close first, for they show what is his; then everything is saved.
    engine::Routine<> Logout();
    bool IsPlaying() const { return _leave != nullptr; }

    // Which mode was played last on this device, also before the game was closed; the footballer's until one was.
    static int LastMode();

    // The same for a screen, which ends on the way. Then another one opens.
    void LeaveTo(std::string_view screen) { Start(LogoutTo(screen)); }

    // For whoever reviews the game: saves a footballer who has retired already, which opens the coach's career.
    static engine::Routine<> RegistByGM();

    // How long he has played in this mode, in seconds.
    int64_t OnlineTime() const { return _onlineTime; }

    void OnDiamondsSpent(int cost) override;
    void CheckAchievement(int id) override;
    void ReportAchievements() override;
    void ClearAchievements() override;

private:
    engine::Routine<> Load();
    engine::Routine<> CountOnlineTime();
    int EnterVersus(int state);
    engine::Routine<> LogoutTo(std::string_view screen);
    void Enter(void (*leave)());
    static bool Refuse();

    void (*_leave)() = nullptr; // the career that is played; null in the menus
    Tavo::EventListeners _events;
    int64_t _onlineTime = 0;
    engine::RoutineId _counting = 0;
};

} // namespace Kickvale
