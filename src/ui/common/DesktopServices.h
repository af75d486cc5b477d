#pragma once

#include "platform/Ports.h"

namespace Kickvale {

// What the desktop does for its programs: it shows their notices and opens pages and mails. Where it has no service for
// notices, none appear.
class DesktopServices : public DesktopPort {
public:
    DesktopServices();

    void ShowNotice(const std::string& title, const std::string& text) override;
    void OpenUrl(const std::string& url) override;
};

} // namespace Kickvale
