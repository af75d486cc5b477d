/*
 * Turns QML files into items: UrlOf finds the file, Read compiles it once and keeps the component,
 * and Make creates an item from it and fills in the language. Discard takes the item back, cutting
 * its ties before it puts it aside. The constructor prepares what layouts refer to, the picture
 * providers and the shared values, so it must run before the first layout is read.
 */
#include "engine/screen/LayoutFiles.h"

#include "engine/screen/Globalization.h"
#include "engine/screen/Node.h"
#include "engine/screen/Surfaces.h"
#include "engine/screen/WebPictures.h"
#include "engine/screen/pictures/Palette.h"
#include "engine/screen/pictures/PictureProvider.h"

#include <QCache>
#include <QFile>
#include <QMutex>
#include <QQmlContext>

#include <stdexcept>

void qml_register_types_Look(); // what the build made of all classes that layouts use by name

namespace engine {

namespace {

LayoutFiles* instance = nullptr;

constexpr int KeptPictures = 48 << 20; // bytes: some twenty whole screens, or all badges of a league and more

// Painting a stadium takes longer than a frame; so what was painted lately is kept.
class KeptPictureProvider : public PictureProvider {
public:
    QImage requestImage(const QString& path, QSize* size, const QSize& requestedSize) override {
        // The size belongs to the key, since the same path is painted anew for another size.
        QString key = path + QString(" %1 %2").arg(requestedSize.width()).arg(requestedSize.height());
        QMutexLocker lock(&_lock);
        QImage* kept = _kept.object(key);
        // Copied under the lock, because another thread's insert may drop the kept one. The copy
        // shares the pixels and keeps them alive.
        QImage image = kept ? *kept : QImage();
        // Painting goes on without the lock, so that other threads need not wait. Two may paint
        // the same picture at once; the later one replaces the earlier.
        lock.unlock();
        if (image.isNull()) {
            image = PictureProvider::requestImage(path, size, requestedSize);
            lock.relock();
            // The cache owns the new image and may delete it at once if it is larger than the
            // whole limit. What is returned is therefore the local copy.
            _kept.insert(key, new QImage(image), image.sizeInBytes());
        }
        if (size) *size = image.size();
        return image;
    }

private:
    QMutex _lock;
    QCache<QString, QImage> _kept{KeptPictures};
};

// clang-format off
constexpr std::pair<const char*, QColor> colors[] = {
    {"pitchGreen", palette::pitchGreen},          {"pitchDeep", palette::pitchDeep},
    {"nightBlue", palette::nightBlue},            {"duskBlue", palette::duskBlue},
    {"floodlight", palette::floodlight},          {"chalk", palette::chalk},
    {"steel", palette::steel},                    {"ink", palette::ink},
    {"trophyGold", palette::trophyGold},          {"trophySilver", palette::trophySilver},
    {"trophyBronze", palette::trophyBronze},      {"cardRed", palette::cardRed},
    {"cardYellow", palette::cardYellow},          {"good", palette::good},
    {"goodWords", palette::goodWords},            {"fair", palette::fair},
    {"poor", palette::poor},                      {"league", palette::league},
    {"continentalCup", palette::continentalCup},  {"worldCup", palette::worldCup},
    {"versus", palette::versus},                  {"forwardLine", palette::forwardLine},
    {"middleLine", palette::middleLine},          {"backLine", palette::backLine},
    {"keeperLine", palette::keeperLine},
};
// clang-format on

} // namespace

LayoutFiles::LayoutFiles() {
    instance = this;
    qml_register_types_Look();
    engine.addImportPath("qrc:/");
    // The engine takes ownership of the providers.
    engine.addImageProvider("pictures", new KeptPictureProvider);
    engine.addImageProvider("surfaces", new Surfaces);
    engine.addImageProvider("web", new WebPictures);
    for (const auto& [name, color] : colors) shared.insert(name, color);
    // Starting values, so that layouts find something under these names from the beginning.
    shared.insert("pixels", 1.0);
    shared.insert("side", 0.0);
    shared.insert("enterIsNext", false);
    engine.rootContext()->setContextProperty("Shared", &shared);
}

LayoutFiles::~LayoutFiles() { instance = nullptr; }

LayoutFiles& LayoutFiles::Instance() {
    if (!instance) throw std::logic_error("A screen needs a display");
    return *instance;
}

void LayoutFiles::AddFolder(const std::filesystem::path& folder) {
    // The folder added last is searched first, so its files hide those of the same name in earlier
    // ones.
    _folders.insert(_folders.begin(), QString::fromStdString(folder.string()) + "/");
}

// A path that starts with a colon lies in the program's resources: ":/a/" and "B" give
// "qrc:/a/B.qml".
QUrl LayoutFiles::UrlOf(const QString& file) const {
    for (const QString& folder : _folders)
        if (QString path = folder + file + ".qml"; QFile::exists(path))
            return path.startsWith(':') ? QUrl("qrc" + path) : QUrl::fromLocalFile(path);
    throw std::runtime_error(("There is no layout file " + file + ".qml").toStdString());
}

QQmlComponent& LayoutFiles::Read(std::string_view file) {
    auto known = _read.find(file);
    // What has been read stays, even if a folder added later has a file of that name.
    if (known != _read.end()) return *known->second;
    auto component = std::make_unique<QQmlComponent>(&engine, UrlOf(ToQt(file)));
    // A failed component is not kept, so the next call tries again.
    if (!component->isReady()) throw std::runtime_error(component->errorString().trimmed().toStdString());
    return *_read.emplace(file, std::move(component)).first->second;
}

QQuickItem* LayoutFiles::Make(std::string_view file) {
    QQmlComponent& component = Read(file);
    // Null on an error, or an object that is no item; both end in the exception below. An item
    // belongs to the caller until Discard.
    QObject* made = component.create();
    if (auto* item = qobject_cast<QQuickItem*>(made)) {
        GlobalizationTextFiller::Fill(item);
        return item;
    }
    delete made;
    throw std::runtime_error(std::string(file) + ".qml shows nothing: " + component.errorString().toStdString());
}

void LayoutFiles::Discard(QQuickItem* layout) {
    // Owns the layout from here on: without an instance it is destroyed on return.
    std::unique_ptr<QObject> discarded(layout);
    if (!layout || !instance) return;
    // Silenced first, so that taking the layout off the screen calls no handler.
    for (auto* handler : layout->findChildren<SignalHandler*>()) handler->Silence();
    // Nodes may outlive the layout and must not point to it.
    for (auto* keeper : layout->findChildren<NodeKeeper*>()) keeper->node->item = nullptr;
    layout->setParentItem(nullptr);
    // Kept for now instead of destroyed, since the call may come from a handler inside this very
    // layout.
    instance->_discarded.push_back(std::move(discarded));
}

} // namespace engine
