#pragma once

#include "engine/screen/Several.h"
#include "engine/screen/Tween.h"

#include <array>
#include <string>
#include <vector>

namespace Kickvale {

class CupBase;

// A tie of the knockout rounds. Nobody has a name before he has come so far.
struct EliminationItemData {
    struct Side {
        std::string name, icon;
        std::string score; // his goals, leg by leg: "2 0"
    };
    Side home, away;
    std::string_view own = {}, winner = {}; // "home" or "away"
};

// The rounds from the last sixteen to the final, with 8, 4, 2 and 1 ties.
struct EliminationRounds {
    static constexpr int Count = 4;

    struct Round {
        std::vector<EliminationItemData> ties;
        std::string date; // of its next match; empty when all are played
    };
    std::array<Round, Count> rounds;
    int now = -1;         // the round that was played last; -1 before the first
    std::string nowTitle; // "Last sixteen, first leg"
    std::string cup;      // the trophy's picture
    std::string champion; // his name, after the final
};
EliminationRounds KnockoutsOf(const CupBase& cup);

class FullScreenCLEliminationItem : public engine::Layout {
public:
    static constexpr std::string_view File = "FullScreenCLEliminationItem";
    using Layout::Layout;

    void Show(const EliminationItemData& tie, int index);

    // For the motion between rounds.
    engine::View BadgeOf(std::string_view side) const { return side == "home" ? homeBadge : awayBadge; }

private:
    engine::View home{*this, "home"}, away{*this, "away"};
    engine::View homeBadge{*this, "home/badge"}, awayBadge{*this, "away/badge"};
};

// The bracket of a cup: `MatchMapComponent matchMap{*this, "matchMap"};`
class MatchMapComponent : public engine::Layout {
public:
    using Layout::Layout;

    // One that is going to be told keeps the results of its last round to itself until then.
    void Show(EliminationRounds rounds, bool isTold = false);

    // The round that was played last is told: the bracket builds up, its ties light up, the winners move on. It can be cut
    // short, and is over then.
    void Play();
    void End() const { _telling.Complete(); }
    bool IsPlaying() const { return _telling.IsRunning(); }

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
    engine::Tween _telling, _beat;
};

} // namespace Kickvale
