#pragma once

#include "competitions/cups/CupTeam.h"
#include "competitions/worldcup/WCLNPCPlayer.h"
#include "data/tables/WorldCupConfig.h"
#include "framework/OrderedMap.h"
#include "framework/Singleton.h"

#include <deque>
#include <unordered_map>

namespace Kickvale {

// Owns the squads of the national teams that are in the current or last world cup.
class WCLNpcPlayerManager : public Tavo::Singleton<WCLNpcPlayerManager> {
public:
    // Gives each of these teams its footballers. The user takes the place of the one whose shirt number he has.
    void AddNPCPlayers(const Tavo::OrderedMap<int, WCLTeam>& teams);
    void Clear(); // also empties the national teams' squads
    void Logout() { Clear(); }

    WCLNPCPlayer* GetNpcPlayer(int id) const;

private:
    struct Footballer {
        explicit Footballer(const WorldCupPlayerConfig& row);
        PlayerConfig config; // the row in the form that clubs' footballers have
        WCLNPCPlayer player;
    };
    std::deque<Footballer> _players; // in the order of the table; their addresses never change
    std::unordered_map<int, WCLNPCPlayer*> _dic;
};

} // namespace Kickvale
