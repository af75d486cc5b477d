#pragma once

#include "engine/Routine.h"
#include "framework/Singleton.h"

#include <any>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <unordered_map>

namespace Tavo {

// Pictures, sounds and other files from the web: loaded once, then kept for the run.
class NetworkResources {
public:
    // Makes an object from the loaded bytes; empty when they are damaged.
    template <class T>
    using Decoder = std::function<std::optional<T>(std::string bytes)>;

    // Null when it cannot be loaded; the next call tries again. Each address stands for one kind of object.
    template <class T>
    static engine::Routine<std::shared_ptr<const T>> Load(std::string uri, Decoder<T> decode) {
        using Kept = std::shared_ptr<const T>;
        if (const std::any* known = Find(uri)) {
            const Kept* object = std::any_cast<Kept>(known);
            co_return object ? *object : Kept();
        }
        std::optional<std::string> bytes = co_await Download(uri);
        std::optional<T> object = bytes ? decode(std::move(*bytes)) : std::nullopt;
        if (!object) co_return Kept();
        auto kept = std::make_shared<const T>(std::move(*object));
        Keep(uri, kept);
        co_return kept;
    }

    static void Clear();

private:
    static const std::any* Find(const std::string& uri);
    static void Keep(const std::string& uri, std::any object);
    static engine::Routine<std::optional<std::string>> Download(std::string uri);
};

} // namespace Tavo
