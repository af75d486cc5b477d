#pragma once

#include "tests/framework/TestRun.h"

// A run of the game with a save folder of its own. StartAgain ends it and begins the next one with the same folder.
class SaveTest : public testing::Test {
protected:
    SaveTest() { run.Start(); }

    void StartAgain() {
        run.End();
        run.Start();
    }

    // The content of every file in the save folder.
    std::map<std::string, std::string> Snapshot() const {
        std::map<std::string, std::string> files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(saves))
            if (entry.is_regular_file()) files[entry.path().lexically_relative(saves)] = engine::ReadFile(entry);
        return files;
    }

    TestRun run;
    const std::filesystem::path saves = run.directory / "data/GameSave";
};
