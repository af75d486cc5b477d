#pragma once

#include "ui/widgets/MatchReport.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// A fixture of a versus league as the sheet of a match shows it. It needs the full record of the match.
MatchReport ReportOf(const VersusSeason& season, const VersusBattleMiniData& fixture);

} // namespace Kickvale
