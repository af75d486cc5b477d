/*
 * Chooses the host for each path and keeps the addresses the player has used. A joined service
 * takes the versus paths; everything else, or all paths when none is joined, goes to the host of
 * the setting "backend" or, without one, to the own service. ToHost brings typed addresses into
 * one form, so that the lists and comparisons can work on plain text, and AsTyped shortens them
 * again for people.
 */
#include "framework/net/ServiceChoice.h"

#include "engine/Settings.h"
#include "framework/StringUtils.h"

#include <sstream>

#include <curl/curl.h>
#include <unistd.h>

namespace Tavo {

namespace {

constexpr std::string_view JoinedKey = "versus_service";
constexpr std::string_view KnownKey = "versus_services"; // all that were joined and entered, with a space between two
constexpr std::string_view BackendsKey = "versus_backends"; // the same for hosts of the setting "backend"
constexpr std::string_view VersusPaths[] = {"/versus/", "/football/rank/versus_"};

const std::string PortAsText = ":" + std::to_string(ServiceChoice::UsualPort);

std::string Lower(std::string text) {
    // The letter is taken as unsigned because tolower is undefined for negative values.
    std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::tolower(letter); });
    return text;
}

// Completes an address as players type it; empty when it is none.
std::string ToHost(std::string_view address) {
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), curl_url_cleanup);
    bool isShort = address.find("://") == address.npos;
    std::string whole = (isShort ? "http://" : "") + std::string(address);
    auto part = [&](CURLUPart name, unsigned flags = 0) {
        char* text = nullptr;
        bool ok = curl_url_get(url.get(), name, &text, flags) == CURLUE_OK;
        std::string value = ok ? text : "";
        curl_free(text);
        return value;
    };
    if (curl_url_set(url.get(), CURLUPART_URL, whole.c_str(), 0) != CURLUE_OK) return "";
    std::string scheme = part(CURLUPART_SCHEME), port = part(CURLUPART_PORT, isShort ? 0 : CURLU_NO_DEFAULT_PORT);
    if (scheme != "http" && scheme != "https") return "";
    std::string host = scheme + "://" + part(CURLUPART_HOST), path = part(CURLUPART_PATH);
    if (path.starts_with("//")) return ""; // "http//ada-pc", whose colon was forgotten
    host = Lower(std::move(host)) + (!port.empty() ? ":" + port : isShort ? PortAsText : "");
    // Slashes at the end go, because paths begin with one. For the path "/" nothing else is found,
    // npos + 1 is 0 and the path becomes empty; "/kickvale/" becomes "/kickvale".
    return host + path.substr(0, path.find_last_not_of('/') + 1);
}

// The host that the player or the build has set.
std::string OtherHost() {
    std::string host = engine::Settings::GetText("backend", KICKVALE_BACKEND);
    return host.empty() ? "" : ToHost(host);
}

std::string& OwnService() {
    static std::string host;
    return host;
}

// A setting with several addresses, the latest last.
std::vector<std::string> ReadList(std::string_view key) {
    std::vector<std::string> hosts;
    std::istringstream list(engine::Settings::GetText(key));
    for (std::string host; list >> host;) hosts.push_back(host);
    return hosts;
}

void AddToList(std::string_view key, const std::string& host) {
    std::vector<std::string> hosts = ReadList(key);
    // A host that is already last changes nothing and saves nothing. Otherwise it moves to the
    // end: "a b c" with "a" becomes "b c a".
    if (host.empty() || (!hosts.empty() && hosts.back() == host)) return;
    std::erase(hosts, host);
    hosts.push_back(host);
    engine::Settings::SetText(key, StringUtils::CollectionToString(hosts, " "));
    engine::Settings::Save();
}

// The joined service that the player has entered last; empty when there is none.
std::string LastEntered() {
    std::vector<std::string> services = ReadList(KnownKey);
    return services.empty() ? "" : services.back();
}

size_t EndOfScheme(std::string_view service) { return std::min(service.find("://") + 3, service.size()); }

// "ada-pc" of "http://ada-pc:8127/kickvale"; an address in brackets keeps them.
std::string_view NameIn(std::string_view service) {
    service.remove_prefix(EndOfScheme(service));
    // The search for the end starts at the closing bracket, so the colons inside do not count:
    // "[::1]:8127" gives "[::1]".
    size_t bracket = service.starts_with('[') ? service.find(']') : 0;
    return service.substr(0, service.find_first_of(":/", bracket));
}

// "127.0.0.1" and the like, but not a name such as "127.example.org".
bool IsThisMachine(std::string_view name) {
    bool isNumber = name.find_first_not_of("0123456789.") == name.npos;
    return name == "localhost" || name == "[::1]" || (isNumber && name.starts_with("127."));
}

