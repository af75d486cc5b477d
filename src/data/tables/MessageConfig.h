#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// Templates of messages. One of those that fit is drawn; when none fits, there is no message.

// After a match.
struct BattleMessageConfig : BaseConfig {
    int TriggerType = 0;      // BattleMessageTriggerType
    int BattleResultType = 0; // 1, 0, -1; 99 stands for any result
    int MinCount = 0, MaxCount = 0;
    TextKey Lang;

    void Describe(auto& row) {
        row("id", id)("TriggerType", TriggerType)("BattleResultType", BattleResultType)("MinCount", MinCount);
        row("MaxCount", MaxCount)("Lang", Lang);
    }
};
class BattleMessageConfigTable : public IdentityConfigTable<BattleMessageConfig> {
public:
    // A footballer who has played for his country gets one that names no club.
    const BattleMessageConfig* GetRandConfig(int triggerType, int battleResultType, int count,
                                             bool isForClub = true) const {
        return Draw([=](const auto& row) {
            return row.TriggerType == triggerType && row.MinCount <= count && count <= row.MaxCount &&
                   (row.BattleResultType == 99 || row.BattleResultType == battleResultType) &&
                   (isForClub || row.Lang().find("{club}") == std::string::npos);
        });
    }
    const BattleMessageConfig* GetRandConfigByTriggerType(int triggerType) const {
        return Draw([=](const auto& row) { return row.TriggerType == triggerType; });
    }
};

struct ContractMessageConfig : BaseConfig {
    int TriggerType = 0; // ContractMessageTriggerType
    int MinCount = 0, MaxCount = 0;
    TextKey Lang;

    void Describe(auto& row) {
        row("id", id)("TriggerType", TriggerType)("MinCount", MinCount)("MaxCount", MaxCount)("Lang", Lang);
    }
};
class ContractMessageConfigTable : public IdentityConfigTable<ContractMessageConfig> {
public:
    const ContractMessageConfig* GetRandConfig(int triggerType, int count) const {
        return Draw([=](const auto& row) {
            return row.TriggerType == triggerType && row.MinCount <= count && count <= row.MaxCount;
        });
    }
    const ContractMessageConfig* GetRandConfigByTriggerType(int triggerType) const {
        return Draw([=](const auto& row) { return row.TriggerType == triggerType; });
    }
};

// After a round of the continental cup.
struct ChampionsLeagueMessageConfig : BaseConfig {
    int RoundType = 0; // ChampionsLeagueRoundType
    int IsUpgrade = 0;
    TextKey Lang;

    void Describe(auto& row) { row("id", id)("RoundType", RoundType)("IsUpgrade", IsUpgrade)("Lang", Lang); }
};
class ChampionsLeagueMessageConfigTable : public IdentityConfigTable<ChampionsLeagueMessageConfig> {
public:
    const ChampionsLeagueMessageConfig* GetRandConfig(int roundType, int isUpgrade) const {
        return Draw([=](const auto& row) { return row.RoundType == roundType && row.IsUpgrade == isUpgrade; });
    }
};

// News of the world, each for a certain day.
struct WorldMessageConfig : BaseConfig {
    TextKey Content;
    int64_t Time = 0; // the last moment at which it is told

    void Describe(auto& row) { row("id", Byte(id))("Content", Content)("Time", Time); }
};
class WorldMessageConfigTable : public IdentityConfigTable<WorldMessageConfig> {};

} // namespace Kickvale
