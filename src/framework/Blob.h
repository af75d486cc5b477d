#pragma once

#include <string>
#include <string_view>

namespace Tavo {

// Bytes as games and their service exchange them: enciphered, zipped, as Base64 text. Text that is none throws
// std::runtime_error, and so does text that would unpack to far more than an honest game sends.
class Blob {
public:
    static std::string Close(std::string_view bytes);
    static std::string Open(std::string_view text);
};

} // namespace Tavo
