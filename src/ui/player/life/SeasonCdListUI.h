/*
 * Declares the page that lists the rests between seasons, together with the row type its list is
 * made of.
 */
#pragma once

#include "data/tables/LeagueConfig.h"
#include "ui/Screens.h"

namespace Kickvale {

class SeasonCdRow : public Layout {
public:
    static constexpr std::string_view File = "SeasonCdRow";
    using Layout::Layout;

    // The pointer must not be null, because it is read unchecked; the index is not used.
    void Show(const SeasonCDConfig* rest, int index);

private:
    Text seasonText{*this, "seasonText"}, lengthText{*this, "lengthText"}, canClearText{*this, "canClearText"};
};

// How long the career rests after each season.
class SeasonCdListUI : public Panel<> {
public:
    SeasonCdListUI();

private:
    void OnPropertiesSet() override;

    List<SeasonCdRow> list{*this, "list"};
    Button confirmBtn{*this, "confirmBtn"};
};

} // namespace Kickvale
