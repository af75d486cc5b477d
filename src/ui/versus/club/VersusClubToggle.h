#pragma once

#include "ui/Screens.h"

#include <array>

namespace Kickvale {

class ClubBadges;

// One of the badges that a club can choose.
class VersusClubToggle : public Toggle {
public:
    VersusClubToggle(const Layout& row, std::string_view id) : Toggle(row, id), portrait(row, id) {}

    // Badges count from 1. A number behind the last badge hides it.
    void SetData(int clubId, ClubBadges& badges);

private:
    Image portrait;
};

class ClubGroupItem : public Layout {
public:
    static constexpr std::string_view File = "ClubGroupItem";
    static constexpr int Toggles = 6;
    using Layout::Layout;

    void Show(ClubBadges* badges, int index);

private:
    std::array<VersusClubToggle, Toggles> toggles{{{*this, "toggle1"},
                                                   {*this, "toggle2"},
                                                   {*this, "toggle3"},
                                                   {*this, "toggle4"},
                                                   {*this, "toggle5"},
                                                   {*this, "toggle6"}}};
};

// The wall of all badges, `clubScroll`, and the chosen one large beside the name, `clubIcon`.
class ClubBadges {
public:
    explicit ClubBadges(const Layout& screen) : clubScroll(screen, "clubScroll"), clubIcon(screen, "clubIcon") {}

    // Called at every opening. Chooses the first badge when there is none with this icon.
    void Show(int icon);
    void ShowAnyOne();
    void ShowAt(int clubId);

    int Selected() const { return selectedClubId; }
    void Select(int clubId);
    int Icon() const;
    void OnSelect(std::function<void()> handle) { _handle = std::move(handle); }

private:
    List<ClubGroupItem> clubScroll;
    Image clubIcon;
    int selectedClubId = 1;
    std::function<void()> _handle;
};

} // namespace Kickvale
