/*
 * Presents one footballer who has joined: the trade data gives score and best age, FootballerOf
 * gives name and note, and the player's own club gives the shirt. Setting the properties fills the
 * panel; showing it starts the lights and tells the market that this footballer has been seen.
 */
#include "ui/versus/market/VersusTradeSuccUI.h"

#include "ui/versus/VersusFootballers.h"
#include "versus/market/VersusMarket.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

// The last footballer of the sample club.
std::optional<VersusTradeSuccessProperties> Newcomer() {
    const VersusClubBase* club = VersusUser::Instance().MyClubBase;
    if (!club || club->defaultPlayerDict.empty()) return std::nullopt;
    // std::prev needs a non-empty dictionary, which the check above ensures.
    const VersusDefaultPlayer& player = std::prev(club->defaultPlayerDict.end())->second;
    return VersusTradeSuccessProperties{VersusMarketPlayer(player.id, player.Age, 0)};
}

const ScreenEntry<VersusTradeSuccUI> entry{ScreenIds::VersusTradeSuccUI, Newcomer};

} // namespace

void VersusTradeSuccUI::OnPropertiesSet() {
    const VersusMarketPlayer& player = Properties().tradePlayer;
    const VersusUser& user = VersusUser::Instance();
    // Only the shirt number depends on this lookup: without a club, or when the club doesn't list
    // the footballer, the shirt gets 0.
    const VersusDefaultPlayer* member =
        user.MyClubBase ? user.MyClubBase->GetVersusDefaultPlayer(player.PlayerId) : nullptr;
    FootballerLine footballer = FootballerOf(player.PlayerId, player.Age, "");
    Set("name", footballer.name);
    Set("note", footballer.note);
    Set("score", int64_t{player.TotalScore});
    Set("bestAge", int64_t{player.BestAge});
    shirt.Show("Sprites/ClubShirt/" + user.ClubIcon(), footballer.name, member ? member->Num : 0);
}

void VersusTradeSuccUI::OnShown() {
    lights.Begin();
    VersusMarket::Instance().SetSeen(Properties().tradePlayer.PlayerId);
}

} // namespace Kickvale
