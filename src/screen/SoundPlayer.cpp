#include "screen/SoundPlayer.h"

#include "engine/Clock.h"

#include <QAudioDevice>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QTimer>
#include <QUrl>
#include <limits>

namespace engine {

namespace {

constexpr int ServerRestart = 5000; // milliseconds; Qt needs three seconds to find the new one

// In seconds. All of the game's sounds are mono, with 22,050 samples of two bytes a second. Some devices report the end
// of a sound almost two seconds late.
double LengthOf(const std::filesystem::path& file) {
    constexpr double BytesPerSecond = 2 * 22'050;
    std::error_code missing;
    std::uintmax_t size = std::filesystem::file_size(file, missing);
    return missing ? 0 : double(size) / BytesPerSecond;
}

} // namespace

// An endless sound that ends by itself has lost the desktop's sound server, so it is played again until there is a new
// one.
struct SoundPlayer::Device {
    Device() {
        again.setSingleShot(true);
        again.setInterval(ServerRestart);
        again.callOnTimeout([this] { effect.play(); });
        QObject::connect(&effect, &QSoundEffect::playingChanged, &again, [this] {
            if (!effect.isPlaying() && effect.loopCount() == QSoundEffect::Infinite) again.start();
        });
    }

    QSoundEffect effect;
    QTimer again;
};

SoundPlayer::SoundPlayer() = default;
SoundPlayer::~SoundPlayer() = default;

void SoundPlayer::Play(const std::filesystem::path& file, bool loop) {
    static const bool canBeHeard = !QMediaDevices::defaultAudioOutput().isNull();
    _file = file;
    _end = loop ? std::numeric_limits<double>::infinity() : Clock::Time() + LengthOf(file);
    if (!canBeHeard) return;
    // A new one each time. Qt's effect often stays silent when it gets another sound while it loads one.
    _device = std::make_unique<Device>();
    _device->effect.setSource(QUrl::fromLocalFile(QString::fromStdString(file.string())));
    _device->effect.setLoopCount(loop ? QSoundEffect::Infinite : 1);
    _device->effect.play();
}

void SoundPlayer::Stop() {
    _file.clear();
    _device.reset();
}

std::filesystem::path SoundPlayer::Playing() const { return Clock::Time() < _end ? _file : std::filesystem::path(); }

} // namespace engine
