/*
 * Loads web pictures for Qt Quick without making its callers wait. A request gets its Response at
 * once, while Load fetches the bytes from the main thread and a pool thread decodes them. The
 * result travels through a shared Place, which outlives the Response and knows whether it still
 * exists.
 */
#include "screen/WebPictures.h"

#include "engine/Log.h"
#include "framework/net/NetworkResources.h"
#include "framework/tasks/MainThreadTaskService.h"

#include <QBuffer>
#include <QImageReader>
#include <QThreadPool>

#include <mutex>

namespace engine {

namespace {

// A list may have a thousand of them, which strangers have chosen.
constexpr size_t MostBytes = 256 << 10;
constexpr int LongestSide = 1024;

// Accepts PNG, JPEG and WebP up to a certain size, and returns null for everything else.
std::unique_ptr<QImageReader> ReaderOf(QBuffer& bytes) {
    bytes.open(QIODevice::ReadOnly);
    QByteArray kind = QImageReader::imageFormat(&bytes);
    if (kind != "png" && kind != "jpeg" && kind != "webp") return {};
    auto reader = std::make_unique<QImageReader>(&bytes, kind);
    // The size comes from the picture's header, before any pixels are decoded, so a small file
    // that unpacks to a huge picture is refused early.
    QSize size = reader->size();
    bool fits = !size.isEmpty() && size.width() <= LongestSide && size.height() <= LongestSide;
    return fits ? std::move(reader) : nullptr;
}

std::optional<std::string> Checked(std::string bytes) {
    if (bytes.size() > MostBytes) return {};
    QBuffer buffer;
    buffer.setData(bytes.data(), int(bytes.size()));
    if (!ReaderOf(buffer)) return {};
    return bytes;
}

QImage Decode(const std::string& bytes, QSize wanted) {
    QBuffer buffer;
    buffer.setData(bytes.data(), int(bytes.size()));
    auto reader = ReaderOf(buffer);
    if (!reader) return {};
    // The picture covers the wanted size: 800 x 400 wanted at 100 x 100 becomes 200 x 100. It
    // keeps its own size if either wanted side is zero.
    if (!wanted.isEmpty()) reader->setScaledSize(reader->size().scaled(wanted, Qt::KeepAspectRatioByExpanding));
    return reader->read();
}

// The answer that a layout waits for. The layout may be deleted before the picture arrives.
class Response : public QQuickImageResponse {
public:
    struct Place {
        std::mutex lock;
        Response* response = nullptr;

        void Finish(QImage image) {
            // Held during the signal too, so that ~Response on another thread waits until nothing
            // here uses the response any more.
            std::lock_guard guard(lock);
            if (!response) return;
            response->_image = std::move(image);
            Q_EMIT response->finished();
        }
    };

    Response() { place->response = this; }
    ~Response() override {
        std::lock_guard guard(place->lock);
        place->response = nullptr;
    }

    QQuickTextureFactory* textureFactory() const override {
        return QQuickTextureFactory::textureFactoryForImage(_image);
    }
    QString errorString() const override { return _image.isNull() ? "there is no such picture" : QString(); }

    const std::shared_ptr<Place> place = std::make_shared<Place>();

private:
    QImage _image;
};

// Takes its parameters by value, because the coroutine still needs them after the wait. Each way
// out must lead to Finish, even with a null image, or the layout would wait forever.
Routine<> Load(std::string uri, QSize size, std::shared_ptr<Response::Place> place) {
    auto bytes = co_await Tavo::NetworkResources::Load<std::string>(uri, Checked);
    if (!bytes) {
        Log("There is no picture at {}", uri);
        co_return place->Finish({});
    }
    QThreadPool::globalInstance()->start([bytes, size, place] { place->Finish(Decode(*bytes, size)); });
}

} // namespace

QQuickImageResponse* WebPictures::requestImageResponse(const QString& name, const QSize& requestedSize) {
    auto* response = new Response;
    std::string uri = QByteArray::fromBase64(name.toLatin1()).toStdString();
    // Qt may ask from a thread of its own. The task holds the place and not the response, which
    // may be gone when it runs.
    Tavo::MainThreadTaskService::Run(
        [uri, requestedSize, place = response->place] { Start(Load(uri, requestedSize, place)); });
    return response;
}

} // namespace engine
