#pragma once

#include "engine/core/Scene.h"

namespace Tavo {

// Makes the services of a run, each after those that it needs, on one object of the scene. Programs and tests
// begin with this; higher floors add their own services behind it.
engine::SceneObject& StartServices();

// Ends the run: requests that are still on their way fail while everybody can still hear it, then all objects
// of the scene and all singletons go, the youngest first. StartServices may follow, for a new run.
void EndServices();

} // namespace Tavo
