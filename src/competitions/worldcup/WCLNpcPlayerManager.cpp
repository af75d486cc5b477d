/*
 * Builds the squads of a world cup from the table of footballers. AddNPCPlayers drops the former
 * squads first, then makes a footballer for each row whose team takes part and gives his address
 * to both the id map and the team. These are plain pointers into the deque, so Clear empties their
 * holders before it.
 */
#include "competitions/worldcup/WCLNpcPlayerManager.h"

#include "competitions/worldcup/NationalTeamManager.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

PlayerConfig ToPlayerConfig(const WorldCupPlayerConfig& row) {
    PlayerConfig config;
    config.id = row.id;
    config.name_cn = row.name_cn;
    config.name_en = row.name_en;
    config.Num = row.num;
    config.position = row.position;
    config.abilities = row.abilities;
    config.Price = row.price;
    return config;
}

} // namespace

// The player is built from config, which therefore has to stay declared before him.
WCLNpcPlayerManager::Footballer::Footballer(const WorldCupPlayerConfig& row)
    : config(ToPlayerConfig(row)), player(config, row.national) {}

void WCLNpcPlayerManager::AddNPCPlayers(const Tavo::OrderedMap<int, WCLTeam>& teams) {
    engine::Log("WCL NPC Player Manager Init: {}", teams.size());
    Clear();
    CareerPort& user = CareerPort::Current();
    for (const WorldCupPlayerConfig& row : ConfigList<WorldCupPlayerConfigTable>()) {
        NationalTeam* team = NationalTeamManager::Instance().GetNationalTeam(row.national);
        // A repeated id is skipped too, as the map could not hold its second footballer.
        if (!team || !teams.contains(row.national) || _dic.contains(row.id)) continue;
        // No footballer is made for this row, so GetNpcPlayer returns null for its id. Without a
        // user model the row's own footballer plays.
        if (row.national == user.NationTeamId() && row.num == user.NationNum() && user.Model()) {
            team->AddUserBySave(*user.Model());
            continue;
        }
        WCLNPCPlayer& player = _players.emplace_back(row).player;
        _dic.emplace(row.id, &player);
        team->Players.push_back(&player);
    }
    engine::Log("WCL NPC Player Manager Init Finished: {}", _dic.size());
}

void WCLNpcPlayerManager::Clear() {
    NationalTeamManager::Instance().ClearAllPlayers();
    _dic.clear();
    _players.clear();
}

WCLNPCPlayer* WCLNpcPlayerManager::GetNpcPlayer(int id) const {
    auto found = _dic.find(id);
    return found == _dic.end() ? nullptr : found->second;
}

} // namespace Kickvale
