#pragma once

#include "data/tables/GameTables.h"
#include "engine/Clock.h"
#include "engine/Frame.h"
#include "framework/Services.h"
#include "screen/Display.h"

constexpr double OneFrame = 1.0 / 60;

// A phone-shaped window on an ordinary desktop, drawn without a graphics card. Qt cannot start twice in a program, so
// the window stays open until the end.
inline engine::Display& TheDisplay() {
    static engine::Display* display = [] {
        auto* made = new engine::Display;
        Tavo::StartServices();
        Kickvale::GameTables::LoadAll();
        engine::Clock::SetByHand(0);
        made->Open(720, 1280);
        return made;
    }();
    return *display;
}
