#pragma once

#include "data/constants/Vocabulary.h"

namespace engine {
class ScreenEntryBase;
}

namespace Kickvale {

struct SampleLife;

// A career to look at screens with: always the same one, and open for as long as this lives. It writes saves, so whoever
// makes one has set a data directory that holds none of the player's; and no screen hears of it, as long as the screens
// are made later.
class SampleCareer {
public:
    enum class Stage {
        FirstDay,  // he has just been made: no club, no match, no honours
        MidSeason, // his second winter: with a club, his last match, offers, honours, trouble and a full inbox
    };

    explicit SampleCareer(Stage stage, int mode = PlayModelType::Player); // or any other
    ~SampleCareer();
    SampleCareer(const SampleCareer&) = delete;
    SampleCareer& operator=(const SampleCareer&) = delete;

    // The mode that a screen belongs to, by its id and the folder that it lies in; 0 when several show it.
    static int ModeOf(const engine::ScreenEntryBase& screen);
    bool CanShow(const engine::ScreenEntryBase& screen) const;

private:
    const SampleLife& _life;
};

} // namespace Kickvale
