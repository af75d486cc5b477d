/*
 * Fills a scrolling wall of badge toggles and keeps one selection for all of them. A toggle that
 * is switched on calls ClubBadges::Select, which stores the number, redraws the large icon,
 * refreshes the rows and then tells the owner.
 */
#include "ui/versus/club/VersusClubToggle.h"

#include "data/constants/VersusConst.h"
#include "engine/Random.h"

namespace Kickvale {

namespace {

constexpr const auto& Badges = VersusConst::VERSUS_CLUB_ICONS;

} // namespace

void VersusClubToggle::SetData(int clubId, ClubBadges& badges) {
    // Emptied first, so that SetOn below cannot reach Select while Select is itself refreshing the
    // rows.
    OnChange([](bool) {});
    SetActive(clubId <= std::ssize(Badges));
    if (clubId > std::ssize(Badges)) return;
    portrait.SetPicture(ResPath::CLUB_ICON, Badges[static_cast<size_t>(clubId) - 1]);
    Set("number", clubId);
    SetOn(clubId == badges.Selected());
    OnChange([&badges, clubId](bool isOn) {
        if (isOn) badges.Select(clubId);
    });
}

void ClubGroupItem::Show(ClubBadges* badges, int index) {
    // Row 2 starts from 12 and counts up before each use, so its toggles get 13 to 18.
    int clubId = index * Toggles;
    for (VersusClubToggle& toggle : toggles) toggle.SetData(++clubId, *badges);
}

void ClubBadges::Show(int icon) {
    auto found = std::ranges::find(Badges, icon);
    ShowAt(found == Badges.end() ? 1 : static_cast<int>(found - Badges.begin()) + 1);
}

void ClubBadges::ShowAnyOne() { ShowAt(static_cast<int>(engine::Random::Range(0, std::ssize(Badges))) + 1); }

void ClubBadges::ShowAt(int clubId) {
    // Rounds up to keep a partly filled last row: 13 badges would need (13 + 5) / 6 = 3 rows.
    constexpr size_t Rows = (std::size(Badges) + ClubGroupItem::Toggles - 1) / ClubGroupItem::Toggles;
    clubScroll.SetData(std::vector<ClubBadges*>(Rows, this));
    Select(clubId);
    clubScroll.ScrollTo((clubId - 1) / ClubGroupItem::Toggles);
}

void ClubBadges::Select(int clubId) {
    selectedClubId = clubId;
    clubIcon.SetPicture(ResPath::CLUB_ICON, Icon());
    clubScroll.Refresh();
    if (_handle) _handle();
}

int ClubBadges::Icon() const { return Badges[static_cast<size_t>(selectedClubId) - 1]; }

} // namespace Kickvale
