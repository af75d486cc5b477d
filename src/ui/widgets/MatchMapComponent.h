#pragma once

#include "screen/Controls.h"
#include "screen/Several.h"
#include "screen/Tween.h"

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

class CupBase;

// A tie of the knockout rounds. Names are empty until it is known who plays.
struct EliminationItemData {
    struct Side {
        std::string name, icon;
        std::vector<int> goals; // leg by leg
    };
    Side home, away;
    std::string_view own = {}, winner = {}; // "home" or "away"
    bool isShootout = false;                // penalties have decided it, and count as goals
};

// The rounds from the last sixteen to the final, with 8, 4, 2 and 1 ties.
struct EliminationRounds {
    static constexpr int Count = 4;

    struct Round {
        std::vector<EliminationItemData> ties;
        std::string dates; // of the matches to come, one below the other
    };
    std::array<Round, Count> rounds;
    int now = -1;         // the round that was played last; -1 before the first
    std::string nowTitle; // "Last sixteen, first leg"
    std::string cup;      // picture of the trophy
    bool isWorldCup = false;
    std::string champion; // name of the winner, after the final
};
EliminationRounds KnockoutsOf(const CupBase& cup);

class FullScreenCLEliminationItem : public engine::Layout {
public:
    static constexpr std::string_view File = "FullScreenCLEliminationItem";
    using Layout::Layout;

    void Show(const EliminationItemData& tie, int index);

    // Counts the goals of the last leg up, and then tells the winner, whose badge pulses.
    engine::Motion CountUp(const EliminationItemData& tie) const;
    static constexpr double CountTime = 1.4;

    // The badge that flies to the next round.
    engine::View BadgeOf(std::string_view side) const { return side == "home" ? homeBadge : awayBadge; }

private:
    engine::View home{*this, "home"}, away{*this, "away"};
    engine::View homeBadge{*this, "home/badge"}, awayBadge{*this, "away/badge"};
    engine::View homeScore{*this, "home/scoreText"}, awayScore{*this, "away/scoreText"};
};

// The bracket of a cup: `MatchMapComponent matchMap{*this, "matchMap"};`
class MatchMapComponent : public engine::Layout {
public:
    using Layout::Layout;

    void Show(EliminationRounds rounds);

    // Hides the bracket and the page's button. Play() then tells the last round: the bracket appears, its scores count
    // up, the winners move on, and the button comes. A press shows the end at once.
    void Show(EliminationRounds rounds, const engine::View& button);
    void Play();

private:
    struct Round {
        engine::View place;
        engine::Several<FullScreenCLEliminationItem> ties;
        engine::View head;
    };
    Round RoundAt(const std::string& id) const { return {{*this, id}, {*this, id}, {*this, id + "Head"}}; }

    void MoveOn(engine::Motion& telling, double at);
    void BeatOwnBadge();

    EliminationRounds _data;
    std::array<Round, EliminationRounds::Count> _rounds{RoundAt("top16"), RoundAt("top8"), RoundAt("semifinals"),
                                                        RoundAt("finals")};
    engine::Image cup{*this, "cup"};
    engine::Text championText{*this, "championText"};
    engine::Button skipBtn{*this, "skipBtn"};
    engine::View _button; // of the page
    engine::Tween _telling, _beat;
};

} // namespace Kickvale
