#pragma once

#include "framework/Ports.h"

#include <string>

namespace Kickvale {

// What this floor asks of those above it. Whoever derives from one of these answers while it lives; without an answer
// nothing happens.

// The game around the careers.
class GamePort : public Tavo::Port<GamePort> {
public:
    virtual void OnDiamondsSpent(int cost) = 0; // the footballer's career counts them
    virtual void CheckAchievement(int id) = 0;
    virtual void ReportAchievements() = 0; // all of them, to a game service that he has just logged in to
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

    // In the browser or the mail program; false for whatever is no address of the web or of a mailbox.
    static bool Open(const std::string& url);

protected:
    ~DesktopPort() = default;
};

} // namespace Kickvale
