#pragma once

#include "tests/framework/TestRun.h"

// A run of the game with a save folder of its own. StartAgain ends it and begins the next one in the same place.
class SaveTest : public testing::Test {
protected:
    SaveTest() { run.Start(); }

    void StartAgain() {
        run.End();
        run.Start();
    }

    TestRun run;
    const std::filesystem::path saves = run.directory / "data/GameSave";
};
