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

    // Every file of the save folder, and what it holds.
    std::map<std::string, std::string> Snapshot() const {
        std::map<std::string, std::string> files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(saves))
            if (entry.is_regular_file()) files[entry.path().lexically_relative(saves)] = engine::ReadFile(entry);
        return files;
    }

    TestRun run;
    const std::filesystem::path saves = run.directory / "data/GameSave";
};
