#pragma once

#include "ui/Screens.h"
#include "ui/widgets/RedPointTrigger.h"

#include <array>

namespace Kickvale {

// The bar below the pages of the footballer's career. It alone changes them.
class NavigationUI : public Panel<> {
public:
    NavigationUI();

private:
    struct Tab {
        Button button;
        std::string_view screen;
        bool (NavigationUI::*mayOpen)(); // null: always
    };

    void OnPropertiesSet() override;
    void Press(const Tab& tab);
    void Open(std::string_view screen);
    void ShowCurrent();
    void RefreshRedPoints();
    void RefreshTrainTip();

    // What must be so before a page opens. Whoever cannot open one is told why.
    bool HasSeenClub();
    bool HasClub();

    const std::array<Tab, 5> _tabs{{
        {{*this, "userBtn"}, ScreenIds::UserUI, &NavigationUI::HasSeenClub},
        {{*this, "trainBtn"}, ScreenIds::TrainUI, &NavigationUI::HasSeenClub},
        {{*this, "mainBtn"}, ScreenIds::MainUI, nullptr},
        {{*this, "clubBtn"}, ScreenIds::ClubUI, &NavigationUI::HasClub},
        {{*this, "honorBtn"}, ScreenIds::HonorUI, nullptr},
    }};
    RedPointTrigger userRedPoint{{*this, "userBtn/badge"}}, trainRedPoint{{*this, "trainBtn/badge"}},
        honorRedPoint{{*this, "honorBtn/badge"}};
    Text trainPointTip{*this, "trainPointTip"};

    std::string_view curPanel = ScreenIds::MainUI;
    Tween trainArrowTween;
};

} // namespace Kickvale
