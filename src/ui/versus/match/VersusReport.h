#pragma once

#include "ui/widgets/MatchReport.h"
#include "versus/season/VersusSeason.h"

namespace Kickvale {

// A fixture of a versus league for the result sheet. Without a match record it has only the result.
MatchReport ReportOf(const VersusSeason& season, const VersusBattleMiniData& fixture);

} // namespace Kickvale
