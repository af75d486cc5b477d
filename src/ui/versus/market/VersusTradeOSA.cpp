/*
 * Draws a row of the auctions from the footballer, the leading club and the time left.
 * VersusBidder first works out who leads, and the marks and prices of the row depend on whether
 * that is the user. A touch only sends an event with the id.
 */
#include "ui/versus/market/VersusTradeOSA.h"

#include "data/common/StringUtil.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/Countdown.h"
#include "versus/market/VersusMarket.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

VersusBidder::VersusBidder(const VersusMarketPlayer& player) {
    const VersusUser& user = VersusUser::Instance();
    // Id 0 means that nobody has bid, so it is ruled out first. Otherwise a user whose club id is
    // 0 would seem to lead every auction without a bid.
    isUser = player.AuctionClubId != 0 && player.AuctionClubId == user.ClubId();
    const VersusMarketNpcClub* club = VersusMarket::Instance().GetNpcClub(player.AuctionClubId);
    if (isUser) name = user.ClubName(), icon = BadgePath(user.ClubIconAsInt());
    else if (club) name = club->Name, icon = BadgePath(club->Icon);
}

void VersusTradeOSA::Show(const VersusMarketPlayer& player, int) {
    VersusBidder bidder(player);
    FootballerLine footballer = FootballerOf(player.PlayerId, player.Age, bidder.icon);
    // Time past the end counts as 0: an end of 100 at time 130 gives 0, not -30.
    int64_t left = std::max<int64_t>(player.EndTime - VersusMarket::GetTime(), 0);
    Set("own", bidder.isUser);
    // Being outbid needs an own earlier bid, so auctions that the user never entered are not
    // marked.
    Set("outbid", player.UserAuctionCount > 0 && !bidder.isUser);
    Set("lacking", VersusUser::Instance().ShowCoin() < player.NextAuctionPrice());
    Set("late", left < VersusMarketPlayer::LastMinute);
    face.SetPicture(footballer.face);
    nameText.SetText(footballer.name);
    nameText.Set("note", footballer.brief);
    scoreText.SetText(player.TotalScore);
    clubIcon.SetPicture(bidder.icon);
    // The leader sees his own bid, anyone else the price of the next one. With a bid of 100 and a
    // next price of 110, the leader reads 100, while the others read 110 and find the 100 in the
    // note set below.
    priceText.SetText(StringUtil::MoneyToString(bidder.isUser ? player.AuctionPrice : player.NextAuctionPrice()));
    nowText.Set("bid", bidder.isUser || bidder.name.empty() ? "" : StringUtil::MoneyToString(player.AuctionPrice));
    endTimeText.SetText(Countdown::Format(left));
    // Only the id is captured, so the action does not depend on the row's data staying in place.
    Button(Item()).OnClick([id = player.PlayerId] { EventManager::Dispatch(EventConfig::VersusMarketPlayer, id); });
}

} // namespace Kickvale