std::string MachineName() {
    // One byte fewer is offered than there is, so that a zero ends the name even when it has been
    // cut.
    char name[256] = {};
    if (::gethostname(name, sizeof name - 1) != 0) return "localhost";
    return Lower(name);
}

} // namespace

std::string ServiceChoice::Backend(std::string_view path) {
    auto isFor = [path](std::string_view start) { return path.starts_with(start); };
    std::string host = std::ranges::any_of(VersusPaths, isFor) ? JoinedService() : "";
    if (host.empty()) host = HasOtherHost() ? OtherHost() : OwnService();
    return host.append(path);
}

bool ServiceChoice::JoinService(std::string_view address) {
    // An empty address is valid and leaves the joined service. One that cannot be read returns
    // false and keeps the former choice.
    std::string host = address.empty() ? "" : ToHost(address);
    if (host.empty() && !address.empty()) return false;
    engine::Settings::SetText(JoinedKey, host);
    return true;
}

std::string ServiceChoice::JoinedService() {
    std::string service = engine::Settings::GetText(JoinedKey);
    return service.empty() ? "" : ToHost(service);
}

std::string ServiceChoice::VersusService() {
    // Asks Backend with a real versus path and cuts it off again, so that the order of choice
    // stands in one place only.
    std::string address = Backend(VersusPaths[0]);
    return address.substr(0, address.size() - VersusPaths[0].size());
}

std::vector<std::string> ServiceChoice::KnownServices() {
    std::vector<std::string> services = ReadList(KnownKey);
    std::string joined = JoinedService();
    // A service can be joined without having been remembered yet, so it is added here if the list
    // lacks it.
    if (!joined.empty() && std::ranges::count(services, joined) == 0) services.push_back(joined);
    return services;
}

std::vector<std::string> ServiceChoice::KnownBackends() { return ReadList(BackendsKey); }

void ServiceChoice::RememberService() {
    if (std::string joined = JoinedService(); !joined.empty()) AddToList(KnownKey, joined);
    else AddToList(BackendsKey, OtherHost());
}

void ServiceChoice::ForgetServices() {
    // The joined service itself stays, and KnownServices still names it.
    for (std::string_view key : {KnownKey, BackendsKey}) engine::Settings::Delete(key);
}

bool ServiceChoice::CanChangeService() { return !KnownServices().empty(); }

// Switches to and fro: a joined service is left, otherwise the last entered one is joined again.
// NextService must follow the same condition, because it names where this leads.
void ServiceChoice::ChangeService() { JoinService(JoinedService().empty() ? LastEntered() : ""); }

// The last path counts, because the service's own address may end with one of them.
std::string ServiceChoice::ServiceOf(std::string_view url) {
    size_t end = url.npos;
    for (std::string_view path : VersusPaths)
        if (size_t at = url.rfind(path); at != url.npos) end = end == url.npos ? at : std::max(end, at);
    url = url.substr(0, end);
    return url == OwnService() ? "" : std::string(url);
}

bool ServiceChoice::IsSameService(std::string_view former, std::string_view service) {
    std::string_view name = NameIn(service);
    if (NameIn(former) == name) return HasTlsNow(former, service) && service.substr(EndOfScheme(service)) == name;
    auto afterName = [](std::string_view address) {
        return address.substr(EndOfScheme(address) + NameIn(address).size());
    };
    return IsHere(former) && IsHere(service) && afterName(former) == afterName(service);
}

bool ServiceChoice::HasTlsNow(std::string_view former, std::string_view service) {
    return NameIn(former) == NameIn(service) && former.starts_with("http:") && service.starts_with("https:");
}

bool ServiceChoice::IsHere(std::string_view service) {
    std::string_view name = NameIn(service);
    return IsThisMachine(name) || name == MachineName();
}

// Without a scheme the game takes "http" and the usual port, so only an address with these can be shorter.
std::string ServiceChoice::AsTyped(std::string host) {
    size_t length = NameIn(host).size();
    if (IsThisMachine(NameIn(host))) {
        host.replace(EndOfScheme(host), length, MachineName());
        length = MachineName().size();
    }
    size_t end = EndOfScheme(host) + length;
    if (!host.starts_with("http://") || !host.substr(end).starts_with(':')) return host;
    host.erase(0, EndOfScheme(host));
    return host.ends_with(PortAsText) ? host.substr(0, host.size() - PortAsText.size()) : host;
}

std::string ServiceChoice::SharedService() { return AsTyped(JoinedService().empty() ? OtherHost() : JoinedService()); }

std::string ServiceChoice::NextService() { return AsTyped(JoinedService().empty() ? LastEntered() : OtherHost()); }

bool ServiceChoice::HasOtherHost() { return !OtherHost().empty(); }

// The text is kept as it comes. It should have no slash at its end, because Backend appends the
// path directly and ServiceOf compares the whole text.
void ServiceChoice::SetOwnService(std::string host) { OwnService() = std::move(host); }

} // namespace Tavo
