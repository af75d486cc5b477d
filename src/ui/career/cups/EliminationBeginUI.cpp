#include "ui/career/cups/EliminationBeginUI.h"

namespace Kickvale {

namespace {

const ScreenEntry<EliminationBeginUI> entry{ScreenIds::EliminationBeginUI};

} // namespace

EliminationBeginUI::EliminationBeginUI() {}

} // namespace Kickvale
