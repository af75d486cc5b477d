#pragma once

#include <QQuickAsyncImageProvider>

namespace engine {

// Pictures from a service, by their address: the portraits of a ranking. Each is loaded once; what is too large or no
// picture is refused; and it is made small enough for its place beside the frame, not in it. Layouts show one with
// WebPicture.
class WebPictures : public QQuickAsyncImageProvider {
public:
    // The name is the address, in Base64.
    QQuickImageResponse* requestImageResponse(const QString& name, const QSize& requestedSize) override;
};

} // namespace engine
