#pragma once

namespace Kickvale {

// Makes the services of this floor, behind Tavo::StartServices: from here on the careers find their wallet, the time and
// the rest of what they ask for. Tavo::EndServices ends them. The game's own backend starts here, when it needs one;
// everything else waits for SDKManager::Init.
void StartPlatform();

} // namespace Kickvale
