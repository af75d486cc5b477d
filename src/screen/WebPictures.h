#pragma once

#include <QQuickAsyncImageProvider>

namespace engine {

// Pictures that are loaded by their web address, such as the portraits of a ranking. Each is loaded once, and refused
// when it is too large or no picture. Another thread scales it to its place, so that no frame waits for it. Layouts
// show one with WebPicture.
class WebPictures : public QQuickAsyncImageProvider {
public:
    // The name is the address, in Base64.
    QQuickImageResponse* requestImageResponse(const QString& name, const QSize& requestedSize) override;
};

} // namespace engine
