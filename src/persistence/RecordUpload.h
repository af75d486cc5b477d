#pragma once

#include "engine/Routine.h"
#include "persistence/CareerSlots.h"

#include <string_view>

namespace Kickvale {

// Copies all saves to the service, for an account that has just been bound. The event "LocalRecordProgress" tells how
// far it is ("66%").
class RecordUpload {
public:
    static constexpr std::string_view ProgressEvent = "LocalRecordProgress";
    void SetLocalRecordNum(int cnt); // the number of all steps
    void AddLocalRecordNum();        // the next one begins

protected:
    explicit RecordUpload(CareerSlots& slots) : _slots(slots) {}

    engine::Routine<bool> UploadAll();

private:
    CareerSlots& _slots;
    int allLocalRecordCount = 0, curLocalRecordIndex = 0;
};

} // namespace Kickvale
