/*
 * Loads and saves the coach's money, stamina and salary, and tells whether he has the stamina for
 * a match. The data sits in the CoachUserSave base, which is read and written whole.
 */
#include "coach/person/CoachUserModel.h"

#include "coach/honours/CoachUserHonorManager.h"
#include "coach/person/CoachUser.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/GameConst.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

constexpr int SalaryAfterOverflow = 50'000'000;

} // namespace

bool CoachUserModel::CanPlay() const { return HP >= GetBattleHPSpend(); }

int CoachUserModel::GetBattleHPSpend() { return CoachConst::BATTLE_COACH_HP_CONSUME; }

void CoachUserModel::AddReincarnation() {
    SaveData();
    CareerPort::Current().CheckAchievement(AchievementId::CoachReincarnation);
}

// Salaries once grew until they were negative, and older careers have no base for raises.
bool CoachUserModel::LoadData() {
    std::optional<CoachUserSave> save = ILoadExtension::LoadData<CoachUserSave>();
    if (!save) return false;
    static_cast<CoachUserSave&>(*this) = std::move(*save);
    if (Salary < 0) Salary = SalaryBase = SalaryAfterOverflow;
    // Gives raises a base to start from: a salary of 8000 with base 0 gets base 8000.
    if (SalaryBase == 0) SalaryBase = Salary;
    return true;
}

void CoachUserModel::Save() {
    // The count is taken from the honours at each save, so HonorManager must exist by then.
    Honor = CoachUser::Instance().HonorManager->GetGainCount();
    ILoadExtension::SaveData<CoachUserSave>(*this, true);
}

} // namespace Kickvale
