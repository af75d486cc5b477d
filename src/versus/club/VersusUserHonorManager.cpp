/*
 * Sets the notice before the honours are shown through the current user port; the red point event
 * goes out only when the flag really changes, so repeated honours raise it once.
 */
#include "versus/club/VersusUserHonorManager.h"

#include "data/constants/EventConfig.h"
#include "framework/EventManager.h"
#include "versus/club/VersusUserPort.h"

namespace Kickvale {

void VersusUserHonorManager::ChangeRedPointNotice(bool flag) {
    if (flag == RedPointNotice) return;
    RedPointNotice = flag;
    Tavo::EventManager::Dispatch(EventConfig::VersusMainUIRedPoint);
}

void VersusUserHonorManager::AddHonorList(const std::vector<int>& honorIds) {
    ChangeRedPointNotice(true);
    VersusUserPort::Current().ShowHonorGetUI(honorIds);
}

} // namespace Kickvale
