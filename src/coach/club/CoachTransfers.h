#pragma once

#include <cstdint>

namespace Kickvale {

class CoachNPCPlayer;
class CoachUserClubManager;
struct PlayerDeal;

// How the coach buys and sells footballers, and how his scouts find them.
class CoachTransfers {
public:
    explicit CoachTransfers(CoachUserClubManager& clubs) : _clubs(clubs) {}

    bool MayDeal() const; // he has a club, and his career is not over

    // Buys a footballer who is on offer; false when one of the clubs cannot or will not.
    bool DoPlayerDeal(PlayerDeal& deal);

    // The scouts look for footballers who are not on offer. 0 stands for any.
    void DoScoutsSearch(int position, int scoreMin, int scoreMax, int64_t priceMax, int showType);

    // A talk with a footballer whom the scouts have found: his chance to agree, and what follows. The player sees only the
    // class of the chance, a MarketTalkSuccessProbabilityType.
    int GetMarketTalkSuccessProbabilityType(const CoachNPCPlayer* player) const;
    int GetMarketTalkSuccessP(const CoachNPCPlayer* player, int64_t talkPrice) const;
    bool MarketTalkSuccess(PlayerDeal& deal, int64_t talkPrice); // false when one of the clubs refuses
    void MarketTalkFail(const PlayerDeal& deal);

    // A coach who sells too many footballers is dismissed.
    void SellPlayer(int playerId, int64_t price);
    bool WouldSaleCostJob(int playerId) const;

private:
    bool CanBuy(int64_t price) const;

    CoachUserClubManager& _clubs;
};

} // namespace Kickvale
