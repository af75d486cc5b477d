#include "screen/LayoutSources.h"

#include "engine/Files.h"
#include "screen/LayoutFiles.h"

#include <fmt/format.h>
#include <unistd.h>

namespace engine {

namespace fs = std::filesystem;

namespace {

// Links all layouts of a module into one folder and lists them there, as Qt expects it; the sources lie in many
// folders.
void LinkModule(const fs::path& module, const fs::path& sources) {
    fs::create_directories(module);
    std::string list = "module " + module.filename().string() + "\n";
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(sources)) {
        const fs::path& file = entry.path();
        if (file.extension() != ".qml") continue;
        std::error_code ignored; // two of one name: the first stays
        fs::create_symlink(fs::absolute(file), module / file.filename(), ignored);
        bool isSingleton = ReadFile(file).starts_with("pragma Singleton");
        list += fmt::format("{}{} 1.0 {}\n", isSingleton ? "singleton " : "", file.stem().string(),
                            file.filename().string());
    }
    WriteFile(module / "qmldir", list);
}

} // namespace

LayoutSources::LayoutSources(const fs::path& project) {
    fs::path blocks = project / "src/screen/qml", screens = project / "src/ui";
    if (!fs::is_directory(blocks) || !fs::is_directory(screens)) return;
    _links = fs::temp_directory_path() / fmt::format("kickvale-layouts-{}", getpid());
    fs::remove_all(_links); // left by a program that was killed
    LinkModule(_links / "Look", blocks);
    LinkModule(_links / "Screens", screens);
    LayoutFiles& files = LayoutFiles::Instance();
    files.engine.addImportPath(QString::fromStdString(_links.string()));
    files.AddFolder(_links / "Look");
    files.AddFolder(_links / "Screens");
}

LayoutSources::~LayoutSources() {
    std::error_code ignored;
    if (!_links.empty()) fs::remove_all(_links, ignored);
}

} // namespace engine
