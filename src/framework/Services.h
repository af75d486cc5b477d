#pragma once

#include "engine/core/Scene.h"

namespace Tavo {

// Makes the services of a run, each after those that it needs, on one object of the scene. Programs and tests
// begin with this; higher floors add their own services behind it. Throws std::system_error when the disk refuses to
// show the settings: whoever went on would write over them.
engine::SceneObject& StartServices();

// Ends the run: requests that are still on their way fail while everybody can still hear it, what has changed since
// the last frame is saved, then all objects of the scene and all singletons go, the youngest first. StartServices may
// follow, for a new run.
void EndServices();

} // namespace Tavo
