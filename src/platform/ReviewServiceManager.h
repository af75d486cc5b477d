#pragma once

#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/Singleton.h"
#include "platform/Ports.h"

namespace Kickvale {

// Lets the player review the game. A store's own dialog derives from this.
class AndroidReviewService : public Tavo::Port<AndroidReviewService> {
public:
    virtual void Review() = 0;

protected:
    ~AndroidReviewService() = default;
};

// Opens the page that the setting "review_url" names.
class AndroidReviewServiceDefault final : public AndroidReviewService,
                                          public Tavo::Singleton<AndroidReviewServiceDefault> {
public:
    void Review() override {
        engine::Log("Default Review Service");
        DesktopPort::Open(Tavo::Environment::GetValue<std::string>("review_url", ""));
    }
};

struct ReviewServiceManager {
    static void Review() { AndroidReviewService::FindOr<AndroidReviewServiceDefault>().Review(); }
};

} // namespace Kickvale
