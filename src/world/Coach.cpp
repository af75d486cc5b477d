/*
 * Gives clubs and matches one way to reach a coach by id, whether he is the computer's or the
 * user's. The manager makes and owns a Coach for each table row, while its index holds plain
 * pointers to these and to the user's coach, who belongs to the caller.
 */
#include "world/Coach.h"

#include "data/constants/GameConst.h"
#include "data/tables/ConfigManger.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

// An Id still at its default of 0 never counts as the user's, even if the career reports 0 too.
bool CoachBase::IsUser() const { return Id != 0 && Id == CareerPort::Current().GetID(); }

int CoachBase::GetAbilityEffect(int abilityId) const {
    int level = GetAbilityLevel(abilityId);
    return IsUser() ? std::clamp(level + GameConst::EXT_ABILITY_LEVEL, 0, CoachConst::COACH_ABILITY_MAX_LEVEL) : level;
}

Coach::Coach(int cid) : _config(FindConfig<CoachConfigTable>(cid)) { Id = cid; }

std::string Coach::GetName() const { return _config ? _config->Name() : std::string(); }

int Coach::GetAbilityLevel(int abilityId) const { return _config ? _config->GetAbilityLevel(abilityId) : 0; }

int Coach::GetFormationLevel(int) const { return _config ? _config->FormationLevel : 0; }

void CoachManager::LoadConfig() {
    for (const CoachConfig& row : ConfigList<CoachConfigTable>()) {
        auto coach = std::make_unique<Coach>(row.id);
        // When an id is repeated, the first row stays and the new object is freed at the end of
        // this pass.
        if (_dic.emplace(row.id, coach.get()).second) _coaches.push_back(std::move(coach));
    }
}

CoachBase* CoachManager::GetCoach(int coachId) const {
    auto found = _dic.find(coachId);
    return found == _dic.end() ? nullptr : found->second;
}

void CoachManager::AddUserCoach(CoachBase* coach) { _dic.emplace(coach->Id, coach); }

void CoachManager::Logout() {
    _dic.clear();
    _coaches.clear();
}

} // namespace Kickvale
