#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Asks the player once to agree that the game talks to another machine: to the backend, or to a service that he has
// joined. Opens "UserPrivacyUI" and waits for "PrivacyConfirm"; a player who does not agree leaves the game there. With
// the game's own service nothing leaves this machine, so there is no question.
class SDKRequestPrivacy : public SDKTask {
public:
    static constexpr std::string_view UserPrefKey = "__UserPref__"; // 1 once the player has agreed

    static bool HasAgreed();

    // Whether the service may have the saves: it is on this machine, or the player has agreed.
    static bool MayShare();

    std::string GetTaskName() const override { return "SDKRequestPrivacy"; }

protected:
    engine::Routine<> Work() override;
};

} // namespace Kickvale
