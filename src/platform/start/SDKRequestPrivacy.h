#pragma once

#include "platform/start/SDKTask.h"

namespace Kickvale {

// Asks once whether the player agrees that the game talks to another machine. It opens "UserPrivacyUI" and waits for
// "PrivacyConfirm"; who does not agree leaves the game there. As long as the service is the game's own, nothing leaves
// this machine and nobody is asked.
class SDKRequestPrivacy : public SDKTask {
public:
    static constexpr std::string_view UserPrefKey = "__UserPref__"; // 1 once he has agreed

    static bool HasAgreed();

    // Whether the backend may have his saves: it is on this machine, or he has agreed.
    static bool MayShare();

    std::string GetTaskName() const override { return "SDKRequestPrivacy"; }

protected:
    engine::Routine<> Work() override;
};

} // namespace Kickvale
