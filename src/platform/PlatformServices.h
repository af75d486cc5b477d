#pragma once

namespace Kickvale {

// Creates the services of this floor; Tavo::StartServices comes first. From here on the careers find their wallet, the
// time and the rest of what they ask for. Tavo::EndServices ends the services. The game's own service program starts
// here if it is needed; everything else waits for SDKManager::Init.
void StartPlatform();

} // namespace Kickvale
