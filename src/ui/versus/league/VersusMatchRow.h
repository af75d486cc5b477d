#pragma once

#include "ui/Screens.h"
#include "ui/widgets/FixtureView.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// A fixture of a versus league. Once it was played a touch leads to its sheet, before that to the opponent.
struct VersusMatchLine {
    const VersusSeason* season = nullptr;
    const VersusBattleMiniData* battle = nullptr;
    bool isOneClubs = false; // among those of the user's club, so that none has to stand out
    std::string when = {};   // it was played, below the score
};

class VersusMatchRow : public FixtureRow {
public:
    static constexpr std::string_view File = "VersusMatchRow";
    using FixtureRow::FixtureRow;

    void Show(const VersusMatchLine& match, int index);
};

} // namespace Kickvale
