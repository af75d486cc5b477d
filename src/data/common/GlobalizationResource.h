#pragma once

#include "engine/core/Date.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace Kickvale {

// What looks different from language to language.
class GlobalizationResource {
public:
    // The path of the picture that this language has; the English one where it has none, empty without any.
    static std::string GetSprite(std::string_view path, std::string_view name);

    // The sender of server mail.
    static std::string GetServerString();

    // Month and day: "14 Dec".
    static std::string GetDateString(int64_t time);
    static std::string GetDateString(const engine::Date& day);

    // Tells whether there is such a picture. Whoever draws pictures sets it.
    static inline bool (*HasPicture)(const std::string& path) = nullptr;
};

} // namespace Kickvale
