#pragma once

#include "engine/screen/Layout.h"

#include <algorithm>
#include <string>
#include <vector>

namespace Kickvale {

// A line of a table: of a league, or of a group of a cup.
struct TableLine {
    int rank = 0, lastRank = -1; // -1: it had no place before
    std::string name, icon;      // the badge by its path
    int played = 0, won = 0, drawn = 0, lost = 0;
    int goalDifference = 0, points = 0;
    std::string goals = {};         // "12/5", where they are told in place of their difference
    std::string_view prospect = {}; // what the place is worth: "cup", "up", "down"
    bool own = false;
    bool led = false;    // by somebody, where the computer leads others
    bool isGoal = false; // the last place that the board of his club would be content with
};

// A footballer among the best of a competition.
struct RankingLine {
    int rank = 0;
    std::string name = {}, team = {}, icon = {}; // no icon without a team
    std::string face = {};                       // see Faces.h
    int count = 0;                               // goals, assists, whatever is ranked
    bool own = false;
    std::string position = {}; // where not everybody knows him
};

// What the rows below it have in common: a round, a group.
struct HeadLine {
    std::string title, note = {};
    bool isGroup = false; // the title is its letter
};

// The rows that show them: `List<LeagueRow> table{*this, "table"};`, below `LeagueRow { heading: true }`.
class LeagueRow : public engine::Layout {
public:
    static constexpr std::string_view File = "LeagueRow";
    using Layout::Layout;

    void Show(const TableLine& line, int index);

private:
    engine::Text rankText{*this, "rankText"}, clubNameText{*this, "clubNameText"}, matchText{*this, "matchText"},
        winText{*this, "winText"}, drawText{*this, "drawText"}, loseText{*this, "loseText"},
        goalText{*this, "goalText"}, scoreText{*this, "scoreText"};
    engine::Image clubIcon{*this, "clubIcon"};
};

// What the colours of a league's table mean, below it.
class LeagueLegend : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const std::vector<TableLine>& table) {
        Set("best", table.empty() ? "" : table.front().prospect);
        Set("hasLosers", !table.empty() && !table.back().prospect.empty());
        Set("hasGoal", std::ranges::any_of(table, &TableLine::isGoal));
        Set("hasPeople", std::ranges::any_of(table, &TableLine::led));
    }
};

class RankingRow : public engine::Layout {
public:
    static constexpr std::string_view File = "RankingRow";
    using Layout::Layout;

    void Show(const RankingLine& line, int index);

private:
    engine::Text rankText{*this, "rankText"}, playerNameText{*this, "playerNameText"}, countText{*this, "countText"};
    engine::Image face{*this, "face"}, clubIcon{*this, "clubIcon"};
};

class HeadRow : public engine::Layout {
public:
    static constexpr std::string_view File = "HeadRow";
    using Layout::Layout;

    void Show(const HeadLine& line, int) {
        Set("title", line.title);
        Set("note", line.note);
        Set("isGroup", line.isGroup);
    }
};

} // namespace Kickvale
