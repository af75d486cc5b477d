#pragma once

#include "framework/Codecs.h"
#include "framework/Record.h"

#include <stdexcept>
#include <string>
#include <string_view>

#include <nlohmann/json.hpp>

namespace Tavo {

enum class SerializeType { Json = 0, EncyptJson = 1, MessagePack = 2, EncryptMessagePack = 3 };

// JSON text of whatever the JSON library converts.
struct JsonSerializer {
    template <class T>
    static std::string Serialize(const T& obj) {
        return nlohmann::json(obj).dump();
    }
    template <class T>
    static T Deserialize(std::string_view data) {
        return nlohmann::json::parse(data).get<T>();
    }
};

// Records, as they are saved.
struct MessagePackSerializer {
    template <class T>
    static std::string Serialize(const T& obj) {
        return PackRecord(obj);
    }
    template <class T>
    static T Deserialize(std::string_view data) {
        return UnpackRecord<T>(data);
    }
};

// The same bytes, enciphered with the data key.
template <class Plain>
struct EncryptSerializer {
    template <class T>
    static std::string Serialize(const T& obj) {
        return DesEncryptor::Encrypt(Plain::Serialize(obj), DesEncryptor::DEFAULT_KEY);
    }
    template <class T>
    static T Deserialize(std::string_view data) {
        return Plain::template Deserialize<T>(DesEncryptor::Decrypt(data, DesEncryptor::DEFAULT_KEY));
    }
};

using JsonEncyptSerializer = EncryptSerializer<JsonSerializer>;
using MessagePackEncryptSerializer = EncryptSerializer<MessagePackSerializer>;

// An object to bytes and back, in the form that is asked for. Such a type has both a description and a JSON
// form. Damaged data, another form and a wrong key throw.
class SerializeManager {
public:
    template <class T>
    static std::string Serialize(const T& obj, SerializeType serializeType) {
        return With(serializeType, [&](auto serializer) { return serializer.Serialize(obj); });
    }

    template <class T>
    static T Deserialize(std::string_view data, SerializeType serializeType) {
        return With(serializeType, [&](auto serializer) { return serializer.template Deserialize<T>(data); });
    }

private:
    static auto With(SerializeType serializeType, auto use) {
        switch (serializeType) {
        case SerializeType::Json: return use(JsonSerializer());
        case SerializeType::EncyptJson: return use(JsonEncyptSerializer());
        case SerializeType::MessagePack: return use(MessagePackSerializer());
        case SerializeType::EncryptMessagePack: return use(MessagePackEncryptSerializer());
        }
        throw std::invalid_argument("there is no such form");
    }
};

} // namespace Tavo
