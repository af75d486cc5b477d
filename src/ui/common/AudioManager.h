#pragma once

#include "engine/screen/SoundPlayer.h"
#include "framework/EventManager.h"
#include "framework/Singleton.h"

#include <array>
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

namespace Kickvale {

// Music and cues, and the player's switches for both, which outlive the run.
class AudioManager : public Tavo::SceneSingleton<AudioManager> {
public:
    // Does nothing while the same piece plays.
    void PlayBgm(std::string_view name, std::string_view bundleName, bool loop);
    void StartBgm();
    void StopBgm();

    // A cue cuts off the one before it; only the counting of experience has a player of its own.
    void PlaySound(std::string_view name, bool loop = false);
    void StopSound(std::string_view name);

    bool BgmSet() const { return _bgmSet; }
    bool SoundSet() const { return _soundSet; }
    void SetBgmSet(bool on); // off and on again begins the main piece
    void SetSoundSet(bool on);

    // What is to be heard now: music, cue and the counting of experience, each empty when it is silent.
    std::array<std::string, 3> Playing() const;

protected:
    void OnCreate() override;

private:
    engine::SoundPlayer* PlayerOf(std::string_view cue);

    Tavo::EventListeners _events;
    enum { Music, Cues, Experience };
    std::array<engine::SoundPlayer, 3> _audioSources;
    std::map<std::string, std::filesystem::path, std::less<>> _soundDic;
    std::string _currentBgName;
    bool _bgmSet = true, _soundSet = true;
};

} // namespace Kickvale
