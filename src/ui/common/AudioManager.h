#pragma once

#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "screen/SoundPlayer.h"

#include <array>
#include <deque>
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

    // A sound ends the one before it. Rewards, honours and news wait for its end instead, unless the player has pressed a
    // button since; the one that is heard already does not begin again. Only the sound of experience that is counted up
    // has a channel of its own.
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
    void OnUpdate() override;

private:
    void OnPress(std::string_view cue);
    bool MustWait(std::string_view cue) const;
    engine::SoundPlayer* PlayerOf(std::string_view cue);
    engine::Routine<> StopForVideo();

    Tavo::EventListeners _events;
    engine::RoutineId _video = 0;
    enum { Music, Cues, Experience };
    std::array<engine::SoundPlayer, 3> _audioSources;
    std::map<std::string, std::filesystem::path, std::less<>> _soundDic;
    std::deque<std::string> _waiting;
    bool _hasPressed = false; // the player has pressed a button since the last sound began
    std::string _currentBgName;
    bool _bgmSet = true, _soundSet = true;
};

} // namespace Kickvale
