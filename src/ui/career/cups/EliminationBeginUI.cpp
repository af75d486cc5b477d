#include "ui/career/cups/EliminationBeginUI.h"

namespace Kickvale {

namespace {

const ScreenEntry<EliminationBeginUI> entry{ScreenIds::EliminationBeginUI};

} // namespace

} // namespace Kickvale
