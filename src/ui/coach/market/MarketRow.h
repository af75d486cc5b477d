#pragma once

#include "ui/Screens.h"

namespace Kickvale {

class CoachNPCPlayer;
struct PlayerDeal;

// A footballer on the market, as its lists show him.
struct MarketLine {
    explicit MarketLine(const CoachNPCPlayer& player);
    explicit MarketLine(const PlayerDeal& deal); // with the price that is asked

    int player = 0, club = 0, position = 0, score = 0, form = 0;
    int64_t price = 0;
    std::string face, name, note, clubIcon, positionName; // the note is his club, where a list says nothing else
    std::string buyerIcon = {}; // only in deals between two other clubs
    bool own = false;
    std::string_view kind = {}; // "squad", "deals", or empty for any other list

    std::string_view action = {}; // what a touch leads to: "buy", "talk", "sell", "keep"; or how it went: "yes", "no"
    bool isTooExpensive = false;  // the coach's club cannot pay the price
    std::function<void()> act = {};
};

// A line for each deal whose footballer is still known.
std::vector<MarketLine> LinesOf(const std::vector<PlayerDeal*>& deals, MarketLine (*line)(const PlayerDeal& deal));

// Sorts by the column that is selected in the head, then by the footballers' ids.
void SortBy(const TableHead& head, std::vector<MarketLine>& lines);

class MarketRow : public Layout {
public:
    static constexpr std::string_view File = "MarketRow";
    using Layout::Layout;

    void Show(const MarketLine& line, int);

private:
    Image face{*this, "face"}, clubIcon{*this, "clubIcon"}, buyerIcon{*this, "buyerIcon"};
    Text positionText{*this, "positionText"}, nameText{*this, "nameText"}, scoreText{*this, "scoreText"},
        priceText{*this, "priceText"};
    Button btn{*this, "btn"};
};

} // namespace Kickvale
