#pragma once

#include "data/world/UserMessage.h"
#include "framework/Ports.h"

#include <string>
#include <vector>

namespace Kickvale {

// Whose career it is: the user's footballer, or his coach. The rules that both careers share change him through this.
class Protagonist {
public:
    static Protagonist& Footballer(); // to be used while he is played

    virtual std::string Name() const = 0;
    virtual void AddMessage(UserMessage message) = 0; // to his inbox
    virtual void SaveData() = 0;

    // Money.
    virtual double GetMoney() const = 0;
    virtual void AddMoney(int addon) = 0;
    virtual bool DelMoney(int delon, bool needTips) = 0; // with the tip: false when he has less, and he keeps it
    virtual int GetSalary() = 0; // a week; the footballer's while he is free: what he could earn
    virtual void SetSalary(int salary) = 0;

    // Stamina. It may rise beyond the maximum.
    virtual double GetHP() const = 0;
    virtual double GetMaxHP() const = 0;
    virtual void AddHP(int addon) = 0;
    virtual void DelHP(int delon) = 0;

    // Abilities.
    virtual std::vector<int> GetAbilitys() const = 0;
    virtual void AddAbilityExp(int id, int addon) = 0;

    // What people think of him.
    virtual void AddGoodFeeling(int addon) = 0; // his club
    virtual void DelGoodFeeling(int delon) = 0;
    virtual void AddFans(int) {}
    virtual void DelFans(int) {}

    // The club that he leads. Each of these concerns every footballer in it, and nobody while he has none.
    virtual void AddPlayersHP(int) {}
    virtual void DelPlayersHP(int) {}
    virtual void DelPlayersHPRatio(int /*percent*/) {} // of what each has
    virtual void ChangePlayersStatus(int /*steps*/) {}
    virtual void AddClubAsset(int) {}
    virtual int CalateExp(float /*score*/) const { return 0; } // the experience that a rating is worth there

protected:
    ~Protagonist() = default;
};

// The coach's career derives from this while it is played.
class CoachProtagonist : public Protagonist, public Tavo::Port<CoachProtagonist> {
protected:
    ~CoachProtagonist() = default;
};

} // namespace Kickvale
