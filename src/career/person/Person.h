#pragma once

#include "data/constants/Vocabulary.h"
#include "persistence/records/CareerSaveData.h"
#include "persistence/records/PersonState.h"
#include "world/UserMessage.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

enum class IAPOperation : int;
struct ExpMedicine;
class Calendar;
class ClubBase;
class Season;

// The user's footballer or coach: what both have and do in the same way. The rules that both careers share change the
// user through this class.
class Person {
public:
    static Person* Current(); // null while no career is played

    virtual int Career() const = 0; // PlayModelType
    virtual std::string Name() const = 0;
    virtual int GetAge() const = 0;
    virtual void AddMessage(UserMessage message) = 0; // to the user's inbox
    virtual void SaveData() = 0;
    virtual const Calendar& Days() const = 0;
    virtual bool NeedsTutorial(TutorialEnums::TutorialId) const { return false; } // a guided step for the user now

    // A user who has retired cannot buy, train or sign anything any more.
    bool HasRetired() const { return State().IsRetire; }
    bool CheckNotRetired() const; // otherwise shows a notice

    // Diamonds. The answer arrives later, and does nothing once this career was left.
    void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed = {});
    static void GiveBack(IAPOperation operation, int cost); // when `success` finds nothing left to do
    std::function<void()> WhilePlayed(std::function<void()> call) const;

    // Money.
    double GetMoney() const { return State().Money; }
    void AddMoney(double addon);
    bool DelMoney(int64_t delon, bool needTips); // needTips: without the money pays nothing and returns false
    virtual int GetSalary() = 0;                 // a week; 0 without a club
    virtual void SetSalary(int salary) = 0;      // 0 when the user leaves his club; the base for raises stays
    virtual int GetExpectedSalary() { return GetSalary(); } // for a footballer without a club what he could earn

    // Stamina. What is above the maximum is kept, but only an addition with canOverFlow raises it further.
    double GetHP() const { return State().HP; }
    virtual int GetMaxHP() const = 0;
    int GetPercentOfHP(double hp) const; // of the maximum, as every bar shows it
    void AddHP(double addon, bool canOverFlow);
    virtual int GetRestHP() const = 0;    // the stamina that a rest brings
    virtual int GetRestPrice() const = 0; // in diamonds, for a rest that is bought
    void AddHPByAD() { AddHPByDiamond(GetRestHP()); }
    void AddHPByDiamond(double addon) { AddHP(addon, true); }
    void DelHP(double delon);

    // The experience of a match, given in a few equal shares to abilities that the user chooses.
    void LearnFromMatch(int exp, bool wasThere); // without wasThere the potion is kept for the next match
    int GetExpShares() const { return State().AssignedExpCount; }
    int GetExpShare() const { return State().AssignedExp + State().MedicineExp; } // each
    bool HasExpBonus() const { return State().MedicineExp > 0; }                  // a potion has raised the shares
    bool CheckCanAssignExpOnce() const;
    void AssignExpOnce(int id);
    bool HasExpToSpend() const; // there is experience, and an ability that can still grow

    // The user can repeat his choice after the last match, as long as he has not begun another one. While he holds the
    // button down it is repeated without a question.
    std::vector<int> GetLearntLast() const; // empty while there is nothing to repeat
    void LearnAsBefore();                   // keeps the shares of an ability that becomes full

    // The potion that raises the shares, an ExpMedicineType.
    bool HasExpBuff() const;
    int GetExpBuff() const { return State().ExperienceBuff; }
    int GetExpBuffCount() const { return State().ExperienceBuffCount; }
    void AddMedicineExp(int exp); // after a match: one use serves all its shares
    void AddExpBuff(const ExpMedicine& medicineData);
    void AddExpBuffCount();
    int GetBuffCountAddCost() const;
    bool CanExpBuffUpgrade() const;
    void UpgradeBuff(int medicineType);
    int GetExpBuffUpgradeCost(int medicineType) const;

    // Abilities.
    virtual std::vector<int> GetAbilitys() const = 0;
    virtual int GetAbilityLevel(int id) const = 0;
    virtual void AddAbilityExp(int id, int addon, bool dispatch = false) = 0;

    // After a league season the next turn waits for some real time, or until the user ends the rest.
    bool AddSeasonCd(int seasonRoundId);                      // false while the server's time is unknown
    bool IsSeasonRestSet() const { return State().CreateCd; } // false while a due rest waits for the server's time
    bool CanClearSeasonCd();                                  // without diamonds
    void ClearSeasonCd();
    void ForceClearSeasonCd();
    virtual SeasonRest& GetSeasonRest() = 0; // how long it lasts

    // How much others like the user.
    virtual void AddGoodFeeling(int) {}
    virtual void DelGoodFeeling(int) {}
    virtual void AddFans(int) {}
    virtual void DelFans(int) {}

    // The club that a coach leads. Each call changes all its footballers, or the club's money; without a club it does
    // nothing.
    virtual void AddPlayersHP(int) {}
    virtual void DelPlayersHP(int) {}
    virtual void DelPlayersHPRatio(int /*percent*/) {} // of the stamina that each has
    virtual void ChangePlayersStatus(int /*steps*/) {}
    virtual void AddClubAsset(int) {}
    virtual int CalateExp(float /*score*/) const { return 0; } // the experience that a rating is worth

protected:
    ~Person();

    // Called when a career begins and ends. Answers that were asked for before the end are dropped after it.
    void BeginCareer();
    void EndCareer();

    virtual PersonState& State() = 0;
    virtual const PersonState& State() const = 0;
    virtual void StateChanged() {} // called when State() has changed
    virtual void RestChanged() {}  // called when the rest after a season begins or ends
    virtual void CountPromotion() {}

    // At the end of a league season: tells the user that his club will go up or down, and pays the bonus for going up.
    void CheckSeasonEndUpAndDown(const ClubBase& club, const Season& season);

private:
    void SetHP(double hp);
    bool CanGrow(int abilityId) const { return GetAbilityLevel(abilityId) < GameConst::ABILITY_MAX_LEVEL; }
    void PotionChanged(bool isNew); // bought, or made stronger

    int _careerNumber = 0;
};

} // namespace Kickvale
