#pragma once

#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "screen/SoundPlayer.h"

#include <array>
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

namespace Kickvale {

// Plays music and sounds, and saves the player's settings for both.
class AudioManager : public Tavo::SceneSingleton<AudioManager> {
public:
    // Does nothing if this piece is playing already.
    void PlayBgm(std::string_view name, std::string_view bundleName, bool loop);
    void StartBgm();
    void StopBgm();

    // A sound ends the one before it. Only the sound of experience that is counted up has a channel of its own.
    void PlaySound(std::string_view name, bool loop = false);
    void StopSound(std::string_view name);

    bool BgmSet() const { return _bgmSet; }
    bool SoundSet() const { return _soundSet; }
    void SetBgmSet(bool on); // switching music on starts the main piece
    void SetSoundSet(bool on);

    // What is playing now: music, sound, and the sound of experience that is counted up. Each is empty while silent.
    std::array<std::string, 3> Playing() const;

protected:
    void OnCreate() override;

private:
    engine::SoundPlayer* PlayerOf(std::string_view cue);
    engine::Routine<> StopForVideo();

    Tavo::EventListeners _events;
    engine::RoutineId _video = 0;
    enum { Music, Cues, Experience };
    std::array<engine::SoundPlayer, 3> _audioSources;
    std::map<std::string, std::filesystem::path, std::less<>> _soundDic;
    std::string _currentBgName;
    bool _bgmSet = true, _soundSet = true;
};

} // namespace Kickvale
