#pragma once

#include <QQuickImageProvider>

namespace engine {

// Gives every picture to the screens: source: "image://pictures/Sprites/ClubIcon/101101".
class PictureProvider : public QQuickImageProvider {
public:
    PictureProvider() : QQuickImageProvider(Image) {}

    QImage requestImage(const QString& path, QSize* size, const QSize& requestedSize) override;
};

} // namespace engine
