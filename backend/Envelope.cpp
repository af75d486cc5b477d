#include "backend/Envelope.h"

#include "framework/ForeignJson.h"
#include "framework/net/TavoHttpService.h"

namespace backend {

using Tavo::WriteJson;

namespace {

constexpr size_t MostValues = 1'000; // the longest requests of a game have some dozen

Json Read(const std::string& text) {
    Json json;
    try {
        json = Tavo::ReadForeignJson(text, MostValues);
    } catch (const std::exception&) {
        throw Refusal(400, "this is no JSON text, or holds too much");
    }
    if (!json.is_object()) throw Refusal(400, "this is no JSON object");
    return json;
}

// Moves the text out of the JSON, as some are long.
std::string TextOf(Json& json, const char* name) {
    auto member = json.find(name);
    if (member == json.end() || !member->is_string()) throw Refusal(400, fmt::format("\"{}\" is missing", name));
    return std::move(member->get_ref<std::string&>());
}

} // namespace

Json Envelope::Open(const std::string& body) const {
    Json outer = Read(body);
    std::string text = TextOf(outer, data);
    if (TextOf(outer, sign) != Tavo::TavoHttpService::Sign(text)) throw Refusal(403, "the signature is wrong");
    return Read(text);
}

// A text that a damaged disk has changed may be no text any more. WriteJson then sends the rest.
std::string Envelope::Close(Reply reply) const {
    if (!state)
        return reply.members.is_string() ? std::move(reply.members.get_ref<std::string&>()) : WriteJson(reply.members);
    bool isPacked = packsMembers && !reply.members.empty();
    Json json = {{state, reply.state}, {message, isPacked ? WriteJson(reply.members) : reply.message}};
    if (!isPacked) json.update(reply.members);
    std::string text = WriteJson(json);
    if (!signsAnswer) return text;
    return WriteJson({{data, text}, {sign, Tavo::TavoHttpService::Sign(text)}});
}

} // namespace backend
