#pragma once

#include <string>
#include <string_view>

namespace Tavo {

// Packs bytes for the exchange between games and their service: enciphered, zipped, as Base64 text. Open throws
// std::runtime_error for any other text, and for text that would unpack to far more than a game sends.
class Blob {
public:
    static std::string Close(std::string_view bytes);
    static std::string Open(std::string_view text);
};

} // namespace Tavo
