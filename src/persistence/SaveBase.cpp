/*
 * Names the open career's folder by its number, "0" after LeaveCareer.
 */
#include "persistence/SaveBase.h"

#include "persistence/RecordManager.h"

namespace Kickvale {

std::string SaveBase::GetDir() { return std::to_string(RecordManager::Instance().RecordId); }

} // namespace Kickvale
