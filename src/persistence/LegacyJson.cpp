/*
 * Turns records into JSON text and back by walking their type descriptions, so that no record
 * needs code of its own here. Both directions recurse by kind: ToJson builds a tree that is
 * written at the end, and FromJson fills an existing object in place, at the addresses that its
 * type supplies. Reading leaves members that the text lacks untouched, but throws on values of the
 * wrong kind.
 */
#include "persistence/LegacyJson.h"

#include "framework/ForeignJson.h"

#include <nlohmann/json.hpp>

namespace Kickvale {

using Tavo::RecordError;
using Tavo::RecordType;

namespace {

using Json = nlohmann::ordered_json;
using Kind = RecordType::Kind;

Json ToJson(const RecordType& type, void* value) {
    Json json;
    switch (type.kind) {
    case Kind::Bool: return *static_cast<bool*>(value);
    case Kind::Signed: return type.GetWhole(value);
    case Kind::Unsigned: return static_cast<uint64_t>(type.GetWhole(value));
    case Kind::Real: return type.GetReal(value);
    case Kind::Text: return *static_cast<std::string*>(value);
    // An empty optional is written as null, which FromJson turns back into an empty one.
    case Kind::Optional: return type.items(value).count ? ToJson(*type.item, type.items(value).first) : json;
    case Kind::List:
    case Kind::Array: {
        json = Json::array();
        auto [first, count] = type.items(value);
        // The items lie side by side: with items of 4 bytes, the third starts at byte 8.
        for (size_t i = 0; i < count; ++i)
            json.push_back(ToJson(*type.item, static_cast<char*>(first) + i * type.item->size));
        return json;
    }
    case Kind::Map:
        json = Json::object();
        for (size_t i = 0; i < type.count(value); ++i) {
            auto [key, item] = type.entry(value, i);
            bool isText = type.key->kind == Kind::Text;
            // Names in JSON are text, so the key 4009 is stored as "4009" and ReadMap makes a
            // number of it again.
            json[isText ? *static_cast<const std::string*>(key) : std::to_string(type.key->GetWhole(key))] =
                ToJson(*type.item, item);
        }
        return json;
    case Kind::Record:
        json = Json::object();
        for (const RecordType::Member& member : type.members)
            json[std::string(member.name)] = ToJson(*member.type, static_cast<char*>(value) + member.offset);
        return json;
    }
    return json;
}

// Declared early, because ReadMap and ReadMembers call it and it calls them.
void FromJson(const Json& from, const RecordType& type, void* to);

void ReadWhole(const Json& from, const RecordType& type, void* to) {
    // The unsigned case comes first, since is_number_integer is true for unsigned numbers too, and
    // those above the signed range would not survive int64_t. A number with a fraction part, even
    // 3.0, is refused.
    bool fits = from.is_number_unsigned()  ? type.SetWhole(to, from.get<uint64_t>())
                : from.is_number_integer() ? type.SetWhole(to, from.get<int64_t>())
                                           : false;
    if (!fits) throw RecordError("a number does not fit");
}

void ReadMap(const Json& from, const RecordType& type, void* to) {
    type.renew(to, from.size());
    for (const auto& [name, item] : from.items()) {
        Tavo::RecordKey key;
        void* place = key.Of(*type.key);
        if (type.key->kind == Kind::Text) *static_cast<std::string*>(place) = name;
        else type.key->SetWhole(place, int64_t{std::stoi(name)});
        // When add returns no place for the value, the entry is skipped.
        if (void* value = type.add(to, place)) FromJson(item, *type.item, value);
    }
}

void ReadMembers(const Json& from, const RecordType& type, char* to) {
    if (!from.is_object()) throw RecordError("a record is no object");
    // The loop runs over the members of the type and not over the text. That is why unknown names
    // are ignored and absent ones keep what the record held before.
    for (const RecordType::Member& member : type.members)
        if (auto found = from.find(member.name); found != from.end())
            FromJson(*found, *member.type, to + member.offset);
}

void FromJson(const Json& from, const RecordType& type, void* to) {
    switch (type.kind) {
    case Kind::Bool: *static_cast<bool*>(to) = from.get<bool>(); return;
    case Kind::Signed:
    case Kind::Unsigned: return ReadWhole(from, type, to);
    case Kind::Real: return type.SetReal(to, from.get<double>());
    default: break;
    }
    // Booleans and numbers have returned or thrown by now, so null is an error for them and resets
    // the other kinds.
    if (from.is_null()) return type.renew(to, 0);
    switch (type.kind) {
    case Kind::Text: *static_cast<std::string*>(to) = from.get<std::string>(); return;
    // The item must exist before it can be filled, hence renew with 1 before its address is asked
    // for.
    case Kind::Optional: type.renew(to, 1); return FromJson(from, *type.item, type.items(to).first);
    case Kind::Map: return ReadMap(from, type, to);
    case Kind::Record: return ReadMembers(from, type, static_cast<char*>(to));
    default: break;
    }
    // Lists and arrays are left. Both limits are needed because an array keeps its length: one of
    // 5 takes the first 5 of 7 values, and of 3 values it gets just those, in its first places.
    type.renew(to, from.size());
    auto [first, count] = type.items(to);
    for (size_t i = 0; i < count && i < from.size(); ++i)
        FromJson(from.at(i), *type.item, static_cast<char*>(first) + i * type.item->size);
}

} // namespace

std::string LegacyJson::Write(const RecordType& type, const void* record) {
    return Tavo::WriteJson(ToJson(type, const_cast<void*>(record))); // ToJson changes nothing
}

void LegacyJson::Read(std::string_view text, const RecordType& type, void* record) {
    // The text is parsed as a whole first, so a syntax error leaves the record untouched. A value
    // of the wrong kind can leave it partly filled.
    FromJson(Tavo::ReadForeignJson(text), type, record);
}

} // namespace Kickvale
