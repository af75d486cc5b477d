#pragma once

#include "platform/Ports.h"

namespace Kickvale {

// Uses the desktop's services: shows notices, and opens web pages and mails. Without a service for notices none appear.
class DesktopServices : public DesktopPort {
public:
    DesktopServices();

    void ShowNotice(const std::string& title, const std::string& text) override;
    void OpenUrl(const std::string& url) override;
};

} // namespace Kickvale
