#pragma once

#include "framework/Blob.h"
#include "framework/Record.h"
#include "framework/tasks/InBackground.h"

namespace Kickvale {

// Packs records into the text that the service keeps, and reads them. Damaged text throws.
class VersusBlob {
public:
    template <class T>
    static std::string EncryVersusData(const T& obj) {
        return Tavo::Blob::Close(Tavo::PackRecord(obj));
    }
    template <class T>
    static T DecryVersusData(std::string_view rawData) {
        return Tavo::UnpackRecord<T>(Tavo::Blob::Open(rawData));
    }

    // The same on another thread, because seasons and schedules are large. Empty when the text is damaged or empty.
    static auto CloseInBackground(std::string bytes) {
        return Tavo::InBackground([bytes = std::move(bytes)] { return Tavo::Blob::Close(bytes); });
    }
    template <class T>
    static engine::Later<std::optional<T>> DecryInBackground(std::string rawData) {
        if (!rawData.empty())
            return Tavo::InBackground([rawData = std::move(rawData)] { return DecryVersusData<T>(rawData); });
        engine::Later<std::optional<T>> nothing;
        nothing.Resolve(std::nullopt);
        return nothing;
    }
};

} // namespace Kickvale
