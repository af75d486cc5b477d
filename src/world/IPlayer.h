#pragma once

#include "data/tables/PlayerConfig.h"

#include <string>
#include <vector>

namespace Kickvale {

struct BattlePlayerState {
    static constexpr int NOT_PLAYING = 0, SUBSTITUTE = 1, SUBSTITUTE_PLAYING = 2, FIRST = 3;
};

// What a footballer did in one match.
struct PlayerShow {
    int goal = 0, assists = 0, stealsStls = 0, block = 0;
    int yellowCard = 0; // 2: sent off
    bool hurt = false, zeroKeeper = false, mvp = false;
    bool rouji = false; // the flop of the match: the lowest rating of his side
    double score = 0;   // rating, 0 to 10
    int bonus = 0;      // the user's, in money

    int state = BattlePlayerState::NOT_PLAYING;
    int BeginBattleTime = 0, EndBattleTime = 0; // minutes on the pitch

    bool IsPlaying() const {
        return state == BattlePlayerState::SUBSTITUTE_PLAYING || state == BattlePlayerState::FIRST;
    }
    bool HaveRedCard() const { return yellowCard > 1; }
};

// A footballer as clubs, matches and lists see him: the user's, or one of the computer's.
class IPlayer {
public:
    virtual ~IPlayer() = default;

    bool IsCaptain = false;

    virtual int GetID() const = 0;
    virtual std::string Name() const = 0;
    virtual int Num() const = 0; // on his shirt
    virtual int GetPositionId() const = 0;

    // His strength in matches at his own position.
    virtual int GetBattleAtk() const = 0;
    virtual int GetBattleDef() const = 0;
    virtual int GetBattleAtkAndDef() const = 0;
    virtual float GetPropertyRatio() const { return 1; } // the part of it that stamina, injury and form leave

    // Whether he is rated, and draws cards and injuries, by his own position's strength wherever he plays.
    virtual bool CountsAtOwnPosition() const { return false; }

    // For comparisons outside matches.
    virtual int GetAtkAndDef() const = 0;

    // How good he would be at a position, from 1 to about 100; 0 when it is not known.
    virtual int GetPositionAbilityScore(int /*positionId*/) const { return 0; }

    virtual int GetAbilityLevel(int abilityId) const = 0; // 0 when he lacks it
    virtual std::vector<AbilityMin> GetAbilitysByPosition(int positionId) const = 0;

    // 0, or the Reason why he does not take part in such a match. Ask once a match: each call draws anew whether the
    // user's footballer is left out by a club that likes him little.
    virtual int CanPlay(int battleType) const = 0;

    // What a match, or its first half, leaves behind.
    virtual void BattleSummary(int battleType, int resultType, const PlayerShow& show) = 0;
    virtual void HalfBattleSummary(int, int, const PlayerShow&) {}

    virtual void ClearClub() = 0;
};

} // namespace Kickvale
