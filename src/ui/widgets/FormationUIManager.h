#pragma once

#include "framework/Singleton.h"

namespace Kickvale {

class FormationPlayer;

// Which card of the line-up is on its way. At most one is: no other can be lifted before it has landed.
class FormationUIManager : public Tavo::SceneSingleton<FormationUIManager> {
public:
    bool IsDraggingPlayer = false;             // it is held
    FormationPlayer* DraggingPlayer = nullptr; // it is held, or flies to its place

    void PickUpPlayer(FormationPlayer* card) { DraggingPlayer = card; }
};

} // namespace Kickvale
