#pragma once

#include "coach/world/FirstTeam.h"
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
    std::string face, name, note, clubIcon, positionName; // the note is his club, unless there is more to say
    bool own = false;
    std::string_view kind = {}; // of the list, as the row knows it

    std::string_view action = {}; // what a touch leads to: "buy", "talk", "sell", "keep"; or how it went: "yes", "no"
    bool isShort = false;         // the club cannot pay him
    bool isDeaf = false;          // to a coach of so little charm
    int gain = 0;                 // what his deal would bring the eleven, or cost it
    std::string rival = {};       // over whom, if anybody is at home there; or who would play instead, how well
    std::string place = {};       // where they would play
    void SetGain(const FirstTeam::Rival& rival, int sign); // 1 for somebody who comes, -1 for one who goes
    std::function<void()> act = {};
};

// A line for each deal, unless nobody knows any more whom it is about.
std::vector<MarketLine> LinesOf(const std::vector<PlayerDeal*>& deals, MarketLine (*line)(const PlayerDeal& deal));

// The way back for one of his own whom nobody has bought yet: he is asked first.
void AskToTakeBack(int dealId);

// By the column that the head is sorted by, and within it by their ids.
void SortBy(const TableHead& head, std::vector<MarketLine>& lines);

class MarketRow : public Layout {
public:
    static constexpr std::string_view File = "MarketRow";
    using Layout::Layout;

    void Show(const MarketLine& line, int);

private:
    Image face{*this, "face"}, clubIcon{*this, "clubIcon"};
    Text positionText{*this, "positionText"}, nameText{*this, "nameText"}, scoreText{*this, "scoreText"},
        priceText{*this, "priceText"};
    Button btn{*this, "btn"};
};

} // namespace Kickvale
