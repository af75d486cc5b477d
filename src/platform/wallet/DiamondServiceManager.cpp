#include "platform/wallet/DiamondServiceManager.h"

#include "engine/core/Settings.h"
#include "framework/StringUtils.h"

namespace Kickvale {

using engine::Routine;
using engine::Settings;

namespace {

constexpr const char* DiamondReplaceKey = "___DiamondReplace__"; // additions that the service may lack: "1:id:20|"

} // namespace

void DiamondServiceManager::Start(Routine<int> request, Callback callback) {
    _requests.Start([](Routine<int> request, Callback callback) -> Routine<> {
        int error = co_await request;
        if (callback) callback(error);
    }(std::move(request), std::move(callback)));
}

void DiamondServiceManager::Add(int scene, std::string operationId, int count, Callback callback) {
    Start(DoAdd(scene, std::move(operationId), count), std::move(callback));
}

Routine<int> DiamondServiceManager::GiveBack(std::string operateId, int cost, int reason) {
    return Service().Add(reason, operateId + "_BACK", cost);
}

Routine<int> DiamondServiceManager::DoAdd(int scene, std::string operationId, int count) {
    std::string entry = fmt::format("{}:{}:{}|", scene, operationId, count);
    std::string missing = Settings::GetText(DiamondReplaceKey);
    if (missing.find(entry) == missing.npos) Settings::SetText(DiamondReplaceKey, missing + entry);

    int error = co_await Service().Add(scene, operationId, count);
    if (error == Error::Succ || error == Error::AlreadyAdded) {
        missing = Settings::GetText(DiamondReplaceKey);
        Tavo::StringUtils::ReplaceAll(missing, entry, "");
        Settings::SetText(DiamondReplaceKey, missing);
    }
    co_return error;
}

void DiamondServiceManager::ForgetMissingAdditions() { Settings::Delete(DiamondReplaceKey); }

void DiamondServiceManager::SendMissingAdditions() {
    std::string additions = Settings::GetText(DiamondReplaceKey);
    for (size_t begin = 0, end; (end = additions.find('|', begin)) != additions.npos; begin = end + 1) {
        std::string entry = additions.substr(begin, end - begin);
        size_t first = entry.find(':'), last = entry.rfind(':');
        if (first == last) continue;
        Add(std::atoi(entry.c_str()), entry.substr(first + 1, last - first - 1), std::atoi(entry.c_str() + last + 1));
    }
}

} // namespace Kickvale
