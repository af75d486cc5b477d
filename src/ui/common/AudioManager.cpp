/*
 * Plays music, cues and the experience count on separate players, using an index of sound files
 * built at creation. Cues from the waiting list are queued while another cue sounds, and
 * `OnUpdate` plays them one by one once the player is silent. A touch empties that queue and lets
 * the next such cue break in. Videos interrupt the music, and both switches are kept in the
 * settings.
 */
#include "ui/common/AudioManager.h"

#include "data/constants/EventConfig.h"
#include "data/constants/SoundId.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Settings.h"
#include "platform/ads/RewardVideoAdManager.h"
#include "screen/Controls.h"

#include <algorithm>

namespace Kickvale {

using engine::Settings;

namespace {

constexpr std::string_view BgmKey = "BgmSet", SoundKey = "SoundSet";
constexpr int SWITHC_OPEN = 1, SWITCH_CLOSE = -1;

// Rewards, honours and news, which often follow another sound at once.
constexpr std::string_view cuesThatWait[] = {
    SoundId::TAKE_AWARD, SoundId::BIG_NEWS,        SoundId::SEASON_START, SoundId::TEAM_PROMOTE, SoundId::TEAM_RELEGATE,
    SoundId::MVP,        SoundId::GOLDEN_BOOT_WIN, SoundId::SFX_WIN,      SoundId::Q_ADVANCE,    SoundId::Q_SCHEDULE};

} // namespace

void AudioManager::OnCreate() {
    SceneSingleton::OnCreate();
    // Only a stored -1 means off; any other value, 0 included, leaves the music on.
    _bgmSet = Settings::GetInt(BgmKey) != SWITCH_CLOSE;
    _soundSet = Settings::GetInt(SoundKey) != SWITCH_CLOSE;
    std::error_code none; // without the folder the game is silent
    auto folder = engine::Resources::Directory() / "Audio";
    // Sounds are known by file name without folder or extension. Of two files with the same name,
    // `emplace` keeps the one found first.
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder, none))
        if (file.path().extension() == ".wav") _soundDic.emplace(file.path().stem().string(), file.path());
    engine::TouchSound::Play = [](std::string_view cue) { Instance().OnPress(cue); };
    _events.On(EventConfig::PlaySound, [this](const Tavo::EventArgs& args) { PlaySound(args.Get<std::string>(0)); });

    _events.On(RewardVideoAdManager::Event::OPEN, [this] { _video = Start(StopForVideo()); });
    _events.On(RewardVideoAdManager::Event::CLOSE, [this] {
        // Cancels a stop that is still waiting for its frame, which would otherwise silence the
        // music after `StartBgm`.
        Stop(_video);
        StartBgm();
    });
}

// The music plays on when there is no video: then its end is reported in the same frame as its beginning.
engine::Routine<> AudioManager::StopForVideo() {
    co_await engine::NextFrame();
    StopBgm();
}

void AudioManager::PlayBgm(std::string_view name, std::string_view bundleName, bool loop) {
    // `StopBgm` leaves `_currentBgName` as it was, so the name alone does not prove that the piece
    // is playing. Without the first test, stopped music could not be started again.
    bool isPlaying = !_audioSources[Music].Playing().empty() && _currentBgName == name;
    auto piece = _soundDic.find(bundleName);
    if (isPlaying || !_bgmSet || piece == _soundDic.end()) return;
    _currentBgName = name;
    _audioSources[Music].Play(piece->second, loop);
}

void AudioManager::StartBgm() { PlayBgm(MusicId::MAIN_BGM, MusicId::MAIN_BGM, true); }

void AudioManager::StopBgm() { _audioSources[Music].Stop(); }

engine::SoundPlayer* AudioManager::PlayerOf(std::string_view cue) {
    // The experience count has its own player, so it neither cuts off a cue nor makes one wait.
    if (_soundDic.count(cue)) return &_audioSources[cue == SoundId::EXPERIENCE_NUMBER ? Experience : Cues];
    engine::LogError("不存在的音效名:{}", cue);
    return nullptr;
}

void AudioManager::PlaySound(std::string_view name, bool loop) {
    if (!_soundSet) return;
    engine::SoundPlayer* player = PlayerOf(name);
    if (!player) return;
    if (MustWait(name)) {
        // A cue that is already playing or queued is not queued again. Unknown names were turned
        // away above, so the queue holds only names that the index has.
        if (Playing()[Cues] != name && !std::ranges::count(_waiting, name)) _waiting.emplace_back(name);
        return;
    }
    _hasPressed = false;
    player->Play(_soundDic.find(name)->second, loop);
}

bool AudioManager::MustWait(std::string_view cue) const {
    return std::ranges::count(cuesThatWait, cue) && !_audioSources[Cues].Playing().empty() && !_hasPressed;
}

void AudioManager::OnUpdate() {
    if (_waiting.empty() || !_audioSources[Cues].Playing().empty()) return;
    // The name is moved out before `pop_front` destroys its element. If sound has been switched
    // off meanwhile, the cue is dropped unplayed.
    std::string next = std::move(_waiting.front());
    _waiting.pop_front();
    PlaySound(next);
}

// What still waits belongs to the page that the player leaves.
void AudioManager::OnPress(std::string_view cue) {
    _waiting.clear();
    if (!cue.empty()) PlaySound(cue);
    // This must come last, because `PlaySound` clears the flag. Set before it, the flag would be
    // lost, and a reward that follows the touch would wait for the touch sound to end.
    _hasPressed = true;
}

void AudioManager::StopSound(std::string_view name) {
    if (engine::SoundPlayer* player = PlayerOf(name)) player->Stop();
}

void AudioManager::SetBgmSet(bool on) {
    // The flag must be set first, since `PlayBgm` does nothing while it is off.
    _bgmSet = on;
    if (on) StartBgm();
    else StopBgm();
    Settings::SetInt(BgmKey, on ? SWITHC_OPEN : SWITCH_CLOSE);
}

void AudioManager::SetSoundSet(bool on) {
    _soundSet = on;
    Settings::SetInt(SoundKey, on ? SWITHC_OPEN : SWITCH_CLOSE);
}

std::array<std::string, 3> AudioManager::Playing() const {
    std::array<std::string, 3> playing;
    // A silent player gives an empty name. The others give the same stem that serves as key in the
    // index, so `PlaySound` can compare it with a cue.
    for (size_t i = 0; i < playing.size(); ++i) playing[i] = _audioSources[i].Playing().stem().string();
    return playing;
}

} // namespace Kickvale
