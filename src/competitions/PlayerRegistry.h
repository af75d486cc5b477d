#pragma once

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"

#include <deque>
#include <unordered_map>

namespace Kickvale {

// Owns every footballer of the computer in a career's world, one for each row of the footballer table.
template <class Player>
class PlayerRegistry {
public:
    void Init() {
        Clear();
        for (const PlayerConfig& row : ConfigList<PlayerConfigTable>())
            if (!_dic.contains(row.id)) _dic.emplace(row.id, &_players.emplace_back(row));
    }
    void Clear() {
        _dic.clear();
        _players.clear();
    }

    Player* GetNpcPlayer(int id) const {
        auto found = _dic.find(id);
        return found == _dic.end() ? nullptr : found->second;
    }
    const std::deque<Player>& GetPlayers() const { return _players; }

protected:
    std::deque<Player> _players; // in the order of the table; their addresses never change

private:
    std::unordered_map<int, Player*> _dic;
};

} // namespace Kickvale
