#pragma once

#include "screen/Layout.h"
#include "screen/Several.h"
#include "screen/Tween.h"

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

struct Penalty {
    std::string position, name; // of the footballer who takes it
    int result = 0;             // 1 scored, -1 missed, 0 no longer needed
    std::string face = {};
};

// A shoot-out. Kicks are in order, and the home side begins.
struct Shootout {
    std::array<std::string, 2> names, icons; // the icons are paths
    std::array<std::vector<Penalty>, 2> kicks;
    std::array<int, 2> goals{};
    std::string ground; // picture of the ground, as a path
};

class ShootPlayerItem : public engine::Layout {
public:
    static constexpr std::string_view File = "ShootPlayerItem";
    using Layout::Layout;

    void Show(const Penalty& kick, int);
    double GoalIconFlyIn(); // shows the result, and returns how long that takes

private:
    engine::Text roleText{*this, "roleText"}, nameText{*this, "nameText"};
    engine::Image face{*this, "face"};
    engine::View goalImage{*this, "goalImage"}, loseGoalImage{*this, "loseGoalImage"};
    int _result = 0;
};

// Replays a shoot-out, kick by kick. It covers the match's sheet, which opens and closes it.
class ShootoutPanel : public engine::Layout {
public:
    ShootoutPanel(const Layout& owner, std::string_view id) : Layout(owner, id) {}

    void SetData(Shootout shootout);
    void Play();
    void Finish() { _replay.Complete(); } // shows the end at once
    bool CanClose() const { return !_replay.IsRunning(); }

    engine::Text shootoutScore{*this, "shootoutScore"};

private:
    void UpdateShootOutScore();
    void RunUp(size_t kick);
    void TakeKick(size_t kick);
    const Penalty* KickAt(size_t kick) const;

    engine::Text shootoutHomeClubName{*this, "shootoutHomeClubName"},
        shootoutAwayClubName{*this, "shootoutAwayClubName"};
    engine::Image shootoutHomeClubIcon{*this, "shootoutHomeClubIcon"},
        shootoutAwayClubIcon{*this, "shootoutAwayClubIcon"};
    engine::Several<ShootPlayerItem> homeShootPlayer{*this, "homeShootPlayer"},
        awayShootPlayer{*this, "awayShootPlayer"};
    engine::View goal{*this, "goal"}, backGround{*this, "backGround"}, scorePanel{*this, "scorePanel"},
        homePanel{*this, "homePanel"}, awayPanel{*this, "awayPanel"};
    Shootout _shootout;
    std::array<int, 2> _shown{};
    engine::Tween _replay;
};

} // namespace Kickvale
