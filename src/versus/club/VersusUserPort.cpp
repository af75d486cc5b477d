#include "versus/club/VersusUserPort.h"

#include "data/constants/VersusConst.h"

namespace Kickvale {

VersusUserPort& VersusUserPort::Current() {
    if (VersusUserPort* user = Find()) return *user;
    static struct Nobody : VersusUserPort {
    } nobody;
    return nobody;
}

int VersusUserPort::GetRecoverySpeed() const { return IsRookie ? VersusConst::ROOKIE_SPEEDUP_MULTIPLIER : 1; }

} // namespace Kickvale
