#pragma once

namespace Kickvale {

// A career to look at screens with: always the same one, and open for as long as this lives. It writes saves, so whoever
// makes one has set a data directory that holds none of the player's; and no screen hears of it, as long as the screens
// are made later.
class SampleCareer {
public:
    enum class Stage {
        FirstDay,  // he has just been made: no club, no match, no honours
        MidSeason, // his second winter: with a club, his last match, offers, an injury, honours and a full inbox
    };

    explicit SampleCareer(Stage stage);
    ~SampleCareer();
    SampleCareer(const SampleCareer&) = delete;
    SampleCareer& operator=(const SampleCareer&) = delete;
};

} // namespace Kickvale
