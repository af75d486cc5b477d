#pragma once

#include "framework/EventArgs.h"
#include "world/UserMessage.h"

#include <string>

namespace Kickvale {

class IPlayer;

// The user's footballer or coach as the world and its matches see him, and what they tell him. The career derives from
// this. While no career is played, these defaults answer, and messages are dropped.
class CareerPort {
public:
    virtual ~CareerPort();

    static CareerPort& Current();
    static void Set(CareerPort* career); // null when the career is left

    // Who the user is.
    virtual int GetID() const { return 0; }
    virtual std::string Name() const { return {}; }
    virtual std::string Icon() const { return {}; } // the number of his portrait
    virtual int Country() const { return 0; }
    virtual int GetClubId() const { return 0; }
    virtual int NationTeamId() const { return 0; }
    virtual bool IsInWorldCup() const { return false; } // called up for the running one
    virtual int NationNum() const { return 0; }         // his shirt in that team; 0 when he is not called up
    virtual void SetNationNum(int) {}
    virtual IPlayer* Model() { return nullptr; }
    virtual double GetAveLevel() const { return 0; }
    virtual int GetTotalAbilityLevel() const { return 0; }
    virtual int64_t GetWeekSalary() const { return 0; }
    virtual int RedCardBanCount(int /*battleType*/) const { return 0; } // matches that he must still miss
    virtual int InjuredType() const { return 1; }                       // InjuryType

    // When matches treat the user in a special way.
    virtual bool MustPlaying() const { return false; } // in his first matches, without a card or an injury
    virtual bool NeedFirstMvp() const { return false; }
    virtual bool IsLastMvp(int) const { return false; } // he was star man in his last match, for this club
    virtual bool IsBuffEffect() const { return false; } // he trained at four in the morning
    bool FirstMvpBuff = false;
    int KaiguaBuffCount = 0, DrawBuffCount = 0; // developers' cheats: matches with five goals more, and draws

    // What the user is told.
    virtual void AddMessage(UserMessage) {}
    virtual void CheckAchievement(int, const Tavo::EventArgs& = {}) {}
    virtual void SettleClubTarget(bool /*achieved*/, const std::string& /*content*/, int /*bonus*/) {}
};

} // namespace Kickvale
