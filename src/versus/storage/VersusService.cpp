#include "versus/storage/VersusService.h"

#include "data/common/PlatformPorts.h"
#include "data/constants/VersusConst.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "framework/ForeignJson.h"
#include "framework/net/HttpService.h"
#include "framework/net/TavoHttpService.h"
#include "framework/net/Url.h"

#include <charconv>

namespace Kickvale {

using Tavo::TavoHttpService;
using Tavo::Url;

namespace {

constexpr int TimeLimit = 10;

VersusService::Answer Read(const std::string& path, const VersusService::Json& reply) {
    VersusService::Answer answer{TavoHttpService::State(reply)};
    std::string message = TavoHttpService::Message(reply);
    if (answer.state == TavoHttpService::Error::UNKNOWN || message.empty()) return answer;
    try {
        if (auto data = Tavo::ReadForeignJson(message); data.is_object()) answer.data = std::move(data);
    } catch (const std::exception& error) {
        engine::LogWarning("{} answered something strange: {}", path, error.what());
    }
    return answer;
}

} // namespace

engine::Routine<VersusService::Answer> VersusService::Ask(std::string path, Json request) {
    if (StandIn* standIn = StandIn::Find()) co_return standIn->Ask(path, request);
    Json reply = co_await TavoHttpService::SyncRequestVersus(Url::Backend(path), request);
    if (TavoHttpService::State(reply) == TavoHttpService::Error::UNKNOWN && ServicePort::Find()) {
        bool isBack = co_await ServicePort::Find()->HasComeBack();
        if (isBack) reply = co_await TavoHttpService::SyncRequestVersus(Url::Backend(path), request);
    }
    co_return Read(path, reply);
}

engine::Routine<int64_t> VersusService::AskTime() {
    if (StandIn::Find()) co_return engine::Clock::UnixMilliseconds() / 1000;
    Tavo::HttpResponse reply =
        co_await Tavo::HttpService::AsyncGet(Url::Backend(VersusConst::VersusSysTimeUrl), TimeLimit);
    int64_t time = 0;
    const char* end = reply.text.data() + reply.text.size();
    auto [last, error] = std::from_chars(reply.text.data(), end, time);
    co_return reply.ok&& error == std::errc() && last == end ? time : 0;
}

} // namespace Kickvale
