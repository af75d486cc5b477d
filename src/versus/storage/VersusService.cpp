/*
 * Sends a request to the service and turns the reply into a state and data, without holding up the
 * game while it waits. A fake service, when there is one, answers before anything goes over the
 * network. Replies from the network also set _isAnswering, and an event goes out when it changes.
 * AskTime is the small question that WaitForAnswer repeats until a believable time comes back.
 */
#include "versus/storage/VersusService.h"

#include "data/common/PlatformPorts.h"
#include "data/constants/EventConfig.h"
#include "data/constants/VersusConst.h"
#include "engine/Clock.h"
#include "framework/EventManager.h"
#include "framework/ForeignJson.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "framework/tasks/InBackground.h"
#include "versus/user/VersusUser.h"

#include <charconv>

namespace Kickvale {

using Tavo::ServiceChoice;
using Tavo::TavoHttpService;

namespace {

constexpr int TimeLimit = 10;

// In the background, because schedules are long.
engine::Later<std::optional<VersusService::Json>> Parse(std::string message) {
    return Tavo::InBackground([message = std::move(message)] { return Tavo::ReadForeignJson(message); });
}

} // namespace

engine::Routine<VersusService::Answer> VersusService::Ask(std::string path, Json request) {
    if (FakeService* fake = FakeService::Find()) co_return fake->Ask(path, request);
    Json reply = co_await TavoHttpService::SyncRequestVersus(ServiceChoice::Backend(path), request);
    bool isOwnService = ServiceChoice::JoinedService().empty() && ServicePort::Find();
    // The request is repeated once at most, and only when the game's own service gave no answer
    // and has been replaced. Backend is called again, so the address is worked out afresh.
    if (TavoHttpService::State(reply) == TavoHttpService::Error::UNKNOWN && isOwnService) {
        bool isBack = co_await ServicePort::Find()->WaitForReplacement();
        if (isBack) reply = co_await TavoHttpService::SyncRequestVersus(ServiceChoice::Backend(path), request);
    }
    Answer answer{TavoHttpService::State(reply)};
    // A refusal is an answer too; only UNKNOWN counts as silence.
    SetAnswering(answer.state != TavoHttpService::Error::UNKNOWN);
    if (VersusErrorCode::EndsMode(answer.state)) {
        bool isLost = answer.state == VersusErrorCode::CLUB_NOT_EXISTS;
        Tavo::EventManager::Dispatch(isLost ? EventConfig::VersusClubLost : EventConfig::VersusPlayedElsewhere);
        co_await engine::NextFrame(); // the event ends what the mode has begun, so that it reports no error as well
    }
    std::string message = TavoHttpService::Message(reply);
    if (message.empty()) answer.data = std::move(reply); // rankings come without an envelope
    if (!message.starts_with('{')) co_return answer;     // a refusal: its message is text for people
    std::optional<Json> data = co_await Parse(std::move(message));
    // A message that begins like an object but cannot be parsed makes the state UNKNOWN, even if
    // the service reported success. Otherwise IsDone would be true for a caller who gets an empty
    // object.
    if (data) answer.data = std::move(*data);
    else answer.state = TavoHttpService::Error::UNKNOWN;
    co_return answer;
}

engine::Routine<int64_t> VersusService::AskTime() {
    if (FakeService::Find()) co_return engine::Clock::UnixMilliseconds() / 1000;
    if (ServiceChoice::VersusService().empty()) { // the game's own does not run
        SetAnswering(false);
        co_return 0;
    }
    Tavo::HttpResponse reply =
        co_await Tavo::HttpService::AsyncGet(ServiceChoice::Backend(VersusConst::VersusSysTimeUrl), TimeLimit);
    int64_t time = 0;
    const char* end = reply.text.data() + reply.text.size();
    auto [last, error] = std::from_chars(reply.text.data(), end, time);
    // The whole text has to be the number: "1700000000" passes, "1700000000.5" does not, because
    // reading stops at the dot and last is not the end.
    bool isTime = reply.ok && error == std::errc() && last == end && IsTime(time);
    SetAnswering(isTime);
    co_return isTime ? time : 0;
}

bool VersusService::HasFailed() {
    return ServiceChoice::JoinedService().empty() && ServicePort::Find() && ServicePort::Find()->HasFailed();
}

engine::Routine<> VersusService::WaitForAnswer() {
    constexpr double Pause = 5;
    // Pauses before the first question as well, so a caller whose request has just failed does not
    // ask again at once.
    for (int64_t time = 0; time == 0;) {
        co_await engine::Seconds(Pause);
        time = co_await AskTime();
    }
}

void VersusService::SetAnswering(bool isAnswering) {
    // The new value is stored before the event goes out, so a listener that calls IsAnswering
    // already sees it.
    if (std::exchange(_isAnswering, isAnswering) != isAnswering)
        Tavo::EventManager::Dispatch(EventConfig::VersusServiceChange);
}

} // namespace Kickvale
