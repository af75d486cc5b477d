#pragma once

#include "screen/Controls.h"
#include "screen/Layout.h"

namespace Kickvale {

// A match: both sides, and its result or its day.
struct FixtureLine {
    std::string homeName, homeIcon, awayName, awayIcon; // the icons are paths
    std::string score;                                  // or the day, before it is played
    bool played = true;
    bool shootout = false;                 // decided by penalties
    std::string_view own = {};             // "home" or "away" if one of them is the player's
    bool homeLed = false, awayLed = false; // a person leads this club; only in leagues with clubs led by the computer

    // Only lists show these.
    bool highlightsOwn = true;       // the player's side stands out; false in lists that hold only his matches
    std::string_view winner = {};    // "home" or "away"
    std::string note = {};           // below the score: its date
    bool isCup = false;              // a match of the continental cup among league matches
    std::function<void()> open = {}; // what a touch opens; empty for nothing
};

// A match on a page or a card, drawn by MatchHead or MatchLine: `FixtureView match{*this, "match"};`
class FixtureView : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const FixtureLine& fixture) {
        homeName.SetText(fixture.homeName);
        homeIcon.SetPicture(fixture.homeIcon);
        awayName.SetText(fixture.awayName);
        awayIcon.SetPicture(fixture.awayIcon);
        Set("score", fixture.score);
        Set("played", fixture.played);
        Set("own", fixture.own);
    }

private:
    engine::Text homeName{*this, "homeName"}, awayName{*this, "awayName"};
    engine::Image homeIcon{*this, "homeIcon"}, awayIcon{*this, "awayIcon"};
};

// Only the two sides of a match, at the ends of a card: `MatchSide { id: homeTeam }` and `MatchSide { id: awayTeam;
// isGuest: true }`.
class MatchSides {
public:
    explicit MatchSides(const engine::Layout& card) : homeTeam(card, "homeTeam"), awayTeam(card, "awayTeam") {}

    void Show(const FixtureLine& match) const {
        Show(homeTeam, match.homeName, match.homeIcon, match.own == "home", match.homeLed);
        Show(awayTeam, match.awayName, match.awayIcon, match.own == "away", match.awayLed);
    }

private:
    static void Show(const engine::View& side, const std::string& name, const std::string& icon, bool isOwn,
                     bool isLed) {
        side.Set("name", name);
        side.Set("picture", icon);
        side.Set("own", isOwn);
        side.Set("led", isLed);
    }

    engine::View homeTeam, awayTeam;
};

// A match as the row of a list: `List<FixtureRow> fixtures{*this, "fixtures"};`
class FixtureRow : public FixtureView {
public:
    static constexpr std::string_view File = "MatchLine";
    using FixtureView::FixtureView;

    void Show(const FixtureLine& fixture, int) {
        FixtureView::Show(fixture);
        Set("highlightsOwn", fixture.highlightsOwn);
        Set("winner", fixture.winner);
        Set("note", fixture.note);
        Set("shootout", fixture.shootout);
        Set("isCup", fixture.isCup);
        Set("homeLed", fixture.homeLed);
        Set("awayLed", fixture.awayLed);
        Set("opens", fixture.open != nullptr);
        btn.OnClick(fixture.open);
    }

private:
    engine::Button btn{*this, "btn"};
};

} // namespace Kickvale
