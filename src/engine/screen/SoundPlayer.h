#pragma once

#include <filesystem>
#include <memory>

namespace engine {

// Plays one sound at a time, from a WAV file; a new one takes the place of the former. Without a device nothing is
// heard, and everything else goes on as if it were.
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
};

} // namespace engine
