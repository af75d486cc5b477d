#pragma once

#include "ui/guide/NavigationBar.h"

namespace Kickvale {

// The bar below the pages of the coach's career.
class CoachNavigationUI : public NavigationBar {
public:
    CoachNavigationUI();

private:
    void OnPropertiesSet() override;
    void ShowNews(); // a dot when an offer waits for an answer
};

} // namespace Kickvale
