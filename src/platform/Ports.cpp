#include "platform/Ports.h"

namespace Kickvale {

// Addresses come from the service too, and must not be able to start a program.
bool DesktopPort::Open(const std::string& url) {
    if (!url.starts_with("https://") && !url.starts_with("http://") && !url.starts_with("mailto:")) return false;
    if (DesktopPort* desktop = Find()) desktop->OpenUrl(url);
    return true;
}

} // namespace Kickvale
