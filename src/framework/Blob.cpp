#include "framework/Blob.h"

#include "framework/Codecs.h"
#include "framework/Keys.h"

namespace Tavo {

// Does not compress: enciphered bytes get no smaller, unless somebody has chosen names that repeat themselves. Others
// could then not open the text.
std::string Blob::Close(std::string_view bytes) {
    return CodecUtils::Base64(ZipUtils::Store(DesEncryptor::Encrypt(bytes, Keys::Data)));
}

// Text that unpacks to more than twice its size was made to fill the memory, and is refused.
std::string Blob::Open(std::string_view text) {
    return DesEncryptor::Decrypt(ZipUtils::Uncompress(CodecUtils::UnBase64(text), 2 * text.size()), Keys::Data);
}

} // namespace Tavo
