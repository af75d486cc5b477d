#pragma once

#include "engine/core/Routine.h"

#include <functional>

namespace Kickvale {

// What happens to the player's account as a whole, whatever screen is open.
struct GameAccount {
    // To the platform's game service, which then hears of all achievements. Silently: at the start, for those who have
    // logged in once.
    static void AccountLogin(std::function<void()> callback = {});
    static void AccountSilentLogin();

    // Forgets the player: saves, diamonds, account and what it was bound to. The device begins anew, with an account of
    // its own.
    static void DeleteLocalStorage();

    // Deletes the account at the backend, with the club that it has there; ClubKeys::DeleteClubs sees to other services.
    // Once that has happened nothing is sent in its name any more, and DeleteLocalStorage must follow; otherwise
    // everything is as it was. Returns the backend's state.
    static engine::Routine<int> DeleteAtBackend();

    // His last outside account has let go of him; he plays on another device too. The two dialogs of the latter lead to
    // each other until he has decided whether to keep what this device has.
    static void UserAllUnbinded();
    static void UserSessionExpired1();
    static void UserSessionExpired2();
};

} // namespace Kickvale
