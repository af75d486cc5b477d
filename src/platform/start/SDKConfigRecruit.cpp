/*
 * Asks the backend for a notice for the player's country and keeps its text. Work leaves the
 * request to Ask, which runs beside the start-up, so a slow service delays nothing.
 */
#include "platform/start/SDKConfigRecruit.h"

#include "framework/ForeignJson.h"
#include "framework/Ports.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"

namespace Kickvale {

using Tavo::TavoHttpService;

engine::Routine<> SDKConfigRecruit::Work() {
    RunBeside(Ask());
    co_return;
}

engine::Routine<> SDKConfigRecruit::Ask() {
    Tavo::LocationPort* location = Tavo::LocationPort::Find();
    TavoHttpService::Json request = {{"country", location ? location->CountryCode() : ""}};
    auto reply = co_await TavoHttpService::AsyncRequest(Tavo::ServiceChoice::Backend("/api/config/recruit"), request);
    std::string text = Tavo::MemberOf(reply, "text", std::string());
    // A reply without a text leaves `DescText` as it is.
    if (!text.empty()) DescText = text;
}

} // namespace Kickvale
