#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/core/Scene.h"

#include <vector>

namespace Kickvale {

// Notices of the desktop at a later time, for as long as the game runs then; a later run knows of them too. Each has an
// identifier, under which it can be replaced or cancelled.
class LocalNotificationManager : public engine::Component, public NotificationPort {
public:
    // The time is the backend's.
    bool SendNotifications(const std::string& identifier, const std::string& title, const std::string& text,
                           int64_t time) override;
    void Cancel(const std::string& identifier) override { ClearScheduledNotification(identifier); }

    void ClearScheduledNotification(const std::string& identifier);
    void ClearAllNotifications();

protected:
    void OnCreate() override;

private:
    struct Notification {
        std::string identifier, title, text;
        int64_t time = 0;
    };

    engine::Routine<> Watch();
    std::vector<Notification> TakeDue();
    void Load();
    void Save() const;

    std::vector<Notification> _scheduled;
};

} // namespace Kickvale
