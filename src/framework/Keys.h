#pragma once

#include <string_view>

namespace Tavo {

// The keys that stored files and the backend share. They are settings of the build (KICKVALE_DATA_KEY,
// KICKVALE_SIGN_KEY) and never appear in the log.
struct Keys {
    static const std::string_view Data; // 8 characters: tables, save files, account file
    static const std::string_view Sign; // 16 characters: signs requests to the backend
};

} // namespace Tavo
