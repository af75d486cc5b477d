#pragma once

#include "career/person/Person.h"

#include <optional>

namespace Kickvale {

// The personal trainers of a footballer or coach, one of each PTType. Each is paid a week ahead, and leaves when there
// is no money.
class PersonalTrainers {
public:
    explicit PersonalTrainers(Person& user) : _user(user) {}
    virtual ~PersonalTrainers() = default;

    // Their ids, 0 for none, and when the week began that was paid last.
    int PowerPT = 0, SkillPT = 0;
    int64_t PowerPTSettleTime = 0, SkillPTSettleTime = 0;

    bool BeginPT(int ptId); // replaces a trainer of the same type
    virtual void StopPT(int type);

    // What they do, in percent, and what they cost.
    int GetPowerPTBuff() const { return GetTerms(PowerPT).ratio; }
    int GetSkillPTBuff() const { return GetTerms(SkillPT).ratio; }
    int GetWeekCost() const { return GetTerms(PowerPT).weekCost + GetTerms(SkillPT).weekCost; }
    int GetWeekCostWith(int ptId) const; // if this one replaced the trainer of his kind

protected:
    struct Terms {
        int type = 0, ratio = 0, weekCost = 0;
    };
    virtual std::optional<Terms> FindTrainer(int ptId) const = 0;
    virtual std::string GetTitle(int type) const = 0;

    void CheckPTBuff(); // after every turn: pays one more week of each, if it is due

    Person& _user;

private:
    Terms GetTerms(int ptId) const { return FindTrainer(ptId).value_or(Terms()); }
    void CheckPay(int type, int& trainer, int64_t& settleTime);
};

} // namespace Kickvale
