#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/Scene.h"

#include <vector>

namespace Kickvale {

// Shows notices on the desktop at a later time, while the game runs. Those that it has missed follow at its next start,
// except that a match or a league begins. Each has an identifier, under which it can be replaced or cancelled.
class LocalNotificationManager : public engine::Component, public NotificationPort {
public:
    void RequestPermissions() override;

    // `time` is in the service's time.
    bool SendNotifications(const std::string& identifier, const std::string& title, const std::string& text,
                           int64_t time) override;
    void Cancel(const std::string& identifier) override { ClearScheduledNotification(identifier); }

    void ClearScheduledNotification(const std::string& identifier);
    void ClearAllNotifications() override;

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
