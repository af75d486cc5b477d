#pragma once

#include <QQuickImageProvider>

namespace engine {

// Soft light and shade for the building blocks: "image://surfaces/shadow", cut into nine by a BorderImage.
class Surfaces : public QQuickImageProvider {
public:
    Surfaces() : QQuickImageProvider(Image) {}

    QImage requestImage(const QString& name, QSize* size, const QSize& requestedSize) override;
};

} // namespace engine
