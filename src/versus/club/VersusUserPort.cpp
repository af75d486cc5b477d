/*
 * Falls back to one shared port with default answers, so callers need no null check.
 */
#include "versus/club/VersusUserPort.h"

namespace Kickvale {

VersusUserPort& VersusUserPort::Current() {
    if (VersusUserPort* user = Find()) return *user;
    static struct Nobody : VersusUserPort {
    } nobody;
    return nobody;
}

} // namespace Kickvale
