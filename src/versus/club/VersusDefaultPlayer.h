#pragma once

#include "data/tables/PlayerConfig.h"
#include "framework/Record.h"

namespace Kickvale {

using Tavo::OrderedMap;

// The levels of a footballer's abilities, as the versus records keep them.
using VersusAbilities = OrderedMap<uint8_t, uint8_t>;

// A footballer of a versus club's squad, with a copy of his row: a later player table does not change him.
struct VersusDefaultPlayer {
    int id = 0, Age = 0, Num = 0;
    int Version = 0; // 1 once the members from name_cn on are filled from the player table
    std::string name_cn, name_en;
    uint8_t position = 0;
    VersusAbilities ability;
    uint8_t GrowType = 0, InitAge = 0;
    int AuctionValue = 0, NormalValue = 0;                   // for bids, for the value of the squad
    int AddHp = 0, AddStatus = 0, AddInjuredRecoverTime = 0; // bought for the coming round

    void AddPlayerExtraData(const PlayerConfig* cfg); // does nothing without a row
    std::string GetName() const { return NameOf(id, name_cn, name_en); }
    int GetValue() const;        // in money, at his age
    int GetAuctionValue() const; // in coins

    // For footballers who are in no squad.
    static int GetValueAt(int age, int initAge, int growType, int normalValue);
    static std::string NameOf(int id, const std::string& name_cn, const std::string& name_en);

    void Describe(auto& record) {
        record(0, id)(1, Age)(2, Num)(3, Version)(4, name_cn)(5, name_en)(6, position)(7, ability)(8, GrowType);
        record(9, AuctionValue)(10, InitAge)(11, NormalValue)(12, AddHp)(13, AddStatus)(14, AddInjuredRecoverTime);
    }
};

} // namespace Kickvale
