#pragma once

#include "engine/core/Routine.h"

#include <string>
#include <string_view>

namespace Kickvale {

// Asks a review service outside whether a name is fit to be read by others. The settings "content_verify_url",
// "content_verify_app_id", "content_verify_access_key" and "content_verify_secret_key" name it; without them, and when it
// does not answer within two seconds, the result is Error and the name passes.
class TTContentVerify {
public:
    enum class Result { Error = 0, Invalid = 1, Valid = 2 };

    static engine::Routine<Result> VerifyUsername(std::string username);

    // Whether a name has to be another one. Only the Chinese edition asks.
    static engine::Routine<bool> Refuses(std::string username);

    // The header that proves who asks. It holds for a hundred seconds after `time`.
    static std::string Sign(std::string_view accessKey, std::string_view secretKey, std::string_view data,
                            int64_t time);
};

} // namespace Kickvale
