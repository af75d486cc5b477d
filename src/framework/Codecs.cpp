/*
 * Encodes, enciphers, hashes and compresses byte strings, mostly by pushing them through Crypto++
 * filter chains that end in a std::string. Deciphering, decoding and unpacking turn the library's
 * exceptions into std::runtime_error. Digests come back as raw bytes, which a caller can pass to
 * Hex or Base64 for text. The methods share no changing state.
 */
#include "framework/Codecs.h"

#include "framework/Keys.h"

#include <cryptopp/base64.h>
#include <cryptopp/des.h>
#include <cryptopp/filters.h>
#include <cryptopp/gzip.h>
#include <cryptopp/hex.h>
#include <cryptopp/hmac.h>
#include <cryptopp/modes.h>
#include <cryptopp/osrng.h>
#include <cryptopp/sha.h>
// Must stand before md5.h: it makes the header offer MD5 as Weak::MD5, the name that Md5 uses
// below.
#define CRYPTOPP_ENABLE_NAMESPACE_WEAK 1
#include <cryptopp/md5.h>

namespace Tavo {

using namespace CryptoPP;

const std::string_view DesEncryptor::DEFAULT_KEY = Keys::Data;
const std::string_view Des::key = Keys::Data;

namespace {

constexpr size_t PieceToUnpack = 4096;

const byte* Bytes(std::string_view text) { return reinterpret_cast<const byte*>(text.data()); }

// Sends the input through a filter into a string. Errors of the library become std::runtime_error.
template <class Filter, class... Args>
std::string Through(std::string_view input, Args&&... args) {
    std::string output;
    try {
        // With true, the source pumps everything inside its constructor, end of message included,
        // so output is complete when the statement ends. The source owns the filter and the filter
        // owns the sink.
        StringSource(Bytes(input), input.size(), true, new Filter(std::forward<Args>(args)..., new StringSink(output)));
    } catch (const Exception& error) {
        throw std::runtime_error(error.what());
    }
    return output;
}

template <class Mode>
std::string Cipher(std::string_view input, std::string_view key) {
    // The key also serves as the initialisation vector, which the mode takes as a bare pointer. A
    // shorter key would be read past its end.
    if (key.size() != DES::BLOCKSIZE) throw std::runtime_error("the key must have 8 bytes");
    Mode cipher(Bytes(key), key.size(), Bytes(key));
    // Enciphering pads to the next full block: 5 bytes become 8, and 8 become 16. Deciphering
    // throws when the padding is wrong.
    return Through<StreamTransformationFilter>(input, cipher);
}

std::string HexText(std::string_view data, bool upperCase) {
    std::string text;
    StringSource(Bytes(data), data.size(), true, new HexEncoder(new StringSink(text), upperCase));
    return text;
}

template <class Hash>
std::string Digest(std::string_view data) {
    std::string digest(Hash::DIGESTSIZE, '\0');
    Hash().CalculateDigest(reinterpret_cast<byte*>(digest.data()), Bytes(data), data.size());
    return digest;
}

} // namespace

std::string DesEncryptor::Encrypt(std::string_view input, std::string_view key) {
    return Cipher<CBC_Mode<DES>::Encryption>(input, key);
}

std::string DesEncryptor::Decrypt(std::string_view input, std::string_view key) {
    // Padding adds 1 to 8 bytes, so even an empty text is enciphered to one block; empty input
    // cannot come from Encrypt.
    if (input.empty()) throw std::runtime_error("there is nothing to decipher");
    return Cipher<CBC_Mode<DES>::Decryption>(input, key);
}

std::string Des::Encrypt(std::string_view stringToEncrypt, std::string_view sKey) {
    return HexText(DesEncryptor::Encrypt(stringToEncrypt, sKey), true);
}

std::string Des::Decrypt(std::string_view stringToDecrypt, std::string_view sKey) {
    return DesEncryptor::Decrypt(CodecUtils::UnHex(stringToDecrypt), sKey);
}

std::string CodecUtils::Hex(std::string_view data) { return HexText(data, false); }

std::string CodecUtils::UnHex(std::string_view data) {
    // Cut before the check, so an odd last character is dropped whatever it is: "41z" is read as
    // "41" and gives one byte.
    data = data.substr(0, data.size() / 2 * 2);
    // HexDecoder skips characters it does not know, so without this test damaged text would decode
    // to wrong bytes instead of failing.
    if (data.find_first_not_of("0123456789abcdefABCDEF") != data.npos)
        throw std::runtime_error("not a hexadecimal text");
    return Through<HexDecoder>(data);
}

std::string CodecUtils::Base64(std::string_view data) {
    std::string text;
    // The false turns off the line breaks that the encoder inserts by default.
    StringSource(Bytes(data), data.size(), true, new Base64Encoder(new StringSink(text), false));
    return text;
}

std::string CodecUtils::UnBase64(std::string_view data) {
    // The decoder itself skips whatever it does not know.
    constexpr std::string_view known = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/= \r\n";
    if (data.find_first_not_of(known) != data.npos) throw std::runtime_error("not a Base64 text");
    return Through<Base64Decoder>(data);
}

std::string CodecUtils::Md5(std::string_view data) { return Digest<Weak::MD5>(data); }

std::string CodecUtils::SHA_1(std::string_view data) { return Digest<SHA1>(data); }

std::string CodecUtils::SHA_256(std::string_view data) { return Digest<SHA256>(data); }

std::string CodecUtils::HmacSha256(std::string_view key, std::string_view data) {
    HMAC<SHA256> hmac(Bytes(key), key.size());
    std::string digest(SHA256::DIGESTSIZE, '\0');
    hmac.CalculateDigest(reinterpret_cast<byte*>(digest.data()), Bytes(data), data.size());
    return digest;
}

std::string CodecUtils::RandomBytes(size_t size) {
    std::string bytes(size, '\0');
    OS_GenerateRandomBlock(false, reinterpret_cast<byte*>(bytes.data()), size);
    return bytes;
}

std::string CodecUtils::NewGuid() {
    std::string id = Hex(RandomBytes(16));
    // From back to front, so that a hyphen does not shift the places still to come: 32 digits
    // become groups of 8, 4, 4, 4 and 12.
    for (size_t place : {20, 16, 12, 8}) id.insert(place, "-");
    return id;
}

namespace {

std::string Zip(std::string_view array, unsigned level) {
    std::string output;
    StringSource(Bytes(array), array.size(), true, new Gzip(new StringSink(output), level));
    return output;
}

} // namespace

std::string ZipUtils::Compress(std::string_view array) { return Zip(array, Gzip::DEFAULT_DEFLATE_LEVEL); }
std::string ZipUtils::Store(std::string_view array) { return Zip(array, Gzip::MIN_DEFLATE_LEVEL); }

// A few bytes can stand for more than the memory holds, so the output is watched while it grows.
std::string ZipUtils::Uncompress(std::string_view array, size_t largest) {
    std::string output;
    try {
        // The false holds the pumping back, so that the loop can look at the output between
        // pieces.
        StringSource source(Bytes(array), array.size(), false, new Gunzip(new StringSink(output)));
        // The test comes after a piece has gone in, so the output may pass `largest` by what 4096
        // packed bytes unpack to, roughly 4 MB at deflate's best ratio of about 1032 to 1.
        while (source.Pump(PieceToUnpack) > 0)
            if (output.size() > largest) throw std::runtime_error("the unpacked data is too large");
        // Sends the end of the message, which Pump does not; a stream that breaks off in its data
        // is found here.
        source.PumpAll();
    } catch (const Exception& error) {
        throw std::runtime_error(error.what());
    }
    return output;
}

} // namespace Tavo
