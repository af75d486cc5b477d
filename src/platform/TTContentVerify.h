#pragma once

#include "engine/Routine.h"

#include <string>
#include <string_view>

namespace Kickvale {

// Asks an outside review service whether other players may see a name. The settings "content_verify_url",
// "content_verify_app_id", "content_verify_access_key" and "content_verify_secret_key" describe the service. Without
// them, without the player's consent, and when it does not answer within two seconds, the result is Error and the name
// is accepted.
class TTContentVerify {
public:
    enum class Result { Error = 0, Invalid = 1, Valid = 2 };

    static engine::Routine<Result> VerifyUsername(std::string username);

    // Whether the name must be changed. Only the Chinese edition asks.
    static engine::Routine<bool> Refuses(std::string username);

    // The header that identifies the sender. It is valid for a hundred seconds after `time`.
    static std::string Sign(std::string_view accessKey, std::string_view secretKey, std::string_view data,
                            int64_t time);
};

} // namespace Kickvale
