#pragma once

#include "data/constants/Vocabulary.h"

namespace engine {
class ScreenEntryBase;
}

namespace Kickvale {

struct SampleLife;

// A career to look at screens with. It is always the same one, and stays open for as long as this object lives. It
// writes saves, so first set a data directory without the player's saves. Make the screens afterwards: existing ones
// are removed.
class SampleCareer {
public:
    enum class Stage {
        FirstDay,  // a new career: no club, no match, no honours
        MidSeason, // the second winter: with a club, a last match, offers, honours, trouble and a full inbox
    };

    static constexpr int England = 101; // in cfg_country

    explicit SampleCareer(Stage stage, int mode = PlayModelType::Player, int country = England);
    ~SampleCareer();
    SampleCareer(const SampleCareer&) = delete;
    SampleCareer& operator=(const SampleCareer&) = delete;

    // The mode that a screen belongs to, by its id and its folder; 0 if several modes show it.
    static int ModeOf(const engine::ScreenEntryBase& screen);
    bool CanShow(const engine::ScreenEntryBase& screen) const;

private:
    const SampleLife& _life;
};

} // namespace Kickvale
