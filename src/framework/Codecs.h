#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace Tavo {

// Bytes and texts are both std::string here. What cannot be decoded throws std::runtime_error.

// DES in CBC mode with PKCS#7 padding; the 8 characters of the key are also the initialisation vector.
class DesEncryptor {
public:
    static const std::string_view DEFAULT_KEY;

    static std::string Encrypt(std::string_view input, std::string_view key);
    static std::string Decrypt(std::string_view input, std::string_view key);
};

// The older form for texts: the same cipher, written as upper-case hexadecimal digits.
class Des {
public:
    static const std::string_view key;

    static std::string Encrypt(std::string_view stringToEncrypt, std::string_view sKey);
    static std::string Decrypt(std::string_view stringToDecrypt, std::string_view sKey);
};

class CodecUtils {
public:
    static std::string Hex(std::string_view data);
    static std::string UnHex(std::string_view data); // a trailing odd digit is ignored
    static std::string Base64(std::string_view data);
    static std::string UnBase64(std::string_view data);

    static std::string Md5(std::string_view data);
    static std::string SHA_1(std::string_view data);
    static std::string SHA_256(std::string_view data);
    static std::string HmacSha256(std::string_view key, std::string_view data);

    // The system's secure random numbers: for ids and keys, not for the game's draws.
    static std::string RandomBytes(size_t size);
    static std::string NewGuid(); // 36 characters: digits, small letters and hyphens
};

// GZip.
class ZipUtils {
public:
    static std::string Compress(std::string_view array);
    static std::string Store(std::string_view array); // the same format, but as large as it was
    static std::string Uncompress(std::string_view array, size_t largest = 256 << 20); // more is an error
};

} // namespace Tavo
