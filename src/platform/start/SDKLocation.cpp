/*
 * Starts an outside lookup of the country without holding up the start-up. CountryCode picks the
 * best source at hand when it is asked, so its answer can change once the lookup has ended.
 */
#include "platform/start/SDKLocation.h"

#include "engine/Log.h"
#include "framework/Environment.h"
#include "framework/ForeignJson.h"
#include "framework/Platform.h"
#include "framework/net/HttpService.h"
#include "platform/start/SDKRequestPrivacy.h"

namespace Kickvale {

engine::Routine<> SDKLocation::Work() {
    std::string url = Tavo::Environment::GetValue<std::string>("geolocation_url", "");
    if (!url.empty() && SDKRequestPrivacy::MayAskOthers()) RunBeside(LookUp(url));
    co_return;
}

engine::Routine<> SDKLocation::LookUp(std::string url) {
    Tavo::HttpResponse reply = co_await Tavo::HttpService::AsyncGet(url, 10);
    if (!reply.ok) co_return;
    std::string code = Tavo::MemberOf(Tavo::ReadForeignJson(reply.text), "country_code", std::string());
    // An empty code leaves countryCode as it was, and CountryCode falls back on the platform's.
    if (code.empty()) co_return engine::Log("Invalid Country Code");
    countryCode = std::move(code);
    engine::Log("Country Code: {}", countryCode);
}

std::string SDKLocation::CountryCode() {
    // The SIM's country comes before the one looked up.
    std::string sim = Tavo::Platform::GetSimCountryCode();
    if (!sim.empty()) return sim;
    return countryCode.empty() ? Tavo::Platform::GetCountryCode() : countryCode;
}

} // namespace Kickvale
