#include "screen/SoundPlayer.h"

#include <QAudioDevice>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QTimer>
#include <QUrl>

namespace engine {

namespace {

constexpr int ServerRestart = 5000; // milliseconds; Qt needs three seconds to find the new one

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

    void Stop() {
        effect.setLoopCount(1);
        effect.stop();
        again.stop();
    }

    QSoundEffect effect;
    QTimer again;
};

SoundPlayer::SoundPlayer() = default;
SoundPlayer::~SoundPlayer() = default;

void SoundPlayer::Play(const std::filesystem::path& file, bool loop) {
    static const bool canBeHeard = !QMediaDevices::defaultAudioOutput().isNull();
    _file = file;
    if (!canBeHeard) return;
    if (!_device) _device = std::make_unique<Device>();
    _device->Stop();
    _device->effect.setSource(QUrl::fromLocalFile(QString::fromStdString(file.string())));
    _device->effect.setLoopCount(loop ? QSoundEffect::Infinite : 1);
    _device->effect.play();
}

void SoundPlayer::Stop() {
    _file.clear();
    if (_device) _device->Stop();
}

std::filesystem::path SoundPlayer::Playing() const {
    bool isOver = _device && _device->effect.isLoaded() && !_device->effect.isPlaying();
    return isOver ? std::filesystem::path() : _file;
}

} // namespace engine
