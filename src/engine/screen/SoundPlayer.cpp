/*
 * Plays through one QSoundEffect, made at the first audible Play and reused, while the file's name
 * is remembered apart from it.
 */
#include "engine/screen/SoundPlayer.h"

#include <QAudioDevice>
#include <QMediaDevices>
#include <QSoundEffect>
#include <QUrl>

namespace engine {

struct SoundPlayer::Device {
    QSoundEffect effect;
};

// Defined here, where Device is complete, as unique_ptr needs it for deleting.
SoundPlayer::SoundPlayer() = default;
SoundPlayer::~SoundPlayer() = default;

void SoundPlayer::Play(const std::filesystem::path& file, bool loop) {
    // Asked once per run; a device connected later changes nothing.
    static const bool canBeHeard = !QMediaDevices::defaultAudioOutput().isNull();
    _file = file;
    if (!canBeHeard) return;
    if (!_device) _device = std::make_unique<Device>();
    _device->effect.stop();
    _device->effect.setSource(QUrl::fromLocalFile(QString::fromStdString(file.string())));
    _device->effect.setLoopCount(loop ? QSoundEffect::Infinite : 1);
    _device->effect.play();
}

void SoundPlayer::Stop() {
    _file.clear();
    if (_device) _device->effect.stop();
}

std::filesystem::path SoundPlayer::Playing() const {
    // A file still loading counts as playing.
    bool isOver = _device && _device->effect.isLoaded() && !_device->effect.isPlaying();
    return isOver ? std::filesystem::path() : _file;
}

} // namespace engine
