#pragma once

#include <filesystem>
#include <memory>

namespace engine {

// Plays one sound at a time, from a WAV file; a new one replaces the former. Without a sound device it is silent, and
// otherwise behaves the same.
class SoundPlayer {
public:
    SoundPlayer();
    ~SoundPlayer();

    void Play(const std::filesystem::path& file, bool loop);
    void Stop();

    // Empty when nothing plays.
    std::filesystem::path Playing() const;

private:
    struct Device;
    std::unique_ptr<Device> _device;
    std::filesystem::path _file;
    double _end = 0; // in frame time
};

} // namespace engine
