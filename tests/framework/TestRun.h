#pragma once

#include "engine/Application.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "framework/Codecs.h"
#include "framework/Environment.h"
#include "framework/Services.h"

#include <filesystem>

#include <unistd.h>

// A run of the program with a data directory and assets of its own, which are deleted afterwards. It begins without
// anything that other tests have loaded.
class TestRun {
public:
    TestRun() {
        End();
        engine::Application::SetDataDirectory(directory / "data");
        engine::Resources::SetDirectory(directory / "assets");
    }
    ~TestRun() {
        End();
        engine::Resources::SetDirectory(_shipped);
        std::filesystem::remove_all(directory);
    }

    void Start() { Tavo::StartServices(); }
    void End() { Tavo::EndServices(); }

    void AddTable(const std::string& path, std::string_view csv) const {
        AddAsset(path, Tavo::DesEncryptor::Encrypt(csv, Tavo::DesEncryptor::DEFAULT_KEY));
    }
    void AddAsset(const std::string& path, std::string_view content) const {
        engine::WriteFile(directory / "assets" / path, content);
    }

    // What was logged: warnings and errors, and plain information.
    std::vector<std::string> problems;
    std::vector<std::string> lines;

    static inline int count = 0;
    const std::filesystem::path directory =
        std::filesystem::temp_directory_path() / fmt::format("kickvale-test-{}-{}", getpid(), ++count);

private:
    const std::filesystem::path _shipped = engine::Resources::Directory();
    engine::LogListener _log{[this](const engine::LogEntry& entry) {
        (entry.type == engine::LogType::Log ? lines : problems).push_back(entry.text);
    }};
};

// The same with the shipped assets.
class ShippedRun : public TestRun {
public:
    ShippedRun() { engine::Resources::SetDirectory({}); }
};
