#pragma once

#include "engine/Routine.h"

#include <functional>
#include <string>
#include <string_view>

#include <nlohmann/json.hpp>

namespace Tavo {

// Requests to the game's services, each signed. An answer is always an object with "state" and "message"; after any
// failure its state is -1. A request takes 10 seconds at most, one of SyncRequestVersus 30.
class TavoHttpService {
public:
    using Json = nlohmann::ordered_json;
    using Callback = std::function<void(Json reply)>;

    struct Error {
        static constexpr int SUCC = 0;
        static constexpr int UNKNOWN = -1;
    };

    // The request also tells which program asks ("package_name").
    static void Request(const std::string& url, Json requestData, Callback callback);
    static engine::Later<Json> AsyncRequest(const std::string& url, Json requestData);

    // Requests to the versus services also say who asks and from where: "device_id" (the key to the player's club at
    // that service), "seat" and "country".
    static void RequestVersus(const std::string& url, Json param, Callback callback);
    static engine::Later<Json> SyncRequestVersus(const std::string& url, Json param = Json::object());

    // The account services spell all members with a capital: "State" and "Message".
    static engine::Later<Json> SyncRequest(const std::string& url, const std::string& param);

    // The state and the message of an answer, in either spelling; what is missing or of another kind is
    // UNKNOWN or empty.
    static int State(const Json& reply);
    static std::string Message(const Json& reply);

    // The signature of a text: the MD5 digest of the text and the key, as hexadecimal digits.
    static std::string Sign(std::string_view text);
};

} // namespace Tavo
