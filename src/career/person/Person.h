#pragma once

#include "career/person/PersonState.h"
#include "data/constants/Vocabulary.h"
#include "data/world/UserMessage.h"
#include "persistence/records/CareerSaveData.h"

#include <functional>
#include <string>
#include <vector>

namespace Kickvale {

enum class IAPOperation : int;
struct ExpMedicine;
class ClubBase;

// Whose career it is: the user's footballer, or his coach. What both have and do alike stands here, and the rules that
// both careers share change him through it.
class Person {
public:
    static Person* Current(); // null while nobody is played

    virtual int Career() const = 0; // PlayModelType
    virtual std::string Name() const = 0;
    virtual int GetAge() const = 0;
    virtual void AddMessage(UserMessage message) = 0; // to his inbox
    virtual void SaveData() = 0;
    virtual bool NeedsTutorial(TutorialEnums::TutorialId) const { return false; } // a guided step that suits him now

    // Whoever has retired deals with nobody any more: he pays for nothing, trains for nothing and signs nothing.
    bool HasRetired() const { return State().IsRetire; }
    bool CheckNotRetired() const; // says why he cannot

    // Diamonds. The answer arrives later, and does nothing once this career was left.
    void Buy(IAPOperation operation, int cost, std::function<void()> success, std::function<void()> failed = {});
    static void GiveBack(IAPOperation operation, int cost); // when `success` finds nothing left to do
    std::function<void()> WhilePlayed(std::function<void()> call) const;

    // Money.
    double GetMoney() const { return State().Money; }
    void AddMoney(double addon);
    bool DelMoney(int64_t delon, bool needTips); // with the tip: false when he has less, and he keeps it
    virtual int GetSalary() = 0;                 // a week; the footballer's while he is free: what he could earn
    virtual void SetSalary(int salary) = 0;      // 0 when he leaves his club; what raises are reckoned on stays

    // Stamina. What overflows the maximum is kept, but only an overflowing addition raises it further.
    double GetHP() const { return State().HP; }
    virtual int GetMaxHP() const = 0;
    int GetPercentOfHP(double hp) const; // of the maximum, as every bar shows it
    void AddHP(double addon, bool canOverFlow);
    virtual int GetRestHP() const = 0; // what a good rest is worth
    bool AddHPByAD();                  // takes a favour
    void AddHPByDiamond(double addon) { AddHP(addon, true); }
    void DelHP(double delon);

    // Favours: with an injury or empty legs somebody helps him for nothing. Three are ready at most, and one comes back
    // every ten weeks of his career.
    int GetFavourCount() const;
    int64_t GetNextFavourTime() const; // when one comes back; 0 while none is missing
    bool UseFavour();                  // false when none is ready

    // A match's experience, handed out in a few equal shares to abilities of his choice.
    void LearnFromMatch(int exp, bool wasThere); // who was not keeps his potion for the next one
    int GetExpShares() const { return State().AssignedExpCount; }
    int GetExpShare() const { return State().AssignedExp + State().MedicineExp; } // each
    bool HasExpBonus() const { return State().MedicineExp > 0; }                  // a potion has made them more
    bool CheckCanAssignExpOnce() const;
    void AssignExpOnce(int id);
    bool HasExpToSpend() const; // and something that can still grow

    // He mostly wants what he wanted after the last match. Whoever holds the button down gets it without a question, until
    // one of these abilities has reached a new level: then he is asked again.
    std::vector<int> GetLearntLast() const; // empty while there is nothing to repeat
    void LearnAsBefore();
    bool IsLearningSettled(); // asked once a match

    // The potion that makes it more, by ExpMedicineType.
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

    // After a league season the next turn waits for some real time.
    bool AddSeasonCd(int seasonRoundId);              // false while the server's time is unknown
    bool HasRest() const { return State().CreateCd; } // false when it is due, and could not begin for that reason
    bool CanClearSeasonCd();
    void ClearSeasonCd();
    void ForceClearSeasonCd();
    virtual SeasonRest& Rest() = 0;

    // What people think of him.
    virtual void AddGoodFeeling(int) {} // his club
    virtual void DelGoodFeeling(int) {}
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
    ~Person();

    // Around his career. Answers that are under way belong to the one in which they were asked for.
    void BeginCareer();
    void EndCareer();

    virtual PersonState& State() = 0;
    virtual const PersonState& State() const = 0;
    virtual void StateChanged() {} // by one of the operations above
    virtual void RestChanged() {}  // it begins, or was ended early
    virtual void CountPromotion() {}

    // At the end of a league season: his club goes up or down when the next one begins, he has his reward now.
    void CheckSeasonEndUpAndDown(const ClubBase& club);

private:
    void SetHP(double hp);
    void PotionChanged(bool isNew); // bought, or made stronger

    int _careerNumber = 0;
};

} // namespace Kickvale
