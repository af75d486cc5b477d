#pragma once

#include <stdexcept>
#include <string>

#include <nlohmann/json.hpp>

namespace backend {

using Json = nlohmann::ordered_json;

// The result codes that answers share.
struct State {
    static constexpr int Done = 0;
    static constexpr int BadInput = 100;
};

struct Reply {
    int state = State::Done;
    Json members = Json::object();
    std::string message = "";
};

// Thrown when a request cannot be read or is not allowed: the HTTP status of the answer, and the reason.
struct Refusal : std::runtime_error {
    Refusal(int status, const std::string& why) : std::runtime_error(why), status(status) {}
    int status;
};

// The member names that a group of requests and their answers use, and what of them is signed or packed.
struct Envelope {
    const char *data = nullptr, *sign = nullptr;     // of the request; without them it has no envelope
    const char *state = nullptr, *message = nullptr; // of the answer
    bool signsAnswer = false;
    bool packsMembers = false; // the answer's members go as text into its message

    // Returns the request inside. Throws a Refusal when it cannot be read or its signature is wrong.
    Json Open(const std::string& body) const;

    // The text of an answer. Without an envelope it is the members alone, and a text stays as it is.
    std::string Close(Reply reply) const;
};

struct Envelopes {
    static constexpr Envelope None{};
    static constexpr Envelope Game{"json", "sign", "state", "message"};
    static constexpr Envelope Versus{"json", "sign", "state", "message", false, true};
    static constexpr Envelope Ranking{"json", "sign", "State", "Message"};
    static constexpr Envelope Account{"Data", "Sign", "State", "Message"};
    static constexpr Envelope Wallet{"json", "sign", "state", "msg", true};
    static constexpr Envelope Redeem{"json", "sign", "status", "msg", true};
};

} // namespace backend
