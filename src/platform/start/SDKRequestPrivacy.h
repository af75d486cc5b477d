#pragma once

#include "platform/start/SDKTask.h"

#include <functional>

namespace Kickvale {

// The properties of "UserPrivacyUI", which runs the action when the player agrees. One who does not leaves the game.
struct UserPrivacyUIProperties {
    std::function<void()> confirmAction = {};
};

// Asks the player once to agree that the game talks to another machine: to the backend, or to a service that he has
// joined. With the game's own service nothing leaves this machine, so there is no question.
class SDKRequestPrivacy : public SDKTask {
public:
    static constexpr std::string_view UserPrefKey = "__UserPref__"; // 1 once the player has agreed

    static bool HasAgreed();
    static bool MustAsk(); // the game is to talk to another machine, and the player has not agreed yet

    // Calls `agreed` once the player has agreed, and at once when there is nothing to ask.
    static void Ask(std::function<void()> agreed);

    // Whether the service may have the saves: it is on this machine, or the player has agreed.
    static bool MayShare();

    // Whether the game may ask services of other makers: it talks to another machine anyway, and the player has agreed.
    static bool MayAskOthers();

    std::string GetTaskName() const override { return "SDKRequestPrivacy"; }

protected:
    engine::Routine<> Work() override;
};

} // namespace Kickvale
