#include "backend/requests/Requests.h"

#include "engine/core/Clock.h"

namespace backend {

Reply GetTime(const Request&) { return {.members = {{"now", engine::Clock::UnixMilliseconds()}}}; }

Reply GetEnvironment(const Request& request) { return {.members = request.world.settings.environment}; }

} // namespace backend
