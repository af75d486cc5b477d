/*
 * Keeps one due time for the next copy, which events bring forward and OnLateUpdate checks in each
 * frame, starting Send when it has passed and no earlier Send is running.
 */
#include "platform/SaveCopies.h"

#include "data/constants/EventConfig.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "engine/Number.h"
#include "persistence/AccountCareers.h"
#include "persistence/AccountCopies.h"
#include "persistence/RecordLogic.h"
#include "persistence/UnsentFiles.h"
#include "platform/start/SDKRequestPrivacy.h"

namespace Kickvale {

namespace {

int Now() { return engine::ToInt(engine::Clock::RealTime()); }

} // namespace

void SaveCopies::OnCreate() {
    TavoSingleton::OnCreate();
    UploadTimerDelta = Now() + DEFAULT_UPLOAD_DELTA;
    for (std::string_view event :
         {EventConfig::UploadRecordQuickly, EventConfig::GameManagerInitOK, EventConfig::DeleteRecord})
        _listeners.On(event, [this] { UploadRecordQuickly(); });
}

void SaveCopies::UploadRecordQuickly() { UploadTimerDelta = std::min(UploadTimerDelta, Now() + 1); }

void SaveCopies::SendLast() {
    constexpr double Patience = 1; // seconds
    constexpr int Overdue = -1;
    // Lies below every Now(), so the next OnLateUpdate without a running Send takes it up and sets
    // a new due time. While an older Send runs it stays -1, hence both conditions below.
    UploadTimerDelta = Overdue;
    engine::StepUntil([this] { return UploadTimerDelta != Overdue && !IsRunning(_sending); }, Patience);
}

void SaveCopies::OnLateUpdate() {
    // The due second itself must be over: a request at second 100 sets 101, and the copy starts at
    // 102.
    if (Now() <= UploadTimerDelta || IsRunning(_sending)) return;
    UploadTimerDelta = Now() + DEFAULT_UPLOAD_DELTA;
    if (SDKRequestPrivacy::MayShare() && !UnsentFiles::Instance().IsEmpty()) _sending = Start(Send());
}

// Waits until all have arrived, because an older copy must not replace a newer one.
engine::Routine<> SaveCopies::Send() {
    bool isMerged = co_await AccountCareers::MergeCopies();
    if (!isMerged) co_return; // the next copy tries again
    RecordLogic::UploadFiles();
    co_await AccountCopies::WaitForAll();
}

} // namespace Kickvale
