/*
 * Hands received bytes to the handler registered for their session or procedure name, and logs
 * those that have none.
 */
#include "framework/net/SocketResponseCenter.h"

#include "engine/Log.h"

namespace Tavo {

void ReportDamagedMessage() { engine::LogError("A message of the server is damaged"); }

void SocketResponseCenter::OnResponse(uint32_t sessionId, const std::string& bytes) {
    auto found = _callbackInfos.find(sessionId);
    if (found == _callbackInfos.end()) return engine::LogError("Session Id: {} Timeout", sessionId);
    SocketHandler answer = std::move(found->second); // it may make another call, which moves the others
    // Erased before the call, so a second answer to the same session finds nothing.
    _callbackInfos.erase(found);
    answer(bytes);
}

void ServerNotificationCenter::OnServerNotify(const std::string& proc, const std::string& bytes) {
    auto found = _notificationMethods.find(proc);
    if (found == _notificationMethods.end()) return engine::LogError("Invalid Proc: {}", proc);
    // A copy, because the handler may register a successor under its own name while it runs.
    SocketHandler handler = found->second;
    handler(bytes);
}

} // namespace Tavo
