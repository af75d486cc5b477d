#pragma once

#include "engine/Scene.h"

namespace Tavo {

// Makes the services of a run, each after those that it needs, on one object of the scene. Programs and tests begin
// with this; higher floors add their own services behind it. Throws std::system_error when the settings cannot be read,
// because a game that went on would overwrite them.
engine::SceneObject& StartServices();

// Ends the run: open requests fail while their callers still exist, changes since the last frame are saved, then all
// objects of the scene and all singletons are destroyed, the youngest first. StartServices may follow, for a new run.
void EndServices();

// The services of a program. They end with this object, also when an exception ends the program.
struct Services {
    Services() { StartServices(); }
    ~Services() { EndServices(); }
};

} // namespace Tavo
