/*
 * Works out what each share of match experience is worth and keeps count of the medicine that adds
 * to it. AddMedicineExp runs after a match and leaves the extra in MedicineExp; AssignExpOnce then
 * pays it out with every share. The medicine itself is an id and a count of matches in Model.
 * Buying or upgrading while shares are still open works out MedicineExp again, so the change
 * counts for the last match too.
 */
#include "career/inbox/InboxMessages.h"
#include "career/inbox/UserMessageManager.h"
#include "career/player/User.h"
#include "career/player/UserAbilityManager.h"
#include "career/player/UserModel.h"
#include "data/constants/EventConfig.h"
#include "engine/core/Log.h"
#include "engine/core/Number.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"

#include <cmath>

// What the footballer learns from a match, and the medicine that makes it more.
namespace Kickvale {

using engine::ToInt;
using Tavo::EventManager;

namespace {

constexpr int RemindFrom = 3; // matches that the medicine still lasts

// The extra alone, not the sum: an expAddition of 0.5 on 200 experience gives 100.
int Addition(const ExpMedicine& medicine, int exp) { return ToInt(medicine.expAddition * static_cast<float>(exp)); }

// Divides as floats, so a cost of 10 for 4 matches is 2.5 and not 2. The count must not be 0.
float CostOfOne(const ExpMedicine& medicine) {
    return static_cast<float>(medicine.cost) / static_cast<float>(medicine.count);
}

} // namespace

bool User::CheckCanAssignExpOnce() const { return Model->AssignedExpCount >= 1 && Model->AssignedExp > 0; }

void User::AssignExpOnce(int id) {
    if (!CheckCanAssignExpOnce()) return;
    --Model->AssignedExpCount;
    // Shares are not parts of one sum: with AssignedExp 100 and MedicineExp 50, two shares give
    // 150 each.
    AbilityManager->AddAbilityExp(id, Model->AssignedExp + MedicineExp, true);
}

bool User::HasExpBuff() const {
    // The id stays in Model after the last use, so the count has to be asked as well.
    return IAPConst::FindMedicine(Model->ExperienceBuff) && Model->ExperienceBuffCount > 0;
}

int User::GetExpBuff() const { return Model->ExperienceBuff; }

int User::GetExpBuffCount() const { return Model->ExperienceBuffCount; }

// After a match: one use serves all its shares. The turn saves.
void User::AddMedicineExp(int exp) {
    // Reset before the check, or the extra of an earlier match would be paid again once the
    // medicine has run out.
    MedicineExp = 0;
    if (!HasExpBuff()) return;
    MedicineExp = Addition(*IAPConst::FindMedicine(Model->ExperienceBuff), exp);
    int left = --Model->ExperienceBuffCount;
    // Reminds at 3, 2 and 1 matches left, but not at 0.
    if (left >= 1 && left <= RemindFrom) MessageManager->AddMessage(MedicineMessage(left));
}

void User::AddExpBuff(const ExpMedicine& medicineData) {
    Model->ExperienceBuff = medicineData.id;
    // Sets the count instead of adding to it; AddExpBuffCount is the way to extend.
    Model->ExperienceBuffCount = medicineData.count;
    if (CheckCanAssignExpOnce()) {
        MedicineExp = Addition(medicineData, Model->AssignedExp);
        // The open match takes its use at once: a pack of 10 leaves 9.
        --Model->ExperienceBuffCount;
        EventManager::Dispatch(EventConfig::BuyExpMedicineWhenBattleEnd);
    }
    RecordManager::Instance().SaveRecord();
    EventManager::Dispatch(EventConfig::BuyExpMedicine);
}

void User::AddExpBuffCount() {
    const ExpMedicine* medicine = IAPConst::FindMedicine(Model->ExperienceBuff);
    if (!medicine) return;
    Model->ExperienceBuffCount += medicine->count;
    engine::Log("Add Exp Buff Count: {}", medicine->count);
    engine::Log("ExperienBuffCount: {}", Model->ExperienceBuffCount);
    RecordManager::Instance().SaveRecord();
    EventManager::Dispatch(EventConfig::AddExpMedicineCount);
}

int User::GetBuffCountAddCost() const {
    const ExpMedicine* medicine = IAPConst::FindMedicine(Model->ExperienceBuff);
    return medicine ? medicine->cost : 0;
}

bool User::CanExpBuffUpgrade() const {
    return Model->ExperienceBuff == ExpMedicineType::Low || Model->ExperienceBuff == ExpMedicineType::Medium;
}

void User::UpgradeBuff(int medicineType) {
    const ExpMedicine* medicine = IAPConst::FindMedicine(medicineType);
    // Ids serve as ranks here: the same or a lower one changes nothing.
    if (!medicine || Model->ExperienceBuff >= medicineType) return;
    Model->ExperienceBuff = medicineType;
    if (CheckCanAssignExpOnce()) {
        // Unlike a purchase, this takes no use from the count.
        MedicineExp = Addition(*medicine, Model->AssignedExp);
        EventManager::Dispatch(EventConfig::UpgradeExpMedicineWhenBattleEnd);
    }
    RecordManager::Instance().SaveRecord();
    EventManager::Dispatch(EventConfig::UpgradeExpMedicine);
}

int User::GetExpBuffUpgradeCost(int medicineType) const {
    const ExpMedicine* present = IAPConst::FindMedicine(Model->ExperienceBuff);
    const ExpMedicine* better = IAPConst::FindMedicine(medicineType);
    if (!present || !better || present->id >= better->id) return 0;
    // Pays the difference for the matches left, rounded up: from 1 to 3.5 per match with 3 left is
    // 7.5, so 8.
    return ToInt(
        std::ceil((CostOfOne(*better) - CostOfOne(*present)) * static_cast<float>(Model->ExperienceBuffCount)));
}

} // namespace Kickvale
