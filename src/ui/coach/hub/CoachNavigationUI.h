#pragma once

#include "ui/guide/NavigationBar.h"

namespace Kickvale {

// The bar below the pages of the coach's career.
class CoachNavigationUI : public NavigationBar {
public:
    CoachNavigationUI();

private:
    static bool MayDeal(); // otherwise a message says why not
};

} // namespace Kickvale
