#pragma once

#include "data/common/ScreenProperties.h"
#include "framework/EventManager.h"
#include "framework/Singleton.h"
#include "versus/market/VersusMarketPlayer.h"

#include <any>
#include <deque>

namespace Kickvale {

struct VersusTradeSuccessProperties {
    VersusMarketPlayer tradePlayer;
};

// The round and the rank that the player saw last.
struct VersusNewsProperties {
    int round = 0, rank = 0;
};

// Shows what has happened in the versus mode, one screen after another. A closed one raises "ShowNextBattleEndUI".
class VersusBattleResultUIManager : public Tavo::Singleton<VersusBattleResultUIManager> {
public:
    // When the mode is entered, and when it is left.
    void Init();
    void Logout();

    void ShowNews(const VersusNewsProperties& seen); // several rounds were played while he was away
    void ShowHonorGetUI(std::vector<int> honorIdList);
    void AddSeasonBegin(SeasonBeginType type);
    void ShowTradePlayer(const VersusMarketPlayer& player); // he has joined the squad
    void ShowSeasonEndUI();
    void ShowRetired(const std::vector<std::string>& names);
    bool IsShowing() const { return !_opened.empty(); }

private:
    void Add(std::string_view screenId, std::any properties = {}, bool interrupts = true);
    void ShowNextUI(bool interrupts = false); // `interrupts`: the player was busy with something else

    std::deque<std::pair<std::string_view, std::any>> _list;
    std::string_view _opened; // empty while nothing of it is open
    Tavo::EventListeners _events;
};

} // namespace Kickvale
