#pragma once

#include "persistence/records/CoachBattleSaveData.h"
#include "world/IPlayer.h"

#include <string>
#include <vector>

namespace Kickvale {

class BattleClubBase;

// In minutes. Each half has three minutes of stoppage time.
struct BattleTime {
    static constexpr int FIRST_HALF_TIME = 48, TOTAL_TIME = 93, EXTRA_TIME = 120;

    static std::string Text(int minute); // "45+2'"
};

// The ratios that a position's row has.
struct BattleRatioType {
    static constexpr int StealsStls = 1, Hurt = 2, YellowCard = 3, Goal = 4, Assists = 5;
};

// A footballer in one match: what he may do, where he plays and what he achieves.
class BattlePlayer : public PlayerShow {
public:
    BattlePlayer(IPlayer& player, BattleClubBase& club);

    BattleClubBase* Club;
    IPlayer& GetPlayer() const { return *_player; }
    int GetID() const { return _id; }
    std::string GetName() const { return _player->Name(); }
    int ClubId() const;
    bool IsUser() const { return _isUser; }

    std::vector<int> GetGoalTime;                // a list, not a function: the minute of every goal
    void GetOneGoal(int beginTime, int endTime); // at some minute between both

    // On the pitch.
    bool IsCaptain;
    bool TopAtkPlayer = false;
    bool IsPlayingToEnd() const { return EndBattleTime >= BattleTime::TOTAL_TIME; }
    int GetBattleTime() const { return std::max(EndBattleTime - BeginBattleTime, 0); }

    // The position played in this match, and the footballer's own.
    void SetFakePositionId(int positionId);
    bool IsFakePosition() const { return _fakePosition != 0; }
    int FakePosition() const { return _fakePosition; } // 0 in the footballer's own
    int GetPositionId() const { return _fakePosition ? _fakePosition : _player->GetPositionId(); }
    int GetPositionType() const { return _position ? _position->type : 0; }
    int GetConfigPositionType() const;

    // Strength in the position that is played. In the versus mode, GetAtkAndDef and GetAbilityLevel are
    // those of his own position.
    int GetAtk() const;
    int GetDef() const;
    int GetAtkAndDef() const;
    int GetAtkAndDefByPosotion(int positionId) const; // strength in that position today
    int GetAbilityLevel(int abilityId) const;

    // Why the footballer does not play: a Reason, 0 when he can. CanPlay finds it out once a match.
    int NotPlayReason;
    bool CanPlay(int battleType);

    // The footballer's chances when line-up, bench and events of the match are drawn.
    int GetBattleWeight(bool isFirst, int needCount, int rank) const;
    int GetGoalWeight() const;
    int GetAssistsWeight() const;
    int GetYellowCardWeight() const;
    int GetHurtWeight() const;
    int GetStealsStlsWeight() const;
    int GetPostionRatio(int type) const;

    // Draws the rating from the side's result, the footballer's rank in his line and his deeds.
    double CalculateSocre(int result, int rank);
    std::string GetScoreString() const;
    // His rating, and more for the star man and for a bonus; his experience from the match is multiplied by this.
    double GetTotalShowScore() const { return score + (mvp ? 5 : 0) + (bonus >= 1 ? 1 : 0); }
    double GetParticipation() const;

    void BattleSummary(int battleType, int resultType) { _player->BattleSummary(battleType, resultType, *this); }
    void HalfBattleSummary(int battleType, int resultType) {
        _player->HalfBattleSummary(battleType, resultType, *this);
    }

    std::string ToString() const; // for developers

    // For the coach career's stored matches.
    CoachBattlePlayerSaveData PackCoachBattleData() const;
    void UnPackCoachBattleData(const CoachBattlePlayerSaveData& data);
    static PlayerShow GetDeeds(const CoachBattlePlayerSaveData& data);

private:
    double GetGoalKeeperScore() const;

    IPlayer* _player;
    int _id;
    bool _isUser;
    bool _canPlayFlag = false;
    int _fakePosition = 0;
    int _fakeAtk = 0, _fakeDef = 0;  // strength in the fake position
    const PositionConfig* _position; // of the position that is played
};

} // namespace Kickvale
