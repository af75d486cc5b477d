#pragma once

#include <filesystem>

namespace engine {

// While it lives, layouts are read from the project's own folders in place of those that were built into the program,
// so that a change shows without a build. It must be made before the first layout is read.
class LayoutSources {
public:
    // Does nothing when `project` is not the project's folder.
    explicit LayoutSources(const std::filesystem::path& project);
    ~LayoutSources();
    LayoutSources(const LayoutSources&) = delete;
    LayoutSources& operator=(const LayoutSources&) = delete;

private:
    std::filesystem::path _links;
};

} // namespace engine
