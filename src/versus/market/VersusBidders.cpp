/*
 * Plans the bids of computer clubs and hands them out when due, working directly on the club map
 * that the constructor was given. A club holds at most one plan, and a NextAuctionTime of 0 marks
 * it as idle; PlanBid chooses at random among the idle ones. TakeDue makes the clubs of due bids
 * idle again, so its caller has to carry out the returned bids or they are lost.
 */
#include "versus/market/VersusBidders.h"

#include "data/common/Names.h"
#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Random.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using engine::Random;

namespace {

// The end is exclusive, as in Random::Range, so ids run from 40 to 99.
constexpr int FirstNpcClub = 40, EndOfNpcClubs = 100;

// Clubs of the computer want stars, footballers better than the player's best man for the position, and young ones who
// can become stars.
bool AttractsBids(const VersusMarketPlayer& player) {
    constexpr int StarScore = 80, OldestWanted = 30, StarToCome = 82;
    const PlayerConfig* row = FindConfig<PlayerConfigTable>(player.PlayerId);
    const VersusClubBase* users = VersusUser::Instance().MyClubBase;
    if (!row || !users) return false;
    if (player.Age <= OldestWanted) {
        if (player.TotalScore >= StarScore) return true;
        VersusClub club;
        club.Init(*users);
        int ownScore = 0;
        const VersusPlayer* own = club.GetTopClubPlayerByPosition(row->position, ownScore);
        // An equal score is enough to attract bids. When the player has nobody for the position,
        // chance decides, one in two.
        if (own ? ownScore <= player.TotalScore : Random::Range(0, 2) == 0) return true;
    }
    return player.Age < player.BestAge && VersusMarketPlayer::GetScore(*row, player.BestAge) >= StarToCome;
}

} // namespace

void VersusBidders::InitNpcClub(int count) {
    const auto& icons = VersusConst::VERSUS_CLUB_ICONS;
    for (int i = 0; i < count; ++i) {
        int id = Random::Range(FirstNpcClub, EndOfNpcClubs);
        // A drawn id that already exists uses up its turn, so fewer clubs than count may come, but
        // no existing plan is overwritten.
        if (_clubs.contains(id)) continue;
        int icon = icons[static_cast<size_t>(Random::Range(0, static_cast<int>(icons.size())))];
        _clubs[id] = {id, icon, RandomNameLogic::GetOneClubName()};
    }
}

VersusMarketNpcClub* VersusBidders::GetARandNpcClub() {
    std::vector<VersusMarketNpcClub*> idle;
    for (VersusMarketNpcClub& club : _clubs.Values())
        if (club.NextAuctionTime == 0) idle.push_back(&club);
    return idle.empty() ? nullptr : idle[static_cast<size_t>(Random::Range(0, static_cast<int>(idle.size())))];
}

void VersusBidders::PlanBid(int playerId, int64_t time) {
    VersusMarketNpcClub* club = GetARandNpcClub();
    if (!club) return;
    club->NextAuctionTime = time;
    club->NextAuctionPlayerID = playerId;
}

void VersusBidders::PlanFirstBids(std::span<const VersusMarketPlayer> offers, int64_t now) {
    constexpr int SoonestBid = 3, LatestBid = 240, LeastPicks = 4, MostPicks = 7;
    if (offers.empty()) return;
    for (int picks = Random::Range(LeastPicks, MostPicks + 1); picks > 0;) {
        auto fromTheEnd = static_cast<size_t>(Random::Range(0, static_cast<int>(offers.size())));
        // The same footballer can be drawn again, and then several clubs may plan bids for him.
        const VersusMarketPlayer& player = offers[offers.size() - 1 - fromTheEnd];
        bool isWanted = AttractsBids(player);
        if (isWanted) PlanBid(player.PlayerId, now + Random::Range(SoonestBid, LatestBid));
        // An unwanted footballer uses up a pick in 61 of 100 cases, those with remainders 3 to 7,
        // so the loop comes to an end even when nobody attracts bids.
        if (isWanted || Random::Range(0, 100) % 8 >= 3) --picks;
    }
}

std::vector<VersusBidders::Bid> VersusBidders::TakeDue(int64_t now) {
    std::vector<Bid> due;
    for (VersusMarketNpcClub& club : _clubs.Values()) {
        if (club.NextAuctionTime < 1 || club.NextAuctionTime > now) continue;
        due.push_back({club.ClubId, club.NextAuctionPlayerID, club.NextAuctionTime});
        club.NextAuctionTime = 0;
        club.NextAuctionPlayerID = 0;
    }
    return due;
}

void VersusBidders::MoveBack(int64_t seconds) {
    // The floor of 1 keeps the plan alive, because 0 would mean idle: a bid at 50 moved back by 80
    // seconds lands on 1 and is simply due.
    for (VersusMarketNpcClub& club : _clubs.Values())
        if (club.NextAuctionTime > 0) club.NextAuctionTime = std::max<int64_t>(club.NextAuctionTime - seconds, 1);
}

} // namespace Kickvale
