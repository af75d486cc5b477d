#pragma once

#include "versus/club/VersusDefaultPlayer.h"
#include "versus/club/VersusProgress.h"
#include "versus/club/VersusSquadState.h"

#include <array>

namespace Kickvale {

// A versus club's record, kept from season to season: squad, line-up, and how often it has used each formation. The
// service keeps these records too.
struct VersusClubBase {
    int ClubId = 0; // these two come from the service and are not stored
    int64_t CreateTime = 0;

    std::string Name;
    int Icon = 0, Country = 0, Grade = 0;
    OrderedMap<int, VersusDefaultPlayer> defaultPlayerDict;
    OrderedMap<int, bool> RetiredPlayerDict;
    int FormationId = 0, TacticId = 0;
    OrderedMap<int, int> FormationPosition; // slot to footballer; empty until the owner sets one or a match is played

    // Matches with each formation and tactic (id - 1), by league.
    OrderedMap<int, std::array<int, 10>> FormationStatistics;
    OrderedMap<int, std::array<int, 8>> TaticsStatistics;
    int TreatEffectLeagueRound = 0; // the round for which effects were bought for the squad
    VersusProgress Progress;
    VersusSquadState SquadState;

    // The squad. A newcomer gets the lowest free shirt number.
    VersusDefaultPlayer* GetVersusDefaultPlayer(int playerId);
    const VersusDefaultPlayer* GetVersusDefaultPlayer(int playerId) const;
    bool AddVersusDefaultPlayer(int playerId, int age); // false when he is there already
    std::optional<VersusDefaultPlayer> RemoveVersusDefaultPlayer(int playerId);
    int GenNewNum() const;
    bool IsPlayerInFirstTeam(int playerId) const;
    int GetClubTotalValue() const;
    void CheckPlayerExtraData(); // for a record that came from the service

    // One year later: footballers of 60 retire, and others of 16 to 40 fill the squad up to 18.
    struct Farewells {
        std::vector<std::string> retired; // their names
        std::vector<int> joined;
    };
    Farewells AdjustClubPlayerAge(int added);
    std::vector<std::string> CheckRetiredPlayers();
    std::vector<int> RebornPlayersIfNecessary();

    // Formation and tactic. A club gets better at a formation that it uses often.
    void SaveTatics(int formationId, int tacticId, OrderedMap<int, int> formationPosition);
    void AddFormationAndTaticStatistics(int leagueId); // one match
    void RemoveFormationAndTactic(int leagueId);
    int GetMostUsedFormationId(int leagueId) const;
    int GetMostUsedTaticId(int leagueId) const;
    int GetFormationLevel(int formationId) const;

    // What the owner buys for the coming round. After the last round it is for the first one of the next season.
    void AddHpForNextRound(int round, int playerId, int addHp);
    void AddStatusForNextRound(int round, int playerId, int addStatus);
    void AddInjuredRecoverTimeForNextRound(int round, int playerId, int injuredRecoverTime);
    void CheckResetNextRoundData(int round);

    void Describe(auto& record) {
        record(0, Name)(1, Icon)(2, Country)(3, Grade)(4, defaultPlayerDict)(5, FormationId)(6, TacticId);
        record(7, FormationPosition)(8, RetiredPlayerDict)(9, FormationStatistics)(10, TaticsStatistics);
        record(11, TreatEffectLeagueRound)(12, Progress)(13, SquadState);
    }

private:
    void ForEachPlayer(const auto& change);
    void AddForNextRound(int round, int playerId, int VersusDefaultPlayer::*effect, int amount);
};

} // namespace Kickvale
