#pragma once

#include "framework/Singleton.h"
#include "framework/net/SocketConnection.h"
#include "framework/net/SocketResponseCenter.h"

#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>

namespace Tavo {

// A lasting connection to a game server: calls that are answered, messages that are not, and what the server
// sends by itself. Main thread only.
class SocketService : public TavoSingleton<SocketService> {
public:
    // Raised on the event bus: the connection broke; a method was used twice within a tenth of a second.
    struct Event {
        static constexpr std::string_view Disconnected = "Disconnected";
        static constexpr std::string_view SendingLimit = "SendingLimit";
    };

    // Waits `timeout` seconds at most, and returns whether the connection stands. The address is four numbers.
    bool Open(const std::string& ip, int port, int timeout);
    void Close() { _socket.reset(); }

    template <SocketMessage T>
    void Send(std::string_view methodName, const T& message) {
        SendBytes(0, methodName, message.SerializeAsString());
    }

    // The callback gets the answer. A refused call is never answered.
    template <SocketMessage Reply, SocketMessage T>
    void Call(std::string_view methodName, const T& message, std::function<void(const Reply&)> callback) {
        uint32_t sessionId = ++_sessionGenerator;
        if (!SendBytes(sessionId, methodName, message.SerializeAsString())) return;
        if (auto* center = SocketResponseCenter::Instance()) center->Register<Reply>(sessionId, std::move(callback));
    }

private:
    bool SendBytes(uint32_t sessionId, std::string_view methodName, const std::string& message);
    static void OnFrame(const std::string& body);

    uint32_t _sessionGenerator = 0;
    std::unordered_map<std::string, int64_t> _sendingLimit; // when each method was sent last, in milliseconds
    std::unique_ptr<SocketConnection> _socket;
};

} // namespace Tavo
