#pragma once

#include "framework/Record.h"
#include "framework/tasks/InBackground.h"

namespace Kickvale {

// Records as the service keeps them: packed, enciphered, zipped, as Base64 text. What is no such text throws.
class VersusBlob {
public:
    template <class T>
    static std::string EncryVersusData(const T& obj) {
        return Close(Tavo::PackRecord(obj));
    }
    template <class T>
    static T DecryVersusData(std::string_view rawData) {
        return Tavo::UnpackRecord<T>(Open(rawData));
    }

    // Seasons and schedules would cost a frame. None for what is no such text, or empty.
    static auto CloseInBackground(std::string bytes) {
        return Tavo::InBackground([bytes = std::move(bytes)] { return Close(bytes); });
    }
    template <class T>
    static engine::Later<std::optional<T>> DecryInBackground(std::string rawData) {
        if (!rawData.empty())
            return Tavo::InBackground([rawData = std::move(rawData)] { return DecryVersusData<T>(rawData); });
        engine::Later<std::optional<T>> nothing;
        nothing.Resolve(std::nullopt);
        return nothing;
    }

private:
    static std::string Close(std::string_view bytes);
    static std::string Open(std::string_view text);
};

} // namespace Kickvale
