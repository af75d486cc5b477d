#include "framework/TableBinary.h"

#include "framework/Globalizer.h"

#include <algorithm>

namespace Tavo {

std::string TextKey::operator()() const { return Globalizer::GetGlobalizationText(key); }

std::string_view TrimCell(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n\v\f";
    size_t first = text.find_first_not_of(blanks);
    if (first == text.npos) return {};
    return text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

void ParseBool(std::string_view text, bool& to) {
    std::string word(TrimCell(text));
    std::transform(word.begin(), word.end(), word.begin(), [](unsigned char c) { return std::tolower(c); });
    if (word != "true" && word != "false") throw TableError("\"" + std::string(text) + "\" is neither true nor false");
    to = word == "true";
}

std::string_view BinaryReader::Take(size_t size) {
    if (size > _bytes.size()) throw TableError("the data ends too early");
    std::string_view taken = _bytes.substr(0, size);
    _bytes.remove_prefix(size);
    return taken;
}

size_t BinaryReader::ReadLength() {
    uint32_t length = 0;
    for (int shift = 0; shift < 35; shift += 7) {
        auto group = Read<uint8_t>();
        length |= static_cast<uint32_t>(group & 0x7f) << shift;
        if (group < 0x80) return length;
    }
    throw TableError("a text's length is damaged");
}

void BinaryWriter::WriteLength(size_t length) {
    for (; length >= 0x80; length >>= 7) bytes += static_cast<char>(length | 0x80);
    bytes += static_cast<char>(length);
}

} // namespace Tavo
