/*
 * Answers the time and purchase questions with or without a registered port: time falls back to
 * the game's own clocks, a purchase to a notice and failure.
 */
#include "data/common/PlatformPorts.h"

#include "data/common/TimeStamp.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "framework/TimeUtils.h"
#include "framework/tasks/MainThreadTaskService.h"

namespace Kickvale {

int64_t TrustedTimePort::Now() {
    if (TrustedTimePort* server = Find()) return server->GetServerTime();
    return Tavo::TimeUtils::AppStartTimeInSec > 0 ? TimeStamp::GetServerTime() : TimeStamp::GetNowUnixTime();
}

void WalletPort::Spend(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed) {
    if (WalletPort* wallet = Find()) return wallet->Buy(operation, cost, std::move(success), std::move(failed));
    // Without a wallet `success` is dropped. `failed` moves into the task, which can then outlive
    // this call.
    Tavo::MainThreadTaskService::Run([failed = std::move(failed)] {
        ErrorTips::Show(LangID::ErrorNetWork);
        if (failed) failed();
    });
}

} // namespace Kickvale
