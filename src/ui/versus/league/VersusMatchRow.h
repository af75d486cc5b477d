#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// A fixture of a versus league. When it was played, a touch opens its result; before that it shows the opponent.
struct VersusMatchLine {
    const VersusSeason* season = nullptr;
    const VersusBattleMiniData* battle = nullptr;
    bool isOneClubs = false; // all rows are of one club, so that none is marked
    std::string when = {};   // its hour or its day; shown below the score
};

class VersusMatchRow : public FixtureRow {
public:
    static constexpr std::string_view File = "VersusMatchRow";
    using FixtureRow::FixtureRow;

    void Show(const VersusMatchLine& match, int index);
};

} // namespace Kickvale
