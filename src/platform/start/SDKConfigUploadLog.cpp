/*
 * Asks the backend once whether it wants this player's log, and sends the log when the game next
 * gives the chance. Ask waits for the account and puts the answer in `Index`, which SendIfWanted
 * looks at. Only a log that has arrived leads to CompleteUploadLog.
 */
#include "platform/start/SDKConfigUploadLog.h"

#include "engine/RoutineSet.h"
#include "framework/ForeignJson.h"
#include "framework/Logger.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "persistence/RecordManager.h"

namespace Kickvale {

using Tavo::ServiceChoice;
using Tavo::TavoHttpService;

namespace {

constexpr double SecondsBetweenLooks = 20;

TavoHttpService::Json Request() { return {{"account_id", RecordManager::Instance().GetAccountId()}}; }

} // namespace

engine::Routine<> SDKConfigUploadLog::Work() {
    RunBeside(Ask());
    co_return;
}

// The saves, and with them the account, are read after the start-up.
engine::Routine<> SDKConfigUploadLog::Ask() {
    while (RecordManager::Instance().GetAccountId().empty()) co_await engine::Seconds(SecondsBetweenLooks);
    auto reply = co_await TavoHttpService::AsyncRequest(ServiceChoice::Backend("/api/config/upload_log"), Request());
    // A reply without an `index` gives 0, which means that no log is wanted.
    Index = Tavo::MemberOf(reply, "index", 0);
}

void SDKConfigUploadLog::SendIfWanted() {
    if (Index > 0) engine::Start(Send());
}

engine::Routine<> SDKConfigUploadLog::Send() {
    bool arrived = co_await Tavo::Logger::SendLog(false, false);
    if (arrived) CompleteUploadLog();
}

void SDKConfigUploadLog::CompleteUploadLog() {
    // Cleared before the report and whatever becomes of it, so that the next turn does not send
    // the log again.
    Index = 0;
    TavoHttpService::Request(ServiceChoice::Backend("/api/config/upload_log/complete"), Request(), [](const auto&) {});
}

} // namespace Kickvale
