/*
 * Passes image requests on to pictures::Paint and reports the size of the image that was really
 * painted.
 */
#include "screen/pictures/PictureProvider.h"

#include "screen/pictures/Pictures.h"

namespace engine {

QImage PictureProvider::requestImage(const QString& path, QSize* size, const QSize& requestedSize) {
    QImage image = pictures::Paint(path, requestedSize);
    if (size) *size = image.size();
    return image;
}

} // namespace engine
