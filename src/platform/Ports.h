#pragma once

#include "framework/Ports.h"

#include <string>

namespace Kickvale {

// What this floor asks of the floors above it. An object of a class that derives from one of these answers as long as
// it exists; without one nothing happens.

// The game around the careers.
class GamePort : public Tavo::Port<GamePort> {
public:
    virtual void OnDiamondsSpent(int cost) = 0; // the footballer's career counts them
    virtual void CheckAchievement(int id) = 0;
    virtual void ReportAchievements() = 0; // to the game service that the player has just logged in to
    virtual void ClearAchievements() = 0;  // the saves are about to be deleted

    // Reads the saves again, for another account; ends with "GameManagerInitOK".
    virtual void LoadRecords() = 0;

protected:
    ~GamePort() = default;
};

// The desktop that the game runs on.
class DesktopPort : public Tavo::Port<DesktopPort> {
public:
    virtual void ShowNotice(const std::string& title, const std::string& text) = 0;
    virtual void OpenUrl(const std::string& url) = 0;

    // Opens the browser or the mail program. False when the address is neither a web page nor a mailbox.
    static bool Open(const std::string& url);

protected:
    ~DesktopPort() = default;
};

} // namespace Kickvale
