#pragma once

#include "framework/Singleton.h"

#include <concepts>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

namespace Tavo {

// A message for the socket: a type that can write itself as bytes and read itself back.
template <class T>
concept SocketMessage = std::default_initializable<T> && requires(T& message, const T& sent, const std::string& bytes) {
    { sent.SerializeAsString() } -> std::convertible_to<std::string>;
    { message.ParseFromString(bytes) } -> std::convertible_to<bool>;
};

using SocketHandler = std::function<void(const std::string& bytes)>;

// Reads the message for a handler; what cannot be read is logged and dropped.
template <SocketMessage T>
SocketHandler ReadsMessage(std::function<void(const T&)> handler);
void ReportDamagedMessage();

// The answers to calls, by their session.
class SocketResponseCenter : public TavoSingleton<SocketResponseCenter> {
public:
    template <SocketMessage T>
    void Register(uint32_t sessionId, std::function<void(const T&)> callback) {
        _callbackInfos[sessionId] = ReadsMessage<T>(std::move(callback));
    }
    void OnResponse(uint32_t sessionId, const std::string& bytes);

private:
    std::unordered_map<uint32_t, SocketHandler> _callbackInfos;
};

// What the server sends by itself, by the name of its procedure. A later handler replaces an earlier one.
class ServerNotificationCenter : public TavoSingleton<ServerNotificationCenter> {
public:
    template <SocketMessage T>
    void Register(std::string_view notifyProc, std::function<void(const T&)> handler) {
        _notificationMethods[std::string(notifyProc)] = ReadsMessage<T>(std::move(handler));
    }
    void OnServerNotify(const std::string& proc, const std::string& bytes);

private:
    std::unordered_map<std::string, SocketHandler> _notificationMethods;
};

template <SocketMessage T>
SocketHandler ReadsMessage(std::function<void(const T&)> handler) {
    return [handler = std::move(handler)](const std::string& bytes) {
        T message;
        if (message.ParseFromString(bytes)) handler(message);
        else ReportDamagedMessage();
    };
}

} // namespace Tavo
