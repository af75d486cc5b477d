#pragma once

#include <QString>
#include <functional>

namespace engine::pictures {

// Sets who is told of each unknown path, and of each sign that the fonts lack: once for each, on any thread.
// At the start it is the log.
void OnUnknown(std::function<void(const QString& what)> tell);

// Shows unknown pictures as striped plates; otherwise nothing is seen.
void ShowUnknown(bool show);

// Reports a thing the first time. Returns true when a plate must be painted in its place.
bool ReportUnknown(const QString& what);

} // namespace engine::pictures
