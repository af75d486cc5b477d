/*
 * Holds the objects loaded from the web in one map for the whole program, keyed by address, and
 * fetches the bytes for those that are not there yet.
 */
#include "framework/net/NetworkResources.h"

#include "framework/net/HttpService.h"

namespace Tavo {

namespace {

constexpr int TimeLimit = 20;

struct Buffer {
    std::unordered_map<std::string, std::any> objects;
};

} // namespace

const std::any* NetworkResources::Find(const std::string& uri) {
    auto& objects = Singleton<Buffer>::Instance().objects;
    auto found = objects.find(uri);
    return found == objects.end() ? nullptr : &found->second;
}

void NetworkResources::Keep(const std::string& uri, std::any object) {
    // Two loads of one address may overlap, as neither finds the object before its download. The
    // later one then replaces the entry, while holders of the first object keep theirs.
    Singleton<Buffer>::Instance().objects[uri] = std::move(object);
}

void NetworkResources::Clear() { Singleton<Buffer>::Instance().objects.clear(); }

engine::Routine<std::optional<std::string>> NetworkResources::Download(std::string uri) {
    if (uri.empty()) co_return std::nullopt;
    HttpResponse reply = co_await HttpService::AsyncGet(uri, TimeLimit);
    if (!reply.ok) co_return std::nullopt;
    co_return std::move(reply.text);
}

} // namespace Tavo
