#pragma once

#include "ui/widgets/RankFX.h"

#include <algorithm>
#include <string>
#include <vector>

namespace Kickvale {

// A line in the table of a league or of a cup's group.
struct TableLine {
    int rank = 0, lastRank = -1; // -1: no place before
    std::string name, icon;      // the icon is the badge's path
    int played = 0, won = 0, drawn = 0, lost = 0;
    int goalDifference = 0, points = 0;
    std::string goals = {};         // "12/5"; shown in place of the difference
    std::string_view prospect = {}; // what the place leads to: "cup", "up", "down"
    bool own = false;
    bool led = false;    // a person leads this club; only in leagues with clubs led by the computer
    bool isGoal = false; // the lowest place that the board of the player's club accepts
};

// A footballer among the best of a competition.
struct RankingLine {
    int rank = 0;
    std::string name = {}, team = {}, icon = {}; // no icon without a team
    std::string face = {};                       // see Faces.h
    int count = 0;                               // number of goals, assists or the like
    bool own = false;
    std::string position = {}; // shown where the player may not know him
};

// A heading for the rows below it: a round, or a group.
struct HeadLine {
    std::string title, note = {};
    bool isGroup = false; // the title is the group's letter
};

// The row of a TableLine: `List<LeagueRow> table{*this, "table"};`, below `LeagueRow { heading: true }`.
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
    RankFX _arrow{rankText, {*this, "up"}, {*this, "down"}};
};

// Explains the colours of a league's table, below it.
class LeagueLegend : public engine::Layout {
public:
    using Layout::Layout;

    void Show(const std::vector<TableLine>& table) {
        auto leadsTo = [&](std::string_view prospect) {
            return std::ranges::find(table, prospect, &TableLine::prospect) != table.end();
        };
        Set("best", leadsTo("cup") ? "cup" : leadsTo("up") ? "up" : "");
        Set("hasLosers", leadsTo("down"));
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
