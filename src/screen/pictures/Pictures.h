#pragma once

#include <QImage>
#include <QString>

// Every picture of the game. No file is shipped: each is painted from its path at the size asked for.
namespace engine::pictures {

bool Knows(const QString& path);

// A side of 0 follows the other one; without both the picture has its natural size. "Materials/Grey/" before
// a path takes the colours away.
QImage Paint(const QString& path, QSize size = {});

} // namespace engine::pictures
