#pragma once

#include "engine/Frame.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <QQmlPropertyMap>

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

class QQuickItem;

namespace engine {

// Finds, reads and keeps the layout files. There is one while there is a display.
class LayoutFiles {
public:
    LayoutFiles();
    ~LayoutFiles();
    static LayoutFiles& Instance();

    void AddFolder(const std::filesystem::path& folder);

    // Throws when the file is missing or wrong.
    QQmlComponent& Read(std::string_view file);
    QQuickItem* Make(std::string_view file);

    // Takes the layout off the screen at once and deletes it at the next frame, because the touch that led here may
    // still belong to it.
    static void Discard(QQuickItem* layout);

    // Layouts see these as `Shared`: some colours of the painted pictures, and how many pixels a unit has.
    struct Shared : QQmlPropertyMap {
        Shared() : QQmlPropertyMap(this, nullptr) {} // newer versions of Qt advise against any other constructor
    } shared;

    QQmlEngine engine;
    std::vector<std::string> missing; // views that classes asked for and that do not exist

private:
    QUrl UrlOf(const QString& file) const;

    std::vector<QString> _folders{":/Screens/", ":/Look/"};
    std::map<std::string, std::unique_ptr<QQmlComponent>, std::less<>> _read;
    std::vector<std::unique_ptr<QObject>> _discarded;
    FrameHook _sweep{Phase::Input, [this] { _discarded.clear(); }};
};

} // namespace engine
