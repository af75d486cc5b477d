/*
 * Encrypts a record, compresses it and writes it as Base64 text; Open undoes these steps in the
 * opposite order with the same key, so both must change together.
 */
#include "versus/storage/VersusBlob.h"

#include "framework/Codecs.h"
#include "framework/Keys.h"

namespace Kickvale {

using Tavo::CodecUtils;
using Tavo::DesEncryptor;
using Tavo::ZipUtils;

std::string VersusBlob::Close(std::string_view bytes) {
    return CodecUtils::Base64(ZipUtils::Compress(DesEncryptor::Encrypt(bytes, Tavo::Keys::Data)));
}

std::string VersusBlob::Open(std::string_view text) {
    return DesEncryptor::Decrypt(ZipUtils::Uncompress(CodecUtils::UnBase64(text)), Tavo::Keys::Data);
}

} // namespace Kickvale
