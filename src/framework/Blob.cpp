#include "framework/Blob.h"

#include "framework/Codecs.h"
#include "framework/Keys.h"

namespace Tavo {

std::string Blob::Close(std::string_view bytes) {
    return CodecUtils::Base64(ZipUtils::Compress(DesEncryptor::Encrypt(bytes, Keys::Data)));
}

// Zipping hardly makes enciphered bytes smaller. So text that unpacks to more than twice its size was made to fill
// the memory, and is refused.
std::string Blob::Open(std::string_view text) {
    return DesEncryptor::Decrypt(ZipUtils::Uncompress(CodecUtils::UnBase64(text), 2 * text.size()), Keys::Data);
}

} // namespace Tavo
