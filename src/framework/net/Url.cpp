#include "framework/net/Url.h"

#include "engine/core/Settings.h"
#include "framework/StringUtils.h"

#include <curl/curl.h>

namespace Tavo {

namespace {

constexpr size_t LongestShownValue = 8;
constexpr std::string_view Private[] = {"name=", "id="}; // who the player is

std::string Escape(const std::string& value) {
    std::unique_ptr<char, decltype(&curl_free)> text(
        curl_easy_escape(nullptr, value.data(), static_cast<int>(value.size())), curl_free);
    return value.empty() || !text ? "" : text.get(); // the library takes a length of 0 for none
}

constexpr std::string_view JoinedKey = "versus_service", UsualPort = ":8127";
constexpr std::string_view VersusPaths[] = {"/versus/", "/football/rank/versus_"};

// Players write addresses as they say them. Empty when this is none.
std::string ToHost(std::string_view address) {
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), curl_url_cleanup);
    bool isShort = address.find("://") == address.npos;
    std::string whole = (isShort ? "http://" : "") + std::string(address);
    auto part = [&](CURLUPart name) {
        char* text = nullptr;
        bool ok = curl_url_get(url.get(), name, &text, 0) == CURLUE_OK;
        std::string value = ok ? text : "";
        curl_free(text);
        return value;
    };
    if (curl_url_set(url.get(), CURLUPART_URL, whole.c_str(), 0) != CURLUE_OK) return "";
    std::string scheme = part(CURLUPART_SCHEME), port = part(CURLUPART_PORT);
    if (scheme != "http" && scheme != "https") return "";
    std::string host = scheme + "://" + part(CURLUPART_HOST), path = part(CURLUPART_PATH);
    host += !port.empty() ? ":" + port : std::string(isShort ? UsualPort : "");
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

} // namespace

std::string Url::Backend(std::string_view path) {
    auto isFor = [path](std::string_view start) { return path.starts_with(start); };
    std::string host = std::ranges::any_of(VersusPaths, isFor) ? JoinedService() : "";
    if (host.empty()) host = HasOtherHost() ? OtherHost() : OwnService();
    return host.append(path);
}

bool Url::JoinService(std::string_view address) {
    std::string host = address.empty() ? "" : ToHost(address);
    if (host.empty() && !address.empty()) return false;
    engine::Settings::SetText(JoinedKey, host);
    return true;
}

std::string Url::JoinedService() { return engine::Settings::GetText(JoinedKey); }

std::string Url::SharedService() {
    std::string host = JoinedService().empty() ? OtherHost() : JoinedService();
    if (size_t scheme = host.find("://"); scheme != host.npos) host.erase(0, scheme + 3);
    return host.ends_with(UsualPort) ? host.substr(0, host.size() - UsualPort.size()) : host;
}

bool Url::HasOtherHost() { return !OtherHost().empty(); }

void Url::SetBackend(std::string host) { OwnService() = std::move(host); }

std::string Url::WithQuery(std::string address,
                           std::initializer_list<std::pair<std::string_view, std::string>> values) {
    char mark = '?';
    for (const auto& [name, value] : values) {
        address.append(1, mark).append(name).append("=").append(Escape(value));
        mark = '&';
    }
    return address;
}

std::string Url::ForLog(std::string_view url) {
    size_t query = std::min(url.find('?'), url.size());
    std::string shown(url.substr(0, query));
    for (std::string_view rest = url.substr(query); !rest.empty();) {
        std::string_view pair = rest.substr(0, rest.find('&', 1));
        size_t value = std::min(pair.find('='), pair.size() - 1) + 1;
        shown += pair.substr(0, value);
        std::string_view text = pair.substr(value);
        if (std::ranges::count(Private, pair.substr(1, value - 1)) > 0) shown += "...";
        else if (text.size() > LongestShownValue) shown += StringUtils::ShortId(text);
        else shown += text;
        rest.remove_prefix(pair.size());
    }
    return shown;
}

} // namespace Tavo
