#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The bar below the pages of a mode, which opens and closes them. Each mode's own bar lists its pages.
class NavigationBar : public Panel<> {
protected:
    struct Tab {
        std::string_view button, screen;
        bool (*mayOpen)() = nullptr;        // false: the page stays closed, and a message says why; null: always opens
        std::any (*properties)() = nullptr; // properties for the page
    };
    NavigationBar(std::string_view id, std::string_view home, std::vector<Tab> tabs);

    void OnPropertiesSet() override;
    void Press(std::string_view screen); // the tab of a page: plays its sound, if the page may open
    void Go(std::string_view screen);    // opens a page in any case, without a sound

    static bool HasClub(); // for careers: says so if the player has no club

private:
    void Open(const Tab& tab);
    const Tab& Find(std::string_view screen) const;
    void ShowCurrent();

    const std::string_view _home;
    const std::vector<Tab> _tabs;
    std::string_view curPanel;
};

} // namespace Kickvale
