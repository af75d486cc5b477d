/*
 * Asks the backend whether the player's address is Chinese, and holds the start-up if it is.
 * IsChinese reduces the reply to yes, no or unknown; Work then ends for a no, goes to Fail for an
 * unknown, and raises an event and waits for a yes.
 */
#include "platform/start/SDKCheckChineseIp.h"

#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/EventManager.h"
#include "framework/ForeignJson.h"
#include "framework/Globalizer.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "platform/start/SDKEvent.h"

namespace Kickvale {

namespace {

constexpr int timeout = 60;

// None when the service could not tell.
std::optional<bool> IsChinese(const Tavo::HttpResponse& reply) {
    try {
        if (!reply.ok) throw std::runtime_error("Network Error");
        return Tavo::ReadForeignJson(reply.text).at("is_chinese_ip").get<bool>();
    } catch (const std::exception& error) {
        engine::LogError("Check Chinese Ip Catch Exception: {}", error.what());
        return {};
    }
}

} // namespace

engine::Routine<> SDKCheckChineseIp::Work() {
    // Set before the first way out, so that the editions that ask nothing have the value too.
    Tavo::Environment::SetValue("sdk_check_chinese", true);
    if (!Tavo::Globalizer::IsInternationalVersion()) co_return;
    std::optional<bool> isChinese =
        IsChinese(co_await Tavo::HttpService::AsyncGet(Tavo::ServiceChoice::Backend("/is_chinese_ip.php"), timeout));
    if (!isChinese) co_await Fail("111", "_CheckChinese_", SDKEvent::CheckChineseFailed);
    // Should Fail return, an unknown answer leaves here and is not taken for a Chinese address.
    if (!isChinese.value_or(false)) co_return;
    Tavo::EventManager::Dispatch(SDKEvent::ChineseIp);
    // Nobody else holds this Later, so no answer can ever resolve it.
    co_await WaitForPlayer(engine::Later<bool>()); // the start-up ends here
}

} // namespace Kickvale
