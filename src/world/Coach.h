#pragma once

#include "data/tables/CoachConfig.h"
#include "framework/OrderedMap.h"
#include "framework/Singleton.h"

#include <memory>
#include <string>

namespace Kickvale {

class ClubBase;

// A coach as clubs and matches see him: the user's, or one of the computer's.
class CoachBase {
public:
    virtual ~CoachBase() = default;

    int Id = 0;

    virtual std::string GetName() const = 0;
    virtual int GetAbilityLevel(int abilityId) const = 0;
    virtual bool CanPlay() const = 0; // lead his club in a match
    virtual int GetFormationLevel(int formationId) const = 0;
    virtual int GetLastBattleFormation() const = 0;
    virtual int GetTrainerRatio(int /*type*/) const { return 0; } // percent, from his personal trainer of this PTType
    virtual bool GetLockerRoomRiotBuff() const { return false; } // true while no trouble can begin in his dressing room
    virtual ClubBase* GetClub() const = 0;
    virtual void SetClub(ClubBase*) {}
    virtual void ClearClub() {}

    // Whether this is the user's coach. His abilities have a little more effect on the squad than their levels say.
    bool IsUser() const;
    int GetAbilityEffect(int abilityId) const;
};

// A coach of the computer.
class Coach : public CoachBase {
public:
    explicit Coach(int cid);

    ClubBase* Club = nullptr;

    std::string GetName() const override;
    int GetAbilityLevel(int abilityId) const override;
    bool CanPlay() const override { return true; }
    int GetFormationLevel(int formationId) const override;
    int GetLastBattleFormation() const override { return 0; }
    ClubBase* GetClub() const override { return Club; }
    void SetClub(ClubBase* club) override { Club = club; }
    void ClearClub() override { Club = nullptr; }

private:
    const CoachConfig* _config;
};

// All coaches of the world, by id. The clubs look theirs up while they are made.
class CoachManager : public Tavo::Singleton<CoachManager> {
public:
    void LoadConfig();
    CoachBase* GetCoach(int coachId) const;

    // The caller keeps the user's coach. When the id is taken, the coach who has it stays.
    void AddUserCoach(CoachBase* coach);
    void Logout();

private:
    std::vector<std::unique_ptr<Coach>> _coaches;
    Tavo::OrderedMap<int, CoachBase*> _dic;
};

} // namespace Kickvale
