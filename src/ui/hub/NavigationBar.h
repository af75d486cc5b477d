#pragma once

#include "ui/Screens.h"

namespace Kickvale {

// The bar below the pages of a mode. It alone changes them. Each mode's own bar says which there are.
class NavigationBar : public Panel<> {
protected:
    struct Tab {
        std::string_view button, screen;
        bool (*mayOpen)() = nullptr;        // says why not; null: always
        std::any (*properties)() = nullptr; // what the page is told
    };
    NavigationBar(std::string_view id, std::string_view home, std::vector<Tab> tabs);

    void OnPropertiesSet() override;
    void Go(std::string_view screen); // as if its tab had been pressed

    static bool HasClub(); // in a career

private:
    void Press(const Tab& tab);
    void Open(const Tab& tab);
    const Tab& Find(std::string_view screen) const;
    void ShowCurrent();

    const std::string_view _home;
    const std::vector<Tab> _tabs;
    std::string_view curPanel;
};

} // namespace Kickvale
