#include "ui/player/club/ClubUI.h"

#include "competitions/cups/CupBase.h"
#include "data/constants/LangID.h"
#include "data/constants/Vocabulary.h"
#include "world/Club.h"

namespace Kickvale {

namespace {

const ScreenEntry<ClubUI> entry{ScreenIds::ClubUI};

} // namespace

ClubUI::ClubUI()
    : ClubPage(ScreenIds::ClubUI, {ScreenIds::LeagueRankUI, ScreenIds::ClubPlayerUI, ScreenIds::DetailMatchUI}) {}

void ClubUI::OnPropertiesSet() {
    ClubPage::OnPropertiesSet();
    LinkCup(wclRankBtn, LeagueType::WORLD_CUP);
}

// A cup's table is worth showing if the footballer plays in it, or if it has been played before.
bool ClubUI::HasTable(const CupBase& cup) const {
    constexpr int First = 22; // the first World Cup of a career
    const CupSeason& season = *cup.NowSeason;
    if (cup.UserIn()) return true;
    if (cup.Type != LeagueType::WORLD_CUP) return season.SeasonRound > 1;
    return season.SeasonRound > First || (season.SeasonRound == First && season.State == SeasonState::END);
}

void ClubUI::ShowSquad(const ClubBase& club) {
    const std::pair<int, const Text*> lines[] = {{PlayerPositionType::FORWARD_FIELD, &forwardText},
                                                 {PlayerPositionType::MID_FIELD, &midfieldText},
                                                 {PlayerPositionType::BACK_FIELD, &backText},
                                                 {PlayerPositionType::GOAL_KEEPER, &goalkeeperText}};
    for (auto [type, text] : lines)
        text->SetText(Lang::Count(LangID::CountName, int64_t(club.GetPlayerByPositionType(type).size())));
}

} // namespace Kickvale
