#pragma once

#include "data/constants/Vocabulary.h"
#include "data/tables/ClubConfig.h"
#include "match/BattleClub.h"

#include <array>
#include <span>
#include <vector>

namespace Kickvale {

// Chooses a formation, one of the club's first three that its men can fill, and then a man for each position. Stronger
// men have better chances, and the user's footballer has by far the best.
class FormationHelper {
public:
    static constexpr int BACKUP_FORMATION_ID = 99; // for a side that can fill none of its own

    static void Choose(BattleClubBase& club, int battleType);

    // The positions whose footballers can stand in for this one, the most suitable first.
    static std::span<const int> GetReplacePosition(int positionId);

private:
    using PlayerList = std::vector<BattlePlayer*>;

    FormationHelper(BattleClubBase& club, int battleType) : _club(club), _battleType(battleType) {}

    PlayerList& GetPositionPlayers(int position); // unknown positions share the list at 0
    void PreparePlayer();
    void PrepareFormation();
    bool CheckFormation(const FormationConfig& cfg);
    std::vector<int> CandidatePositions(int position, const FormationConfig& cfg) const;

    void CalculateFirstPlayer();
    void Calculate99FormationFirstPlayer();
    void Fill(int position, int num, std::span<const int> positionList);
    void CheckLackPosition();
    PlayerList RandPlayerByPosition(std::span<const int> positionList, int num);
    BattlePlayer* GetTopNoPlayingPlayer();
    void PlayerFirstPlaying(BattlePlayer& player, int fakePosition);

    void CheckUserPlayer();
    void CheckUserPlayerMustPlaying();
    BattlePlayer* GetUserPlayer();

    BattleClubBase& _club;
    int _battleType;
    const FormationConfig* _formationCfg = nullptr;
    std::array<PlayerList, PositionId::GK + 1> _positionPlayer; // who can play
    std::vector<std::pair<int, int>> _lackCount;                // positions and how many they still lack
};

} // namespace Kickvale
