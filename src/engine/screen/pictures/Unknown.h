#pragma once

#include <QString>
#include <functional>

namespace engine::pictures {

// Who hears of each unknown path, once and on any thread, and of each sign that the fonts lack. The log does
// at the start.
void OnUnknown(std::function<void(const QString& what)> tell);

// Shows unknown pictures as striped plates; otherwise nothing is seen.
void ShowUnknown(bool show);

// Tells of a thing when it is new. True when a plate shall be seen in its place.
bool ReportUnknown(const QString& what);

} // namespace engine::pictures
