#include "coach/person/CoachUserModel.h"

#include "coach/honours/CoachUserHonorManager.h"
#include "coach/person/CoachUser.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/GameConst.h"
#include "data/world/CareerPort.h"
#include "persistence/records/CoachSaveData.h"

namespace Kickvale {

namespace {

constexpr int SalaryAfterOverflow = 50'000'000;

// Copies every field between the coach and his record, in both directions.
void CopyFields(const auto& from, auto& to) {
    to.Money = from.Money;
    to.HP = from.HP;
    to.Salary = from.Salary;
    to.SalaryBase = from.SalaryBase;
    to.Honor = from.Honor;
    to.IsRetire = from.IsRetire;
    to.ReincarnationCount = from.ReincarnationCount;
    to.CreateCd = from.CreateCd;
    to.ExperienceBuff = from.ExperienceBuff;
    to.ExperienceBuffCount = from.ExperienceBuffCount;
    to.AssignedExp = from.AssignedExp;
    to.AssignedExpCount = from.AssignedExpCount;
    to.MedicineExp = from.MedicineExp;
    to.LearntLast = from.LearntLast;
    to.FavoursFull = from.FavoursFull;
}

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
    CopyFields(*save, *this);
    if (Salary < 0) Salary = SalaryBase = SalaryAfterOverflow;
    if (SalaryBase == 0) SalaryBase = Salary;
    return true;
}

void CoachUserModel::Save() {
    Honor = CoachUser::Instance().HonorManager->GetGainCount();
    CoachUserSave save;
    CopyFields(*this, save);
    ILoadExtension::SaveData(save, true);
}

} // namespace Kickvale
