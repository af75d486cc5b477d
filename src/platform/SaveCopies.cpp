#include "platform/SaveCopies.h"

#include "data/constants/EventConfig.h"
#include "engine/core/Clock.h"
#include "engine/core/Number.h"
#include "persistence/AccountCareers.h"
#include "persistence/AutoSave.h"
#include "persistence/RecordLogic.h"
#include "platform/start/SDKRequestPrivacy.h"

namespace Kickvale {

namespace {

int Now() { return engine::ToInt(engine::Clock::RealTime()); }

} // namespace

void SaveCopies::OnCreate() {
    UploadTimerDelta = Now() + DEFAULT_UPLOAD_DELTA;
    _listeners.On(EventConfig::UploadRecordQuickly, [this] { UploadRecordQuickly(); });
}

void SaveCopies::UploadRecordQuickly() { UploadTimerDelta = std::min(UploadTimerDelta, Now() + 1); }

void SaveCopies::OnLateUpdate() {
    if (Now() <= UploadTimerDelta) return;
    UploadTimerDelta = Now() + DEFAULT_UPLOAD_DELTA;
    _hasUnsent |= AutoSave::Instance().TakeSaved();
    if (SDKRequestPrivacy::MayShare() && _hasUnsent && !IsRunning(_sending)) _sending = Start(Send());
}

engine::Routine<> SaveCopies::Send() {
    bool isMerged = co_await AccountCareers::MergeCopies();
    if (!isMerged) co_return; // the next copy tries again
    RecordLogic::UploadFiles();
    AutoSave::Instance().TakeSaved(); // what MergeCopies has changed is in this copy already
    _hasUnsent = false;
}

} // namespace Kickvale
