/*
 * Packs calls and messages with MessagePack into frames for a SocketConnection, and unpacks the
 * frames that come back. SendBytes limits the rate and the size before it queues a frame. Received
 * frames move from the reader thread to the main thread, where OnFrame passes them on by session
 * id: 0 means a message of the server's own, another number the answer to a call.
 */
#include "framework/net/SocketService.h"

#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/TimeUtils.h"
#include "framework/tasks/MainThreadTaskService.h"

#include <msgpack.hpp>

namespace Tavo {

namespace {

constexpr int64_t MillisecondsBetweenSends = 100;
constexpr size_t LongestBody = 32768;

} // namespace

bool SocketService::Open(const std::string& ip, int port, int timeout) {
    Close();
    // Call registers its callback after sending. As the main thread is busy with Call until then,
    // an answer handled there cannot come too early.
    auto onFrame = [](std::string body) {
        MainThreadTaskService::AddTask([body = std::move(body)] { OnFrame(body); });
    };
    auto onBreak = [] {
        EventManager::Dispatch(Event::Disconnected);
        // Close joins the connection's threads, so it cannot run on this one. Open may have made a
        // new connection before the task runs; IsBroken spares that one.
        MainThreadTaskService::AddTask([] {
            SocketService* service = Instance();
            if (service && service->_socket && service->_socket->IsBroken()) service->Close();
        });
    };
    try {
        _socket = std::make_unique<SocketConnection>(ip, port, timeout, onFrame, onBreak);
    } catch (const std::system_error& error) {
        engine::LogWarning("No connection to {}: {}", ip, error.what());
    }
    return _socket != nullptr;
}

bool SocketService::SendBytes(uint32_t sessionId, std::string_view methodName, const std::string& message) {
    if (!_socket) return false;
    int64_t now = TimeUtils::NowEx();
    auto [last, isFirst] = _sendingLimit.try_emplace(std::string(methodName), now);
    // With the last sending at 1000, one at 1060 is refused and leaves the 1000 in place, so one
    // at 1100 passes. The first use of a method has just stored `now` itself and must skip the
    // test.
    if (!isFirst && std::abs(now - last->second) < MillisecondsBetweenSends) {
        engine::LogWarning("{} sending limit", methodName);
        EventManager::Dispatch(Event::SendingLimit);
        return false;
    }
    last->second = now;

    msgpack::sbuffer body;
    msgpack::packer packer(body);
    packer.pack_array(3);
    packer.pack(sessionId);
    packer.pack(methodName);
    packer.pack_bin(static_cast<uint32_t>(message.size()));
    packer.pack_bin_body(message.data(), static_cast<uint32_t>(message.size()));
    // Counts the id, the name and the packing as well; 32767 bytes still pass.
    if (body.size() >= LongestBody) {
        engine::LogError("{} is too long to be sent", methodName);
        return false;
    }
    _socket->Send({body.data(), body.size()});
    return true;
}

void SocketService::OnFrame(const std::string& body) {
    uint32_t sessionId = 0;
    std::string proc, message;
    try {
        size_t offset = 0;
        // None of the three values is a list, so nothing is allowed to be one.
        const msgpack::unpack_limit flat(0, 0);
        // Each call moves `offset` past the value it has read. The three values stand one after
        // another, without the surrounding array that SendBytes writes.
        auto next = [&] { return msgpack::unpack(body.data(), body.size(), offset, nullptr, nullptr, flat); };
        next().get().convert(sessionId);
        next().get().convert(proc);
        next().get().convert(message);
    } catch (const std::exception&) {
        return ReportDamagedMessage();
    }
    if (sessionId != 0) {
        if (auto* center = SocketResponseCenter::Instance()) center->OnResponse(sessionId, message);
    } else if (auto* center = ServerNotificationCenter::Instance()) center->OnServerNotify(proc, message);
}

} // namespace Tavo
