#pragma once

#include "framework/Singleton.h"
#include "persistence/IRecord.h"
#include "persistence/records/PlayerDeal.h"

#include <map>
#include <vector>

namespace Kickvale {

class CoachClub;
class CoachNPCPlayer;

// The transfer market of the coach's world: footballers on offer, those whom the user's scouts found, and those who are
// sold and wait for a transfer window.
class MarketManager : public Tavo::Singleton<MarketManager>, public IRecord {
public:
    MarketManager();

    // Init makes the first offers of a new world.
    void Init();
    void Logout();

    // Deals. A new one replaces the last one of the same footballer.
    PlayerDeal& CreateDeal(int type, CoachNPCPlayer& player, int64_t price);
    PlayerDeal* GetDeal(int id); // null once it is closed
    void CloseDeal(int dealId);
    void CallBackClubDeals(int clubId); // closes its offers, and what the scouts found there

    // After a failed talk the footballer stays in the scouts' list until they search again.
    void TalkFail(int dealId);
    void ClearAllScouts();

    // Lists, the oldest deal first: offers, the last finds of the scouts, and sold footballers who have not moved yet.
    std::vector<PlayerDeal*> GetDealList();
    std::vector<PlayerDeal*> GetScoutsList();
    std::vector<PlayerDeal*> GetClubInDealList(int clubId);
    std::vector<PlayerDeal*> GetOtherClubInDealList(int exceptClubId);
    std::vector<PlayerDeal*> GetRandDealByScoreRange(int minScore, int maxScore); // offers with such a footballer

    // How many footballers a club offers, and by how many its squad grows when all who are sold have moved.
    int GetClubShelvesPlayerCount(int clubId) const;
    int GetClubInDealPlayerCount(int clubId) const;

    // Time.
    void TriggerWindowPeriod();          // every day of a transfer window: footballers arrive at their new clubs
    void TriggerBuyPlayerInTradingDay(); // 1 July and 1 January
    void OnTimeChange();                 // after every turn: the clubs of the computer trade

    // When the user opens the market: the scouts' finds get today's prices, and if there are few offers, clubs of the
    // computer make new ones.
    void CheckShelvePlayerList();

    bool LoadData() override;
    void Save() override;

private:
    std::vector<PlayerDeal*> Select(const auto& test);
    bool Arrive(const PlayerDeal& deal); // false when the footballer must wait
    void TriggerClubBuyPlayer();
    void UpdateScoutsPrices();

    int _dealIndex = 0;             // the last id: none is given twice in a career
    std::map<int, PlayerDeal> _dic; // all but the closed ones
    std::vector<int> _scoutsList;   // ids of the last finds
};

} // namespace Kickvale
