#pragma once

#include "ui/widgets/MatchReport.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// A fixture of a versus league as the sheet of a match shows it. Of some only the result is known here.
MatchReport ReportOf(const VersusSeason& season, const VersusBattleMiniData& fixture);

} // namespace Kickvale
