#pragma once

#include "engine/Scene.h"

namespace Tavo {

// Two lights that take turns: both, the second, the first, none, each for five seconds.
class Lights : public engine::Component {
public:
    Lights(engine::SceneObject& light0, engine::SceneObject& light1) : light0(light0), light1(light1) {}

protected:
    void OnCreate() override { Start(Blink()); }

private:
    engine::Routine<> Blink() {
        for (int phase = 0;; phase = (phase + 1) % 4) {
            light0.SetActive(phase == 0 || phase == 2);
            light1.SetActive(phase == 0 || phase == 1);
            co_await engine::Seconds(5);
        }
    }

    engine::SceneObject& light0;
    engine::SceneObject& light1;
};

} // namespace Tavo
