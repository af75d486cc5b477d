#pragma once

#include "engine/Routine.h"

#include <functional>

namespace Kickvale {

// What can happen to the player's account as a whole, whatever screen is open.
struct GameAccount {
    // Logs in to the platform's game service, which then gets all achievements. The silent login, at the start, is for
    // players who have logged in before.
    static void AccountLogin(std::function<void()> callback = {});
    static void AccountSilentLogin();

    // Deletes everything about the player: saves, diamonds, the account and its bindings. The device begins again with
    // a new account.
    static void DeleteLocalStorage();

    // Deletes the account at the service, with its versus club; ClubKeys::DeleteClubs deletes clubs at other services.
    // Afterwards nothing is sent in the account's name, and DeleteLocalStorage must follow. When it fails, nothing has
    // changed. Returns the service's state.
    static engine::Routine<int> DeleteAtBackend();

    // Dialogs for two cases: the player's last outside account was unbound, or he also plays on another device. The two
    // dialogs of the second case lead to each other until he has decided whether to keep this device's saves.
    static void UserAllUnbinded();
    static void UserSessionExpired1();
    static void UserSessionExpired2();
};

} // namespace Kickvale
