/*
 * Passes requests to the current service and keeps a list of additions that it did not confirm.
 * Add goes through DoAdd, which writes a failed addition to the settings, where it outlives the
 * program. CheckDiamondReplace sends the log once the list is long enough, and clears it only when
 * the log has arrived.
 */
#include "platform/wallet/DiamondServiceManager.h"

#include "data/constants/IAPConst.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "framework/Logger.h"

#include <algorithm>

namespace Kickvale {

using engine::Routine;
using engine::Settings;

namespace {

constexpr const char* DiamondReplaceKey =
    "___DiamondReplace__"; // additions that the service may lack: "1:id:20|1:id2:5"

} // namespace

void DiamondServiceManager::Start(Routine<int> request, Callback callback) {
    // The lambda captures nothing and takes both values as parameters: a coroutine keeps its
    // parameters, but captures would die with the temporary lambda at the first wait.
    _requests.Start([](Routine<int> request, Callback callback) -> Routine<> {
        int error = co_await request;
        if (callback) callback(error);
    }(std::move(request), std::move(callback)));
}

void DiamondServiceManager::Add(int scene, std::string operationId, int count, Callback callback) {
    Start(DoAdd(scene, std::move(operationId), count), std::move(callback));
}

Routine<int> DiamondServiceManager::GiveBack(std::string operateId, int cost, int reason) {
    // The suffix gives the repayment an id of its own, derived from the purchase's, so repeating
    // it yields the same id. It bypasses DoAdd, so a failure is not noted in the list.
    return Service().Add(reason, operateId.append(IAPConst::PAID_BACK), cost);
}

Routine<int> DiamondServiceManager::DoAdd(int scene, std::string operationId, int count) {
    int error = co_await Service().Add(scene, operationId, count);
    // AlreadyAdded means that an earlier attempt got through, so nothing is missing.
    if (error == Error::Succ || error == Error::AlreadyAdded) co_return error;
    std::string entry = fmt::format("{}:{}:{}", scene, operationId, count),
                others = Settings::GetText(DiamondReplaceKey);
    engine::LogWarning("CheckDiamondReplace add Tip : {}", entry);
    // Entry "1:id2:5" after "1:id:20" gives "1:id:20|1:id2:5".
    Settings::SetText(DiamondReplaceKey, others.empty() ? entry : others + "|" + entry);
    co_return error;
}

// Logs the additions as a warning, since the log of an ordinary player holds nothing below that.
Routine<> DiamondServiceManager::CheckDiamondReplace() {
    constexpr int WorthALog = 10;
    std::string missing = Settings::GetText(DiamondReplaceKey);
    // Nine separators mean ten entries. An empty list counts as one here and returns as well.
    if (std::ranges::count(missing, '|') + 1 < WorthALog) co_return;
    engine::LogWarning("CheckDiamondReplace DiamondReplaceKey : {}", missing);
    bool arrived = co_await Tavo::Logger::SendLog(false, false);
    if (arrived) ForgetMissingAdditions();
}

void DiamondServiceManager::ForgetMissingAdditions() { Settings::Delete(DiamondReplaceKey); }

} // namespace Kickvale
