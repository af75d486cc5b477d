#include "ui/common/GalleryUI.h"

#include "data/common/Tips.h"

namespace Kickvale {

namespace {

const ScreenEntry<GalleryUI> entry{"GalleryUI", [] { return GalleryProperties{0}; },
                                   [] { return GalleryProperties{1}; }};

constexpr std::string_view names[] = {"Harbour Rovers",   "Northgate",  "Port Vell",  "Saint Orme",
                                      "Redmoor Athletic", "Lakeside",   "Old Quarry", "Vale United",
                                      "Westbridge",       "Ironfield",  "Kings Mere", "Ashcombe Town",
                                      "Millhaven",        "Brackwater", "Thornwick"};

} // namespace

void GalleryRow::Show(const GalleryClub& club, int index) {
    stripe.Set("odd", index % 2 == 1);
    stripe.Set("own", club.own);
    rankText.SetText(club.rank);
    clubIcon.SetPicture(ResPath::CLUB_ICON, club.badge);
    clubName.SetText(club.name);
    differenceText.SetText((club.difference > 0 ? "+" : "") + std::to_string(club.difference));
    scoreText.SetText(club.points);
}

GalleryUI::GalleryUI() : Panel("GalleryUI") {
    tabs.OnSelect([this](int index) {
        clubPage.SetActive(index == 0);
        partsPage.SetActive(index == 1);
    });
    nextBtn.OnClick([] { ErrorTips::Show("Next round"); });
}

void GalleryUI::OnPropertiesSet() {
    std::vector<GalleryClub> clubs;
    for (int i = 0; i < int(std::size(names)); ++i)
        clubs.push_back({i + 1, 101101 + i, 62 - 3 * i, 31 - 4 * i, std::string(names[i]), i == 3});
    table.SetData(std::move(clubs));
    tactic.SetOptions({{"Balanced", "Sprites/Dropdown/Dropdown0"},
                       {"Counter-attack", "Sprites/Dropdown/Dropdown1"},
                       {"Possession", "Sprites/Dropdown/Dropdown0"}});
    tabs.Select(Properties().page);
}

} // namespace Kickvale
